/*
 * Uses the account list in the running app and checks the clipboard, the message and the route.
 */
import { balanceOf } from '@bank/people/bookings';
import { formatMoney } from '@bank/server/money';
import { currentRoute, notSee, openApp, press, see, until } from '@tests/app';
import { expect, test, vi } from 'vitest';

test("the statement's account list copies the current account's number and opens its settings", async () => {
  const { bank } = await openApp({ route: ['Statement', { isAccountStatement: true }] });
  // The spy lets the real call through and only records its argument.
  const writeText = vi.spyOn(navigator.clipboard, 'writeText');

  const { everyday } = bank.world.cast.kadri.accounts;
  await press(/^Igapäevane/);
  await see(`${everyday.iban} ${formatMoney(balanceOf(everyday).usable)}`);
  await press(/^Copy/);
  await see('Account number copied.');
  expect(writeText).toHaveBeenCalledWith(everyday.iban);
  await notSee('Select account');

  // Copying has closed the list, so it is opened again.
  await press(/^Igapäevane/);
  await press('Account settings');
  // The list navigates only after it has closed, hence the wait.
  await until(() => expect(currentRoute()?.name).toBe('AccountDetails'));
});
