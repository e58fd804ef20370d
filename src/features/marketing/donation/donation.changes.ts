/*
 * Declares the requests that sign, conclude and revoke a donation agreement. Signing comes first,
 * as its response supplies the number that concluding needs. All three name the event that reloads
 * the agreements.
 */
import { concludes, declareChange, declareSigning, ends } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  InitiateCharityAgreementDocument,
  RevokeCharityAgreementDocument,
  SignZormAgreementDocument,
} from './donation.generated';

const touches = [Events.RELOAD_CHARITY_AGREEMENTS];

/** The bank gives the agreement its number, and has it signed. */
export const signAgreement = declareSigning(SignZormAgreementDocument, Events.RELOAD_CHARITY_AGREEMENTS);

/** Concludes what has been signed. */
export const concludeAgreement = declareChange(InitiateCharityAgreementDocument, {
  // Names the change by its agreement, so number K-1 gives 'donation K-1'.
  means: ({ charityAgreement }) => concludes(`donation ${charityAgreement?.agreementNumber}`),
  touches,
});

export const revokeAgreement = declareChange(RevokeCharityAgreementDocument, {
  means: ({ partnerCode }) => ends(`donations to ${partnerCode}`),
  touches,
});
