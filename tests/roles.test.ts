// What is shown and offered to those who may not do everything. Changes at the bank are tried in tests/changes.
import { allCards, type Card, changeCard } from '@bank/features/cards/cards';
import { accountant, boardMember, parent } from '@bank/people/roles';
import { expect, test } from 'vitest';
import { control, notSee, openApp, see, wait } from './app';
import { findControls, isDisabled, type Match } from './page';
import { keepRights, type Right } from './rights';

type Row = {
  what: string;
  takes: Right;
  /** What the person may do otherwise. */
  rest: Parameters<typeof keepRights>[2];
  open: Parameters<typeof openApp>[0];
  finds: Match;
  /** What stands there for those who lack the right. */
  instead: Match;
};

const onCards = { route: ['cardsTab'] } satisfies Row['open'];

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
    open: { route: ['cardsTab', { cardNumber: '9043002000001954' }] },
    finds: 'Credit card *1954',
    instead: 'Debit card *4417',
  },
  {
    what: 'the repayment of a credit card',
    takes: 'loanAgreement',
    rest: 'READ',
    open: { route: ['CreditCardCreditSettings', { cardNumber: '9043002000001954' }] },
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

test.each(rows)('$what: found by those who have no other right than $takes', async (row) => {
  await openApp(keepRights(row.open, (right) => right === row.takes, row.rest));
  await see(row.finds);
});

test.each(rows)('$what: not found without the right $takes', async (row) => {
  await openApp(keepRights(row.open, (right) => right !== row.takes, row.rest));
  await see(row.instead);
  await notSee(row.finds);
});

test.each<[string, Row['open'], Match]>([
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
])('whoever has no right to cards sees %s', async (_, open, finds) => {
  const withoutCards = (right: Right) => right !== 'debitCard' && right !== 'loanAgreement';
  await openApp(keepRights({ ...open, ...onCards }, withoutCards, 'NO_PERMISSION'));
  await see(finds);
});

test.each([
  { who: "a child's parent", role: parent, isOffered: true },
  { who: 'anybody else who acts for its holder', role: boardMember, isOffered: false },
])('the secrets of a card are offered to $who: $isOffered', async ({ role, isOffered }) => {
  await openApp({
    as: 'Rein',
    profile: 'Oskar Mägi',
    ...onCards,
    prepare: ({ bank: { world }, person }) => void person.roles.push(role(world.cast.oskar.customer)),
  });
  for (const name of ['PIN', /CVC$/]) expect(await control(name)).toMatchObject({ disabled: !isOffered });
});

/** What can be pressed on a loyalty card's page. */
const tiles = [
  'PIN',
  'Block',
  'Operations',
  'Limits',
  'Request a new card',
  /^Credit/,
  'Open card',
  'Close permanently',
  'Agreement',
  'Request card',
];
const ofBoth = ['Block', 'Operations', 'Limits'];

test.each<{
  who: string;
  as: string;
  profile?: string;
  role?: typeof boardMember;
  changes?: Partial<Card>;
  offers: Match[];
}>([
  { who: 'its holder', as: 'Joosep', offers: ['PIN', ...ofBoth] },
  {
    who: 'its holder, who has blocked it',
    as: 'Joosep',
    changes: { state: 'CARD_BLOCKED' },
    offers: ['Open card'],
  },
  {
    who: 'its holder, after the owner has blocked it',
    as: 'Joosep',
    changes: { state: 'CARD_BLOCKED', blockedBy: undefined },
    offers: [],
  },
  { who: 'its holder, once closed', as: 'Joosep', changes: { state: 'CARD_CLOSED' }, offers: [] },
  { who: "the agreement's owner", as: 'Signe', offers: [...ofBoth, 'Request a new card', /^Credit/] },
  {
    who: "the agreement's owner, while blocked",
    as: 'Signe',
    changes: { state: 'CARD_BLOCKED' },
    offers: ['Open card', 'Close permanently', 'Agreement'],
  },
  {
    who: "the agreement's owner, once closed",
    as: 'Signe',
    changes: { state: 'CARD_CLOSED' },
    offers: ['Agreement', 'Request card'],
  },
  { who: 'whoever acts for the owner', as: 'Rein', profile: 'Signe Ilves', offers: ofBoth },
  {
    who: "whoever may only look at the owner's",
    as: 'Rein',
    profile: 'Signe Ilves',
    role: accountant,
    offers: ['Operations', 'Limits'],
  },
  {
    who: 'whoever acts for the owner, once closed',
    as: 'Rein',
    profile: 'Signe Ilves',
    changes: { state: 'CARD_CLOSED' },
    offers: [],
  },
])('an extra loyalty card offers $who: $offers', async ({ as, profile, role, changes, offers }) => {
  const number = '9080003000001606';
  await openApp({
    as,
    profile,
    route: ['cardsTab', { cardNumber: number }],
    prepare: ({ bank: { world }, person }) => {
      const card = allCards(world).find((other) => other.number === number);
      if (!card) throw new Error('Signe has given no card');
      changeCard(card, { blockedBy: person, ...changes });
      if (profile) person.roles.push((role ?? boardMember)(card.owner));
    },
  });
  await see('JOOSEP ILVES');
  await wait(1000);
  const open = tiles.filter((name) => findControls(name).some((element) => !isDisabled(element)));
  expect(open).toEqual(offers);
});

test('nobody is offered credit in the name of another person', async () => {
  await openApp({
    as: 'Rein',
    profile: 'Maarika Oru',
    ...onCards,
    prepare: ({ bank, person }) => {
      const maarika = bank.people.find(({ firstName }) => firstName === 'Maarika');
      for (const { customer } of maarika?.roles ?? [])
        if (customer.kind === 'PRIVATE_PERSON') person.roles.push(boardMember(customer));
    },
  });
  await see('Request new card');
  await wait(1000);
  await notSee('View offer');
});
