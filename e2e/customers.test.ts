// The way from the icon to what people came for, and the ways to make the application their own.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { DOUBLE_TAP, findBarriers, signIn, startPhone } from './phone';

const KADRI = '48704152716';
const REIN = '37609220182';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const press = async (page: Page, name: string | RegExp) => {
  await page.waitForTimeout(DOUBLE_TAP);
  await page.getByRole('button', { name }).click();
};

const expectSound = async (page: Page, text: string) => {
  await page.getByText(text, { exact: true }).waitFor();
  expect(await findBarriers(page), text).toEqual([]);
};

test('a person acts for their company, in the dark, in Russian, and leaves', async () => {
  const page = await phone.open();
  const choose = async (name: string) => {
    await page.waitForTimeout(DOUBLE_TAP);
    await page.getByRole('radio', { name }).click();
  };
  await signIn(page, REIN);
  await press(page, 'Profile and settings');
  await press(page, /^Change role/);
  await expectSound(page, 'Kaasik ja Pojad OÜ');
  await choose('Kaasik ja Pojad OÜ');

  await expectSound(page, "Please update company's data");
  await press(page, 'Remind me next time');
  await page.getByText('Põhikonto').waitFor();
  await page.getByRole('tab', { name: 'Payments' }).click();
  await expectSound(page, 'Money request');

  await press(page, 'Profile and settings');
  await press(page, /^Settings/);
  await press(page, /^App theme/);
  await expectSound(page, 'Dark mode');
  await choose('Dark mode');
  await press(page, 'Back');
  await press(page, /^Language/);
  await choose('Русский');
  await press(page, 'Выйти');
  await expectSound(page, 'Войти по Smart-ID');
  await page.close();
});

test('who stays signed in is home without a touch, or where a link leads', async () => {
  const page = await phone.open();
  await page.evaluate(() => window.phone.changeSettings({ fingerprintSensor: false }));
  await press(page, 'Skip intro');
  await press(page, 'Log in with Smart-ID');
  await page.getByLabel('Personal code or username').fill(KADRI);
  await press(page, /^Log in$/);
  await expectSound(page, 'Would you like to remain logged in on this device?');
  // The bank takes the new session once for a trial.
  await Promise.all([page.waitForResponse(/\/authorize\/token$/), press(page, 'Yes')]);

  await page.reload();
  await page.getByText('Last transactions').waitFor();
  await page.goto(`${phone.address}/AccountDetails`);
  await expectSound(page, 'Account settings');
  await press(page, 'Back');
  await page.getByText('Last transactions').waitFor();
  await page.close();
});
