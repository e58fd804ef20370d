import { declareChange, makes } from '@/core/graphql/change';
import { SendWageReferralStatementDocument, SignWageReferralStatementDocument } from './income.generated';

export const signStatement = declareChange(SignWageReferralStatementDocument, {
  signs: true,
  means: () => undefined,
  touches: [],
});

/** Writes to the employer. */
export const sendStatement = declareChange(SendWageReferralStatementDocument, {
  means: ({ wageReferralStatement }) => makes({ ...wageReferralStatement, containerId: null }),
  touches: [],
});
