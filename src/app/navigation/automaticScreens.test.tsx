/*
 * Runs the app against a simulated bank to check when offers open by themselves. Configuration and
 * bank replies are set in prepare, which decides the offer that falls due. The tests then follow
 * what is on screen: a sheet, a question or a payment decision comes first, the offer after it.
 */
import { control, notSee, openApp, press, pressBackKey, see, wait } from '@tests/app';
import { test } from 'vitest';
import { changeConfiguration } from '@/core/configuration/configurationRecord';

test('an offer that falls due behind an open sheet waits until the sheet is closed', async () => {
  // Holds back the reply to /preCheck until respond is called, so that the sheet is open before
  // the offer falls due.
  const { promise: verdict, resolve: respond } = Promise.withResolvers<Response>();
  await openApp({
    prepare: ({ bank }) => {
      changeConfiguration({ extendedLoginIsOffered: false });
      bank.on('/preCheck', () => verdict);
    },
  });
  await press('Kadri Lepik');
  await see('Select a profile');
  respond(Response.json({ result: false }));
  // Gives an offer that wrongly ignores the sheet three seconds to show up.
  await wait(3000);
  await notSee(/^Would you like to remain logged in/);
  await pressBackKey();
  await see(/^Would you like to remain logged in/);
  await control('Not now');
});

test('the offer of biometrics stays behind its question', async () => {
  await openApp({ prepare: () => changeConfiguration({ biometricsLoginOfferedCount: 0 }) });
  await press('Activate');
  await see('Would you like to enable biometrics?');
  await see(/^With biometrics you can log in/);
  await press('No');
  await control('Activate');
});

test('whoever signs in to approve a card payment decides on it before anything is offered', async () => {
  await openApp({
    prepare: async ({ bank, person: { personalCode } }) => {
      changeConfiguration({ biometricsLoginOfferedCount: 0 });
      await bank.demo('events/card-payment', { personalCode });
    },
  });
  await see('Confirm card transaction');
  await press('Cancel');
  await see(/^Card transaction cancelled/);
  await see(/^With biometrics you can log in/);
});
