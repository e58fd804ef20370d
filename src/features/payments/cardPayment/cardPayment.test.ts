/*
 * Drives the whole application through card payments that a test bank announces, and checks both
 * what the user sees and which requests the bank received. Most scenarios open the payment with
 * one helper, then decide on it here, on another phone or not at all, while the bank's answers are
 * delayed, held, lost or refused. Waits are in milliseconds, and the limits given as "within" are
 * in seconds. Many checks are about something that must not happen, so they first wait longer than
 * the delay that could cause it.
 */
import { waitingCardPayments } from '@bank/features/cards/cardPayments';
import { act, fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { enterPayment } from '@tests/changes/payments';
import { walk } from '@tests/changes/steps';
import { askElsewhere } from '@tests/otherPhone';
import { expect, test } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { getDeviceId } from '@/core/device/device';
import { dispatch } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

/**
 * Matches a text of exactly four digits, the verification code shown during an identification, and
 * so not an amount or the card's digits with their star.
 */
const CODE = /^\d{4}$/;

/**
 * Returns once both the title and the merchant are visible, so a test can press a button at once.
 * The amount matters to some tests: 24.9 can be approved with a fingerprint, 600 cannot.
 */
const openCardPayment = async (options?: Parameters<typeof openApp>[0], amount = 24.9) => {
  const app = await openApp(options);
  await app.event('card-payment', { amount });
  await see('Confirm card transaction');
  await see('Raamatupood Lehekülg');
  return app;
};

/**
 * Polls the route, since the screen closes some time after the press that causes it.
 */
const isHome = () => until(() => expect(currentRoute()?.name).toBe('overviewTab'));

test('a card payment names its card, and is approved after an identification', async () => {
  const { bank, person } = await openCardPayment();
  await see('Card *4417');
  await press('Confirm');
  await see(CODE);
  await see(/^Card transaction confirmed/);
  // An array has to match in length too, so this also proves that the approval was sent once.
  expect(bank.sent('authorizeMastercardPayment')).toMatchObject([
    { identityCode: person.personalCode, authenticationMethod: 'SMARTID' },
  ]);
  await isHome();
  // The second look, five seconds later, would catch a payment screen that opens again or a second
  // step back.
  await wait(5000);
  await isHome();
});

test('a refused cancellation keeps the payment, a successful one closes the screen', async () => {
  const { bank } = await openCardPayment();
  // Only the first cancellation is turned down; the second press gets the bank's ordinary answer.
  bank.answer('cancelMastercardPayment', { cancelMastercardPayment: false }, { once: true });
  await press('Cancel');
  await see('Payment cancellation failed');
  await press('Cancel');
  await see(/^Card transaction cancelled/);
  await isHome();
});

/**
 * Cancels the person's waiting card payments at the bank directly, as another phone would, without
 * touching the screen under test.
 */
const decideElsewhere = async ({ bank, person }: Awaited<ReturnType<typeof openCardPayment>>) => {
  for (const { sessionId } of waitingCardPayments(bank.world, person))
    await askElsewhere(
      bank,
      person,
      `mutation { cancelMastercardPayment(sessionId: "${sessionId}", identityCode: "${person.personalCode}") }`,
    );
};

// The screen asks from the last five seconds on. A delay of 8 seconds brings the answer after the
// end but within the 15 seconds of further asking; one of 60 seconds exceeds them, so the screen
// closes unanswered. In neither case has an answer from the last moments listed the payment, so it
// may not be called expired.
test.each([
  ['quick', 0],
  ['slow', 8000],
  ['silent', 60_000],
])(
  'on a %s line, a card payment decided on another phone is not said to have expired, so nobody starts it again',
  async (_, delay) => {
    const app = await openCardPayment();
    await decideElsewhere(app);
    app.bank.delay('getPendingMastercardPayments', delay);
    // The limit lets the countdown run out and leaves room for the 15 seconds after it.
    await see('This payment no longer waits for a confirmation.', { within: 330 });
    await notSee(/start the payment again/);
    await isHome();
  },
);

// The first two rows press their button after the other phone has decided. The third has begun its
// identification before that, so the decision falls between the code and the approval.
test.each([
  { when: 'before it is confirmed here', decide: ['Confirm'] },
  { when: 'before it is cancelled here', decide: ['Cancel'] },
  { when: 'during the identification', decide: [], identify: ['Confirm'] },
])('a card payment decided on another phone $when is neither confirmed nor a failure', async (row) => {
  const app = await openCardPayment();
  for (const button of row.identify ?? []) await press(button);
  if (row.identify) await see(CODE);
  await decideElsewhere(app);
  for (const button of row.decide) await press(button);
  await see('This payment no longer waits for a confirmation.');
  // Rules out a report of success as well as one of failure.
  await notSee(/failed|confirmed$/);
  await isHome();
});

test('a card payment decided on another phone is not taken for another that waits', async () => {
  const app = await openCardPayment();
  await decideElsewhere(app);
  // The bank's list is not empty when Cancel is pressed, which must not pass for proof that the
  // payment on the screen is still in it.
  await app.bank.demo('events/card-payment', { personalCode: app.person.personalCode, amount: 5 });
  await press('Cancel');
  await see('This payment no longer waits for a confirmation.');
});

// Nobody decides here, so the answers of the last seconds still list the payment. That makes its
// end an expiry and not a decision made elsewhere.
test('an unanswered card payment expires', async () => {
  await openCardPayment();
  await wait(298_000);
  await see(/was not confirmed in time/);
  await isHome();
});

// The card payment opens over a confirmation already under way. Deciding on it must uncover that
// same confirmation, with its amount and recipient still ready to be sent.
test('whoever decides on a card payment in the middle of their own returns to that', async () => {
  const { event } = await openApp({ route: ['LastPayments'] });
  await press(/^Marko Kivisild/);
  await type('Amount', '45');
  await press('Pay');
  await see('45,00');
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  await wait(1000);
  await press('Cancel');
  await see(/^Card transaction cancelled/);
  await until(() => expect(currentRoute()?.name).toBe('PaymentConfirmation'));
  await press('Confirm');
  await see(/Marko Kivisild will receive 45,00 EUR/);
});

test('a card payment found on return opens also when the user leaves what they were waiting for', async () => {
  const { bank, person } = await openApp({ route: ['LastPayments'] });
  await press(/^Marko Kivisild/);
  await type('Amount', '5');
  await press('Pay');
  // The user's own payment stays unanswered, so they are still waiting for it when the application
  // returns to the foreground.
  bank.hold('confirmPayment');
  await press('Confirm');
  await wait(12_000);

  act(goHome);
  await bank.demo('events/card-payment', { personalCode: person.personalCode, amount: 24.9 });
  // The list with the card payment comes after the user has pressed Back, so its screen has to
  // open from wherever they are by then.
  bank.answerLate('getPendingMastercardPayments', 10_000);
  act(openApplication);
  await see(/not answered yet/, { within: 5 });
  await press('Back');
  await see('Confirm card transaction', { within: 15 });
});

// The list is requested on return, the payment is cancelled about a second later, and the list
// that still contains it arrives after 15 seconds.
test('a card payment that has been decided does not come back with an older answer', async () => {
  const { bank } = await openCardPayment();
  act(goHome);
  await wait(5000);
  bank.answerLate('getPendingMastercardPayments', 15_000);
  act(openApplication);
  await wait(1000);
  await press('Cancel');
  await isHome();
  // Looks every second for 30 seconds, well past the late answer, because a single look at the end
  // would miss a screen that opened and closed again.
  for (let seconds = 0; seconds < 30; seconds++) {
    await wait(1000);
    expect(currentRoute()?.name).toBe('overviewTab');
  }
});

test('a card payment that expires under another screen closes alone', async () => {
  await openCardPayment({ route: ['LastPayments'] });
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await wait(310_000);
  // The first route is skipped. The two that follow must be the only ones left, which shows that
  // the expired screen was taken out from between them and the form above it stayed.
  expect(rootNavigation.getRootState()?.routes.slice(1)).toMatchObject([
    { name: 'LastPayments' },
    { name: 'NewPaymentForm' },
  ]);
});

test('one’s own payment is not signed over a card payment that has opened meanwhile', async () => {
  const { bank, event } = await openApp({ as: 'Tiit', route: ['paymentsTab'] });
  await press('Korteriühistu Posti 11');
  // Holds the user's own payment in its look-up for five seconds, long enough for the card payment
  // to open over it. The ten seconds waited below outlast that look-up, so a signature that it set
  // off would have been sent.
  bank.delay('getUnconfirmedPayments', 5000, { once: true });
  await press('Confirm');
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  await wait(10_000);
  expect(bank.sent('signPayment')).toEqual([]);
  await press('Cancel');
  await see(/^Card transaction cancelled/);
  await press('Confirm');
  await see(/Korteriühistu Posti 11 will receive 64,50 EUR/);
});

// The card payment arrives while the prompt is open. It may neither cover the prompt nor get lost:
// it appears after the user's own payment is finished and closed.
test('a card payment waits until the fingerprint prompt of one’s own payment has closed', async () => {
  const app = await openApp({ method: 'BIO_KEY' });
  await walk(app, [...enterPayment('45,17'), 'Confirm']);
  await see('Touch the fingerprint sensor');
  await app.event('card-payment');
  await wait(4000);
  expect(currentRoute()?.name).toBe('PaymentConfirmation');
  await press('Touch sensor');
  await see('Payment made');
  await press('Close');
  await see('Confirm card transaction');
});

test('a refused or cancelled identification approves nothing', async () => {
  const { bank, phoneAnswers } = await openCardPayment();
  await press('Confirm');
  await see(CODE);
  await press('Cancel');
  // Gives the abandoned identification time to finish, in case its result were still used for an
  // approval.
  await wait(5000);
  await phoneAnswers('refuse');
  await press('Confirm');
  await see('Card transaction confirmation failed');
  // The list of requests goes back to the start of the test, so this covers both the cancelled and
  // the refused identification.
  expect(bank.sent('authorizeMastercardPayment')).toEqual([]);
  expect(await control('Confirm')).toMatchObject({ disabled: false });
  await phoneAnswers('wrongCode');
  await press('Confirm');
  await see('You have selected the wrong verification code.');
  // A wrong code has a message of its own, which must not be joined by the general one.
  await notSee('Card transaction confirmation failed');
});

test('whoever has left a card payment on a slow line is asked for no signature', async () => {
  const { bank } = await openCardPayment();
  // The payment is looked up again before the identification starts. The user leaves during those
  // five seconds, and the wait of ten shows that nothing is started afterwards.
  bank.delay('getPendingMastercardPayments', 5000);
  await press('Confirm');
  await press('Close');
  await isHome();
  await wait(10_000);
  expect(bank.sent('/confirmation/start/')).toEqual([]);
});

test('a card payment closed before its fingerprint prompt holds no other one back', async () => {
  const { bank, event } = await openCardPayment({ method: 'BIO_KEY' });
  // The start of the identification gets no answer, so the prompt never opens. Since an open
  // prompt makes card payments wait, leaving at this point has to release the next one.
  bank.hold('/start/');
  await press('Confirm');
  await wait(1000);
  await press('Close');
  await isHome();
  await event('card-payment', { amount: 12 });
  await see('Confirm card transaction', { within: 10 });
});

test('a card payment that is left during its look-up, and then confirmed, is not called "not done"', async () => {
  const { bank, event } = await openApp();
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  // Only the first look-up is late. The payment is found again after the return and confirmed, and
  // then the old look-up ends for a screen that was left long ago.
  bank.answerLate('getPendingMastercardPayments', 25_000, { once: true });
  await press('Confirm');
  await wait(3000);
  await press('Close');
  act(goHome);
  await wait(3000);
  act(openApplication);
  await press('Confirm');
  await see(/^Card transaction confirmed/);
  // The old answer is due 25 seconds after the first press, so this loop outlasts it. Each look is
  // immediate, which keeps the steps at one second.
  for (let second = 0; second < 25; second++) {
    await wait(1000);
    await notSee(/not done/, { within: 0 });
  }
});

test('a card payment that is left here, and decided on another phone, is called "not done on this phone"', async () => {
  const app = await openCardPayment();
  app.bank.answerLate('getPendingMastercardPayments', 25_000, { once: true });
  await press('Confirm');
  // About 9 of the 25 seconds remain when the screen is closed, so the message has to reach a user
  // who is already elsewhere.
  await wait(16_000);
  await press('Close');
  await decideElsewhere(app);
  await see(/^24,90 EUR to .*: not done on this phone$/, { within: 20 });
});

test('a payment that arrives during the identification is not the one approved', async () => {
  const { event } = await openCardPayment();
  await press('Confirm');
  await see(CODE);
  await event('card-payment', { amount: 99 });
  await see(/^Card transaction confirmed/);
  // The later payment comes up next, which proves that it still waits and that the approval went
  // to the first one.
  await see('99,00');
});

// With 5 on the screen, 12 and then 999 arrive. Neither replaces it, and after the cancellation
// 999 comes before 12.
test('newer payments wait until the one on the screen is decided: the last comes next, and ignores a press meant for that', async () => {
  const { bank, event } = await openCardPayment(undefined, 5);
  for (const amount of [12, 999]) {
    await event('card-payment', { amount });
    await wait(5000);
  }
  await see('5,00');
  await press('Cancel');
  await see('999,00');
  // Clicks in the very moment the new button is found, as a finger aimed at the previous payment
  // would. No identification may start, and the one cancellation is that of the first payment.
  fireEvent.click(await see('Confirm'));
  await wait(3000);
  expect(bank.sent('/authorize/sid/start')).toEqual([]);
  expect(bank.sent('cancelMastercardPayment')).toHaveLength(1);
});

test('a payment that expires while the user is answering something else leaves them where they are', async () => {
  const { event } = await openApp({ route: ['AccountDetails'] });
  await press(/Change account name/);
  await type('Account name', 'Household');
  await event('card-payment', { amount: 5 });
  // Longer than the payment lasts, so it ends without having been shown. The name typed so far
  // must survive, and closing the form must not bring up the expired payment.
  await wait(400_000);
  expect((await field('Account name')).value).toBe('Household');
  await press('Close');
  await wait(5000);
  await see('Account settings');
});

/**
 * Two payments wait before the application opens, and the sign-in is marked as prompted by them.
 * Its identification can then serve for one approval without a new code.
 */
const signInForPayments = () =>
  openApp({
    prepare: async ({ bank, person: { personalCode } }) => {
      for (const amount of [1, 2]) await bank.demo('events/card-payment', { personalCode, amount });
      dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: true } });
    },
  });

// In the first row the two payments stay and a third joins them; in the second they are cancelled
// first, so the new one waits alone. Either way the list is no longer the one the user signed in
// for, and a code is needed.
test.each([
  ['joins them', () => {}],
  ['takes their place', decideElsewhere],
])(
  'after a sign-in prompted by card payments, the user is identified again if another payment %s',
  async (_, prepare) => {
    const app = await signInForPayments();
    // Waits for the screen to open with the first two payments, before the list changes.
    await control('Confirm');
    await prepare(app);
    await app.event('card-payment', { amount: 99 });
    await wait(3000);
    await press('Confirm');
    await see(CODE);
  },
);

test('a sign-in prompted by card payments is used up by an approval that the bank refuses', async () => {
  const { bank } = await signInForPayments();
  // The refusal does not give the identification back: the next press asks for a code, although
  // nothing has been approved yet.
  bank.refuse('authorizeMastercardPayment', { once: true });
  await press('Confirm');
  await see('Card transaction confirmation failed');
  await press('Confirm');
  await see(CODE);
});

test('a sign-in prompted by card payments is valid for one approval', async () => {
  const { bank } = await signInForPayments();
  await press('Confirm');
  await see('Card transaction confirmed Raamatupood Lehekülg, 1,00 EUR');
  // No identification was started for the first payment, so the sign-in covered it. The second one
  // below asks for a code.
  expect(bank.sent('/authorize/sid/start')).toEqual([]);
  await see('2,00', { within: 10 });
  await notSee(/^Card transaction confirmed/);
  await wait(1000);
  await press('Confirm');
  await see(CODE);
});

test.each(['Smart-ID', 'Mobile-ID'])(
  'a payment that does not allow biometrics offers the other methods: %s',
  async (method) => {
    const { bank, person } = await openCardPayment({ method: 'BIO_KEY' }, 600);
    await press('Confirm');
    await press(method);
    if (method === 'Mobile-ID') await type('Phone number', person.phoneNumber, { submit: true });
    await see(/^Card transaction confirmed/);
    expect(bank.sent('authorizeMastercardPayment')).toMatchObject([
      { authenticationMethod: method === 'Mobile-ID' ? 'MOBILEID' : 'SMARTID' },
    ]);
    // Starting the wrong method would go unnoticed in the result alone, so the row for Smart-ID
    // also demands that no Mobile-ID request was made.
    expect(bank.sent('/authorize/mid/start')).toHaveLength(method === 'Mobile-ID' ? 1 : 0);
  },
);

test.each([
  { what: 'a closed fingerprint prompt' },
  { what: 'a key that the bank has dropped', isDropped: true },
])('$what offers the other methods, and their failure does again', async ({ isDropped }) => {
  const { bank, phoneAnswers } = await openCardPayment({ method: 'BIO_KEY' });
  // The check of the key that follows its registration.
  await wait(10_000);
  // The key is removed at the bank alone, so the phone still believes it can use biometrics. No
  // prompt is expected then, yet both rows reach the same failure screen.
  if (isDropped) bank.world.biometricKeys.remove(await getDeviceId());
  await press('Confirm');
  if (!isDropped) {
    await see('Touch the fingerprint sensor');
    await press('Later');
  }
  await see('Confirmation of payment with biometrics failed.');
  await phoneAnswers('wrongCode');
  await press('Smart-ID');
  await see('Confirmation of payment with Smart-ID failed.');
  await see('You have selected the wrong verification code.');
  expect(bank.sent('authorizeMastercardPayment')).toEqual([]);
  await phoneAnswers('confirm');
  await press('Smart-ID');
  await see(/^Card transaction confirmed/);
  expect(bank.sent('authorizeMastercardPayment')).toMatchObject([{ authenticationMethod: 'SMARTID' }]);
});

// The bank carries out the approval and only its response is lost. Calling that a failure could
// lead the user to pay again.
test('an approval without a response is not reported as failed', async () => {
  const { bank } = await openCardPayment();
  bank.lose('authorizeMastercardPayment', { afterEffect: true });
  await press('Confirm');
  await see(/We could not find out whether the payment was made/, { within: 120 });
});

test('an equal card payment is not approved as a repeat of the one that had no answer', async () => {
  const { bank, event } = await openCardPayment();
  await event('card-payment', { amount: 24.9 });
  bank.lose('authorizeMastercardPayment', { afterEffect: true });
  await press('Confirm');
  await see(/We could not find out whether the payment was made/, { within: 120 });
  bank.restore();
  await wait(2000);
  // An approval without an answer may have been sent more than once, so the count is taken here
  // and compared after the user has said No.
  const sent = bank.sent('authorizeMastercardPayment').length;
  await press('Confirm');
  await see(/^You sent this payment to the bank a minute ago: 24,90 EUR to Raamatupood Lehekülg/);
  await press('No');
  await wait(5000);
  expect(bank.sent('authorizeMastercardPayment')).toHaveLength(sent);
  await press('Confirm');
  await press('Yes');
  await see(/^Card transaction confirmed/);
});

// Here the request itself is lost and the bank has approved nothing, so the same payment may be
// confirmed again without the question about a repeat.
test('a card payment whose confirmation never arrived is confirmed again without a question', async () => {
  const { bank } = await openCardPayment();
  bank.lose('authorizeMastercardPayment');
  await press('Confirm');
  await see(/We could not find out whether the payment was made/, { within: 120 });
  bank.restore();
  await wait(2000);
  await press('Confirm');
  await see(/^Card transaction confirmed/);
});
