// The actions of a cancelled, expired or closed card.

import CopyPlusIcon from 'lucide/dist/esm/icons/copy-plus.mjs';
import { isOnAnothersAgreement } from '@/banking/cards/cardRules';
import { TileColumn } from '@/banking/cards/tiles/CardButton';
import { CardClass } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { usePersonalCodeSelector } from '@/core/store/selectors';
import { useOrderLoyaltyCard } from '@/features/card_ordering/loyalty/useOrderLoyaltyCard';
import { useTranslation } from '@/i18n/useTranslation';
import { ValueRow } from '@/ui/lists/ValueRow';
import { CreditRows } from './CreditRows';

/**
 * The credit rows are rendered for each class and decide for themselves what to show; only the
 * offer of a new card is decided here.
 */
export const CanceledCardActions = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  // Called even when the row stays hidden, since hooks must run in the same order on every render.
  const openLoyaltyOrder = useOrderLoyaltyCard();
  const personalCode = usePersonalCodeSelector();
  // Only a loyalty card that isn't on another person's agreement can be ordered again from here.
  // An expired debit card, for example, fails the class check and gets no such row.
  const canOrderAnew = card.cardClass === CardClass.OV && !isOnAnothersAgreement(card, personalCode);
  // Whoever has ended somebody else's card says first whom the new one is for.
  const orderLoyaltyCard = () => openLoyaltyOrder({ recieverSelected: card.cardOwnerCode === personalCode });

  return (
    <TileColumn>
      <CreditRows card={card} />
      {canOrderAnew ? (
        <ValueRow icon={CopyPlusIcon} value={t('ovCard.orderNew.title')} onPress={orderLoyaltyCard} />
      ) : null}
    </TileColumn>
  );
};
