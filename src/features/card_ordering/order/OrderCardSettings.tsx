// The order sheet's last step: the new card's settings. The card is ordered by now, even if the user leaves here.
import { useState } from 'react';
import { OnlinePaymentsToggle } from '@/banking/cards/activation/OnlinePaymentsToggle';
import { CardContactlessSettings } from '@/banking/cards/limits/CardContactlessSettings';
import {
  CardLimitsSelectContainer,
  useMissingLimits,
} from '@/banking/cards/limits/CardLimitsSelectContainer';
import { withLimits } from '@/banking/cards/limits/limitRules';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FoldingNotification } from '@/ui/feedback/Notification';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import type { PlacedOrder } from './useDebitOrder';
import { useNewCardContract } from './useNewCardContract';

export const OrderCardSettings = ({ placed }: { placed: PlacedOrder }) => {
  const { t } = useTranslation();
  const [card, setCard] = useState(placed.card);
  const missing = useMissingLimits(card);
  const contract = useNewCardContract(placed.texts);
  useSheetLock(contract.isRunning);
  useDoubleTapGuard();

  // An edit during the check or the signing would be shown, but not signed.
  const edit = (edited: typeof card) => {
    if (!contract.isRunning) setCard(edited);
  };

  return (
    <>
      <SheetHeader title={t('cardsView.ordering.title')} hasEntries={card !== placed.card} />
      <StepLayout
        step={3}
        title={t('cardsView.ordering.cardSettings.title')}
        footer={
          <PrimaryButton
            title={t('next')}
            leadsOn
            handleClick={missing.guard(() => contract.sign(card))}
            incomplete={missing.isIncomplete}
            loading={contract.isRunning}
          />
        }
      >
        <OnlinePaymentsToggle
          card={card}
          onUpdate={edit}
          disabled={!card.permissions.canChangeIsECommerceAllowed}
        />
        <CardContactlessSettings card={card} onUpdate={edit} withDevices={card.isVirtual} />
        <FoldingNotification
          // From the order's result, which whoever leaves here never sees: it may ask them to close a lost card.
          text={
            card.isVirtual ? t('cardsView.ordering.settings.contactlessNotification') : placed.texts.details
          }
          linesToSee={3}
        />
        <CardLimitsSelectContainer
          card={card}
          missing={missing}
          updateLimit={(change) => edit(withLimits(card, change))}
        />
      </StepLayout>
    </>
  );
};
