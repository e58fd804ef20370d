// A newcomer's first minute: the demonstration page tells what to type, and its buttons reach the phone beside them.
import { expect, test } from 'vitest';
import { findViolations } from './accessibility';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('one press signs a person in, and another one the next person', async () => {
  const { page } = await openApp({ signedOut: true, path: '/demo', width: 1280, height: 900 });
  const app = page.frameLocator('iframe');
  await page.getByRole('button', { name: 'Sign in as Kadri' }).click();
  await app.getByText('Last transactions').waitFor();
  await page.getByText('Rein Kaasik').click();
  await page.getByRole('button', { name: 'Sign in as Rein' }).click();
  await app.getByRole('button', { name: 'Rein Kaasik' }).waitFor();
  await app.getByText('Last transactions').waitFor();
});

test('one press signs in only once, and its message tells of a phone that refuses', async () => {
  const { page } = await openApp({ signedOut: true, path: '/demo', width: 1280, height: 900 });
  const starts: string[] = [];
  page.on('request', (request) => {
    if (/\/authorize\/sid\/start/.test(request.url())) starts.push(request.url());
  });
  const person = page.getByRole('group').filter({ hasText: 'Kadri Lepik' });
  await person.getByLabel('Asked to confirm or sign, the phone').selectOption('refuses');
  await page.getByRole('button', { name: 'Sign in as Kadri' }).click();
  await page.getByRole('status').getByText('Kadri Lepik is signing in. Their phone refuses.').waitFor();
  await page.frameLocator('iframe').getByTestId('pin-screen').waitFor({ state: 'detached' });
  expect(starts).toHaveLength(1);
});

test('in a narrow window the press brings the phone into view, and its message goes by itself', async () => {
  const { page } = await openApp({ signedOut: true, path: '/demo', width: 800, height: 900 });
  await page.getByRole('button', { name: 'Sign in as Kadri' }).click();
  const message = page.getByRole('status').getByText('Kadri Lepik is signing in');
  await message.waitFor();
  await page.waitForFunction(() => {
    const phone = document.querySelector('iframe')?.getBoundingClientRect();
    return phone && phone.top >= 0 && phone.bottom <= innerHeight;
  });
  await page.evaluate(() => {
    for (const animation of document.getAnimations()) animation.finish();
  });
  await message.waitFor({ state: 'detached' });
});

test('a copied personal code signs in, and a demo event reports its result and shows on the phone', async () => {
  const { page } = await openApp({ signedOut: true, path: '/demo', width: 1280, height: 900 });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const app = page.frameLocator('iframe');
  const press = (name: string) => app.getByRole('button', { name, exact: true }).last().click();
  const result = page.getByRole('status');
  await page.addLocatorHandler(app.getByText('The mobile app has been updated.'), () =>
    page.keyboard.press('Escape'),
  );

  await page.getByRole('button', { name: 'Copy personal code' }).click();
  await result.getByText('Copied').waitFor();
  expect(await findViolations(page)).toEqual([]);
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await app.getByLabel('Personal code or username').press('ControlOrMeta+V');
  await press('Log in');
  await press('No thanks');
  await app.getByText('Last transactions').waitFor();

  await page.getByRole('button', { name: 'gets money from a friend' }).click();
  await result.getByText("paid 24,90 EUR to Kadri's account").waitFor();
  await app.getByText('Triinu Ojaveer, +24,90 EUR').waitFor();
});

test.for([
  ['dark in a dark window', undefined, 'rgb(15, 14, 14)'],
  ['light where the visitor has chosen so', 'false', 'rgb(244, 242, 240)'],
] as const)('the phone is %s', async ([, automatic, ground]) => {
  const { page } = await openApp({ signedOut: true, path: '/demo', width: 1280, height: 900 });
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.addInitScript((chosen) => {
    if (window !== window.top) return;
    delete localStorage['store:AUTOMATIC_THEME_SELECTED'];
    if (chosen) localStorage['store:AUTOMATIC_THEME_SELECTED'] = chosen;
  }, automatic);
  await page.reload();
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: 'Skip intro' }).click();
  const screen = app.getByTestId('login-selection-screen');
  await expect.poll(() => screen.evaluate((view) => getComputedStyle(view).backgroundColor)).toBe(ground);
});
