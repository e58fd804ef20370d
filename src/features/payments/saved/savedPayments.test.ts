/*
 * Drives the whole app against a simulated bank to check how saved payments are changed when the
 * bank's answers are incomplete or one of its checks fails, and which choices their form offers.
 */
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { control, navigate, notSee, openApp, press, see, type } from '@tests/app';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';

test('a saved payment whose account the bank can’t read is listed, and keeps it', async () => {
  const { bank, person } = await openApp();
  const saved = person.roles.flatMap(({ customer }) => savedPaymentsOf(customer));
  // Taken before the bank starts leaving accounts out, so these are the real values to compare
  // with at the end.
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
  // Reloads the list while the form is still open. The second save then succeeds without 41 being
  // typed again.
  emit(Events.REFETCH_PREDEFINED_PAYMENTS);
  await press('Save');
  await see(/41,00/);
  // Without a real account here, the comparison below could pass on missing values.
  expect(accounts[0]).toBeTruthy();
  expect(
    person.roles.flatMap(({ customer }) => savedPaymentsOf(customer)).map((one) => one.remitterAccount),
  ).toEqual(expect.arrayContaining(accounts));
});

test('a saved payment offers no date, number or urgency, which the bank doesn’t keep', async () => {
  await openApp({ route: ['paymentsTab'] });
  await press('Saved payments');
  await press('Change: Joogatund');
  await control('Save');
  await notSee('More choices', { within: 0.1 });
});

test('a saved payment is changed while the bank can’t check accounts', async () => {
  const { bank } = await openApp({ route: ['paymentsTab'] });
  bank.fail('validateBankData');
  await press('Saved payments');
  await press('Change: Joogatund');
  await type('Amount', '41');
  await press('Save');
  await see(/41,00/);
  expect(bank.sent('modifyPredefinedPayment')).toHaveLength(1);
});
