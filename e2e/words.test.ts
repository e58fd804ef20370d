// On the narrowest phone no word, amount or account number of the main screens is broken between two lines.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

const NARROWEST = 320;

/** Runs in the page. A long compound may break at its hyphen, but not "e-invoice" or "Smart-ID". */
const findBroken = () => {
  const units =
    /[A-Z]{2}\d\d(?:\s?\w{4}){3,}(?:\s?\w{1,3})?|\d[\d\s]*,\d\d(?:\s[A-Z]{3})?|[\p{L}\d]{4,}-(?=\p{L}{4})|\S+/gu;
  const range = document.createRange();
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const broken: string[] = [];
  for (let node = texts.nextNode(); node; node = texts.nextNode()) {
    if (!node.parentElement?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    for (const { 0: unit, index } of (node.nodeValue ?? '').matchAll(units)) {
      range.setStart(node, index);
      range.setEnd(node, index + unit.length);
      const lines = [...range.getClientRects()]
        .filter(({ width }) => width > 0)
        .map(({ top }) => Math.round(top));
      if (new Set(lines).size > 1) broken.push(`${unit} in "${node.nodeValue}"`);
    }
  }
  return broken;
};

const tabs = ['home', 'payments', 'cards', 'loans', 'saving'];

test.each(['Kadri', 'Tiit'])(
  '%s reads whole words on the narrowest phone, in three languages',
  async (as) => {
    const { page, press } = await openApp({ as, width: NARROWEST });
    const broken: string[] = [];
    for (const language of ['en', 'et', 'ru']) {
      await page.evaluate((code) => {
        localStorage.setItem('store:lang', JSON.stringify(code));
        const configuration = JSON.parse(localStorage.getItem('store:configuration-key') ?? '{}');
        // Otherwise the offer opens again after each of the first sign-ins.
        const changed = { ...configuration, biometricsLoginOfferedCount: 2 };
        localStorage.setItem('store:configuration-key', JSON.stringify(changed));
      }, language);
      await page.reload();
      await press(/Smart-ID/);
      for (const tab of tabs) {
        await press(page.locator(`[role="tab"][data-testid="${tab}-tab"]`));
        // The tab's data has arrived, and its fonts.
        await page.waitForLoadState('networkidle');
        broken.push(...(await page.evaluate(findBroken)).map((found) => `${language}, ${tab}: ${found}`));
      }
    }
    expect(broken).toEqual([]);
  },
);
