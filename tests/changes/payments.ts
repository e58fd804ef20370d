/*
 * Describes, as rows of data, how a user makes each kind of payment and how to tell that it has
 * been made. A row names the request to the bank, the steps that lead to it and those that commit
 * it, and a function that counts its effect in the simulated bank. Most rows start from a shared
 * piece, such as the payment to Marko or the water bill, and override what differs, so the order
 * of the spread and the fields after it matters. The step builders and order counters are exported
 * for other tests too.
 */
import { ordersOf } from '@bank/features/payments/orders';
import { makeIban } from '@bank/people/iban';
import { navigate, startApp, wait } from '@tests/app';
import { findTexts } from '@tests/page';
import { Status } from '@/banking/payments/paymentLists';
import { type App, bookingsOf, type Change, customersOf, paymentOf, type Step } from './change';

/**
 * Reads the bank anew at each call, so the counts built on it can be compared before and after a
 * change.
 */
export const orders = (app: App) => customersOf(app).flatMap(ordersOf);
/**
 * Whatever isn't done counts as open, so failed, unconfirmed and awaiting orders are all included.
 */
export const openOrders = (app: App) => orders(app).filter(({ stage }) => stage !== 'done').length;
const ordersIn = (wanted: string, app: App) => orders(app).filter(({ stage }) => stage === wanted).length;

/** Entered by hand, from the tabs to its confirmation. */
export const typePayment = (beneficiary: string, iban: string, amount: string): Step[] => [
  () => navigate('LastPayments'),
  /New recipient/,
  ['Beneficiary', beneficiary],
  ['Beneficiary’s account', iban],
  ['Amount', amount],
  ['Description', 'Vesi'],
  'Pay',
];

/** To a recipient from the list. */
export const enterPayment = (amount: string, ...choices: Step[]): Step[] => [
  () => navigate('LastPayments'),
  /^Marko Kivisild/,
  ['Amount', amount],
  ...choices,
  'Pay',
];

/**
 * Typed with a decimal comma; the effect counts the same amount in cents, 4517, with a minus for
 * money that leaves.
 */
const toMarko: Step[] = [/^Marko Kivisild/, ['Amount', '45,17']];
/**
 * The same receiver and amount as above, but typed by hand and not chosen from the list.
 */
const typedToMarko = typePayment('Marko Kivisild', 'EE289100000020417733', '45,17');
/**
 * The reach ends with the press that enters the payment, and the commit is the one that signs it.
 * Rows spread this and replace single fields, so a change here reaches all of them.
 */
export const payment = {
  open: { route: ['LastPayments'] },
  reach: [...toMarko, 'Pay'],
  commit: ['Confirm'],
  no: null,
  effect: bookingsOf(-45_17),
  shown: paymentOf(45_17),
  done: 'Payment made',
} satisfies Partial<Change>;

/** In milliseconds: longer than until the user is told that they may leave. */
const PATIENCE = 20_000;

/**
 * The person enters PIN2 only once the screen shows a control code, or has shown none for long: here the
 * signature alone pays, so it must not come before the terms are checked.
 */
const signsWhatIsShown: NonNullable<Change['open']>['prepare'] = ({ bank: { world }, person }) => {
  const isShown = (code: RegExp) => findTexts(code).length > 0;
  // Infinity stands for "not waiting": the time since then is minus infinity, which never exceeds
  // the patience.
  let waitsSince = Number.POSITIVE_INFINITY;
  const look = () => {
    // A test has the person refuse.
    if (!['confirm', 'silence'].includes(world.phones.answerOf(person.personalCode))) return;
    // Four dots stand where the code will be. The minimum keeps the moment they were first seen,
    // so later looks don't start the clock again; once they are gone, it is reset. With dots first
    // seen at 0 s and a look every 0.5 s, the phone signs at 20.5 s, since exactly 20 s isn't yet
    // more than the patience.
    waitsSince = isShown(/^\.{4}$/) ? Math.min(waitsSince, Date.now()) : Number.POSITIVE_INFINITY;
    const signs = isShown(/^\d{4}$/) || Date.now() - waitsSince > PATIENCE;
    // Until there is something to sign, the phone stays silent, which neither refuses nor pays.
    world.phones.setAnswer(person.personalCode, signs ? 'confirm' : 'silence');
  };
  // The interval first fires after half a second, so the first look is taken at once; until then
  // the phone would keep the answer it had.
  look();
  setInterval(look, 500);
};

/**
 * Has to come before the press on Pay, so the row below cuts that last step off the typed payment
 * and adds it again after these.
 */
const forLater: Step[] = ['More choices', /^Payment date/, '23 March 2026'];
const openWaiting = () => navigate('paymentsTab');

const waterBill = {
  of: 'an e-bill',
  open: { route: ['SimplifiedBulkView', { status: Status.EBILL }] },
  no: null,
} satisfies Partial<Change>;
/**
 * The route holds the screen's name and its parameters, which become the two arguments.
 */
const openBills = () => navigate(...waterBill.open.route);

/**
 * The event takes euros, whereas the row that uses it counts the booking in cents, 24_17.
 */
export const cardPayment = ({ event }: App) => event('card-payment', { amount: 24.17 });

/**
 * Counts only bookings of the last ten minutes, 600,000 ms by the bank's own clock, so an older
 * one of the same amount isn't taken for this payment.
 */
const paidOnAnotherDevice = ({ bank }: App) =>
  bank.world.cast.kadri.accounts.everyday.bookings.filter(
    ({ cents, time }) => cents === -24_90 && bank.world.now() - time < 600_000,
  ).length;
/** Once it is paid, nobody starts it there again. */
const startOnAnotherDevice = (app: App) => paidOnAnotherDevice(app) === 0 && app.event('payment');

/**
 * Several rows share an operation, and then "of" tells them apart. Other tests look a row up by
 * operation, some by operation alone, and take the first that fits, so the order of the rows
 * matters.
 */
export const payments: Change[] = [
  {
    ...waterBill,
    operation: 'initiatePayment',
    reach: ['Kihelkonna Vesi OÜ'],
    commit: ['Pay'],
    effect: openOrders,
    done: /^(Pay now|Save)$/,
  },
  {
    operation: 'initiatePayment',
    open: payment.open,
    reach: toMarko,
    commit: ['Pay'],
    undo: [openWaiting, 'Marko Kivisild', 'Cancel', 'Yes'],
    no: null,
    effect: openOrders,
    done: 'Entered by',
  },
  {
    ...payment,
    operation: 'confirmPayment',
    takes: ['directOrder'],
    repeat: ['Confirm', () => wait(5000), 'Back', 'Pay', 'Confirm'],
    otherwise: [...typedToMarko, 'Confirm'],
  },
  {
    ...payment,
    operation: 'confirmPayment',
    takes: ['directOrder'],
    of: 'a payment for a later day',
    reach: [...toMarko, ...forLater, 'Pay'],
    repeat: ['Confirm', () => wait(5000), 'Back', 'Pay', 'Confirm'],
    undo: [
      () => navigate('SimplifiedBulkView', { status: Status.AUTOMATED }),
      'Marko Kivisild',
      'Cancel',
      'Yes',
    ],
    otherwise: [...typedToMarko.slice(0, -1), ...forLater, 'Pay', 'Confirm'],
    // Nothing is booked before the chosen day, so the orders that await it are counted instead.
    effect: (app) => ordersIn('awaiting', app),
    shown: paymentOf(45_17, {
      // Only orders of exactly the given amount count, so one that waits with another amount
      // doesn't pass for this payment.
      effect: (app, paid) =>
        orders(app).filter(({ stage, cents }) => stage === 'awaiting' && cents === paid).length,
    }),
    done: 'Payment will be made on 23.03.2026',
  },
  {
    ...payment,
    operation: 'confirmPayment',
    takes: ['directOrder'],
    of: 'a payment that waits for another signatory',
    open: { as: 'Anu', route: ['paymentsTab'] },
    reach: typePayment('Suvila', 'EE029200000030220871', '45,17'),
    repeat: ['Confirm', () => wait(5000), 'Back', 'Pay', 'Confirm'],
    undo: [openWaiting, 'Suvila', 'Cancel', 'Yes'],
    otherwise: [...typePayment('SUVILA OÜ', 'EE029200000030220871', '45,17'), 'Confirm'],
    // With one signature of two, the order stays unconfirmed. The signer sets it apart from an
    // order that has merely been entered.
    effect: (app) =>
      orders(app).filter(({ stage, signers }) => stage === 'unconfirmed' && signers.length > 0).length,
    // The other signatory has yet to sign, so the amount may still change.
    shown: undefined,
    done: 'Payment confirmed!',
  },
  {
    ...payment,
    operation: 'confirmBioPayment',
    takes: ['directOrder'],
    open: { ...payment.open, method: 'BIO_KEY' },
    commit: ['Confirm', 'Touch sensor'],
    otherwise: [...typedToMarko, 'Confirm', 'Touch sensor'],
  },
  {
    ...payment,
    operation: 'signAndConfirmPayment',
    takes: ['directOrder'],
    cancel: ['Cancel'],
    shown: paymentOf(45_17),
    open: { as: 'Peeter', route: ['paymentsTab'], prepare: signsWhatIsShown },
    reach: typePayment('Suvila', 'EE029200000030220871', '45,17'),
    otherwise: [...typePayment('SUVILA OÜ', 'EE029200000030220871', '45,17'), 'Confirm'],
  },
  {
    ...waterBill,
    operation: 'confirmPayment',
    takes: ['directOrder'],
    reach: ['Kihelkonna Vesi OÜ', 'Pay'],
    commit: ['Pay now'],
    repeat: ['Back', openBills, 'Kihelkonna Vesi OÜ', 'Pay', 'Pay now'],
    otherwise: [...typePayment('Vesi', 'EE029200000030220871', '21,40'), 'Confirm'],
    effect: bookingsOf(-21_40),
    shown: paymentOf(21_40),
    done: 'E-invoice paid',
  },
  {
    operation: 'confirmPaymentsWithSignChannel',
    takes: ['directOrder'],
    open: { as: 'Anu', route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }] },
    reach: [/^Saeveski Laud AS, /],
    commit: [/Confirm selected/],
    effect: bookingsOf(-1280_40),
    shown: paymentOf(1280_40),
    done: 'Payments confirmed',
  },
  {
    operation: '/bio/payment/confirm/session/',
    takes: ['directOrder'],
    open: { method: 'BIO_KEY' },
    commit: [() => wait(3000), startOnAnotherDevice, 'Confirm', 'Touch sensor'],
    repeat: ['Confirm', 'Touch sensor'],
    otherwise: [...typePayment('Lehekülg', makeIban('91', 71002384), '24,90'), 'Confirm'],
    no: { status: 'FAILED' },
    effect: paidOnAnotherDevice,
    done: /^Payment is confirmed/,
  },
  {
    operation: 'authorizeMastercardPayment',
    reach: [cardPayment],
    reopen: [() => startApp()],
    commit: ['Confirm'],
    effect: bookingsOf(24_17),
    done: /^Card transaction confirmed/,
  },
];
