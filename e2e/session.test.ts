// How long a session lasts: the inactivity timeout, and staying signed in.
import { test } from 'vitest';
import { setUpJourneys } from './journey';
import { signIn } from './phone';

const openApp = setUpJourneys();

const HOME = 'Last transactions';
const WARNING = /Your mobile banking session will end in/;

test('an idle customer is warned, signed out, and signs back in with one press', async () => {
  const { page, press, see, scan, person, startClock } = await openApp({ signedOut: true });
  await startClock();
  await signIn(page, person.personalCode);

  await page.clock.fastForward('14:00');
  await scan(WARNING);
  await press('Yes');
  await press('Profile and settings');
  await see('Log out');

  await page.clock.fastForward('14:00');
  await see(WARNING);
  await page.clock.fastForward('01:10');
  await scan('Dear Kadri');
  // Whoever can't see it hears where they are.
  await page.locator(':focus', { hasText: 'Dear Kadri' }).waitFor();
  await press('Log in with Smart-ID');
  await press('No thanks');
  await see(HOME);
});

test('a phone without a fingerprint sensor can use a long session', async () => {
  const { page, press, see, type, scan, person, address } = await openApp({
    signedOut: true,
    hasSensor: false,
  });
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await type('Personal code or username', person.personalCode);
  await press('Log in');
  await scan('Would you like to remain logged in on this device?');
  await press('Yes');
  await see(HOME);

  await page.reload();
  await see(HOME);
  await page.goto(`${address}/AccountDetails`);
  await scan('Account settings');
  await press('Back');
  await see(HOME);

  const refuse = { status: 400, json: { error: 'invalid_grant' } };
  await page.route('**/authorize/token', (route) => route.fulfill(refuse), { times: 1 });
  await page.goto(address);
  await press('Log in with Smart-ID');

  const openLogInSettings = async () => {
    await press('Profile and settings');
    await press(/^Settings/);
    await press(/^Logging in settings/);
    await scan('Keep me logged in');
  };
  await openLogInSettings();
  // The new long session is stored, then tried once.
  await Promise.all([page.waitForResponse('**/authorize/token'), press('Keep me logged in')]);
  await page.reload();
  await openLogInSettings();
  await press('Keep me logged in');
  await page.waitForFunction(() => !Object.keys(localStorage).some((key) => /long.?session/i.test(key)));
  await page.reload();
  await see('Dear Kadri');
});
