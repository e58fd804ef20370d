// Keeps the current customer's data in the store up to date.

import {
  type AccountReference,
  getAccountBalance,
  getAccountIndex,
} from '@/banking/accounts/accountSelection';
import type { GetAccountBalanceQuery } from '@/banking/accounts/accountSelection.generated';
import { toPaymentNotices } from '@/banking/payments/paymentLists';
import { GetUnconfirmedPaymentsDocument } from '@/banking/payments/paymentLists.generated';
import { backgroundBank } from '@/core/graphql/bank';
import { isTokenExpired } from '@/core/network/tokens';
import { setBalanceUpdating } from '@/core/store/misc';
import { selectProfile, setProfileLoading, updateAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { setReservations, setReservationsError } from '@/core/store/reservations';
import { dispatch, getState } from '@/core/store/store';
import { compareObjects, filterNullValues } from '@/core/values';
import { isBankProfile } from './currentCustomer';
import { createLatestRequest } from './latestRequest';
import { getProfile } from './profileQueries';
import { getReservations } from './reservations';

type ShowErrorMessage = (error: unknown) => void;

const isSessionOver = () => isTokenExpired(getState().tokens.exp);

// A balance is read by itself or with the whole profile, and an older answer may come after a newer one.
let requestCount = 0;
/** By account, the request that its stored balance comes from. */
const sources = new Map<string, number>();

/** Whether the answer to that request may replace the account's stored balance. */
const isNewestBalance = ({ accountNumber, currency }: BankAccount, request: number) => {
  const key = `${accountNumber} ${currency}`;
  if ((sources.get(key) ?? 0) > request) return false;
  sources.set(key, request);
  return true;
};

const withNewestBalance = (account: BankAccount, request: number): BankAccount => {
  const { accounts } = getState().profile.currentProfile;
  const known = accounts[getAccountIndex(accounts, account)];
  if (isNewestBalance(account, request) || !known) return account;
  const { balance, usable, reserved, overdraft } = known;
  return { ...account, balance, usable, reserved, overdraft };
};

const beginReload = createLatestRequest();

/** A refusal leaves the profile as it is. Without an answer, the user reads that what they see may be old. */
export const reloadProfile = async (showErrorMessage: ShowErrorMessage) => {
  const profile = getState().profile.currentProfile;
  if (!isBankProfile(profile)) return;
  const { signal } = beginReload();
  const request = ++requestCount;
  // The change that has asked for it may close its own screen, with which what it waits for would be dropped.
  const outcome = await getProfile(backgroundBank, profile.customerNumber, {
    allowPartial: true,
    signal,
  });
  if (signal.aborted) return;
  const { customerName, customerNumber } = getState().profile.currentProfile;
  if (customerNumber === profile.customerNumber) {
    if (outcome.ok) {
      const accounts = outcome.data.accounts.map((account) => withNewestBalance(account, request));
      dispatch(selectProfile({ ...outcome.data, accounts, customerName }));
    } else if (outcome.error.kind === 'network') showErrorMessage('errors.outdated');
  }
  dispatch(setProfileLoading(false));
};

const beginReservations = createLatestRequest();

export const loadReservations = async (showErrorMessage: ShowErrorMessage) => {
  if (!isBankProfile(getState().profile.currentProfile) || isSessionOver()) return;
  const { signal } = beginReservations();
  dispatch(setReservationsError(undefined));
  const outcome = await getReservations(signal);
  if (signal.aborted) return;
  if (outcome.ok) dispatch(setReservations(outcome.data));
  else if (outcome.error.kind !== 'dropped') {
    dispatch(setReservationsError(outcome.error));
    showErrorMessage(outcome.error.message);
  }
};

const beginNotices = createLatestRequest();

/** What home says of pending payments, whichever of their lists are open. */
export const reloadPaymentNotices = async () => {
  if (!isBankProfile(getState().profile.currentProfile) || isSessionOver()) return;
  const { signal } = beginNotices();
  const outcome = await backgroundBank.query(GetUnconfirmedPaymentsDocument, {
    select: toPaymentNotices,
    allowPartial: true,
    signal,
  });
  if (!outcome.ok) return;
  const { currentProfile } = getState().profile;
  const updated = { ...currentProfile, ...outcome.data };
  if (!compareObjects(currentProfile, updated)) dispatch(selectProfile(updated));
};

const beginBalance = createLatestRequest();
const UPDATING_MARK_DELAY = 50;

/** Merges a fresh balance into the stored account. */
const storeBalance = (balance: NonNullable<GetAccountBalanceQuery['getAccountBalance']>) => {
  const { accounts } = getState().profile.currentProfile;
  const account = accounts[getAccountIndex(accounts, balance)];
  if (!account || (!balance.balance?.value && !balance.usable?.value)) return;
  if (compareObjects(account.balance, balance.balance) && compareObjects(account.usable, balance.usable))
    return;
  dispatch(updateAccount({ ...account, ...filterNullValues(balance) }));
};

/** Defaults to the current account. A failure is silent and keeps the last balance. */
export const refreshBalance = async (asked?: AccountReference) => {
  const profile = getState().profile.currentProfile;
  const account =
    profile.accounts[getAccountIndex(profile.accounts, asked ?? getState().profile.currentAccount)];
  if (!account || isSessionOver()) return;
  const { signal } = beginBalance();
  const request = ++requestCount;
  dispatch(setBalanceUpdating(true));
  const outcome = await getAccountBalance(account);
  if (outcome.ok && isNewestBalance(account, request)) storeBalance(outcome.data);
  setTimeout(() => !signal.aborted && dispatch(setBalanceUpdating(false)), UPDATING_MARK_DELAY);
};
