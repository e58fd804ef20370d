// The actions of a cancelled, expired or closed card.

import { useNavigation } from '@react-navigation/native';
import CopyPlusIcon from 'lucide-react-native/icons/copy-plus';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import TriangleAlertIcon from 'lucide-react-native/icons/triangle-alert';
import { StyleSheet, View } from 'react-native';
import { type CreditCardDetails, useCreditCardDetails } from '@/banking/cards/cardApi';
import { infoModalOption } from '@/banking/cards/cardTexts';
import { CardButton, TileColumn, TileRow } from '@/banking/cards/tiles/CardButton';
import { CardClass } from '@/core/enumerations';
import { formatDecimal, isPositiveAmount } from '@/core/money/amount';
import type { Card } from '@/core/store/cardRecords';
import { useOrderLoyaltyCard } from '@/features/card_ordering/loyalty/useOrderLoyaltyCard';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { RightArrowIcon } from '@/ui/lists/StateWithIcon';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const DebtTile = ({ details }: { details: CreditCardDetails }) => {
  const { t } = useTranslation();
  const { inform } = useDialogs();
  const { loanDebt } = details;
  if (!loanDebt || !isPositiveAmount(loanDebt.value)) return null;

  const explain = () => {
    const { title, details: text } = infoModalOption(details, t);
    inform({ body: text, title, status: 'warning' });
  };

  return (
    <TileRow>
      <CardButton
        label={t('cardsView.actions.debt')}
        icon={TriangleAlertIcon}
        iconTone="error"
        onPress={explain}
        rightSlot={
          <View>
            <Text variant="P16Bold" tone="error" align="right">
              {formatDecimal(loanDebt.value)}
            </Text>
            <Text variant="L12Tight" tone="error" align="right">
              {loanDebt.currency}
            </Text>
          </View>
        }
      />
    </TileRow>
  );
};

const Debt = ({ cardNumber }: { cardNumber: string }) => (
  <QueryView
    query={useCreditCardDetails(cardNumber)}
    skeleton={
      <Paper style={styles.skeleton}>
        <BulletListLoader />
      </Paper>
    }
  >
    {(details) => <DebtTile details={details} />}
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
        <TileRow>
          <CardButton
            label={t('cardsView.actions.creditCardAgreement')}
            icon={FileTextIcon}
            onPress={openAgreement}
            rightSlot={<RightArrowIcon />}
          />
        </TileRow>
      ) : null}
      {isLoyalty ? (
        <TileRow>
          <CardButton
            label={t('ovCard.orderNew.title')}
            icon={CopyPlusIcon}
            onPress={orderLoyaltyCard}
            rightSlot={<RightArrowIcon />}
          />
        </TileRow>
      ) : null}
    </TileColumn>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.medium } });
