// The tabs, the statement, the card carousel, and the memory that they leave behind.
import type { Page } from 'playwright-core';
import {
  lateScrollFrames,
  lateSwipeFrames,
  medians,
  mediansOfPages,
  openHome,
  openPhone,
  SCREEN_LIMIT,
  type Sites,
  timePress,
  visibleText,
} from './measure.ts';
import { atMost, type Row } from './table.ts';

const TWELVE_CARDS = '48206130137';

/** Each tab with a text that shows only once its data has arrived. */
export const tabs = {
  Payments: 'Muusikakool Noot',
  Cards: 'Valid thru',
  Loans: 'KL-190442',
  Saving: 'Deposits total',
  Home: 'Marko Kivisild',
};

/**
 * A pause left undefined falls back to the DOUBLE_TAP default in timePress.
 */
export const openTab = (page: Page, name: keyof typeof tabs, pause?: number) =>
  timePress(page, 'tab', name, tabs[name], { pause });

/**
 * The awaits run in the order written, one tab after the other. Home comes last, as the visit
 * starts there: each press then leads to another tab, also when the round is repeated.
 */
const visitTabs = async (page: Page, pause?: number) => ({
  payments: await openTab(page, 'Payments', pause),
  cards: await openTab(page, 'Cards', pause),
  loans: await openTab(page, 'Loans', pause),
  saving: await openTab(page, 'Saving', pause),
  home: await openTab(page, 'Home', pause),
});

/** In milliseconds: somebody who knows where the next tab is needn't look for it. */
const HURRIED = 100;

/** From the last letter until the bank has responded and the rows show. It includes the search's debounce. */
const timeSearch = async (page: Page, words: string, found: string) => {
  // Listening starts before the typing, or a quick response could be missed. The quotes make the
  // words match only as a whole string in the request's body; a lone letter without them would be
  // found in nearly any.
  const response = page.waitForResponse((it) => !!it.request().postData()?.includes(`"${words}"`));
  const start = performance.now();
  await page.getByPlaceholder('Find').fill(words);
  await response;
  await visibleText(page, found).first().waitFor();
  return performance.now() - start;
};

/**
 * Garbage is collected first, so the figure holds what is still referenced. A megabyte is a
 * million bytes here.
 */
const heapMegabytes = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
};

const screen = (what: string, ours: number) => atMost(SCREEN_LIMIT, { what, ours, unit: 'ms' });

export const measureTabs = async (sites: Sites): Promise<Row[]> => {
  // Every round gets a page of its own, since a tab opens for the first time only once per page.
  const first = await mediansOfPages(
    () => openHome(sites),
    async (page) => ({
      ...(await visitTabs(page)),
      settings: await timePress(page, 'button', 'Profile and settings', 'Log out'),
    }),
  );

  const page = await openHome(sites);
  // An untimed round opens every tab first, so that the memory before and after differs by the
  // repeated switches and not by first openings.
  await visitTabs(page);
  const before = await heapMegabytes(page);
  // Twelve rounds of five tabs make the 60 switches named in the row below. Each tab gets the
  // median of its twelve times, and the slowest of those medians is reported.
  const again = await medians(() => visitTabs(page, HURRIED), 12);
  const after = await heapMegabytes(page);
  await page.context().close();

  return [
    screen('First opening: Payments', first.payments),
    screen('First opening: Cards', first.cards),
    screen('First opening: Loans', first.loans),
    screen('First opening: Saving', first.saving),
    screen('First opening: settings', first.settings),
    atMost(100, {
      what: 'Tab switch, the slowest of five',
      ours: Math.max(...Object.values(again)),
      unit: 'ms',
    }),
    { what: 'Memory with every tab opened', ours: before, unit: 'MB' },
    { what: 'Memory after 60 more tab switches', ours: after, unit: 'MB' },
  ];
};

export const measureLists = async (sites: Sites): Promise<Row[]> => {
  const openBare = async () => {
    const page = await openPhone(sites.browser);
    await page.goto(sites.bareAddress);
    return page;
  };
  const bare = await mediansOfPages(openBare, async (page) => ({
    open: await timePress(page, 'button', 'Ready', 'Row 1'),
    late: await lateScrollFrames(page),
  }));

  const statement = await mediansOfPages(
    () => openHome(sites),
    async (page) => {
      // Home shows this name too; timePress counts only text that wasn't there before the press.
      const open = await timePress(page, 'button', 'Transactions', 'Marko Kivisild');
      const search = await timeSearch(page, 'Kohvik', 'Kohvik Sinilind, Telliskivi 60a');
      // The broad search is there to fill the list again for the scrolling, which needs one over
      // twice the height of its box. Its own time is dropped.
      await timeSearch(page, 'a', 'Ruvo Kauplus Kalamaja, Tallinn');
      return { open, search, late: await lateScrollFrames(page) };
    },
  );

  const cards = await mediansOfPages(
    () => openHome(sites, { personalCode: TWELVE_CARDS }),
    async (page) => ({ open: await openTab(page, 'Cards'), late: await lateSwipeFrames(page) }),
  );

  // Frames that the bare page's list drops too are the machine's.
  const frames = (what: string, ours: number): Row => ({
    what,
    ours,
    bare: bare.late,
    unit: '%',
    limit: { text: 'none', max: bare.late },
  });
  return [
    { ...screen('Statement: first opening', statement.open), bare: bare.open },
    { what: 'Statement: search among 2,000 rows', ours: statement.search, unit: 'ms' },
    frames('Statement: late frames while scrolling', statement.late),
    screen('Twelve cards: first opening', cards.open),
    frames('Twelve cards: late frames while swiping', cards.late),
  ];
};
