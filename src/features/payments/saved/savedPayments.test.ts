import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { navigate, openApp, press, see, type } from '@tests/app';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';

test('a saved payment whose account the bank can’t read is listed, and keeps it', async () => {
  const { bank, person } = await openApp();
  const saved = person.roles.flatMap(({ customer }) => savedPaymentsOf(customer));
  const accounts = saved.map(({ remitterAccount }) => remitterAccount);
  bank.lack('getPredefinedPayments', 'remitterAccount');
  await navigate('paymentsTab');
  await press('Saved payments');
  await press('Change: Joogatund');
  await type('Amount', '41');
  await press('Save');
  await see(/^The bank is not responding/);
  expect(bank.sent('modifyPredefinedPayment')).toEqual([]);

  bank.restore();
  emit(Events.REFETCH_PREDEFINED_PAYMENTS);
  await press('Save');
  await see(/41,00/);
  expect(accounts[0]).toBeTruthy();
  expect(
    person.roles.flatMap(({ customer }) => savedPaymentsOf(customer)).map((one) => one.remitterAccount),
  ).toEqual(expect.arrayContaining(accounts));
});
