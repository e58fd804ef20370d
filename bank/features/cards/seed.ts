/*
 * Fills a new world with cards in many kinds and states. The people of the cast must exist
 * already, while the collector, the giver of her last card and the loyalty newcomer are added here
 * along with their cards. Card details are put together by spreading small objects over the
 * defaults of a card long in use, so whatever is spread later wins. A credit line is opened in the
 * ledger before its card is issued, and the card then points to that same account object.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { account, addresses, individual, MONTH, person } from '../../people/customers.ts';
import type { Customer } from '../../people/types.ts';
import type { CardToken } from '../../schema.generated.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { issueCard, type NewCard } from './cards.ts';
import { creditLine, creditTermsOf } from './creditLine.ts';

/** A card that has been in use for a year. */
export const seedCard = (world: World, owner: Customer, details: NewCard) =>
  issueCard(world, owner, {
    state: 'CARD_ACTIVE',
    isSigned: true,
    orderedAt: world.now() - 14 * MONTH,
    activatedAt: world.now() - 13.5 * MONTH,
    pin: '4831',
    cvc: '527',
    ...details,
  });

/**
 * The suffix completes a number of sixteen digits: '4417' gives 9042001000004417. `as const` keeps
 * the kind a literal, which it must be to fit a new card after spreading.
 */
const debit = (suffix: string) => ({ kind: 'DEBIT', number: `904200100000${suffix}` }) as const;

/**
 * Opens the line at once, so each call adds an account to the ledger. Spread the result into one
 * card's details. To give two cards a common line, reuse the result instead of calling again.
 */
const withCredit = (world: World, owner: Customer, line: { number: string; id: string; limit: number }) => ({
  number: line.number,
  credit: world.ledger.open(owner, creditLine(line.id, line.number, line.limit, world.now())),
});

/**
 * The first three sit in wallets on devices, one in each status. The last two have no `walletId`,
 * so adding the card to a wallet does not replace them.
 */
const tokens: CardToken[] = [
  {
    token: 't1',
    walletId: 'watch',
    walletName: 'Garmin Pay',
    tokenStatus: 'ACTIVE',
    deviceType: 'WATCH',
    deviceName: 'Jooksukell',
  },
  {
    token: 't2',
    walletId: 'tablet',
    walletName: 'APPLE PAY',
    tokenStatus: 'SUSPENDED',
    deviceType: 'TABLET',
    deviceName: 'Kodune tahvel',
  },
  {
    token: 't3',
    walletId: 'old-phone',
    walletName: 'GOOGLE',
    tokenStatus: 'DELETED',
    deviceType: 'PHONE',
    deviceName: 'Vana telefon',
  },
  { token: 't4', walletName: 'Filmiriiul', tokenStatus: 'ACTIVE' },
  { token: 't5', walletName: 'Linna Takso', tokenStatus: 'ACTIVE' },
];

const seedCast = (world: World) => {
  const { kadri, rein, oskar, liis, tiit } = world.cast;
  const { everyday, rainyDay } = kadri.accounts;
  // Each world gets its own copy of the tokens. Without the clone, a status changed in one bank
  // would show in the next one created by the same process.
  seedCard(world, kadri.customer, { ...debit('4417'), account: everyday, tokens: structuredClone(tokens) });
  seedCard(world, kadri.customer, { ...debit('8126'), account: rainyDay, isVirtual: true });
  seedCard(world, kadri.customer, {
    kind: 'CREDIT',
    account: everyday,
    ...withCredit(world, kadri.customer, { number: '9043002000001954', id: '50024417', limit: 150_000 }),
  });
  // This kind of card is seeded without an `account`: it has a credit line but no linked account.
  seedCard(world, kadri.customer, {
    kind: 'OV',
    ...withCredit(world, kadri.customer, { number: '9080003000007703', id: '80024417', limit: 60_000 }),
  });

  seedCard(world, rein.customer, { ...debit('6612'), account: rein.accounts.own });
  // The company owns these cards and a person holds them, so the holder is named apart from the
  // owner.
  const heldByRein = { holderName: rein.customer.name, holderCode: rein.person.personalCode };
  const { weavers, harbour } = rein.companies;
  const business = { ...heldByRein, account: weavers.accounts[0] };
  seedCard(world, weavers, { ...debit('7140'), ...business });
  seedCard(world, weavers, { ...debit('7258'), ...business, isVirtual: true });
  // Kept in a variable because the terms are changed on the line itself before the card is issued.
  // The card is given the same account object and so has the changed terms.
  const line = withCredit(world, weavers, { number: '9043002000007366', id: '50042178', limit: 500_000 });
  creditTermsOf(line.credit).repaymentMode = 'USEDLIMIT_BUSINESS';
  seedCard(world, weavers, { kind: 'CREDIT', ...business, ...line });
  // Rein may only view this company's cards.
  seedCard(world, harbour, {
    ...debit('7474'),
    account: harbour.accounts[0],
    holderName: 'Malle Org',
    holderCode: withCheckDigit('4710512027'),
    hasOldDesign: true,
  });

  seedCard(world, tiit.customer, { ...debit('5538'), account: tiit.accounts.own });
  seedCard(world, oskar.customer, { ...debit('3305'), account: oskar.accounts.pocketMoney });
  seedCard(world, liis.customer, {
    kind: 'OV',
    ...withCredit(world, liis.customer, { number: '9080003000002290', id: '80077214', limit: 40_000 }),
  });
};

/** Has twelve cards, among them one in every state. */
const seedCollector = (world: World) => {
  const now = world.now();
  const helen = addPerson(world, {
    firstName: 'Helen',
    lastName: 'Kask',
    personalCode: withCheckDigit('4820613013'),
    number: '413001',
    about: 'has twelve cards, one in every state',
  });
  const own = { account: helen.account };
  const issue = (details: NewCard) => seedCard(world, helen.customer, { ...own, ...details });
  // A card takes six days to arrive: ordered one day ago, it is due in five, and ordered nine days
  // ago, it came three days ago. `activatedAt` must be named as undefined, since leaving it out
  // would keep the date that seedCard fills in.
  const ordered = (daysAgo: number) => ({
    orderedAt: now - daysAgo * DAY,
    arrivesAt: now + (6 - daysAgo) * DAY,
    activatedAt: undefined,
    isSigned: false,
  });
  const old = { hasOldDesign: true, orderedAt: now - 50 * MONTH };

  // The expiry is given outright, so this card is sixty months old and still has thirty to go.
  issue({ ...debit('1101'), orderedAt: now - 60 * MONTH, expiresAt: now + 30 * MONTH });
  issue({ ...debit('1102'), state: 'CARD_BLOCKED' });
  issue({ ...debit('1103'), ...ordered(1), state: 'CARD_ORDERED' });
  issue({ ...debit('1104'), ...ordered(3), state: 'CARD_IN_PRODUCTION', office: 'Tartu kontor, Küüni 5' });
  // Ordered seven days ago, it reached the office yesterday.
  issue({ ...debit('1105'), ...ordered(7), state: 'CARD_READY_FOR_USE', office: 'Tartu kontor, Küüni 5' });
  issue({ ...debit('1106'), ...ordered(9), state: 'CARD_WAITING_ACTIVATION' });
  issue({ ...debit('1107'), ...old, state: 'CARD_EXPIRED' });
  // Somebody else holds this card. Only their name and code are recorded, and no person is added
  // for them.
  issue({ ...debit('1108'), holderName: 'Mia Kask', holderCode: withCheckDigit('6110402015') });

  const closed = withCredit(world, helen.customer, {
    number: '9043002000001109',
    id: '50413001',
    limit: 80_000,
  });
  // The debt is in cents, so 42.60 euros are overdue on a card that is already closed.
  creditTermsOf(closed.credit).debt = 4260;
  issue({ kind: 'CREDIT', ...closed, ...old, state: 'CARD_CLOSED' });
  const line = withCredit(world, helen.customer, {
    number: '9043002000001110',
    id: '51413001',
    limit: 30_000,
  });
  issue({ kind: 'CREDIT', ...line, isVirtual: true });
  const loyalty = withCredit(world, helen.customer, {
    number: '9080003000001111',
    id: '80413001',
    limit: 20_000,
  });
  issue({ kind: 'OV', ...loyalty, state: 'CARD_CANCELED' });

  const { customer: giver, account: giversAccount } = addPerson(world, {
    firstName: 'Priit',
    lastName: 'Kask',
    personalCode: withCheckDigit('3790228013'),
    number: '413002',
    about: 'has given Helen a card on his account',
  });
  const heldByHelen = { holderName: helen.customer.name, holderCode: helen.person.personalCode };
  // The twelfth card belongs to the giver and is drawn on his account, while the collector only
  // holds it. That is why it bypasses `issue`, which would make her the owner.
  seedCard(world, giver, { ...debit('1112'), ...heldByHelen, account: giversAccount });
};

const seedLoyaltyNewcomer = (world: World) => {
  const now = world.now();
  const aino = individual({
    number: 'VL41303',
    firstName: 'Aino',
    lastName: 'Pärn',
    personalCode: withCheckDigit('4590917013'),
    email: 'aino.parn@post.example',
    phoneNumber: '+37256413003',
    address: addresses.viljandi,
    isLoyaltyOnly: true,
  });
  const about = 'holds only the loyalty card, which waits for activation';
  // The customer is put together by hand and gets no current account, only the credit line opened
  // below for the card.
  world.people.push(person(aino, { username: '70413003', loyaltyId: '7741303', about }));
  // Calls issueCard directly, because the defaults of seedCard would give a card that still waits
  // for activation an activation date a year back.
  issueCard(world, aino, {
    kind: 'OV',
    number: '9080003000001113',
    state: 'CARD_WAITING_ACTIVATION',
    isSigned: true,
    orderedAt: now - 6 * DAY,
    credit: world.ledger.open(aino, account('80413003', { openedAt: now - 6 * DAY, overdraft: 30_000 })),
  });
};

/**
 * Call this once for each world, after its cast has been filled: seedCast reads their accounts and
 * companies.
 */
export const seedCards = (world: World) => {
  seedCast(world);
  seedCollector(world);
  seedLoyaltyNewcomer(world);
};
