// The same application on a slow phone: the browser's processor runs at a sixth of its speed.
import type { Page } from 'playwright-core';
import { mediansOfPages, openHome, openPhone, returningUser, type Sites, timePress } from './measure.ts';
import { openTab, tabs } from './screens.ts';
import { timeFirstScreens } from './start.ts';
import { atMost, type Row, timesBare } from './table.ts';

const SLOWDOWN = 6;

/** In milliseconds, from a tap to the screen's first content. */
const FIRST_OPENING = 450;
/**
 * Held against the slowest of three presses, so all three have to keep within it.
 */
const OPENED_BEFORE = 130;
const LOG_IN = 1500;

/** In milliseconds: how long somebody looks at a screen before they press something. */
export const READING = 3000;

/**
 * Callers run it before the page loads, so the start and the sign-in are slowed as well.
 */
export const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
};

/**
 * The pause gives work that goes on after the greeting time to finish, so that it isn't counted in
 * the press.
 */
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

/**
 * The order matters. The first two presses are first openings; the three after them return to tabs
 * already opened, Home by the sign-in itself. Ending on Home also puts the Transactions button
 * back on the screen for the statement.
 */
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
  // Awaited before the other pages are opened, as they would compete for the processor and
  // lengthen the times.
  const { newUser, returning } = await timeFirstScreens(sites, SLOWDOWN);
  // With the tabs as the control, the clock runs on until a press would reach one of them: the
  // name may show while a loader still covers them.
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
