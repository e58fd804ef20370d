// @vitest-environment node

import { graphql } from 'graphql';
import { expect, test } from 'vitest';
import { createBank, schema } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import type { Context } from '../../server/context.ts';
import { DAY } from '../../server/values.ts';
import { asSelf } from '../cards/cardAccess.ts';
import { toLoyaltyCard } from '../cards/cardRecords.ts';
import { allCards } from '../cards/cards.ts';
import { creditTermsOf, loanHashOf } from '../cards/creditLine.ts';
import { initiatePayment } from '../payments/initiation.ts';
import { settle } from '../settlement.ts';
import { returnSurplus } from './credit.ts';
import { applyRepaymentDays } from './loyalty.ts';

/** The person in their own role, on 20 March. Their phone confirms at once. */
const signedInAs = (firstName: string) => {
  // An object and not a plain number, because it is handed to the tests: they move `clock.time`,
  // and the bank reads the same object.
  const clock = { time: new Date(2026, 2, 20, 12).getTime() };
  const { world } = createBank({ now: () => clock.time, phoneDelay: 0 });
  const person = world.people.find((other) => other.firstName === firstName);
  if (!person) throw new Error(`Nobody is named ${firstName}`);
  // The context is made by hand, so these tests go round HTTP and sign-in and meet only the rules
  // of the resolvers.
  const { role } = asSelf({ world, person });
  const context: Context = {
    world,
    person,
    role,
    customer: role.customer,
    method: 'SMART_ID',
    origin: '',
    deviceId: '',
  };

  const mutate = async (field: string) => {
    const { data, errors } = await graphql({
      schema,
      source: `mutation { result: ${field} }`,
      contextValue: { ...context, headerCustomer: role.customer.number },
    });
    // `graphql` does not reject when a resolver throws but lists the error in its result. Throwing
    // it again lets the tests match the message with `rejects.toThrow`.
    if (errors) throw errors[0];
    return data?.result;
  };
  const cardEndingIn = (digits: string) => {
    const card = allCards(world).find(({ number }) => number.endsWith(digits));
    if (!card?.credit) throw new Error(`No card with credit ends in ${digits}`);
    // A shallow copy, made so that `credit` is known to be present. Its accounts are the very
    // objects of the world, but setting `state` on the copy would not reach the real card.
    return { ...card, credit: card.credit };
  };
  return { context, clock, mutate, cardEndingIn };
};

/**
 * The quotation marks are part of the value, which is pasted into GraphQL source as it stands.
 */
const LIIS = '"9080003000002290"';
/** Joosep's card on Signe's agreement. */
const ADDITIONAL = '"9080003000001606"';
const limits = (card: string, payment: string) =>
  `changeCardLimits(cardNumber: ${card}, limitDailyPaymentAmount: "${payment}", limitDailyCashAmount: "50")`;

// A card outside the person's view is answered as if it did not exist, while one they see but have
// no right over "cannot be done". The patterns keep the two apart, so a refusal for the wrong
// reason fails the test.
test.each([
  ['Kadri', `blockOVCard(cardNumber: ${LIIS})`, /no such card/],
  ['Kadri', 'blockOVCard(cardNumber: "9043002000001954")', /no Orvandi Pluss/],
  ['Kadri', `changeCardPin(cardNumber: ${LIIS}, newPin: "1234")`, /no such card/],
  ['Signe', `changeCardPin(cardNumber: ${ADDITIONAL}, newPin: "1234")`, /cannot be done/],
  ['Joosep', limits(ADDITIONAL, '100'), /cannot be done/],
  ['Signe', `orderAdditionalOVCard(orderExtraCard: { cardNumber: ${ADDITIONAL} })`, /cannot be done/],
  ['Liis', limits(LIIS, '99999'), /limit/i],
  ['Joosep', 'changeOVCreditLimit(creditLimitAmount: 500, paymentAmountPrc: 10)', /no Orvandi Pluss/],
  ['Liis', 'changeOVCreditLimit(creditLimitAmount: 850, paymentAmountPrc: 10)', /cannot be chosen/],
  ['Liis', 'changeOVCreditLimit(creditLimitAmount: 230, paymentAmountPrc: 10)', /cannot be chosen/],
  ['Liis', 'changeOVCreditLimit(creditLimitAmount: 500, paymentAmountPrc: 7)', /cannot be chosen/],
  ['Liis', 'changeOVPaymentDay(paymentDay: 12)', /cannot be chosen/],
])('%s is refused %s', (name, field, reason) =>
  expect(signedInAs(name).mutate(field)).rejects.toThrow(reason),
);

test('a credit limit does not go below the credit in use', async () => {
  const { context, mutate, cardEndingIn } = signedInAs('Liis');
  // The ledger counts in cents and the mutation in euros, so this is a purchase for 200 euros.
  context.world.ledger.charge({ from: cardEndingIn('2290').credit, cents: 20_000, description: 'Ost' });
  const change = (limit: number) =>
    mutate(`changeOVCreditLimit(creditLimitAmount: ${limit}, paymentAmountPrc: 10)`);

  // The message matters here: 250 is refused because of the credit in use, and not as a limit that
  // is not offered.
  await expect(change(250)).rejects.toThrow(/credit you have used/);
  expect(await change(300)).toBe(true);
});

test('a new repayment day applies from the next month', async () => {
  const { context, clock, mutate, cardEndingIn } = signedInAs('Liis');
  // The clock runs on from call to call, and the new day is applied by hand after each step.
  const dayAfter = (days: number) => {
    clock.time += days * DAY;
    applyRepaymentDays(context.world);
    return creditTermsOf(cardEndingIn('2290').credit).repaymentDay;
  };

  await mutate('changeOVPaymentDay(paymentDay: 5)');

  // Eleven days after 20 March is the 31st, when the old day still holds. One more day brings 1
  // April and the new one. The order of the two calls matters, as they share the clock.
  expect([dayAfter(11), dayAfter(1)]).toEqual([15, 5]);
});

type Repayment = { digits?: string; mode?: string; value?: string; signedValue?: string; hash?: string };

/** Joosep signs a repayment, by default a valid one, and sends it. */
const changeRepayment = async ({
  digits = '1601',
  mode = 'MONTHLYFIXED',
  value = '40',
  signedValue = value,
  hash,
}: Repayment) => {
  // `signedValue` follows `value` unless it is given, so a case that changes only `value` still
  // has a matching signature and must fail for another reason.
  const { mutate, cardEndingIn } = signedInAs('Joosep');
  const { credit } = cardEndingIn(digits);
  // `Object` gives the untyped result a form that can be taken apart.
  const { containerId } = Object(
    await mutate(`signCreditCardContract(creditCardContract: {
      loanId: "L${credit.id}", loanRepaymentMode: "${mode}", loanMonthPayment: { value: "${signedValue}", currency: "EUR" }
    }) { containerId }`),
  );
  // The hash is taken after signing and just before the change, so it fits the current terms
  // unless the case brings its own.
  return mutate(`modifyCreditCardRepayment(creditCardRepaymentInput: {
    loanId: "L${credit.id}", repaymentMode: "${mode}", repaymentAmount: { value: "${value}", currency: "EUR" },
    signatureContainerId: "${containerId}", immutableHash: "${hash ?? loanHashOf(credit)}"
  })`);
};

// A saved change shows as null in the answer, whereas a refused one rejects.
test('a signed repayment is saved', () => expect(changeRepayment({})).resolves.toBeNull());

// Each case spoils one thing in a valid repayment. One euro does reach the general floor of 100
// cents, so it fails on this line's own minimum, and FREE is refused because there is a minimum at
// all. With 41 signed and 40 sent, only the signature is wrong.
test.each<[Repayment, RegExp]>([
  [{ digits: '1954' }, /no such card/],
  [{ hash: 'old' }, /have changed/],
  [{ mode: 'FREE' }, /cannot be chosen/],
  [{ value: '1' }, /cannot be chosen/],
  [{ signedValue: '41' }, /sign/i],
])('a repayment with %j is refused', (repayment, reason) =>
  expect(changeRepayment(repayment)).rejects.toThrow(reason),
);

// The first card is active but the money would go to another card's account. The second has the
// right account but is not active. Each case thus breaks one half of the rule.
test.each([
  ['an active card to another account than its own', '1601', '1954'],
  ['a card that is not active', '1602', '1602'],
])('a transfer is refused from %s', (_, from, linkedTo) => {
  const { context, cardEndingIn } = signedInAs('Joosep');
  // The payment is refused by a plain throw and not a rejected promise, so it has to be wrapped in
  // a function for `toThrow`.
  const pay = () =>
    initiatePayment(context, {
      remitterAccount: { accountNumber: cardEndingIn(from).credit.iban, currency: 'EUR' },
      beneficiaryAccount: { accountNumber: cardEndingIn(linkedTo).account?.iban },
      beneficiaryName: cardEndingIn(linkedTo).owner.name,
      description: 'Ülekanne',
      amount: { value: '10', currency: 'EUR' },
    });
  expect(pay).toThrow(/only be moved from an active credit card/);
});

test("whoever holds an extra card doesn't learn how its owner stands, nor where they live", () => {
  const { context, cardEndingIn } = signedInAs('Signe');
  const card = cardEndingIn('1606');
  const holder = context.world.people.find(({ personalCode }) => personalCode === card.holderCode);
  if (!holder) throw new Error('Nobody holds the card');
  // The same card is turned into a record twice, each time for a person in their own role, so any
  // difference comes from the viewer alone.
  const seenBy = (person: Context['person']) => {
    const { ownPaidBalance, deliveryAddress } = toLoyaltyCard(card, asSelf({ world: context.world, person }));
    return [ownPaidBalance.value, deliveryAddress];
  };
  // The owner comes first and gets both values. The holder gets an empty amount and no address.
  expect([context.person, holder].map(seenBy)).toEqual([
    ['35.00', card.owner.address.place],
    ['', null],
  ]);
});

test("what a closed card's owner has paid in beyond the credit goes back to their account", () => {
  const { context, cardEndingIn } = signedInAs('Joosep');
  const { world } = context;
  const { credit, account } = cardEndingIn('1601');
  if (!account) throw new Error('The card is linked to no account');
  // Credit in use stands as a negative balance, so its negation is what has to be paid in to reach
  // zero.
  const used = -balanceOf(credit).balance;
  const before = balanceOf(account).balance;
  world.ledger.transfer({ from: account, to: credit, cents: used + 40_00 });
  // The card is still open, so this first run must leave the surplus alone.
  returnSurplus(world);
  expect(balanceOf(credit).balance).toBe(40_00);

  // Goes through the world's own cards, because cardEndingIn returns a copy. Every card on the
  // line is closed, since one open card would hold the surplus back.
  for (const card of allCards(world)) if (card.credit === credit) card.state = 'CARD_CLOSED';
  returnSurplus(world);
  expect(balanceOf(credit).balance).toBe(0);
  // The account gave the used sum and 40 euros and got the 40 back, so it is down by the used sum
  // alone.
  expect(balanceOf(account).balance).toBe(before - used);
});

test('money that arrives in the linked account covers what is overdue, but not what is borrowed for it', () => {
  const { context, cardEndingIn } = signedInAs('Joosep');
  const { world } = context;
  const { credit, account } = cardEndingIn('1601');
  if (!account) throw new Error('The card is linked to no account');
  // Borrows 100 euros from the line into its linked account. If settling counted this as income,
  // the customer would cover a debt with the same credit.
  world.ledger.transfer({ from: credit, to: account, cents: 100_00 });
  settle(world);
  // The debt of 25.47 euros is untouched, though the account has just received more than that.
  expect(creditTermsOf(credit).debt).toBe(25_47);

  const before = balanceOf(account).balance;
  // Money from outside does count. Of the 1,000 euros, 25.47 go to the debt and 974.53 stay in the
  // account.
  world.ledger.receive({ to: account, from: { name: 'Tööandja' }, cents: 1000_00 });
  settle(world);
  expect(creditTermsOf(credit).debt).toBe(0);
  expect(balanceOf(account).balance - before).toBe(974_53);
});
