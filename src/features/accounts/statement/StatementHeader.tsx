// The bar over a statement: whose bookings these are, and the way back.
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import type { Card } from '@/core/store/cardRecords';
import { selectCurrentAccount } from '@/core/store/profile';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { BackButton } from '@/ui/headers/BackButton';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';
import { Sizing } from '@/ui/theme/sizing';

const CardTitle = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  // Only the last four digits are shown: a number that ends in 1234 becomes *1234.
  const cardNumber = `*${card.cardNumber.slice(-4)}`;
  return (
    <HeaderTitle
      title={t('cardStatement.title')}
      titleAutomationId="statements-screen"
      details={t(`cardStatement.cardType.${card.cardClass}`, { cardNumber })}
    />
  );
};

/**
 * Draws nothing while there is no current account. A choice goes to the store and not into local
 * state, so whatever else reads the current account follows it too.
 */
const AccountTitle = () => {
  const account = useCurrentAccountsSelector();
  return account ? (
    <RemitterAccount account={account} onSelect={(chosen) => dispatch(selectCurrentAccount(chosen))} />
  ) : null;
};

/**
 * Exported, and also used for the row's own height, so that a layout that reckons with the bar
 * can't drift from it.
 */
export const HEADER_HEIGHT = 60;

/** Without a card, the statement is the current account's. */
export const StatementHeader = ({ card }: { card?: Card }) => {
  // Without a card, going back leads to Overview whichever screen came before. With a card no
  // handler is passed, which leaves the way back to BackButton itself.
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <BackButton handleCustomPress={card ? undefined : () => navigation.navigate('Overview')} />
      <View style={styles.title}>{card ? <CardTitle card={card} /> : <AccountTitle />}</View>
      <View style={styles.balance} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Sizing.spacer.base,
  },
  title: { flex: 1, alignItems: 'center' },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 34 },
});
