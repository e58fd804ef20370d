// What a returning user's sign-in asks of the bank, from the tokens to a home that has settled.
import type { Page, Request, Route } from 'playwright-core';
import { openPhone, returningUser, type Sites, visibleText } from './measure.ts';
import { atMost, type Row } from './table.ts';

/** All that home may wait for. The rest is held back until home is usable, so a loader that delays it fails the bench. */
const homeOperations = ['getAppProfile', 'getLatestTransactions', 'getReservations'];

/** In milliseconds: requests that leave this close together belong to one round trip. */
const QUIET = 1500;

/** `/demo` stands in for services outside the bank, such as push messages. */
const isForBank = (request: Request) =>
  request.resourceType() !== 'script' &&
  /^\/(?!demo\/|assets\/|favicon)/.test(new URL(request.url()).pathname);

const nameOf = (request: Request): string =>
  request.url().endsWith('/graphql') ? request.postDataJSON().operationName : new URL(request.url()).pathname;

const findRepeats = (requests: Request[]) => {
  const keys = requests.map((request) => [request.method(), request.url(), request.postData()].join());
  return requests.filter((_, index) => keys.indexOf(keys[index] ?? '') < index).map(nameOf);
};

const isHomeUsable = async (page: Page) =>
  (await visibleText(page, 'Transactions').count()) > 0 &&
  (await visibleText(page, 'Marko Kivisild').count()) > 0;

export const measureRequests = async ({ browser, address }: Sites): Promise<Row[]> => {
  const page = await openPhone(browser, returningUser);
  const requests: Request[] = [];
  const held: Route[] = [];
  let hasTokens = false;
  await page.route('**/*', (route) => {
    const request = route.request();
    if (hasTokens && isForBank(request)) {
      requests.push(request);
      held.push(route);
    } else void route.continue();
    hasTokens ||= request.url().endsWith('/authorize/token');
  });
  const release = async (isDue: (name: string) => boolean) => {
    await page.waitForTimeout(QUIET);
    const due = held.filter((route) => isDue(nameOf(route.request())));
    held.splice(0, held.length, ...held.filter((route) => !due.includes(route)));
    await Promise.all(due.map((route) => route.continue()));
    await Promise.all(due.map((route) => route.request().response()));
    return due.length;
  };

  await page.goto(address);
  await page.getByRole('button', { name: 'Log in with Smart-ID' }).click();
  await page.waitForRequest('**/graphql');

  let roundTrips = 0;
  let awaited = 0;
  while (!(await isHomeUsable(page))) {
    const count = await release((name) => homeOperations.includes(name));
    if (count === 0)
      throw new Error(`Home waits for one of: ${held.map((route) => nameOf(route.request()))}`);
    roundTrips += 1;
    awaited += count;
    await page.waitForTimeout(QUIET);
  }
  while ((await release(() => true)) > 0);
  await page.context().close();

  const repeats = findRepeats(requests);
  if (repeats.length > 0) console.error(`Asked twice: ${repeats.join(', ')}`);
  return [
    atMost(2, { what: 'Sign-in to a usable home: round trips', ours: roundTrips, unit: '' }),
    { what: 'Sign-in to a usable home: requests that it waits for', ours: awaited, unit: '' },
    { what: 'Sign-in: all requests, with those in the background', ours: requests.length, unit: '' },
    atMost(0, { what: 'Sign-in: requests made twice', ours: repeats.length, unit: '' }),
  ];
};
