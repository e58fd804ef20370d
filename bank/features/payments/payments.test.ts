// @vitest-environment node
import { graphql } from 'graphql';
import { expect, test } from 'vitest';
import { createBank, schema } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { makeIban, withReferenceDigit } from '../../people/iban.ts';
import type { Person } from '../../people/types.ts';
import type { InputPayment } from '../../schema.generated.ts';
import { roleFor } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { amount } from '../../server/money.ts';
import { describeAccount } from './beneficiaryChecks.ts';
import { finishSignedAtBank, subjectOf } from './confirmation.ts';
import { confirmOrder } from './execution.ts';
import { initiatePayment } from './initiation.ts';
import { mayCancel, needsSignature } from './orderRules.ts';
import { type Order, openFailuresOf, order, ordersAt, ordersOf } from './orders.ts';

/**
 * Gives each test a bank of its own, so that balances, orders and changed rights don't leak from
 * one to the next. The clock stands still at noon on 20 March 2026 (months count from 0), which
 * the due dates below rely on.
 */
const setUp = () => {
  const { world } = createBank({ now: () => new Date(2026, 2, 20, 12).getTime(), phoneDelay: 0 });
  const { person, customer, accounts } = world.cast.kadri;
  const context: Context = {
    world,
    person,
    customer,
    role: roleFor(person, customer.number),
    method: 'SMART_ID',
    origin: '',
    deviceId: '',
  };
  // The changes replace whole fields, not parts of them: `amount: { value: '0' }` also drops the
  // currency. Without changes it is 10.00 EUR to an account at another local bank.
  const initiate = (changes: InputPayment = {}) =>
    initiatePayment(context, {
      remitterAccount: { accountNumber: accounts.everyday.iban, currency: 'EUR' },
      beneficiaryAccount: { accountNumber: makeIban('91', 7) },
      beneficiaryName: 'Ann',
      description: 'Rent',
      amount: { value: '10', currency: 'EUR' },
      ...changes,
    });
  return { world, context, customer, account: accounts.everyday, initiate };
};

// `toMatchObject` compares only the properties named in a row, so each row lists just what sets
// its bank apart.
test.each([
  [makeIban('90', 10066204), { isInHouse: true }],
  [makeIban('91', 7), { isInHouse: false, isLocal: true, isInstantPaymentParticipant: true }],
  [makeIban('92', 7), { isLocal: true, isInstantPaymentParticipant: false }],
  ['DE89370400440532013000', { isLocal: false, isSepaParticipant: true }],
  ['TR330006100519786457841326', { isSepaParticipant: false }],
])('the bank lookup for %s returns %j', (iban, bankData) =>
  expect(describeAccount(setUp().world, iban)).toMatchObject({ bankData }),
);

// Each row breaks one thing in a payment that is otherwise accepted. The first number is the valid
// German one from the test above with a wrong check digit. In 1234560 the last digit is wrong:
// weighted 7, 3, 1 from the right, 123456 adds up to 89, and 1 is missing to 90. Texts of 211
// characters are one over the limit. The last row pays from an account that exists in the bank but
// isn't this customer's.
test.each<[InputPayment, RegExp]>([
  [{ beneficiaryAccount: { accountNumber: 'DE88370400440532013000' } }, /account number/],
  [{ beneficiaryAccount: { accountNumber: makeIban('90', 1) } }, /account number/],
  [{ beneficiaryAccount: { accountNumber: 'TR330006100519786457841326' } }, /international/],
  [{ beneficiaryReference: '1234560' }, /Reference/],
  [{ description: ' ' }, /description or a reference/],
  [{ description: 'x'.repeat(211) }, /too long/],
  [{ beneficiaryName: 'x'.repeat(211) }, /too long/],
  [{ documentNumber: 'x'.repeat(211) }, /too long/],
  [{ amount: { value: '0' } }, /amount/],
  [{ amount: { value: '9000000' } }, /not enough money/],
  [{ amount: { value: '1', currency: 'XXX' } }, /currency/],
  [{ dueDate: '2026-02-30' }, /date/],
  [{ dueDate: '2027-01-01' }, /date/],
  [{ remitterAccount: { accountNumber: makeIban('90', 10066204) } }, /no such account/],
])('a payment with %j is refused', (changes, reason) =>
  expect(() => setUp().initiate(changes)).toThrow(reason),
);

// The urgent payment costs its 10.00 and a charge of 12.00. The dollars are exchanged at 1.0894,
// so 108.94 USD takes exactly 100.00 EUR.
test.each<[InputPayment, number]>([
  [{ beneficiaryReference: '1234561' }, 1000],
  [{ isRTGS: true }, 2200],
  [{ amount: { value: '108.94', currency: 'USD' } }, 10_000],
])('a payment with %j costs %i cents, however often it is confirmed', (changes, cents) => {
  const { context, account, initiate } = setUp();
  const before = balanceOf(account).balance;
  const created = initiate(changes);
  // The second confirmation also returns true, but must book nothing: the order is already `done`.
  for (const _ of [1, 2]) expect(confirmOrder(context, created, () => {})).toBe(true);
  expect(before - balanceOf(account).balance).toBe(cents);
});

// Each payment moves one cent and costs 1200 more. Eight of them make 9608 cents, and the ninth,
// which would bring the sum to 10,809, needs a signature. If only the amounts counted, all twenty
// would go through and the account would lose 24,020.
test('charges count towards what may be paid without a signature', () => {
  const { context, account, initiate } = setUp();
  const before = balanceOf(account).balance;
  for (let count = 0; count < 20; count++) {
    const order = initiate({ amount: amount(1), isRTGS: true });
    if (needsSignature(context, order)) break;
    confirmOrder(context, order);
  }
  expect(before - balanceOf(account).balance).toBe(8 * 1201);
});

// 10.00 EUR are worth 10.894 USD, and the fraction of a cent is dropped: 1089 arrive.
test('money that goes to an account in another currency is converted', () => {
  const { world, context, account, initiate } = setUp();
  const { dollars } = world.cast.kadri.accounts;
  const before = [account, dollars].map((one) => balanceOf(one).balance);
  confirmOrder(context, initiate({ beneficiaryAccount: { accountNumber: dollars.iban } }), () => {});
  const after = [account, dollars].map((one) => balanceOf(one).balance);
  expect(after.map((balance, index) => balance - (before[index] ?? 0))).toEqual([-1000, 1089]);
});

test('both statements say what was paid before it was exchanged, with the sign of their booking', () => {
  const { world, context, account, initiate } = setUp();
  const { rainyDay } = world.cast.kadri.accounts;
  const payment = initiate({
    amount: { value: '108.94', currency: 'USD' },
    beneficiaryAccount: { accountNumber: rainyDay.iban },
  });
  confirmOrder(context, payment, () => {});
  // The `original` amount carries the sign of its booking: negative for the payer, positive for
  // the recipient.
  expect([account, rainyDay].map(({ bookings }) => bookings.at(-1))).toMatchObject([
    { cents: -10_000, original: { cents: -10_894, currency: 'USD' } },
    { cents: 10_000, original: { cents: 10_894, currency: 'USD' } },
  ]);
});

// Rounding could favour the customer by a fraction of a cent, and repeating that would add up. So
// both directions, both currencies and every sum from 1 to 12 cents are tried, one after another
// in the same bank.
test('changing small sums between currencies, in either of them, never makes money', () => {
  const { world, context, account, initiate } = setUp();
  const { dollars } = world.cast.kadri.accounts;
  // Both accounts together, in euro cents. It isn't rounded, or a small gain would stay hidden.
  const worth = () => balanceOf(account).balance + balanceOf(dollars).balance / 1.0894;
  const ends = [account, dollars].map(({ iban, currency }) => ({ accountNumber: iban, currency }));
  for (const [remitterAccount, beneficiaryAccount] of [ends, ends.toReversed()])
    for (const currency of ['EUR', 'USD'])
      for (let cents = 1; cents <= 12; cents++) {
        const before = worth();
        // A function, because `toThrow` has to make the call itself to catch the error.
        const change = () =>
          initiate({ remitterAccount, beneficiaryAccount, amount: amount(cents, currency) });
        // A cent that would arrive as none is refused.
        if (cents === 1 && currency === 'USD' && remitterAccount?.currency === 'USD')
          expect(change).toThrow(/amount/);
        else confirmOrder(context, change(), () => {});
        // The margin is for floating-point error in the division. The customer may lose by
        // rounding or come out even.
        expect(worth(), `${cents} ${currency}`).toBeLessThan(before + 0.001);
      }
});

/**
 * Puts an order straight into the customer's list, since `initiate` can't be asked for one that
 * has failed or is awaiting. Its account, amount and recipient are those that `initiate` uses by
 * default, and its id is what the tests send to pay it.
 */
const addOld = ({ world, customer }: Context, state: Pick<Order, 'stage' | 'kind'> & Partial<Order>) => {
  const details = {
    id: 'old',
    account: world.cast.kadri.accounts.everyday,
    cents: 1000,
    beneficiaryName: '',
    beneficiaryIban: makeIban('91', 7),
    description: '',
  };
  const old = order({ ...details, ...state }, world.now());
  ordersOf(customer).push(old);
  return old;
};

test('whoever may only look takes no failed payment off the list by entering another', () => {
  const { context, customer, initiate } = setUp();
  const old = addOld(context, { stage: 'failed', kind: 'RLP' });
  // The role is changed in place, and `initiate` uses the same context, so the call below already
  // runs with the lesser right.
  context.role.rights.directOrder = 'READ';
  initiate({ id: 'old' });
  // `openFailuresOf` leaves out a failed order as soon as an unconfirmed one names it as its
  // `source`. That it is still here shows that the new order was not tied to it.
  expect(openFailuresOf(customer)).toEqual([old]);
});

test.each(['1234561', ''])(
  "another customer's reference number pays no e-invoice with the reference number %j",
  (reference) => {
    const { context, initiate } = setUp();
    addOld(context, { stage: 'awaiting', kind: 'EBILL', reference });
    // 231 gets the check digit 2, as 7 + 9 + 2 = 18. The number is valid in itself, so the refusal
    // can only be about the bill.
    expect(() => initiate({ id: 'old', beneficiaryReference: withReferenceDigit(231) })).toThrow(
      /own beneficiary/,
    );
    // The bill's own reference number, or none where it has none, is accepted. A throw would fail
    // the test, so there is nothing to expect.
    initiate({ id: 'old', beneficiaryReference: reference });
  },
);

// Three steps with one bill: the lesser right with another description is refused, the same right
// with the bill's own is accepted, and the right to pay accepts the other one too.
test('without a reference number, only a payer describes an e-invoice’s payment otherwise', () => {
  const { context, initiate } = setUp();
  addOld(context, { stage: 'awaiting', kind: 'EBILL', description: 'Waste' });
  const other = { id: 'old', description: 'Customer 7' };
  context.role.rights.directOrder = 'READ';
  expect(() => initiate(other)).toThrow(/own beneficiary/);
  initiate({ ...other, description: 'Waste' });
  context.role.rights.directOrder = 'WRITE';
  initiate(other);
});

// The line separator and the line feeds become single spaces, the direction mark and the
// zero-width space vanish, and the ends are trimmed. Otherwise a sender could make a description
// look like a further line written by the bank.
test('a stranger’s text is one line among the bank’s own', () => {
  const { initiate } = setUp();
  const { beneficiaryName, description } = initiate({
    beneficiaryName: 'Day\u2028care\u202e',
    description: ' Fee\n\nEntered\u200b by: Kadri ',
  });
  expect({ beneficiaryName, description }).toEqual({
    beneficiaryName: 'Day care',
    description: 'Fee Entered by: Kadri',
  });
});

test.each([
  { stage: 'failed', kind: 'RLP' },
  { stage: 'awaiting', kind: 'EBILL' },
] as const)('a $stage $kind stays listed until the one order that pays it is confirmed', (state) => {
  const { context, customer, initiate } = setUp();
  const old = addOld(context, state);
  // The first order for the old one is dropped when the second is entered. If both stayed,
  // confirming both would pay it twice.
  initiate({ id: 'old' });
  const created = initiate({ id: 'old' });
  expect(ordersAt(customer, 'unconfirmed')).toEqual([created]);
  expect(ordersOf(customer)).toContain(old);
  confirmOrder(context, created, () => {});
  expect(ordersOf(customer)).not.toContain(old);
});

// The copy equals the owner in every field and is still refused: `mayCancel` goes by the object,
// not by the name or code in it. Code that clones a person would therefore take this right from
// them.
test('a namesake who may only look neither changes nor cancels what the owner has entered', () => {
  const { context, initiate } = setUp();
  const created = initiate();
  const role = { ...context.role, rights: { ...context.role.rights, directOrder: 'READ' as const } };
  const mayCancelAs = (person: Person) => mayCancel(role, person, created);
  expect([context.person, { ...context.person }].map(mayCancelAs)).toEqual([true, false]);
});

test('a signature covers no payment that has been changed since, though all is as it was again', () => {
  const { context, initiate } = setUp();
  const { signatures } = context.world;
  const created = initiate();
  const container = signatures.issueSigned(context.person, subjectOf(created));
  const { id } = created;
  const again = initiate({ id });
  // Entering the same payment again changes nothing, so the signature would still hold here.
  expect(subjectOf(again)).toEqual(subjectOf(created));

  initiate({ id, beneficiaryAccount: { accountNumber: makeIban('91', 8) } });
  const restored = initiate({ id });
  // The fields are back to what was signed, but each change gave the order another version, and
  // that is part of the subject.
  expect(() => signatures.require(container, context.person, subjectOf(restored))).toThrow(/not been signed/);
});

test('a payment that the bank makes once it is signed is made though its phone never asks for the result', async () => {
  const { context, customer, initiate } = setUp();
  const { id } = initiate();
  const source = `mutation { signAndConfirmPayment(id: "${id}") { status } }`;
  await graphql({ schema, source, contextValue: { ...context, headerCustomer: customer.number } });
  // The request only starts the signing. Nothing is paid by the time it returns.
  expect(ordersOf(customer).find((waiting) => waiting.id === id)?.stage).toBe('unconfirmed');
  // Takes the place of the phone's next question about the result, which this test never sends.
  finishSignedAtBank(context.world);
  expect(ordersOf(customer).find((paid) => paid.id === id)?.stage).toBe('done');
});

test('whoever leaves the signing of one payment, and signs another, has paid that one alone', async () => {
  const { context, customer, initiate } = setUp();
  const { world, person } = context;
  const ids = [initiate(), initiate()].map(({ id }) => id);
  // The phone leaves both requests open, so the second signing begins while the first has no
  // answer.
  world.phones.setAnswer(person.personalCode, 'silence');
  for (const id of ids) {
    const source = `mutation { signAndConfirmPayment(id: "${id}") { status } }`;
    await graphql({ schema, source, contextValue: { ...context, headerCustomer: customer.number } });
  }
  world.phones.setAnswer(person.personalCode, 'confirm');
  // The phone would now confirm, yet only the signing begun last may lead to a payment. The stages
  // are read in the order of `ids`, so the first must still be unconfirmed.
  finishSignedAtBank(world);
  const stages = ids.map((id) => ordersOf(customer).find((order) => order.id === id)?.stage);
  expect(stages).toEqual(['unconfirmed', 'done']);
});

// The confirmed order stays in the customer's list as `done`, which is how its id is recognised
// and refused.
test('a confirmed order cannot be changed into a second one', () => {
  const { context, initiate } = setUp();
  const created = initiate();
  confirmOrder(context, created, () => {});
  expect(() => initiate({ id: created.id })).toThrow(/already been confirmed/);
});
