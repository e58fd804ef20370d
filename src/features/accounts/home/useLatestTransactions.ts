import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAccountsSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { keepLatestBookings } from '@/features/accounts/latestBookings';
import { GetLatestTransactionsDocument } from './latestTransactions.generated';

/** The latest bookings of the current account. */
export const useLatestTransactions = () => {
  const { accountNumber = '', currency = '' } = useCurrentAccountsSelector() ?? {};
  const isOwnAccount = useAccountsSelector().some((account) => account.accountNumber === accountNumber);
  return useBankQuery(GetLatestTransactionsDocument, {
    variables: { accountNumber, currency },
    select: (data) => data.getLatestTransactions,
    skip: !isOwnAccount,
    onData: (bookings) => keepLatestBookings({ accountNumber, currency }, bookings),
  });
};
