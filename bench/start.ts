// From the address bar to the first screen, for a new user and for one who returns.
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import type { Browser, CDPSession } from 'playwright-core';
import { lastPaint, median, openPhone, returningUser, type Sites, viewport } from './measure.ts';
import { atMost, type Row, timesBare } from './table.ts';

const ROUNDS = 9;

/** In milliseconds: an earlier visit, while the other rounds' take place too. */
const VISIT = 2000;

/** In milliseconds. A debugger that watches a page slows its start, so the page is left alone until it has painted. */
const PAINTING = 700;

type Visit = { address: string; text: string; stored?: object };

/** In gzipped kilobytes: the scripts requested before the first screen is painted, with nothing cached. */
const measureScripts = async (browser: Browser, { address, text, stored }: Visit) => {
  const page = await openPhone(browser, stored);
  await page.goto(address);
  await page.getByText(text).waitFor();
  const scripts = await page.evaluate(async () => {
    const paint = await new Promise<PerformanceEntry | undefined>((resolve) => {
      const observer = new PerformanceObserver((list) => resolve(list.getEntries().at(-1)));
      observer.observe({ type: 'largest-contentful-paint', buffered: true });
    });
    return performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => name.endsWith('.js') && startTime <= (paint?.startTime ?? Infinity))
      .map(({ name }) => name);
  });
  await page.context().close();
  const bodies = await Promise.all(scripts.map(async (script) => (await fetch(script)).arrayBuffer()));
  return bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1000;
};

const evaluate = async (session: CDPSession, targetId: string, expression: string) => {
  const { sessionId } = await session.send('Target.attachToTarget', { targetId, flatten: false });
  const response = new Promise<string>((resolve) => {
    const listen = (event: { sessionId: string; message: string }) => {
      if (event.sessionId !== sessionId) return;
      session.off('Target.receivedMessageFromTarget', listen);
      resolve(event.message);
    };
    session.on('Target.receivedMessageFromTarget', listen);
  });
  const params = { expression, awaitPromise: true, returnByValue: true };
  const message = JSON.stringify({ id: 1, method: 'Runtime.evaluate', params });
  await session.send('Target.sendMessageToTarget', { sessionId, message });
  return JSON.parse(await response).result.result.value;
};

/** A window that has yet to open the page. With `stored`, after an earlier visit. */
const openWindow = async (session: CDPSession, { address, stored }: Visit) => {
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const open = (url: string, size = {}) =>
    session.send('Target.createTarget', { url, browserContextId, ...size });

  const before = await open(stored ? `${address}/favicon.ico` : 'about:blank', viewport);
  // A window that has just opened is still busy with itself.
  await wait(1000);
  if (stored) {
    // Stored where no application runs that could write over it.
    const record = JSON.stringify(JSON.stringify(stored));
    await evaluate(session, before.targetId, `localStorage.setItem('store:configuration-key', ${record})`);
    const visit = await open(address);
    await wait(VISIT);
    await session.send('Target.closeTarget', visit);
  }
  return { browserContextId, open };
};

/** Milliseconds from the navigation to the paint of the first screen. */
const timeFirstScreen = async (
  session: CDPSession,
  { browserContextId, open }: Awaited<ReturnType<typeof openWindow>>,
  { address, text }: Visit,
) => {
  const { targetId } = await open(address);
  await wait(PAINTING);
  const { time, shown } = await evaluate(session, targetId, lastPaint);
  await session.send('Target.disposeBrowserContext', { browserContextId });
  if (!shown.includes(text)) throw new Error(`The first screen lacks "${text}": ${shown}`);
  return Number(time);
};

/** Takes turns with a bare page, so that a busy machine slows both alike. */
const compareWithBare = async (browser: Browser, visit: Visit, bareAddress: string) => {
  const session = await browser.newBrowserCDPSession();
  const bareVisit = { ...visit, address: bareAddress, text: 'Ready' };
  const openPair = () => Promise.all([openWindow(session, visit), openWindow(session, bareVisit)]);
  const ours: number[] = [];
  const bare: number[] = [];
  for (const [window, bareWindow] of await Promise.all(Array.from({ length: ROUNDS }, openPair))) {
    ours.push(await timeFirstScreen(session, window, visit));
    bare.push(await timeFirstScreen(session, bareWindow, bareVisit));
  }
  return { ours: median(ours), bare: median(bare), unit: 'ms' } as const;
};

export const measureStart = async ({ browser, address, bareAddress }: Sites): Promise<Row[]> => {
  const first = { address, text: 'Skip intro' };
  const returning = { address, text: 'Dear Kadri', stored: returningUser };
  return [
    atMost(165, {
      what: 'Script before the first screen, gzipped',
      ours: await measureScripts(browser, first),
      bare: await measureScripts(browser, { address: bareAddress, text: 'Ready' }),
      unit: 'kB',
    }),
    atMost(165, {
      what: 'The same for a returning user, who has it cached',
      ours: await measureScripts(browser, returning),
      unit: 'kB',
    }),
    timesBare(1.6, { what: 'First screen', ...(await compareWithBare(browser, first, bareAddress)) }),
    timesBare(1.7, {
      what: 'First screen of a returning user',
      ...(await compareWithBare(browser, returning, bareAddress)),
    }),
  ];
};
