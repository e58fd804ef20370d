/*
 * Runs the offer of a long session through the app, with a simulated bank and phone. Each case
 * opens the view through `open`, presses buttons by their visible text, and then checks the page
 * reached, the requests sent and the `extendedLoginIsOffered` flag. That flag is the shared state
 * to watch: it starts as false and becomes true once the offer has been accepted or declined.
 */
import { openApp, press, pressBackKey, see, until } from '@tests/app';
import { expect, test } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { setItemData } from '@/core/storage';
import { changeSettings, type PhoneSettings } from '@/platform/browserPhone/settings.web';
import { AskExtendedLoginView } from './AskExtendedLoginView';

const open = (phone: Partial<PhoneSettings> = {}) =>
  openApp({
    content: <AskExtendedLoginView />,
    exits: ['Overview'],
    // The flag is set to false before the view opens, so a later true can only come from the flow
    // under test.
    prepare: async ({ person }) => {
      await setItemData('clientId', person.username);
      changeSettings(phone);
      changeConfiguration({ extendedLoginIsOffered: false });
    },
  });

test('accepting the offer to stay signed in creates a long session', async () => {
  const { bank } = await open();
  await press('Yes');
  await see('The page Overview');
  expect(bank.sent('/long-session')).toHaveLength(1);
  expect(getConfiguration()).toMatchObject({ extendedLoginIsOffered: true });
});

test('a refusal shows an error, and the offer can still be declined', async () => {
  const { bank } = await open();
  // The connection is cut after the app has opened, so it is the acceptance that fails and not the
  // start.
  bank.loseConnection();
  await press('Yes');
  await see('Technical error');
  // A failed acceptance must leave the flag false, since the user has not yet settled the offer.
  expect(getConfiguration()).toMatchObject({ extendedLoginIsOffered: false });
  await press('Not now');
  await see('The page Overview');
});

test.each([
  { offer: 'to stay signed in', phone: {} },
  { offer: 'to set a screen lock', phone: { screenLock: false } },
])('the Back key declines the offer $offer', async ({ phone }) => {
  await open(phone);
  await see(
    phone.screenLock === false ? 'Lock screen' : 'Would you like to remain logged in on this device?',
  );
  await pressBackKey();
  await see('The page Overview');
  // The check is repeated until it holds, because the flag may be written after the next page is
  // already visible.
  await until(() => expect(getConfiguration()).toMatchObject({ extendedLoginIsOffered: true }));
});

test('without a screen lock the user is asked to set one, and the offer shows again', async () => {
  const { bank } = await open({ screenLock: false });
  await see('Lock screen');
  await press('Set screen lock');
  await see('The page Overview');
  await until(() => expect(getConfiguration()).toMatchObject({ extendedLoginIsOffered: false }));
  // Going off to set a screen lock is not an acceptance, so no session may have been requested.
  expect(bank.sent('/long-session')).toHaveLength(0);
});
