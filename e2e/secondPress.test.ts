// Somebody presses again in the same place, as nothing seems to happen. What has opened there meanwhile stays as it is.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

/** In milliseconds. */
const IMPATIENCE = 800;
/** Any button is pale under the finger. */
const RELEASE = 200;

/** Of the button in this place. The transparent one only pales its text. */
const isPale = ({ x, y }: { x: number; y: number }) => {
  const button = document.elementFromPoint(x, y)?.closest('button');
  return [button, ...(button?.children ?? [])].some(
    (part) => part && Number(getComputedStyle(part).opacity) < 1,
  );
};

const openImpatiently = async (as: string) => {
  const app = await openApp({ as });
  const { page, see } = app;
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
    const place = { x: x + width * 0.75, y: y + below };
    const pressHere = () => page.mouse.click(place.x, place.y);
    await pressHere();
    await page.waitForTimeout(IMPATIENCE);
    await see(opened);
    await pressHere();
    await page.waitForTimeout(RELEASE);
    expect(await page.evaluate(isPale, place)).toBe(true);
    await page.waitForTimeout(IMPATIENCE);
    await see(opened);
    await expect.poll(() => page.evaluate(isPale, place)).toBe(false);
  };

  return { ...app, sent, pressTwice };
};

test('a second press does not pay, end, close or break off what nobody has read', async () => {
  const { page, press, see, type, phoneAnswers, sent, pressTwice } = await openImpatiently('Kadri');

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

test('a second press does not order a card whose summary nobody has read', async () => {
  const { press, sent, pressTwice } = await openImpatiently('Laura');
  await press('Cards');
  await press('Request');
  await press('Request card');
  await pressTwice('Next', 'Request card');

  await press('Back');
  await press('Back');
  await press('Plastic card');
  await press('Request card');
  await press('Next');
  await press('Next');
  await pressTwice('No', 'Request card', 42);
  expect(sent).toEqual([]);
});

test('a mistyped promotional code is corrected at once, and a second press does not go on without it', async () => {
  const { page, press, see, type, pressTwice } = await openImpatiently('Kadri');
  await press('Saving');
  await press('Compare deposits');
  await press('Open: Term deposit');
  await press('I have a promotional code');
  await type('Promotional code', 'KEVAT');
  await press('Continue');
  await see('This code does not exist.');
  const { x = 0, y = 0 } = (await page.getByLabel('Promotional code').boundingBox()) ?? {};
  await page.mouse.click(x + 20, y + 10);
  for (const key of ['End', 'Backspace', 'D']) await page.keyboard.press(key);
  await press('Continue');
  await press('Remove');
  await type('Promotional code', 'KEVAT');
  await pressTwice('Continue', 'This code does not exist.');
  await press('Continue');
  await press('Automatic extension');
});
