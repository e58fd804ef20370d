// Ways to time what a person sees in a page, on the page's own clock.
import type { Browser, Page } from 'playwright-core';
import { DOUBLE_TAP } from '../e2e/phone.ts';

export type Sites = { browser: Browser; address: string; bareAddress: string };

/** In milliseconds, from a tap to the screen's first content. */
export const SCREEN_LIMIT = 200;

export const viewport = { width: 375, height: 812 };

export const median = (figures: number[]) =>
  figures.toSorted((a, b) => a - b)[Math.floor(figures.length / 2)] ?? Number.NaN;

/** Repeats a measurement, and gives the median of each of its figures. */
export const medians = async <Name extends string>(
  measure: () => Promise<Record<Name, number>>,
  rounds = 5,
) => {
  const result = await measure();
  const all = [{ ...result }];
  while (all.length < rounds) all.push(await measure());
  for (const name in result) result[name] = median(all.map((figures) => figures[name]));
  return result;
};

/**
 * The same over pages that have been opened before the first of them is measured: all at once, so that they share
 * their waits.
 */
export const mediansOfPages = async <Name extends string>(
  open: () => Promise<Page>,
  measure: (page: Page) => Promise<Record<Name, number>>,
  rounds = 5,
) => {
  const pages = (await Promise.all(Array.from({ length: rounds }, open))).values();
  return medians(async () => {
    const { value: page } = pages.next();
    if (!page) throw new Error('There is a page for each round');
    const figures = await measure(page);
    await page.context().close();
    return figures;
  }, rounds);
};

/** The stored configuration of a daily user, who has turned down the offers that follow a sign-in. */
export const returningUser = {
  tourHasShown: true,
  lastPerson: { name: 'Kadri Lepik', authenticationMethod: 'sid', personalCode: '48704152716' },
  biometricsLoginOfferedCount: 2,
  addToWalletAdvertisementOfferedCount: 1,
};

/** A new phone each time: nothing is cached. */
export const openPhone = async (browser: Browser, stored?: object) => {
  const page = await (await browser.newContext({ viewport, locale: 'en-GB' })).newPage();
  if (stored) {
    await page.addInitScript((record) => {
      if (location.protocol === 'http:') localStorage['store:configuration-key'] ??= record;
    }, JSON.stringify(stored));
  }
  return page;
};

/** For `evaluate`: the last paint that brought something larger, once none has followed for 300 ms. */
export const lastPaint = `new Promise((resolve) => {
  let timer;
  new PerformanceObserver((list) => {
    const time = list.getEntries().at(-1).startTime;
    clearTimeout(timer);
    timer = setTimeout(() => resolve({ time, shown: document.body.innerText }), 300);
  }).observe({ type: 'largest-contentful-paint', buffered: true });
})`;

export const visibleText = (page: Page, text: string) => page.getByText(text).filter({ visible: true });

/** In milliseconds: a look at the balance before the first tap. */
const GLANCE = 1500;

type HomeOptions = { personalCode?: string; prepare?: (page: Page) => Promise<unknown> };

export const openHome = async ({ browser, address }: Sites, { prepare, ...person }: HomeOptions = {}) => {
  const lastPerson = { ...returningUser.lastPerson, ...person };
  const page = await openPhone(browser, { ...returningUser, lastPerson });
  await prepare?.(page);
  await page.goto(address);
  await page.getByRole('button', { name: 'Log in with Smart-ID' }).click();
  await page.getByText('Last transactions').waitFor();
  await page.waitForTimeout(GLANCE);
  return page;
};

/**
 * Milliseconds from a press until the frame that shows the text, and in which a press would reach the control: a loader
 * may still cover the screen. Playwright's own click would run scripts of its own in the page meanwhile, and on a slow
 * phone they take as long as many a screen.
 */
export const timePress = async (
  page: Page,
  role: 'button' | 'tab',
  name: string,
  text: string,
  { control = 'body', pause = DOUBLE_TAP } = {},
) => {
  await page.waitForTimeout(pause);
  const button = page.getByRole(role, { name }).last();
  await button.scrollIntoViewIfNeeded();
  const box = await button.boundingBox();
  if (!box) throw new Error(`"${name}" isn't on the screen`);
  await page.evaluate(
    ([wanted, selector]) => {
      const isInFront = (element: Element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      };
      const findShown = () => {
        const shown: Node[] = [];
        const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
        for (let node = texts.nextNode(); node; node = texts.nextNode()) {
          const isVisible = () =>
            node.parentElement?.checkVisibility({ opacityProperty: true, visibilityProperty: true });
          if (node.nodeValue?.includes(wanted) && isVisible()) shown.push(node);
        }
        return shown;
      };
      // The screen that is left may show the same text.
      const before = findShown();
      window.timeUntilShown = new Promise((resolve, reject) => {
        const onPress = () => {
          const start = performance.now();
          const look = () => {
            const time = performance.now() - start;
            const isShown = findShown().some((node) => !before.includes(node));
            if (isShown && [...document.querySelectorAll(selector)].some(isInFront)) resolve(time);
            else if (time > 10_000) reject(new Error(`"${wanted}" doesn't show`));
            else requestAnimationFrame(look);
          };
          requestAnimationFrame(look);
        };
        window.addEventListener('pointerup', onPress, { capture: true, once: true });
      });
    },
    [text, control] as const,
  );
  const time = page.evaluate(() => window.timeUntilShown);
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  return time;
};

/** The median milliseconds from a key press until the page has rendered and laid out its result. */
export const timeKeys = async (page: Page, text: string) => {
  const times: number[] = [];
  for (const key of text) {
    await page.evaluate(() => {
      window.shownAfter = undefined;
      const onKey = () => {
        const start = performance.now();
        const onInput = () => {
          // Reading a size forces the layout.
          document.body.getBoundingClientRect();
          window.shownAfter = performance.now() - start;
        };
        // React renders a key press synchronously, before the event has bubbled this far.
        window.addEventListener('input', onInput, { once: true });
      };
      window.addEventListener('keydown', onKey, { capture: true, once: true });
    });
    await page.keyboard.type(key);
    times.push(await page.evaluate(() => window.shownAfter ?? Number.POSITIVE_INFINITY));
  }
  return median(times);
};

/** Scrolls the tallest list for a second as a finger would. Gives the share of frames that came late. */
export const lateScrollFrames = (page: Page) =>
  page.evaluate(async () => {
    const lists = [...document.querySelectorAll('div')].filter(
      ({ scrollHeight, clientHeight }) => clientHeight > 300 && scrollHeight > clientHeight * 2,
    );
    const list = lists.sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
    if (!list) throw new Error('There is no list to scroll');
    const frame = () => new Promise<number>(requestAnimationFrame);
    const gaps: number[] = [];
    let last = await frame();
    for (const end = last + 1000; last < end; ) {
      list.scrollTop += 40;
      const now = await frame();
      gaps.push(now - last);
      last = now;
    }
    return (100 * gaps.filter((gap) => gap > 25).length) / gaps.length;
  });

/** Swipes through the cards, resting on each. Gives the share of frames that came late. */
export const lateSwipeFrames = (page: Page) =>
  page.getByTestId('cards-carousel').evaluate(async (row) => {
    const frame = () => new Promise<number>(requestAnimationFrame);
    const gaps: number[] = [];
    let last = await frame();
    for (let count = 0; count < 3 * 40; count++) {
      if (count % 40 === 0) row.scrollBy({ left: row.clientWidth * 0.8, behavior: 'smooth' });
      const now = await frame();
      gaps.push(now - last);
      last = now;
    }
    return (100 * gaps.filter((gap) => gap > 25).length) / gaps.length;
  });

declare global {
  interface Window {
    shownAfter?: number;
    timeUntilShown: Promise<number>;
  }
}
