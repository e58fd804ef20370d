import type { CustomerType } from '@/core/enumerations';
import { Events, emitAndWait } from '@/core/events';
import { mutateBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Authority, AuthorityPerson } from '@/core/store/limitsAndRights';
import { isPending } from '@/features/rights/authorityRules';
import type { SignRequest } from '@/features/signing/signSession';
import {
  AddCustomerAuthorityDocument,
  type AuthorityFieldsFragment,
  CheckAddCustomerAuthorityDocument,
  CheckAuthorisedCustomerDocument,
  CheckModifyCustomerAuthorityDocument,
  CheckRevokeCustomerAuthorityDocument,
  GetCustomerAuthoritiesDocument,
  ModifyCustomerAuthorityDocument,
  RevokeCustomerAuthorityDocument,
  SignIBankContractDocument,
} from './authorities.generated';

/** The profile's authorities: in force, starting later, or waiting for the bank. */
export const useAuthorities = (onData?: () => void) =>
  useBankQuery(GetCustomerAuthoritiesDocument, {
    select: (data) => data.getCustomerAuthorities,
    reloadOn: [Events.RELOAD_AUTHORITIES],
    cache: true,
    onData,
  });

export const reloadAuthorities = () => emitAndWait(Events.RELOAD_AUTHORITIES);

const toInputPerson = ({ code, customerNumber, name }: AuthorityPerson) => ({ code, customerNumber, name });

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

const toRevokeAuthorityPayload = ({ authorityId, immutableHash }: Authority, signatureContainerId = '') => ({
  authorityId,
  immutableHash,
  signatureContainerId,
});

/** Only the list says whether persons may be added. */
const toChecked = (record: AuthorityFieldsFragment | null | undefined): Authority | undefined =>
  record ? { ...record, canAddAuthority: false } : undefined;

export const checkAuthorisedCustomer = (person: Pick<AuthorityPerson, 'firstName' | 'lastName' | 'code'>) =>
  mutateBank(CheckAuthorisedCustomerDocument, {
    variables: { authorised: { ...person, country: 'EE' } },
    select: (data) => toChecked(data.checkAuthorisedCustomer),
  });

export const checkAddCustomerAuthority = (authority: Authority) =>
  mutateBank(CheckAddCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(authority) },
    select: (data) => toChecked(data.checkAddCustomerAuthority),
  });

export const checkModifyCustomerAuthority = (authority: Authority) =>
  mutateBank(CheckModifyCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(authority) },
    select: (data) => toChecked(data.checkModifyCustomerAuthority),
  });

export const checkRevokeAuthority = (authority: Authority) =>
  mutateBank(CheckRevokeCustomerAuthorityDocument, {
    variables: { revokeAuthorityPayload: toRevokeAuthorityPayload(authority) },
    select: (data) => data.checkRevokeCustomerAuthority,
  });

const effectOf = (authority: Pick<Authority, 'state'>) => (isPending(authority) ? 'accepted' : 'made');

/** Only a revocation names its authority. Without one, the bank has the record that it last checked signed. */
export const signIBankContract = (
  signRequest: SignRequest,
  customerType: CustomerType,
  revoked?: Authority,
) =>
  mutateBank(SignIBankContractDocument, {
    variables: { signRequest, customerType, authority: revoked ? toInputAuthority(revoked) : null },
    select: (data) => data.signIBankContract,
  });

export const addCustomerAuthority = (checked: Authority, containerId: string) =>
  mutateBank(AddCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(checked, containerId) },
    select: (data) => data.addCustomerAuthority,
    effectOf,
  });

export const modifyCustomerAuthority = (checked: Authority, containerId: string) =>
  mutateBank(ModifyCustomerAuthorityDocument, {
    variables: { authority: toInputAuthority(checked, containerId) },
    select: (data) => data.modifyCustomerAuthority,
    effectOf,
  });

/** Ends an authority, or withdraws a checked record that the user didn't carry through. */
export const revokeCustomerAuthority = (authority: Authority, containerId?: string) =>
  mutateBank(RevokeCustomerAuthorityDocument, {
    variables: { revokeAuthorityPayload: toRevokeAuthorityPayload(authority, containerId) },
    select: (data) => data.revokeCustomerAuthority,
  });
