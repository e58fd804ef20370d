/*
 * Checks the notice that the bank publishes in restrictionsInfo.json, as a warning or as a
 * downtime. The tests replace the bank's answer, then look at what the sign-in, home and other
 * screens show. A downtime takes the way in away until the bank's answer no longer has it. A
 * warning leaves it, and goes from home after it has been in view there for a while.
 */
import { act } from '@testing-library/react';
import { lastPersonOf, navigate, notSee, openApp, press, see, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import type { LanguageCode } from '@/i18n/i18n';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

/**
 * Incomplete on purpose: English has no details and Russian is missing altogether.
 */
const notice = { et: { title: 'Hooldus', details: 'Kell 2' }, en: { title: 'Maintenance' } };

test.for<{ language: LanguageCode; kind: string; text?: string }>([
  { language: 'et', kind: 'appWarning', text: 'Hooldus Kell 2' },
  { language: 'en', kind: 'appWarning', text: 'Maintenance' },
  { language: 'ru', kind: 'appWarning' },
  { language: 'ru', kind: 'appDownTime' },
])('a notice ($kind) without all its texts shows $text in "$language"', async ({ language, kind, text }) => {
  const { bank } = await openApp({
    language,
    // Set up through prepare because the application may ask for the notice while it opens, before
    // openApp has returned its bank.
    prepare: ({ bank }) =>
      bank.on('/restrictionsInfo.json', async () =>
        Response.json({ [kind]: true, [`${kind}Notification`]: notice }),
      ),
  });
  // Shows that the notice was asked for. Otherwise the rows without a text would pass even if
  // nobody had looked.
  expect(bank.sent('/restrictionsInfo.json')).not.toEqual([]);
  // Title and details may stand on separate lines, so the first space matches any white space:
  // "Hooldus Kell 2" becomes Hooldus\sKell 2.
  if (text) await see(new RegExp(text.replace(' ', '\\s')));
  else {
    await see('Kadri Lepik');
    await notSee(/undefined|Hooldus|Maintenance|Возникла проблема/, { within: 2 });
  }
});

test.each([
  { method: 'SMART_ID', wayIn: 'Log in with Smart-ID' },
  { method: 'BIO_KEY', wayIn: 'Touch sensor' },
] as const)(
  'a downtime explains why nobody gets in, and goes with its notice: $method',
  async ({ method, wayIn }) => {
    const { bank } = await openApp({ method });
    // Moves the clock by an hour while in the background, so that on return the earlier answer is
    // old and the bank is asked again.
    const returnAfterAnHour = async () => {
      act(goHome);
      vi.setSystemTime(Date.now() + 3_600_000);
      await wait(100);
      act(openApplication);
    };
    bank.on('/restrictionsInfo.json', async () =>
      Response.json({ appDownTime: true, appDownTimeNotification: notice }),
    );
    await returnAfterAnHour();
    await see('Dear Kadri');
    await see('Maintenance');
    await notSee(wayIn);

    // Puts the bank's usual answers back, so the next return finds no downtime and the way in is
    // there again.
    bank.restore();
    await returnAfterAnHour();
    await see(wayIn);
    await notSee('Maintenance');
  },
);

/**
 * Leaves home and comes back, since a notice that has been read goes when the user returns and not
 * before their eyes.
 */
const lookElsewhere = async () => {
  await navigate('LastPayments');
  await press('Back');
  await see('Available funds');
};

test('a notice explains the sign-in, covers neither its code nor any screen or sheet but home, goes once read there, and is back after a sign-out', async () => {
  const { event } = await openApp({
    signedIn: false,
    prepare: ({ bank, person }) => {
      changeConfiguration({
        lastPerson: lastPersonOf(person),
        biometricsLoginOfferedCount: 0,
        addToWalletAdvertisementOfferedCount: 1,
      });
      bank.on('/restrictionsInfo.json', async () =>
        Response.json({ appWarning: true, appWarningNotification: notice }),
      );
    },
  });
  await see('Maintenance');
  await press('Log in with Smart-ID');
  await see(/same verification code/);
  await notSee('Maintenance', { within: 1 });
  // Turns down the biometric offer, which is made because it was offered 0 times so far, under the
  // limit of 2.
  await press('No thanks');
  await see('Maintenance');
  await press('Profile and settings');
  await see('Limits and rights');
  await notSee('Maintenance');
  // Six seconds would be enough to count as read at home. Behind the profile sheet they don't, and
  // neither do the six in the background further down.
  await wait(6000);
  await press('Close');
  await lookElsewhere();
  await see('Maintenance');
  act(goHome);
  await wait(6000);
  act(openApplication);
  await lookElsewhere();
  await see('Maintenance');
  await event('card-payment');
  await see('Confirm card transaction');
  await notSee('Maintenance');
  await press('Cancel');
  await see('Maintenance');
  // Now the notice is in view at home for the same six seconds, so it is gone after the next look
  // elsewhere.
  await wait(6000);
  await lookElsewhere();
  await notSee('Maintenance');
  // Having read it at home doesn't hold for the sign-in screen, where the notice has to explain
  // itself again.
  act(() => dispatch(logout()));
  await see('Maintenance');
});
