// Finding, labelling and selecting accounts.
import { UserPermission } from '@/core/enumerations';
import { backgroundBank } from '@/core/graphql/bank';
import { selectCurrentAccount } from '@/core/store/profile';
import { type AccountReference, type BankAccount, isSameAccount } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { GetAccountBalanceDocument } from './accountSelection.generated';

export { type AccountReference, isSameAccount } from '@/core/store/profileRecords';

/** Who can pay from an account can also change its name. Anybody else may only look at it. */
export const allowsPayments = (right: UserPermission | undefined) =>
  right === UserPermission.FULL || right === UserPermission.CONSOLIDATED_PAYMENT;

/** Whether one of the accounts can be paid from. Without any account, it isn't a right that is missing. */
export const allowsPaymentsFromSome = (accounts: readonly Pick<BankAccount, 'rights'>[]) =>
  accounts.length === 0 || accounts.some(({ rights }) => allowsPayments(rights));

/** The account's index, or -1. */
export const getAccountIndex = (
  accounts: readonly AccountReference[],
  account: AccountReference | null | undefined,
) => (account ? accounts.findIndex((other) => isSameAccount(other, account)) : -1);

/** The profile's own record of the wanted account, or the fallback. */
export const getAccount = <Account extends AccountReference, Fallback>(
  accounts: readonly Account[],
  wanted: AccountReference | null | undefined,
  fallback: Fallback,
) => accounts[getAccountIndex(accounts, wanted)] ?? fallback;

/** The customer's own name for the account, or its number. Of accounts with one name, the last digits tell which it is. */
export const getAccountLabel = <Number extends string | undefined>(
  accounts: readonly Pick<BankAccount, 'accountName' | 'accountNumber' | 'currency'>[],
  accountNumber: Number,
  currency: string,
) => {
  const account = getAccount(accounts, { accountNumber: accountNumber ?? '', currency }, undefined);
  if (!account?.accountName) return accountNumber;
  const isShared = accounts.some(
    (other) => other.accountName === account.accountName && other.accountNumber !== account.accountNumber,
  );
  return isShared ? `${account.accountName} *${account.accountNumber.slice(-4)}` : account.accountName;
};

/** What can be spent, or the booked balance where the bank doesn't say it. */
export const fundsOf = ({ usable, balance }: Pick<BankAccount, 'usable' | 'balance'>) =>
  usable.value ? usable : balance;

/** The result has the account's own field names, so that it can be merged into the account. */
export const getAccountBalance = ({ accountNumber, currency }: AccountReference) =>
  backgroundBank.query(GetAccountBalanceDocument, {
    variables: { accountNumber, currency },
    select: (data) => data.getAccountBalance,
  });

/** The selection is applied after the swipe has settled. */
const SELECTION_DELAY = 10;

const swiper = {
  /** Null when the selected profile has no accounts. */
  currentAccount: {
    get current() {
      return getState().profile.currentAccount;
    },
  },
  onCurrentAccountChanged: (account: BankAccount | null | undefined) => {
    setTimeout(() => {
      // Another customer may have been selected in the meantime, or a newer balance read.
      const held = getAccount(getState().profile.currentProfile.accounts, account, undefined);
      if (held) dispatch(selectCurrentAccount(held));
    }, SELECTION_DELAY);
  },
};

/** Lets a carousel read and set the selected account without re-rendering on every change. */
export const useSynchronizedAccountSwiper = () => swiper;
