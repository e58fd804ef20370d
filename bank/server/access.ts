// Who may act for whom, and what they may do.
import type { Account, Permission, Person, Rights, Role } from '../people/types.ts';
import { LocalizedError } from './language.ts';

const noSuchCustomer = {
  et: 'Sul ei ole õigust selle kliendi nimel tegutseda.',
  en: 'You have no right to act for this customer.',
  ru: 'У Вас нет права действовать от имени этого клиента.',
};
const noRight = {
  et: 'Sul ei ole selleks toiminguks õigust.',
  en: 'You have no right to do this.',
  ru: 'У Вас нет права на это действие.',
};
const noSuchAccount = {
  et: 'Sellist kontot ei leitud.',
  en: 'There is no such account.',
  ru: 'Такой счет не найден.',
};

type Level = 'READ' | 'WRITE';

const allows = (granted: Permission | boolean, level: Level) => {
  if (typeof granted === 'boolean') return granted;
  return level === 'READ'
    ? granted !== 'NO_PERMISSION'
    : granted === 'WRITE' || granted === 'CONSOLIDATED_PAYMENT';
};

/** The person's role for a customer. Throws if they have none, or if the request names another user. */
export const roleFor = (person: Person, customerNumber: unknown, username?: unknown) => {
  const role = person.roles.find(({ customer }) => customer.number === customerNumber);
  if (!role || (username ?? person.username) !== person.username) throw new LocalizedError(noSuchCustomer);
  return role;
};

export const hasRight = ({ rights }: Role, right: keyof Rights, level: Level = 'WRITE') =>
  allows(rights[right], level);

export const requireRight = (role: Role, right: keyof Rights, level: Level = 'WRITE') => {
  if (!hasRight(role, right, level)) throw new LocalizedError(noRight);
};

export const rightOnAccount = (
  { accountRights, defaultAccountRight, rights }: Role,
  { iban }: Account,
): Permission =>
  accountRights ? (accountRights[iban] ?? defaultAccountRight ?? 'NO_PERMISSION') : rights.directOrder;

/** The customer's current accounts that the role may see. */
export const accountsOf = (role: Role) =>
  role.customer.accounts.filter(
    (account) =>
      role.rights.canViewAccounts && (!role.accountRights || allows(rightOnAccount(role, account), 'READ')),
  );

export type AccountArguments = { accountNumber?: string | null; currency?: string | null };

/** The account that a request names. Throws unless the role may see it or, with `WRITE`, pay from it. */
export const accountOf = (role: Role, reference?: AccountArguments | null, level: Level = 'READ') => {
  const account = accountsOf(role).find(
    ({ iban, currency }) =>
      iban === reference?.accountNumber && currency === (reference.currency ?? currency),
  );
  if (!account) throw new LocalizedError(noSuchAccount);
  if (level === 'WRITE' && !allows(rightOnAccount(role, account), level)) throw new LocalizedError(noRight);
  return account;
};

/** The first account that a person can see, with their role for its customer: where demo events take place. */
export const firstAccountOf = ({ roles }: Person) => {
  const [first] = roles.flatMap((role) =>
    accountsOf(role).map((account) => ({ account, role, customer: role.customer })),
  );
  if (!first) throw new LocalizedError(noSuchAccount);
  return first;
};

export const hasAccount = ({ roles }: Person) => roles.some((role) => accountsOf(role).length > 0);
