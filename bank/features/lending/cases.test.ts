// @vitest-environment node
import { expect, test } from 'vitest';
import { createWorld } from '../../server/world.ts';
import { advanceCase, holderOf, openCase, PRIVATE_RANGE } from './cases.ts';

// The offer opens on 20 March and is valid for 30 days, so its last day is 19 April. Tallinn is
// then three hours ahead of UTC, so that day ends at 21:00Z. One minute earlier the offer must
// still hold, although its validTo of 08:00Z has long passed.
test('an offer holds until the end of its last day in Tallinn', () => {
  const { person, customer } = createWorld().cast.kadri;
  const offer = openCase(customer, Date.parse('2026-03-20T08:00:00Z'), {
    status: 'ACTIVE_OFFER',
    range: PRIVATE_RANGE,
    terms: { limit: 100_000, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: true },
    users: [holderOf(person)],
  });
  advanceCase(customer, Date.parse('2026-04-19T20:59:00Z'));
  expect(offer.status).toBe('ACTIVE_OFFER');
  advanceCase(customer, Date.parse('2026-04-19T21:00:00Z'));
  expect(offer.status).toBe('EXPIRED');
});
