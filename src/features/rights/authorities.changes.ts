import { Events } from '@/core/events';
import { concludes, declareChange, ends } from '@/core/graphql/change';
import {
  AddCustomerAuthorityDocument,
  ModifyCustomerAuthorityDocument,
  RevokeCustomerAuthorityDocument,
  SignIBankContractDocument,
} from './authorities.generated';

const touches = [Events.RELOAD_AUTHORITIES];

export const signIBankContract = declareChange(SignIBankContractDocument, {
  signs: true,
  means: () => undefined,
  touches,
});

/** Concludes the record that the bank has checked. */
export const addCustomerAuthority = declareChange(AddCustomerAuthorityDocument, {
  means: ({ authority }) => concludes(authority?.authorityId),
  touches,
});

/** Concludes the record that the bank has checked, which takes the place of the present one. */
export const modifyCustomerAuthority = declareChange(ModifyCustomerAuthorityDocument, {
  means: ({ authority }) => concludes(authority?.authorityId),
  touches,
});

/** Ends an authority, or withdraws a checked record that the user didn't carry through. */
export const revokeCustomerAuthority = declareChange(RevokeCustomerAuthorityDocument, {
  means: ({ revokeAuthorityPayload }) => ends(revokeAuthorityPayload?.authorityId),
  touches,
});
