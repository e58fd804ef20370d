// A phone in Chromium, in front of a demonstration bank of its own.
import axe from 'axe-core';
import { chromium, type Page } from 'playwright-core';
import { serve } from '../bank/serve.ts';

type Options = {
  /** Where the application was built to. */
  folder?: string;
};

/** Otherwise the wallet offer opens over the home screen a second after the sign-in, in the middle of a journey. */
export const skipWalletOffer = (page: Page) =>
  page.addInitScript(() => {
    if (window !== window.top || !location.protocol.startsWith('http')) return;
    localStorage['store:configuration-key'] ??= JSON.stringify({ addToWalletAdvertisementOfferedCount: 1 });
  });

export const startPhone = async ({ folder = 'dist' }: Options = {}) => {
  const [{ bank, address, close }, browser] = await Promise.all([
    // The person behind the phone confirms without much thought.
    serve({ folder, phoneDelay: 500 }),
    chromium.launch({ executablePath: process.env.CHROMIUM, args: ['--no-sandbox'] }),
  ]);
  return {
    bank,
    address,
    /** Opens the application as on a phone that has never seen it. */
    open: async ({ path = '/', width = 375, height = 812 } = {}) => {
      // The application is as light or dark as the browser.
      const localStorage = [{ name: 'store:AUTOMATIC_THEME_SELECTED', value: 'true' }];
      const page = await browser.newPage({
        viewport: { width, height },
        locale: 'en-GB',
        storageState: { cookies: [], origins: [{ origin: address, localStorage }] },
      });
      await skipWalletOffer(page);
      await page.goto(address + path);
      return page;
    },
    /** Lets something happen to a person from outside, as the demonstration page does. */
    happen: (event: string, personalCode: string) =>
      fetch(`${address}/demo/events/${event}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ personalCode }),
      }),
    stop: async () => {
      await browser.close();
      close();
    },
  };
};

/** In milliseconds: a second click in the same place is dropped as a double tap if it comes sooner. */
export const DOUBLE_TAP = 400;

/** Signs in with Smart-ID on a new phone, and turns down what it offers. */
export const signIn = async (page: Page, personalCode: string, { opensLink = false } = {}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  await page.addLocatorHandler(page.getByText('The mobile app has been updated.'), () =>
    page.keyboard.press('Escape'),
  );
  await page.addLocatorHandler(page.getByText('You can now use Google Pay!'), () =>
    page.keyboard.press('Escape'),
  );
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await page.getByLabel('Personal code or username').fill(personalCode);
  await press('Log in');
  // The offer waits until the link's screen has closed.
  if (opensLink) return;
  await press(/^(No thanks|Not now)$/);
  await page.getByRole('button', { name: 'Profile and settings' }).waitFor();
  await page.waitForTimeout(DOUBLE_TAP);
};

const tags = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** Waits until everything that moves towards a place has arrived there. */
const settle = (page: Page) =>
  page.evaluate(async () => {
    await new Promise(requestAnimationFrame);
    const movements = document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
    await Promise.allSettled(movements.map(({ finished }) => finished));
  });

const findBarriersIn = async (page: Page, colorScheme: 'light' | 'dark') => {
  await page.emulateMedia({ colorScheme });
  await settle(page);
  const { violations } = await page.evaluate(
    (values) => window.axe.run({ runOnly: { type: 'tag', values } }),
    tags,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html }) => `${id} (${colorScheme}): ${html.slice(0, 200)}`),
  );
};

/** What keeps people from using the page in either theme: one line for each fault, none on a sound page. */
export const findBarriers = async (page: Page) => {
  if (await page.evaluate(() => !('axe' in window))) await page.evaluate(axe.source);
  return [...(await findBarriersIn(page, 'light')), ...(await findBarriersIn(page, 'dark'))];
};

declare global {
  interface Window {
    axe: typeof axe;
  }
}
