// @vitest-environment node

import { graphql } from 'graphql';
import { expect, test } from 'vitest';
import { createBank, schema } from '../../bank.ts';
import { purchase } from '../../people/household.ts';
import type { InputModifyDeposit } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { amount, formatMoney } from '../../server/money.ts';
import { HOUR } from '../../server/values.ts';
import { activateCard, cardsOf, changeCard, issueCard } from '../cards/cards.ts';
import { modify, signAgreement, terminate } from '../deposits/agreements.ts';
import { depositBalance } from '../deposits/deposits.ts';
import { confirmOrder } from '../payments/execution.ts';
import { initiatePayment } from '../payments/initiation.ts';
import { type Order, ordersOf } from '../payments/orders.ts';
import { settle } from '../settlement.ts';
import { standingOrdersOf } from '../standing/standingOrders.ts';
import { followReplacedCards, Rule, saverOf, settingsOf } from './savers.ts';
import { addSaver } from './seed.ts';

/** A person who acts for Maret, with Maret's saver and an input that changes nothing in it. */
const actingForMaret = (name: string) => {
  const { world } = createBank({ phoneDelay: 0 });
  const person = world.people.find(({ firstName }) => firstName === name);
  const role = person?.roles.find(({ customer }) => customer.firstName === 'Maret');
  const saver = role && saverOf(role.customer);
  if (!person || !role || !saver) throw new Error(`${name} doesn't act for Maret`);
  const { customer } = role;
  const context: Context = { world, person, role, customer, method: 'SMART_ID', origin: '', deviceId: '' };
  // The rule is spelled out because an input without one is read as Rule.NONE, which would itself
  // be a change.
  const unchanged = {
    depositId: saver.id,
    depositType: '04',
    digitalSaverRuleType: Rule.ROUNDED,
    immutableHash: saver.hash,
  };
  // The signature covers exactly the input passed in. Fields that a test spreads over the result
  // afterwards are therefore not covered by it.
  const signed = (input: InputModifyDeposit) => ({
    ...input,
    signatureContainerId: signAgreement(context, input, false).containerId,
  });
  return { context, saver, unchanged, signed };
};

const fixed = (value: string) => ({
  digitalSaverRuleType: Rule.FIXED,
  digitalSaverFixedAmount: { value, currency: 'EUR' },
});

test('a rule or a link changes only with a signature of that change', () => {
  const { context, saver, unchanged, signed } = actingForMaret('Maret');
  const digitalSaverAccounts = [{ accountNumber: saver.principalAccount.iban, valid: false }];
  const digitalSaverCards = settingsOf(saver).cards.map(({ number }) => ({
    cardNumber: number,
    valid: false,
  }));
  // The first two inputs carry no signature. The third is signed for 1 euro but asks for 100. The
  // fourth is properly signed, but it unlinks both the account and the card while a rule is still
  // set.
  const refused = [
    { ...unchanged, ...fixed('1') },
    { ...unchanged, digitalSaverAccounts },
    { ...signed({ ...unchanged, ...fixed('1') }), ...fixed('100') },
    signed({ ...unchanged, digitalSaverAccounts, digitalSaverCards }),
  ];
  for (const input of refused) expect(() => modify(context, input)).toThrow();
  // A fixed amount of zero fails while it is being signed, because readRule accepts only amounts
  // above zero.
  expect(() => signed({ ...unchanged, ...fixed('0') })).toThrow();
  // Closing an active saver needs a signature too, and this input has none.
  expect(() => terminate(context, { ...unchanged, cancellationType: '1' })).toThrow();

  // The same saver still takes a signed change after all the refusals. The value of 1 euro is kept
  // as 100 cents, the named account goes, and the card stays because the input doesn't mention it.
  modify(context, signed({ ...unchanged, ...fixed('1'), digitalSaverAccounts }));
  expect(settingsOf(saver)).toMatchObject({ fixedCents: 100, accounts: [], cards: { length: 1 } });
});

test.each([
  ['Jaanus', 'Norra'],
  ['Liina', 'Reis Islandile'],
])('renaming needs the full deposit right: %s', (name, result) => {
  const { context, saver, unchanged } = actingForMaret(name);
  // The rule and links stay as they are, so no signature is needed and the outcome depends on the
  // right alone. Jaanus is seeded with the right to write deposit agreements, and Liina isn't.
  const rename = () => modify(context, { ...unchanged, depositName: 'Norra' });
  if (result === 'Norra') rename();
  else expect(rename).toThrow();
  expect(saver.name).toBe(result);
});

test.each(['accounts', 'cards'] as const)(
  'whoever may not pay from an account has no rule take money out of it through its %s alone',
  (link) => {
    const { context, unchanged, saver, signed } = actingForMaret('Jaanus');
    const { role } = context;
    // Both the general right to pay and any rights set for single accounts are taken away, so that
    // checkDocument finds no account it may take money from.
    role.rights.directOrder = 'READ';
    role.accountRights = undefined;
    const settings = settingsOf(saver);
    // The object is built before anything is assigned, so the list under test keeps its entries
    // while the other becomes empty. That shows whether accounts and cards are each checked on
    // their own.
    Object.assign(settings, { accounts: [], cards: [], [link]: settings[link] });
    // With an empty list there would be no source to check, and the case would prove nothing.
    expect(settings[link]).not.toEqual([]);
    expect(() => signed({ ...unchanged, ...fixed('900') })).toThrow(/no right/);
    // A new name still goes through without the right to pay, since checkDocument stops early when
    // the rule and links are unchanged.
    modify(context, { ...unchanged, depositName: 'Norra' });
    expect(settings).toMatchObject({ rule: Rule.ROUNDED });
  },
);

test('whoever may see the saver, but not the account that feeds it, learns nothing of where its owner shops', async () => {
  const { context, saver } = actingForMaret('Liina');
  const { world, role, customer } = context;
  const shop = 'Apteek Pihlakas, Tartu';
  world.ledger.reserve({
    from: saver.principalAccount,
    cents: 3_40,
    ...purchase(settingsOf(saver).cards[0]?.number ?? '', shop),
  });
  settle(world);
  // The last booking on the saver is taken to be the one that the purchase has just fed. The third
  // query asks for it by this id.
  const payment = { id: saver.account.bookings.at(-1)?.id };
  const read = async () => {
    const { data, errors } = await graphql({
      schema,
      source: `query ($account: String, $id: String, $payment: InputPayment) {
        getDigitalSaverStatement(id: $id) { beneficiaryName }
        getStatement(accountNumber: $account) { description }
        getStatementTransaction(accountNumber: $account, payment: $payment) { description }
      }`,
      variableValues: { account: saver.account.iban, id: saver.id, payment },
      contextValue: { ...context, headerCustomer: customer.number },
    });
    if (errors) throw errors[0];
    // Splitting by the shop's name gives one piece more than the number of times it occurs, so
    // this returns how often the answer names the shop.
    return JSON.stringify(data).split(shop).length - 1;
  };

  // With three queries, a count above 2 is what they give if each names the shop at least once.
  // Without this first reading, the zero further down could simply mean that the shop never
  // appears.
  expect(await read()).toBeGreaterThan(2);
  // Only the feeding account is hidden. The default right keeps the saver's own account readable,
  // so the queries still answer without errors and just the shop's name has to vanish.
  role.accountRights = { [saver.principalAccount.iban]: 'NO_PERMISSION' };
  role.defaultAccountRight = 'READ';
  expect(await read()).toBe(0);
});

test.each([
  ['blocked for a while', 'CARD_BLOCKED'],
  ['closed', 'CARD_CLOSED'],
] as const)('another name leaves the only link alone, a card that is %s', (_, state) => {
  const { context, saver, unchanged } = actingForMaret('Maret');
  const settings = settingsOf(saver);
  // With no accounts left, the card is the saver's only link.
  settings.accounts = [];
  const [card] = settings.cards;
  if (card) changeCard(card, { state });
  // readSettings keeps a saved card that can't be chosen now, so the rule and links count as
  // unchanged. That lets the rename pass even if the card no longer counts as a link.
  modify(context, { ...unchanged, depositName: 'Norra' });
  expect(saver.name).toBe('Norra');
  expect(settingsOf(saver).cards).toEqual([card]);
});

test('a card that is ordered once the linked one has been closed feeds the saver in its place', async () => {
  const { context, saver } = actingForMaret('Maret');
  const { world, person, customer } = context;
  const settings = settingsOf(saver);
  const [lost] = settings.cards;
  if (lost) changeCard(lost, { state: 'CARD_CLOSED' });
  const { firstName, lastName, personalCode: personalId } = person;
  const addDebitCard = {
    ...{ accountNumber: saver.principalAccount.iban, currency: 'EUR', postalAddress: customer.address },
    ...{ cardHolder: { firstName, lastName, personalId }, status: 'ORDER', reason: { code: 'DCRDRSN3' } },
  };
  // The order goes through the schema as a client would send it, and the customer's last card is
  // then taken as the new one.
  const order = async () => {
    const { errors } = await graphql({
      schema,
      source: `mutation ($customer: String $addDebitCard: AddDebitCardInput) {
        addDebitCardV2(profileCustomerNumber: $customer addDebitCard: $addDebitCard) { card { cardNumber } }
      }`,
      variableValues: { customer: customer.number, addDebitCard },
      contextValue: context,
    });
    expect(errors).toBeUndefined();
    return cardsOf(customer).at(-1);
  };

  // The first replacement is closed before it is ever active, so the saver still links the lost
  // card. The second order has to name that lost card as the one it replaces, or
  // followReplacedCards won't find it.
  const lostInThePost = await order();
  if (lostInThePost) changeCard(lostInThePost, { state: 'CARD_CLOSED' });
  const ordered = await order();
  // Activation comes first because followReplacedCards accepts only an active successor.
  if (ordered) activateCard(ordered, world.now());
  followReplacedCards(world);
  expect(settings.cards).toEqual([ordered]);
  expect(ordered).not.toBe(lost);
});

test('free payouts never add up to more than the saver holds', () => {
  const { context, saver } = actingForMaret('Maret');
  const cents = depositBalance(saver);
  const payOut = (share: number, depositPayoutImmediate = false) =>
    initiatePayment(context, {
      remitterAccount: { accountNumber: saver.account.iban, currency: 'EUR' },
      beneficiaryAccount: { accountNumber: saver.principalAccount.iban, currency: 'EUR' },
      beneficiaryName: 'Maret',
      description: 'Reis',
      amount: amount(Math.round(cents * share)),
      depositPayoutImmediate,
    });
  const confirm = (order: Order) => confirmOrder(context, order, () => {});

  // Both payouts can be initiated, although together they ask for 120 percent of the balance,
  // because money is held only once an order is awaiting.
  const orders = [payOut(0.6), payOut(0.6)];
  expect(orders[0] && confirm(orders[0])).toBe(true);
  const refusal = `${formatMoney(Math.round(cents * 0.6))} will be paid out tomorrow`;
  // The confirmed payout holds 60 percent, so another 60 no longer fits.
  expect(() => orders[1] && confirm(orders[1])).toThrow(refusal);
  // An immediate payout is refused as early as its initiation, where the payment rule asks the
  // ledger.
  expect(() => payOut(0.6, true)).toThrow(refusal);
  // Holding 60 percent and paying 30 leaves a tenth of the balance, which is enough for the fee.
  expect(confirm(payOut(0.3, true))).toBe(true);
});

test('a closed saver leaves neither a standing order nor a promised payout behind', () => {
  const { context, saver, unchanged } = actingForMaret('Maret');
  const { world, person, customer } = context;
  const paysIn = () =>
    standingOrdersOf(customer).filter(({ terms }) => terms.beneficiaryIban === saver.account.iban);
  // The order has to be there first, or the empty list after closing would show nothing.
  expect(paysIn()).toHaveLength(1);

  const { containerId } = world.signatures.start(person, { terminate: saver.id, cancellationType: '9' });
  terminate(context, { ...unchanged, cancellationType: '9', signatureContainerId: containerId });
  expect(paysIn()).toEqual([]);
  expect(ordersOf(customer)).toEqual([]);
});

test('the card that replaces a linked one feeds the saver, and the cent given away for a purchase does not', async () => {
  // The bank reads its clock through a function, so changing this variable moves the bank's time.
  let time = Date.parse('2026-03-20T10:00:00Z');
  const bank = createBank({ now: () => time });
  const { world, fetch } = bank;
  const { customer, accounts } = world.cast.kadri;
  const saver = addSaver(world, customer, { principalAccount: accounts.everyday });
  const [lost] = settingsOf(saver).cards;
  const card = issueCard(world, customer, { kind: 'DEBIT', account: accounts.everyday, replaces: lost });
  activateCard(card, time);
  // Each step in time is followed by a request, so that the bank has handled one at the new time
  // before the test goes on.
  const passTime = (hours: number) => {
    time += hours * HOUR;
    return fetch(new Request('http://bank/demo'));
  };

  // The test never calls followReplacedCards itself. The new card has to be linked by the time it
  // pays, so a request comes before the purchase.
  await passTime(1);
  world.ledger.reserve({ from: accounts.everyday, cents: 3_40, ...purchase(card.number, 'Kohvik') });
  await passTime(24);
  // This makes sure that a cent was really given away. Otherwise the balance below would say
  // nothing about donations.
  expect(accounts.everyday.bookings.some(({ isDonation, cents }) => isDonation && cents === -1)).toBe(true);
  // The purchase of 340 rounds up to 400 and feeds 60. Had the donated cent counted as well, it
  // would have added 99 and made 159.
  expect(depositBalance(saver)).toBe(60);
});
