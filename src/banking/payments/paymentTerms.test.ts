/*
 * Checks hasSameTerms by changing a shown payment and comparing the two both ways round, since the
 * order of the arguments must not matter. The clock is held on the shown payment's due date,
 * because the comparison treats a passed day as today. Each changed payment must also equal its
 * own copy.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { hasSameTerms } from './paymentTerms';

// The time has no zone, so it is noon local time and the day is 2026-03-20 wherever the test runs.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-20T12:00:00') }));
afterEach(() => void vi.useRealTimers());

const eur = (value: string) => ({ value, currency: 'EUR' });
const shown: PaymentOrder = {
  remitterAccount: { accountNumber: 'EE1', currency: 'EUR' },
  beneficiaryName: 'Marko Kivisild',
  beneficiaryAccount: { accountNumber: 'EE2', currency: 'EUR' },
  beneficiaryReference: '',
  description: 'Vesi',
  amount: eur('45'),
  charges: eur('0.00'),
  total: eur('45.00'),
  dueDate: '2026-03-20',
};

// 2026-03-19 matches the shown 2026-03-20 since neither is later than today, but 2026-03-21
// doesn't. A missing total settles nothing, so in the last row the charges, 0.60 against 0.00,
// make the difference.
test.each<[what: string, current: Partial<PaymentOrder>, expected: boolean]>([
  [
    'written otherwise',
    { amount: eur('45.00'), beneficiaryName: 'KIVISILD MARKO', description: 'VESI ' },
    true,
  ],
  ['without charges', { charges: undefined }, true],
  ['from the same account’s dollars', { remitterAccount: { accountNumber: 'EE1', currency: 'USD' } }, false],
  ['whose day has passed', { dueDate: '2026-03-19' }, true],
  ['without its total', { total: undefined }, true],
  ['whose total isn’t known yet', { total: eur('') }, true],
  ['of another amount', { amount: eur('45.01') }, false],
  ['in another currency', { amount: { value: '45', currency: 'SEK' } }, false],
  ['to another account', { beneficiaryAccount: { accountNumber: 'EE3', currency: 'EUR' } }, false],
  ['with a reference number', { beneficiaryReference: '1234561' }, false],
  ['for a later day', { dueDate: '2026-03-21' }, false],
  ['at another exchange rate', { total: eur('45.60') }, false],
  ['with a charge, and without its total', { charges: eur('0.60'), total: undefined }, false],
])('a payment %s, checked against what is shown, and the other way round', (_, changes, expected) => {
  // A field given as undefined still overrides the shown one, which is how rows take away charges
  // or a total.
  const current = { ...shown, ...changes };
  expect([hasSameTerms(shown, current), hasSameTerms(current, shown)]).toEqual([expected, expected]);
  expect(hasSameTerms(current, { ...current })).toBe(true);
});
