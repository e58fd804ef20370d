// The same application on a slow phone: the browser's processor runs at a sixth of its speed.
import type { Browser, Page } from 'playwright-core';
import {
  lastPaint,
  median,
  mediansOfPages,
  openHome,
  openPhone,
  returningUser,
  type Sites,
  timePress,
} from './measure.ts';
import { openTab, tabs } from './screens.ts';
import { atMost, type Row, timesBare } from './table.ts';

const SLOWDOWN = 6;
const ROUNDS = 11;

/** In milliseconds, from a tap to the screen's first content. */
const FIRST_OPENING = 450;
const OPENED_BEFORE = 130;
const LOG_IN = 1500;

/** In milliseconds: how long somebody looks at a screen before they press something. */
export const READING = 3000;

/** In milliseconds. */
const SETTLING = 1000;

export const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
};

/** A window that has yet to open the page. With `stored`, after an earlier visit. */
const openWindow = async (browser: Browser, address: string, stored?: object) => {
  const before = await openPhone(browser, stored);
  if (stored) await before.goto(address, { waitUntil: 'networkidle' });
  const page = await before.context().newPage();
  // An earlier visit goes on working for as long as it is open, and a window that has just opened is busy with itself.
  await before.close();
  await page.waitForTimeout(SETTLING);
  return page;
};

/** Milliseconds from the navigation to the paint of the first screen. */
const timeFirstScreen = async (page: Page, address: string, text: string) => {
  await slowDown(page);
  await page.goto(address);
  await page.getByText(text).waitFor();
  const { time } = await page.evaluate<{ time: number }>(lastPaint);
  await page.context().close();
  return time;
};

/** Takes turns with a bare page, so that a busy machine slows both alike. */
const compareWithBare = async ({ browser, address, bareAddress }: Sites, text: string, stored?: object) => {
  const openPair = () =>
    Promise.all([openWindow(browser, address, stored), openWindow(browser, bareAddress, stored)]);
  const ours: number[] = [];
  const bare: number[] = [];
  for (const [page, barePage] of await Promise.all(Array.from({ length: ROUNDS }, openPair))) {
    ours.push(await timeFirstScreen(page, address, text));
    bare.push(await timeFirstScreen(barePage, bareAddress, 'Ready'));
  }
  return { ours: median(ours), bare: median(bare), unit: 'ms' } as const;
};

const openLogIn = async ({ browser, address }: Sites) => {
  const page = await openPhone(browser, returningUser);
  await slowDown(page);
  await page.goto(address);
  await page.getByText('Dear Kadri').waitFor();
  await page.waitForTimeout(READING);
  return page;
};

const openSlowHome = async (sites: Sites) => {
  const page = await openHome(sites, { prepare: slowDown });
  await page.waitForTimeout(READING);
  return page;
};

const timeScreens = async (page: Page) => {
  const payments = await openTab(page, 'Payments');
  const loans = await openTab(page, 'Loans');
  const again = [await openTab(page, 'Payments'), await openTab(page, 'Loans'), await openTab(page, 'Home')];
  const statement = await timePress(page, 'button', 'Transactions', tabs.Home);
  return { payments, loans, statement, again: Math.max(...again) };
};

export const measureSlowPhone = async (sites: Sites): Promise<Row[]> => {
  const row = (limit: number, what: string, ours: number) =>
    atMost(limit, { what: `Slow phone: ${what}`, ours, unit: 'ms' });
  const newUser = await compareWithBare(sites, 'Skip intro');
  const returning = await compareWithBare(sites, 'Dear Kadri', returningUser);
  const { logIn } = await mediansOfPages(
    () => openLogIn(sites),
    async (page) => ({
      logIn: await timePress(page, 'button', 'Log in with Smart-ID', tabs.Home, { control: '[role="tab"]' }),
    }),
  );
  const { payments, loans, statement, again } = await mediansOfPages(() => openSlowHome(sites), timeScreens);
  return [
    timesBare(1.4, { what: 'Slow phone: first screen', ...newUser }),
    timesBare(1.5, { what: 'Slow phone: first screen of a returning user', ...returning }),
    row(LOG_IN, 'from "Log in" to a usable home', logIn),
    row(FIRST_OPENING, 'first opening of Payments', payments),
    row(FIRST_OPENING, 'first opening of Loans', loans),
    row(FIRST_OPENING, 'first opening of a statement', statement),
    row(OPENED_BEFORE, 'a tab opened before, the slowest of three', again),
  ];
};
