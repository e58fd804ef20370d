// A browser loads screens and translations on demand. When a load fails, the user is told, and it is retried.
import { test } from 'vitest';
import { setUpJourneys } from './journey';
import { signIn } from './phone';

const openApp = setUpJourneys();

const notice = /can’t be loaded/;

test('a screen or translation chunk that fails to load is reported, and loads once it is available', async () => {
  const { page, see, press } = await openApp();

  await page.route('**/*.js', (route) => route.abort());
  await press('Profile and settings');
  await see(notice);
  await page.unrouteAll();
  await see('Log out');

  await page.route('**/en-*.js', (route) => route.abort());
  await page.reload();
  await see(notice);
  await page.unrouteAll();
  await see(/Kadri/);
  await page.getByText(notice).waitFor({ state: 'detached' });
});

test('a page that was open during an update can go back, and offers to load the new version', async () => {
  const { page, address, see, press } = await openApp();
  const latest = (await (await fetch(address)).text()).replaceAll(/[0-9a-f]{32}/g, '0'.repeat(32));
  let isUpdated = false;
  await page.route('**/*.js', (route) => (isUpdated ? route.continue() : route.fulfill({ status: 404 })));
  await page.route(`${address}/`, (route) => {
    isUpdated = route.request().isNavigationRequest();
    return isUpdated ? route.continue() : route.fulfill({ body: latest, contentType: 'text/html' });
  });
  const transaction = /^Ruvo Kauplus/;
  const newVersion = 'A new version of the app is available.';
  for (const back of ['Back', 'Escape']) {
    await press(transaction);
    await see(newVersion);
    await (back === 'Back' ? press(back) : page.keyboard.press(back));
    await page.getByText(newVersion).waitFor({ state: 'detached' });
    await see('Last transactions');
  }
  await press(transaction);
  await see(newVersion);
  await press('Update');
  await see('Dear Kadri');
});

test('a returning user may press "Log in" before the rest of the application has loaded', async () => {
  const { page, see, press } = await openApp();
  await page.route('**/Application-*.js', (route) => route.abort());
  await page.reload();
  await press('Log in with Smart-ID');
  await see(notice);
  await page.unrouteAll();
  await press(/^(No thanks|Not now)$/);
  await see('Last transactions');
});

test('an offer that is still loading leaves home free, and opens once it has loaded', async () => {
  const { page, person, see, press } = await openApp({ signedOut: true });
  await page.route('**/Ask*.js', (route) => route.abort());
  await signIn(page, person.personalCode, { opensLink: true });
  await press('Payments');
  await see('Money request');
  await page.unrouteAll();
  await press(/^(No thanks|Not now)$/);
  await see('Money request');
});

test('a first start that loses its connection still lists the languages, and says at once that one is missing', async () => {
  const { page, see, press } = await openApp({ signedOut: true });
  await press('Skip intro');
  await see(/Not a client yet/);
  await page.route('**/*.js', (route) => route.abort());
  await press(/Choose language/);
  await press('Русский');
  // Without a failure, it comes after 4 seconds.
  await page.getByText(notice).waitFor({ timeout: 3500 });
  await page.unrouteAll();
  await see(/Еще не клиент/);
});
