// After a lost answer, the same payment is recognised however it is entered, and no other is taken for it.
import { ordersAt, ordersOf } from '@bank/features/payments/orders';
import { navigate, openApp, press, see, settled, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect, test } from 'vitest';
import { deletePayments } from '@/banking/payments/paymentApi';
import { Status } from '@/banking/payments/paymentLists';
import { restartDoubts } from '@/core/changes/doubts';
import { directBank } from '@/core/graphql/bank';
import { bookingsOf, type Change, customersOf, type Step } from './change';
import { enterPayment, typePayment } from './payments';
import { DOUBT, insist, isOffered, leave, loseAnswer, waitFor, walk } from './steps';

/**
 * Typed by hand, this account has to count as the same recipient that enterPayment chooses.
 */
const MARKO = 'EE289100000020417733';
const pay = (...payment: Parameters<typeof enterPayment>): Step[] => [...enterPayment(...payment), 'Confirm'];
/**
 * Goes back from the confirmation and enters another amount, so the payment that is confirmed
 * differs from the one first entered.
 */
const correct = (amount: string): Step[] => ['Back', ['Amount', amount], 'Pay', 'Confirm'];
/**
 * The rest parameter is a tuple, so both the account and the amount must be given. The recipient's
 * name is fixed.
 */
const typeAndPay = (...[iban, amount]: [string, string]): Step[] => [
  ...typePayment('Marko', iban, amount),
  'Confirm',
];
const openPayments = () => navigate('paymentsTab');

/**
 * The steps in lost make a payment whose answer never arrives, and those in again enter it once
 * more. What before holds is walked first and answered as usual.
 */
type Case = { name: string; open?: Change['open']; before?: Step[]; lost: Step[]; again: Step[] };

test.each<Case>([
  { name: 'typed instead of chosen', lost: pay('45,17'), again: typeAndPay(MARKO, '45,17') },
  {
    name: 'corrected after a look back',
    lost: [...enterPayment('5'), ...correct('45,17')],
    again: pay('45,17'),
  },
  { name: 'corrected to it', lost: pay('45,17'), again: [...enterPayment('5'), ...correct('45,17')] },
  {
    name: 'first confirmed from those that waited',
    lost: [...enterPayment('45,17'), 'Add as pending', openPayments, 'Marko Kivisild', 'Confirm'],
    again: typeAndPay(MARKO, '45,17'),
  },
  {
    name: 'entered after midnight',
    open: { date: '2026-03-20T23:59:00+02:00' },
    lost: pay('45,17'),
    again: [() => wait(60_000), ...pay('45,17')],
  },
  {
    name: 'signed at the bank, which then makes it by itself',
    open: { as: 'Peeter' },
    lost: [({ bank }) => bank.refuse('getPaymentConfirmStatus'), ...typeAndPay(MARKO, '45,17')],
    again: typeAndPay(MARKO, '45,17'),
  },
  { name: 'the third of its kind', before: pay('45,17'), lost: pay('45,17'), again: pay('45,17') },
])('a payment that may have been made is asked about: $name', async ({ open, before, lost, again }) => {
  const app = await openApp(open);
  // Counts bookings of exactly -4517 cents, the 45,17 that leaves the account.
  const payments = bookingsOf(-45_17);
  // The earlier payment is equal and complete, so the lost one is the second and the repeat the
  // third.
  if (before) {
    await walk(app, before);
    await wait(5000);
    await leave();
  }
  await loseAnswer(app, 'confirmPayment', lost);
  // Counted after the lost payment, so the difference at the end is the repeat alone.
  const made = payments(app);
  const questions = await insist(app, again, () => expect(payments(app)).toBe(made));
  // Exactly one question, and it names both the amount and the recipient.
  expect(questions, describePage()).toEqual([expect.stringMatching(/45,17.*Marko/)]);
  expect(payments(app) - made, describePage()).toBe(1);
});

test.each<Case & { cents: number }>([
  {
    name: 'what it was before its correction',
    lost: [...enterPayment('5'), ...correct('5,17')],
    again: pay('5'),
    cents: 5_00,
  },
  { name: 'a cent more', lost: pay('45,17'), again: pay('45,18'), cents: 45_18 },
  {
    name: 'from another account',
    lost: pay('45,17'),
    again: pay('45,17', /^Igapäevane/, /^Tagavara/),
    cents: 45_17,
  },
  {
    name: 'to another account',
    lost: pay('45,17'),
    again: typeAndPay('EE029200000030220871', '45,17'),
    cents: 45_17,
  },
])('another payment is made without a question: $name', async ({ lost, again, cents }) => {
  const app = await openApp();
  await loseAnswer(app, 'confirmPayment', lost);
  // Counted after the loss, because some cases lose a payment of the same amount, such as 45,17
  // from another account.
  const before = bookingsOf(-cents)(app);
  // An empty list of questions: a difference in amount or in either account makes it another
  // payment.
  expect(await insist(app, again)).toEqual([]);
  expect(bookingsOf(-cents)(app) - before, describePage()).toBe(1);
});

const openBulk = () => navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });

test.each<{ place: string; operation: string; confirm: Step[] }>([
  {
    place: 'on the page for several',
    operation: 'confirmPaymentsWithSignChannel',
    confirm: [openBulk, () => press(/^Marko Kivisild/), /^Confirm selected/],
  },
  {
    place: 'one by one',
    operation: 'confirmPayment',
    confirm: [openPayments, () => press('Marko Kivisild'), 'Confirm'],
  },
])('of two equal payments that wait, each gets its own signature: $place', async ({ operation, confirm }) => {
  const app = await openApp();
  for (const _ of ['first', 'second']) {
    await walk(app, [...enterPayment('45,17'), 'Add as pending']);
    await wait(2000);
  }
  // Only the first confirmation is answered late, so the second one goes through normally.
  app.bank.answerLate(operation, 40_000, { once: true });
  await walk(app, confirm);
  await wait(20_000);
  // The customer leaves after 20 of the 40 seconds, while the first answer is still on its way.
  await leave();
  await insist(app, confirm);
  // Takes the test past the late answer, so both confirmations are finished when the bank is
  // counted.
  await wait(60_000);
  const waiting = customersOf(app).flatMap((customer) => ordersAt(customer, 'unconfirmed')).length;
  // Both numbers are needed. Two bookings with none waiting show that the second signature went to
  // the other payment, not again to the first.
  expect({ made: bookingsOf(-45_17)(app), waiting }, describePage()).toEqual({ made: 2, waiting: 0 });
});

test('payments that were signed together are asked about one by one where the bank has not said what has come of them', async () => {
  const app = await openApp();
  const forLater: Step[] = ['More choices', /^Payment date/, '23 March 2026'];
  // The amounts differ by one euro, so each question can be traced to its own payment.
  const amounts = ['45,17', '46,17'];
  for (const amount of amounts) {
    await walk(app, [...enterPayment(amount, ...forLater), 'Add as pending']);
    await wait(2000);
  }
  // The bank takes the signature but gives null when asked for the outcome, so the application
  // can't tell which payments were made.
  app.bank.answer('getConfirmPaymentsStatus', null);
  await walk(app, [openBulk, 'Select all', /^Confirm selected/]);
  await wait(5000);
  await leave();
  for (const amount of amounts) {
    const questions = await insist(app, [...enterPayment(amount, ...forLater), 'Confirm']);
    expect(questions, describePage()).toEqual([expect.stringContaining(amount)]);
    await press('Close');
  }
});

test('a payment that may have been made is asked about also after only another could be cancelled with it', async () => {
  const app = await openApp();
  await loseAnswer(app, 'confirmPayment', pay('45,17'));
  // The latest order of 45,17 is the one whose answer was lost; its id is needed for the reply
  // below.
  const made = customersOf(app)
    .flatMap(ordersOf)
    .findLast(({ cents }) => cents === 45_17);
  // The reply says OK for an unrelated payment and ERROR for the doubtful one. Only an OK for its
  // own id could mean that it is gone.
  const results = [
    { id: 'another', status: 'OK' },
    { id: made?.id ?? '', status: 'ERROR' },
  ];
  app.bank.answer('deletePayments', { deletePayments: results }, { once: true });
  // Calls the function directly rather than through the page, since the other id belongs to no
  // payment that could be chosen there.
  await settled(
    deletePayments(
      directBank,
      results.map(({ id }) => id),
    ),
  );
  expect(await insist(app, typeAndPay(MARKO, '45,17')), describePage()).toHaveLength(1);
});

/** The user leaves before the answer, which comes later than anybody waits for it. */
const leaveBeforeAnswer: typeof loseAnswer = async (app, operation, steps) => {
  // The 60 seconds are split below: 20 pass before the customer leaves and 40 after.
  app.bank.answerLate(operation, 60_000, { once: true });
  await walk(app, steps);
  await wait(20_000);
  await leave();
  await wait(40_000);
};

/** The first try has paid, but its answer is lost. The second is refused. */
const tryTwice: typeof loseAnswer = async (app, operation, steps) => {
  // With afterEffect the bank pays first and then loses the answer, which is why the second try
  // meets a payment already confirmed.
  app.bank.lose(operation, { afterEffect: true });
  await walk(app, steps);
  await see(DOUBT);
  // The connection has to work again, or the second try would be lost as well and not refused.
  app.bank.restore();
  await press('Confirm');
  await see('This payment has already been confirmed.');
  // A refusal of the second try says nothing new about the first, so the doubt must outlive it.
  await leave();
};

test.each([
  { when: 'its answer was lost', lose: loseAnswer },
  { when: 'it was left', lose: leaveBeforeAnswer },
  { when: 'a second try was refused', lose: tryTwice },
])(
  'a payment that may have been made is asked about once, also after $when and the application was closed',
  async ({ lose }) => {
    const app = await openApp();
    await lose(app, 'confirmPayment', pay('45,17'));
    // Started again, the application knows only what it has written down on the phone.
    restartDoubts();
    expect(await insist(app, typeAndPay(MARKO, '45,17'))).toEqual([expect.stringMatching(/45,17.*Marko/)]);
    await press('Close');
    // The repeat was answered and the question has been settled, so a further equal payment is
    // made without one.
    expect(await insist(app, typeAndPay(MARKO, '45,17'))).toEqual([]);
  },
);

test('a payment for tomorrow that may have been taken is asked about also once it has been made', async () => {
  // Two minutes before midnight, so that the payment date chosen below is the next day.
  const app = await openApp({ date: '2026-03-20T23:58:00+02:00' });
  const made = bookingsOf(-45_17);
  await loseAnswer(app, 'confirmPayment', pay('45,17', 'More choices', /^Payment date/, '21 March 2026'));
  // Nothing is booked on the first round. The 120 seconds at its end lead past midnight, and on
  // the second round the bank has made the payment. The payments page is opened both times, so the
  // application sees each state.
  for (const count of [0, 1]) {
    await openPayments();
    await wait(5000);
    expect(made(app)).toBe(count);
    await leave();
    await wait(120_000);
  }
  expect(await insist(app, pay('45,17')), describePage()).toHaveLength(1);
});

test('a payment for later that may have been taken is asked about also while the bank can’t read which have been', async () => {
  const app = await openApp();
  const later = pay('45,17', 'More choices', /^Payment date/, '23 March 2026');
  await loseAnswer(app, 'confirmPayment', later);
  const openPending = () => navigate('SimplifiedBulkView', { status: Status.AUTOMATED });
  // The first visit is made while both lists can be read, the second while they can't.
  await openPending();
  await wait(5000);
  await leave();
  // A failed reading must not pass for an empty list, which would look as if the payment had never
  // been taken.
  app.bank.lack('getUnconfirmedPayments', 'getAwaitingOperationsV2');
  await openPending();
  await wait(5000);
  // Lifted before the payment is entered again, so the question doesn't come from a fault that
  // still lasts.
  app.bank.restore();
  await leave();
  expect(await insist(app, later), describePage()).toHaveLength(1);
});

test.each([
  { when: 'unasked', earlier: [], asked: 0 },
  { when: 'after a question where it may be paid by an earlier one', earlier: ['Cancel'], asked: 1 },
])(
  'where the bank pays by the signature, a payment whose signing was refused on the phone is entered anew $when',
  async ({ earlier, asked }) => {
    const app = await openApp({ as: 'Peeter', route: ['paymentsTab'] });
    const enter = typeAndPay('EE029200000030220871', '45,17');
    // Takes the last step, 'Confirm', off enter and keeps it as a list of its own, so the form can
    // be filled once and confirmed several times.
    const confirm = enter.splice(-1);
    await walk(app, enter);
    // The phone stays silent, so the code is still on the page when 'Cancel' is pressed.
    await app.phoneAnswers('silence');
    // Does nothing in the unasked case, where earlier is empty. Otherwise it leaves a signing that
    // was neither confirmed nor refused, and that one may still pay.
    for (const button of earlier) await walk(app, [...confirm, () => see(/^\d{4}$/), button]);
    await app.phoneAnswers('refuse');
    await walk(app, confirm);
    await wait(10_000);
    // The repeat needs an owner who signs, so the refusal is lifted first.
    await app.phoneAnswers('confirm');
    await leave();
    // A refused signing alone leaves no doubt and gives no question; the cancelled one before it
    // gives one.
    expect(await insist(app, [...enter, ...confirm])).toHaveLength(asked);
  },
);

test.each([
  { next: 'the same person', signIn: ['Log in with Smart-ID'], asked: 1 },
  {
    next: 'somebody else',
    signIn: [
      'Change login method or user',
      'Log in with Smart-ID',
      ['Personal code or username', '38002240210'],
      'Log in',
    ],
    asked: 0,
  },
] satisfies { next: string; signIn: Step[]; asked: number }[])(
  'after a sign-out, a payment that may have been made is asked about: $next',
  async ({ signIn, asked }) => {
    const app = await openApp();
    await loseAnswer(app, 'confirmPayment', pay('45,17'));
    await walk(app, ['Home', 'Profile and settings', 'Log out', ...signIn]);
    // Signing in takes a while, and the tabs show that it is over.
    await waitFor('the tabs', () => isOffered('Payments'));
    await wait(3000);
    // The doubt belongs to the person who paid: it survives a sign-out, but somebody else on the
    // same phone isn't asked about it.
    expect(await insist(app, typeAndPay(MARKO, '45,17')), describePage()).toHaveLength(asked);
  },
);
