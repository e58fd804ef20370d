import { Events } from '@/core/events';
import { concludes, declareChange, ends } from '@/core/graphql/change';
import {
  InitiateCharityAgreementDocument,
  RevokeCharityAgreementDocument,
  SignZormAgreementDocument,
} from './donation.generated';

const touches = [Events.RELOAD_CHARITY_AGREEMENTS];

/** The bank gives the agreement its number, and has it signed. */
export const signAgreement = declareChange(SignZormAgreementDocument, {
  signs: true,
  means: () => undefined,
  touches,
});

/** Concludes what has been signed. */
export const concludeAgreement = declareChange(InitiateCharityAgreementDocument, {
  means: ({ charityAgreement }) => concludes(charityAgreement?.agreementNumber),
  touches,
});

export const revokeAgreement = declareChange(RevokeCharityAgreementDocument, {
  means: ({ partnerCode }) => ends(partnerCode),
  touches,
});
