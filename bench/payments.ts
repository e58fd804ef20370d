// The road from the recipient search to the confirmation, for a customer with 500 recipients.
import type { Page } from 'playwright-core';
import { DOUBLE_TAP } from '../e2e/phone.ts';
import { mediansOfPages, openHome, SCREEN_LIMIT, type Sites, timeKeys, timePress } from './measure.ts';
import { atMost, type Row } from './table.ts';

/**
 * Numbered from 0, so the last is Saaja 499, the very one that the search below types out.
 */
const RECIPIENTS = 500;

/** In milliseconds, at 60 frames a second. */
const FRAME = 16;

/**
 * Has to be in place before the page loads, which is why it goes in as the prepare step of
 * openHome. Requests without that query pass through unchanged.
 */
const addRecipients = (page: Page) =>
  page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('getPaymentSuggestions')) return route.continue();
    const { data } = await (await route.fetch()).json();
    // The first real suggestion is the template: each copy keeps its other fields and gets an id
    // and a name of its own.
    const [model] = data.getPaymentSuggestions;
    const getPaymentSuggestions = Array.from({ length: RECIPIENTS }, (_, id) => ({
      ...model,
      id: String(id),
      beneficiaryName: `Saaja ${id}`,
    }));
    return route.fulfill({ json: { data: { getPaymentSuggestions } } });
  });

const pay = async (page: Page) => {
  await page.getByRole('tab', { name: 'Payments' }).click();
  await page.getByPlaceholder('New payment').click();
  await page.getByText('Saaja 19').waitFor();
  // An intercepted request is slower than a plain one.
  await page.unrouteAll();

  // The keys go to whatever has the focus, here the search field clicked above. Of the nine times
  // the fifth smallest counts.
  const searchKey = await timeKeys(page, 'Saaja 499');
  const toForm = await timePress(page, 'button', 'Saaja 499 EE', 'Available funds');
  // timePress pauses before its own press; this plain click needs the pause made by hand.
  await page.waitForTimeout(DOUBLE_TAP);
  await page.getByLabel('Description').click();
  const formKey = await timeKeys(page, ' for the tickets');
  const toConfirmation = await timePress(page, 'button', 'Pay', 'Add as pending');
  return { searchKey, toForm, formKey, toConfirmation };
};

export const measurePayment = async (sites: Sites): Promise<Row[]> => {
  const { searchKey, toForm, formKey, toConfirmation } = await mediansOfPages(
    () => openHome(sites, { prepare: addRecipients }),
    pay,
  );
  return [
    atMost(FRAME, { what: 'Payment: a key press among 500 recipients', ours: searchKey, unit: 'ms' }),
    atMost(SCREEN_LIMIT, { what: 'Payment: from a recipient to the form', ours: toForm, unit: 'ms' }),
    atMost(FRAME, { what: 'Payment: a key press in the form', ours: formKey, unit: 'ms' }),
    atMost(SCREEN_LIMIT, { what: 'Payment: from Pay to the confirmation', ours: toConfirmation, unit: 'ms' }),
  ];
};
