// The newest bookings of each account, as home last showed them. The account's statement starts with them.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { toBookings } from '@/banking/statements/bookings';
import { readResult, writeResult } from '@/core/graphql/resultCache';
import {
  GetLatestTransactionsDocument,
  type GetLatestTransactionsQuery,
} from './home/latestTransactions.generated';

type Bookings = NonNullable<GetLatestTransactionsQuery['getLatestTransactions']>;

const keyOf = ({ accountNumber, currency }: AccountReference) => accountNumber + currency;

/** Without bookings, for instance during a reload, the account's statement starts empty. */
export const keepLatestBookings = (account: AccountReference, bookings: Bookings = []) =>
  writeResult(GetLatestTransactionsDocument, keyOf(account), { getLatestTransactions: bookings });

export const readLatestBookings = (account: AccountReference) =>
  toBookings(readResult(GetLatestTransactionsDocument, keyOf(account))?.getLatestTransactions ?? []);
