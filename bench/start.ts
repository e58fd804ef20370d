// From the address bar to the first screen, for a new user and for one who returns.
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import type { Browser, CDPSession } from 'playwright-core';
import { lastPaint, median, openPhone, returningUser, type Sites, viewport } from './measure.ts';
import { atMost, type Row, timesBare } from './table.ts';

const ROUNDS = 9;

/** In milliseconds: an earlier visit, while the other rounds' take place too. */
const VISIT = 2000;

/** In milliseconds. Who looks into a page slows its start, so nobody does until it has painted. */
const PAINTING = 700;
const SLOW_PAINTING = 2000;

/** In milliseconds: a window that has just opened is still busy with itself. */
const SETTLING = 1000;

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

/** Sends commands to a page that no debugger watches, as Playwright does with its own. */
const attach = async (session: CDPSession, targetId: string) => {
  const { sessionId } = await session.send('Target.attachToTarget', { targetId, flatten: false });
  return async (method: string, params: object) => {
    const response = new Promise<string>((resolve) => {
      const listen = (event: { sessionId: string; message: string }) => {
        if (event.sessionId !== sessionId) return;
        session.off('Target.receivedMessageFromTarget', listen);
        resolve(event.message);
      };
      session.on('Target.receivedMessageFromTarget', listen);
    });
    const message = JSON.stringify({ id: 1, method, params });
    await session.send('Target.sendMessageToTarget', { sessionId, message });
    return JSON.parse(await response).result;
  };
};

const evaluate = async (send: Awaited<ReturnType<typeof attach>>, expression: string) => {
  const { result } = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true });
  return result.value;
};

/** An empty window. With `stored`, after an earlier visit. */
const openWindow = async (session: CDPSession, { address, stored }: Visit) => {
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const open = async (url: string, stay: number) => {
    const { targetId } = await session.send('Target.createTarget', { url, browserContextId, ...viewport });
    await wait(stay);
    return targetId;
  };

  if (stored) {
    // Stored where no application runs that could write over it.
    const empty = await open(`${address}/favicon.ico`, SETTLING);
    const record = JSON.stringify(JSON.stringify(stored));
    const send = await attach(session, empty);
    await evaluate(send, `localStorage.setItem('store:configuration-key', ${record})`);
    await session.send('Target.closeTarget', { targetId: await open(address, VISIT) });
  }
  return { browserContextId, targetId: await open('about:blank', SETTLING) };
};

/** Milliseconds from the navigation to the paint of the first screen. */
const timeFirstScreen = async (
  session: CDPSession,
  { browserContextId, targetId }: Awaited<ReturnType<typeof openWindow>>,
  { address, text }: Visit,
  slowdown: number,
) => {
  const send = await attach(session, targetId);
  await send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await send('Page.navigate', { url: address });
  await wait(slowdown > 1 ? SLOW_PAINTING : PAINTING);
  const { time, shown } = await evaluate(send, lastPaint);
  await session.send('Target.disposeBrowserContext', { browserContextId });
  if (!shown.includes(text)) throw new Error(`The first screen lacks "${text}": ${shown}`);
  return Number(time);
};

/** Takes turns with a bare page, so that a busy machine slows both alike. */
const compareWithBare = async (browser: Browser, visit: Visit, bareAddress: string, slowdown: number) => {
  const session = await browser.newBrowserCDPSession();
  const bareVisit = { ...visit, address: bareAddress, text: 'Ready' };
  const openPair = () => Promise.all([openWindow(session, visit), openWindow(session, bareVisit)]);
  const ours: number[] = [];
  const bare: number[] = [];
  for (const [window, bareWindow] of await Promise.all(Array.from({ length: ROUNDS }, openPair))) {
    ours.push(await timeFirstScreen(session, window, visit, slowdown));
    bare.push(await timeFirstScreen(session, bareWindow, bareVisit, slowdown));
  }
  return { ours: median(ours), bare: median(bare), unit: 'ms' } as const;
};

const first = { text: 'Skip intro' };
const returning = { text: 'Dear Kadri', stored: returningUser };

/** With a `slowdown`, the page's own thread runs at that fraction of its speed. */
export const timeFirstScreens = async ({ browser, address, bareAddress }: Sites, slowdown = 1) => ({
  newUser: await compareWithBare(browser, { ...first, address }, bareAddress, slowdown),
  returning: await compareWithBare(browser, { ...returning, address }, bareAddress, slowdown),
});

export const measureStart = async (sites: Sites): Promise<Row[]> => {
  const { browser, address, bareAddress } = sites;
  const times = await timeFirstScreens(sites);
  return [
    atMost(150, {
      what: 'Script before the first screen, gzipped',
      ours: await measureScripts(browser, { ...first, address }),
      bare: await measureScripts(browser, { address: bareAddress, text: 'Ready' }),
      unit: 'kB',
    }),
    atMost(150, {
      what: 'The same for a returning user, who has it cached',
      ours: await measureScripts(browser, { ...returning, address }),
      unit: 'kB',
    }),
    timesBare(1.6, { what: 'First screen', ...times.newUser }),
    timesBare(1.7, { what: 'First screen of a returning user', ...times.returning }),
  ];
};
