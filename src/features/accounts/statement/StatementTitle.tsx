/*
 * Draws the heading of a statement, either for one card or for the current account. A given card
 * decides the first case and is shown with its class and last four digits. Otherwise the account
 * comes from the store, and choosing another one is dispatched back there, so the heading holds no
 * state of its own.
 */
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import type { Card } from '@/core/store/cardRecords';
import { selectCurrentAccount } from '@/core/store/profile';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';

const CardTitle = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  // Takes the last four characters, so 5100110022008801 is shown as *8801.
  const cardNumber = `*${card.cardNumber.slice(-4)}`;
  return (
    <HeaderTitle
      title={t('cardStatement.title')}
      titleAutomationId="statements-screen"
      details={t(`cardStatement.cardType.${card.cardClass}`, { cardNumber })}
    />
  );
};

const AccountTitle = () => {
  // Until the store has a current account there is nothing to name, and the heading stays empty.
  const account = useCurrentAccountsSelector();
  return account ? (
    <RemitterAccount
      account={account}
      showActiveButtons
      onSelect={(chosen) => dispatch(selectCurrentAccount(chosen))}
    />
  ) : null;
};

/** Without a card, the statement is the current account's. */
export const StatementTitle = ({ card }: { card?: Card }) =>
  card ? <CardTitle card={card} /> : <AccountTitle />;
