// Accounts: balances, names and which one comes first.
import { type Answers, Told } from './graphql.ts';
import { balanceOf } from './people/bookings.ts';
import type { Account, Role } from './people/types.ts';
import { amount } from './values.ts';

/**
 * In cents, since `toBalance` passes it through `inCurrency` with the balances: 200_000 means
 * 2,000.00 in the account's own currency, whichever that is, with no conversion between
 * currencies.
 */
const DAILY_LIMIT = 200_000;

export type AccountArguments = { accountNumber?: string | null; currency?: string | null };

const noSuchAccount = {
  et: 'Sellist kontot ei leitud.',
  en: 'There is no such account.',
  ru: 'Такой счёт не найден.',
};

/**
 * Looks only among the accounts of the role's customer, and number and currency must both match.
 * Without the right to view accounts the result is the same undefined as for an unknown account,
 * so `accountOf` refuses both in the same words.
 */
const findAccount = ({ customer, rights }: Role, { accountNumber, currency }: AccountArguments) =>
  rights.canViewAccounts
    ? customer.accounts.find((account) => account.iban === accountNumber && account.currency === currency)
    : undefined;

export const accountOf = (role: Role, reference: AccountArguments) => {
  const account = findAccount(role, reference);
  if (!account) throw new Told(noSuchAccount);
  return account;
};

export const toBalance = (account: Account) => {
  const { balance, reserved, overdraft, usable } = balanceOf(account);
  const inCurrency = (cents: number) => amount(cents, account.currency);
  return {
    id: account.id,
    accountName: account.name,
    accountNumber: account.iban,
    currency: account.currency,
    balance: inCurrency(balance),
    usable: inCurrency(usable),
    reserved: inCurrency(reserved),
    overdraft: inCurrency(overdraft),
    availableLimits: { adaily: inCurrency(DAILY_LIMIT) },
  };
};

/** The calendar months in which the account has existed, the first and the present one included. */
const monthsOf = ({ openedAt }: Account, now: number) => {
  const [opened, today] = [new Date(openedAt), new Date(now)];
  return (today.getFullYear() - opened.getFullYear()) * 12 + today.getMonth() - opened.getMonth();
};

/**
 * The rights come from the role and not from the account, so one account can be answered with
 * different rights to different people.
 */
export const toBankAccount = (account: Account, role: Role, now: number) => ({
  ...toBalance(account),
  accountAgeInMonths: monthsOf(account, now),
  isDefault: account.isDefault,
  rights: role.rights.directOrder,
});

type Renaming = {
  modifyAccountNameInput?: { accountNumber?: string; accountCurrency?: string; accountName?: string };
};

export const accounts: Answers = {
  forCustomer: {
    getAccountBalance: (args: AccountArguments, role) => toBalance(accountOf(role, args)),

    // `accountOf` throws before the assignment, so a refused request changes nothing. The name is
    // set on the customer's own record, where `toBalance` reads it for the next answer.
    modifyAccountName: ({ modifyAccountNameInput: input }: Renaming, role) => {
      const account = accountOf(role, {
        accountNumber: input?.accountNumber,
        currency: input?.accountCurrency,
      });
      account.name = input?.accountName ?? '';
      return true;
    },
  },
};
