// The actions of a cancelled, expired or closed card.

import { useNavigation } from '@react-navigation/native';
import CopyPlusIcon from 'lucide-react-native/icons/copy-plus';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { StyleSheet } from 'react-native';
import { CreditDebt } from '@/banking/cards/CreditDebt';
import { useCreditCardDetails } from '@/banking/cards/cardApi';
import { TileColumn } from '@/banking/cards/tiles/CardButton';
import { CardClass } from '@/core/enumerations';
import { isPositive } from '@/core/money/amount';
import type { Card } from '@/core/store/cardRecords';
import { useOrderLoyaltyCard } from '@/features/card_ordering/loyalty/useOrderLoyaltyCard';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Sizing } from '@/ui/theme/sizing';

const Debt = ({ cardNumber }: { cardNumber: string }) => (
  <QueryView
    query={useCreditCardDetails(cardNumber)}
    skeleton={
      <Paper style={styles.skeleton}>
        <BulletListLoader />
      </Paper>
    }
  >
    {({ loanDebt }) => (isPositive(loanDebt) ? <CreditDebt amount={loanDebt} /> : null)}
  </QueryView>
);

export const CanceledCardActions = ({ card: { cardClass, cardNumber, permissions } }: { card: Card }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const openLoyaltyOrder = useOrderLoyaltyCard();
  const isCredit = cardClass === CardClass.CREDIT;
  const isLoyalty = cardClass === CardClass.OV;

  const openAgreement = () =>
    isCredit
      ? navigation.navigate('CreditCardCreditSettings', { cardNumber })
      : navigation.navigate('OVCardCreditSettings', { cardNumber });

  const orderLoyaltyCard = () => openLoyaltyOrder({ cardNumber, recieverSelected: true });

  return (
    <TileColumn>
      {isCredit && permissions.canViewDebt ? <Debt cardNumber={cardNumber} /> : null}
      {permissions.canViewLoanSettings || isLoyalty ? (
        <ValueRow
          icon={FileTextIcon}
          value={t('cardsView.actions.creditCardAgreement')}
          onPress={openAgreement}
        />
      ) : null}
      {isLoyalty ? (
        <ValueRow icon={CopyPlusIcon} value={t('ovCard.orderNew.title')} onPress={orderLoyaltyCard} />
      ) : null}
    </TileColumn>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.medium } });
