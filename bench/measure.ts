// Ways to time what a person sees in a page, on the page's own clock.
import type { Browser, Page } from 'playwright-core';

export const median = (figures: number[]) => {
  const sorted = [...figures].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? 0;
};

const viewport = { width: 375, height: 812 };

/** A new phone each time: nothing is cached. */
export const openPhone = async (browser: Browser) =>
  (await browser.newContext({ viewport, locale: 'en-GB' })).newPage();

/** Milliseconds from the start of a navigation until the text is on the screen. */
export const timeFirstScreen = async (browser: Browser, address: string, text: string) => {
  const page = await openPhone(browser);
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.body?.textContent?.includes(wanted)) window.shownAt = performance.now();
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }, text);
  await page.goto(address);
  await page.waitForFunction(() => window.shownAt !== undefined);
  const time = await page.evaluate(() => window.shownAt ?? 0);
  await page.context().close();
  return time;
};

/** Milliseconds from a press until the frame that shows the text. */
export const timePress = async (page: Page, role: 'button' | 'tab', name: string, text: string) => {
  await page.evaluate((wanted) => {
    const isShown = () =>
      [...document.querySelectorAll('body *')].some(
        (element) =>
          element.childElementCount === 0 &&
          element.textContent?.includes(wanted) &&
          element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
      );
    window.shownAfter = undefined;
    const onPress = () => {
      const start = performance.now();
      const look = () => {
        if (isShown()) window.shownAfter = performance.now() - start;
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    };
    window.addEventListener('pointerup', onPress, { capture: true, once: true });
  }, text);
  await page.getByRole(role, { name }).last().click();
  await page.waitForFunction(() => window.shownAfter !== undefined, undefined, { timeout: 10_000 });
  return page.evaluate(() => window.shownAfter ?? 0);
};

/** Scrolls the tallest list for two seconds as a finger would. Gives the share of frames that came late. */
export const lateFrames = (page: Page) =>
  page.evaluate(async () => {
    const lists = [...document.querySelectorAll('div')].filter(
      ({ scrollHeight, clientHeight }) => clientHeight > 300 && scrollHeight > clientHeight * 2,
    );
    const list = lists.sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
    if (!list) throw new Error('There is no list to scroll');
    const frame = () => new Promise<number>(requestAnimationFrame);
    const gaps: number[] = [];
    let last = await frame();
    for (const end = last + 2000; last < end; ) {
      list.scrollTop += 40;
      const now = await frame();
      gaps.push(now - last);
      last = now;
    }
    return (100 * gaps.filter((gap) => gap > 25).length) / gaps.length;
  });

declare global {
  interface Window {
    shownAt?: number;
    shownAfter?: number;
  }
}
