// A customer registers a biometric key, then uses it to approve a sign-in and a payment made elsewhere, and to sign in.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a registered fingerprint approves requests and signs in', async () => {
  const { page, press, see, type, scan, event, person } = await openApp({ signedOut: true });

  await press('Skip intro');
  await press('Log in with Smart-ID');
  await type('Personal code or username', person.personalCode);
  await press('Log in');
  await scan('Activate');
  await press('Activate');
  await scan('Would you like to enable biometrics?');
  await press('Yes');
  await press('Touch sensor');
  await scan('Biometrics');

  const appIcon = page.getByRole('button', { name: 'Ruvo Pank' });
  await page.evaluate(() => window.phone.close());
  await appIcon.waitFor();
  await event('sign-in');
  await press(/Confirm your sign-in/);
  await scan('Log in to the Ruvo Pank Internet Bank');
  await press('Log in');
  await press('Touch sensor');
  await scan('Confirmed successfully.');

  await appIcon.click();
  await event('payment');
  await scan('Confirm payment');
  await press('Confirm');
  await press('Touch sensor');
  await see(/Payment is confirmed/);

  await press('Log in with biometrics');
  await press('Touch sensor');
  await see('Last transactions');
});
