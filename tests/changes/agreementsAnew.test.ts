// An agreement whose answer was lost is entered anew: after its end, or beside an equal one.
import { depositsOf, State } from '@bank/features/deposits/deposits';
import { eBillAgreementsOf, MANUAL } from '@bank/features/standing/eBills';
import { sellers } from '@bank/features/standing/sellers';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { navigate, openApp, press, see, wait } from '@tests/app';
import { describePage, findTexts } from '@tests/page';
import { expect, test } from 'vitest';
import { standing } from './agreements';
import { type App, customersOf, type Step } from './change';
import { savings } from './savings';
import { goBack, walk } from './steps';

/**
 * Borrows the steps of a row from the tables of changes, those that reach the form followed by
 * those that commit it. Without of, only a row that has none matches. If no row matches, the list
 * is empty and nothing is thrown.
 */
const stepsOf = (operation: string, of?: string) => {
  const row = [...standing, ...savings].find((other) => other.operation === operation && other.of === of);
  return [...(row?.reach ?? []), ...(row?.commit ?? [])];
};

interface Kind {
  operation: string;
  /** The query that lists the customer's agreements. */
  record: string;
  /**
   * Begins with a step that opens a page, so it can be walked from wherever the test is.
   */
  enter: Step[];
  /** Ends one of them: the first in the list, or the last. */
  end: (index: number) => Step[];
  /**
   * Counts at the bank what is in force now; an agreement that has ended drops out.
   */
  count: (app: App) => number;
}

const openPayments = () => navigate('paymentsTab');

const termDeposit: Kind = {
  operation: 'initiateDepositActivation',
  record: 'getDepositProfile',
  enter: [() => navigate('CreateDeposit'), ...stepsOf('initiateDepositActivation', 'a term deposit')],
  // Equal deposits look alike on the page, so the index tells which one to press. The \s in the
  // pattern also matches a non-breaking space between the thousands.
  end: (index) => [
    () => navigate('moreTab'),
    () => press(/1\s017/, { index }),
    ...['Terminating the agreement', 'Yes', 'Immediately'],
  ],
  // The 1 017 on the page is 1017_00 cents here. A terminated deposit keeps its amount but is no
  // longer ACTIVE.
  count: (app) =>
    customersOf(app)
      .flatMap(depositsOf)
      .filter(({ cents, state }) => cents === 1017_00 && state === State.ACTIVE).length,
};

const standingOrder: Kind = {
  operation: 'confirmRegularPaymentAgreement',
  record: 'getRegularPaymentAgreements',
  enter: [openPayments, ...stepsOf('confirmRegularPaymentAgreement')],
  end: (index) => [
    ...[openPayments, 'Standing orders', () => press('Suvila', { index })],
    ...['Cancel this agreement', 'Yes'],
  ],
  count: (app) =>
    customersOf(app)
      .flatMap(standingOrdersOf)
      .filter(({ terms, state }) => terms.beneficiaryName === 'Suvila' && state === 'RLPAYMENT_ACTIVE')
      .length,
};

/** The bank allows only one for each number at a seller, so it has no equal one. */
const eInvoice: Kind = {
  operation: 'modifyEBillAgreement',
  record: 'getEBillAgreements',
  enter: [openPayments, ...stepsOf('modifyEBillAgreement', 'an order that is to be paid automatically')],
  // Takes no index, as there is just one to end.
  end: () => [openPayments, 'E-invoices', 'Haljas Jäätmevedu OÜ', 'Cancel', 'Yes'],
  // The order itself exists from the start and may outlive the agreement, so it counts only while
  // it is not paid by hand.
  count: (app) =>
    customersOf(app)
      .flatMap(eBillAgreementsOf)
      .filter(({ terms }) => terms.seller === sellers.waste && terms.dayType !== MANUAL).length,
};

/**
 * Looks at the page as it is now and doesn't wait, so a test has to give the question time to
 * appear first.
 */
const isAsked = () => findTexts(/ again\?$/).length > 0;

/** The bank makes it, but its answer is lost, and so is the list in which the application looks for it. */
const enterUnanswered = async (app: App, { operation, record, enter }: Kind) => {
  const { bank } = app;
  bank.on(operation, async (request, forward) => {
    // The request goes on to the bank first, so the agreement is really made before its answer is
    // dropped.
    await forward(request);
    // Comes before refuse, since restoring afterwards would lift the refusal too. With once, only
    // the first look at the list fails, and later ones work.
    bank.restore();
    bank.refuse(record, { once: true });
    // The error that a browser's fetch gives when the network fails.
    throw new TypeError('Failed to fetch');
  });
  await walk(app, enter);
  await see(/could not find out/, { within: 60 });
};

test.each([
  { kind: termDeposit, isLate: false },
  { kind: termDeposit, isLate: true },
  { kind: standingOrder, isLate: false },
  { kind: standingOrder, isLate: true },
  { kind: eInvoice, isLate: false },
  { kind: eInvoice, isLate: true },
])(
  'an agreement ended since is made anew without a question: $kind.operation, answer still to come: $isLate',
  async ({ kind, isLate }) => {
    const app = await openApp();
    if (isLate) {
      // The answer takes 40 seconds, so the page says that it is missing well before it comes.
      app.bank.answerLate(kind.operation, 40_000, { once: true });
      await walk(app, kind.enter);
      await see(/not answered yet/, { within: 30 });
    } else await enterUnanswered(app, kind);
    // The bank has made the agreement already, though the application has no answer for it.
    expect(kind.count(app)).toBe(1);
    await walk(app, kind.end(0));
    // Longer than the 40 seconds of the late answer, so that answer has arrived before the
    // agreement is entered anew.
    await wait(50_000);
    expect(kind.count(app), describePage()).toBe(0);

    await walk(app, kind.enter);
    await wait(10_000);
    // One agreement is in force and nothing was asked: the earlier one has ended, so the new one
    // can't be a repeat.
    expect([kind.count(app), isAsked()], describePage()).toEqual([1, false]);
  },
);

// The e-invoice is left out because it can't have an equal.
test.each([termDeposit, standingOrder])(
  'once an equal agreement has ended, the unanswered one is asked about, and made again on a yes: $operation',
  async (kind) => {
    const app = await openApp();
    await walk(app, kind.enter);
    await wait(10_000);
    await enterUnanswered(app, kind);
    // One was answered and one was not, and the bank holds both.
    expect(kind.count(app)).toBe(2);
    await walk(app, kind.end(0));
    await wait(10_000);
    await walk(app, kind.enter);
    await wait(3000);
    // One of the two is left. It may be the unanswered one, so the application asks, and makes
    // nothing until the answer.
    expect([kind.count(app), isAsked()], describePage()).toEqual([1, true]);
    await press('Yes');
    await wait(10_000);
    expect(kind.count(app), describePage()).toBe(2);
  },
);

test('a standing order that was made after its customer had gone back is asked about once, also if the next one isn’t signed', async () => {
  const app = await openApp();
  const { operation, enter } = standingOrder;
  // Late enough for the customer to see the notice and go back, yet within the 30 seconds that the
  // test then waits for the result.
  app.bank.answerLate(operation, 25_000, { once: true });
  await walk(app, enter);
  await see(/not answered yet/, { within: 30 });
  await goBack();
  await see('Saving the standing order to Suvila: done', { within: 30 });
  await app.phoneAnswers('silence');
  // Going back has led to the standing orders already, so the steps before 'New recipient' are
  // skipped.
  await walk(app, enter.slice(enter.indexOf('New recipient')));
  await see('Saving the standing order to Suvila: done a minute ago. Do it again?');
  await press('Yes');
  await press('Cancel');
  await walk(app, ['Conclude the agreement', 'Yes']);
  // The four-digit code for signing appears at once: the question was answered with a yes before
  // and isn't put a second time.
  await see(/^\d{4}$/);
});

test('a standing order without an answer is asked about also after its customer has concluded one to somebody else', async () => {
  const app = await openApp();
  await enterUnanswered(app, standingOrder);
  await goBack();
  await walk(app, [
    'New recipient',
    ['Beneficiary', 'Marko'],
    ['Beneficiary’s account', 'EE289100000020417733'],
    ['Description', 'Vesi'],
    ['Amount', '12'],
    'Conclude the agreement',
    'Yes',
    () =>
      see(/^Saving the standing order to Suvila: .* Saving the standing order to Marko: do this as well\?$/),
    'Yes',
    () => see('Standing order agreement has been concluded.', { within: 30 }),
    ...standingOrder.enter,
  ]);
  await see(/^Saving the standing order to Suvila: .* Do it again\?$/);
  // The last question is still open, so the repeat has not been made.
  expect(standingOrder.count(app)).toBe(1);
});
