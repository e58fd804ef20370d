/*
 * Checks the slider's timing in the running app: a choice still under way when another screen
 * opens, a choice made over the payments, and a balance read just as the account changes.
 */
import { screen } from '@testing-library/react';
import { navigate, openApp, press, see, swipe, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { getState } from '@/core/store/store';
import { SLIDER_BUBBLE_SIZE } from './AccountSlider';

test('what is opened in the middle of a swipe is about the account that it leads to', async () => {
  const { bank } = await openApp();
  await press('Transactions');
  await press('Back');
  await see('Last transactions');
  // Moves nine tenths of a bubble, so the swipe has not come to rest when the next line navigates
  // away.
  swipe(screen.getByRole('group', { name: 'Accounts' }), 0.9 * SLIDER_BUBBLE_SIZE);
  await navigate('Statement', { isAccountStatement: true });
  // The tight limit requires the new account at once, not after the slider's selection delay.
  await see(/^Reisiraha/, { within: 0.2 });
  await wait(1000);
  expect(getState().profile.currentAccount?.accountName).toBe('Reisiraha');
  expect(bank.sent('getStatement').at(-1)?.currency).toBe('USD');
  await press('Back');
  await see(/^Reisiraha/);
});

test('an account that is chosen over the payments pays with what it has now, and home then shows it', async () => {
  const { bank } = await openApp();
  const { ledger, cast } = bank.world;
  await press('Payments');
  // Charges 50.00 at the bank without the app knowing, so 1 650,00 can only appear if choosing the
  // account reads its balance again.
  ledger.charge({ from: cast.kadri.accounts.rainyDay, cents: 50_00, description: 'Kontohooldus' });
  await press('Tagavara');
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await see(/^Tagavara/);
  await see(/1 650,00/);
  await press('Back');
  await press('Home');
  await see('1 650,00');
});

test('an account that has just been chosen keeps the balance that the choice has read', async () => {
  const { bank } = await openApp();
  const { ledger, cast } = bank.world;
  ledger.charge({ from: cast.kadri.accounts.rainyDay, cents: 50_00, description: 'Kontohooldus' });
  await press('Tagavara');
  await see('1 650,00');
  // Outlasts the 300 ms selection delay. The selection that runs then must not put back the
  // balance from before the charge.
  await wait(1000);
  expect(getState().profile.currentAccount?.usable.value).toBe('1650.00');
});
