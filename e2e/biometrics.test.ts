// A customer registers their finger, and from then on the phone answers for them: in the application and elsewhere.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findBarriers, startPhone } from './phone';

const KADRI = '48704152716';

let phone: Awaited<ReturnType<typeof startPhone>>;

beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a registered finger answers for its owner', async () => {
  const page = await phone.open();
  await page.addLocatorHandler(page.getByText('The mobile app has been updated.'), () =>
    page.keyboard.press('Escape'),
  );
  const see = async (text: string) => {
    await page.getByText(text, { exact: true }).waitFor();
    expect(await findBarriers(page), text).toEqual([]);
  };

  await press(page, 'Skip intro');
  await press(page, 'Log in with Smart-ID');
  await page.getByRole('textbox').fill(KADRI);
  await press(page, 'Log in');
  await see('Activate');
  await press(page, 'Activate');
  await see('Would you like to enable biometrics?');
  await press(page, 'Yes');
  await press(page, 'Touch sensor');
  await see('Biometrics');

  const homeScreen = page.getByRole('button', { name: 'Ruvo Pank' });
  await page.evaluate(() => window.phone.close());
  await homeScreen.waitFor();
  await phone.happen('sign-in', KADRI);
  await page.getByText('Confirm your sign-in').click();
  await see('Log in to the Ruvo Pank Internet Bank');
  await press(page, 'Log in');
  await press(page, 'Touch sensor');
  await see('Confirmed successfully.');

  await homeScreen.click();
  await phone.happen('payment', KADRI);
  await see('Confirm payment');
  await press(page, 'Confirm');
  await press(page, 'Touch sensor');
  await page.getByText('Payment is confirmed').waitFor();

  await press(page, 'Log in with biometrics');
  await press(page, 'Touch sensor');
  await page.getByRole('tab', { name: 'Payments' }).waitFor();
  await page.close();
});
