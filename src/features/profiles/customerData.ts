// Keeps what the application shows of the current customer in step with the bank. An answer that comes when another
// customer is the current one is dropped.
import type { ApolloClient } from '@apollo/client';
import { getAccountBalance, getAccountIndex } from '@/banking/accounts/accountSelection';
import { refusalText } from '@/core/graphql/answers';
import { isTokenExpired } from '@/core/network/tokens';
import { setBalanceUpdating } from '@/core/store/misc';
import { selectProfile, setProfileLoading, setReservationsLoaded, updateAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { setReservations } from '@/core/store/reservations';
import { dispatch, getState } from '@/core/store/store';
import { compareObjects } from '@/core/values';
import { isBankProfile, isCurrentCustomer } from './currentCustomer';
import { getProfile } from './profileQueries';
import { getReservations } from './reservations';
import { createTurns } from './turns';

type ShowErrorMessage = (error: unknown) => void;

/** The current customer and the user name that speaks for them. */
const current = () => {
  const { agreements, currentProfile } = getState().profile;
  return { profile: currentProfile, username: agreements[0]?.username ?? '' };
};

const isSessionOver = () => isTokenExpired(getState().tokens.exp);

const beginReload = createTurns();

/** The bank's refusal leaves everything as it is; a lost connection is told. */
export const reloadProfile = async (client: ApolloClient, showErrorMessage: ShowErrorMessage) => {
  const { profile, username } = current();
  if (!isBankProfile(profile)) return;
  const isLast = beginReload();
  dispatch(setProfileLoading(true));
  try {
    const { data } = await getProfile(client, profile.customerNumber, username);
    const { customerName, customerNumber } = getState().profile.currentProfile;
    if (isLast() && data.getProfileData && customerNumber === profile.customerNumber)
      dispatch(selectProfile({ ...data.getProfileData, customerName }));
  } catch (failure) {
    if (isLast()) showErrorMessage(failure);
  }
  if (isLast()) dispatch(setProfileLoading(false));
};

const beginReservations = createTurns();

export const loadReservations = async (client: ApolloClient, showErrorMessage: ShowErrorMessage) => {
  const { profile, username } = current();
  const { customerNumber } = profile;
  if (!isBankProfile(profile) || isSessionOver()) return;
  const isLast = beginReservations();
  const isWanted = () => isLast() && isCurrentCustomer(customerNumber);
  try {
    const { data, errors } = await getReservations(client, username, customerNumber);
    if (!isWanted()) return;
    if (errors) showErrorMessage(refusalText(errors));
    else if (data?.getReservations) dispatch(setReservations(data.getReservations));
  } catch (failure) {
    if (!isWanted()) return;
    showErrorMessage(failure);
  }
  dispatch(setReservationsLoaded());
};

const beginBalance = createTurns();
const UPDATING_MARK_DELAY = 50;

/** Lays a fresh balance over the account as it is held by then. */
const storeBalance = (balance: Awaited<ReturnType<typeof getAccountBalance>>) => {
  const { accounts } = getState().profile.currentProfile;
  const account = accounts[getAccountIndex(accounts, balance)];
  if (!account || (!balance.balance.value && !balance.usable.value)) return;
  if (compareObjects(account.balance, balance.balance) && compareObjects(account.usable, balance.usable))
    return;
  dispatch(updateAccount({ ...account, ...balance }));
};

/** Of the given account, or else of the current one. Nobody hears of a failure: the last balance stays. */
export const refreshBalance = async (client: ApolloClient, asked?: BankAccount) => {
  const { profile, username } = current();
  const account =
    profile.accounts[getAccountIndex(profile.accounts, asked ?? getState().profile.currentAccount)];
  if (!account || isSessionOver()) return;
  const isLast = beginBalance();
  const { customerNumber } = profile;
  dispatch(setBalanceUpdating(true));
  try {
    const { accountNumber, currency } = account;
    const balance = await getAccountBalance(client, username, customerNumber, accountNumber, currency);
    if (isCurrentCustomer(customerNumber)) storeBalance(balance);
  } catch {
    // The home screen shows the balance that it has.
  }
  setTimeout(() => isLast() && dispatch(setBalanceUpdating(false)), UPDATING_MARK_DELAY);
};
