// What somebody may do for the customers whom they act for.
import type { Rights } from '@bank/people/types';
import type { openApp } from './app';

type Options = NonNullable<Parameters<typeof openApp>[0]>;

export type Right = keyof Rights;

const levels: Right[] = [
  'directOrder',
  'regularPayment',
  'clientData',
  'debitCard',
  'loanAgreement',
  'depositAgreement',
];
const flags = [
  'canAddNewDebitCard',
  'canAddNewCreditCard',
  'canAddAdditionalDebitCard',
  'canAddAdditionalCreditCard',
] as const;

/** Takes all other rights from the person: they may only look or, with NO_PERMISSION, not even that. */
export const keepRights = (
  open: Options | undefined,
  isKept: (right: Right) => boolean,
  rest: 'READ' | 'NO_PERMISSION' = 'READ',
): Options => ({
  ...open,
  prepare: async (context) => {
    await open?.prepare?.(context);
    for (const { rights } of context.person.roles) {
      const lost = levels.filter((right) => rights[right] === 'WRITE' && !isKept(right));
      Object.assign(rights, Object.fromEntries(lost.map((right) => [right, rest])));
      for (const flag of flags) rights[flag] &&= isKept(flag);
    }
  },
});

/** The person may change agreements, but only look at the accounts. */
export const onlySeeAccounts = ({ person }: Parameters<NonNullable<Options['prepare']>>[0]) => {
  for (const role of person.roles)
    role.accountRights = Object.fromEntries(role.customer.accounts.map(({ iban }) => [iban, 'READ']));
};
