// How quick the built application is: figures from Chromium beside those of a bare page of the same framework.

import { gzipSync } from 'node:zlib';
import { type Browser, chromium, type Page } from 'playwright-core';
import { serve } from '../bank/serve.ts';
import { signIn } from '../e2e/phone.ts';
import { bundling } from '../scripts/bundling.ts';
import { ensureChromium } from '../scripts/chromium.ts';
import { must } from '../scripts/run.ts';
import { lateFrames, lateSwipeFrames, median, openPhone, timeFirstScreen, timePress } from './measure.ts';
import { measurePayment } from './payments.ts';

type Row = { what: string; ours: number; bare?: number; unit: string; isOverLimit?: boolean; limit?: string };

const timed = (what: string, ours: number, limit: number): Row => ({
  what,
  ours,
  unit: 'ms',
  limit: `${limit} ms`,
  isOverLimit: ours > limit,
});

const ROUNDS = 15;
const firstText = 'Skip intro';

const repeat = async (times: number, measure: () => Promise<number>) => {
  const figures: number[] = [];
  for (let round = 0; round < times; round++) figures.push(await measure());
  return median(figures);
};

/** The scripts that a new phone loads until its first screen shows, in kilobytes. */
const measureScripts = async (browser: Browser, address: string) => {
  const page = await openPhone(browser);
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response.body());
  });
  await page.goto(address);
  await page.getByText(firstText).waitFor();
  const bodies = await Promise.all(scripts);
  await page.context().close();
  const kilobytes = (size: (body: Buffer) => number) =>
    bodies.reduce((sum, body) => sum + size(body), 0) / 1000;
  return { raw: kilobytes((body) => body.length), zipped: kilobytes((body) => gzipSync(body).length) };
};

/** Both pages take turns, so that a busy machine slows them alike. */
const measureFirstScreens = async (address: string, bareAddress: string, stored?: object) => {
  const session = await browser.newBrowserCDPSession();
  const ours: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(await timeFirstScreen(session, address, stored));
    bare.push(await timeFirstScreen(session, bareAddress, stored));
  }
  return { ours: median(ours), bare: median(bare) };
};

const measureMemory = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
};

const switchTabs = async (page: Page) => {
  const there = await timePress(page, 'tab', 'Payments', 'Money request');
  await timePress(page, 'tab', 'Home', 'Last transactions');
  return there;
};

const openStatement = async (page: Page) => {
  const time = await timePress(page, 'button', 'Transactions', 'Reserved');
  await page.getByPlaceholder('Find').waitFor();
  return time;
};

/** From the last letter until the bank has answered and the rows are there. */
const timeSearch = async (page: Page, words: string, found: string) => {
  const answer = page.waitForResponse((response) => !!response.request().postData()?.includes(`"${words}"`));
  const start = performance.now();
  await page.getByPlaceholder('Find').fill(words);
  await answer;
  await page.getByText(found).locator('visible=true').first().waitFor();
  return performance.now() - start;
};

const executablePath = await ensureChromium();
await must('expo', ['export', '--platform', 'web', '--output-dir', '../../dist-bare'], {
  quiet: true,
  cwd: 'bench/bare',
  env: { ...bundling, EXPO_NO_TYPESCRIPT_SETUP: '1' },
});
const [bank, bareSite, browser] = await Promise.all([
  serve({ folder: 'dist', phoneDelay: 0 }),
  serve({ folder: 'dist-bare' }),
  chromium.launch({ executablePath, args: ['--no-sandbox'] }),
]);

const scripts = await measureScripts(browser, bank.address);
const first = await measureFirstScreens(bank.address, bareSite.address);
const returning = await measureFirstScreens(bank.address, bareSite.address, {
  tourHasShown: true,
  lastPerson: { name: 'Kadri Lepik', authenticationMethod: 'sid', personalCode: '48704152716' },
});

const barePage = await openPhone(browser);
await barePage.goto(bareSite.address);
const bareOpen = await timePress(barePage, 'button', 'Ready', 'Row 1');
const bareLate = await lateFrames(barePage);

const page = await openPhone(browser);
await page.goto(bank.address);
const signInStart = performance.now();
await signIn(page, '48704152716');
await page.getByText('Last transactions').waitFor();
const toHome = performance.now() - signInStart;

await switchTabs(page);
const tab = await repeat(ROUNDS, () => switchTabs(page));
const statement = await openStatement(page);
const search = await timeSearch(page, 'Kohvik', 'Kohvik Sinilind, Telliskivi 60a');
await timeSearch(page, 'a', 'Ruvo Kauplus Kalamaja, Tallinn');
const late = await lateFrames(page);
await page.keyboard.press('Escape');
await page.keyboard.press('Escape');

const payment = await measurePayment(browser, bank.address);

const memoryBefore = await measureMemory(page);
for (let round = 0; round < 60; round++) await switchTabs(page);
const memoryAfter = await measureMemory(page);

const cardsPage = await openPhone(browser);
await cardsPage.goto(bank.address);
await signIn(cardsPage, '48206130137');
await cardsPage.getByText('Last transactions').waitFor();
const cards = await timePress(cardsPage, 'tab', 'Cards', 'Valid thru');
const cardsLate = await lateSwipeFrames(cardsPage);

const rows: Row[] = [
  { what: 'Script before the first screen', ours: scripts.raw, unit: 'kB' },
  {
    what: 'The same, gzipped',
    ours: scripts.zipped,
    unit: 'kB',
    limit: '600 kB',
    isOverLimit: scripts.zipped > 600,
  },
  {
    what: 'First screen',
    ...first,
    unit: 'ms',
    limit: '1.5 × bare',
    isOverLimit: first.ours > first.bare * 1.5,
  },
  { what: 'First screen of a returning user', ...returning, unit: 'ms' },
  { what: 'From the tour through sign-in to home', ours: toHome, unit: 'ms' },
  { what: 'Tab switch', ours: tab, unit: 'ms', limit: '100 ms', isOverLimit: tab > 100 },
  { what: 'Statement: open', ours: statement, bare: bareOpen, unit: 'ms' },
  { what: 'Statement: search among 2,000 rows', ours: search, unit: 'ms' },
  {
    what: 'Statement: late frames while scrolling',
    ours: late,
    bare: bareLate,
    unit: '%',
    // What the bare page drops, too, is the machine's.
    limit: 'none',
    isOverLimit: late > bareLate,
  },
  { what: 'Cards: open with twelve', ours: cards, unit: 'ms', limit: '200 ms', isOverLimit: cards > 200 },
  {
    what: 'Cards: late frames while swiping',
    ours: cardsLate,
    unit: '%',
    limit: 'none',
    isOverLimit: cardsLate > bareLate,
  },
  timed('Payment: from a recipient to the form', payment.toForm, 200),
  timed('Payment: from Pay to the confirmation', payment.toConfirmation, 200),
  timed('Payment: a key press in the form', payment.formKey, 16),
  timed('Payment: a key press in a search among 500 recipients', payment.searchKey, 16),
  { what: 'Memory at home', ours: memoryBefore, unit: 'MB' },
  { what: 'Memory after 120 more screens', ours: memoryAfter, unit: 'MB' },
];

const figure = (value: number | undefined, unit: string) =>
  value === undefined ? '' : `${value.toFixed(value < 10 ? 1 : 0)} ${unit}`;
console.log('| What | Application | Bare page | Ratio | Limit |\n| --- | --- | --- | --- | --- |');
for (const { what, ours, bare, unit, limit = '', isOverLimit } of rows) {
  const ratio = bare ? (ours / bare).toFixed(1) : '';
  console.log(
    `| ${what} | ${figure(ours, unit)} | ${figure(bare, unit)} | ${ratio} | ${limit}${isOverLimit ? ' (broken)' : ''} |`,
  );
}

await browser.close();
bank.close();
bareSite.close();
process.exit(rows.some(({ isOverLimit }) => isOverLimit) ? 1 : 0);
