// The sheet that asks the bank for an extra card on a credit card's account.
import { useState } from 'react';
import { emptyHolder } from '@/banking/cards/cardHolder';
import { CardType } from '@/banking/cards/cardVocabulary';
import { useChange } from '@/banking/requests/useChange';
import type { CreditCard } from '@/core/store/cardRecords';
import { useOrderer } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { AdditionalCardChoice } from './AdditionalCardChoice';
import { AdditionalCardForm } from './AdditionalCardForm';
import { orderCreditCardMessage } from './additional.changes';
import { createOrderMessage, withPresetLimits } from './additionalCardRules';

/**
 * The numbers are the positions of the children of AnimatedFlow, so the order there must match.
 */
const Step = { CHOICE: 0, FORM: 1 } as const;

/**
 * Holds the state of both steps, so going back to change the kind of card loses no entries.
 */
export const AdditionalCreditCardOrderView = ({ card: mainCard }: { card: CreditCard }) => {
  const { t } = useTranslation();
  const { closeAllOpenModals, showToast } = useModalProvider();
  // Depends on who is ordering, not on the card.
  const isCompany = useOrderer().kind === 'company';
  const [step, setStep] = useState<number>(Step.CHOICE);
  const [choice, setChoice] = useState<CardType>(CardType.VIRTUAL);
  const isVirtual = choice === CardType.VIRTUAL;
  // Starts as the shared emptyHolder object itself; the header compares by identity to see whether
  // anything was entered.
  const [holder, setHolder] = useState(emptyHolder);
  // Made once and kept, as a new object on each render would always look like an edit. For the
  // same reason, a toggle switched on and off again still counts as an entry.
  const [preset] = useState(() => withPresetLimits(mainCard));
  const [card, setCard] = useState(preset);
  const { run, isRunning } = useChange(orderCreditCardMessage, {
    name: t('cardsView.changeNames.extraCard'),
    // The bank answers with a boolean; false is treated as a failure and shows the fallback
    // message.
    select: (data) => data.orderCreditCardMessage,
    fallbackMessage: 'additionalCreditCard.failure',
  });
  // Locks the sheet while the order is under way.
  useSheetLock(isRunning);

  const order = async () => {
    const outcome = await run({ message: createOrderMessage({ card, holder, isVirtual, isCompany }) });
    // After a failure the sheet stays open with its entries, so the user can order again without
    // retyping.
    if (!outcome.ok) return;
    closeAllOpenModals();
    void showToast(t('additionalCreditCard.success'), ToastStyle.SUCCESS);
  };

  return (
    <>
      <SheetHeader
        title={t('additionalCreditCard.title')}
        onBack={step === Step.CHOICE ? undefined : () => setStep(Step.CHOICE)}
        hasEntries={holder !== emptyHolder || card !== preset}
      />
      <AnimatedFlow currentStep={step}>
        <AdditionalCardChoice
          card={mainCard}
          isCompany={isCompany}
          choice={choice}
          setChoice={setChoice}
          onConfirm={() => setStep(Step.FORM)}
        />
        <AdditionalCardForm
          card={card}
          setCard={setCard}
          holder={holder}
          setHolder={setHolder}
          isVirtual={isVirtual}
          isCompany={isCompany}
          loading={isRunning}
          onOrder={order}
        />
      </AnimatedFlow>
    </>
  );
};
