// Signing in: a new customer's first time, and each way that it can fail.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { DOUBLE_TAP, findBarriers, startPhone } from './phone';

const KADRI = '48704152716';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const press = async (page: Page, name: string | RegExp) => {
  await page.waitForTimeout(DOUBLE_TAP);
  await page.getByRole('button', { name, exact: true }).click();
};

const expectSound = async (page: Page, text: string | RegExp) => {
  await page.getByText(text, { exact: true }).waitFor();
  expect(await findBarriers(page), String(text)).toEqual([]);
};

test('a new customer looks around, chooses a language and signs in with Mobile-ID', async () => {
  const page = await phone.open();
  await expectSound(page, 'Payments are free of charge in Estonia and Europe.');
  // The wallet's page is left out when the bank is slow to offer it.
  while (await page.getByRole('button', { name: 'Next', exact: true }).isVisible()) await press(page, 'Next');
  await press(page, 'Log in');

  await expectSound(page, 'Become a client');
  await press(page, /^EN,/);
  await expectSound(page, 'Choose language');
  await page.getByRole('radio', { name: 'Eesti keel' }).click();

  await press(page, 'Sisenen Mobiil-IDga');
  await page.getByLabel('Isikukood või kasutajatunnus').fill(KADRI);
  await page.getByLabel('Telefoninumber').fill('5550 1001');
  expect(await findBarriers(page), 'the form').toEqual([]);
  await press(page, 'Sisenen');
  await expectSound(page, /^\d{4}$/);
  await press(page, 'Ei soovi');
  await page.getByRole('tab', { name: 'Maksed' }).waitFor();
  await page.close();
});

/** How Kadri's phone answers from now on. */
const setAnswer = (answer: 'confirm' | 'silence') =>
  fetch(`${phone.address}/demo/phone`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ personalCode: KADRI, answer }),
  });

test('whoever is not let in learns why, and can try again', async () => {
  const page = await phone.open();
  await press(page, 'Skip intro');
  await press(page, 'Log in with Smart-ID');
  const logIn = async (personalCode: string) => {
    await page.getByLabel('Personal code or username').fill(personalCode);
    await press(page, 'Log in');
  };
  const fail = async (personalCode: string, reason: string) => {
    await logIn(personalCode);
    await page.getByText(reason).waitFor();
  };

  await fail('39001010011', 'You cancelled logging in with Smart-ID.');
  expect(await findBarriers(page), 'a message').toEqual([]);
  await fail('39001010022', 'You have selected the wrong verification code.');
  await fail('39001010033', 'Time for entering PIN expired!');

  await page.context().setOffline(true);
  await logIn(KADRI);
  await page.getByText('No Internet connection').waitFor();
  await page.context().setOffline(false);

  await setAnswer('silence');
  await logIn(KADRI);
  await press(page, 'Cancel');
  // The sign-in is cancelled once the control code has faded out.
  await page.getByTestId('pin-screen').waitFor({ state: 'detached' });
  await setAnswer('confirm');
  await logIn(KADRI);
  await page.getByText('Activate').waitFor();
  await page.close();
});
