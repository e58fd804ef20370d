// Two settings of one record, the second chosen while the bank is still busy with the first.
import { cardsOf } from '@bank/features/cards/cards';
import { repaymentOf } from '@bank/features/credit_cards/loyalty';
import { depositsOf, State } from '@bank/features/deposits/deposits';
import { ordersAt } from '@bank/features/payments/orders';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { TRIINU } from '@bank/features/rights/seed';
import { Rule, saverOf, settingsOf } from '@bank/features/saver/savers';
import { eBillAgreementsOf } from '@bank/features/standing/eBills';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { navigate, openApp, press, wait } from '@tests/app';
import { describePage, findTexts } from '@tests/page';
import { expect, test } from 'vitest';
import { type App, type Change, customersOf, type Step } from './change';
import { openSaver } from './savings';
import { leave, waitFor, walk } from './steps';
import { TOLD_WITHIN } from './trial';

/**
 * `choose` starts where the row's `reach` ends. `stands` reads the bank's own records, not the
 * screen, so a message of success alone does not satisfy it.
 */
type Setting = { choose: Step[]; stands: (app: App) => boolean };
/**
 * `operation` must be the one that `first` sends, since its request is the one held. `reach` is
 * walked twice, once before each setting, so it has to work again from the place where `open`
 * starts.
 */
type Row = {
  operation: string;
  open: Change['open'];
  reach: Step[];
  first: Setting;
  second: Setting;
  /** The second depends on what the first changes: the bank may refuse it, and the user chooses again. */
  isRelative?: boolean;
};

/**
 * These helpers gather the records of all the user's customers, and `stands` asks whether some
 * record matches. A new row therefore needs a value that no such record has at the start, or its
 * check would hold without any change.
 */
const cards = (app: App) => customersOf(app).flatMap(cardsOf);
const deposits = (app: App) => customersOf(app).flatMap(depositsOf);
/**
 * The empty list makes `flatMap` drop a customer who has no saver.
 */
const savers = (app: App) => customersOf(app).flatMap((customer) => saverOf(customer) ?? []);
const standingOrders = (app: App) => customersOf(app).flatMap(standingOrdersOf);
const eBills = (app: App) => customersOf(app).flatMap(eBillAgreementsOf);
/**
 * Looks at Kadri's customer whoever is signed in, and takes the last authority in the list that
 * Triinu holds. Without one the result is undefined, and the comparisons in `stands` come out
 * false.
 */
const rightsOfTriinu = ({ bank: { world } }: App) =>
  authoritiesOf(world, world.cast.kadri.customer).findLast(({ holder }) => holder.personalCode === TRIINU)
    ?.terms.rights;
const savedPayments = (app: App) => customersOf(app).flatMap(savedPaymentsOf);

const waitingPayments = (app: App) =>
  customersOf(app).flatMap((customer) => ordersAt(customer, 'unconfirmed'));

/**
 * Builds a `stands` check. What is left out is not compared: `{ limit: 300_00 }` accepts any
 * percentage. When both are given, one and the same card has to match them. Cards without credit
 * do not count.
 */
const hasCredit =
  ({ limit, percentage }: { limit?: number; percentage?: number }) =>
  (app: App) =>
    cards(app).some(
      ({ credit }) =>
        credit &&
        (limit === undefined || credit.overdraft === limit) &&
        (percentage === undefined || repaymentOf(credit).percentage === percentage),
    );

/**
 * Shared by the two rows that make the same pair of changes in opposite orders. The repayment is
 * picked on the screen as the amount 200,00, but checked as 50 per cent.
 */
const onLoyaltyCredit: Change['open'] = {
  as: 'Liis',
  route: ['OVCardCreditSettings', { cardNumber: '9080003000002290' }],
};

/**
 * Begins with 'Settings', so the `reach` of a row that uses it must stop at the saver itself. Rows
 * whose `reach` already includes 'Settings' spell out their steps instead.
 */
const rename: Setting = {
  choose: ['Settings', 'Change: The name of the Coinvale', [/name/i, 'Norra'], 'Confirm'],
  stands: (app) => savers(app).some(({ name }) => name === 'Norra'),
};
/**
 * The middle step is a function because a plain label could not pass the `index` option to
 * `press`.
 */
const switchRuleOff: Setting = {
  choose: [/Rounding up/, () => press('Savings method on transactions', { index: -1 }), 'Confirm'],
  stands: (app) => savers(app).some((saver) => settingsOf(saver).rule === Rule.NONE),
};

const rows: Row[] = [
  {
    operation: 'initiatePayment',
    open: { as: 'Tiit', route: ['paymentsTab'] },
    reach: ['Korteriühistu Posti 11', 'Change'],
    first: {
      choose: [['Amount', '41'], 'Save'],
      // The user types whole units and the bank keeps cents: '41' must become 4100.
      stands: (app) => waitingPayments(app).some(({ cents }) => cents === 41_00),
    },
    isRelative: true,
    second: {
      choose: [['Description', 'Mai'], 'Save'],
      // If the bank refuses this relative change, the test expects the description not to be
      // there.
      stands: (app) => waitingPayments(app).some(({ description }) => description === 'Mai'),
    },
  },
  {
    operation: 'modifyCard',
    open: { route: ['cardsTab', { cardNumber: '9042001000008126' }] },
    reach: ['Settings', 'Debit card limits'],
    first: {
      choose: [['Daily payment limit', '17'], 'Confirm'],
      stands: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 17_00),
    },
    second: {
      choose: [/^Online payments/, 'Confirm'],
      stands: (app) => cards(app).some(({ isECommerceAllowed }) => !isECommerceAllowed),
    },
  },
  {
    operation: 'changeCardLimits',
    open: { as: 'Liis', route: ['cardsTab'] },
    reach: [() => wait(1000), 'Limits'],
    first: {
      choose: [['Daily payment limit', '17'], 'Save changes'],
      stands: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 17_00),
    },
    second: {
      choose: [[/^Daily cash limit/, '13'], 'Save changes'],
      stands: (app) => cards(app).some(({ limits }) => limits.dailyCash === 13_00),
    },
  },
  {
    operation: 'changeOVCreditLimit',
    open: onLoyaltyCredit,
    reach: [],
    first: {
      choose: [/^Credit limit/, ['Credit limit', '300'], 'Confirm'],
      stands: hasCredit({ limit: 300_00 }),
    },
    isRelative: true,
    second: { choose: [/^Monthly repayment/, '200,00'], stands: hasCredit({ percentage: 50 }) },
  },
  {
    operation: 'changeOVCreditLimit',
    open: onLoyaltyCredit,
    reach: [],
    first: { choose: [/^Monthly repayment/, '200,00'], stands: hasCredit({ percentage: 50 }) },
    second: {
      choose: [/^Credit limit/, ['Credit limit', '300'], 'Confirm'],
      stands: hasCredit({ limit: 300_00 }),
    },
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    first: {
      choose: ['Change: Goal', ['Goal', '2000'], 'Confirm'],
      stands: (app) => savers(app).some(({ cents }) => cents === 2000_00),
    },
    second: {
      choose: ['Change: The name of the Coinvale', [/name/i, 'Norra'], 'Confirm'],
      stands: (app) => savers(app).some(({ name }) => name === 'Norra'),
    },
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Maret' },
    reach: [openSaver],
    first: rename,
    second: switchRuleOff,
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Maret' },
    reach: [openSaver],
    first: rename,
    second: {
      choose: [/^Goal 1/, ['Goal', '2000'], 'Confirm'],
      stands: (app) => savers(app).some(({ cents }) => cents === 2000_00),
    },
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Maret' },
    reach: [openSaver],
    first: switchRuleOff,
    second: rename,
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    first: {
      choose: ['Change: Goal', ['Goal', '2000'], 'Confirm'],
      // Read from the deposits, like the closing below, so the new goal has to be found there even
      // after the second setting has finished the deposit.
      stands: (app) => deposits(app).some(({ cents }) => cents === 2000_00),
    },
    second: {
      choose: ['Closing the Coinvale', 'Yes', /Immediately/],
      stands: (app) => deposits(app).some(({ state }) => state === State.FINISHED),
    },
  },
  {
    operation: 'modifyDeposit',
    open: { as: 'Helmi', route: ['moreTab'] },
    reach: ['Pensionilisa'],
    first: {
      choose: ['Change: Deposit name', ['Name', 'Vanadus'], 'Confirm'],
      stands: (app) => deposits(app).some(({ name }) => name === 'Vanadus'),
    },
    second: {
      choose: ['Change: Automatic extension', 'No extension', 'Confirm', 'Agree'],
      // Asks for both settings on one deposit: a change of the renewal that put the old name back
      // would fail here as well as in the first check.
      stands: (app) => deposits(app).some(({ name, renewal }) => name === 'Vanadus' && renewal === 'F'),
    },
  },
  {
    operation: 'modifyRegularPaymentAgreement',
    open: { route: ['paymentsTab'] },
    reach: ['Standing orders', 'Muusikakool Noot'],
    first: {
      choose: [['Amount', '41'], 'Confirm changes'],
      stands: (app) => standingOrders(app).some(({ terms }) => terms.cents === 41_00),
    },
    second: {
      choose: [['Description', 'Klaver'], 'Confirm changes'],
      stands: (app) => standingOrders(app).some(({ terms }) => terms.description === 'Klaver'),
    },
  },
  {
    operation: 'modifyCustomerAuthority',
    open: { route: ['LimitsAndRightsOverview'] },
    reach: ['Triinu Lepik', 'Modify', 'Agreement rights'],
    first: {
      choose: ['Debit card agreements', 'Modify', 'Confirm', 'Next', 'Confirm'],
      // The option pressed as 'Modify' is kept as WRITE, and 'View' in the second setting as READ.
      stands: (app) => rightsOfTriinu(app)?.debitCardRight === 'WRITE',
    },
    second: {
      choose: ['Client data', 'View', 'Confirm', 'Next', 'Confirm'],
      stands: (app) => rightsOfTriinu(app)?.clientDataRight === 'READ',
    },
  },
  {
    operation: 'modifyEBillAgreement',
    open: { route: ['paymentsTab'] },
    reach: ['E-invoices', 'Sidekiir OÜ'],
    first: {
      choose: [['Payment limit', '41'], 'Confirm changes'],
      stands: (app) => eBills(app).some(({ terms }) => terms.limit === 41_00),
    },
    second: {
      choose: ['E-invoice name', ['E-invoice name', 'Internet'], 'Confirm', 'Confirm changes'],
      // The name has a confirmation of its own, hence 'Confirm' before the 'Confirm changes' that
      // ends the form. It is kept on the agreement, while the limit is among its terms.
      stands: (app) => eBills(app).some(({ name }) => name === 'Internet'),
    },
  },
  {
    operation: 'modifyPredefinedPayment',
    open: { route: ['paymentsTab'] },
    reach: ['Saved payments', 'Change: Joogatund'],
    first: {
      choose: [['Amount', '6'], 'Save'],
      // This amount is compared in whole units, 6 and not 600, after `Number` has converted the
      // value.
      stands: (app) => savedPayments(app).some(({ amount }) => Number(amount.value) === 6),
    },
    second: {
      choose: [['Description', 'Mai'], 'Save'],
      stands: (app) => savedPayments(app).some(({ description }) => description === 'Mai'),
    },
  },
];

test.each(rows)('$operation keeps an earlier setting that is still on its way', async (row) => {
  const { operation, open, reach, first, second, isRelative = false } = row;
  const app = await openApp(open);
  // Must be set before the first steps, or their request would get through. With `once` the second
  // setting's request is not held.
  const release = app.bank.hold(operation, { once: true });
  await walk(app, [...reach, ...first.choose]);
  // The held request already counts as sent. Leaving before this point could abandon the form with
  // nothing on its way.
  await waitFor('the request', () => app.bank.sent(operation).length > 0);
  await waitFor('a word about the wait', () => findTexts(/not answered yet/).length > 0, TOLD_WITHIN);
  await leave();
  // Returns to the starting place that `reach` expects. Rows without a route, such as those of the
  // saver, start from Home.
  if (open?.route) await navigate(...open.route);
  else await press('Home');
  // The timer is not awaited, so the second setting is begun while the first request is still
  // held, and the release falls during its steps or the wait after them.
  setTimeout(release, 15_000);
  await walk(app, [...reach, ...second.choose]);
  // Longer than the timer: even if the steps took no time, the first request would have been free
  // for 15 seconds when the records are read.
  await wait(30_000);

  // A refusal is accepted only in the relative rows, and only if its message is still on the
  // screen at the end. In the other rows both settings must stand whatever the screen says.
  const isRefused = isRelative && findTexts(/in the meantime/).length > 0;
  // The first setting has to stand in every row. After a refusal the expected pair is true and
  // false, so a change that was reported as refused but made all the same fails too.
  expect(
    [first, second].map(({ stands }) => stands(app)),
    describePage(),
  ).toEqual([true, !isRefused]);
});
