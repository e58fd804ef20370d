// Ways to time what a person sees in a page, on the page's own clock.
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser, CDPSession, Page } from 'playwright-core';
import { skipWalletOffer } from '../e2e/phone.ts';

export const median = (figures: number[]) => {
  const sorted = [...figures].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? 0;
};

const viewport = { width: 375, height: 812 };

/** A new phone each time: nothing is cached. */
export const openPhone = async (browser: Browser) => {
  const page = await (await browser.newContext({ viewport, locale: 'en-GB' })).newPage();
  await skipWalletOffer(page);
  return page;
};

/** Has a page work something out. Nothing watches the page before that: a debugger slows its start. */
const ask = async (session: CDPSession, targetId: string, expression: string) => {
  const { sessionId } = await session.send('Target.attachToTarget', { targetId, flatten: false });
  const answer = new Promise<string>((resolve) => {
    session.once('Target.receivedMessageFromTarget', ({ message }) => resolve(message));
  });
  const params = { expression, awaitPromise: true };
  const question = { id: 1, method: 'Runtime.evaluate', params };
  await session.send('Target.sendMessageToTarget', { sessionId, message: JSON.stringify(question) });
  const { result } = JSON.parse(await answer).result;
  return result.value;
};

const lastPaint = `new Promise((resolve) => {
  new PerformanceObserver((list) => resolve(list.getEntries().at(-1).startTime))
    .observe({ type: 'largest-contentful-paint', buffered: true });
})`;

/**
 * Milliseconds from the start of a navigation until the browser has painted the first screen's text, on a new phone
 * or, given what an earlier visit has stored, on one that comes back.
 */
export const timeFirstScreen = async (session: CDPSession, address: string, stored?: object) => {
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const open = (url: string, size = {}) =>
    session.send('Target.createTarget', { url, browserContextId, ...size });

  // A window that has just opened is still busy with itself.
  const before = await open(stored ? address : 'about:blank', viewport);
  await wait(1000);
  if (stored) {
    const record = JSON.stringify(JSON.stringify(stored));
    const store = `localStorage.setItem('store:configuration-key', ${record}); location = 'about:blank'`;
    await ask(session, before.targetId, store);
  }
  const { targetId } = await open(address);
  await wait(1000);
  const time = await ask(session, targetId, lastPaint);
  await session.send('Target.disposeBrowserContext', { browserContextId });
  return Number(time);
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

/** Swipes through the cards, resting on each. Gives the share of frames that came late. */
export const lateSwipeFrames = (page: Page) =>
  page.getByTestId('cards-carousel').evaluate(async (row) => {
    const frame = () => new Promise<number>(requestAnimationFrame);
    const gaps: number[] = [];
    let last = await frame();
    for (let count = 0; count < 12 * 40; count++) {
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
  }
}
