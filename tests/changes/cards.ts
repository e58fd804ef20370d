/*
 * Describes as data how a customer blocks, closes and sets up cards, changes credit terms and
 * moves money from a credit card. The effects read cards and credit lines from the bank's world,
 * through the customers that the app gives access to. Rows with undo or anew choose a second value
 * that differs from the first, so that the two can be told apart afterwards. Rows with elsewhere
 * let another device change the same data, which raises its version under the form that the
 * customer has open.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { repaymentOf } from '@bank/features/credit_cards/loyalty';
import { navigate, type, wait } from '@tests/app';
import { type App, bookingsOf, type Change, customersOf, paymentOf, type Step } from './change';
import { openOrders } from './payments';

export const cards = (app: App) => customersOf(app).flatMap(cardsOf);
/**
 * A card without credit adds nothing, as the empty list disappears in the flattening.
 */
const creditLines = (app: App) => cards(app).flatMap(({ credit }) => credit ?? []);
/**
 * Takes the state first and returns the effect, so that a row can name the state it waits for.
 */
export const cardsIn = (wanted: string) => (app: App) =>
  cards(app).filter(({ state }) => state === wanted).length;

export type Options = NonNullable<Change['open']>;

const DEBIT = '9042001000008126';
export const CREDIT = '9043002000001954';
const onDebitCard: Options = { route: ['cardsTab', { cardNumber: DEBIT }] };
const onLoyaltyCard: Options = { as: 'Liis', route: ['cardsTab'] };
/**
 * Checked with satisfies instead of a type annotation, so the route keeps its exact shape and can
 * be spread into navigate in the undo of the credit limit row.
 */
const onLoyaltyCredit = {
  as: 'Liis',
  route: ['OVCardCreditSettings', { cardNumber: '9080003000002290' }],
} satisfies Options;
const onCredit: Options = { route: ['CreditCardCreditSettings', { cardNumber: CREDIT }] };

/** Another phone switches contactless payments off, which gives the cards a new version. */
export const elsewhere = (app: App) => {
  for (const card of cards(app)) changeCard(card, { isContactless: false });
};

/**
 * Unblocking needs a blocked card to start from. All cards in the person's roles are blocked, so
 * the debit and loyalty rows can share this.
 */
const blockAll: Options['prepare'] = ({ person }) => {
  for (const card of person.roles.flatMap(({ customer }) => cardsOf(customer)))
    changeCard(card, { state: 'CARD_BLOCKED' });
};

const openDebitCard = () => navigate('cardsTab', { cardNumber: DEBIT });
const openLoyaltyCard = () => navigate('cardsTab');
/**
 * The pattern allows only white space after the word, so a longer label that begins with "Block"
 * doesn't match. The deciding press must stay last: the blockCard row cuts it off for reach and
 * puts it into commit.
 */
const block: Step[] = [/^Block\s*$/, /You can reopen the card/, 'Confirm'];
const unblock = ['Open card', 'Yes'];

const unblocking = {
  commit: unblock,
  effect: cardsIn('CARD_ACTIVE'),
  done: 'Now you can use the card again!',
};

/**
 * A fixed second, whatever is on the screen. Loyalty card rows begin with it because their buttons
 * are pressed right on the cards tab.
 */
const untilLoaded = () => wait(1000);

export const cardChanges: Change[] = [
  {
    operation: 'blockCard',
    open: onDebitCard,
    reach: block.slice(0, -1),
    commit: ['Confirm'],
    undo: [openDebitCard, ...unblock],
    effect: cardsIn('CARD_BLOCKED'),
    done: 'Card is blocked',
  },
  {
    ...unblocking,
    operation: 'unblockCard',
    takes: ['debitCard'],
    undo: [openDebitCard, ...block],
    elsewhere,
    open: { ...onDebitCard, prepare: blockAll },
  },
  {
    operation: 'closeCard',
    takes: ['debitCard'],
    open: onDebitCard,
    commit: [/^Block\s*$/, /Card cannot be opened/, 'Confirm', 'Yes'],
    effect: cardsIn('CARD_CLOSED'),
    done: 'Card is closed!',
  },
  {
    operation: 'modifyCard',
    takes: ['debitCard'],
    // Changes a limit that the customer doesn't touch. The other limits are copied along, because
    // the new object replaces the whole set.
    elsewhere: (app) => {
      for (const card of cards(app)) changeCard(card, { limits: { ...card.limits, dailyCash: 123_00 } });
    },
    shows: ['Daily cash limit (EUR)', '123,00'],
    // The customer's new payment limit mustn't bring back the cash limit that their form showed
    // before: 123_00 cents has to stay on each card.
    keeps: (app) => cards(app).every(({ limits }) => limits.dailyCash === 123_00),
    open: onDebitCard,
    reach: ['Settings', 'Debit card limits', ['Daily payment limit', '17']],
    commit: ['Confirm'],
    undo: [openDebitCard, 'Settings', 'Debit card limits', ['Daily payment limit', '23'], 'Confirm'],
    anew: {
      commit: [['Daily payment limit', '23'], 'Confirm'],
      // The amounts are typed in euros and kept in cents, so "23" must end as 23_00.
      stands: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 23_00),
    },
    no: '',
    // True for 17_00 and false again once undo has set 23_00, so a change that is made after its
    // undo shows.
    effect: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 17_00),
    done: /Settings have been changed/,
  },
  {
    operation: 'blockOVCard',
    isPersonal: true,
    open: onLoyaltyCard,
    reach: [untilLoaded],
    commit: ['Block', 'Yes'],
    undo: [openLoyaltyCard, ...unblock],
    effect: cardsIn('CARD_BLOCKED'),
    done: 'Card is blocked',
  },
  {
    ...unblocking,
    operation: 'unblockOVCard',
    undo: [openLoyaltyCard, 'Block', 'Yes'],
    isPersonal: true,
    open: { ...onLoyaltyCard, prepare: blockAll },
  },
  {
    operation: 'changeCardLimits',
    isPersonal: true,
    open: onLoyaltyCard,
    reach: [untilLoaded, 'Limits', ['Daily payment limit', '417']],
    commit: ['Save changes'],
    undo: [openLoyaltyCard, 'Limits', ['Daily payment limit', '423'], 'Save changes'],
    anew: {
      commit: [['Daily payment limit', '423'], 'Save changes'],
      // The correction from 417 to 423 must be what remains, even if the first request is carried
      // out as well.
      stands: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 423_00),
    },
    effect: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 417_00),
    done: 'Limits have been changed.',
  },
  {
    operation: 'changeCardPin',
    isPersonal: true,
    open: onLoyaltyCard,
    reach: [
      untilLoaded,
      'PIN',
      () => type('Enter new PIN', '2749', { submit: true }),
      ['Re-enter new PIN', '2749'],
    ],
    commit: ['Save new PIN'],
    anew: {
      commit: [
        'Back',
        'Yes',
        () => type('Enter new PIN', '3861', { submit: true }),
        ['Re-enter new PIN', '3861'],
        'Save new PIN',
      ],
      // The first PIN may have been saved already. This one is entered twice from the beginning
      // and has to replace it.
      stands: (app) => cards(app).some(({ pin }) => pin === '3861'),
    },
    effect: (app) => cards(app).some(({ pin }) => pin === '2749'),
    done: 'New PIN has been saved successfully.',
  },
  {
    operation: 'changeOVCreditLimit',
    isPersonal: true,
    open: onLoyaltyCredit,
    reach: [/^Credit limit/, ['Credit limit', '750']],
    commit: ['Confirm'],
    undo: [() => navigate(...onLoyaltyCredit.route), /^Credit limit/, ['Credit limit', '300'], 'Confirm'],
    anew: {
      commit: [['Credit limit', '300'], 'Confirm'],
      stands: (app) => creditLines(app).some(({ overdraft }) => overdraft === 300_00),
    },
    // Typed as "750", held as 750_00 cents. The undo and the correction both set 300, which makes
    // this false.
    effect: (app) => creditLines(app).some(({ overdraft }) => overdraft === 750_00),
    done: /How big/,
  },
  {
    operation: 'changeOVPaymentDay',
    isPersonal: true,
    open: onLoyaltyCredit,
    reach: [/^Repayment day/],
    commit: ['25.', 'Confirm'],
    anew: {
      commit: ['5.'],
      // A new repayment day is kept as pending, since it applies from next month. A line without a
      // pending day gives undefined, which equals no day.
      stands: (app) => creditLines(app).some((line) => repaymentOf(line).pendingDay?.day === 5),
    },
    effect: (app) => creditLines(app).some((line) => repaymentOf(line).pendingDay?.day === 25),
    done: /^Starting from next month/,
  },
  {
    operation: 'modifyCreditCardRepayment',
    takes: ['loanAgreement'],
    elsewhere: (app) => {
      for (const line of creditLines(app)) {
        // The terms are changed in place, so the new mode, amount and version go into the very
        // object that is returned here. 77_00 cents is what the screen must then show as 77,00
        // EUR.
        const terms = creditTermsOf(line);
        Object.assign(terms, {
          repaymentMode: 'MONTHLYFIXED',
          monthPayment: 77_00,
          version: terms.version + 1,
        });
      }
    },
    shows: /Each month I repay 77,00 EUR/,
    open: onCredit,
    reach: ['Repayment settings', /Flexible repayments/],
    commit: ['Confirm'],
    anew: {
      commit: [/The whole amount used/, 'Confirm'],
      // "The whole amount used" is stored as USEDLIMIT, and "Flexible repayments" as FREE, which
      // the effect counts.
      stands: (app) => creditLines(app).some((line) => creditTermsOf(line).repaymentMode === 'USEDLIMIT'),
    },
    effect: (app) => creditLines(app).filter((line) => creditTermsOf(line).repaymentMode === 'FREE').length,
    done: 'Interest-accruing amount to date',
  },
  {
    operation: 'initiatePayment',
    takes: ['loanAgreement', 'directOrder'],
    of: 'a transfer from a credit card',
    open: onCredit,
    reach: ['From card to account', ['Amount', '120,17']],
    commit: ['Pay'],
    no: null,
    effect: openOrders,
    done: 'Confirm',
  },
  {
    operation: 'deletePayments',
    takes: ['loanAgreement', 'directOrder'],
    of: 'a transfer from a credit card',
    open: onCredit,
    reach: ['From card to account', ['Amount', '120,17'], 'Pay'],
    reopen: [() => navigate('paymentsTab'), /Payment from the card account/],
    commit: ['Cancel', 'Yes'],
    no: [{ id: '1', status: 'ERROR', errorText: 'Cancelling failed.' }],
    effect: openOrders,
    done: 'Payment cancelled',
  },
  {
    operation: 'confirmPayment',
    takes: ['loanAgreement', 'directOrder'],
    of: 'a transfer from a credit card',
    open: onCredit,
    reach: ['From card to account', ['Amount', '120,17'], 'Pay'],
    commit: ['Confirm'],
    repeat: ['Back', 'Pay', 'Confirm'],
    no: null,
    effect: bookingsOf(-120_17),
    shown: paymentOf(120_17),
    done: 'Payment made',
  },
];
