// The newest bookings of each account, as home last showed them. The account's statement starts with them.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { readResult, writeResult } from '@/core/graphql/resultCache';
import {
  GetLatestTransactionsDocument,
  type GetLatestTransactionsQuery,
} from './home/latestTransactions.generated';

type Bookings = GetLatestTransactionsQuery['getLatestTransactions'];

const keyOf = ({ accountNumber, currency }: AccountReference) => accountNumber + currency;

export const keepLatestBookings = (account: AccountReference, bookings: Bookings) =>
  writeResult(GetLatestTransactionsDocument, keyOf(account), { getLatestTransactions: bookings });

export const readLatestBookings = (account: AccountReference) =>
  readResult(GetLatestTransactionsDocument, keyOf(account))?.getLatestTransactions ?? [];
