/*
 * Turns the accounts that a role may see into the shape the schema serves, and lets a role with
 * the right to write rename one. The profile's list and the single balance query go through the
 * same conversion, so their figures agree. Amounts are worked out from the bookings at each call,
 * in the account's own currency. Which account counts as the default depends on the role asking,
 * not on the account alone.
 */
import { balanceOf } from '../../people/bookings.ts';
import type { Account, Role } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { accountOf, accountsOf, rightOnAccount } from '../../server/access.ts';
import type { AccountSource } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { isoDate, lineOf } from '../../server/values.ts';

/** Whole calendar months since the one in which the account was opened. */
const monthsOf = ({ openedAt }: Account, now: number) => {
  // Counts months from year 0 and ignores the day: December 2023 is 2023 * 12 + 12 = 24288 and
  // January 2024 is 24289, so an account opened on 31 December is one month old the next day.
  const [opened = 0, today = 0] = [openedAt, now].map((time) => {
    const [year, month] = isoDate(time).split('-').map(Number);
    return (year ?? 0) * 12 + (month ?? 0);
  });
  return today - opened;
};

/** Each person chooses the account that they start from. For others, and for what the bank takes, nothing changes. */
export const startingPointOf = defineState((_: Role): { account?: Account } => ({}));

/**
 * The person's own choice counts only while the role still sees that account; otherwise the
 * account marked as default is used. The result is undefined when neither is found.
 */
export const defaultAccountOf = (role: Role) => {
  const seen = accountsOf(role);
  const { account } = startingPointOf(role);
  return account && seen.includes(account) ? account : seen.find(({ isDefault }) => isDefault);
};

/** A `BankAccount`, and an `AccountBalance` too. */
export const toBankAccount = (account: Account, role: Role, now: number): AccountSource => {
  const { balance, reserved, overdraft, usable } = balanceOf(account);
  const inCurrency = (cents: number) => amount(cents, account.currency);
  return {
    role,
    account,
    id: account.id,
    accountName: account.name,
    accountNumber: account.iban,
    currency: account.currency,
    balance: inCurrency(balance),
    usable: inCurrency(usable),
    reserved: inCurrency(reserved),
    overdraft: inCurrency(overdraft),
    accountAgeInMonths: monthsOf(account, now),
    isDefault: account === defaultAccountOf(role),
    rights: rightOnAccount(role, account),
  };
};

/** Everybody who may see the account loads it. */
const LONGEST_NAME = 200;
const nameTooLong = {
  et: 'Nimi on liiga pikk.',
  en: 'The name is too long.',
  ru: 'Название слишком длинное.',
};

export const accountResolvers: Resolvers = {
  Query: {
    getAccountBalance: (_, args, { world, role }) => toBankAccount(accountOf(role, args), role, world.now()),
  },
  Mutation: {
    modifyAccountName: (_, { modifyAccountNameInput: input }, { role }) => {
      const named = { accountNumber: input?.accountNumber, currency: input?.accountCurrency };
      // Renaming asks for the `WRITE` right, which reading a balance does not.
      const account = accountOf(role, named, 'WRITE');
      const name = lineOf(input?.accountName);
      // The length is checked on the text as it will be stored, after `lineOf`: 200 passes and 201
      // is refused, leaving the old name in place.
      if (name.length > LONGEST_NAME) throw new LocalizedError(nameTooLong);
      account.name = name;
      return true;
    },
  },
  Profile: {
    accounts: ({ role }, _, { world }) =>
      accountsOf(role).map((account) => toBankAccount(account, role, world.now())),
  },
};
