/*
 * Declares the two bank requests of an income redirection: the signing, and then the sending,
 * which carries the container that the signing gave.
 */
import { declareChange, declareSigning, makes } from '@/core/changes/change';
import { SendWageReferralStatementDocument, SignWageReferralStatementDocument } from './income.generated';

export const signStatement = declareSigning(SignWageReferralStatementDocument);

/** Writes to the employer. */
export const sendStatement = declareChange(SendWageReferralStatementDocument, {
  // The container id is blanked, so what a sending means rests on the statement's other fields and
  // not on which signing it came from.
  means: ({ wageReferralStatement }) => makes({ ...wageReferralStatement, containerId: null }),
  touches: [],
});
