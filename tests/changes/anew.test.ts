// A payment whose answer was lost has been cancelled since: entered anew, it is made.
import { ordersAt } from '@bank/features/payments/orders';
import { navigate, openApp, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect, test } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';
import { type App, bookingsOf, customersOf, type Step } from './change';
import { enterPayment } from './payments';
import { insist, leave, loseAnswer, walk } from './steps';

/**
 * Each payment in these tests has this amount, and the counts look for the same sum in cents,
 * 45_17.
 */
const enterSame = (...choices: Step[]) => enterPayment('45,17', ...choices);
const payLater = [...enterSame('More choices', /^Payment date/, '23 March 2026'), 'Confirm'];
const cancel = ['Marko Kivisild', 'Cancel', 'Yes'];
/**
 * A confirmed payment for a later day is looked for in the automated view, an unconfirmed one on
 * the payments tab. Both walks navigate first, because the customer has left the payment by then.
 */
const cancelWaiting = [() => navigate('SimplifiedBulkView', { status: Status.AUTOMATED }), ...cancel];
const cancelUnconfirmed = [() => navigate('paymentsTab'), ...cancel];

const awaiting = (app: App) =>
  customersOf(app)
    .flatMap((customer) => ordersAt(customer, 'awaiting'))
    .filter(({ cents }) => cents === 45_17).length;

const pause = () => wait(5000);

test.each<{
  name: string;
  operation: string;
  isLate?: boolean;
  before?: Step[];
  first: Step[];
  undo: Step[];
  again: Step[];
  count: (app: App) => number;
}>([
  {
    name: 'one of two equal payments for a later day',
    operation: 'confirmPayment',
    before: [...payLater, pause],
    first: payLater,
    undo: cancelWaiting,
    again: payLater,
    count: awaiting,
  },
  {
    name: 'a payment whose confirmation is still unanswered',
    operation: 'confirmPayment',
    isLate: true,
    first: payLater,
    undo: cancelWaiting,
    again: payLater,
    count: awaiting,
  },
  {
    name: 'a payment that was only entered',
    operation: 'initiatePayment',
    first: enterSame(),
    undo: cancelUnconfirmed,
    again: [...enterSame(), 'Confirm'],
    count: bookingsOf(-45_17),
  },
  {
    name: 'one of two equal payments that were only entered',
    operation: 'initiatePayment',
    before: [...enterSame(), 'Add as pending', pause],
    first: enterSame(),
    undo: cancelUnconfirmed,
    again: [...enterSame(), 'Confirm'],
    count: bookingsOf(-45_17),
  },
])('$name is made anew', async ({ operation, isLate, before = [], first, undo, again, count }) => {
  const app = await openApp();
  await app.bank.demo('conditions', { remembersIds: true });
  await walk(app, before);
  await leave();
  if (isLate) {
    // Longer than the 18 seconds that are waited after the walk, so the customer leaves while the
    // confirmation is still unanswered.
    app.bank.answerLate(operation, 44_000, { once: true });
    await walk(app, first);
    await wait(18_000);
    await leave();
  } else await loseAnswer(app, operation, first);
  // The pause gives the cancellation time to settle before the count is taken.
  await walk(app, [...undo, pause]);
  // Counted after the cancellation, so that an equal payment from before doesn't spoil the result.
  // In the first row two payments wait, one is cancelled and 1 is left. Entered anew, the payment
  // makes it 2, and 2 - 1 = 1.
  const left = count(app);
  await insist(app, again);
  await wait(5000);
  expect(count(app) - left, describePage()).toBe(1);
});
