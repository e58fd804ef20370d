// The last bookings of the current account.
import { useQuery } from '@apollo/client/react';
import {
  useAccountsSelector,
  useCurrentAccountsSelector,
  useCustomerNumberSelector,
  useUsernameSelector,
} from '@/core/store/selectors';
import { noop } from '@/core/values';
import { GetLatestTransactionsDocument } from './latestTransactions.generated';

export const useLatestTransactions = () => {
  const username = useUsernameSelector();
  const profileCustomerNumber = useCustomerNumberSelector();
  const { accountNumber = '', currency = '' } = useCurrentAccountsSelector() ?? {};
  const isHeld = useAccountsSelector().some((account) => account.accountNumber === accountNumber);

  const { data, loading, error, refetch } = useQuery(GetLatestTransactionsDocument, {
    variables: { username, profileCustomerNumber, accountNumber, currency },
    fetchPolicy: 'no-cache',
    errorPolicy: 'none',
    skip: !isHeld,
  });
  return {
    transactions: data?.getLatestTransactions,
    loading,
    error,
    /** Its failure shows as `error`. */
    refetch: () => {
      refetch().catch(noop);
    },
  };
};
