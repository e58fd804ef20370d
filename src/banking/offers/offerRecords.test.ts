/*
 * Checks two predicates on an offer's case status against one table: whether the case blocks
 * another card application, and whether a decision is still awaited. Each row becomes a test of
 * its own, and the first stands for an offer without a status.
 */
import { expect, test } from 'vitest';
import { isCaseInProgress, isUndecided } from './offerRecords';

test.each([
  { caseStatus: undefined, takesAnother: true, isAwaited: false },
  { caseStatus: 'INSERTED', takesAnother: false, isAwaited: true },
  { caseStatus: 'PROCESSING', takesAnother: false, isAwaited: true },
  { caseStatus: 'ACTIVE_OFFER', takesAnother: false, isAwaited: false },
  { caseStatus: 'SIGNED', takesAnother: true, isAwaited: false },
  { caseStatus: 'TERMINATED', takesAnother: true, isAwaited: false },
  { caseStatus: 'EXPIRED', takesAnother: true, isAwaited: false },
  { caseStatus: 'COMPLETED', takesAnother: true, isAwaited: false },
])(
  'beside an application in state $caseStatus, one can apply for another card: $takesAnother',
  ({ caseStatus, takesAnother, isAwaited }) => {
    // The table says the opposite of what the function returns, hence the negation: SIGNED has
    // `takesAnother` true, so false is expected here.
    expect(isCaseInProgress({ caseStatus })).toBe(!takesAnother);
    expect(isUndecided({ caseStatus })).toBe(isAwaited);
  },
);
