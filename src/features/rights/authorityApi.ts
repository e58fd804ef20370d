/*
 * Loads, checks and changes the authorities that persons hold. Records from the bank pass through
 * `toAuthority` on their way in and `toInputAuthority` on their way out. An addition or a
 * modification sends the record that its check returned, together with the id of a signature
 * container. The list and these checks accept partial answers, so their errors are examined for
 * terms that couldn't be read.
 */
import { type Errors, isUnreadable, markUnreadable, refuseUnreadable } from '@/banking/unreadable';
import { withLatest } from '@/core/changes/withLatest';
import type { CustomerType } from '@/core/enumerations';
import { Events } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Authority, AuthorityPerson } from '@/core/store/limitsAndRights';
import { findLatest, isPending } from '@/features/rights/authorityRules';
import type { SignRequest } from '@/features/signing/signSession';
import * as changes from './authorities.changes';
import {
  type AuthorityFieldsFragment,
  CheckAddCustomerAuthorityDocument,
  CheckAuthorisedCustomerDocument,
  CheckModifyCustomerAuthorityDocument,
  CheckRevokeCustomerAuthorityDocument,
  GetCustomerAuthoritiesDocument,
  type GetCustomerAuthoritiesQuery,
} from './authorities.generated';

/** Only the list says whether persons may be added. */
const toAuthority = (
  record: AuthorityFieldsFragment & Partial<Pick<Authority, 'canAddAuthority'>>,
): Authority => ({
  canAddAuthority: false,
  ...record,
  accounts: (record.accounts ?? []).map((account) => ({
    ...account,
    accountName: account.accountName ?? '',
    hasSpecialRights: account.hasSpecialRights ?? false,
  })),
});

/** A change sends them back, and would empty what couldn't be read. */
const terms = ['dateOfExpiry', 'rights', 'limits', 'accounts'] as const;

/** What is left of an account's limits is only shown. */
const aboutTerms = (errors: Errors | undefined) =>
  errors?.filter(({ path }) => !path?.includes('availableLimits'));

/**
 * Marking comes before the mapping, because `toAuthority` turns missing accounts into an empty
 * list, which looks the same as having none. Without a list the result is undefined.
 */
const toAuthorities = (data: GetCustomerAuthoritiesQuery, errors?: Errors) =>
  markUnreadable(data.getCustomerAuthorities, aboutTerms(errors), 'getCustomerAuthorities', ...terms)?.map(
    toAuthority,
  );

/**
 * A checked record is there to be sent back, so one with an unreadable term is dropped as a whole.
 * An error in `limits` gives undefined; one under `availableLimits` is filtered out first and
 * doesn't matter.
 */
const toChecked = (record: AuthorityFieldsFragment | null, errors?: Errors) =>
  record && !isUnreadable(aboutTerms(errors), ...terms) ? toAuthority(record) : undefined;

/** The profile's authorities: in force, starting later, or waiting for the bank. */
export const useAuthorities = (onData?: () => void) =>
  useBankQuery(GetCustomerAuthoritiesDocument, {
    select: toAuthorities,
    reloadOn: [Events.RELOAD_AUTHORITIES],
    cache: true,
    onData,
  });

const toInputPerson = ({ code, customerNumber, name }: AuthorityPerson) => ({ code, customerNumber, name });

/**
 * Names each field instead of spreading the authority, because GraphQL refuses input fields that
 * the schema doesn't know. `availableLimits`, `canAddAuthority` and an account's name stay behind.
 * A new field that the bank should receive has to be added here as well. The checks pass no
 * container id, as nothing has been signed yet.
 */
const toInputAuthority = (authority: Authority, signatureContainerId = '') => ({
  authorityId: authority.authorityId,
  parentId: authority.parentId,
  authorizer: toInputPerson(authority.authorizer),
  authorized: toInputPerson(authority.authorized),
  dateOfStart: authority.dateOfStart,
  dateOfExpiry: authority.dateOfExpiry,
  state: authority.state,
  profileType: authority.profileType,
  channel: authority.channel,
  isAdmin: authority.isAdmin,
  rights: authority.rights,
  limits: authority.limits,
  accounts: authority.accounts.map(({ accountNumber, rights, limits, hasSpecialRights }) => ({
    accountNumber,
    rights,
    limits,
    hasSpecialRights,
  })),
  immutableHash: authority.immutableHash,
  signatureContainerId,
});

/**
 * The id and the hash are enough to revoke; the terms aren't sent.
 */
const toRevokeAuthorityPayload = ({ authorityId, immutableHash }: Authority, signatureContainerId = '') => ({
  authorityId,
  immutableHash,
  signatureContainerId,
});

export const checkAuthorisedCustomer = (
  bank: Bank,
  person: Pick<AuthorityPerson, 'firstName' | 'lastName' | 'code'>,
) =>
  bank.query(CheckAuthorisedCustomerDocument, {
    variables: { authorised: { ...person, country: 'EE' } },
    // Without a record the `null` is passed on, and `toAuthority`, which reads its accounts, isn't
    // called.
    select: (data) => data.checkAuthorisedCustomer && toAuthority(data.checkAuthorisedCustomer),
  });

export const checkAddCustomerAuthority = (bank: Bank, authority: Authority) =>
  bank.query(CheckAddCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(authority) },
    // Because of `allowPartial`, data can arrive together with errors, and `toChecked` needs both
    // to decide.
    select: (data, errors) => toChecked(data.checkAddCustomerAuthority, errors),
    allowPartial: true,
  });

export const checkModifyCustomerAuthority = (bank: Bank, authority: Authority) =>
  bank.query(CheckModifyCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(authority) },
    select: (data, errors) => toChecked(data.checkModifyCustomerAuthority, errors),
    allowPartial: true,
  });

export const checkRevokeAuthority = (bank: Bank, authority: Authority) =>
  bank.query(CheckRevokeCustomerAuthorityDocument, {
    variables: { revokeAuthorityPayload: toRevokeAuthorityPayload(authority) },
    // Turns `false` and `null` alike into undefined, so only a positive answer counts as data.
    select: (data) => data.checkRevokeCustomerAuthority || undefined,
  });

/** Runs once the user's earlier changes of the person's rights have ended, with what they have made of them. */
export const withLatestAuthority = <Result>(
  bank: Bank,
  shown: Authority,
  change: (latest: Authority) => Promise<Result>,
) => {
  // Loads the whole list, since a changed authority can't be asked for by its old id. `findLatest`
  // then looks for the id and, failing that, for the same person, start and pending state.
  const reload = () =>
    bank.query(GetCustomerAuthoritiesDocument, {
      select: (data, errors) => findLatest(toAuthorities(data, errors) ?? [], shown),
      allowPartial: true,
    });
  // Named by the person and not by the authority's id, so successive changes share one record
  // although each gives a new id. The id serves as the version: `authority 7` may become
  // `authority 8` under the same record.
  const record = `rights of ${shown.authorized.code}` as const;
  // A latest record with unreadable terms is refused before `change` runs, as it would send them
  // back emptied.
  return withLatest(
    bank,
    { record, shown, version: changes.recordOf(shown.authorityId), reload },
    async (latest) => refuseUnreadable(latest) ?? change(latest),
  );
};

/**
 * Judges the record that the bank returns: `AUTHORITY_NEEDCONFIRM` gives 'accepted', as a
 * confirmation is still due, and `AUTHORITY_ACTIVE` gives 'made'.
 */
const effectOf = (authority: Pick<Authority, 'state'>) => (isPending(authority) ? 'accepted' : 'made');

/** Only a revocation names its authority. Without one, the bank has the record that it last checked signed. */
export const signIBankContract = (
  bank: Bank,
  signRequest: SignRequest,
  customerType: CustomerType,
  revoked?: Authority,
) =>
  bank.change(changes.signIBankContract, {
    variables: { signRequest, customerType, authority: revoked ? toInputAuthority(revoked) : null },
    select: (data) => data.signIBankContract,
  });

/**
 * Pass the record from `checkAddCustomerAuthority`, not the edited one: its id names what this
 * change concludes.
 */
export const addCustomerAuthority = (bank: Bank, checked: Authority, containerId: string) =>
  bank.change(changes.addCustomerAuthority, {
    variables: { authority: toInputAuthority(checked, containerId) },
    select: (data) => data.addCustomerAuthority,
    effectOf,
  });

/**
 * The checked record must also carry its `parentId`, the version being replaced. With a `parentId`
 * of 7 and an `authorityId` of 8, `authority 8` is concluded in place of `authority 7`.
 */
export const modifyCustomerAuthority = (bank: Bank, checked: Authority, containerId: string) =>
  bank.change(changes.modifyCustomerAuthority, {
    variables: { authority: toInputAuthority(checked, containerId) },
    select: (data) => data.modifyCustomerAuthority,
    effectOf,
  });

/** Ends an authority, or withdraws a checked record that the user didn't carry through. */
export const revokeCustomerAuthority = (bank: Bank, authority: Authority, containerId?: string) =>
  bank.change(changes.revokeCustomerAuthority, {
    variables: { revokeAuthorityPayload: toRevokeAuthorityPayload(authority, containerId) },
    select: (data) => data.revokeCustomerAuthority,
  });
