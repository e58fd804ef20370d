// The harness itself: a step that passed where a person would be stuck would make every flow test worthless.
import { createElement } from 'react';
import { expect, test } from 'vitest';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { notSee, openApp, press, pressBackKey, see, type } from './app';

/**
 * For steps that are expected to fail: they give up almost at once instead of using up the normal
 * waiting time.
 */
const soon = { within: 1 };

test('covered elements and those behind a modal are not found, and the error lists what is visible', async () => {
  await openApp();
  await press('Cards');
  await notSee('Last transactions');
  await press('Home');
  await press(/^Linked cards/);
  await see('Account settings');
  await expect(see('Last transactions', soon)).rejects.toThrow(/Texts: .*Account settings/);
  // The button belongs to the screen underneath, so the press must fail instead of reaching
  // through.
  await expect(press('Transactions', soon)).rejects.toThrow("can't be pressed");

  await press(/Change account name/);
  await expect(press('Default account', soon)).rejects.toThrow(/Controls: .*Confirm/);
  await pressBackKey();
  await notSee('Confirm');
});

test('a disabled button is not pressed', async () => {
  await openApp({
    content: createElement(PrimaryButton, { title: 'Pay', disabled: true, handleClick: noop }),
  });
  // The error marks the button as disabled, which tells this failure from a button that isn't
  // there.
  await expect(press('Pay', soon)).rejects.toThrow('Pay (disabled)');
});

test.each([
  { afterEffect: false, name: 'Igapäevane' },
  { afterEffect: true, name: 'Household' },
])(
  'a request lost with afterEffect $afterEffect leaves "$name" at the bank',
  async ({ afterEffect, name }) => {
    const { bank, person } = await openApp({ route: ['AccountDetails'] });
    // With `afterEffect` false the request is lost before the bank acts, so the old name stays.
    // With true the bank has already renamed the account and only its answer is lost. The screen
    // says the same in both cases, so the test looks into the bank's data.
    bank.lose('modifyAccountName', { afterEffect });
    await press(/Change account name/);
    await type('Account name', 'Household');
    await press('Confirm');
    await see(/could not find out/);
    expect(JSON.stringify(person.roles[0]?.customer.accounts[0])).toContain(name);
    // A misspelt operation throws, so it can't pass for one that was simply never sent.
    expect(() => bank.sent('misspelt')).toThrow('No GraphQL operation');
  },
);

test('a held response arrives when it is released', async () => {
  const { bank } = await openApp();
  // The hold must be in place before the press that sends the request.
  const release = bank.hold('getStatement');
  await press('Transactions');
  // Proves that the response is really held back; otherwise the last step would pass without any
  // release.
  await expect(see('Show earlier', soon)).rejects.toThrow();
  release();
  await see('Show earlier');
});

test('opens with a biometric key, and receives a pushed request', async () => {
  const { event } = await openApp({ method: 'BIO_KEY' });
  expect(getConfiguration().lastPerson?.bioEnabled).toBe(true);
  await event('sign-in');
  // Matches a text of exactly four digits, whichever they are.
  await see(/^\d{4}$/);
});

test('opens in another profile', async () => {
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  // Reads the store, because a name on the screen wouldn't prove that the profile has changed.
  expect(getState().profile.currentProfile.customerNumber).toBe('512390');
});

test('opens on a link', async () => {
  await openApp({ link: 'Partners' });
  await see('Offers');
});
