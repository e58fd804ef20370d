// The road from the recipient search to the confirmation, for a customer with 500 recipients.
import type { Browser } from 'playwright-core';
import { DOUBLE_TAP, signIn } from '../e2e/phone.ts';
import { openPhone, timeKeys, timePress } from './measure.ts';

const RECIPIENTS = 500;

export const measurePayment = async (browser: Browser, address: string) => {
  const page = await openPhone(browser);
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('getPaymentSuggestions')) return route.continue();
    const { data } = await (await route.fetch()).json();
    const [model] = data.getPaymentSuggestions;
    const getPaymentSuggestions = Array.from({ length: RECIPIENTS }, (_, id) => ({
      ...model,
      id: String(id),
      beneficiaryName: `Saaja ${id}`,
    }));
    return route.fulfill({ json: { data: { getPaymentSuggestions } } });
  });
  await page.goto(address);
  await signIn(page, '48704152716');
  await page.getByRole('tab', { name: 'Payments' }).click();
  await page.getByPlaceholder('New payment').click();
  await page.getByText('Saaja 19').waitFor();
  // An intercepted request is slower than a plain one.
  await page.unrouteAll();

  const searchKey = await timeKeys(page, 'Saaja 499');
  const toForm = await timePress(page, 'button', 'Saaja 499 EE', 'Available funds');
  await page.waitForTimeout(DOUBLE_TAP);
  await page.getByLabel('Description').click();
  const formKey = await timeKeys(page, ' for the tickets');
  const toConfirmation = await timePress(page, 'button', 'Pay', 'Add as pending');
  await page.context().close();
  return { searchKey, toForm, formKey, toConfirmation };
};
