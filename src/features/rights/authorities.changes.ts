import { concludes, declareChange, declareSigning, ends } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  AddCustomerAuthorityDocument,
  ModifyCustomerAuthorityDocument,
  RevokeCustomerAuthorityDocument,
  SignIBankContractDocument,
} from './authorities.generated';

const touches = [Events.RELOAD_AUTHORITIES];

/** A changed authority has a new id, so this also names its version. */
export const recordOf = (authorityId: number | null | undefined) => `authority ${authorityId}` as const;

export const signIBankContract = declareSigning(SignIBankContractDocument, Events.RELOAD_AUTHORITIES);

/** Concludes the record that the bank has checked. */
export const addCustomerAuthority = declareChange(AddCustomerAuthorityDocument, {
  means: ({ authority }) => concludes(recordOf(authority?.authorityId)),
  touches,
});

/** Concludes the record that the bank has checked, which takes the place of the present one. */
export const modifyCustomerAuthority = declareChange(ModifyCustomerAuthorityDocument, {
  means: ({ authority }) => ({
    ...concludes(recordOf(authority?.authorityId)),
    version: recordOf(authority?.parentId),
  }),
  touches,
});

/** Ends an authority, or withdraws a checked record that the user didn't carry through. */
export const revokeCustomerAuthority = declareChange(RevokeCustomerAuthorityDocument, {
  means: ({ revokeAuthorityPayload }) => ends(recordOf(revokeAuthorityPayload?.authorityId)),
  touches,
});
