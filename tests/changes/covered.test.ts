// A card payment to approve opens by itself, also over a form whose change the bank is still making.
import { cardsOf } from '@bank/features/cards/cards';
import { paymentTermsOf } from '@bank/features/payments/orders';
import { currentRoute, navigate, openApp, press, see, settled, wait } from '@tests/app';
import { describePage } from '@tests/page';
import { expect, test } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Status } from '@/banking/payments/paymentLists';
import { Events, emitAndWait } from '@/core/events';
import { rights, standing } from './agreements';
import { cancellations } from './cancellations';
import { cardOrders } from './cardOrders';
import { cardChanges } from './cards';
import type { App } from './change';
import { messages, templates } from './details';
import { enterPayment, payments } from './payments';
import { savings } from './savings';
import { leave, waitFor, walk } from './steps';
import { openTrial } from './trial';

/**
 * Rows opened as one of these people are left out of `changes`. A row that names nobody is
 * compared as an empty string and stays in.
 */
const withoutCard = ['Aino', 'Anu', 'Helmi', 'Jaanus', 'Laura', 'Maarika', 'Peeter', 'Priit'];

/** No card payment opens over these: they decide on one, or are made in a sheet, for which it waits. */
const neverCovered = /Mastercard|^\/bio|^send(Message|Feedback)/;

/** These close their form, so that nobody can do them again by going back. */
const closesForm = /^(confirm|activate|initiateDeposit|cancel|doNotPay|modify(Regular|EBill|Customer))/;

/**
 * The operation and the `of` make up the test's name, as in "deletePredefinedPayment of a
 * recipient"; a row without `of` goes by its operation alone. `neverCovered` is tested against the
 * operation only.
 */
const changes = [
  ...[...standing, ...rights, ...payments, ...cancellations],
  ...[...savings, ...cardOrders, ...messages, ...templates],
]
  .filter(({ operation, open }) => !neverCovered.test(operation) && !withoutCard.includes(open?.as ?? ''))
  .map((change) => ({ name: [change.operation, change.of].filter(Boolean).join(' of '), change }));

// Holds the bank's answer to the change, lets a card payment open over the form, and only then
// releases the answer. What the form does on success, such as closing itself or going elsewhere,
// must not take the card payment away.
test.each(changes)('$name leaves a card payment in front that has arrived meanwhile', async ({ change }) => {
  // `send` and `effects` come from the trial, which has already brought the application to the
  // point of decision.
  const { app, send, effects } = await openTrial(change);
  // The hold has to be in place before the request is sent, or the change could finish before the
  // card payment arrives.
  const release = app.bank.hold(change.operation);
  await wait(500);
  await send(change.commit);
  // Read before the card payment arrives: afterwards the current route would be the card payment,
  // and the form could no longer be told from it.
  const form = currentRoute()?.key;
  await app.event('card-payment');
  await wait(4000);

  // Until here the card payment has had four seconds to open. From here the change may take
  // effect, and five more seconds give the form time to react to the answer.
  release();
  await waitFor('the change', () => effects() > 0);
  await wait(5000);
  expect(currentRoute()?.name, describePage()).toBe('MasterCardPaymentView');
  // The form lies behind the card payment, so it is looked up by key among the root's routes
  // instead of through `currentRoute`.
  const isOpen = rootNavigation.getRootState()?.routes.some(({ key }) => key === form);
  // Fails only if the form is still there and its operation is one that closes it. A form of
  // another operation, such as `modifyPredefinedPayment`, may stay open.
  expect(isOpen && closesForm.test(change.operation), 'The finished form is still open').toBe(false);
});

// `operation` finds the row to walk, while `first` is the request that gets refused. They differ
// for the two agreements, where a preparing request goes out before the confirming one.
test.each([
  { operation: 'confirmEBillAgreement', first: 'initiateEBillAgreement' },
  { operation: 'confirmRegularPaymentAgreement', first: 'initiateRegularPaymentAgreement' },
  { operation: 'confirmPayment', first: 'confirmPayment' },
] as const)(
  'a refusal of $first is said by name beside a card payment, not over it',
  async ({ operation, first }) => {
    // Takes the first row of that operation, whatever its `of`, so the order of the rows in the
    // tables matters here.
    const change = [...standing, ...payments].find((row) => row.operation === operation);
    if (!change) throw new Error(`No row tries ${operation}`);
    const { app } = await openTrial(change);
    // The refusal comes after five seconds, which leaves time for the card payment to open while
    // the request is under way. The later wait of ten seconds checks that the message stays, since
    // it is looked for again afterwards.
    app.bank.on(first, async () => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return Response.json({ data: null, errors: [{ message: '', localizedMessage: 'Not today' }] });
    });
    await walk(app, change.commit);
    await app.event('card-payment');
    await see('Confirm card transaction');
    await see(/: not done\sNot today$/);
    await wait(10_000);
    await see(/: not done\sNot today$/);
    await press('Cancel');
    await see(/^Card transaction cancelled/);
  },
);

// Successful changes whose message must name the payment, because the card payment hides the form
// that it belongs to. The test reads the message with the card payment open, and then cancels that
// payment to show that its own buttons still work.
test.each([
  { operation: 'confirmPayment', says: '45,17 EUR moved to Marko Kivisild' },
  {
    operation: 'confirmPayment',
    of: 'a payment for a later day',
    says: '45,17 EUR to Marko Kivisild: accepted by the bank',
  },
  { operation: 'confirmPayment', of: 'a payment into the saver', says: /^\d+,\d\d EUR moved to / },
  { operation: 'deletePayments', says: /^Cancellation of the payment to .*: done$/ },
  { operation: 'doNotPayAutomatedPayment', says: /^Cancellation of the payment to .*: done$/ },
] as const)('"$says" is said beside a card payment, not over it', async ({ operation, says, ...row }) => {
  // Only some of the cases have `of`, so its presence is checked first. Left undefined, it matches
  // only rows without `of`: the plain `confirmPayment` case can't pick up the row for a later day.
  const of = 'of' in row ? row.of : undefined;
  const change = [...payments, ...cancellations, ...savings].find(
    (other) => other.operation === operation && other.of === of,
  );
  if (!change) throw new Error('No row tries it');
  const { app } = await openTrial(change);
  // Slows the answer down by five seconds, so that the card payment can arrive before the change
  // is done.
  app.bank.delay(operation, 5000);
  await walk(app, change.commit);
  await app.event('card-payment');
  await see('Confirm card transaction');
  await see(says);
  await press('Cancel');
  await see(/^Card transaction cancelled/);
});

/**
 * Sets `confirmsAtBank` for every customer that the person acts for. It serves the case that loses
 * the answers of `getPaymentConfirmStatus`.
 */
const signsAtBank: Parameters<typeof openApp>[0] = {
  prepare: ({ person }) => {
    for (const { customer } of person.roles) paymentTermsOf(customer).confirmsAtBank = true;
  },
};

/**
 * What the two signing cases share: default options, the amount, and no further step after the
 * card payment's arrival. A case spreads it first, so that its own `open` can replace the empty
 * one.
 */
const signing = { open: {}, amount: '345,17', sign: [] };

// In each case the user's own payment fails while a card payment waits for it. The card payment
// must then open, and the message must name the other payment by its amount and recipient.
test.each([
  {
    ...signing,
    what: 'the refusal of its signing',
    // The phone itself refuses to sign, so the message speaks of the user's cancelling and not of
    // the bank.
    fail: ({ phoneAnswers }: App) => phoneAnswers('refuse'),
    says: /^345,17 EUR to Marko Kivisild: not done\sSigning cancelled by user/,
  },
  {
    ...signing,
    what: 'the doubt about its signing',
    open: signsAtBank,
    // With the status lost, the application can't know the outcome, so the message must claim
    // neither success nor failure.
    fail: ({ bank }: App) => bank.lose('getPaymentConfirmStatus'),
    says: /^345,17 EUR to Marko Kivisild: the bank has not said/,
  },
  {
    what: 'its refusal after the fingerprint',
    open: { method: 'BIO_KEY' as const },
    amount: '45,17',
    // The refusal answers `signBioPayment`, so this case needs a step in `sign`: the sensor is
    // touched only after the card payment has arrived.
    fail: ({ bank }: App) => bank.refuse('signBioPayment', { localizedMessage: 'Not today' }),
    sign: ['Touch sensor'],
    says: /^45,17 EUR to Marko Kivisild: not done\sNot today/,
  },
])(
  'a card payment that has waited for one’s own payment opens with $what, by name',
  async ({ open, amount, fail, sign, says }) => {
    // The failure is arranged before "Confirm" is pressed. The card payment then arrives while the
    // four-digit code or the fingerprint prompt is showing, which is the moment that it has to
    // wait out.
    const app = await openApp(open);
    await walk(app, enterPayment(amount));
    await fail(app);
    await press('Confirm');
    await see(/^\d{4}$|^Touch the fingerprint sensor/);
    await app.event('card-payment');
    await wait(500);
    await walk(app, sign);
    await see('Confirm card transaction', { within: 260 });
    await see(says);
  },
);

// `slow` is the request whose answer is delayed by four seconds, and `decide` holds the steps
// after "Select all" that lead to it.
test.each([
  {
    slow: 'getConfirmPaymentsStatus',
    decide: [/^Confirm selected/, () => see(/^\d{4}$/)],
    says: 'Selected payments (2): accepted by the bank',
  },
  {
    slow: 'deletePayments',
    decide: [/^Cancel selected/, 'Yes'],
    says: 'Cancellation of the selected payments (2): done',
  },
])('"$says" is said beside a card payment, not over it', async ({ slow, decide, says }) => {
  // Two payments, of 51 and 52, are entered and left unconfirmed. They account for the "(2)" in
  // both messages.
  const app = await openApp();
  for (const amount of ['51', '52']) await walk(app, [...enterPayment(amount), leave]);
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  app.bank.delay(slow, 4000);
  await walk(app, ['Select all', ...decide]);
  await app.event('card-payment');
  await see('Confirm card transaction');
  await see(says);
  await press('Cancel');
  await see(/^Card transaction cancelled/);
});

// Here the card payment arrives while the question is still open, before anything has been sent,
// and must wait for the answer.
test.each([
  { what: 'a payment', operation: 'deletePayments' },
  { what: 'a coming payment', operation: 'doNotPayAutomatedPayment' },
  { what: 'a transfer', operation: 'deletePayments', of: 'a transfer from a credit card' },
])(
  'a card payment that has waited for the question whether to cancel $what opens with the answer by name',
  async ({ operation, of }) => {
    // The transfer's row is in `cardChanges`, and `of` tells it from the other `deletePayments`
    // rows. The test walks all but the last step of `commit`, which leaves the question on the
    // screen, and presses "Yes" itself once the card payment has arrived.
    const change = [...cancellations, ...cardChanges].find(
      (row) => row.operation === operation && row.of === of,
    );
    if (!change) throw new Error('No row tries it');
    const { app } = await openTrial(change);
    await walk(app, change.commit.slice(0, -1));
    await see(/\?$/);
    await app.event('card-payment');
    await wait(500);
    await press('Yes');
    await see('Confirm card transaction');
    await see(/^Cancell.*: done$/);
  },
);

// The settings screen lies under the card payment when its card disappears. Whatever it does about
// the missing card must not touch the screen in front.
test('the settings of a card that is gone leave a card payment in front', async () => {
  const cardNumber = '9043002000001954';
  const app = await openApp({ route: ['CardSettings', { cardNumber }] });
  await see('Credit card limits');
  await app.event('card-payment');
  await see('Confirm card transaction');
  const cardPayment = currentRoute()?.key;
  const cards = cardsOf(app.bank.world.cast.kadri.customer);
  cards.splice(
    cards.findIndex(({ number }) => number === cardNumber),
    1,
  );
  // The card has been taken out of the bank's list, but the application learns of it only by
  // loading its cards again, which this event asks for.
  await settled(emitAndWait(Events.RELOAD_CARDS));
  await wait(1000);
  // Compares keys and not names, so a card payment that had been closed and opened anew would fail
  // too.
  expect(currentRoute()?.key).toBe(cardPayment);
});

// The card payment opens over the finished request, whose "Copy" is then pressed from behind it.
// Neither the copying nor what follows it may change the route in front.
test('a request to pay that has been shared leaves a card payment in front', async () => {
  const app = await openApp({ route: ['paymentsTab'] });
  await walk(app, ['Money request', ['Amount', '7'], ['Description', 'Lunch'], 'Send request']);
  await see(/requestpmt\?id=/);
  await app.event('card-payment');
  await wait(3000);
  const cardPayment = currentRoute()?.key;
  await press('Copy');
  await wait(1000);
  expect(currentRoute()).toMatchObject({ key: cardPayment, name: 'MasterCardPaymentView' });
});
