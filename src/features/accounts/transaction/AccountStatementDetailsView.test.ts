import { navigate, notSee, openApp, openLink, see } from '@tests/app';
import { expect, test } from 'vitest';

test('a link to a reserved card payment shows money that leaves the account', async () => {
  const { bank } = await openApp();
  const { iban, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const reserved = bookings.find(({ isReservation, card }) => isReservation && card);
  expect(reserved?.cents).toBe(12_50);
  const query = new URLSearchParams({ transactionId: reserved?.id ?? '', accountNumber: iban, currency });
  await openLink(`AccountStatementDetails?${query}`);
  await see('amount reserved');
  await see('-12,50');
});

test('a reservation that the bank has booked since it was listed is shown as booked', async () => {
  const { bank } = await openApp();
  const { iban, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const booked = bookings.findLast(({ isReservation, card }) => !isReservation && card);
  await navigate('AccountStatementDetails', {
    transactionId: booked?.id ?? '',
    accountNumber: iban,
    currency,
    isReservation: true,
    amount: '1.00',
  });
  await see('-23,65');
  await notSee('amount reserved');
});
