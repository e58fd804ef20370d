// @vitest-environment node

import { expect, test } from 'vitest';
import { appendBooking } from '../../people/bookings.ts';
import { account } from '../../people/customers.ts';
import { DAY } from '../../server/values.ts';
import { createWorld } from '../../server/world.ts';
import { asSelf, cardOf, cardsSeenBy, isWalletEligible, requireHash } from './cardAccess.ts';
import { readCardSettings, requireWithinLimits, toContractLimits, toLimitRanges } from './cardLimits.ts';
import { allCards, changeCard, expireCards, hashOf } from './cards.ts';
import { seedCard, seedCards } from './seed.ts';

/**
 * Checks who may see and do what with a card, which settings and purchases its limits accept, and
 * how hashes and expiry behave. All tests share this one seeded world, so the cards they add, the
 * purchases they book and the limits they change remain for the tests after them. Most go through
 * the same path: a viewer is found by first name, a card by its last digits, and `cardOf` either
 * returns the card or throws. A new test should therefore seed its own card or allow for what
 * earlier ones left behind.
 */
const world = createWorld();
seedCards(world);

/**
 * Without a customer name the person acts for themselves. A name that matches none of their roles
 * ends there too, without an error, so it has to be spelled exactly as in the seed.
 */
const viewerOf = (firstName: string, customerName?: string) => {
  const person = world.people.find((other) => other.firstName === firstName);
  if (!person) throw new Error(`Nobody is named ${firstName}`);
  const role = person.roles.find(({ customer }) => customer.name === customerName);
  return role ? { world, person, role } : asSelf({ world, person });
};

/**
 * Searches anew on each call, so cards seeded during a test are found as well. Gives undefined
 * when no number ends in these digits.
 */
const numberOf = (digits: string) => allCards(world).find(({ number }) => number.endsWith(digits))?.number;

// Each row holds the person, the customer they act for, the card's last digits, the permission and
// the outcome. An undefined permission asks merely whether the card can be seen. Card *7140 is
// refused to a person as themselves, yet shows its PIN to the same person acting for the company.
test.for([
  ['Rein', undefined, '4417', undefined, false],
  ['Rein', undefined, '7140', undefined, false],
  ['Rein', 'Kaasik ja Pojad OÜ', '7140', 'canViewPIN', true],
  ['Rein', 'Emajõe Sadam AS', '7474', 'canViewSettings', true],
  ['Rein', 'Emajõe Sadam AS', '7474', 'canBlock', false],
  ['Rein', 'Emajõe Sadam AS', '7474', 'canViewPAN', false],
  ['Helen', undefined, '1112', 'canBlock', true],
  ['Helen', undefined, '1112', 'canChangeSettings', false],
  ['Priit', undefined, '1112', 'canViewPIN', false],
  ['Helen', undefined, '1102', 'canViewPIN', false],
  ['Helen', undefined, '1109', 'canUnblock', false],
] as const)('%s acting for %s, card *%s, %s: %s', ([name, customer, digits, permission, isAllowed]) => {
  // The lookups run inside the function too, so an unknown first name would also count as a
  // refusal; the names in the table must exist in the seed.
  const find = () => cardOf(viewerOf(name, customer), numberOf(digits), permission);
  if (isAllowed) expect(find).not.toThrow();
  else expect(find).toThrow();
});

test.for([
  ['Kadri', '4417', true],
  ['Oskar, who is under 16,', '3305', false],
] as const)('%s may add card *%s to a wallet: %s', ([name, digits, isAllowed]) => {
  // The label's first word is the name to look up; the rest is there for the test's title.
  const viewer = viewerOf(/\w+/.exec(name)?.[0] ?? '');
  expect(isWalletEligible(cardOf(viewer, numberOf(digits)), viewer)).toBe(isAllowed);
});

// Amounts arrive as text in euros, while the card keeps cents. An empty monthly limit is refused
// for *1954 because a credit card can't be without one.
test.for([
  ['4417', { dailyCashLimit: { value: '2000.01' } }],
  ['4417', { dailyCashLimit: { value: '1,5' } }],
  ['4417', { dailyCashLimit: { value: '' } }],
  ['4417', { monthlyLimit: { value: '1999' } }],
  ['1954', { monthlyLimit: { value: '' } }],
  ['1954', { monthlyCashLimit: { value: '751' } }],
] as const)('card *%s refuses %j', ([digits, input]) => {
  // Looked up outside the function under test, so a card that isn't found fails the test instead
  // of passing as refused input.
  const card = cardOf(viewerOf('Kadri'), numberOf(digits));
  expect(() => readCardSettings(card, input)).toThrow();
});

test("whoever acts for somebody without the right sees none of the cards that they hold on others' accounts", () => {
  const { kadri, rein } = world.cast;
  const { weavers } = rein.companies;
  const { personalCode: holderCode } = kadri.person;
  const { number } = seedCard(world, weavers, { kind: 'DEBIT', account: weavers.accounts[0], holderCode });
  const viewer = viewerOf('Kadri');
  // The roles are emptied so that nothing but the role passed in can bring the card into view.
  const stranger = { ...rein.person, roles: [] };
  const seenBy = (debitCard: 'READ' | 'NO_PERMISSION') => {
    // Copies the role with one right replaced, because the original belongs to the shared world.
    const role = { ...viewer.role, rights: { ...viewer.role.rights, debitCard } };
    return cardsSeenBy({ world, person: stranger, role }).some((card) => card.number === number);
  };
  // The first result proves that the card can be reached this way, without which the second would
  // say nothing about the right.
  expect([seenBy('READ'), seenBy('NO_PERMISSION')]).toEqual([true, false]);
});

test('a credit card takes every limit that its ranges show, however large the credit', () => {
  const { customer } = world.cast.kadri;
  // The overdraft is 20,000 euros in cents. `defaultLimits` allows half of it as cash, rounded
  // down to whole euros: 2,000,000 gives 1,000,000.
  const credit = account('59000001', { openedAt: world.now(), overdraft: 2_000_000 });
  const card = seedCard(world, customer, { kind: 'CREDIT', credit });
  const ranges = toLimitRanges(card);
  const { limits } = readCardSettings(card, {
    monthlyLimit: ranges.monthlyLimitMax,
    monthlyCashLimit: ranges.monthlyCashLimitMax,
  });
  // Saved limits have to pass again with empty input, since `modifyCard` reads them that way to
  // tell whether anything changes. The next line sends the limits back as they are shown.
  expect(() => readCardSettings({ ...card, limits }, {})).not.toThrow();
  expect(() => readCardSettings({ ...card, limits }, toContractLimits({ ...card, limits }))).not.toThrow();
});

test.for([
  ['8126', 'NO_PERMISSION', 'canViewTransactions', false],
  ['8126', 'READ', 'canViewTransactions', true],
  ['1954', 'READ', 'canMakePayment', false],
  ['1954', 'WRITE', 'canMakePayment', true],
] as const)('card *%s, with %s on its account, %s: %s', ([digits, right, permission, isAllowed]) => {
  const { person, role } = viewerOf('Kadri');
  const number = numberOf(digits);
  const account = allCards(world).find((card) => card.number === number)?.account;
  // Replaces the whole map of account rights, so the card's own account is the one with an entry.
  const accountRights = { [account?.iban ?? '']: right };
  const find = () => cardOf({ world, person, role: { ...role, accountRights } }, number, permission);
  // The message sets an action that is refused on a visible card apart from a card that isn't
  // found at all.
  if (isAllowed) expect(find).not.toThrow();
  else expect(find).toThrow(/cannot be done/);
});

test("an employee alone sees the PIN of the company's card that they hold", () => {
  const { kadri, rein } = world.cast;
  const { weavers } = rein.companies;
  const { personalCode: holderCode } = kadri.person;
  const { number } = seedCard(world, weavers, { kind: 'DEBIT', account: weavers.accounts[0], holderCode });
  const pinFor = (...viewer: Parameters<typeof viewerOf>) =>
    cardOf(viewerOf(...viewer), number, 'canViewPIN').pin;

  expect(pinFor('Kadri')).toBe('4831');
  // The company's representative sees the card but not its PIN, whereas an outsider is told that
  // there is no such card; hence the two messages.
  expect(() => pinFor('Rein', weavers.name)).toThrow(/cannot be done/);
  expect(() => pinFor('Priit')).toThrow(/no such card/);
});

test("a parent sees the PIN of the child's card, and not of the other parent's", () => {
  const { kadri, rein } = world.cast;
  const role = rein.person.roles.find(({ type }) => type === 'AUTHORITY_TYPE_PARENT');
  if (!role) throw new Error('Rein has no child');
  const { customer } = role;
  // Without `as const` the kind would widen to string, which `seedCard` wouldn't accept.
  const details = { kind: 'DEBIT', account: customer.accounts[0] } as const;
  const ofChild = seedCard(world, customer, details);
  const ofFather = seedCard(world, customer, { ...details, holderCode: rein.person.personalCode });
  const fromMother = seedCard(world, kadri.customer, { kind: 'CREDIT', holderCode: customer.personalCode });
  // Both parents act through the same role for the child, so the different outcomes below come
  // from the person alone.
  const mother = { world, person: kadri.person, role };

  expect(cardOf(mother, ofChild.number, 'canViewPIN').pin).toBe('4831');
  for (const secret of ['canViewPIN', 'canViewPAN'] as const)
    expect(() => cardOf(mother, ofFather.number, secret)).toThrow(/cannot be done/);
  const father = { world, person: rein.person, role };
  expect(() => cardOf(father, fromMother.number, 'canViewPIN')).toThrow();
  // The child can't sign in yet.
  expect(cardOf(mother, fromMother.number, 'canViewPIN').pin).toBe('4831');
});

test("a credit card is limited by the limits that its settings show, not by the day's", () => {
  const card = cardOf(viewerOf('Kadri'), numberOf('1954'));
  const limit = card.limits.monthly ?? 0;
  // Looks 400 days ahead, where earlier purchases no longer count towards the month and the entire
  // limit is left.
  const buy = (cents: number) => () => requireWithinLimits(card, cents, world.now() + 400 * DAY);
  // Also catches a missing limit, which became 0 above. The amount is the daily limit that
  // `defaultLimits` starts from before `limitedByMonth` overrides it, so a larger purchase shows
  // that the monthly limit decides.
  expect(limit).toBeGreaterThan(300_00);
  expect(buy(limit)).not.toThrow();
  expect(buy(limit + 1)).toThrow(/limit/);

  const monthlyLimit = { value: '2000', currency: 'EUR' };
  expect(readCardSettings(card, { monthlyLimit }).limits).toMatchObject({ dailyPayment: 200_000 });
});

test('purchases stay within the card’s daily and monthly limits', () => {
  const card = cardOf(viewerOf('Kadri'), numberOf('8126'));
  const { number, account } = card;
  if (!account) throw new Error('The card has no account');
  const now = world.now();
  const buy = (cents: number) => {
    // Checks before booking, so a refused purchase leaves nothing behind, while an accepted one
    // counts towards the next.
    requireWithinLimits(card, cents, now);
    const purchase = { number, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: 'Shop' };
    appendBooking(account, { time: now, cents: -cents, card: purchase });
  };
  // After 60.00 of 100.00, another 40.01 is too much and 40.00 fits exactly.
  card.limits = { ...card.limits, dailyPayment: 100_00, monthly: undefined };
  buy(60_00);
  expect(() => buy(40_01)).toThrow(/limit/);
  buy(40_00);
  // With the daily limit raised to 500.00, the 100.00 already spent fills the monthly one, so even
  // a cent is refused.
  card.limits = { ...card.limits, dailyPayment: 500_00, monthly: 100_00 };
  expect(() => buy(1)).toThrow(/limit/);
});

test('a change invalidates the previous hash', () => {
  const card = cardOf(viewerOf('Kadri'), numberOf('8126'));
  const stale = hashOf(card);
  // The argument is evaluated first, so the card already has its new version when the hash is
  // compared.
  requireHash(card, changeCard(card, { isContactless: false }));
  expect(() => requireHash(card, stale)).toThrow();
});

test('a card expires once its last day is over, and one that was closed before stays closed', () => {
  const { customer } = world.cast.oskar;
  const [current, closed] = (['CARD_ACTIVE', 'CARD_CLOSED'] as const).map((state, index) =>
    seedCard(world, customer, {
      kind: 'DEBIT',
      number: `90420010000099${index}0`,
      state,
      expiresAt: world.now(),
    }),
  );
  // Runs the expiry before reading the states, so each call shows its effect at that moment.
  const states = () => {
    expireCards(world);
    return [current?.state, closed?.state];
  };
  expect(states()).toEqual(['CARD_ACTIVE', 'CARD_CLOSED']);
  // Days are compared, not times: a card that expires now is still valid today, and a day less
  // puts it in the past. The closed card is passed over because it has already ended.
  for (const card of [current, closed]) if (card) card.expiresAt -= DAY;
  expect(states()).toEqual(['CARD_EXPIRED', 'CARD_CLOSED']);
});
