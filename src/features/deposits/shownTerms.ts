import { failure, type Outcome } from '@/core/graphql/request';
import { deepEqual } from '@/core/values';

/**
 * Call with what the bank alone decides on, such as a rate, before the user is bound by it: nothing that is sent names it,
 * so the present terms count. Refused when they aren't what was shown.
 */
export const checkTerms = <Terms>(shown: Terms, current: Terms): Outcome<Terms> =>
  deepEqual(shown, current)
    ? { ok: true, data: current }
    : failure('refused', 'deposits.createDeposit.termsHaveChanged');
