// Whoever has signed in by fingerprint is offered other methods beside the reason why a signature has failed.
import { expect, test } from 'vitest';
import { cardChanges } from './cards';
import type { Change } from './change';
import { enterPayment, payments } from './payments';
import { tryEachRefusal } from './refusals';

/**
 * The amount replaces the usual 45,17, and the steps go to the recipients by themselves, so the
 * row's own opening route can be dropped.
 */
const tooMuchForTheKey: Partial<Change> = { reach: enterPayment('345,17'), open: {} };

test.each<{ operation: string; of?: string; changes?: Partial<Change> }>([
  { operation: 'confirmPayment', changes: tooMuchForTheKey },
  { operation: 'confirmPaymentsWithSignChannel' },
  { operation: 'authorizeMastercardPayment', changes: { commit: ['Confirm', 'Later', 'Smart-ID'] } },
  { operation: 'modifyCard' },
  { operation: 'modifyCreditCardRepayment' },
])('after a sign-in by fingerprint, $operation says why it is refused', async ({ operation, changes }) => {
  // Takes the first row of the operation; for confirmPayment that is the plain payment to Marko.
  const row = [...payments, ...cardChanges].find((change) => change.operation === operation);
  if (!row) return expect.fail('No row tries it');
  const change = { ...row, ...changes };
  // The opening is merged separately, which keeps its route and person, and the method comes last
  // so that no row overrides it.
  await tryEachRefusal({ ...change, open: { ...change.open, method: 'BIO_KEY' } });
});
