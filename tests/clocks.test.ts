// The day is the bank's: whoever is elsewhere, or whose phone has a wrong clock, pays, saves and signs all the same.
import { describe, expect, test } from 'vitest';
import { rights, standing } from './changes/agreements';
import type { Change } from './changes/change';
import { payments } from './changes/payments';
import { savings } from './changes/savings';
import { openTrial } from './changes/trial';

const HOUR = 3_600_000;
const YEAR = 365 * 24 * HOUR;

const phones = [
  // In Tallinn it is half past eleven at night.
  ['in Auckland, where tomorrow has begun', { zone: 'Pacific/Auckland', date: '2026-03-20T21:30:00Z' }],
  // In Tallinn it is one o'clock in the morning.
  ['in New York, where it is still yesterday', { zone: 'America/New_York', date: '2026-03-20T23:00:00Z' }],
  ['whose clock is a year ahead', { phoneAhead: YEAR }],
  ['whose clock is three minutes ahead', { phoneAhead: HOUR / 20 }],
] as const;

/** What the customer does for a day, or before a time runs out. */
const dated =
  /^(confirmPayment|confirmRegularPaymentAgreement|confirmEBillAgreement|addCustomerAuthority|authorizeMastercardPayment|initiateDepositActivation of (a term|a child|a saver)|.bio.payment)/;

const nameOf = ({ operation, of }: Change) => [operation, of].filter(Boolean).join(' of ');
const changes = [...payments, ...savings, ...standing, ...rights].filter((change) =>
  dated.test(nameOf(change)),
);

describe.each(phones)('a phone %s', (_, phone) => {
  test.each(changes.map((change) => [nameOf(change), change] as const))('%s', async (_name, change) => {
    const { observe, effects } = await openTrial({ ...change, open: { ...change.open, ...phone } });
    const result = await observe(change.commit);
    expect(result, result.page).toMatchObject({ claimsSuccess: true, claimsFailure: false });
    expect(effects()).toBe(1);
  });
});
