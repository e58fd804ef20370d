import { consentsOf } from '@bank/features/card_ordering/activation';
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { repaymentOf } from '@bank/features/credit_cards/loyalty';
import { navigate, press, see, texts, type, wait } from '@tests/app';
import { type App, bookingsOf, type Change, customersOf, NO_DATA } from './runner';

export const cards = (app: App) => customersOf(app).flatMap(cardsOf);
const creditLines = (app: App) => cards(app).flatMap(({ credit }) => credit ?? []);
const cardCount = (app: App) => cards(app).length;
const cardsIn = (wanted: string) => (app: App) => cards(app).filter(({ state }) => state === wanted).length;

type Options = NonNullable<Change['open']>;

const DEBIT = '9042001000008126';
const CREDIT = '9043002000001954';
const onDebitCard: Options = { route: ['cardsTab', { cardNumber: DEBIT }] };
const onLoyaltyCard: Options = { as: 'Liis', route: ['cardsTab'] };
const onLoyaltyCredit: Options = {
  as: 'Liis',
  route: ['OVCardCreditSettings', { cardNumber: '9080003000002290' }],
};
const onCredit: Options = { route: ['CreditCardCreditSettings', { cardNumber: CREDIT }] };

const blockAll: Options['prepare'] = ({ person }) => {
  for (const card of person.roles.flatMap(({ customer }) => cardsOf(customer)))
    changeCard(card, { state: 'CARD_BLOCKED' });
};

const unblocking = {
  commit: ['Open card', 'Yes'],
  effect: cardsIn('CARD_ACTIVE'),
  done: 'Now you can use the card again!',
};

const untilLoaded = () => wait(1000);

export const cardChanges: Change[] = [
  {
    operation: 'blockCard',
    open: onDebitCard,
    reach: [/^Block\s*$/, /You can reopen the card/],
    commit: ['Confirm'],
    effect: cardsIn('CARD_BLOCKED'),
    done: 'Card is blocked',
  },
  { ...unblocking, operation: 'unblockCard', open: { ...onDebitCard, prepare: blockAll } },
  {
    operation: 'closeCard',
    open: onDebitCard,
    commit: [/^Block\s*$/, /Card cannot be opened/, 'Confirm', 'Yes'],
    effect: cardsIn('CARD_CLOSED'),
    done: 'Card is closed!',
  },
  {
    operation: 'modifyCard',
    open: { route: ['CardLimits', { cardNumber: DEBIT }] },
    reach: [['Daily payment limit', '17']],
    commit: ['Confirm'],
    no: '',
    effect: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 17_00),
    done: /Settings have been changed/,
  },
  {
    operation: 'blockOVCard',
    open: onLoyaltyCard,
    reach: [untilLoaded],
    commit: ['Block', 'Yes'],
    effect: cardsIn('CARD_BLOCKED'),
    done: 'Card is blocked',
  },
  { ...unblocking, operation: 'unblockOVCard', open: { ...onLoyaltyCard, prepare: blockAll } },
  {
    operation: 'changeCardLimits',
    open: onLoyaltyCard,
    reach: [untilLoaded, 'Limits', ['Daily payment limit', '417']],
    commit: ['Save changes'],
    effect: (app) => cards(app).some(({ limits }) => limits.dailyPayment === 417_00),
    done: 'Limits have been changed.',
  },
  {
    operation: 'changeCardPin',
    open: onLoyaltyCard,
    reach: [
      untilLoaded,
      'PIN',
      () => type('Enter new PIN', '2749', { submit: true }),
      ['Re-enter new PIN', '2749'],
    ],
    commit: ['Save new PIN'],
    effect: (app) => cards(app).some(({ pin }) => pin === '2749'),
    done: 'New PIN has been saved successfully.',
  },
  {
    operation: 'changeOVCreditLimit',
    open: onLoyaltyCredit,
    reach: [/^Credit limit/, ['Credit limit', '750']],
    commit: ['Confirm'],
    effect: (app) => creditLines(app).some(({ overdraft }) => overdraft === 750_00),
    done: /How big/,
  },
  {
    operation: 'changeOVPaymentDay',
    open: onLoyaltyCredit,
    reach: [/^Repayment day/],
    commit: ['25.', 'Confirm'],
    effect: (app) => creditLines(app).some((line) => repaymentOf(line).pendingDay?.day === 25),
    done: 'The change will take effect next month.',
  },
  {
    operation: 'modifyCreditCardRepayment',
    open: onCredit,
    reach: ['Repayment settings', /Flexible repayments/],
    commit: ['Confirm'],
    effect: (app) =>
      creditLines(app).filter((line) => creditTermsOf(line).repaymentMode === 'USEDLIMIT').length,
    done: 'Interest-accruing amount to date',
  },
  {
    operation: 'confirmPayment',
    of: 'a transfer from a credit card',
    open: onCredit,
    reach: ['From card to account', ['Amount', '120,17'], 'Pay'],
    commit: ['Confirm'],
    repeat: ['Back', 'Pay', 'Confirm'],
    no: { isCompleted: false },
    effect: bookingsOf(-120_17),
    done: 'Payment made',
  },
];

/** A refusal with a reason closes the sheet; other failures leave it open. */
const reachOrderSummary = async () => {
  await wait(1000);
  if (texts().includes('Where do we send it')) return;
  await navigate('cardsTab', { shouldStartDebitCardOrdering: true });
  for (const name of ['Plastic card', 'Request card', 'Next', 'Next', 'No']) await press(name);
  await see('Where do we send it');
};

export const cardOrders: Change[] = [
  {
    operation: 'addDebitCardV2',
    open: { as: 'Laura' },
    reach: [reachOrderSummary],
    commit: ['Next'],
    retry: [reachOrderSummary, 'Next'],
    repeat: ['Next'],
    // A null result means that the bank has taken the order as a message.
    no: NO_DATA,
    effect: cardCount,
    done: /The card has been ordered/,
  },
  {
    operation: 'orderCreditCardMessage',
    open: { route: ['cardsTab', { cardNumber: CREDIT }] },
    reach: [
      /extra card|additional card/i,
      'Plastic card',
      'Request card',
      () => see('You can set separate limits for the extra card.'),
      'Request card',
      ['First name', 'Mari'],
      ['Last name', 'Lepik'],
      ['Personal identification code', '49507180318'],
    ],
    commit: ['Request card'],
    effect: cardCount,
    done: /Extra card requested/,
  },
  {
    operation: 'orderAdditionalOVCard',
    open: { route: ['cardsTab', { orderNew: 'OV' }] },
    reach: ['Request card', 'For myself', 'Next'],
    commit: ['Confirm order'],
    effect: cardCount,
    done: /New card requested/,
  },
  {
    operation: 'activateCardV2',
    open: {
      as: 'Joosep',
      route: ['cardsTab', { cardNumber: '9043002000001602' }],
      prepare: ({ person }) => {
        for (const { customer } of person.roles) consentsOf(customer).consentRuvo = false;
      },
    },
    reach: ['Activate card', 'Next', ['Enter CVC code', '527']],
    commit: ['Activate'],
    no: { activated: false, canAddToWallet: null, canViewPIN: null },
    effect: cardsIn('CARD_ACTIVE'),
    done: 'Card has been activated!',
  },
  {
    operation: 'activateOVCard',
    open: { as: 'Aino', route: ['cardsTab'] },
    commit: ['Activate card'],
    effect: cardsIn('CARD_ACTIVE'),
    done: /Card has been activated!/,
  },
];
