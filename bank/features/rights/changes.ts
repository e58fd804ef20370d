// Every change is checked, signed and only then made. A signature counts for the record last checked.
import { isDeepStrictEqual } from 'node:util';
import { isPersonalCode } from '../../identity/personalCode.ts';
import type { Role } from '../../people/types.ts';
import type {
  AuthorityState,
  InputAuthority,
  InputMaybe,
  Resolvers,
  RevokeAuthorityPayload,
} from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { isDay } from '../../server/days.ts';
import { LocalizedError } from '../../server/language.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import { findPerson } from '../../server/world.ts';
import { needsTwoSignatories } from '../payments/orders.ts';
import {
  type Authority,
  authoritiesOf,
  createAuthority,
  type Identity,
  isAdmin,
  newRole,
  noLimits,
  noRights,
  register,
  revoke,
  type Terms,
  termsOnAccount,
} from './authorities.ts';
import { MAX_LIMIT, mayChange, mayManage, mayRevoke, readTerms, toRecord } from './records.ts';
import { refusals, results, secondSignatory } from './texts.ts';

/**
 * An InputAuthority fits this type too, so the editor's whole record can be passed wherever only
 * its id and hash are read.
 */
type Reference = InputMaybe<Pick<RevokeAuthorityPayload, 'authorityId' | 'immutableHash'>> | undefined;

/**
 * Kept per role between requests. checkAuthorisedCustomer sets the candidate and
 * checkAddCustomerAuthority reads it; holdChecked sets the checked authority, and complete or a
 * revocation clears it. There is one slot for each, so a later check replaces an earlier one,
 * which can then no longer be completed.
 */
const checksOf = defineState((_: Role): { candidate?: Identity; checked?: Authority } => ({}));

const currentAuthorities = ({ world, customer }: Context) =>
  authoritiesOf(world, customer).filter(({ state }) => state !== 'AUTHORITY_REVOKED');

/**
 * Id and hash must both match, so a record that the client loaded before a change is not taken for
 * the present one.
 */
const isNamedBy = (reference: Reference, { id, hash }: Authority) =>
  reference?.authorityId === id && reference.immutableHash === hash;

/**
 * Being outdated is tested before permission, because isAllowed needs the authority that was
 * found. A revoked one is filtered out earlier and so counts as outdated.
 */
const requireCurrent = (context: Context, reference: Reference, isAllowed: typeof mayChange) => {
  const authority = currentAuthorities(context).find((other) => isNamedBy(reference, other));
  if (!authority) throw new LocalizedError(refusals.outdated);
  if (!isAllowed(context, authority)) throw new LocalizedError(refusals.notAllowed);
  return authority;
};

/**
 * One holder has at most one unrevoked authority per customer. One that still waits for approval
 * blocks a second too.
 */
const requireAddable = (context: Context, personalCode: string) => {
  if (!mayManage(context)) throw new LocalizedError(refusals.notAllowed);
  if (currentAuthorities(context).some(({ holder }) => holder.personalCode === personalCode))
    throw new LocalizedError(refusals.alreadyAdded);
};

/** No screen sets these, so the signatory would not have seen a change of them. */
const requireOfficeRightsKept = ({ rights }: Terms, before: Terms['rights']) => {
  // An addition is compared with noRights and a change with the terms it replaces, so a changed
  // authority keeps what it already had of these.
  const names = ['securityRight', 'statementRight', 'cashDepositRight'] as const;
  if (names.some((name) => rights[name] !== before[name])) throw new LocalizedError(refusals.notAllowed);
};

/**
 * Takes the highest monthly limit, single or joint, among the default terms and those of each
 * account. With 5,000,000 by default and 12,000,000 on one account, the result is 12,000,000.
 */
const largestLimit = ({ limits, special }: Terms) =>
  Math.max(
    ...[{ limits }, ...Object.values(special)].flatMap((terms) => [
      terms.limits.amonthly,
      terms.limits.aamonthly,
    ]),
  );

const stateOnSigning = (
  { world, customer }: Context,
  { holder, terms, replaces }: Authority,
): AuthorityState => {
  // Identification comes first: a holder who isn't in the world yet gets this state even where a
  // second signatory or an approval is needed as well.
  if (!findPerson(world, holder.personalCode)) return 'AUTHORITY_NEEDF2FIDENTIFY';
  if (needsTwoSignatories(customer)) return 'AUTHORITY_NEEDCONFIRM';
  // A change may go up to the highest limit of the authority it replaces without a new approval.
  // If that was 15,000,000, then 15,000,000 becomes active at once and 15,000,001 waits; for an
  // addition the bound is MAX_LIMIT itself.
  const approved = Math.max(MAX_LIMIT, replaces ? largestLimit(replaces.terms) : 0);
  return largestLimit(terms) > approved ? 'AUTHORITY_NEEDCONFIRM' : 'AUTHORITY_ACTIVE';
};

/**
 * The authority is created but not registered, so currentAuthorities doesn't list it yet. Its id
 * and hash go back to the client, which must send them again to sign and complete.
 */
const holdChecked = (context: Context, fields: Parameters<typeof createAuthority>[1]) => {
  const checked = createAuthority(context.world, fields);
  checksOf(context.role).checked = checked;
  return toRecord(context, checked);
};

/**
 * Starting a signature and requiring it both build the subject here. The two must stay equal, and
 * the hash ties the signature to one exact content.
 */
const subjectOf = (action: 'grant' | 'revoke', { id, hash }: Authority) => ({ action, authority: id, hash });

const complete = (
  context: Context,
  input: InputMaybe<InputAuthority> | undefined,
  kind: 'addition' | 'change',
) => {
  const { world, person, role } = context;
  const { checked } = checksOf(role);
  // The terms are read again and compared, since the input could carry the checked id and hash
  // with other amounts. If 500,000 was checked and 900,000 is sent, the input is refused as
  // outdated.
  const isChecked =
    input &&
    checked &&
    isNamedBy(input, checked) &&
    isDeepStrictEqual(readTerms(context, input), checked.terms);
  // Only checkModifyCustomerAuthority sets replaces, so a checked change can't be completed as an
  // addition, nor the reverse.
  if (!isChecked || Boolean(checked.replaces) !== (kind === 'change'))
    throw new LocalizedError(refusals.outdated);
  const { holder, terms, replaces } = checked;
  // Another administrator may have acted since the check.
  if (replaces)
    requireCurrent(context, { authorityId: replaces.id, immutableHash: replaces.hash }, mayChange);
  else requireAddable(context, holder.personalCode);
  world.signatures.require(input.signatureContainerId, person, subjectOf('grant', checked));

  // Whatever throws above leaves the checked authority in place for another try. Once it is
  // cleared, repeating the mutation is refused as outdated.
  checksOf(role).checked = undefined;
  const state = stateOnSigning(context, checked);
  // The state and the lone signatory are known only now, so a new authority is made with the
  // checked one as its parent. For a change, the checked one in turn has the replaced one as its
  // parent.
  const authority = createAuthority(world, {
    parentId: checked.id,
    role: checked.role,
    holder,
    terms,
    replaces,
    state,
    signedAloneBy: needsTwoSignatories(context.customer) ? person : undefined,
  });
  register(world, authority);
  // The wait for a second signatory takes precedence over the text for the state.
  const result = authority.signedAloneBy ? secondSignatory : results[authority.state];
  return {
    state: authority.state,
    title: result?.title[person.language],
    text: result?.text[person.language],
  };
};

export const changeResolvers: Resolvers = {
  Query: {
    getCustomerAuthorities: (_, __, context) =>
      currentAuthorities(context)
        .filter(({ role }) => isAdmin(context.role) || role === context.role)
        .map((authority) => toRecord(context, authority)),

    checkAuthorisedCustomer: (_, { authorised }, context) => {
      const { world, role, customer } = context;
      const { code = '', country, firstName = '', lastName = '' } = authorised ?? {};
      requireAddable(context, code);
      const typed = { personalCode: code, firstName: firstName.trim(), lastName: lastName.trim() };
      const holder = findPerson(world, code) ?? typed;
      // The names are compared as one lower-case string, so it doesn't matter where the first name
      // ends: "A B" with "C" equals "A" with "B C". A person who isn't found is compared with the
      // typed name itself.
      const nameIn = (person: typeof typed) => `${person.firstName} ${person.lastName}`.trim().toLowerCase();
      const isNamed = nameIn(typed) !== '' && nameIn(typed) === nameIn(holder);
      if (country !== 'EE' || !isPersonalCode(code) || !isNamed)
        throw new LocalizedError(refusals.unknownPerson);
      checksOf(role).candidate = holder;
      const terms = {
        from: isoDate(world.now()),
        until: null,
        rights: noRights,
        limits: noLimits,
        special: {},
      };
      // This record only fills the editor and isn't held as checked, so it can't be signed.
      return toRecord(context, createAuthority(world, { holder, role: newRole(customer), terms }));
    },

    checkAddCustomerAuthority: (_, { authority }, context) => {
      const holder = checksOf(context.role).candidate;
      // The holder comes from the candidate and not from the input, so the previous step can't be
      // skipped or its person swapped.
      if (!holder || authority?.authorized.code !== holder.personalCode)
        throw new LocalizedError(refusals.unknownPerson);
      requireAddable(context, holder.personalCode);
      const terms = readTerms(context, authority);
      requireOfficeRightsKept(terms, noRights);
      const { from, until } = terms;
      // ISO days sort correctly as strings. A start today is allowed, and so is an end on the day
      // of the start.
      if (
        !isDay(from) ||
        from < isoDate(context.world.now()) ||
        (until !== null && (!isDay(until) || until < from))
      )
        throw new LocalizedError(refusals.period);
      return holdChecked(context, { holder, role: newRole(context.customer), terms });
    },

    checkModifyCustomerAuthority: (_, { authority }, context) => {
      const replaces = requireCurrent(context, authority, mayChange);
      const { id, holder, role } = replaces;
      const terms = authority && readTerms(context, authority);
      // A change can't move the period, so both dates must equal those of the replaced authority.
      if (terms?.from !== replaces.terms.from || terms.until !== replaces.terms.until)
        throw new LocalizedError(refusals.period);
      requireOfficeRightsKept(terms, replaces.terms.rights);
      // An administrator must keep at least one account with some permission, whether by the
      // default right or by terms of its own.
      const seesAccounts = role.customer.accounts.some(
        (account) => termsOnAccount(terms, account).right !== 'NO_PERMISSION',
      );
      if (isAdmin(role) && !seesAccounts) throw new LocalizedError(refusals.adminLockedOut);
      return holdChecked(context, { parentId: id, holder, role, terms, replaces });
    },

    // Gives true or throws; it doesn't answer false.
    checkRevokeCustomerAuthority: (_, { revokeAuthorityPayload }, context) =>
      requireCurrent(context, revokeAuthorityPayload, mayRevoke) !== undefined,
  },

  Mutation: {
    signIBankContract: (_, { authority, customerType }, context) => {
      const { checked } = checksOf(context.role);
      // With an authority given, the signature is for revoking it; without one, it is for what was
      // last checked.
      const subject = authority
        ? subjectOf('revoke', requireCurrent(context, authority, mayRevoke))
        : checked && subjectOf('grant', checked);
      if (!subject || customerType !== context.customer.kind) return { status: 'ERROR' };
      return context.world.signatures.start(context.person, subject);
    },

    addCustomerAuthority: (_, { authority }, context) => complete(context, authority, 'addition'),

    modifyCustomerAuthority: (_, { authority }, context) => complete(context, authority, 'change'),

    revokeCustomerAuthority: (_, { revokeAuthorityPayload: payload }, context) => {
      const checks = checksOf(context.role);
      // An authority that was checked but not completed is simply dropped, without a signature.
      // This must come before requireCurrent, which would not find it among the registered ones.
      if (checks.checked && isNamedBy(payload, checks.checked)) {
        checks.checked = undefined;
        return true;
      }
      const authority = requireCurrent(context, payload, mayRevoke);
      context.world.signatures.require(
        payload?.signatureContainerId,
        context.person,
        subjectOf('revoke', authority),
      );
      revoke(context.world, authority);
      return true;
    },
  },
};
