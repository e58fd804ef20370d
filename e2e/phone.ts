// A phone in Chromium, in front of a demonstration bank of its own.
import { existsSync } from 'node:fs';
import { type BrowserContext, chromium, type Page, type Request } from 'playwright-core';
import { serve } from '../bank/serve.ts';
import { HOUR, localTime } from '../bank/server/values.ts';
import { findChromium } from '../scripts/chromium.ts';

type Options = {
  /** Where the application was built to. */
  folder?: string;
  /** The bank's clock. */
  now?: () => number;
};

const prepareStorage = (page: Page) =>
  page.addInitScript(() => {
    if (window !== window.top || !location.protocol.startsWith('http')) return;
    // The theme follows the browser's colour scheme.
    localStorage['store:AUTOMATIC_THEME_SELECTED'] ??= 'true';
    // Otherwise the wallet offer opens over the home screen a second after the sign-in, in the middle of a journey.
    localStorage['store:configuration-key'] ??= JSON.stringify({ addToWalletAdvertisementOfferedCount: 1 });
  });

/** The requests of each page that are pending or have failed. */
export const unanswered = new WeakMap<Page, Map<Request, string>>();

const watchRequests = (page: Page) => {
  const requests = new Map<Request, string>();
  page.on('request', (request) => requests.set(request, 'pending'));
  page.on('requestfinished', (request) => requests.delete(request));
  page.on('requestfailed', (request) => requests.set(request, request.failure()?.errorText ?? 'failed'));
  unanswered.set(page, requests);
};

/** Journeys read "today" off the screen, so they begin at least an hour before the bank's midnight, or after it. */
const bankLead = localTime(Date.now()).slice(11, 13) === '23' ? HOUR : 0;

/** Browsers without an open page. They keep what they have compiled of the application. */
const idle: BrowserContext[] = [];

const takeBrowser = async () => {
  const context = idle.pop();
  if (context?.browser()?.isConnected()) return context;
  return chromium.launchPersistentContext('', {
    executablePath: findChromium(),
    locale: 'en-GB',
    // Each journey ends before faster code has repaid the work of compiling it.
    args: ['--no-sandbox', '--js-flags=--single-threaded,--no-opt,--no-maglev'],
  });
};

/** That of the last bank, as a browser knows compiled code by its address. */
let port = 0;

export const startPhone = async ({ folder = 'dist', now = () => Date.now() + bankLead }: Options = {}) => {
  if (!existsSync(`${folder}/index.html`))
    throw new Error(
      `${folder}/ is missing. Build it: npx node scripts/build.ts ${folder === 'dist' ? 'web' : 'development'}`,
    );
  // Smart-ID and Mobile-ID requests are confirmed after half a second.
  const options = { folder, phoneDelay: 500, now };
  // Another process may have taken the port meanwhile.
  const { bank, address, close } = await serve({ ...options, port }).catch(() => serve(options));
  port = Number(new URL(address).port);
  return {
    bank,
    address,
    /** Opens the application as a fresh installation. Once the page is closed, another phone gets its browser. */
    open: async ({ path = '/', width = 375, height = 812 } = {}) => {
      const context = await takeBrowser();
      const page = await context.newPage();
      page.once('close', () => idle.push(context));
      watchRequests(page);
      const devTools = await context.newCDPSession(page);
      await Promise.all([
        devTools.send('Storage.clearDataForOrigin', { origin: address, storageTypes: 'all' }),
        context.clearPermissions(),
        page.setViewportSize({ width, height }),
      ]);
      await prepareStorage(page);
      await page.goto(address + path);
      return page;
    },
    stop: close,
  };
};

/** In milliseconds: a second click in the same place is dropped as a double tap if it comes sooner. */
export const DOUBLE_TAP = 400;

/** Closes the announcements that follow a sign-in, whenever they open. */
export const dismissAnnouncements = async (page: Page) => {
  const announcement = page.getByText(/The mobile app has been updated\.|You can now use Google Pay!/);
  await page.addLocatorHandler(announcement, () => page.keyboard.press('Escape'));
};

/** Signs in with Smart-ID on a new phone, and declines the offer that follows. */
export const signIn = async (page: Page, personalCode: string, { opensLink = false } = {}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  await press('Skip intro');
  await press('Log in with Smart-ID');
  await page.getByLabel('Personal code or username').click();
  await page.keyboard.type(personalCode);
  await press('Log in');
  // The offer waits until the link's screen has closed.
  if (opensLink) return;
  await press(/^(No thanks|Not now)$/);
  await page.getByRole('button', { name: 'Profile and settings' }).waitFor();
  await page.waitForTimeout(DOUBLE_TAP);
};
