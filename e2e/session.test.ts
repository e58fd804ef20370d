// How long the bank's door stays open behind a customer.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findBarriers, signIn, startPhone } from './phone';

const KADRI = '48704152716';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

const expectSound = async (page: Page, text: string) => {
  await page.getByText(text).waitFor();
  expect(await findBarriers(page), text).toEqual([]);
};

const home = (page: Page) => page.getByRole('button', { name: 'Profile and settings' });

test('a customer who walks away is asked, then signed out, and comes back by one press', async () => {
  const page = await phone.open();
  await page.clock.install();
  await page.reload();
  await signIn(page, KADRI);

  await page.clock.fastForward('14:00');
  await expectSound(page, 'Your mobile banking session will end in');
  await press(page, 'Yes');
  await home(page).click();
  await page.getByRole('button', { name: 'Log out' }).waitFor();

  await page.clock.fastForward('14:00');
  await page.getByText('Your mobile banking session will end in').waitFor();
  await page.clock.fastForward('01:10');
  await expectSound(page, 'Dear Kadri');
  await press(page, 'Log in with Smart-ID');
  await page.getByText(/^\d{4}$/).waitFor();
  await press(page, 'No thanks');
  await home(page).waitFor();
  await page.close();
});

test('a phone without a fingerprint sensor can keep its owner signed in', async () => {
  const page = await phone.open();
  await page.evaluate(() => window.phone.changeSettings({ fingerprintSensor: false }));
  await press(page, 'Skip intro');
  await press(page, 'Log in with Smart-ID');
  await page.getByLabel('Personal code or username').fill(KADRI);
  await press(page, 'Log in');
  await press(page, 'Yes');
  await home(page).waitFor();
  await page.reload();
  await home(page).waitFor();

  const refuse = { status: 400, json: { error: 'invalid_grant' } };
  await page.route('**/authorize/token', (route) => route.fulfill(refuse), { times: 1 });
  await page.reload();
  await press(page, 'Log in with Smart-ID');

  const toggle = page.getByRole('switch', { name: 'Keep me logged in' });
  const openLogInSettings = async () => {
    await home(page).click();
    await press(page, 'Settings');
    await press(page, 'Logging in settings');
    await toggle.waitFor();
  };
  await openLogInSettings();
  const isCreated = page.waitForResponse('**/authorize/token');
  await toggle.click();
  await isCreated;
  expect(await findBarriers(page), 'the settings').toEqual([]);
  await page.reload();
  await openLogInSettings();
  await toggle.click();
  await page.reload();
  await page.getByText('Dear Kadri').waitFor();
  await page.close();
});
