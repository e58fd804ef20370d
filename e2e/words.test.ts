// On a narrow phone no word, amount or account number is broken between two lines, on any screen.
import type { Page, Request } from 'playwright-core';
import { expect, test } from 'vitest';
import { en } from '@/i18n/en';
import { et } from '@/i18n/et';
import { ru } from '@/i18n/ru';
import { routeParams } from '../tests/routeParams.ts';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

const NARROWEST = 320;

const languages = { en, et, ru };
const codes = ['en', 'et', 'ru'] as const;
type Language = (typeof codes)[number];

/** Runs in the page. A long compound may break at its hyphen, but not "e-invoice" or "Smart-ID". */
const findBroken = () => {
  const units =
    /[A-Z]{2}\d\d(?: ?[A-Z\d]{4}){3,}(?: ?[A-Z\d]{1,3}\b)?|\d[\d\s]*,\d\d(?:\s[A-Z]{3})?|[\p{L}\d]{4,}-\u2060?(?=\p{L}{4})|\S+/gu;
  /** Into its neighbour's place, for example. What scrolls or is cut on purpose may. */
  const reachesOut = (element: Element | null, text: DOMRect): boolean => {
    if (!element) return false;
    const { display, overflowX, position } = getComputedStyle(element);
    if (overflowX !== 'visible') return false;
    const { left, right } = element.getBoundingClientRect();
    if (display !== 'inline' && (text.left < left - 1 || text.right > right + 1)) return true;
    return !['absolute', 'fixed'].includes(position) && reachesOut(element.parentElement, text);
  };
  const range = document.createRange();
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const broken: string[] = [];
  for (let node = texts.nextNode(); node; node = texts.nextNode()) {
    // A text along a curve has no lines.
    if (!(node.parentElement instanceof HTMLElement)) continue;
    if (!node.parentElement.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    for (const { 0: unit, index } of (node.nodeValue ?? '').matchAll(units)) {
      range.setStart(node, index);
      range.setEnd(node, index + unit.length);
      const lines = [...range.getClientRects()]
        .filter(({ width }) => width > 0)
        .map(({ top }) => Math.round(top));
      if (new Set(lines).size > 1) broken.push(`${unit} in "${node.nodeValue}"`);
      else if (reachesOut(node.parentElement, range.getBoundingClientRect()))
        broken.push(`${unit} has no room in "${node.nodeValue}"`);
    }
  }
  return broken;
};

/** Waits for all that the page has asked for. The stream of push messages never ends. */
const trackRequests = (page: Page) => {
  const open = new Set<Request>();
  let lastChange = Date.now();
  const note = (change: (request: Request) => unknown) => (request: Request) => {
    if (request.resourceType() !== 'eventsource') change(request);
    lastChange = Date.now();
  };
  page.on(
    'request',
    note((request) => open.add(request)),
  );
  page.on(
    'requestfinished',
    note((request) => open.delete(request)),
  );
  page.on(
    'requestfailed',
    note((request) => open.delete(request)),
  );
  return () =>
    expect.poll(() => open.size === 0 && Date.now() - lastChange > 150, { interval: 25 }).toBe(true);
};

const startReading = (page: Page) => {
  const broken: string[] = [];
  const load = trackRequests(page);
  return {
    broken,
    read: async (place: string) => {
      await load();
      broken.push(...(await page.evaluate(findBroken)).map((found) => `${place}: ${found}`));
    },
  };
};

const startIn = async (page: Page, language: Language) => {
  await page.evaluate((code) => localStorage.setItem('store:lang', JSON.stringify(code)), language);
  await page.reload();
};

type Navigation = {
  getRootState: () => { routeNames: string[] };
  dispatch: (action: { type: string; payload?: object }) => void;
};

/** The application's own navigation, which React keeps among its contexts. */
const findNavigation = (page: Page) =>
  page.evaluateHandle(() => {
    const root = Object.entries(document.getElementById('root') ?? {}).find(([key]) =>
      key.startsWith('__reactContainer'),
    );
    const left = [root?.[1].stateNode.current];
    while (left.length > 0) {
      const part = left.pop();
      if (!part) continue;
      const value = part.memoizedProps?.value;
      if (value?.getRootState && value.dispatch) return value as Navigation;
      left.push(part.sibling, part.child);
    }
    throw new Error('The page has no navigation');
  });

const tabs = ['home', 'payments', 'cards', 'loans', 'saving'];

test('Tiit reads whole words on all tabs, in three languages', async () => {
  const { page, press } = await openApp({ as: 'Tiit', width: NARROWEST });
  const { broken, read } = startReading(page);
  await page.evaluate(() => {
    const configuration = JSON.parse(localStorage.getItem('store:configuration-key') ?? '{}');
    // Otherwise the offer opens again after each of the first sign-ins.
    const changed = { ...configuration, biometricsLoginOfferedCount: 2 };
    localStorage.setItem('store:configuration-key', JSON.stringify(changed));
  });
  for (const language of codes) {
    await startIn(page, language);
    await press(/Smart-ID/);
    for (const tab of tabs) {
      await press(page.locator(`[role="tab"][data-testid="${tab}-tab"]`));
      await read(`${language}, ${tab}`);
    }
  }
  expect(broken).toEqual([]);
});

test('the dates of deposits stay whole at 360 points', async () => {
  const { page, press, see } = await openApp({ width: 360 });
  const { broken, read } = startReading(page);
  await press('Saving');
  await see('All deposits');
  await read('saving');
  expect(broken).toEqual([]);
});

test("a company's millions leave names and account numbers whole", async () => {
  const { page, press, see, bank } = await openApp({ as: 'Rein', width: NARROWEST });
  const { broken, read } = startReading(page);
  const [account] = bank.world.cast.rein.companies.harbour.accounts;
  if (!account) throw new Error('The company has no account');
  bank.world.ledger.receive({ to: account, from: { name: 'Maksu- ja Tolliamet' }, cents: 1_234_567_89 });
  await press(/^Rein Kaasik/);
  await press(/^Emajõe Sadam AS/);
  await press('Transactions');
  await see('+1 234 567,89');
  await read('statement');
  await press('Back');
  for (const name of ['Profile and settings', 'Settings', 'Current accounts']) await press(name);
  await see('Account balance');
  await read('accounts');
  expect(broken).toEqual([]);
});

// Once: the records that Kadri lacks are made for all languages.
let params: Map<string, object | undefined> | undefined;

test.each(codes)('Kadri reads whole words on every screen, from a refused sign-in on: %s', async (code) => {
  const texts = languages[code];
  const { page, press, see, type, person, bank } = await openApp({ signedOut: true, width: NARROWEST });
  const { broken, read } = startReading(page);
  await startIn(page, code);
  await press(texts.skipTour);
  await press(texts.authenticationKnownUser.logInWithSmartId);
  const { idOrUsername, smart_id: smartId } = texts.authentication;
  for (const [personalCode, result] of [
    ['39001010011', smartId.user_cancelled],
    [person.personalCode, texts.askEnableBiometrics.notNow],
  ] as const) {
    await type(idOrUsername, personalCode);
    await press(smartId.continue);
    await see(result);
    await read(result);
  }
  await press(texts.askEnableBiometrics.notNow);
  for (const tab of tabs) {
    await press(page.locator(`[role="tab"][data-testid="${tab}-tab"]`));
    await read(tab);
  }

  const navigation = await findNavigation(page);
  const open = (name: string) =>
    navigation.evaluate((root, payload) => root.dispatch({ type: 'NAVIGATE', payload }), {
      name,
      params: params?.get(name),
    });
  const close = () => navigation.evaluate((root) => root.dispatch({ type: 'POP_TO_TOP' }));
  params ??= new Map(Object.entries(routeParams(bank.world)));
  for (const name of await navigation.evaluate((root) => root.getRootState().routeNames)) {
    await open(name);
    await read(name);
    await close();
  }

  const { paymentForm: form, paymentConfirmForm: confirmation } = texts;
  await open('NewPaymentForm');
  await type(form.beneficiary, 'Marko');
  await press(/^Marko Kivisild/);
  await type(form.paymentAmount, '1234,56');
  await type(form.description, 'Sünnipäevaks');
  await press(form.submit);
  await see(confirmation.orderCreatedBy);
  await read('confirmation');
  await press(confirmation.confirm);
  await see(confirmation.paymentDone);
  await read('result');
  expect(broken).toEqual([]);
});
