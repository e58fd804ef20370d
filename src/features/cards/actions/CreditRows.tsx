// The debt and the agreement of a card that isn't in use: whoever has lost it can still repay.
import { useNavigation } from '@react-navigation/native';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { StyleSheet } from 'react-native';
import { CreditDebt } from '@/banking/cards/CreditDebt';
import { useCreditCardDetails } from '@/banking/cards/cardApi';
import { isOnAnothersAgreement } from '@/banking/cards/cardRules';
import { CardClass } from '@/core/enumerations';
import { isPositive } from '@/core/money/amount';
import type { Card } from '@/core/store/cardRecords';
import { usePersonalCodeSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Kept apart from `CreditRows` so that the details are fetched only for a card whose debt may be
 * shown; a hook can't be called conditionally there. A loaded debt that isn't positive, such as 0,
 * renders nothing.
 */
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

/**
 * Each row has its own condition, and with neither met nothing is rendered. A credit card with
 * both permissions shows the debt above the agreement, while a loyalty card can only get the
 * agreement row.
 */
export const CreditRows = ({ card }: { card: Card }) => {
  const { cardClass, cardNumber, permissions } = card;
  const { t } = useTranslation();
  const navigation = useNavigation();
  const personalCode = usePersonalCodeSelector();
  const isCredit = cardClass === CardClass.CREDIT;
  // For a loyalty card it matters whose agreement the card is on; for the other classes the
  // permission decides.
  const hasAgreement =
    cardClass === CardClass.OV ? !isOnAnothersAgreement(card, personalCode) : permissions.canViewLoanSettings;

  // Credit and loyalty agreements have separate screens, and both find the card by its number.
  const openAgreement = () =>
    isCredit
      ? navigation.navigate('CreditCardCreditSettings', { cardNumber })
      : navigation.navigate('OVCardCreditSettings', { cardNumber });

  return (
    <>
      {isCredit && permissions.canViewDebt ? <Debt cardNumber={cardNumber} /> : null}
      {hasAgreement ? (
        <ValueRow
          icon={FileTextIcon}
          value={t('cardsView.actions.creditCardAgreement')}
          onPress={openAgreement}
        />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.medium } });
