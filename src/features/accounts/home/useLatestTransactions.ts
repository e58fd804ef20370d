/*
 * Queries the latest bookings of the current account and copies each outcome into the result
 * cache, while the caller gets the query itself with its loading state and refetch.
 */
import { useEffect } from 'react';
import { toBookings } from '@/banking/statements/bookings';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useAccountsSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { keepLatestBookings } from '@/features/accounts/latestBookings';
import { GetLatestTransactionsDocument } from './latestTransactions.generated';

/** The latest bookings of the current account. */
export const useLatestTransactions = () => {
  const { accountNumber = '', currency = '' } = useCurrentAccountsSelector() ?? {};
  // The current account must be among the customer's accounts; otherwise the query is skipped.
  const isOwnAccount = useAccountsSelector().some((account) => account.accountNumber === accountNumber);
  const query = useBankQuery(GetLatestTransactionsDocument, {
    variables: { accountNumber, currency },
    select: (data, errors) => data.getLatestTransactions && toBookings(data.getLatestTransactions, errors),
    skip: !isOwnAccount,
  });
  // Data still held during a reload is passed on as undefined, which stores an empty list instead
  // of outdated bookings.
  const latest = query.loading ? undefined : query.data;

  useEffect(() => keepLatestBookings({ accountNumber, currency }, latest), [accountNumber, currency, latest]);

  return query;
};
