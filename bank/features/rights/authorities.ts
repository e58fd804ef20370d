// An authority is the record of what a person may do for a customer. While it is in force, its role enforces it.
import { isAdult } from '../../identity/personalCode.ts';
import { person as newPerson } from '../../people/customers.ts';
import { outsider } from '../../people/roles.ts';
import type { Account, Customer, Permission, Person, Role } from '../../people/types.ts';
import type { AuthorityRights, AuthorityState, ProfileType } from '../../schema.generated.ts';
import { rightOnAccount } from '../../server/access.ts';
import { defineState } from '../../server/state.ts';
import { isoDate, newId } from '../../server/values.ts';
import { findPerson, type World } from '../../server/world.ts';
import { paymentTermsOf } from '../payments/orders.ts';

/** In euro cents. "aa" limits are for payments that two persons confirm together. */
export type Limits = { adaily: number; amonthly: number; aadaily: number; aamonthly: number };
export type AccountTerms = { right: Permission; limits: Limits };
export type Identity = Pick<Person, 'personalCode' | 'firstName' | 'lastName'>;

export type Terms = {
  from: string;
  until: string | null;
  rights: Omit<AuthorityRights, '__typename'>;
  limits: Limits;
  /** By IBAN: the accounts that don't follow the default right and limits. */
  special: Record<string, AccountTerms>;
};

export type Authority = {
  id: number;
  parentId: number;
  hash: string;
  holder: Identity;
  state: AuthorityState;
  terms: Terms;
  /** A changed authority keeps its role, and with it what has been paid. */
  role: Role;
  /** Stays in force until this one has been approved. */
  replaces?: Authority;
  /** Until it was revoked or changed. */
  wasInForce?: boolean;
  /** The one of several signatories who has signed it. Another must approve it. */
  signedAloneBy?: Person;
};

export const noLimits: Limits = { adaily: 0, amonthly: 0, aadaily: 0, aamonthly: 0 };

export const noRights: Terms['rights'] = {
  depositAgreementRight: 'NO_PERMISSION',
  securityRight: 'NO_PERMISSION',
  directOrderRight: 'NO_PERMISSION',
  regularPaymentRight: 'NO_PERMISSION',
  loanAgreementRight: 'NO_PERMISSION',
  debitCardRight: 'NO_PERMISSION',
  clientDataRight: 'NO_PERMISSION',
  defaultAccountRights: 'NO_PERMISSION',
  statementRight: false,
  cashDepositRight: false,
};

const adminTypes: ProfileType[] = [
  'AUTHORITY_TYPE_OWNER',
  'AUTHORITY_TYPE_PARENT',
  'AUTHORITY_TYPE_BOARDMEMBER',
];

export const isAdmin = ({ type }: Role) => adminTypes.includes(type);

export const allowsPayments = (right: Permission) => right === 'WRITE' || right === 'CONSOLIDATED_PAYMENT';

export const isPending = ({ state }: Authority) =>
  state === 'AUTHORITY_NEEDCONFIRM' || state === 'AUTHORITY_NEEDF2FIDENTIFY';

export const termsOnAccount = ({ special, rights, limits }: Terms, { iban }: Account): AccountTerms =>
  special[iban] ?? { right: rights.defaultAccountRights, limits };

const registerOf = defineState((_: World) => ({ lastId: 70_000, authorities: [] as Authority[] }));

export const createAuthority = (
  world: World,
  fields: Pick<Authority, 'holder' | 'terms' | 'role'> & Partial<Authority>,
): Authority => ({
  id: ++registerOf(world).lastId,
  parentId: 0,
  hash: newId(),
  state: 'AUTHORITY_ACTIVE',
  ...fields,
});

export const newRole = (customer: Customer) => outsider(customer, { canViewProfile: true });

/** The terms of a role that a seed has given directly. */
const termsOfRole = (world: World, role: Role): Terms => {
  const { customer, rights } = role;
  const isCompanyAdmin = customer.kind === 'COMPANY' && isAdmin(role);
  const own = allowsPayments(rights.directOrder) ? { adaily: 1_000_000, amonthly: 5_000_000 } : noLimits;
  const joint = paymentTermsOf(customer).signaturesNeeded > 1 && {
    aadaily: own.adaily,
    aamonthly: own.amonthly,
  };
  const limits = { ...noLimits, ...own, ...joint };
  const listed = role.accountRights ? customer.accounts : [];
  return {
    from: isoDate(Math.min(world.now(), ...customer.accounts.map(({ openedAt }) => openedAt))),
    until: null,
    rights: {
      depositAgreementRight: rights.depositAgreement,
      securityRight: rights.security,
      directOrderRight: rights.directOrder,
      regularPaymentRight: rights.regularPayment,
      loanAgreementRight: rights.loanAgreement,
      debitCardRight: rights.debitCard,
      clientDataRight: rights.clientData,
      defaultAccountRights: isCompanyAdmin ? 'CONSOLIDATED_PAYMENT' : rights.directOrder,
      statementRight: isCompanyAdmin,
      cashDepositRight: isCompanyAdmin,
    },
    limits,
    special: Object.fromEntries(
      listed.map((account) => [account.iban, { right: rightOnAccount(role, account), limits }]),
    ),
  };
};

/** The customer's authorities, revoked ones included. A role that has none yet gets one here. */
export const authoritiesOf = (world: World, customer: Customer) => {
  const { authorities } = registerOf(world);
  for (const holder of world.people) {
    const role = holder.roles.find((other) => other.customer === customer);
    if (role && !authorities.some((authority) => authority.role === role))
      authorities.push(createAuthority(world, { holder, role, terms: termsOfRole(world, role) }));
  }
  return authorities.filter(({ role }) => role.customer === customer);
};

export const authorityInForce = (world: World, role: Role) =>
  authoritiesOf(world, role.customer).find(
    (other) => other.role === role && other.state === 'AUTHORITY_ACTIVE',
  );

/** Whose limits cover what the role has signed for a later day: its authority in force or, after that, the last one. */
export const limitingAuthority = (world: World, role: Role, isSuitable = (_: Authority) => true) =>
  authoritiesOf(world, role.customer).findLast(
    (other) =>
      other.role === role && (other.state === 'AUTHORITY_ACTIVE' || other.wasInForce) && isSuitable(other),
  );

export const pendingChangeOf = (world: World, authority: Authority) =>
  registerOf(world).authorities.find((other) => other.replaces === authority && isPending(other));

export const pendingAuthorities = (world: World) => registerOf(world).authorities.filter(isPending);

const grant = (world: World, { role, holder, terms: { rights, special } }: Authority) => {
  const [mayOrderDebit, mayOrderCredit] = [
    rights.debitCardRight === 'WRITE',
    rights.loanAgreementRight === 'WRITE',
  ];
  role.defaultAccountRight = rights.defaultAccountRights;
  role.accountRights = Object.fromEntries(Object.entries(special).map(([iban, { right }]) => [iban, right]));
  role.rights = {
    depositAgreement: rights.depositAgreementRight,
    security: rights.securityRight,
    directOrder: rights.directOrderRight,
    regularPayment: rights.regularPaymentRight,
    loanAgreement: rights.loanAgreementRight,
    debitCard: rights.debitCardRight,
    clientData: rights.clientDataRight,
    canViewProfile: true,
    canViewAccounts: role.customer.accounts.some(
      (account) => rightOnAccount(role, account) !== 'NO_PERMISSION',
    ),
    canAddNewDebitCard: mayOrderDebit,
    canAddAdditionalDebitCard: mayOrderDebit,
    canAddNewCreditCard: mayOrderCredit,
    canAddAdditionalCreditCard: mayOrderCredit,
  };
  const person = findPerson(world, holder.personalCode);
  if (person && !person.roles.includes(role)) person.roles.push(role);
};

const end = (authority: Authority | undefined) => {
  if (!authority) return;
  authority.wasInForce ||= authority.state === 'AUTHORITY_ACTIVE';
  authority.state = 'AUTHORITY_REVOKED';
};

/** Ends an authority together with a change of it that still waits. */
export const revoke = (world: World, authority: Authority) => {
  const { role, holder, state } = authority;
  const person = findPerson(world, holder.personalCode);
  const change = pendingChangeOf(world, authority);
  end(authority);
  end(change);
  if (state !== 'AUTHORITY_ACTIVE' || !person) return;
  person.roles = person.roles.filter((other) => other !== role);
  if (person.defaultCustomer === role.customer.number) person.defaultCustomer = person.customerNumber;
};

/**
 * Puts an authority in force, now or on its first day, in place of the one it changes. It gets a new version: whoever
 * still sees it waiting would withdraw a change, and end all rights.
 */
export const accept = (world: World, authority: Authority) => {
  end(authority.replaces);
  authority.hash = newId();
  authority.state = authority.terms.from > isoDate(world.now()) ? 'AUTHORITY_WAIT' : 'AUTHORITY_ACTIVE';
  if (authority.state === 'AUTHORITY_ACTIVE') grant(world, authority);
};

export const register = (world: World, authority: Authority) => {
  registerOf(world).authorities.push(authority);
  if (!isPending(authority)) accept(world, authority);
};

/** A parent acts for a child until the 18th birthday, from which the child signs in. */
const endParenthoods = (world: World) => {
  for (const { roles } of [...world.people])
    for (const role of roles) {
      const { type, customer } = role;
      const { personalCode } = customer;
      if (type !== 'AUTHORITY_TYPE_PARENT' || !isAdult(personalCode, world.now())) continue;
      if (!findPerson(world, personalCode))
        world.people.push(newPerson(customer, { about: 'has come of age' }));
      const authority = authorityInForce(world, role);
      if (authority) revoke(world, authority);
    }
};

export const startAndExpireAuthorities = (world: World) => {
  endParenthoods(world);
  const today = isoDate(world.now());
  for (const authority of registerOf(world).authorities) {
    const { state, terms } = authority;
    if (state === 'AUTHORITY_REVOKED') continue;
    if (terms.until && terms.until < today) revoke(world, authority);
    else if (state === 'AUTHORITY_WAIT' && terms.from <= today) accept(world, authority);
  }
};
