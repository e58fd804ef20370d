// At 200 %, a phone's page has half its width and half its height.
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { isInView } from './inView';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

const ZOOMED = { width: 188, height: 406 };

/** The words that go on in the next line, but for a tab's, which may be shortened. */
const findBrokenWords = (page: Page) =>
  page.evaluate(() => {
    const broken: string[] = [];
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const { currentNode: node } = texts;
      if (!node.parentElement?.checkVisibility() || node.parentElement.closest('[inert], [role="tablist"]'))
        continue;
      for (const { 0: word, index } of (node.textContent ?? '').matchAll(/\p{L}+/gu)) {
        const range = document.createRange();
        range.setStart(node, index);
        range.setEnd(node, index + word.length);
        if (range.getClientRects().length > 1) broken.push(word);
      }
    }
    return broken;
  });

test('whoever zooms reads the amount before they confirm it, what a deposit’s end costs, and their payments', async () => {
  const { page, press, type } = await openApp(ZOOMED);
  /** Turns the wheel until the eye finds the text. */
  const scrollTo = (text: Locator) =>
    expect
      .poll(async () => {
        await page.mouse.move(ZOOMED.width / 2, ZOOMED.height / 2);
        await page.mouse.wheel(0, 30);
        return isInView(text);
      })
      .toBe(true);

  await press('Payment');
  await press(/^Marko Kivisild/);
  await type('Amount', '45');
  await press('Pay');
  await expect.poll(() => isInView(page.getByText('45,00', { exact: true }))).toBe(true);
  await press('Add as pending');
  await scrollTo(page.getByRole('heading', { name: 'E-⁠invoices' }));

  await press('Saving');
  await press(/^Uus köök/);
  await press('Terminating the agreement');
  await scrollTo(page.getByText(/The interest that has not been paid out by then is lost/));
});

test('whoever zooms gets to each way to sign in, their profile and the whole PIN', async () => {
  const { page, press, see, type, person } = await openApp({ ...ZOOMED, as: 'Rein', signedOut: true });
  await press('Skip intro');
  await see('Smart-ID');
  for (const control of [
    page.getByRole('button', { name: /^EN,/ }),
    page.getByRole('button', { name: 'Log in with Smart-ID' }),
    page.getByRole('button', { name: 'Log in with Mobile-ID' }),
    page.getByRole('link', { name: 'Become a client' }),
    page.getByRole('link', { name: 'Privacy policy' }),
  ])
    await expect.poll(() => isInView(control), { message: String(control) }).toBe(true);

  await press('Log in with Smart-ID');
  await type('Personal code or username', person.personalCode);
  await press('Log in');
  await press('No thanks');
  await press('Rein Kaasik');
  await press('Kaasik ja Pojad OÜ');
  await press('Profile and settings');
  await press('Change role Kaasik ja Pojad OÜ');
  await press('Rein Kaasik');

  await press('Cards');
  await press('PIN');
  await press('Yes');
  const pin = page.getByTestId('card-pin-code').filter({ hasText: /^\d+$/ });
  await pin.waitFor();
  const isCut = pin.evaluate((digits) => digits.scrollWidth > Number(digits.parentElement?.clientWidth));
  expect(await isCut).toBe(false);
});

test.each([ZOOMED, { width: 240, height: 427 }])(
  'at $width by $height points, the intro can be read, and whoever comes back can choose the language',
  async (size) => {
    const { page, press, type, person } = await openApp({ ...size, signedOut: true });
    const pages = page.getByRole('group', { name: 'Ruvo Pank', exact: true });
    const isWhole = async (text: Locator) => {
      const [inner, outer] = [await text.boundingBox(), await pages.boundingBox()];
      return (
        inner !== null &&
        outer !== null &&
        inner.x >= outer.x &&
        inner.x + inner.width <= outer.x + outer.width &&
        inner.y + inner.height <= outer.y + outer.height
      );
    };
    for (const sentence of [/^Payments are/, /^Free cash/, /^The bank card/, /^The bankcard/]) {
      await expect.poll(() => isWhole(page.getByText(sentence)), { message: String(sentence) }).toBe(true);
      await press(page.getByTestId('next-btn'));
    }
    // One more page may follow. The intro has been seen.
    await page.reload();
    await press('Log in with Smart-ID');
    await type('Personal code or username', person.personalCode);
    await press('Log in');
    await press('No thanks');
    await page.getByRole('button', { name: 'Profile and settings' }).waitFor();
    await page.reload();
    await page.getByTestId('previous-login-method-screen').waitFor();
    await expect.poll(() => isInView(page.getByRole('button', { name: /^EN,/ }))).toBe(true);
  },
);

test('for whoever zooms, words stay whole, and nothing is cut off', async () => {
  const { page, press, see } = await openApp(ZOOMED);
  await expect.poll(() => isInView(page.getByRole('button', { name: /^Linked cards/ }))).toBe(true);

  await press('Loans');
  await see('Financial lease');
  expect(await findBrokenWords(page)).toEqual([]);

  await press('Saving');
  await see('2,50%');
  const rate = await page.getByText('2,50%', { exact: true }).boundingBox();
  expect(rate && rate.x + rate.width).toBeLessThan(ZOOMED.width);
  expect(await findBrokenWords(page)).toEqual([]);

  await press('Cards');
  const tile = page.getByRole('button', { name: 'Operations', exact: true });
  const isCut = (element: Element) => element.scrollWidth > element.clientWidth;
  expect(await tile.evaluate(isCut)).toBe(false);
  await press('Settings');
  await press('Debit card limits');
  const limit = page.getByLabel('Daily payment limit', { exact: true });
  await limit.waitFor();
  expect(await findBrokenWords(page)).toEqual([]);
  expect(await limit.evaluate(isCut)).toBe(false);
  await press('Back');
  await press('Back');

  const order = page.getByText('Request new card', { exact: true });
  await expect
    .poll(async () => {
      await page.getByTestId('cards-carousel').hover();
      await page.mouse.wheel(100, 0);
      return order.isVisible();
    })
    .toBe(true);
  expect(await findBrokenWords(page)).toEqual([]);
});

test('in half a split screen, a sheet’s last button can be scrolled above those of the phone', async () => {
  const PHONE_BUTTONS = 48;
  const { page, press, see } = await openApp({ height: 470 });
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: PHONE_BUTTONS } });
  await press('Payment');
  await press(/^Grant access to contacts/);
  await see('Access to contacts denied');
  const grant = page.getByRole('button', { name: 'Grant access to contacts', exact: true }).last();
  await page.mouse.move(180, 400);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 100);
      return grant.evaluate((button) => innerHeight - button.getBoundingClientRect().bottom);
    })
    .toBeGreaterThanOrEqual(PHONE_BUTTONS);
});
