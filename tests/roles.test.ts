// What is shown and offered to those who may not do everything. Changes at the bank are tried in tests/changes.
import { allCards, type Card, changeCard } from '@bank/features/cards/cards';
import { COMPANY_RANGE, holderOf, openCase } from '@bank/features/lending/cases';
import { aliasesOf } from '@bank/features/payments/aliases';
import { ordersOf } from '@bank/features/payments/orders';
import { accountant, boardMember, parent } from '@bank/people/roles';
import type { Rights } from '@bank/people/types';
import type { World } from '@bank/server/world';
import { expect, test } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';
import { notSee, openApp, press, see, wait } from './app';
import { findControls, isDisabled, type Match } from './page';
import { loadPdfLibrary } from './pdf';
import { keepRights, onlySeeAccounts, type Right } from './rights';

// Runs once, while this module is evaluated and before any test. It takes the global `document`
// away for a moment, so it must not be called while a screen is mounted.
loadPdfLibrary();

/**
 * Derived from the first parameter of openApp, so that a change to what it accepts shows up here
 * as a type error.
 */
type Options = NonNullable<Parameters<typeof openApp>[0]>;

/**
 * One right and what it opens. A row is run with this right alone and without it and, where `rest`
 * is NO_PERMISSION, also with leave to view only.
 */
type Row = {
  what: string;
  takes: Right;
  /** What the person may do otherwise: nothing, where viewing is enough. */
  rest: Parameters<typeof keepRights>[2];
  open: Options;
  finds: Match;
  /** What stands there for those who lack the right. */
  instead: Match;
};

/**
 * The screens show its last four digits, as in "Credit card *1954", so the texts in `rows` have to
 * change with it.
 */
const CREDIT_CARD = '9043002000001954';

const onCards = { route: ['cardsTab'] } satisfies Options;

/**
 * Where the right is missing, `instead` is what stays or takes the place. The two kinds of card
 * serve as each other's: without debitCard the credit card is still listed, and without
 * loanAgreement the debit card.
 */
const rows: Row[] = [
  {
    what: 'loans',
    takes: 'loanAgreement',
    rest: 'NO_PERMISSION',
    open: { route: ['loans'] },
    finds: 'Agreement No KL-190442',
    instead: 'No rights to view loans.',
  },
  {
    what: 'leases',
    takes: 'loanAgreement',
    rest: 'NO_PERMISSION',
    open: { route: ['loans'] },
    finds: 'Agreement No LI-231907',
    instead: 'No rights to view loans.',
  },
  {
    what: 'deposits',
    takes: 'depositAgreement',
    rest: 'NO_PERMISSION',
    open: { route: ['moreTab'] },
    finds: 'Uus köök',
    instead: 'No rights to view deposits.',
  },
  {
    what: 'standing orders',
    takes: 'regularPayment',
    rest: 'NO_PERMISSION',
    open: { route: ['paymentsTab', { showAgreements: 'RECURRING_PAYMENTS' }] },
    finds: 'Muusikakool Noot',
    instead: 'No rights to view standing orders.',
  },
  {
    what: 'e-invoices',
    takes: 'directOrder',
    rest: 'NO_PERMISSION',
    open: { route: ['paymentsTab', { showAgreements: 'E_BILLS' }] },
    finds: 'Suvila vesi',
    instead: 'No rights to view e-invoices.',
  },
  {
    what: 'debit cards',
    takes: 'debitCard',
    rest: 'NO_PERMISSION',
    open: onCards,
    finds: 'Debit card *4417',
    instead: 'Credit card *1954',
  },
  {
    what: 'credit cards',
    takes: 'loanAgreement',
    rest: 'NO_PERMISSION',
    open: { route: ['cardsTab', { cardNumber: CREDIT_CARD }] },
    finds: 'Credit card *1954',
    instead: 'Debit card *4417',
  },
  {
    what: 'the repayment of a credit card',
    takes: 'loanAgreement',
    rest: 'READ',
    open: { route: ['CreditCardCreditSettings', { cardNumber: CREDIT_CARD }] },
    finds: /^Add money/,
    instead: 'Total credit used',
  },
  {
    what: "the update of a customer's data",
    takes: 'clientData',
    rest: 'READ',
    open: { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' },
    finds: 'Update the data',
    instead: 'OK, understood',
  },
];

// Shows that `finds` depends on no second right. For "loans", loanAgreement stays at WRITE, while
// the other levels that were at WRITE fall to NO_PERMISSION and the flags for new cards become
// false.
test.each(rows)('$what: found by those who have no other right than $takes', async (row) => {
  await openApp(keepRights(row.open, (right) => right === row.takes, row.rest));
  await see(row.finds);
});

/**
 * In the other rows, `rest` is READ because viewing is not enough there: what they find is an
 * action, and a viewer would rightly miss it.
 */
const viewed = rows.filter(({ rest }) => rest === 'NO_PERMISSION');

test.each(viewed)('$what: found by those who may only view $takes', async (row) => {
  // Lowers the right in question to READ and leaves the other levels alone. This has to be the
  // inner call, whose `prepare` runs first.
  const open = keepRights(row.open, (right) => right !== row.takes);
  // Now nothing is kept, yet only levels still at WRITE are lowered, so the READ from before
  // survives. For "loans", loanAgreement ends at READ and the rest at NO_PERMISSION. The other way
  // round, loanAgreement would be at NO_PERMISSION before READ could be given.
  await openApp(keepRights(open, () => false, row.rest));
  await see(row.finds);
});

// The mirror image of the first test: everything but this right is kept, so its absence alone must
// explain what is shown.
test.each(rows)('$what: not found without the right $takes', async (row) => {
  await openApp(keepRights(row.open, (right) => right !== row.takes, row.rest));
  // Waited for first, because `finds` would be missing from a screen that is still loading, too,
  // and the next line would prove nothing.
  await see(row.instead);
  await notSee(row.finds);
});

/**
 * The role for Kadri is added by `prepare`. Whoever spreads this object and sets a `prepare` of
 * their own must call this one as well, or the role is not added.
 */
const forKadri = {
  as: 'Rein',
  profile: 'Kadri Lepik',
  prepare: ({ bank: { world }, person }) => void person.roles.push(boardMember(world.cast.kadri.customer)),
} satisfies Options;

// The name of the test, who opens the application, and what they must see. The type argument also
// gives the `prepare` callbacks the type of their parameter.
test.each<[string, Options, Match]>([
  ["a card on somebody else's account", { as: 'Helen' }, /\*1112/],
  [
    'it also while the bank can’t say that it is an extra one',
    { as: 'Helen', prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'isAdditionalCard') },
    /\*1112/,
  ],
  [
    'that it could not be loaded',
    { as: 'Helen', prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'debitCards') },
    'Try again',
  ],
  ['nothing of a company', { as: 'Rein', profile: 'Tartu Purjeklubi MTÜ' }, 'No rights to view cards.'],
  [
    'nothing of another customer, although the bank lists their cards',
    {
      ...forKadri,
      prepare: (context) => {
        const { bank, person } = context;
        // Adds the role for Kadri, which the `prepare` written here would otherwise replace.
        forKadri.prepare(context);
        bank.on('getDebitCreditCardsV2', async (request, ask) => {
          // Raised just for the time that the bank works out its answer, so that it lists the
          // cards of customers for whom the person has no right.
          for (const { rights } of person.roles) rights.debitCard = 'READ';
          const response = await ask(request);
          // Lowered again before the answer is passed on. The application thus gets a list of
          // cards together with a person who may not see them, and has to hold them back by
          // itself.
          for (const { rights } of person.roles) rights.debitCard = 'NO_PERMISSION';
          return response;
        });
      },
    },
    'No rights to view cards.',
  ],
])('whoever has no right to cards sees %s', async (_, open, finds) => {
  // Debit cards hang on debitCard and credit cards on loanAgreement, so both must go. With one of
  // them left, the person would still see cards by right, and not by the exception under test.
  const withoutCards = (right: Right) => right !== 'debitCard' && right !== 'loanAgreement';
  // keepRights runs the case's own `prepare` before it takes rights away, so a role that is added
  // there, as for Kadri, loses its rights to cards as well.
  await openApp(keepRights({ ...open, ...onCards }, withoutCards, 'NO_PERMISSION'));
  await see(finds);
});

/**
 * A screen and those who visit it. Visitors are compared with each other: what one is offered is
 * looked for with all the others, so they belong together only if they get to the same place by
 * the same presses.
 */
type Screen = {
  screen: string;
  route: Options['route'];
  /** What is pressed there first. */
  presses?: Match[];
  /** What everybody sees there once it has loaded. */
  shows: Match;
  visitors: {
    who: string;
    open?: Options;
    /** What can be pressed. Whatever the other visitors list must be missing, or disabled. */
    offers: Match[];
    /** What stands there in place of the rest. */
    reads?: Match;
  }[];
};

/**
 * Throws where no card has the number, so that a change to the bank's data fails during
 * preparation, with the number, and not later as a text that can't be found.
 */
const cardNumbered = (world: World, number: string) => {
  const card = allCards(world).find((other) => other.number === number);
  if (!card) throw new Error(`There is no card ${number}`);
  return card;
};

const LOYALTY_CARD = '9080003000001606';

/** Joosep holds the card on Signe's agreement, and Rein acts for her. */
const withLoyaltyCard = (
  as: 'Joosep' | 'Signe' | 'Rein',
  changes: Partial<Card> = {},
  role = boardMember,
): Options => ({
  as,
  profile: as === 'Rein' ? 'Signe Ilves' : undefined,
  prepare: ({ bank: { world }, person }) => {
    const card = cardNumbered(world, LOYALTY_CARD);
    // The person who signs in counts as the one who blocked the card unless `changes` says
    // otherwise. It is spread last, so even an explicit `blockedBy: undefined` wins, which is how
    // the holder meets a card that the owner has blocked.
    changeCard(card, { blockedBy: person, ...changes });
    // Joosep and Signe come as themselves. Rein needs a role for the owner, and its kind decides
    // what he may do: a board member is offered "Block", an accountant is not.
    if (as === 'Rein') person.roles.push(role(card.owner));
  },
});

/**
 * Offered to the holder, to the owner and to a board member who acts for the owner, as long as the
 * card is neither blocked nor closed.
 */
const ofBoth = ['Block', 'Operations', 'Limits'];
/**
 * Offered to private customers and companies alike. A company has one more choice, which is added
 * where it is used, so that the private customer is checked for not having it.
 */
const accountRights = ['No rights', 'View', 'Editing transactions'];
const COMPANY = { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' };
const ORUKIVI = { as: 'Maarika', profile: 'Orukivi OÜ' };
/** One of its two signatories. */
const PEETER = { as: 'Peeter', profile: 'Kase Mööbel OÜ' };
const NO_ACCOUNT = 'You have no right to pay from any euro account.';
/**
 * Shown for two different reasons: the accounts may only be looked at, or the person's directOrder
 * is no more than READ.
 */
const NO_ACCOUNT_FOR_OFFER = 'To accept this offer, you need a euro account that you may pay from.';

/** Whoever has entered a payment can cancel it until somebody signs it, also if they may only look at the account. */
const onlySeePayments =
  ({ areMine }: { areMine: boolean }): Options['prepare'] =>
  (context) => {
    onlySeeAccounts(context);
    const { person } = context;
    // Goes through the orders of all customers for whom the person has a role. Without signers, an
    // order still waits for its first signature, so whether it can be cancelled turns on
    // `initiatedBy` alone: the person, or nobody.
    for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer)))
      Object.assign(order, { initiatedBy: areMine ? person : undefined, signers: [] });
  };
/**
 * This and the next hold nothing but a `prepare`. They can be a visitor's whole `open` or be
 * spread next to `as`, but they replace a `prepare` that stands before them.
 */
const mayOnlyCancel = { prepare: onlySeePayments({ areMine: true }) };
const mayOnlyLook = { prepare: onlySeePayments({ areMine: false }) };

/**
 * Edits what the bank answers and leaves the payments themselves as they are. All failed ones then
 * come with CANCEL as their single action, although the person's rights are untouched.
 */
const failedCanOnlyBeCancelled: Options['prepare'] = ({ bank }) =>
  bank.edit('getUnconfirmedPayments', ({ getFailedOperations: failed }) => {
    for (const payment of failed) payment.availableActions = ['CANCEL'];
  });

const withoutLinkedNumber: Options = {
  // Emptied in place, since it is the bank's own list that has to lose its entries; `void` drops
  // the removed ones that `splice` returns.
  prepare: ({ bank }) => void aliasesOf(bank.world.cast.kadri.customer).splice(0),
};

/** The company has a credit card offer, of which somebody may have saved the terms. */
const withOffer = (rights: Partial<Rights>, { isSaved = false } = {}): Options => ({
  ...COMPANY,
  prepare: ({ bank: { world }, person }) => {
    const { weavers } = world.cast.rein.companies;
    // Narrows the role for this company alone; the person's roles for other customers keep their
    // rights. An empty object changes nothing, which gives the visitor who may accept the offer.
    for (const role of person.roles) if (role.customer === weavers) Object.assign(role.rights, rights);
    // The limit is in cents: 150_000 is read on the screen as 1 500,00 EUR. Terms count as saved
    // once the case has an account, and that is when "Preview agreement" is offered.
    openCase(weavers, world.now(), {
      status: 'ACTIVE_OFFER',
      range: COMPANY_RANGE,
      terms: { limit: 150_000, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: false },
      users: [holderOf(person)],
      account: isSaved ? weavers.accounts[0] : undefined,
    });
  },
});

/**
 * A visitor with empty `offers` is still checked against what the others on the same screen are
 * offered. At least one visitor must therefore be offered something, or two empty sets are
 * compared and the test says nothing about controls.
 */
const screens: Screen[] = [
  {
    screen: "a child's card",
    route: onCards.route,
    shows: 'PIN',
    visitors: [parent, boardMember].map((role) => ({
      who: role === parent ? "the child's parent" : 'anybody else who acts for the child',
      open: {
        as: 'Rein',
        profile: 'Oskar Mägi',
        // Both visitors are Rein, with the same child's profile. Only the kind of role differs, so
        // the PIN and the CVC can hang on nothing else.
        prepare: ({ bank: { world }, person }) => void person.roles.push(role(world.cast.oskar.customer)),
      },
      offers: role === parent ? ['PIN', /CVC$/] : [],
    })),
  },
  {
    screen: 'an extra loyalty card',
    route: ['cardsTab', { cardNumber: LOYALTY_CARD }],
    shows: 'JOOSEP ILVES',
    visitors: [
      { who: 'its holder', open: withLoyaltyCard('Joosep'), offers: ['PIN', ...ofBoth] },
      {
        who: 'its holder, who has blocked it',
        open: withLoyaltyCard('Joosep', { state: 'CARD_BLOCKED' }),
        offers: ['Open card'],
      },
      {
        who: 'its holder, after the owner has blocked it',
        open: withLoyaltyCard('Joosep', { state: 'CARD_BLOCKED', blockedBy: undefined }),
        offers: [],
      },
      {
        who: 'its holder, once closed',
        open: withLoyaltyCard('Joosep', { state: 'CARD_CLOSED' }),
        offers: [],
      },
      {
        who: "the agreement's owner",
        open: withLoyaltyCard('Signe'),
        offers: [...ofBoth, 'Request a new card', /^Credit/],
      },
      {
        who: "the agreement's owner, while blocked",
        open: withLoyaltyCard('Signe', { state: 'CARD_BLOCKED' }),
        offers: ['Open card', 'Close permanently', 'Agreement'],
      },
      {
        who: "the agreement's owner, once closed",
        open: withLoyaltyCard('Signe', { state: 'CARD_CLOSED' }),
        offers: ['Agreement', 'Request card'],
      },
      { who: 'whoever acts for the owner', open: withLoyaltyCard('Rein'), offers: ofBoth },
      {
        who: "whoever may only look at the owner's",
        open: withLoyaltyCard('Rein', {}, accountant),
        offers: ['Operations', 'Limits'],
      },
      {
        who: 'whoever acts for the owner, once closed',
        open: withLoyaltyCard('Rein', { state: 'CARD_CLOSED' }),
        offers: [],
      },
    ],
  },
  {
    screen: "a credit card's settings",
    route: ['CardSettings', { cardNumber: CREDIT_CARD }],
    shows: 'Online payments',
    visitors: [
      { who: 'its owner', offers: ['Request extra card'] },
      {
        who: 'the holder of an extra one',
        open: {
          // Turns the very card that the owner sees above into an extra one, so the two visitors
          // differ in this one property and no second person is needed.
          prepare: ({ bank: { world } }) =>
            void changeCard(cardNumbered(world, CREDIT_CARD), { isAdditional: true }),
        },
        offers: [],
      },
    ],
  },
  {
    screen: "the settings of one's own card",
    route: onCards.route,
    presses: ['Settings'],
    shows: 'Online payments',
    visitors: [
      { who: 'an adult', offers: [/Kilvaru/] },
      { who: 'a minor', open: { as: 'Oskar' }, offers: [] },
    ],
  },
  {
    screen: 'the delivery address of a new card',
    route: ['cardsTab', { orderNew: 'DEBIT' }],
    presses: ['Plastic card', 'Request card', 'Next'],
    shows: 'Contact address',
    visitors: [
      { who: 'the customer', open: { as: 'Laura' }, offers: ['Change'] },
      {
        who: 'whoever may only view customer data',
        open: keepRights({ as: 'Laura' }, (right) => right !== 'clientData'),
        offers: [],
      },
    ],
  },
  {
    screen: 'money for a credit card',
    route: ['CreditCardCreditSettings', { cardNumber: CREDIT_CARD }],
    presses: [/^Add money/],
    shows: 'Interest-free period',
    visitors: [
      { who: 'a payer', offers: ['Pay'] },
      {
        who: 'whoever may only look at the accounts',
        open: { prepare: onlySeeAccounts },
        offers: [],
        reads: NO_ACCOUNT,
      },
    ],
  },
  {
    screen: 'the cards of somebody with a credit card offer',
    route: onCards.route,
    shows: 'Maarika Oru',
    visitors: [
      { who: 'that customer', open: { as: 'Maarika' }, offers: ['View offer'] },
      {
        who: 'whoever acts for them',
        open: {
          as: 'Rein',
          profile: 'Maarika Oru',
          prepare: ({ bank, person }) => {
            const maarika = bank.people.find(({ firstName }) => firstName === 'Maarika');
            // Takes only her role as a private person. She also acts for a company, Orukivi OÜ,
            // which must not come along. If nobody has that first name, no role is added and the
            // profile has nothing behind it.
            for (const { customer } of maarika?.roles ?? [])
              if (customer.kind === 'PRIVATE_PERSON') person.roles.push(boardMember(customer));
          },
        },
        offers: [],
        reads: 'Request new card',
      },
    ],
  },
  {
    screen: "a company's credit card offer",
    route: ['CCOfferView'],
    shows: 'Plastic card',
    visitors: [
      { who: 'whoever may accept it', open: withOffer({}), offers: ['Plastic card', 'Confirm', 'Cancel'] },
      {
        who: 'whoever may not pay',
        open: withOffer({ directOrder: 'READ' }),
        offers: ['Cancel'],
        reads: NO_ACCOUNT_FOR_OFFER,
      },
      {
        who: 'whoever may only look',
        open: withOffer({ loanAgreement: 'READ' }),
        offers: [],
        reads: 'You have no right to accept this offer.',
      },
      {
        who: 'whoever may only look, once its terms have been saved',
        open: withOffer({ loanAgreement: 'READ' }, { isSaved: true }),
        offers: ['Preview agreement'],
        reads: /^1\s500,00 EUR$/,
      },
    ],
  },
  {
    screen: "a company's credit card agreement",
    route: ['CCOfferView'],
    presses: ['Preview agreement'],
    shows: 'Credit card agreement',
    visitors: [
      {
        who: 'whoever may sign it',
        open: withOffer({ directOrder: 'READ' }, { isSaved: true }),
        offers: ['Sign', 'Cancel'],
      },
      {
        who: 'whoever may only look',
        open: withOffer({ loanAgreement: 'READ' }, { isSaved: true }),
        offers: [],
      },
    ],
  },
  {
    screen: "a company's pre-approved credit card",
    route: ['cardsTab', { orderNew: 'CREDIT' }],
    shows: /^Credit card with a limit of/,
    visitors: [
      { who: 'whoever may accept it', open: ORUKIVI, offers: ['Accept offer'] },
      {
        who: 'whoever may only look at the accounts',
        open: { ...ORUKIVI, prepare: onlySeeAccounts },
        offers: [],
        reads: NO_ACCOUNT_FOR_OFFER,
      },
    ],
  },
  {
    screen: 'the donation programme',
    route: ['Charity'],
    shows: 'My contribution',
    visitors: [
      { who: 'the customer', offers: [/Kilvaru.*Activated/] },
      {
        who: 'whoever acts for them',
        open: forKadri,
        offers: [],
        reads: 'You can join the donation programme only in your own name.',
      },
    ],
  },
  {
    screen: "an account's settings",
    route: ['AccountDetails'],
    shows: 'Account name',
    visitors: [
      {
        who: 'a customer without a linked phone number',
        open: withoutLinkedNumber,
        offers: [/^Payments to phone number/, 'Default account'],
      },
      { who: 'a company', open: COMPANY, offers: ['Default account'] },
      { who: 'a customer with a linked phone number', offers: [/^Linked phone number/, 'Default account'] },
      {
        who: 'whoever may only look',
        open: keepRights(undefined, () => false),
        offers: [],
        reads: /^\+372\d+ EE/,
      },
      {
        who: 'whoever may only look, and finds no linked phone number',
        open: keepRights(withoutLinkedNumber, () => false),
        offers: [],
      },
    ],
  },
  {
    screen: 'a linked phone number',
    route: ['NamePaymentSettings'],
    presses: ['Linked account'],
    shows: /^The phone number is linked/,
    visitors: [
      { who: 'a customer with several accounts', offers: ['Change', 'Unlink'] },
      { who: 'a customer with a single one', open: { as: 'Rein' }, offers: ['Unlink'] },
    ],
  },
  {
    screen: "the choice of somebody's right to an account",
    route: ['LimitsAndRightsOverview'],
    presses: ['Triinu Lepik', 'Modify', 'Account limits and usage rights', /^Rights/],
    shows: 'Confirm',
    visitors: [
      { who: 'a private customer', offers: accountRights },
      {
        who: 'a company',
        open: COMPANY,
        offers: [...accountRights, 'Editing transactions (incl consolidated payments)'],
      },
    ],
  },
  {
    screen: 'a failed payment',
    route: ['paymentsTab'],
    presses: ['Autosalong Lootsi OÜ'],
    shows: 'Autosalong Lootsi OÜ',
    visitors: [
      { who: 'its payer', open: { as: 'Tiit' }, offers: ['Pay', 'Cancel', 'More choices'] },
      {
        who: 'whoever may only cancel it',
        open: { as: 'Tiit', ...mayOnlyCancel },
        offers: ['Cancel'],
        reads: 'You have no right to pay from this account.',
      },
      {
        who: 'whoever may only look',
        open: { as: 'Tiit', ...mayOnlyLook },
        offers: [],
        reads: 'You have no right to make or cancel this payment.',
      },
      {
        who: 'its payer, once it can only be cancelled',
        open: { as: 'Tiit', prepare: failedCanOnlyBeCancelled },
        offers: ['Cancel'],
        reads: 'This payment can’t be made again.',
      },
      {
        who: 'its payer, while the bank can’t say what may be done with it',
        open: {
          as: 'Tiit',
          // Here the rights are in order and only the list of actions is missing. The screen must
          // then offer nothing and say why, and not fall back on "Pay" or "Cancel".
          prepare: ({ bank }) => bank.lack('getUnconfirmedPayments', 'availableActions'),
        },
        offers: [],
        reads: 'The bank is not responding. Please try again in a moment.',
      },
    ],
  },
  {
    screen: 'all failed payments',
    route: ['PaymentsBulkConfirmation', { status: Status.OPERATION_REVOKED }],
    shows: 'Autosalong Lootsi OÜ',
    visitors: [
      {
        who: 'their payer',
        open: { as: 'Tiit' },
        offers: ['Select all', 'Delete selected', /^Autosalong Lootsi OÜ, 9/],
      },
      { who: 'whoever may only look', open: { as: 'Tiit', ...mayOnlyLook }, offers: [] },
    ],
  },
  {
    screen: 'a payment that waits for its confirmation',
    route: ['paymentsTab'],
    presses: ['Korteriühistu Posti 11'],
    shows: 'Remondifond',
    visitors: [
      { who: 'its payer', open: { as: 'Tiit' }, offers: ['Confirm', 'Change', 'Cancel'] },
      {
        who: 'whoever has entered it, and may not confirm it',
        open: { as: 'Tiit', ...mayOnlyCancel },
        offers: ['Change', 'Cancel'],
      },
      { who: 'whoever may only look', open: { as: 'Tiit', ...mayOnlyLook }, offers: [] },
    ],
  },
  {
    screen: 'the payments that wait for others',
    route: ['PaymentsBulkConfirmation', { status: Status.AUTHORED }],
    shows: 'Pilveruum OÜ',
    visitors: [
      {
        who: 'their signatory',
        open: PEETER,
        offers: ['Select all', 'Cancel selected', /^Saeveski Laud AS, 1/, /^Pilveruum OÜ, 8/],
      },
      {
        who: 'whoever may pay from one of the accounts',
        open: {
          ...PEETER,
          prepare: (context) => {
            // Has to come first: it gives each role a new map with READ for all accounts, and
            // would wipe out a WRITE that was set before.
            onlySeeAccounts(context);
            // `accountRights` is the role's own map here and hides the list of choices of the same
            // name above. The first account of each customer gets WRITE back, so of the two
            // payments only the one to Saeveski Laud AS can be chosen.
            for (const { customer, accountRights } of context.person.roles)
              if (customer.accounts[0])
                Object.assign(accountRights ?? {}, { [customer.accounts[0].iban]: 'WRITE' });
          },
        },
        offers: ['Select all', 'Cancel selected', /^Saeveski Laud AS, 1/],
      },
      { who: 'whoever may only look', open: { ...PEETER, ...mayOnlyLook }, offers: [] },
    ],
  },
  ...[
    { name: 'Loomade Varjupaik MTÜ', offers: ['Pay now', 'Cancel'] },
    { name: 'Triinu Ojaveer', offers: ['Cancel'] },
  ].map(
    ({ name, offers }): Screen => ({
      screen: `the coming payment to ${name}`,
      route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
      presses: [name],
      shows: 'Payment date',
      visitors: [
        { who: 'its payer', offers },
        { who: 'whoever may only cancel it', open: mayOnlyCancel, offers: ['Cancel'] },
        { who: 'whoever may only look', open: mayOnlyLook, offers: [] },
      ],
    }),
  ),
  {
    screen: 'a new standing order',
    route: ['paymentsTab', { showAgreements: 'RECURRING_PAYMENTS' }],
    presses: ['Add new'],
    shows: /standing order/i,
    visitors: [
      { who: 'a payer', offers: ['New recipient'] },
      {
        who: 'whoever may only look at the accounts',
        open: mayOnlyLook,
        offers: [],
        reads: NO_ACCOUNT,
      },
    ],
  },
  {
    screen: 'a standing order',
    route: ['paymentsTab', { showAgreements: 'RECURRING_PAYMENTS' }],
    presses: ['Muusikakool Noot'],
    shows: 'Every month',
    visitors: [
      { who: 'its payer', offers: ['Cancel this agreement'] },
      { who: 'whoever may only look at its account', open: mayOnlyLook, offers: [] },
    ],
  },
  {
    screen: 'a new e-invoice',
    route: ['EBillProviderSearch'],
    shows: 'New e-invoice',
    visitors: [
      { who: 'a payer', offers: ['Merchant'] },
      {
        who: 'whoever may only look at the accounts',
        open: mayOnlyLook,
        offers: [],
        reads: NO_ACCOUNT,
      },
    ],
  },
  {
    screen: 'an e-invoice',
    route: ['paymentsTab', { showAgreements: 'E_BILLS' }],
    presses: ['Suvila vesi'],
    shows: 'Ordered e-invoice',
    visitors: [
      { who: 'its payer', offers: [/^E-invoice name/, 'Yes, I choose the automatic payment option'] },
      { who: 'whoever may only look at its account', open: mayOnlyLook, offers: [] },
    ],
  },
];

/**
 * Makes one test of each visitor, who takes along the screen's fields and what anybody is offered
 * there.
 */
const visits = screens.flatMap(({ visitors, ...screen }) => {
  // Collected before the visitors are separated. For the linked phone number this gives "Change",
  // "Unlink" and "Unlink" again, so the customer with a single account is also checked for
  // "Change". Repetitions do no harm, as the test compares sets.
  const offeredToAnybody = visitors.flatMap(({ offers }) => offers);
  return visitors.map((visitor) => ({ ...screen, ...visitor, offeredToAnybody }));
});

test.each(visits)('$screen offers $who: $offers', async (visit) => {
  // Without a text of their own, visitors are expected to read what everybody sees, and the second
  // `see` below finds it at once.
  const { open, route, presses = [], shows, reads = shows, offers, offeredToAnybody } = visit;
  // The route stands last, so that the screen's own wins over one that a visitor's options might
  // bring.
  await openApp({ ...open, route });
  // One after the other, since a press may open the place where the next control is found.
  for (const name of presses) await press(name);
  await see(shows);
  await see(reads);
  // The texts may be there before all controls are. Without this pause, a visitor who is offered
  // nothing could pass on a page that is only half loaded, and a missing control would not be told
  // from a late one.
  await wait(1000);
  // Looks only at what is in front, so a control behind a dialog isn't offered. If several have
  // the name, one that is enabled is enough; if all are disabled, it counts as missing.
  const isOffered = (name: Match) => findControls(name).some((element) => !isDisabled(element));
  // Compared as strings because two equal regular expressions are two objects, and a Set would
  // keep both. /^Saeveski Laud AS, 1/ is listed by two visitors and so is collected twice: as
  // objects that makes two entries against one expected, as strings a single one. What is too much
  // and what is missing both fail.
  expect(new Set(offeredToAnybody.filter(isOffered).map(String))).toEqual(new Set(offers.map(String)));
});
