// Signing in: a new customer's first time, and each way that it can fail.
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a new customer browses the intro, chooses a language and signs in with Mobile-ID', async () => {
  const { page, press, see, type, scan, person, phoneAnswers } = await openApp({ signedOut: true });
  await scan('Payments are free of charge in Estonia and Europe.');
  // The wallet's page is left out when the bank is slow to offer it.
  const next = page.getByTestId('next-btn');
  while (await next.isVisible()) await press(next);

  await scan('Become a client');
  await press(/^EN,/);
  await scan('Choose language');
  await press('Eesti keel');

  await press('Sisenen Mobiil-IDga');
  await type('Isikukood või kasutajatunnus', person.personalCode);
  await type('Telefoninumber', '5550 1001');
  await scan('Sisenen');
  phoneAnswers('silence');
  await press('Sisenen');
  await scan(/^\d{4}$/);
  phoneAnswers('confirm');
  await press('Ei soovi');
  await see('Maksed');
});

test('a failed sign-in shows the reason, and can be retried', async () => {
  const { page, press, see, type, scan, person, phoneAnswers } = await openApp({ signedOut: true });
  await press('Skip intro');
  await press('Log in with Smart-ID');
  const logIn = async (personalCode: string) => {
    await type('Personal code or username', personalCode);
    await press('Log in');
  };

  await logIn('39001010011');
  await scan(/You cancelled logging in with Smart-ID/);
  await logIn('39001010022');
  await see(/You have selected the wrong verification code/);
  await logIn('39001010033');
  await see(/Time for entering PIN expired/);

  await page.context().setOffline(true);
  await logIn(person.personalCode);
  await see(/No Internet connection/);
  await page.context().setOffline(false);

  phoneAnswers('silence');
  await logIn(person.personalCode);
  await press('Cancel');
  // The sign-in is cancelled once the control code has faded out.
  await page.getByTestId('pin-screen').waitFor({ state: 'detached' });
  phoneAnswers('confirm');
  await logIn(person.personalCode);
  await see('Activate');
});
