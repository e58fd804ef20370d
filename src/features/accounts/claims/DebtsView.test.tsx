/*
 * Checks in the running app that an amount still loading or failed to load is shown neither as
 * unknown nor as zero.
 */
import { notSee, openApp, press, see } from '@tests/app';
import { test } from 'vitest';

test('a seized amount that is still being loaded is not called unknown', async () => {
  let release = () => {};
  await openApp({
    as: 'Tiit',
    prepare: ({ bank }) => {
      // Keeps the function that lets the held answer through, so the test decides when loading
      // ends.
      release = bank.hold('getReservations');
    },
  });
  await see('Seized payment');
  await notSee('Amount unknown');
  release();
  await see('48,00');
});

test('failed reservations show no figure, on the home screen or among the claims, until a retry succeeds', async () => {
  const { bank } = await openApp({ as: 'Tiit', prepare: ({ bank }) => bank.refuse('getReservations') });
  await see('Seized payment');
  await see('Try again');
  await notSee('0,00');

  await press(/Seized payment/);
  await see('A problem occurred!');
  await notSee('0,00 EUR');

  // Adds a second third-party claim of 10.00 before the retry. The total of 48.00 + 10.00 = 58.00
  // proves that the figures come from the new answer.
  bank.edit('getReservations', ({ getReservations: reservations }) => {
    const claim = reservations.find(({ isThirdParty }: { isThirdParty: boolean }) => isThirdParty);
    reservations.push({ ...claim, reservedAmount: { value: '10.00', currency: 'EUR' } });
  });
  await press(/Try again/);
  await see('58,00 EUR');
});
