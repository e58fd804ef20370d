import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test("a foreign account opens the internet bank's page, and the payment made there shows on the home screen", async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });
  await press('Payments');
  await type('New payment', 'Nino');
  await press('New recipient');
  await type('Amount', '41,2');
  await type('Description', 'Wine & cheese = 2');
  await type('Beneficiary’s account', 'ge29 nb00 0000 0101 9049 17');
  await page.keyboard.press('Enter');
  await scan('Want to make an international payment?');
  await press('Make an international payment');

  const internetBank = page.frameLocator('iframe');
  expect(await internetBank.getByLabel('Description').inputValue()).toBe('Wine & cheese = 2');
  expect(await internetBank.getByLabel('Amount').inputValue()).toBe('41,20');

  const account = internetBank.getByLabel('Account number');
  const foreignAccount = await account.inputValue();
  await account.fill(await internetBank.getByText(/^EE\d{2}(\s\d{4}){4}$/).innerText());
  await internetBank.getByRole('button', { name: 'Pay' }).click();
  expect(await internetBank.getByRole('alert').innerText()).toMatch(/are the same/);
  await account.fill(foreignAccount);
  await internetBank.getByRole('button', { name: 'Pay' }).click();

  await see('Payment made');
  await press('Home');
  await see(/^-?41,20$/);
});
