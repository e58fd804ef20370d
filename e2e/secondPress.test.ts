// Somebody presses again in the same place, as nothing seems to happen. What has opened there meanwhile stays as it is.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

/** In milliseconds. */
const IMPATIENCE = 800;

test('a second press does not pay, end, close or break off what nobody has read', async () => {
  const { page, press, see, type, phoneAnswers } = await openApp({ as: 'Kadri' });
  const sent: string[] = [];
  page.on('request', (request) => sent.push(...(request.postData()?.match(/(?<=mutation )\w+/) ?? [])));

  /** Presses where the two buttons overlap: on the right, and so far below the top of the first one. */
  const pressTwice = async (name: string, opened: string, below = 8) => {
    const button = page.getByRole('button', { name, exact: true });
    await see(name);
    // A dialog may still be sliding out.
    await page.waitForTimeout(IMPATIENCE);
    await button.scrollIntoViewIfNeeded();
    const { x = 0, y = 0, width = 0 } = (await button.boundingBox()) ?? {};
    const pressHere = () => page.mouse.click(x + width * 0.75, y + below);
    await pressHere();
    await page.waitForTimeout(IMPATIENCE);
    await see(opened);
    await pressHere();
    await page.waitForTimeout(IMPATIENCE);
    await see(opened);
  };

  await press('Payments');
  await press(/Kihelkonna Vesi OÜ/);
  await pressTwice('Invoice already paid', 'Yes');
  await press('No');
  await pressTwice('Pay', 'Pay now');
  expect(sent).toEqual(['initiatePayment']);
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');

  await press(page.getByTestId('standing-orders-tab'));
  await press(/Annetus/);
  await pressTwice('Cancel this agreement', 'Yes');
  await press('No');
  await press('Back');

  await press('Cards');
  await press(/^Block\s*$/);
  await press(/You can reopen the card/);
  await pressTwice('Confirm', 'Close permanently');

  phoneAnswers('silence');
  await press('Payments');
  await type(page.getByRole('searchbox'), 'Marko');
  await press(/Marko Kivisild/);
  await type('Amount', '47');
  await type('Description', 'Kohv');
  await pressTwice('Pay', 'Add as pending');
  await press('Cancel');
  await pressTwice('No', 'Confirm');
  await pressTwice('Confirm', 'Cancel', 30);
  await see(/enter PIN2/);
  expect(sent).toEqual(['initiatePayment', 'blockCard', 'initiatePayment', 'signPayment']);
});
