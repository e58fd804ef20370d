/*
 * Checks which reservations getSeizedAmounts counts, that it sums each currency separately, and
 * what it gives when none count.
 */
import { expect, test } from 'vitest';
import type { Reservation } from '../core/store/reservations';
import { getSeizedAmounts } from './claims';

/**
 * Counts as seized by default; `details` overrides single fields to make the exceptions.
 */
const held = (value: string, details: Partial<Reservation> = {}): Reservation => ({
  reservationType: 'OTHER',
  reservedAmount: { value, currency: 'EUR' },
  chargeAmount: { value, currency: 'EUR' },
  reservationTime: '2026-03-05T10:00:00Z',
  subject: '',
  description: '',
  operationClass: null,
  cardPaymentSubType: null,
  isThirdParty: true,
  showAsDebt: true,
  ...details,
});

test('seized amounts are those of third parties, each currency for itself', () => {
  const dollars = held('3', { reservedAmount: { value: '3', currency: 'USD' } });
  const others = [held('8', { isThirdParty: false }), held('9', { reservationType: 'ACCOUNT' })];
  // The euros add up to 10.10 + 5.05 = 15.15, and "3" dollars come out with two decimals. The 8
  // and the 9 are left out.
  expect(getSeizedAmounts([held('10.10'), dollars, held('5.05'), ...others])).toEqual([
    { value: '15.15', currency: 'EUR' },
    { value: '3.00', currency: 'USD' },
  ]);
  // With nothing seized there is still one amount, zero euros, and not an empty list.
  expect(getSeizedAmounts(others)).toEqual([{ value: '0.00', currency: 'EUR' }]);
});
