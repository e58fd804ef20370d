import { notSee, openApp, press, see } from '@tests/app';
import { test } from 'vitest';

test('failed reservations show no figure, on the home screen or among the claims, until a retry succeeds', async () => {
  const { bank } = await openApp({ as: 'Tiit', prepare: ({ bank }) => bank.refuse('getReservations') });
  await see('Seized payment');
  await see('Try again');
  await notSee('0,00');

  await press(/Seized payment/);
  await see('A problem occurred!');
  await notSee('0,00 EUR');

  bank.restore();
  await press(/Try again/);
  await see('48,00 EUR');
});
