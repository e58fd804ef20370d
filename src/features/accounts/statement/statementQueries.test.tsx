/*
 * Checks how bookings get from the bank's response to a component, and how they are kept and
 * joined afterwards. A small component runs the statement query and prints the amounts and any
 * failure as one text, so that a single look covers both data and error. The remaining tests call
 * the store of latest bookings and the joining function directly.
 */
import { openApp, see } from '@tests/app';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { selectProfile } from '@/core/store/profile';
import { emptyProfile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { keepLatestBookings, readLatestBookings } from '@/features/accounts/latestBookings';
import { useStatement } from './statementQueries';
import { joinBookings } from './useStatementMonths';

const Statement = () => {
  const march = { startDate: '2026-03-01', endDate: '2026-03-31' };
  const { data = [], error } = useStatement(
    { accountNumber: 'EE12', currency: 'EUR', cardNumber: '' },
    march,
  );
  // Two bookings give "-40.00 and -0.38". A failure without data gives ", failed", which an empty
  // month would not.
  return <Text>{`${data.map(({ amount }) => amount.value).join(' and ')}${error ? ', failed' : ''}`}</Text>;
};

const open = (response: object) =>
  openApp({
    content: <Statement />,
    prepare: ({ bank }) => {
      dispatch(selectProfile({ ...emptyProfile, customerNumber: '241170' }));
      bank.on('getStatement', async () => Response.json(response));
    },
  });

test('a payment and its fee stay two bookings though they share an id', async () => {
  // The id is the same in both, and `contextCode` tells them apart. If the id alone identified a
  // booking, one of the two amounts would be lost.
  const booking = (value: string, contextCode: string) => ({
    id: '1',
    contextCode,
    amount: { value, currency: 'EUR' },
  });
  const bookings = [booking('-40.00', 'PAYMENT'), booking('-0.38', 'CHARGES')];
  await open({ data: { getStatement: bookings } });
  await see('-40.00 and -0.38');
});

test('an error is distinguished from an empty month', async () => {
  const refusal = { data: { getStatement: null }, errors: [{ message: 'Closed' }] };
  const { bank } = await open(refusal);
  await see(', failed');
  // One request in all: a refusal by the bank isn't repeated automatically.
  expect(bank.sent('getStatement')).toHaveLength(1);
});

test('a booking that the bank can’t read hides no other', async () => {
  const booking = { id: '1', amount: { value: '-40.00', currency: 'EUR' } };
  // The path names entry 0, the same one that is null in the data. The booking at index 1 must
  // come through.
  const errors = [{ message: 'Closed', path: ['getStatement', 0] }];
  await open({ data: { getStatement: [null, booking] }, errors });
  await see('-40.00');
});

test('the dollars of an account number start with none of the bookings of its euros', () => {
  const euros = { accountNumber: 'EE12', currency: 'EUR' };
  // `Object()` returns `any`, which lets a booking with nothing but an id pass the type check.
  keepLatestBookings(euros, [Object({ id: '1' })]);
  // The account number is the same, so the currency must be part of what the bookings are kept
  // under.
  expect([euros, { ...euros, currency: 'USD' }].map((account) => readLatestBookings(account).length)).toEqual(
    [1, 0],
  );
});

test('what an earlier visit has loaded follows home’s bookings, also where a fee has its payment’s id', () => {
  const amount = { value: '-1.00', currency: 'EUR' };
  const bookings = ['CHARGES', 'PAYMENT', 'CASH'].map((contextCode, index) => ({
    id: index < 2 ? '2' : '1',
    contextCode,
    amount,
  }));
  // The first list holds the fee and the payment with id 2, and the second holds those two and a
  // third booking. The joined list must have three entries: both bookings with id 2 once each,
  // then the one with id 1.
  expect(joinBookings(bookings.slice(0, 2), bookings)).toEqual(bookings);
});
