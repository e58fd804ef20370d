/*
 * Checks that `toBookings` blanks a present amount only if errors came along, `isReservation` is
 * null and the value has no minus.
 */
import { expect, test } from 'vitest';
import { toBookings } from './bookings';

// The first row meets all three conditions; each later one lifts one, so its amount stays.
test.each([
  { isReservation: null, value: '12.50', errors: [{}], shown: '' },
  { isReservation: null, value: '-12.50', errors: [{}], shown: '-12.50' },
  { isReservation: false, value: '12.50', errors: [{}], shown: '12.50' },
  { isReservation: null, value: '12.50', errors: undefined, shown: '12.50' },
])('a reserved amount doesn’t pass for income where the bank can’t read which it is: %o', (row) => {
  const { isReservation, value, errors, shown } = row;
  const booking = { id: '1', amount: { value, currency: 'EUR' }, isReservation };
  expect(toBookings([booking], errors)).toMatchObject([{ amount: { value: shown } }]);
});
