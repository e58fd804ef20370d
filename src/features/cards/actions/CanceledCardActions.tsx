// The actions of a cancelled, expired or closed card.

import CopyPlusIcon from 'lucide-react-native/icons/copy-plus';
import { TileColumn } from '@/banking/cards/tiles/CardButton';
import { CardClass } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { useOrderLoyaltyCard } from '@/features/card_ordering/loyalty/useOrderLoyaltyCard';
import { useTranslation } from '@/i18n/useTranslation';
import { ValueRow } from '@/ui/lists/ValueRow';
import { CreditRows } from './CreditRows';

export const CanceledCardActions = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const openLoyaltyOrder = useOrderLoyaltyCard();
  const orderLoyaltyCard = () => openLoyaltyOrder({ cardNumber: card.cardNumber, recieverSelected: true });

  return (
    <TileColumn>
      <CreditRows card={card} />
      {card.cardClass === CardClass.OV ? (
        <ValueRow icon={CopyPlusIcon} value={t('ovCard.orderNew.title')} onPress={orderLoyaltyCard} />
      ) : null}
    </TileColumn>
  );
};
