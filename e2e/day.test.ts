// One day of one customer, across the features. Afterwards the money adds up, and the next person on the same
// phone finds nothing of hers.
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { cardsOf } from '../bank/features/cards/cards.ts';
import { depositsOf } from '../bank/features/deposits/deposits.ts';
import { messagesOf } from '../bank/features/settings/messages.ts';
import { balanceOf } from '../bank/people/bookings.ts';
import type { Account } from '../bank/people/types.ts';
import type { World } from '../bank/server/world.ts';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

type Journey = Awaited<ReturnType<typeof openApp>>;

/** In cents. */
const GIFT = 47_35;
const WATER_BILL = 21_40;
const CARD_FEE = 5_00;
const DEPOSIT = 1000_00;
const SAVED = 25_00;

/** The key of the stored access token, whose value is encrypted. */
const TOKEN = 'secure:accessToken';
/** Found once the database of the phone's keys has been read. */
const KEY_STORE = 'indexedDB:phone/keys';

/** What each tab shows the next person once it has loaded. */
const tabs = {
  Payments: 'Money request',
  Cards: 'Debit card *6612',
  Loans: /loan/,
  Saving: /^Compare deposits|^Term deposit/,
  Home: 'Last transactions',
};

const pressAll = async ({ press }: Journey, ...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};

const closeResult = async ({ page, press, see }: Journey, text: string | RegExp) => {
  await see(text);
  const result = page.getByRole('dialog').filter({ hasText: text });
  await press(result.getByRole('button', { name: 'Close', exact: true }));
  await result.waitFor({ state: 'detached' });
};

const payFriend = async (kadri: Journey) => {
  const { type, see, bank } = kadri;
  await pressAll(kadri, 'Payment', /New recipient/);
  await type('Beneficiary', 'Oskar Mägi');
  await type('Beneficiary’s account', bank.world.cast.oskar.accounts.pocketMoney.iban);
  await type('Amount', '47,35');
  await type('Description', 'Sünnipäevaks');
  await pressAll(kadri, 'Pay', 'Confirm');
  await see('Oskar Mägi will receive 47,35 EUR');
  await closeResult(kadri, 'Payment made');
};

const payBill = async (kadri: Journey) => {
  await pressAll(kadri, 'Payments', /E-invoices.*See all/, /Kihelkonna Vesi OÜ/, 'Pay', 'Pay now');
  await closeResult(kadri, /invoice paid/);
};

const replaceCard = async (kadri: Journey) => {
  const { page, see } = kadri;
  await kadri.press('Cards');
  await see('Debit card *4417');
  await pressAll(kadri, /^Block\s*$/, /You can reopen the card/, 'Confirm');
  await see('Card is blocked');
  await page.getByTestId('cards-carousel').hover();
  await page.mouse.wheel(3000, 0);
  await pressAll(kadri, 'Request', 'Plastic card', 'Request card');
  await see('For whom would you like to request the card?');
  await kadri.press('Next');
  await see('To which address do we send your new card?');
  await pressAll(kadri, 'Next', 'No', /Reason for replacement of card/, 'Card lost or stolen');
  await see(/Card issuance fee 5,00/);
  await kadri.press('Request card');
  await closeResult(kadri, /ordered|requested/i);
};

const openDeposit = async (kadri: Journey) => {
  const { page, type, see } = kadri;
  await pressAll(kadri, 'Saving', 'Compare deposits', 'Open: Term deposit');
  await type('Amount', '1000');
  await see('24,00 EUR');
  await pressAll(kadri, 'Continue', 'Automatic extension', 'No extension', 'Confirm');
  await type('Deposit name (optional)', 'Suvila');
  await pressAll(kadri, 'Continue', 'Conclude the agreement', 'Agree');
  await see('Time left');
  await page.keyboard.press('Escape');
  await kadri.press('My savings');
  await see('Suvila');
};

const feedSaver = async (kadri: Journey) => {
  const { page, type, see } = kadri;
  await pressAll(kadri, 'Add new', /^Coinvale/);
  await type('Name', 'Jalgratas');
  await pressAll(kadri, 'Next', /Igapäevane/, 'Conclude the agreement', 'Agree');
  await see('Coinvale has been created.');
  await kadri.press('Add money');
  await type(page.getByTestId('sum'), '25');
  await page.keyboard.press('Enter');
  await kadri.press('Confirm');
  await see('Payment made.');
  await see('25,00');
  await page.keyboard.press('Escape');
  await see('Suvila');
};

const writeToBank = async (kadri: Journey) => {
  await pressAll(kadri, 'Home', 'New messages', 'New message');
  await kadri.type('Subject', 'Kadunud kaart');
  await kadri.type('Message', 'Kaart jäi trammi.');
  await kadri.press('Send');
  await closeResult(kadri, /Your message has been sent/);
};

const chooseAccount = async ({ page, press }: Journey, name: string) => {
  const list = page.getByRole('dialog').filter({ hasText: 'Select account' });
  await list.waitFor();
  await press(new RegExp(`^${name}`));
  await list.waitFor({ state: 'detached' });
};

const totalOf = ({ ledger }: World) =>
  ledger
    .accounts()
    .filter(({ currency }) => currency === 'EUR')
    .reduce((total, account) => total + balanceOf(account).balance, 0);

const toCents = (written: string) => Number(written.replace(/[^\d-]/g, ''));

const ascending = (amounts: number[]) => amounts.toSorted((a, b) => a - b);

/** What can be spent from each account, as the home screen has it. */
const shownBalances = async (page: Page) => {
  const text = await page.getByRole('group', { name: 'Accounts' }).innerText();
  return (text.match(/-?\d[\d\u00a0 ]*,\d\d/g) ?? []).map(toCents);
};

/** The balances in the list of deposits, in ascending order. */
const shownDeposits = async (page: Page) => {
  const rows = await page
    .getByRole('button')
    .filter({ hasText: /EUR.*\d+,\d\d%$/ })
    .allInnerTexts();
  return ascending(rows.map((row) => toCents(row.match(/\d[\d\u00a0 ]*,\d\d(?=\sEUR)/)?.[0] ?? '')));
};

/** The amounts of the open statement's booked rows, the newest first. */
const shownBookings = async (page: Page) => {
  const rows = await page.getByRole('button', { name: /,\d\d\s*(EUR|USD)$/ }).allInnerTexts();
  return rows
    .filter((row) => !row.includes('Reserved'))
    .map((row) => toCents(row.match(/[-+][\d\s]+,\d\d/)?.[0] ?? ''));
};

/** Goes back month by month until the open statement is whole. For an account with a few bookings. */
const expectWholeStatement = async ({ page, press }: Journey, { name, bookings }: Account) => {
  const booked = bookings.toSorted((a, b) => b.time - a.time);
  const readOn = async () => {
    const shown = await shownBookings(page);
    if (shown.length < booked.length) await press('Show earlier');
    return shown;
  };
  await expect.poll(readOn, { message: name, timeout: 60_000 }).toEqual(booked.map(({ cents }) => cents));
};

/** Everything that the page holds: its markup, hidden screens included, and what it has stored. */
const contentsOf = (page: Page) =>
  page.evaluate(async () => {
    const resultOf = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const records: unknown[] = [];
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await resultOf(indexedDB.open(name));
      for (const storeName of database.objectStoreNames) {
        const store = database.transaction(storeName).objectStore(storeName);
        const contents = await Promise.all([resultOf(store.getAllKeys()), resultOf(store.getAll())]);
        records.push(`indexedDB:${name}/${storeName}`, JSON.stringify(contents));
      }
      database.close();
    }
    const cached = await Promise.all(
      (await caches.keys()).map(async (name) => (await caches.open(name)).keys()),
    );
    const addresses = cached.flat().map(({ url }) => url);
    const stored = [localStorage, sessionStorage].map((storage) => Object.entries(storage));
    return [document.body.innerHTML, stored, records, addresses, document.cookie].join();
  });

/** Notes every trace that is rendered from now on, also for a moment. */
const watchPage = (page: Page, traces: string[]) =>
  page.evaluate((wanted) => {
    window.tracesSeen = new Set();
    new MutationObserver(() => {
      const text = document.body.textContent ?? '';
      for (const trace of wanted) if (text.includes(trace)) window.tracesSeen.add(trace);
    }).observe(document.body, { subtree: true, childList: true, characterData: true });
  }, traces);

test('balances stay consistent through a day of banking, and no data remains for the next user', {
  timeout: 300_000,
}, async () => {
  const kadri = await openApp({ as: 'Kadri' });
  const { page, press, see, type, bank, person } = kadri;
  const { world } = bank;
  const { customer, accounts } = world.cast.kadri;
  const { pocketMoney } = world.cast.oskar.accounts;
  const morning = {
    total: totalOf(world),
    own: balanceOf(accounts.everyday).usable,
    friend: balanceOf(pocketMoney).balance,
  };
  const usable = () => customer.accounts.map((account) => balanceOf(account).usable);
  await expect.poll(() => shownBalances(page)).toEqual(usable());

  for (const errand of [payFriend, payBill, replaceCard, openDeposit, feedSaver]) await errand(kadri);

  const spent = [DEPOSIT, GIFT, SAVED, WATER_BILL, CARD_FEE];
  const evening = spent.reduce((left, cents) => left - cents, morning.own);
  const balanceOfDeposit = (wanted: string) =>
    depositsOf(customer).flatMap(({ name, account }) => (name === wanted ? balanceOf(account).balance : []));
  expect(balanceOf(accounts.everyday).usable).toBe(evening);
  expect(balanceOf(pocketMoney).balance).toBe(morning.friend + GIFT);
  expect(['Suvila', 'Jalgratas'].flatMap(balanceOfDeposit)).toEqual([DEPOSIT, SAVED]);
  expect(totalOf(world)).toBe(morning.total - WATER_BILL - CARD_FEE);
  const replacement = cardsOf(customer).at(-1);
  expect(replacement).toMatchObject({ state: 'CARD_ORDERED', replaces: { number: '9042001000004417' } });

  const deposited = depositsOf(customer).map(({ account }) => balanceOf(account).balance);
  await expect.poll(() => shownDeposits(page)).toEqual(ascending(deposited));

  await press('Home');
  await expect.poll(() => shownBalances(page)).toEqual(usable());
  // The everyday account's history is years long: its statement leads from the morning's balance to the evening's.
  await press('Transactions');
  const newest = async () => ascending((await shownBookings(page)).slice(0, spent.length));
  await expect.poll(newest).toEqual(spent.map((cents) => -cents));
  let open = accounts.everyday;
  for (const account of customer.accounts.filter((other) => other !== accounts.everyday)) {
    await press(new RegExp(open.name));
    await chooseAccount(kadri, account.name);
    await expectWholeStatement(kadri, account);
    open = account;
  }
  await press('Back');

  await writeToBank(kadri);
  expect(JSON.stringify(messagesOf(customer))).toContain('Kaart jäi trammi.');

  const traces = [
    ...customer.accounts.flatMap(({ iban, name }) => [
      iban,
      iban.replace(/.{4}(?=.)/g, '$&\u00a0'),
      name ?? iban,
    ]),
    ...cardsOf(customer).flatMap(({ number }) => [number, `•••• ${number.slice(-4)}`]),
    ...['Oskar Mägi', 'Sünnipäevaks', 'Kihelkonna Vesi', 'Suvila', 'Jalgratas', 'Kadunud kaart', 'trammi'],
  ];
  const found = async (wanted: string[]) => {
    const contents = await contentsOf(page);
    return wanted.filter((trace) => contents.includes(trace));
  };
  const present = ['Suvila', '•••• 4417', TOKEN, KEY_STORE];
  expect(await found(present)).toEqual(present);

  await closeResult(kadri, 'Contact the bank');
  await pressAll(kadri, 'Profile and settings', 'Log out');
  await see('Dear Kadri');
  await expect.poll(() => found([...traces, TOKEN])).toEqual([]);

  // No reload: the store and the caches are the ones that she has used.
  const next = world.cast.rein.person;
  await pressAll(kadri, 'Change login method or user', 'Log in with Smart-ID');
  await type('Personal code or username', next.personalCode);
  await watchPage(page, traces);
  await pressAll(kadri, 'Log in', 'No thanks');
  await see('Rein Kaasik');
  const identity = ['Kadri', person.personalCode, person.phoneNumber, customer.number];
  for (const [tab, content] of Object.entries(tabs)) {
    await press(tab);
    await see(content);
    expect(await found([...traces, ...identity]), tab).toEqual([]);
  }
  expect(await page.evaluate(() => [...window.tracesSeen])).toEqual([]);
});

declare global {
  interface Window {
    tracesSeen: Set<string>;
  }
}
