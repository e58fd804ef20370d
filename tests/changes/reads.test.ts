// Queries whose answer opens something or fills in a form: only for a user who still waits for it.
import { ELIISE } from '@bank/features/rights/seed';
import { act } from '@testing-library/react';
import { currentRoute, openApp, press, wait } from '@tests/app';
import { describePage, findTexts, type Match, matches, textsInFront } from '@tests/page';
import { describe, expect, test, vi } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';
import { signOut } from '@/features/auth/session/signOut';
import { startSmartId } from '@/features/auth/signIn/remote';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import type { App, Step } from './change';
import { payments } from './payments';
import { openSaver, savings } from './savings';
import { isOffered, leave, waitFor, walk } from './steps';
import { openTrial, TOLD_WITHIN } from './trial';

/**
 * One way to ask the bank for something, and how to see that its answer has been acted on. The
 * tests below put each row through a failure, a late answer, leaving and signing out.
 */
type Read = {
  /** The query's name or, with a leading slash, a part of a REST path. */
  operation: string;
  /** Tells several rows of one operation apart. */
  of: string;
  open: Parameters<typeof openApp>[0];
  /** From the opened application to where the user asks. */
  reach?: Step[];
  /**
   * Taken a second time after a failure, so these steps must work from where "again" ends, or from
   * where the failure was closed.
   */
  ask: Step[];
  /** From a failure to where the user can ask again, if that is elsewhere. */
  again?: Step[];
  /** What the answer opens. */
  opens: Match | (() => boolean);
};

/**
 * The pages of partners and offers are shown in a frame, so the frame itself is the sign, whatever
 * it holds.
 */
const isPageOpen = () => document.querySelector('iframe') !== null;

const PAYOUT = 'calculateDepositPayoutAmount';
const HANDOVER = '/eapi/handover/token';
const onDeposits = { as: 'Helmi', route: ['moreTab'] } satisfies Read['open'];

/**
 * A text in "opens" is looked for in what lies in front; a function is used where the answer shows
 * in another way, such as a new route, a frame or a call to the browser.
 */
const reads: Read[] = [
  {
    operation: PAYOUT,
    of: 'a deposit that was to end',
    open: onDeposits,
    reach: ['Auto'],
    ask: ['Obtain money immediately'],
    opens: 'Do you want to terminate the term deposit agreement immediately?',
  },
  {
    operation: PAYOUT,
    of: 'a term deposit',
    open: onDeposits,
    reach: ['Pensionilisa'],
    ask: ['Terminating the agreement', 'Yes'],
    opens: 'When would you like to withdraw the money?',
  },
  {
    operation: PAYOUT,
    of: 'a saver to close',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    ask: ['Closing the Coinvale'],
    opens: 'Are you sure you want to close your Coinvale?',
  },
  {
    operation: PAYOUT,
    of: 'a withdrawal',
    open: { as: 'Maret' },
    reach: [openSaver, 'Withdraw', ['Amount', '30,17']],
    ask: ['Withdraw'],
    opens: 'When would you like to withdraw the money?',
  },
  {
    operation: '/handover-token/v2/PENSARO',
    of: 'the pension partner’s page',
    open: { as: 'Rein', route: ['moreTab'] },
    reach: ['Start: III pillar', 'your data being forwarded to Pensaro', 'OK, understood'],
    ask: [() => press('Start', { index: -1 })],
    again: ['Start: III pillar'],
    opens: isPageOpen,
  },
  {
    operation: HANDOVER,
    of: 'a loan’s page',
    open: { route: ['loans'] },
    ask: [() => press('Apply', { index: 1 })],
    opens: isPageOpen,
  },
  {
    operation: HANDOVER,
    of: 'an advertisement’s page',
    open: { route: ['loans'] },
    ask: ['Work it out'],
    opens: isPageOpen,
  },
  {
    operation: 'getEbillUrl',
    of: 'an e-invoice',
    open: { route: ['SimplifiedBulkView', { status: Status.EBILL }] },
    reach: ['Kihelkonna Vesi OÜ'],
    ask: ['View invoice'],
    // The call is enough, since openAt has replaced the browser's function by one that opens
    // nothing.
    opens: () => vi.mocked(window.open).mock.calls.length > 0,
  },
  {
    operation: 'getAliasIbanAndName',
    of: 'a contact in the recipient list',
    open: { route: ['LastPayments'], prepare: () => changeSettings({ contacts: 'granted' }) },
    ask: ['Rein Kaasik'],
    opens: () => currentRoute()?.name === 'NewPaymentForm',
  },
  {
    operation: '/google/passdata/',
    of: 'a card for the wallet',
    open: { route: ['cardsTab', { cardNumber: '9042001000008126' }] },
    ask: ['Add to Google Wallet'],
    opens: /ends in 8126/,
  },
  {
    operation: 'checkAddDebitCard',
    of: 'a card order',
    open: { route: ['cardsTab', { shouldStartDebitCardOrdering: true }] },
    reach: ['Request card'],
    ask: ['Next'],
    opens: 'Card user',
  },
  {
    operation: 'checkAuthorisedCustomer',
    of: 'a new authorised person',
    open: { route: ['LimitsAndRightsOverview'] },
    reach: [
      'Add new',
      ['First name', 'Eliise'],
      ['Last name', 'Rand'],
      ['Personal identification code', ELIISE],
    ],
    ask: ['Next'],
    opens: 'Add new 1/3',
  },
  {
    operation: 'getOVPaymentObject',
    of: 'a loyalty card’s top-up',
    open: { route: ['OVCardCreditSettings', { cardNumber: '9080003000007703' }] },
    ask: ['Add money to your card'],
    opens: () => currentRoute()?.name === 'NewPaymentForm',
  },
  {
    operation: '/secure/rest/bio/registration/v2/start',
    of: 'a fingerprint to sign in with',
    open: {},
    reach: ['Profile and settings', 'Settings', 'Biometrics'],
    ask: ['Yes'],
    again: ['Profile and settings', 'Settings', 'Biometrics'],
    opens: () => isOffered('Touch sensor'),
  },
];

/** In milliseconds: after the user was told that they may leave, and before the request ends. */
const LATE = 25_000;

/**
 * Covers the different wordings of a failure, as each screen may word its own.
 */
const FAILURE = /not responding|not available|technical error/i;

/**
 * The bank answers normally on the whole way here. Tests make it fail or dawdle only afterwards,
 * so that just the question itself is affected.
 */
const openAt = async ({ open, reach }: Read) => {
  // Has to be in place before the application runs, both to record the calls and to keep a real
  // window from opening.
  vi.spyOn(window, 'open').mockReturnValue(null);
  const app = await openApp(open);
  await walk(app, reach);
  await wait(1000);
  return app;
};

/** Asks while the bank is out of order, and returns to where the user can ask again. */
const askInVain = async (app: App, { operation, ask, again }: Read) => {
  app.bank.fail(operation);
  await walk(app, ask);
  await waitFor('a failure', () => textsInFront().some((text) => FAILURE.test(text)), TOLD_WITHIN);
  // The bank works again before the message is closed, so that the way back to the question isn't
  // disturbed.
  app.bank.restore();
  await wait(1000);
  // The message may lie over a screen with a Close of its own, so the last one is pressed.
  await press('Close', { index: -1 });
  await walk(app, again);
};

/** Asks, and resolves once the user has been told that they may leave. */
const askLate = async (app: App, { operation, ask }: Read) => {
  // The answer takes 25 s, and the word about the wait comes sooner, so the request is still
  // underway when this resolves.
  app.bank.answerLate(operation, LATE);
  await walk(app, ask);
  await waitFor('a word about the wait', () => findTexts(/not answered yet/).length > 0, TOLD_WITHIN);
};

describe.each(reads)('$operation for $of', (read) => {
  const { opens } = read;
  // Looks at the page anew at each call, so it can serve both as a check and as a condition to
  // wait for.
  const hasOpened = () =>
    typeof opens === 'function' ? opens() : textsInFront().some((text) => matches(text, opens));

  test('opens what the user waits for, however late the answer, also after a failure', async () => {
    const app = await openAt(read);
    await askInVain(app, read);
    await askLate(app, read);
    // The failed try must have opened nothing either, and the late answer is still on its way.
    expect(hasOpened()).toBe(false);
    // The limit is in seconds, 25 here. The answer is due sooner, as part of its delay has passed
    // before the word about the wait.
    await waitFor('what was asked for', hasOpened, LATE / 1000);
  });

  test('opens nothing once the user has left', async () => {
    await askLate(await openAt(read), read);
    await leave();
    await press('Payments');
    // The key belongs to this one opening of the screen, so the check below also notices if the
    // same screen is opened anew.
    const place = currentRoute()?.key;
    // Thirty seconds from here outlast the 25 s of the answer, which began earlier, and leave time
    // for anything it might open.
    await wait(LATE + 5000);
    expect(hasOpened(), describePage()).toBe(false);
    expect(currentRoute()?.key, 'The screen where the user is').toBe(place);
    expect(isOffered('Home'), `Nothing lies over it\n\n${describePage()}`).toBe(true);
    expect(findTexts(/error|fail|could not/i), describePage()).toEqual([]);
  });

  test('opens and says nothing for the next person who signs in', async () => {
    const app = await openAt(read);
    app.bank.answerLate(read.operation, LATE);
    await walk(app, read.ask);
    // The request must have left before the sign-out, or there would be no answer to come for the
    // wrong person. Waiting for the word about the wait instead would miss one that appears only
    // after the sign-out.
    await waitFor('the request', () => app.bank.sent(read.operation).length > 0);
    act(signOut);
    // The next person has to be someone else: Rein, or Kadri if Rein was the first.
    const { person } = app.person.firstName === 'Rein' ? app.bank.world.cast.kadri : app.bank.world.cast.rein;
    act(() => startSmartId(person.personalCode));
    await waitFor('the next person', () => findTexts(`${person.firstName} ${person.lastName}`).length > 0);
    // Looks every second for 30 s, past the arrival of the answer, because a message that shows
    // only briefly would be gone by a single check at the end.
    for (let seconds = 0; seconds < 30; seconds++) {
      await wait(1000);
      expect(hasOpened(), describePage()).toBe(false);
      expect(findTexts(/not answered yet|error|fail|could not/i), describePage()).toEqual([]);
    }
    expect(isOffered('Home'), `Nothing lies over it\n\n${describePage()}`).toBe(true);
  });
});

// Each check is a request that goes out ahead of the change itself. While its answer is held back,
// the change hasn't been sent, so the user can be told for certain that it wasn't made.
test.each<{ route: 'LastPayments' | 'paymentsTab'; check: string; change: Step[]; name: string }>([
  {
    route: 'LastPayments',
    check: 'getUnconfirmedPayments',
    change: [/^Marko Kivisild/, ['Amount', '345,17'], 'Pay', () => wait(2000), 'Confirm'],
    name: '345,17 EUR to Marko Kivisild',
  },
  {
    route: 'paymentsTab',
    check: 'checkModifyRegularPaymentAgreement',
    change: ['Standing orders', 'Muusikakool Noot', ['Amount', '41'], 'Confirm changes'],
    name: 'Saving the standing order to Muusikakool Noot',
  },
  {
    route: 'paymentsTab',
    check: 'checkModifyEBillAgreement',
    change: ['E-invoices', 'Sidekiir OÜ', ['Payment limit', '41'], 'Confirm changes'],
    name: 'Saving the e-invoice agreement with Sidekiir OÜ',
  },
])(
  'whoever leaves during $check, before their change is sent, hears that it has not been made',
  async (row) => {
    const app = await openApp({ route: [row.route] });
    // Set only once the application is open, so its start isn't held up.
    app.bank.answerLate(row.check, LATE);
    await walk(app, row.change);
    await waitFor('a word about the wait', () => findTexts(/not answered yet/).length > 0, TOLD_WITHIN);
    await leave();
    const isTold = () => findTexts(`${row.name}: not done on this phone`).length > 0;
    await waitFor('what has become of it', isTold, LATE / 1000);
  },
);

// The reason after the line break is the one that the bank gives below, so it has to reach the
// user although they have left.
test.each([
  { operation: 'confirmPayment', says: /^45,17 EUR to Marko Kivisild: not done\sNot today$/ },
  {
    operation: 'confirmPayment',
    of: 'a payment into the saver',
    says: /^\d+,17 EUR to .*: not done\sNot today$/,
  },
  {
    operation: 'confirmPaymentsWithSignChannel',
    says: /^1 280,40 EUR to Saeveski Laud AS: not done\sNot today$/,
  },
])(
  'whoever leaves while the reason for a refusal is looked up hears "$says"',
  async ({ operation, of, says }) => {
    // Without "of", only a row that has none fits, so confirmPayment alone finds the plain payment
    // to Marko and not the e-bill or the one for a later day.
    const change = [...payments, ...savings].find((row) => row.operation === operation && row.of === of);
    if (!change) throw new Error('No row tries it');
    const { app } = await openTrial(change);
    app.bank.on(operation, async () => {
      // Set within the answer, so that only the look-up after the refusal is late; the same query
      // on the way here, and any after it, is answered in time.
      app.bank.answerLate('getUnconfirmedPayments', LATE, { once: true });
      return Response.json({ data: null, errors: [{ message: '', localizedMessage: 'Not today' }] });
    });
    await walk(app, change.commit);
    await waitFor('a word about the wait', () => findTexts(/not answered yet/).length > 0);
    await leave();
    await waitFor('what has become of it', () => findTexts(says).length > 0, LATE / 1000);
  },
);
