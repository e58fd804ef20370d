/*
 * Checks which reservations count as claims or seizures, their order, and how amounts add up per
 * currency. The functions under test are pure, so plain records are enough.
 */
import { expect, test } from 'vitest';
import type { Reservation } from '@/core/store/reservations';
import { getDebts, getSeizedAmounts, getTotals } from './claims';

/**
 * Builds a complete reservation that counts as a claim of the bank itself; details overrides only
 * what a case is about.
 */
const claim = (description: string, details: Partial<Reservation>): Reservation => ({
  reservationType: 'OTHER',
  reservedAmount: { value: '1.00', currency: 'EUR' },
  chargeAmount: { value: '0.00', currency: 'EUR' },
  reservationTime: '2026-03-05T10:00:00Z',
  subject: 'Ruvo Pank',
  description,
  operationClass: null,
  cardPaymentSubType: null,
  isThirdParty: false,
  showAsDebt: true,
  ...details,
});

/**
 * The newer claim stands before the older one, so the expected order can only come from sorting.
 * The last entry must appear in neither list.
 */
const claims = [
  claim('of the bank, new', {}),
  claim('of the bank, old', { reservationTime: '2026-01-05T10:00:00Z' }),
  claim('of others', { isThirdParty: true }),
  claim('held for a purchase', { showAsDebt: false }),
];

test.each([
  { ofThirdParties: false, descriptions: ['of the bank, old', 'of the bank, new'] },
  { ofThirdParties: true, descriptions: ['of others'] },
])('claims, of third parties: $ofThirdParties', ({ ofThirdParties, descriptions }) => {
  expect(getDebts(claims, ofThirdParties).map(({ description }) => description)).toEqual(descriptions);
});

test('a seizure of a kind that the bank has added counts; a hold on an account or for a loan, and the bank’s own claim, do not', () => {
  // The amounts are 1, 10, 100 and 1000, so the sum reveals which kinds were counted: 1100 means
  // OTHER and TAX_AUTHORITY, without ACCOUNT and LOAN.
  const reservations = ['ACCOUNT', 'LOAN', 'OTHER', 'TAX_AUTHORITY'].map((reservationType, index) =>
    // The bank's list of kinds may be longer than this version's.
    Object.assign(claim('', { isThirdParty: true }), {
      reservationType,
      reservedAmount: { value: `${10 ** index}.00`, currency: 'EUR' },
    }),
  );
  // Would add another 10000 if isThirdParty were ignored.
  const own = claim('', { reservedAmount: { value: '10000.00', currency: 'EUR' } });
  expect(getSeizedAmounts([...reservations, own])).toEqual([{ value: '1100.00', currency: 'EUR' }]);
});

// The first case needs decimal addition, as binary floating point makes 0.1 + 0.2 come to
// 0.30000000000000004. The second leaves out an unreadable amount, and the third expects a zero in
// EUR for an empty list.
test.each([
  { amounts: ['0.10 EUR', '0.20 EUR', '5.00 USD'], totals: ['0.30 EUR', '5.00 USD'] },
  { amounts: ['0.10 EUR', '? EUR'], totals: ['0.10 EUR'] },
  { amounts: [], totals: ['0.00 EUR'] },
])('$amounts come to $totals', ({ amounts, totals }) => {
  const parse = (text: string) => {
    const [value = '', currency = ''] = text.split(' ');
    return { value, currency };
  };
  expect(getTotals(amounts.map(parse))).toEqual(totals.map(parse));
});
