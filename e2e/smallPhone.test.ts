// On a small phone, what a press costs and what ends by it stand above the button as the last screen opens.
import { expect, test } from 'vitest';
import { isInView } from './inView';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

const SMALL = { width: 320, height: 640 };

test('on a small phone, whoever pays reads what it costs them', async () => {
  const { page, press, type } = await openApp(SMALL);
  const isSeen = (text: string | RegExp) => expect.poll(() => isInView(page.getByText(text))).toBe(true);

  await press('Payment');
  await press(/^Marko Kivisild/);
  await type('Amount', '45,17');
  await press(page.getByTestId('currency-dropdown-btn'));
  await press(/USD/);
  await press('Pay');
  await press('Don’t change account');
  await isSeen(/^41,47\sEUR$/);
  await press('Cancel');
  await press('Yes');

  await press('Cards');
  await page.getByTestId('cards-carousel').hover();
  await page.mouse.wheel(600, 0);
  await press(/^Available/);
  await press('From card to account');
  await type('Amount', '120,17');
  await press('Pay');
  await isSeen(/^1,20\sEUR$/);
});

test('on a small phone, whoever replaces a card reads the fee, and nothing moves under their eyes', async () => {
  const { page, press } = await openApp(SMALL);
  await press('Cards');
  await press(/^Debit card/);
  await press('Request a new card');
  await press('Plastic card');
  await press('Request card');
  await press('Next');
  await press('Next');
  await press('No');
  const user = page.getByRole('dialog').getByText('Card user', { exact: true });
  const before = await user.boundingBox();
  await press('Reason for replacement of card?');
  await press('Card lost or stolen');
  await expect.poll(() => isInView(page.getByText(/^Card issuance fee 5,00/).last())).toBe(true);
  expect(await user.boundingBox()).toEqual(before);
});

test('an arrow shows that a dialog goes on, until its end', async () => {
  const { page, press, type } = await openApp(SMALL);
  await press('Profile and settings');
  await press('Limits and rights');
  await press(/Triinu Lepik/);
  await press('Modify');
  await press('Account limits and usage rights');
  await type('Monthly limit', '900');
  await press('Next');
  const dialog = page.getByRole('dialog');
  const arrow = dialog.locator('svg');
  await expect.poll(() => arrow.count()).toBe(1);
  await dialog
    .getByText(/^Kadri Lepik/)
    .first()
    .hover();
  await page.mouse.wheel(0, 2000);
  await expect.poll(() => arrow.count()).toBe(0);
  await expect.poll(() => isInView(dialog.getByRole('link'))).toBe(true);
});
