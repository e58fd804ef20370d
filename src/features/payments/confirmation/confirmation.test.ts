/*
 * Drives the application against a test bank and checks both what the payment confirmation page
 * says and what the bank has really carried out. Many tests start from openConfirmation, which
 * enters an order, opens its page and hands back received(), the cents that have reached the
 * recipient since. Two ways of paying run through the tests: either the application polls
 * getSignStatus and then sends confirmPayment itself, or signAndConfirmPayment lets the bank
 * confirm and the application only polls getPaymentConfirmStatus. Faults are set on the bank just
 * before the press they should hit, so their place among the steps matters. A lost answer must
 * read as an unknown outcome, not as a failure, since the money may have moved.
 */
import {
  order as newOrder,
  type Order,
  ordersAt,
  ordersOf,
  paymentTermsOf,
  removeOrder,
} from '@bank/features/payments/orders';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { TRIINU } from '@bank/features/rights/seed';
import { balanceOf } from '@bank/people/bookings';
import { makeIban, withReferenceDigit } from '@bank/people/iban';
import type { Person } from '@bank/people/types';
import { act, cleanup, fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  settled,
  startApp,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { typePayment } from '@tests/changes/payments';
import { leave, walk } from '@tests/changes/steps';
import type { TestBank } from '@tests/connectBank';
import { describe, expect, test, vi } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { confirmPayment, initiatePaymentOrder } from '@/banking/payments/paymentApi';
import { Status } from '@/banking/payments/paymentLists';
import * as doubts from '@/core/changes/doubts';
import * as unknownOutcome from '@/core/changes/unknownOutcome';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { directBank } from '@/core/graphql/bank';
import { type PaymentOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch, getState } from '@/core/store/store';
import type { ConfirmationParams } from '@/features/payments/routes';
import { createSignRequest } from '@/features/signing/signSession';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { createBankSideSigning } from './bankSideSigning';
import { createPaymentJws, signBiometricPayment } from './biometricPayment';
import { signPayment } from './confirmation.changes';

const OSKARS_ACCOUNT = makeIban('90', 10066204);
/**
 * Anchored at both ends, so that an amount or an account number with four digits in it doesn't
 * pass for a control code.
 */
const CODE = /^\d{4}$/;
const NO_RESPONSE = /^The bank is not responding/;
const UNKNOWN = /We could not find out whether the payment was made/;

/**
 * Enters an order straight at the bank, without the form. The changes are spread last and so win
 * over the defaults. With the id of an order that exists, they change that order instead of adding
 * one, which several tests use to alter a payment behind the page's back.
 */
const initiate = async (value: string, changes: Partial<PaymentOrder> = {}) => {
  const outcome = await settled(
    initiatePaymentOrder(directBank, {
      ...createEmptyOrder(getState().profile.currentAccount, 'Oskar Mägi', {
        accountNumber: OSKARS_ACCOUNT,
        currency: 'EUR',
      }),
      amount: { value, currency: 'EUR' },
      description: 'Sünnipäevaks',
      ...changes,
    }),
  );
  // Ends the test where the set-up went wrong, instead of letting it go on with an order that
  // doesn't exist.
  if (!outcome.ok) throw new Error(outcome.error.message);
  return outcome.data;
};

/**
 * What openApp takes, and on top of that the order and the route's parameters. The id is left out
 * of these because only the bank's answer to the new order gives it.
 */
type Options = NonNullable<Parameters<typeof openApp>[0]> & {
  value?: string;
  changes?: Partial<PaymentOrder>;
  params?: Omit<ConfirmationParams, 'id'>;
};

/**
 * The application has to be open first, since the order is made from the current account in its
 * store. The recipient's balance is read before anything is paid, so received() gives a difference
 * in cents and doesn't depend on the seed: a payment of 45.00 makes it 4500, a refused one leaves
 * it at 0.
 */
const openConfirmation = async ({ value = '45.00', changes, params, ...options }: Options = {}) => {
  const app = await openApp(options);
  const { pocketMoney } = app.bank.world.cast.oskar.accounts;
  const before = balanceOf(pocketMoney).balance;
  const order = await initiate(value, changes);
  // Navigation passes on just the id, so the order itself has to be in the store before the page
  // opens.
  dispatch(setPaymentOrder(order));
  await navigate('PaymentConfirmation', { id: order.id, ...params });
  await see('Sünnipäevaks');
  await wait(500);
  return { ...app, order, received: () => balanceOf(pocketMoney).balance - before };
};

// The failed payment takes one press more: "Pay" comes before "Confirm".
test.each([
  { what: 'an unconfirmed payment', name: 'Korteriühistu Posti 11', pay: ['Confirm'] },
  { what: 'a failed payment', name: 'Autosalong Lootsi OÜ', pay: ['Pay', 'Confirm'] },
])('$what leaves the list once it is paid', async ({ name, pay }) => {
  await openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    prepare: ({ person }) => {
      // 12.17 EUR for whichever order the row opens. That is less than the 12.50 that a test below
      // pays without a signature.
      for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer))) order.cents = 12_17;
    },
  });
  await press(name);
  for (const button of pay) await press(button);
  await see('Payment made');
  await press('Close');
  // Waits for a text of the page behind the closed result. Without it, the name would be missing
  // simply because the list isn't back yet.
  await see('Money request');
  await notSee(name);
});

/**
 * The balance that the application holds, not the bank's. Without an account it is NaN, which is
 * close to no number, so a comparison fails instead of passing by chance.
 */
const shownBalance = () => Number(getState().profile.currentProfile.accounts[0]?.balance.value);

// The fields that aren't taken out below are handed on to openConfirmation, so a row can also
// choose the sign-in method. The signType is what confirmPayment must carry, and null stands for
// no signature at all.
test.each([
  { way: 'without a signature', value: '12.50', cents: 1250, signType: null },
  { way: 'with Smart-ID', value: '45.00', cents: 4500, signType: 'SMARTID' },
  { way: 'with Mobile-ID', method: 'MOBILE_ID', value: '45.00', cents: 4500, signType: 'MOBILEID' },
] as const)(
  'a payment is made $way, and the balance updates',
  async ({ way: _, cents, signType, ...options }) => {
    const { bank, received } = await openConfirmation(options);
    const before = shownBalance();
    await press('Confirm');
    await see('Payment made');
    // One pattern fits both amounts in the table, 12,50 and 45,00.
    await see(/Oskar Mägi will receive \d\d,\d0 EUR/);
    // An array has to match in length too, so this also proves that the confirmation was sent just
    // once.
    expect(bank.sent('confirmPayment')).toMatchObject([{ payment: { signType } }]);
    expect(received()).toBe(cents);
    expect(currentRoute()?.name).toBe('paymentsTab');
    // The new balance may arrive after the result is shown, hence the retrying. It is compared
    // loosely because euros are fractions here: 1250 cents become 12.5.
    await until(() => expect(shownBalance()).toBeCloseTo(before - cents / 100));
  },
);

// The two names stand for the two ways of paying: for the first the application sends the
// confirmation after the signature, for the second the bank confirms by itself. A signing that
// fails must look the same to both.
describe.each(['Kadri', 'Peeter'])('a signing by %s', (as) => {
  test.each([
    ['refuse', 'Signing cancelled by user.'],
    ['wrongCode', 'You have selected the wrong verification code.'],
    ['noAnswer', 'Time for entering PIN expired!'],
    ['simError', 'Payment confirmation failed'],
  ])('that ends in %s shows the error, and can be retried', async (answer, message) => {
    const { phoneAnswers, received, bank } = await openConfirmation({ as });
    await phoneAnswers(answer);
    await press('Confirm');
    await see(message);
    expect(received()).toBe(0);

    // The same order is signed again on the same page, so a failed signing must leave it waiting
    // and the button usable.
    await phoneAnswers('confirm');
    await press('Confirm');
    await see('Payment made');
    expect(received()).toBe(4500);
    // The bank confirms Peeter's payments by itself.
    expect(bank.sent('confirmPayment')).toHaveLength(as === 'Peeter' ? 0 : 1);
  });
});

test('Cancel closes the control code without an error, and stops polling', async () => {
  const { bank, received } = await openConfirmation();
  await press('Confirm');
  await see(CODE);
  await press('Cancel');
  await notSee(CODE);
  // Counted only once the code is gone. If the number is the same five seconds later, no poll has
  // outlived the cancelling.
  const polls = bank.sent('getSignStatus').length;
  await wait(5000);
  expect(bank.sent('getSignStatus')).toHaveLength(polls);
  expect(received()).toBe(0);
  expect(await control('Confirm')).toMatchObject({ disabled: false });
});

// Where the application confirms, a signing without a status has paid nothing, so it is enough to
// say that the bank doesn't respond. Where the bank confirms, the PIN may still lead to a payment,
// so the outcome is unknown and is reported under the operation that started it.
test.each([
  { as: 'Kadri', poll: 'getSignStatus', fault: 'lose', after: 0, message: NO_RESPONSE, unknown: [] },
  { as: 'Kadri', poll: 'getSignStatus', fault: 'fail', after: 0, message: NO_RESPONSE, unknown: [] },
  {
    as: 'Peeter',
    poll: 'getPaymentConfirmStatus',
    fault: 'lose',
    // By then the bank has said that it waits for the PIN.
    after: 60_000,
    message: UNKNOWN,
    unknown: ['signAndConfirmPayment'],
  },
] as const)(
  'a signing by $as ends after four minutes without $poll ($fault), and does not blame a late PIN',
  async ({ as, poll, fault, after, message, unknown }) => {
    // The spy still calls the real function, so the page behaves as usual while the reports are
    // counted.
    const report = vi.spyOn(unknownOutcome, 'reportUnknownOutcome');
    const { bank, phoneAnswers } = await openConfirmation({ as });
    await phoneAnswers('silence');
    // Not awaited, so the fault sets in while the signing below is under way. With 60 000 the
    // polls work for the first minute, with 0 they fail from the start.
    setTimeout(() => bank[fault](poll), after);
    await press('Confirm');
    // Brackets the four minutes: after 235 seconds the code must still be there, and within 10
    // more, so by 245, the message has to show.
    await wait(235_000);
    await see(CODE);
    await see(message, { within: 10 });
    expect(report.mock.calls.map(([{ operation }]) => operation)).toEqual(unknown);
  },
);

test('a payment that the bank may make by itself is not called failed when it refuses to say what has come of it', async () => {
  // A refused poll is an answer, unlike a lost one, but it tells as little about the payment. It
  // must not be read as a refusal of the payment itself.
  const { bank } = await openConfirmation({ as: 'Peeter' });
  bank.refuse('getPaymentConfirmStatus');
  await press('Confirm');
  await see(UNKNOWN);
});

test('a payment whose signing the bank refuses to start is refused with its reason', async () => {
  const { bank } = await openConfirmation({ as: 'Peeter' });
  bank.refuse('signAndConfirmPayment', { localizedMessage: 'Not today.' });
  await press('Confirm');
  await see('Not today.');
});

test('a payment that the bank will make once another signatory has signed is not called made', async () => {
  const { bank } = await openConfirmation({ as: 'Peeter' });
  // The signing itself succeeds, and just this flag says that the money hasn't moved. The page
  // then has to say "confirmed" and not "made".
  bank.edit('getPaymentConfirmStatus', ({ getPaymentConfirmStatus: polled }) => {
    polled.coreIsCompleted = false;
  });
  await press('Confirm');
  await see('Payment confirmed!');
  await notSee('Payment made');
});

// While the payment may still be made, it isn't called refused, whatever text comes with the status. Entered
// anew, it is asked about.
test.each([
  { status: 'SIGNING_STARTED', outcome: { data: 'SIGNING_IN_PROGRESS' }, mayBePaid: true },
  { status: 'SIGNING_IN_PROGRESS', outcome: { data: 'SIGNING_IN_PROGRESS' }, mayBePaid: true },
  { status: 'SIGNING_COMPLETED', outcome: { data: 'SIGNING_COMPLETED' }, mayBePaid: true },
  { status: 'UNKNOWN', outcome: { data: 'UNKNOWN' }, mayBePaid: true },
  { status: 'SESSION_TIMEOUT', outcome: { data: 'SESSION_TIMEOUT' }, mayBePaid: false },
  { status: 'SIGNING_FAILED', outcome: { error: { message: 'Too late.' } }, mayBePaid: false },
  { status: 'SIGNING_USER_REFUSED', outcome: { error: { message: 'Too late.' } }, mayBePaid: false },
  {
    status: 'AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED',
    outcome: { error: { message: 'Too late.' } },
    mayBePaid: false,
  },
])('a payment that the bank confirms by itself may be paid after $status: $mayBePaid', async (row) => {
  // The polling is called directly here, so no page is needed, only the bank and the store that
  // openApp sets up.
  const { bank } = await openApp({ content: null });
  const noteRefused = vi.spyOn(doubts, 'noteRefused');
  // The text goes with each status in the table, also with those that are no failure. In the first
  // five rows it must be ignored, and in the others the English one becomes the error's message.
  const errorText = { et: 'Hilja.', en: 'Too late.', ru: 'Поздно.' };
  bank.answer('getPaymentConfirmStatus', {
    getPaymentConfirmStatus: { status: row.status, coreIsCompleted: null, errorText },
  });
  // The id reappears in the key that noteRefused gets: order 7 is noted as "payment 7".
  const { atBank } = createBankSideSigning(directBank, { ...createEmptyOrder(null), id: '7' });
  const { signal } = new AbortController();
  const polled = atBank.poll({ signRequest: createSignRequest('SMARTID'), sessionCode: null, signal });
  expect(await settled(polled)).toMatchObject(row.outcome);
  // The doubt about a payment may be withdrawn only when the bank can no longer make it.
  // SESSION_TIMEOUT shows that this doesn't follow from the kind of outcome: it comes back as
  // data, like the statuses that may still be paid, and yet counts as refused.
  expect(noteRefused.mock.calls).toEqual(row.mayBePaid ? [] : [['payment 7']]);
});

test('no control code shows for a payment whose terms could not be read again', async () => {
  const { bank, phoneAnswers } = await openConfirmation({ as: 'Peeter' });
  await phoneAnswers('silence');
  // The fault is set when the start of the signing reaches the bank. The reading of the terms
  // before it has succeeded by then, and only a later one gets lost. Set any sooner, it would keep
  // the signing from starting.
  bank.on('signAndConfirmPayment', async (request, forward) => {
    bank.lose('getUnconfirmedPayments');
    return forward(request);
  });
  await press('Confirm');
  // Once the polls run, the signing is under way and a code could be shown. Only then does its
  // absence prove anything.
  await until(() => expect(bank.sent('getPaymentConfirmStatus')).not.toEqual([]));
  await notSee(CODE);
});

test('a signing that the bank never starts is not called a late PIN', async () => {
  const { bank } = await openConfirmation();
  // 300 seconds is longer than the 240 that the test waits for the message, so the bank hasn't
  // even begun the signing when the application gives up.
  bank.delay('signPayment', 300_000);
  await press('Confirm');
  await see(NO_RESPONSE, { within: 240 });
});

// The last row has a status that sounds like success but comes without a container. There is
// nothing to confirm with, so it has to end like an error.
test.each([
  { fault: 'ERROR', status: 'ERROR', message: 'Payment confirmation failed' },
  { fault: 'a changed Smart-ID', status: 'COULD_NOT_FIND_CUSTOMER', message: /Your Smart-ID has changed/ },
  { fault: 'no container', status: 'SIGNING_STARTED', message: 'Payment confirmation failed' },
])('a start with $fault confirms nothing', async ({ status, message }) => {
  const { bank } = await openConfirmation();
  bank.answer('signPayment', {
    signPayment: { status, sessionCode: 's', verificationCode: '1', containerId: null },
  });
  // The polls would report a finished signature. If the application went on after a faulty start,
  // it would therefore get as far as confirmPayment, and the last check would notice it.
  bank.answer('getSignStatus', { getSignStatus: { status: 'SIGNING_COMPLETED' } });
  await press('Confirm');
  await see(message);
  expect(bank.sent('confirmPayment')).toEqual([]);
});

test('a payment that the bank makes by itself is not called failed when the answer to its start gets lost', async () => {
  const { bank, received } = await openConfirmation({ as: 'Peeter' });
  // With afterEffect the bank carries out the request and only its answer is lost, so the payment
  // goes through although the start looks like a failure. The application has to ask for the
  // outcome before it says anything.
  bank.lose('signAndConfirmPayment', { afterEffect: true });
  await press('Confirm');
  await see('Payment made', { within: 60 });
  expect(received()).toBe(4500);
});

test('a confirmation that the bank refuses without a reason says what has failed', async () => {
  const { bank } = await openConfirmation({ value: '10.00' });
  // An empty result carries no text of the bank's, so the page needs one of its own.
  bank.answer('confirmPayment', { confirmPayment: null });
  await press('Confirm');
  await see('Payment confirmation failed');
});

test('a lost confirmation is not reported as failed, and confirming again pays once', async () => {
  const { bank, received } = await openConfirmation({ value: '10.00' });
  // The payment is made at the first press, and just the answer disappears. Since the fault works
  // once, the second press gets through; the 1000 cents at the end, and not 2000, show that it
  // paid nothing more.
  bank.lose('confirmPayment', { afterEffect: true, once: true });
  await press('Confirm');
  await see(UNKNOWN);
  // An order that may have been paid must not be offered for keeping as if it still waited.
  await notSee('Add as pending');
  await press('Confirm');
  await see('Payment made');
  expect(received()).toBe(1000);
});

// The amounts choose which request of the repeat meets the refusal: 10.00 needs no signature and
// goes straight to confirmPayment, while 45.00 is stopped at signPayment.
test.each([
  { value: '10.00', refused: 'confirmPayment' },
  { value: '45.00', refused: 'signPayment' },
])('a repeat of a payment that was made is refused, but not called failed: $refused', async (row) => {
  const { bank, received } = await openConfirmation(row);
  bank.lose('confirmPayment', { afterEffect: true, once: true });
  await press('Confirm');
  await see(UNKNOWN, { within: 20 });
  // Set only after the first try, which has to reach the bank and pay.
  bank.refuse(row.refused);
  await press('Confirm');
  await see('This payment no longer waits for a confirmation.');
  // One payment in spite of two presses: 45.00 gives 4500.
  expect(received()).toBe(Number(row.value) * 100);
});

test('whoever repeats a payment without an answer, and leaves before it is sent, does not read "not done"', async () => {
  const { bank, received } = await openConfirmation({ value: '45.00' });
  bank.lose('confirmPayment', { afterEffect: true, once: true });
  await press('Confirm');
  await see(UNKNOWN, { within: 20 });
  // The repeat begins with reading the terms, and that answer takes 25 seconds. When the user
  // leaves, the second try has sent nothing, but the first has already paid. "Not done" would be
  // true of the second alone and would mislead about the money.
  bank.answerLate('getUnconfirmedPayments', 25_000, { once: true });
  await press('Confirm');
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  await see(/^45,00 EUR to Oskar Mägi: the bank has not said/, { within: 20 });
  await wait(9000);
  await see(/Check your statement and the Payments page before you pay again/);
  expect(received()).toBe(4500);
});

test('whoever signs again while the first try is still on its way, and leaves, does not read "not done"', async () => {
  const { bank, received } = await openConfirmation({ method: 'BIO_KEY' });
  // A delay holds up the request itself, so the bank pays only after 75 seconds. An answerLate, as
  // used below, lets the bank act at once and holds up just the reply.
  bank.delay('confirmBioPayment', 75_000, { once: true });
  for (const button of ['Confirm', 'Touch sensor']) await press(button);
  await see(UNKNOWN, { within: 50 });
  bank.answerLate('signBioPayment', 25_000, { once: true });
  for (const button of ['Confirm', 'Touch sensor']) await press(button);
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  await see(/^45,00 EUR to Oskar Mägi: the bank has not said/, { within: 20 });
  // The first try arrives in the end and pays 4500, which is why nothing said before could be
  // final.
  await until(() => expect(received()).toBe(4500));
});

test('a payment is signed also where each answer takes 40 seconds', async () => {
  const { bank, received } = await openConfirmation({ value: '45.00' });
  // The bank does its work at once, but its replies take 40 seconds. The 250 seconds below leave
  // room for six of them in a row, 6 × 40 = 240, so no single slow step may be taken for a dead
  // connection.
  bank.intercept(async (request, forward) => {
    const response = await forward(request);
    await new Promise((resolve) => setTimeout(resolve, 40_000));
    return response;
  });
  await press('Confirm');
  await see('Payment made', { within: 250 });
  expect(received()).toBe(4500);
});

test('a payment is not called failed when an error has taken a part of the answer', async () => {
  const { bank, received } = await openConfirmation({ value: '10.00' });
  // The payment is made, but the field that says so is missing from the answer. The page can't
  // tell, although received() shows the 1000 cents.
  bank.lack('confirmPayment', 'isCompleted', { once: true });
  await press('Confirm');
  await see(UNKNOWN);
  expect(received()).toBe(1000);
  await navigate('LastPayments');
  await press(/^Oskar Mägi/);
  // Entered anew with the same recipient and amount, so the unsettled payment has to be recognised
  // from these and not from an order's id.
  await type('Amount', '10');
  await press('Pay');
  await see(/^You sent this payment to the bank a minute ago: 10,00 EUR to Oskar Mägi/);
});

test.each([
  { reply: 'pays', ending: '10,00 EUR moved to Oskar Mägi', paid: 1000 },
  {
    reply: 'stays silent',
    ending: /^10,00 EUR to Oskar Mägi: the bank has not said.* statement and the Payments page/,
    paid: 0,
  },
])('a payment without an answer can be left, and its end shows when the bank $reply', async (row) => {
  const { bank, received } = await openConfirmation({ value: '10.00' });
  // Holds the answer back until the returned function is called. The row in which the bank stays
  // silent never calls it.
  const answer = bank.hold('confirmPayment');
  await press('Confirm');
  await wait(10_000);
  // While the bank owes an answer, the first press only explains the situation and stays on the
  // page. The second one leaves.
  await pressBackKey();
  expect(currentRoute()?.name).toBe('PaymentConfirmation');
  await see('The bank has not answered yet. You can keep waiting or go back.', { within: 5 });
  await pressBackKey();
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
  if (row.paid > 0) answer();
  await see(row.ending, { within: 45 });
  expect(received()).toBe(row.paid);
});

test.each([
  { when: 'before', pause: 0 },
  { when: 'after', pause: 12_000 },
])(
  'the end of a payment is said also in a window that was opened $when the bank’s answer',
  async ({ pause }) => {
    const { bank } = await openConfirmation({ value: '10.00' });
    // The window is closed after 2 seconds and the answer is due after 12. Without a pause the new
    // window opens at 2 and gets to see the answer come; with a pause of 12 it opens at 14, when
    // the answer has already been and gone.
    bank.answerLate('confirmPayment', 12_000);
    await press('Confirm');
    await wait(2000);
    // Takes the running application off the page, and startApp below opens it afresh. What the new
    // window says about the payment must therefore have outlived the old one.
    cleanup();
    await wait(pause);
    await startApp();
    await see('10,00 EUR moved to Oskar Mägi', { within: 20 });
    await see('14 946,30', { within: 10 });
  },
);

/**
 * Without afterEffect the request itself is lost. The table below also compares against this
 * function to tell its row from the others.
 */
const loseConfirmation = async (bank: TestBank) => {
  bank.lose('confirmPayment', { once: true });
  await press('Confirm');
  await see(UNKNOWN, { within: 20 });
};
const openPendingPayment = async () => {
  await navigate('paymentsTab');
  await press('Sünnipäevaks');
};
/**
 * Leaves a signing open at the bank. The phone has to be silent beforehand, or else the signature
 * might come in before "Cancel" is pressed.
 */
const breakOff = async () => {
  await press('Confirm');
  await see(CODE);
  await press('Cancel');
  await notSee(CODE);
};

// The question is due only if the earlier payment could have gone through, or still can, without
// the application. A broken-off signing therefore counts for the one whose payments the bank
// confirms, but not where the application would have had to send the confirmation.
test.each<{ what: string; as: string; end: (bank: TestBank) => Promise<unknown>; isAsked: boolean }>([
  {
    what: 'whose confirmation got no answer',
    as: 'Kadri',
    end: loseConfirmation,
    isAsked: true,
  },
  {
    what: 'that the bank says nothing of',
    as: 'Peeter',
    end: async (bank) => {
      bank.refuse('getPaymentConfirmStatus');
      await press('Confirm');
      await see(UNKNOWN);
    },
    isAsked: true,
  },
  {
    what: 'that the bank may make by itself, once somebody enters the PIN',
    as: 'Peeter',
    end: breakOff,
    isAsked: true,
  },
  {
    what: 'whose signing was broken off, and that was then cancelled',
    as: 'Peeter',
    // The first "Cancel", inside breakOff, ends the signing, and the second cancels the order
    // itself. A PIN entered later has nothing left to pay, so the doubt is gone.
    end: async () => {
      await breakOff();
      await press('Cancel');
      await press('Yes');
      await see('Payment cancelled');
    },
    isAsked: false,
  },
  {
    what: 'that the application would have confirmed once it was signed',
    as: 'Kadri',
    end: breakOff,
    isAsked: false,
  },
])(
  'whoever has closed the application, and enters again a payment $what, is asked: $isAsked',
  async (row) => {
    const { as, end, isAsked } = row;
    const { bank, order, phoneAnswers } = await openConfirmation({ as });
    // The lost confirmation is sent only after a signature, as 45.00 needs one, so in that row the
    // phone must answer.
    if (end !== loseConfirmation) await phoneAnswers('silence');
    await end(bank);
    // Takes the place of closing and reopening the application. What is asked below must come from
    // what was kept over a restart.
    doubts.restartDoubts();
    // Lifts the faults that the row has set, so that only the remembered doubt decides what
    // happens next.
    bank.restore();
    dispatch(setPaymentTemplate(order));
    await navigate('NewPaymentForm', { mode: 'pay' });
    await press('Pay');
    if (isAsked) await see(/^You sent this payment to the bank a minute ago: 45,00 EUR to Oskar Mägi/);
    else await control('Confirm');
  },
);

test.each([
  { what: 'still waits', isPaid: false },
  { what: 'has been paid by a PIN entered late', isPaid: true },
])(
  'whoever breaks off a signing to correct the payment, which $what, is asked: $isPaid',
  async ({ isPaid }) => {
    // Follows a correction from 87,50 to 78,50. While the first amount still waits it is simply
    // replaced and no question is due. If the late PIN has paid it, the corrected payment would be
    // a second one.
    const { order, phoneAnswers, received } = await openConfirmation({ as: 'Peeter' });
    await phoneAnswers('silence');
    dispatch(setPaymentTemplate({ ...order, id: '' }));
    await navigate('NewPaymentForm', { mode: 'pay' });
    await type('Amount', '87,50');
    await press('Pay');
    await breakOff();
    await press('Back');
    await type('Amount', '78,50');
    // The broken-off signing is still open at the bank, and this lets the phone complete it while
    // the user is back in the form.
    if (isPaid) await phoneAnswers('confirm');
    await wait(5000);
    await press('Pay');
    if (isPaid) {
      await see(/^You sent this payment to the bank a minute ago: 87,50 EUR to Oskar Mägi/);
      await press('Yes');
    }
    await control('Confirm');
    await phoneAnswers('confirm');
    await press('Confirm');
    await see('Payment made');
    // 7850 cents if the first amount was never paid, and 7850 + 8750 = 16 600 if both were.
    expect(received()).toBe(7850 + (isPaid ? 8750 : 0));
  },
);

test.each([
  { what: 'a confirmation without an answer', as: 'Kadri', amount: '10', cents: 1000 },
  { what: 'a signing that was broken off', as: 'Peeter', amount: '87,50', cents: 8750 },
])('after $what, Back and the same "Pay", nobody pays twice unasked', async ({ as, amount, cents }) => {
  const { bank, order, phoneAnswers, received } = await openConfirmation({ as });
  dispatch(setPaymentTemplate({ ...order, id: '' }));
  await navigate('NewPaymentForm', { mode: 'pay' });
  await type('Amount', amount);
  await press('Pay');
  await phoneAnswers('silence');
  // Matters only to the row in which the application confirms; the other one sends no
  // confirmPayment. The request is under way for 50 seconds, and the 60 allowed below outlast it.
  bank.delay('confirmPayment', 50_000, { once: true });
  if (as === 'Peeter') await breakOff();
  else {
    await press('Confirm');
    await see(/^The bank has not answered yet/, { within: 20 });
  }
  await press('Back');
  await press('Pay');
  await control('Confirm', { within: 60 });
  // Now the first one is carried out.
  await phoneAnswers('confirm');
  await wait(15_000);
  // The same way back and forward as before, but by now the first payment has been made, so this
  // time the question must come.
  await press('Back');
  await press('Pay');
  await see(/^You sent .* a minute ago/);
  // The same recipient and amount were sent off three times with "Pay", and the money has moved
  // once.
  expect(received()).toBe(cents);
});

test.each([
  { what: 'an e-invoice', status: Status.EBILL, name: 'Kihelkonna Vesi OÜ', pay: 'Pay' },
  {
    what: "a standing order's payment",
    status: Status.AUTOMATED,
    name: /^Muusikakool Noot/,
    pay: 'Pay now',
  },
])('$what whose signing was broken off is paid without a question while it waits', async (row) => {
  // Sets each order to 60.17 EUR and has the bank confirm by itself, so that breaking off leaves a
  // signing that might still pay. A question would be out of place all the same, because "Pay"
  // opens the very order that waits and makes no second one.
  const { phoneAnswers } = await openApp({
    prepare: ({ person }) => {
      for (const { customer } of person.roles) {
        paymentTermsOf(customer).confirmsAtBank = true;
        for (const order of ordersOf(customer)) order.cents = 60_17;
      }
    },
  });
  await phoneAnswers('silence');
  await navigate('SimplifiedBulkView', { status: row.status });
  await press(row.name);
  await press(row.pay);
  await see('Entered by');
  await press('Pay now');
  await see(CODE);
  await press('Cancel');
  await press('Back');
  await press(row.pay);
  // The order's details show at once, with no question in between.
  await see('Entered by');
});

test.each([
  { what: 'whose answer is late', slowDown: (bank: TestBank) => bank.answerLate('signBioPayment', 35_000) },
  // It reaches the bank after the second one, which has been carried out by then.
  {
    what: 'that arrives late',
    // Sent first, but at the bank only after 38 seconds, when the order has already been paid by
    // the second signing. Its refusal is then no news about the payment.
    slowDown: (bank: TestBank) => bank.delay('signBioPayment', 38_000, { once: true }),
  },
])('whoever has left a signing $what, and has paid since, is not told otherwise', async ({ slowDown }) => {
  const { bank } = await openConfirmation({ method: 'BIO_KEY' });
  slowDown(bank);
  for (const button of ['Confirm', 'Touch sensor']) await press(button);
  await see(/^The bank has not answered yet/, { within: 20 });
  await press('Back');
  // Lifts the fault for what comes next. The first signing is still on its way.
  bank.restore();
  await openPendingPayment();
  for (const button of ['Confirm', 'Touch sensor']) await press(button);
  await see('Payment made');
  // Looks once a second and without waiting, because a message that shows for a few seconds would
  // be gone by a single check at the end. The belated end of the first signing falls into this
  // time.
  for (let second = 0; second < 30; second++) {
    await wait(1000);
    await notSee(/not (confirmed yet|done)/, { within: 0 });
  }
});

// One amount is paid without a signature and one with it, so both ways to a confirmation are
// covered.
test.each(['12.50', '45.00'])(
  'a payment of %s whose description the bank keeps in another form is confirmed',
  async (value) => {
    const { bank, order } = await openConfirmation({ value });
    const waiting = ordersOf(bank.world.cast.kadri.customer).find(({ id }) => id === order.id);
    // Changes the order in the bank's own records. A description that reads differently must not
    // count as changed terms, or the payment would be shown anew instead of being confirmed.
    Object.assign(waiting ?? {}, { description: 'Sunnipaevaks &amp; muuks' });
    await press('Confirm');
    await see('Payment made');
  },
);

test('after a lost confirmation no action creates a second order', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });
  await press(/^Marko Kivisild/);
  await type('Amount', '45');
  await press('Pay');
  bank.lose('confirmPayment', { afterEffect: true, once: true });
  await press('Confirm');
  await see(UNKNOWN);
  await notSee('Add as pending');

  // The bank knows the order as paid, so trying again on the same page gives a clear answer and
  // makes nothing new.
  await press('Confirm');
  await see('This payment has already been confirmed.');
  await wait(10_000);
  await pressBackKey();
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
});

test('a payment that is left and entered anew is asked about, and its end is said where the user is by then', async () => {
  const { bank } = await openApp();
  const enter = async () => {
    await navigate('LastPayments');
    await press(/^Marko Kivisild/);
    await type('Amount', '5');
    await press('Pay');
  };
  // Nobody releases this answer, so the end that is announced below comes from the application
  // giving up and not from the bank.
  bank.hold('confirmPayment');
  await enter();
  await press('Confirm');
  await see(/not answered yet/, { within: 17 });
  await press('Back');
  await enter();
  await see(/^You sent this payment to the bank a minute ago: 5,00 EUR to Marko Kivisild.* Pay it again/);
  await press('No');
  await pressBackKey();
  await press('Yes');
  await press('Back');
  await see(/^5,00 EUR to Marko Kivisild: the bank has not said/, { within: 60 });
  // The message has to reach the user on the home page, after the form and the confirmation have
  // both been left.
  expect(currentRoute()?.name).toBe('overviewTab');
});

test('a card payment that interrupts the confirmation leaves no way back to the paid order', async () => {
  const { bank, event } = await openConfirmation({ value: '5' });
  // Keeps the payment open until the card transaction lies over it, so that its end arrives while
  // another page is in front.
  const release = bank.hold('confirmPayment');
  await press('Confirm');
  await event('card-payment', { amount: 24.9 });
  await see('Confirm card transaction');
  release();
  await see('5,00 EUR moved to Oskar Mägi');
  expect(currentRoute()?.name).toBe('MasterCardPaymentView');

  // The result must not bring the confirmation back, and the way back must lead past it to the
  // home page.
  await wait(1000);
  await pressBackKey();
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
});

test("an answer to a payment that was left doesn't touch the next one's confirmation", async () => {
  const { bank, order } = await openConfirmation({ as: 'Peeter' });
  // Only the first reading of the terms is held. The next payment gets its answers as usual.
  const release = bank.hold('getUnconfirmedPayments', { once: true });
  await press('Confirm');
  await see(/has not answered yet/, { within: 20 });
  await pressBackKey();
  await pressBackKey();
  const next = await initiate('12.00', { description: 'Pileti eest' });
  dispatch(setPaymentOrder(next));
  await navigate('PaymentConfirmation', { id: next.id });
  await see('Pileti eest');
  // Changes the first order while its reading is still open, so that an answer applied to the
  // wrong page would give itself away by the new amount or by the notice of a change.
  await initiate('54.00', { id: order.id });

  release();
  await wait(3000);
  await see('Pileti eest');
  await notSee('54,00');
  await notSee(/has been changed/);
});

test('a listed payment that has changed at the bank is shown anew before it is signed', async () => {
  const { bank, order, received } = await openConfirmation({ as: 'Peeter' });
  await press('Add as pending');
  // Said to a screen reader's user.
  await see(/^Pending confirmation: .+ EUR$/);
  await press('Sünnipäevaks');
  await see('Entered by');
  // The page was opened with 45,00. From here on the bank holds the same order with 54,00, and the
  // page doesn't know.
  await initiate('54.00', { id: order.id });

  await press('Confirm');
  await see(/The payment has been changed in the meantime/);
  await see('54,00');
  // An impatient second press, which was meant for the old terms, signs nothing.
  await wait(400);
  fireEvent.click(await see('Confirm'));
  await wait(10_000);
  // Neither the press that revealed the change nor the one right after it may sign, as the user
  // hasn't had time to read the new amount.
  expect(bank.sent('signAndConfirmPayment')).toEqual([]);

  await press('Confirm');
  await see('Payment made');
  // What was signed is what was shown last: 54.00, so 5400 cents and not 4500.
  expect(received()).toBe(5400);
});

test('a payment that the bank can’t read again among those that wait is not signed unseen', async () => {
  const { bank, order } = await openConfirmation({ as: 'Peeter' });
  await initiate('54.00', { id: order.id });
  // The first order becomes null with an error that points at its place, and the other one has a
  // different id. The list alone would suggest that the payment no longer waits, but the unread
  // entry may be the one that is looked for, so nothing can be concluded and nothing signed.
  bank.edit('getUnconfirmedPayments', (data) => {
    const waiting = data.getUnconfirmedPayments;
    waiting.unconfirmedPayments = [null, { ...waiting.unconfirmedPayments[0], id: 'other' }];
    const path = ['getUnconfirmedPayments', 'unconfirmedPayments', 0];
    return [{ message: 'Down', path }];
  });
  await press('Confirm');
  await wait(10_000);
  expect(bank.sent('signAndConfirmPayment')).toEqual([]);
  // Once the list can be read again, the change to 54.00 comes to light and is shown before any
  // signing.
  bank.restore();
  await press('Confirm');
  await see(/The payment has been changed in the meantime/);
});

test.each(['amount', 'beneficiaryAccount'])(
  'a payment whose %s the bank can’t read again is neither called changed nor signed unseen',
  async (field) => {
    const { bank } = await openConfirmation({ as: 'Peeter' });
    bank.lack('getUnconfirmedPayments', field);
    // The helper is declared further down as a constant. That works because the test bodies run
    // after the whole module has been evaluated.
    await leaveForMinutes();
    // Pressed twice, since the second press must not pass for an approval of something the bank
    // couldn't read. The values that are already known stay on the page.
    for (const _ of [1, 2]) {
      await press('Confirm');
      await notSee(/has been changed/);
      await see('45,00');
      await see(new RegExp(OSKARS_ACCOUNT));
    }
    expect(bank.sent('signAndConfirmPayment')).toEqual([]);
    bank.restore();
    await press('Confirm');
    await see('Payment made');
  },
);

test.each(['amount', 'beneficiaryAccount'])(
  'a payment that was opened without its %s is not signed before that has been shown',
  async (field) => {
    const { bank } = await openConfirmation({ as: 'Peeter' });
    bank.lack('getUnconfirmedPayments', field);
    // Going through the list opens the payment with the field missing. Unlike in the test above,
    // the page has nothing to fall back on.
    await press('Add as pending');
    await press('Sünnipäevaks');
    await press('Confirm');
    await wait(10_000);
    expect(bank.sent('signAndConfirmPayment')).toEqual([]);
    bank.restore();
    // The first press after the repair only fills in what was missing. The one after that signs,
    // when the user has been able to see it.
    await press('Confirm');
    await see('45,00');
    await see(new RegExp(OSKARS_ACCOUNT));
    expect(bank.sent('signAndConfirmPayment')).toEqual([]);
    await press('Confirm');
    await see('Payment made');
  },
);

test('nobody signs a payment whose reference number the bank can’t read, since it would refuse that', async () => {
  // The reference number gets its digit from the helper, because the order has to be accepted
  // before the bank can fail to read it.
  const changes = { beneficiaryReference: withReferenceDigit('123456') };
  const { bank, received } = await openConfirmation({ changes });
  bank.lack('getUnconfirmedPayments', 'beneficiaryReference');
  await press('Add as pending');
  await press('Sünnipäevaks');
  await press('Confirm');
  await see('Oskar Mägi: A problem occurred!');
  expect(bank.sent('signPayment')).toEqual([]);
  bank.restore();
  // Two presses again: the first brings the reference number onto the page, the second signs.
  await press('Confirm');
  await see(changes.beneficiaryReference);
  await press('Confirm');
  await see('Payment made');
  expect(received()).toBe(4500);
});

test.each(['12.50', '45.00'])(
  'a payment of %s whose recipient the bank couldn’t read is not made before the recipient has been shown',
  async (value) => {
    const { bank, received } = await openConfirmation({ value });
    bank.lack('getUnconfirmedPayments', 'beneficiaryName');
    await press('Add as pending');
    await press('Sünnipäevaks');
    await press('Confirm');
    await see(/A problem occurred!/);
    bank.restore();
    await press('Confirm');
    await see('Oskar Mägi');
    // The recipient has only just become visible, so this press must not have paid, whether or not
    // the amount needs a signature.
    expect(received()).toBe(0);
    await press('Confirm');
    await see('Payment made');
  },
);

test('a payment is signed although the bank couldn’t read a field of another record, and doesn’t say which', async () => {
  const { bank } = await openConfirmation({ as: 'Peeter' });
  // The error doesn't name the field it concerns. This payment is complete, so an unclear error
  // about something else must not hold it up.
  bank.lack('getUnconfirmedPayments', 'sellerContract', { isNamed: false });
  await press('Add as pending');
  await press('Sünnipäevaks');
  await press('Confirm');
  await see('Payment made');
});

test('a small payment is signed if others have added up since it was entered', async () => {
  const { received } = await openConfirmation({ value: '12.50' });
  // Three payments of 30.00 go past the page, one after the other, and make 3 × 30.00 = 90.00. The
  // 12.50 on the page was entered before them and would have needed no signature on its own.
  for (const _ of [1, 2, 3]) await settled(confirmPayment(directBank, await initiate('30.00')));
  expect(received()).toBe(9000);

  // This press is answered with the demand for a signature and moves nothing, so the sum stays at
  // 9000. Only the next press starts the signing, which brings it to 9000 + 1250 = 10 250.
  await press('Confirm');
  await see(/This payment has to be signed/);
  expect(received()).toBe(9000);
  await press('Confirm');
  await see(CODE);
  await see('Payment made');
  expect(received()).toBe(9000 + 1250);
});

test('a listed payment that costs more by now, at another exchange rate, is shown anew before it is signed', async () => {
  const { bank } = await openApp({ as: 'Tiit', route: ['paymentsTab'] });
  await press('Korteriühistu Posti 11');
  bank.on('getUnconfirmedPayments', async (request, forward) => {
    // Rewrites the total in the raw answer from 64.500 to 65.100 and leaves the rest alone. The
    // terms count as changed if only the cost in euros differs.
    const lists = await (await forward(request)).text();
    return new Response(lists.replace('"total":{"value":"64.500"', '"total":{"value":"65.100"'));
  });
  await press('Confirm');
  await see(/The payment has been changed in the meantime/);
  await see('65,10 EUR');
  expect(bank.sent('signPayment')).toEqual([]);
});

/**
 * Sends the application to the background for two minutes and brings it back. The tests that use
 * it expect the payment to be read again on the return.
 */
const leaveForMinutes = async () => {
  act(goHome);
  await wait(2 * 60_000);
  act(openApplication);
};

// The texts to expect also decide about the button: the changed payment lists two and keeps
// "Confirm", the others list one and must have lost it.
test.each<[string, (waiting: Order, app: Awaited<ReturnType<typeof openApp>>) => unknown, string[]]>([
  ['changed', (waiting) => Object.assign(waiting, { cents: 9900 }), ['99,00', 'Confirm']],
  ['signed', (waiting, { person }) => waiting.signers.push(person), ['Signatory 1']],
  [
    'cancelled',
    (waiting, { bank }) => {
      const { customer } = bank.world.cast.kadri;
      removeOrder(customer, waiting);
      // An equal order under another id takes the place of the cancelled one. Looking for the
      // payment by its contents would find the wrong one.
      ordersOf(customer).push({ ...waiting, id: 'another' });
    },
    ['This payment no longer waits for a confirmation.'],
  ],
])('a payment that another phone has %s shows it on the return', async (_, change, shown) => {
  const app = await openConfirmation();
  const waiting = ordersOf(app.bank.world.cast.kadri.customer).find(({ id }) => id === app.order.id);
  if (waiting) change(waiting, app);
  await leaveForMinutes();
  for (const text of shown) await see(text);
  if (shown.length === 1) await notSee('Confirm');
});

test('a confirmed payment for a later day can be cancelled after a return, whatever its state is called', async () => {
  // A function and not a value, so that the list is taken from the bank after the cancelling.
  const later = ({ world }: TestBank) =>
    ordersAt(world.cast.kadri.customer, 'awaiting').filter(({ kind }) => kind === 'RLP');
  const { bank } = await openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
  });
  await press(/^TO Triinu Ojaveer payment date/);
  await leaveForMinutes();
  await control('New payment');
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  expect(later(bank)).toEqual([]);
});

test('a return in the middle of a signing leaves the payment as it is', async () => {
  const { bank, order, received } = await openConfirmation();
  await press('Confirm');
  await see(CODE);
  // Keeps the signing open while the application is away, so that the return falls right into it.
  const signed = bank.hold('getSignStatus');
  const waiting = ordersOf(bank.world.cast.kadri.customer).find(({ id }) => id === order.id);
  act(goHome);
  await wait(70_000);
  // Alters the order at the bank during the absence. Outside a signing, a return would show that;
  // here it must not disturb the signing that runs.
  if (waiting?.initiatedBy) waiting.signers = bank.people.filter(({ firstName }) => firstName === 'Triinu');
  act(openApplication);
  await wait(2000);
  signed();
  await see('Payment made');
  expect(received()).toBe(4500);
});

test('"New payment" from a confirmed urgent payment for later leaves that one unchanged, and is not urgent', async () => {
  // To a bank that takes no instant payments.
  const beneficiaryAccount = { accountNumber: makeIban('92', 10290418), currency: 'EUR' };
  const changes = { dueDate: '2026-03-21', isRTGS: true, beneficiaryAccount };
  const { bank, order } = await openConfirmation({ value: '5', changes });
  // Confirmed past the page, so the store knows nothing of it. The next line puts in the state
  // that the page needs.
  await settled(confirmPayment(directBank, order));
  dispatch(setPaymentOrder({ ...order, status: 'OPERATION_WAITING', availableActions: ['CANCEL'] }));
  await navigate('PaymentConfirmation', { id: order.id, fromMainView: true });
  await press('New payment');
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  const own = ordersOf(bank.world.cast.kadri.customer).filter(
    (other) => other.description === 'Sünnipäevaks',
  );
  // The first order keeps its day and its urgency. The new one is made at once and has not taken
  // the urgency over.
  expect(own).toMatchObject([
    { stage: 'awaiting', isUrgent: true },
    { stage: 'done', isUrgent: false },
  ]);
});

describe('after a biometric sign-in', () => {
  test('a key that the bank has dropped pays nothing, and signs the user out', async () => {
    const { bank, received } = await openConfirmation({ method: 'BIO_KEY' });
    // The bank forgets the key while the phone still has it. The signature can therefore be made,
    // and only the bank's answer reveals that the key is no longer valid.
    bank.world.biometricKeys.remove(await getDeviceId());
    await press('Confirm');
    await press('Touch sensor');
    await until(() => expect(getState().authentication).toMatchObject({ authenticated: false }));
    expect(bank.sent('confirmBioPayment')).toHaveLength(1);
    expect(received()).toBe(0);
  });

  test('a bank-side signing without an outcome offers no second signing', async () => {
    const { bank } = await openConfirmation({ method: 'BIO_KEY', as: 'Peeter' });
    bank.lose('getPaymentConfirmStatus');
    await press('Confirm');
    // Closes the biometric prompt, after which the other methods are offered.
    await press('Later');
    await press('Smart-ID');
    // The same bracket around four minutes as above, 235 seconds and up to 10 more. Another
    // signing on offer here could pay a second time.
    await wait(235_000);
    await see(UNKNOWN, { within: 10 });
    await navigate('LastPayments');
    await press(/^Oskar Mägi/);
    await type('Amount', '45');
    await press('Pay');
    await see(/^You sent this payment to the bank .*: 45,00 EUR to Oskar Mägi/);
  });

  test('another method is no way to sign a payment that has changed', async () => {
    const { bank, order, person } = await openConfirmation({ method: 'BIO_KEY', as: 'Peeter' });
    // The amount changes when the start of the signing reaches the bank, so the reading before it
    // still showed the old terms.
    bank.on('signAndConfirmPayment', async (request, forward) => {
      const waiting = person.roles.flatMap(({ customer }) => ordersOf(customer));
      for (const changed of waiting.filter(({ id }) => id === order.id)) changed.cents = 9900;
      return forward(request);
    });
    await press('Confirm');
    await press('Later');
    await press('Smart-ID');
    await see(/The payment has been changed in the meantime/);
    await see('99,00');
    await notSee(CODE);
    // The offer of other methods must go as well, since it was made for the old amount.
    await notSee('Smart-ID');
  });

  test('the key signs the payment', async () => {
    const { bank, received } = await openConfirmation({ method: 'BIO_KEY' });
    await press('Confirm');
    await press('Touch sensor');
    await see('Payment made');
    expect(received()).toBe(4500);
    expect(bank.sent('signPayment')).toEqual([]);
  });

  test('a closed prompt offers Mobile-ID, which signs with the typed number', async () => {
    const { bank, received } = await openConfirmation({ method: 'BIO_KEY' });
    // Taken before the signing, to show afterwards that the phone number is the only thing that
    // has changed.
    const person = getConfiguration().lastPerson;
    await press('Confirm');
    await press('Later');
    await see('Confirmation of payment with biometrics failed.');
    await press('Mobile-ID');
    // The spaces are dropped and the country code is put in front: "5550 1999" is sent, and also
    // remembered, as +37255501999.
    await type('Phone number', '5550 1999', { submit: true });
    await see('Payment made');
    expect(bank.sent('signPayment')).toMatchObject([
      { signRequest: { channel: 'MOBILEID', mobileIdPhoneNumber: '+37255501999' } },
    ]);
    expect(getConfiguration().lastPerson).toEqual({ ...person, phoneNumber: '+37255501999' });
    expect(received()).toBe(4500);
  });

  test('whoever has no attempts left reads what to do, and can sign with another method', async () => {
    const { received } = await openConfirmation({ method: 'BIO_KEY' });
    await press('Confirm');
    // The fifth wrong finger uses up the attempts. The key is then of no use, but the other
    // methods must stay open.
    for (let attempt = 1; attempt <= 5; attempt += 1) await press('Wrong finger');
    await see(/no attempts left. Lock your phone/);
    await press('Smart-ID');
    await see('Payment made');
    expect(received()).toBe(4500);
  });

  test('a larger payment is signed with the method that the key was registered with, or else another', async () => {
    const { bank, phoneAnswers } = await openConfirmation({
      method: 'BIO_KEY',
      as: 'Rein',
      profile: 'Kaasik ja Pojad OÜ',
      value: '2500',
    });
    // At 2500 the application doesn't ask for the key but starts Smart-ID by itself. A refusal
    // there is what brings up the offer of methods.
    await phoneAnswers('refuse');
    await press('Confirm');
    await see('Confirmation of payment with Smart-ID failed.');
    expect(bank.sent('signPayment')).toMatchObject([{ signRequest: { channel: 'SMARTID' } }]);
    await phoneAnswers('confirm');
    await press('Smart-ID');
    await see('Payment made');
    expect(bank.sent('confirmPayment')).toMatchObject([{ payment: { signType: 'SMARTID' } }]);
  });

  // The heading of the offer is the same in each row, so the reason is the only thing that tells
  // the user what went wrong. It has to survive the move from the failed signing to the offer.
  test.each<{
    end: string;
    arrange: (app: Awaited<ReturnType<typeof openConfirmation>>) => unknown;
    reason: string;
  }>([
    {
      end: 'lacks the money',
      arrange: ({ bank }) => bank.refuse('signPayment', { localizedMessage: 'Not enough money.' }),
      reason: 'Not enough money.',
    },
    {
      end: 'refuses',
      arrange: ({ phoneAnswers }) => phoneAnswers('refuse'),
      reason: 'Signing cancelled by user.',
    },
    {
      end: 'picks the wrong code',
      arrange: ({ phoneAnswers }) => phoneAnswers('wrongCode'),
      reason: 'You have selected the wrong verification code.',
    },
    {
      end: 'is too late',
      arrange: ({ phoneAnswers }) => phoneAnswers('noAnswer'),
      reason: 'Time for entering PIN expired!',
    },
  ])('whoever $end reads in the offer of other methods: $reason', async ({ arrange, reason }) => {
    const app = await openConfirmation({
      method: 'BIO_KEY',
      as: 'Rein',
      profile: 'Kaasik ja Pojad OÜ',
      value: '2500',
    });
    await arrange(app);
    await press('Confirm');
    await see('Confirmation of payment with Smart-ID failed.');
    await see(reason);
    await control('Mobile-ID');
  });

  test('the bank refuses a JWS of another amount', async () => {
    const { order } = await openConfirmation({ method: 'BIO_KEY' });
    // Not awaited yet, because it finishes only after the prompt has been answered, which the next
    // line does.
    const signed = createPaymentJws({ ...order, amount: { value: '1.00', currency: 'EUR' } });
    await press('Touch sensor');
    const signature = (await settled(signed)).jws ?? '';
    // The signature is genuine but stands for 1.00, while the bank holds the order at 45.00. The
    // bank has to compare what was signed with its own record.
    const outcome = await settled(signBiometricPayment(directBank, order.id, signature));
    expect(outcome.ok).toBe(false);
  });
});

test('a container is valid only for the payment as it was signed', async () => {
  const { order, received } = await openConfirmation();
  // Starts the signing without the page, because the test needs the container in hand to send it
  // along with other payments.
  const started = await settled(
    directBank.change(signPayment, {
      variables: { id: order.id, signRequest: createSignRequest('SMARTID') },
      select: (data) => data.signPayment?.containerId,
    }),
  );
  const containerId = started.ok ? started.data : '';
  await wait(3000);
  // Has the same terms as the signed order but an id of its own, so equal terms are not enough for
  // the container to fit.
  const other = await initiate('45.00');
  const changed = await initiate('450.00', { id: order.id });
  expect(changed.id).toBe(order.id);
  // Tries the container with a different order, with the changed terms, and with the old terms
  // sent for an order that stands at 450.00 by now. The last shows that what the application
  // claims doesn't count.
  for (const payment of [other, changed, order])
    expect((await settled(confirmPayment(directBank, { ...payment, containerId }))).ok).toBe(false);
  expect(received()).toBe(0);
});

test('the first of two signatories moves no money', async () => {
  const { received } = await openConfirmation({ as: 'Anu' });
  await press('Confirm');
  await see('Payment must also be signed by a second signatory.');
  expect(received()).toBe(0);
});

test('a future-dated payment is made on its date', async () => {
  // 21:59 UTC is 23:59 in Estonia, which is two hours ahead in winter. The minute that is waited
  // below brings 21 March and with it the due date.
  const { received, bank } = await openConfirmation({
    value: '5',
    changes: { dueDate: '2026-03-21' },
    date: '2026-03-20T21:59:00Z',
  });
  await press('Confirm');
  await see('Payment will be made on 21.03.2026');
  expect(received()).toBe(0);
  await wait(60_000);
  await bank.demo('conditions', {});
  expect(received()).toBe(500);
});

test("a payment that repeats an e-invoice's keeps its later day", async () => {
  await openConfirmation({ value: '5', changes: { clazz: 'EBILL', dueDate: '2026-03-21' } });
  await notSee('Pay now');
  await press('Confirm');
  await see('Payment will be made on 21.03.2026');
});

test('the second signatory of a private customer confirms what the first has signed', async () => {
  const { bank } = await openApp({
    as: 'Triinu',
    profile: 'Kadri Lepik',
    prepare: ({ bank: { world } }) => {
      const { person, customer, accounts } = world.cast.kadri;
      // Replaced, not changed: all who have no limits share one object, also with the next test's bank.
      for (const { terms } of authoritiesOf(world, customer))
        for (const held of [terms, terms.special[accounts.everyday.iban] ?? terms])
          held.limits = { ...held.limits, aadaily: 50_000, aamonthly: 50_000 };
      // Puts in an order that the second signatory has entered and the account's owner has signed
      // already, so one signature is still to come.
      ordersOf(customer).push(
        newOrder(
          {
            id: '77',
            stage: 'unconfirmed',
            account: accounts.everyday,
            cents: 500,
            beneficiaryName: 'Oskar Mägi',
            beneficiaryIban: world.cast.oskar.accounts.pocketMoney.iban,
            description: 'Sünnipäevaks',
            initiatedBy: world.people.find(({ personalCode }) => personalCode === TRIINU),
            signers: [person],
          },
          world.now(),
        ),
      );
    },
  });
  await navigate('paymentsTab');
  await press('Oskar Mägi');
  await control('Confirm');
  // Joined with a separator, the texts prove which name stands under which label, which looking
  // for them one by one wouldn't.
  expect(texts().join('|')).toContain('Entered by|Triinu Lepik|Signatory 1|Kadri Lepik');
  await press('Confirm');
  await see('Payment made');
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toEqual([]);
});

test('a payment over the limit can be kept, but not confirmed', async () => {
  const { order } = await openConfirmation({ as: 'Anu', value: '10000.01' });
  await see('The amount exceeds daily limit.');
  expect(await control('Confirm')).toMatchObject({ disabled: true });
  // The button is disabled, so the request is sent past it. The limit has to hold at the bank too
  // and not only on the page.
  expect(await settled(confirmPayment(directBank, order))).toMatchObject({
    error: { message: 'The amount exceeds daily limit.' },
  });
  await press('Add as pending');
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
});

test('without the right to confirm, a payment can only be saved', async () => {
  await openConfirmation({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await see(/You don’t have the right to confirm payments/);
  await control('Save');
  await notSee('Confirm');
});

// The request itself succeeds and the failure is hidden in the entry for this payment, so the
// application has to look at that. Without a text from the bank it falls back on one of its own.
test.each([
  { errorText: 'Too late.', message: 'Too late.' },
  { errorText: null, message: 'Technical error' },
])('a cancellation that the bank answers with an error and the text $errorText has failed', async (row) => {
  const { bank, order } = await openConfirmation();
  bank.answer(
    'deletePayments',
    { deletePayments: [{ id: order.id, status: 'ERROR', errorText: row.errorText }] },
    { once: true },
  );
  await press('Cancel');
  await press('Yes');
  await see(row.message);
  // The faulty answer was given once, so trying again on the same page has to work.
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
});

// The template's status and failure message go along into the new order. They belong to the old
// payment and must not decide how this one is cancelled.
test.each([{ status: 'OPERATION_REVOKED', failureMessage: 'No funds' }, { status: 'OPERATION_WAITING' }])(
  'an order made from a payment with $status is cancelled as unconfirmed',
  async (changes) => {
    await openConfirmation({ changes });
    await press('Cancel');
    await press('Yes');
    await see('Payment cancelled');
  },
);

test('a saved payment reloads the balance, and a requested one leads home', async () => {
  await openConfirmation({ value: '5', params: { requestedPayment: '{"a":1}', isSavedPayment: true } });
  const before = shownBalance();
  await press('Confirm');
  await see(/Payment made\sOskar Mägi will receive 5,00 EUR/);
  expect(currentRoute()?.name).toBe('overviewTab');
  // The balance is awaited after the move to the home page, so its reloading mustn't depend on the
  // confirmation staying open.
  await until(() => expect(shownBalance()).toBeCloseTo(before - 5));
});

test('a saved payment that waits for its second signatory is not offered to be saved again', async () => {
  await openConfirmation({ as: 'Anu', params: { isSavedPayment: true } });
  await press('Confirm');
  await see('Payment confirmed!');
  await notSee('Save payment');
});

test('a waiting payment from a card or the saver offers no form, which would pay it from another account', async () => {
  const { order } = await openConfirmation({ params: { fromMainView: true, canBeChanged: true } });
  // "Change" is there at first, so its absence below comes from the other account alone.
  await control('Change');
  const remitterAccount = { accountNumber: makeIban('92', 10290418), currency: 'EUR' };
  // The same order, but paid from an account other than the current one. A form would start from
  // the current account, so only cancelling is left.
  act(() => dispatch(setPaymentOrder({ ...order, remitterAccount })));
  await notSee('Change');
  await control('Cancel');
});

test('without an order the payments tab opens', async () => {
  await openApp({ route: ['PaymentConfirmation'] });
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
});

test('the second of two signatories with the same name can confirm', async () => {
  const ordersFor = ({ roles }: Person) => roles.flatMap(({ customer }) => ordersAt(customer, 'unconfirmed'));
  const { person } = await openApp({
    as: 'Anu',
    route: ['paymentsTab'],
    prepare: ({ person: anu }) => {
      // The signer is the user in everything but the username. A comparison by name would conclude
      // that the user has signed already and withhold the button.
      for (const order of ordersFor(anu)) order.signers = [{ ...anu, username: 'namesake' }];
    },
  });
  await press(ordersFor(person)[0]?.beneficiaryName ?? '');
  await control('Confirm');
});

// The steps are kept in a list because the test walks them twice, the second time with "Confirm"
// added.
test.each([
  { again: 'confirmed', as: 'Tiit', reach: [() => navigate('paymentsTab'), 'Korteriühistu Posti 11'] },
  { again: 'entered', as: 'Kadri', reach: typePayment('Oskar Mägi', OSKARS_ACCOUNT, '645') },
])('a payment left during its look-up, and then $again, is not called "not done"', async ({ as, reach }) => {
  const app = await openApp({ as });
  await walk(app, reach);
  await wait(1000);
  // Only the first reading of the terms is late. The user leaves before it ends, so the first try
  // has sent nothing and by itself could rightly be called not done.
  app.bank.answerLate('getUnconfirmedPayments', 25_000, { once: true });
  await press('Confirm');
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  await walk(app, [...reach, 'Confirm']);
  // Fits both rows, as 64,50 and 645,00 begin alike.
  await see(/will receive 64/);
  // The late answer to the first try may come in during these seconds. By then the payment has
  // been made, so a "not done" would be wrong even if it showed for just a moment.
  for (let second = 0; second < 15; second++) {
    await wait(1000);
    await notSee(/not done/, { within: 0 });
  }
});
