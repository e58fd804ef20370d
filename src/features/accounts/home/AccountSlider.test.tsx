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
  swipe(screen.getByRole('group', { name: 'Accounts' }), 0.9 * SLIDER_BUBBLE_SIZE);
  await navigate('Statement', { isAccountStatement: true });
  await see(/^Reisiraha/, { within: 0.2 });
  await wait(1000);
  expect(getState().profile.currentAccount?.accountName).toBe('Reisiraha');
  expect(bank.sent('getStatement').at(-1)?.currency).toBe('USD');
  await press('Back');
  await see(/^Reisiraha/);
});
