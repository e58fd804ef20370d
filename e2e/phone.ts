// A phone in Chromium, in front of a demonstration bank of its own.
import axe from 'axe-core';
import { chromium, type Page } from 'playwright-core';
import { serve } from '../bank/serve.ts';

type Options = {
  /** Where the application was built to. */
  folder?: string;
};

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
      const page = await browser.newPage({ viewport: { width, height }, locale: 'en-GB' });
      await page.goto(address + path);
      return page;
    },
    stop: async () => {
      await browser.close();
      close();
    },
  };
};

/** Signs in with Smart-ID on a new phone, and turns down what it offers. */
export const signIn = async (page: Page, personalCode: string) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await page.getByLabel('Personal code or username').fill(personalCode);
  await press('Log in');
  await press('Close');
  await press('No thanks');
  await page.getByRole('button', { name: 'Profile and settings' }).waitFor();
};

const tags = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** Waits until everything that moves towards a place has arrived there. */
const settle = (page: Page) =>
  page.evaluate(async () => {
    const movements = document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
    await Promise.allSettled(movements.map(({ finished }) => finished));
  });

/** What keeps people from using the page: one line for each fault, none on a sound page. */
export const findBarriers = async (page: Page) => {
  await settle(page);
  if (await page.evaluate(() => !('axe' in window))) await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (values) => window.axe.run({ runOnly: { type: 'tag', values } }),
    tags,
  );
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`));
};

declare global {
  interface Window {
    axe: typeof axe;
  }
}
