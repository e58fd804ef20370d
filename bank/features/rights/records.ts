// Authorities as the application reads and sends them.
import { isDeepStrictEqual } from 'node:util';
import { isAdult } from '../../identity/personalCode.ts';
import type { Customer } from '../../people/types.ts';
import type {
  Authority as AuthorityRecord,
  InputAuthority,
  InputAuthorityLimits,
} from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount, requireAmount } from '../../server/money.ts';
import { findPerson } from '../../server/world.ts';
import {
  type AccountTerms,
  type Authority,
  allowsPayments,
  isAdmin,
  isPending,
  type Limits,
  pendingChangeOf,
  type Terms,
  termsOnAccount,
} from './authorities.ts';
import { availableLimits, mapLimits } from './limits.ts';
import { notes, refusals, representative, roleNames, secondSignatory, stateNames } from './texts.ts';

/** In cents. A monthly limit above it takes the bank's approval. */
export const MAX_LIMIT = 10_000_000;

/**
 * Sent in place of the joint limits to customers that aren't companies.
 */
const unset = { value: '', currency: '' };

/**
 * Both the role and the age count: a child who owns the account has an administrator's role but
 * can't manage authorities.
 */
export const mayManage = ({ world, person, role }: Context) =>
  isAdmin(role) && isAdult(person.personalCode, world.now());

/**
 * An authority that is pending, or has a change pending, can't be changed, so no second change can
 * start from terms that are about to be replaced.
 */
export const mayChange = (context: Context, authority: Authority) =>
  mayManage(context) && !isPending(authority) && !pendingChangeOf(context.world, authority);

/** An administrator's right comes from the law, and doesn't end by agreement. */
export const mayRevoke = (context: Context, authority: Authority) =>
  mayManage(context) && (isPending(authority) || !isAdmin(authority.role));

const noteOn = (context: Context, authority: Authority) => {
  // An administrator who fails mayManage can only have failed on age, hence the note for the
  // underage. Other roles are told to ask an administrator.
  if (!mayManage(context)) return isAdmin(context.role) ? notes.underage : notes.askAdmin;
  return pendingChangeOf(context.world, authority) && notes.changePending;
};

export const toRecord = (context: Context, authority: Authority): AuthorityRecord => {
  const { world, person, customer } = context;
  const { holder, role, state, terms } = authority;
  const note = noteOn(context, authority);
  // Computed once for all accounts together and reused below for each account without terms of its
  // own.
  const available = availableLimits(world, authority);
  // The second letter tells joint limits from single ones: it is "a" in aadaily and aamonthly, but
  // "d" in adaily and "m" in amonthly. A new limit name would have to follow this pattern.
  const toAmounts = (limits: Limits) =>
    mapLimits((name) => (customer.kind === 'COMPANY' || name[1] !== 'a' ? amount(limits[name]) : unset));
  return {
    authorityId: authority.id,
    parentId: authority.parentId,
    immutableHash: authority.hash,
    authorizer: {
      firstName: customer.firstName,
      lastName: customer.lastName,
      name: customer.name,
      customerNumber: customer.number,
      code: customer.personalCode || customer.registryCode,
    },
    authorized: {
      firstName: holder.firstName,
      lastName: holder.lastName,
      name: `${holder.firstName} ${holder.lastName}`,
      customerNumber: findPerson(world, holder.personalCode)?.customerNumber ?? '',
      code: holder.personalCode,
    },
    dateOfStart: terms.from,
    dateOfExpiry: terms.until,
    state,
    stateTranslation: (isPending(authority) && authority.signedAloneBy
      ? secondSignatory.title
      : stateNames[state])[person.language],
    profileType: role.type,
    profileTypeTranslation: (roleNames[role.type] ?? representative)[person.language],
    channel: 'INTERNET_BANK',
    isAdmin: isAdmin(role),
    canChange: mayChange(context, authority),
    canRevoke: mayRevoke(context, authority),
    canAddAuthority: mayManage(context) && customer.accounts.length > 0,
    changeReasonET: note?.et,
    changeReasonEN: note?.en,
    changeReasonRU: note?.ru,
    rights: terms.rights,
    limits: { ...toAmounts(terms.limits), maxLimit: amount(MAX_LIMIT) },
    availableLimits: toAmounts(available),
    accounts: customer.accounts.flatMap((account) => {
      const { right, limits } = termsOnAccount(terms, account);
      const hasSpecialRights = account.iban in terms.special;
      // Depends on the viewer's role, not on the authority's: administrators also see accounts
      // without permission, since they may need to grant it.
      if (right === 'NO_PERMISSION' && !isAdmin(context.role)) return [];
      return {
        id: account.id,
        accountNumber: account.iban,
        accountName: account.name,
        hasSpecialRights,
        rights: right,
        limits: toAmounts(limits),
        availableLimits: toAmounts(hasSpecialRights ? availableLimits(world, authority, account) : available),
      };
    }),
  };
};

const readAccountTerms = (
  customer: Customer,
  right: AccountTerms['right'],
  input: InputAuthorityLimits,
): AccountTerms => {
  const limits = mapLimits((name) => {
    // Only a limit without both value and currency counts as 0. A half-filled one goes to
    // requireAmount.
    const isUnset = !input[name]?.value && !input[name]?.currency;
    return isUnset ? 0 : requireAmount(input[name]);
  });
  // Equal daily and monthly limits pass. Where the right doesn't allow payments the order isn't
  // tested, as the editor hides those limits and the user couldn't correct them.
  if (allowsPayments(right) && (limits.adaily > limits.amonthly || limits.aadaily > limits.aamonthly))
    throw new LocalizedError(refusals.dailyOverMonthly);
  // Joint payments need a company, so for others neither the joint right nor a joint limit above 0
  // is accepted.
  if (
    customer.kind !== 'COMPANY' &&
    (right === 'CONSOLIDATED_PAYMENT' || limits.aadaily + limits.aamonthly > 0)
  )
    throw new LocalizedError(refusals.companiesOnly);
  return { right, limits };
};

/**
 * Used both when checking and when completing. The same input must give equal terms each time, or
 * complete refuses it as outdated.
 */
export const readTerms = ({ customer }: Context, input: InputAuthority): Terms => {
  const defaults = readAccountTerms(customer, input.rights.defaultAccountRights, input.limits);
  const special: Terms['special'] = {};
  for (const { accountNumber, rights, limits, hasSpecialRights } of input.accounts) {
    // An account that the customer doesn't hold means that the editor's record no longer fits.
    if (!customer.accounts.some(({ iban }) => iban === accountNumber))
      throw new LocalizedError(refusals.outdated);
    const own = readAccountTerms(customer, rights, limits);
    // Terms equal to the defaults are left out unless they are flagged as special. Such an account
    // then follows the default terms and shares the limits of all accounts, while one listed here
    // has limits of its own.
    if (hasSpecialRights || !isDeepStrictEqual(own, defaults)) special[accountNumber] = own;
  }
  // A missing end becomes null, because the period checks compare with null strictly.
  return {
    from: input.dateOfStart,
    until: input.dateOfExpiry ?? null,
    rights: { ...input.rights },
    limits: defaults.limits,
    special,
  };
};
