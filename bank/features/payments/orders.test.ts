// @vitest-environment node
import { graphql } from 'graphql';
import { expect, test } from 'vitest';
import { createBank, schema } from '../../bank.ts';
import { makeIban } from '../../people/iban.ts';
import { accountant } from '../../people/roles.ts';
import type { InputPayment } from '../../schema.generated.ts';
import { roleFor } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { DAY } from '../../server/values.ts';
import { newIdentity } from '../standing/agreements.ts';
import { MANUAL, receiveBill } from '../standing/eBills.ts';
import { sellers } from '../standing/sellers.ts';
import { confirmOrder, executeDueOrders, executeOrFail } from './execution.ts';
import { initiatePayment } from './initiation.ts';
import { type Order, order, ordersOf } from './orders.ts';

/**
 * The id of a seeded order. openCompany throws if the seed no longer has it.
 */
const CONSOLIDATED = '8820010';

/** The company of Anu and Peeter, whose payments take two signatures. It has only a consolidated payment. */
const openCompany = () => {
  // The world reads this variable through its clock, so time stands still until passDays moves it.
  // Month 2 is March, which puts the bill's due date of 10 April three weeks ahead.
  let now = new Date(2026, 2, 20, 12).getTime();
  const { world } = createBank({ now: () => now, phoneDelay: 0 });
  const actAs = (name: string): Context => {
    const person = world.people.find(({ firstName }) => firstName === name);
    if (!person) throw new Error(`Nobody is named ${name}`);
    const role = roleFor(person, '412003');
    return { world, person, role, customer: role.customer, method: 'SMART_ID', origin: '', deviceId: '' };
  };
  const [anu, peeter] = [actAs('Anu'), actAs('Peeter')];
  const { customer } = anu;
  const [account] = customer.accounts;
  const wages = ordersOf(customer).find(({ id }) => id === CONSOLIDATED);
  if (!account || !wages) throw new Error('The company is not seeded as expected');
  // Empties the list in place and puts back the consolidated payment alone, because the world
  // keeps using this same array. Other seeded orders would otherwise show up in the lists and the
  // sums.
  ordersOf(customer).splice(0, Number.POSITIVE_INFINITY, wages);

  /** As Anu, for the company. */
  const ask = async (operation: string) => {
    // Puts the customer number into the first pair of brackets, so an operation needs brackets
    // even without arguments: 'getFailedOperations()' becomes
    // 'getFailedOperations(profileCustomerNumber: "412003" )'. Later brackets stay as they are.
    const query = operation.replace('(', '(profileCustomerNumber: "412003" ');
    const { data, errors } = await graphql({ schema, source: query, contextValue: anu });
    // graphql returns errors instead of throwing them. Throwing the first one makes a test fail at
    // the request, not at a later comparison.
    if (errors?.[0]) throw errors[0];
    return Object.values(data ?? {})[0];
  };
  const agreement = {
    ...{ ...newIdentity(world, 'EA'), name: '', startDate: '2026-01-01' },
    state: 'EBILLAGREEMENT_ACTIVE',
    terms: { seller: sellers.gym, serviceId: '123456', account, dayType: MANUAL, paymentDay: 0, limit: 0 },
  } as const;
  // Both sources below are owed to this seller, with the same text and amount, so the tests can
  // run on either with the same expectations.
  const { iban: beneficiaryIban, name: beneficiaryName, text: description } = sellers.gym;

  return {
    ...{ world, anu, peeter, customer, account, wages, ask },
    sources: {
      'refused payment': () => {
        const details = { account, cents: 1000, beneficiaryIban, beneficiaryName, description };
        // Created at the failed stage directly, without an attempt to execute it.
        const failed = order({ id: 'refused', stage: 'failed', ...details }, world.now());
        ordersOf(customer).push(failed);
        return failed;
      },
      'e-invoice': () => receiveBill(world, customer, { cents: 1000, dueOn: '2026-04-10', agreement }),
    },
    /** As the application does from the source's own row. */
    enter: (context: Context, { id, cents, ...source }: Order, changes: InputPayment = {}) =>
      initiatePayment(context, {
        id,
        remitterAccount: { accountNumber: source.account.iban, currency: 'EUR' },
        beneficiaryAccount: { accountNumber: source.beneficiaryIban },
        beneficiaryName: source.beneficiaryName,
        description: source.description,
        amount: { value: String(cents / 100), currency: 'EUR' },
        ...changes,
      }),
    // Gives false while a signature is still missing and true once the last one has been given.
    sign: (context: Context, created: Order) => confirmOrder(context, created, () => {}),
    // The first booking is skipped, so the sum starts at 0. Money that leaves is booked as
    // negative cents, hence the subtraction: a booking of -1000 counts as 1000 spent.
    spent: () => account.bookings.slice(1).reduce((sum, { cents }) => sum - cents, 0),
    failed: () => ask('{ getFailedOperations() { id amount { value } failureMessage } }'),
    passDays: (days: number) => {
      now += days * DAY;
    },
  };
};

const kinds = ['refused payment', 'e-invoice'] as const;

test.each(kinds)('two signatories who pay one %s from its own row sign the same order', (kind) => {
  const { sources, enter, sign, anu, peeter, spent, passDays } = openCompany();
  const source = sources[kind]();
  expect(sign(peeter, enter(peeter, source))).toBe(false);
  // The order that Peeter entered is now due in the past. haveSameTerms lifts both due times to
  // the present before comparing, so a day's delay doesn't make the terms differ, and Anu gets his
  // order with its signature.
  passDays(1);
  expect(sign(anu, enter(anu, source))).toBe(true);
  expect(spent()).toBe(1000);
});

test.each(kinds)('other terms for one %s take new signatures', (kind) => {
  const { sources, enter, sign, anu, peeter, spent } = openCompany();
  const source = sources[kind]();
  sign(peeter, enter(peeter, source));
  // 2000 cents instead of 1000 are other terms, so a new order replaces the one that Peeter
  // signed. Anu's signature is then the first, and he has to sign again. A sum of 2000, not 3000,
  // shows that the replaced order was not paid too.
  const changed = enter(anu, source, { amount: { value: '20', currency: 'EUR' } });
  expect(sign(anu, changed)).toBe(false);
  expect(sign(peeter, changed)).toBe(true);
  expect(spent()).toBe(2000);
});

test('whoever may only enter payments reads that theirs is there, once another has signed or cancelled it', async () => {
  const { world, sources, enter, sign, anu, ask, customer } = openCompany();
  const person = world.cast.tiit.person;
  // Shares the world and the customer with Anu, but has a role that may enter payments and not
  // confirm them.
  const clerk: Context = { ...anu, person, role: accountant(customer) };
  const bill = sources['e-invoice']();
  const entered = enter(clerk, bill);
  // Uses the id of the entered order, so this corrects it instead of paying the bill again. It is
  // allowed until someone signs, as long as the clerk is the one who entered it.
  const correct = () => enter(clerk, { ...bill, id: entered.id }, { amount: { value: '15' } });
  expect(correct().id).toBe(entered.id);

  // Each correction removes the old order and adds its replacement at the end of the list under
  // the same id. The object in 'entered' is therefore out of date, and the last one has to be
  // signed.
  const [waiting] = ordersOf(customer).slice(-1);
  if (waiting) sign(anu, waiting);
  expect(correct).toThrow(/waiting for confirmation/);
  // By the bill's own id the amount must differ from the 15 euros that wait. The same terms would
  // simply return the waiting order.
  expect(() => enter(clerk, bill, { amount: { value: '20' } })).toThrow(/waiting for confirmation/);

  const cancel = () => ask(`mutation { deletePayments(id: "${entered.id}") { errorText } }`);
  expect(await cancel()).toEqual([{ errorText: null }]);
  // The order is gone by now, but its id was kept when it was cancelled, so the answer is that
  // reason and not an unknown payment. The text is in Anu's language.
  expect(await cancel()).toEqual([{ errorText: expect.stringMatching(/tühistatud/) }]);
});

test('a refused payment that is entered again leaves its list, and each can be cancelled without the other', async () => {
  const { sources, enter, sign, anu, peeter, spent, failed, ask } = openCompany();
  const source = sources['refused payment']();
  const first = enter(peeter, source);
  expect(await failed()).toBeNull();
  await ask(`mutation { deletePayments(id: "${first.id}") { id } }`);
  expect(await failed()).toMatchObject([{ id: source.id }]);

  const second = enter(peeter, source);
  sign(peeter, second);
  // The refused payment is out of its list at this moment, because the second order pays it. It
  // can still be cancelled by its id, and the half-signed order must survive that.
  await ask(`mutation { deleteFailedOperation(id: "${source.id}") { id } }`);
  expect(sign(anu, second)).toBe(true);
  expect(spent()).toBe(1000);
});

type Company = ReturnType<typeof openCompany>;

/**
 * The ways in which a source can be settled while another person still has it on the screen. Each
 * is given the company and the source, and may be asynchronous.
 */
const endings = {
  'paid by hand': ({ enter, sign, anu, peeter }: Company, source: Order) => {
    const paying = enter(anu, source);
    for (const signatory of [anu, peeter]) sign(signatory, paying);
  },
  'paid by the bank': ({ world }: Company, source: Order) => executeOrFail(world, source),
  // The two mutations differ in form: hideEBill answers with a plain value, while
  // deleteFailedOperation returns results, for which GraphQL demands a selection of fields.
  cancelled: ({ ask }: Company, { id, kind }: Order) =>
    ask(
      `mutation { ${kind === 'EBILL' ? `hideEBill(eBillId: "${id}")` : `deleteFailedOperation(id: "${id}") { id }`} }`,
    ),
};

test.each([
  ['refused payment', 'paid by hand', /already been made/],
  ['refused payment', 'cancelled', /already been cancelled/],
  ['e-invoice', 'paid by hand', /already been made/],
  ['e-invoice', 'paid by the bank', /already been made/],
  ['e-invoice', 'cancelled', /already been cancelled/],
] as const)('one %s that has been %s is not paid by whoever still sees it', async (kind, ending, refusal) => {
  const company = openCompany();
  const source = company.sources[kind]();
  await endings[ending](company, source);
  // Peeter enters from the source object he already holds. findOpen refuses its id before any of
  // the payment's details are read.
  expect(() => company.enter(company.peeter, source)).toThrow(refusal);
});

test('a bill is paid by hand today, and to its sender, or not at all', () => {
  const { sources, enter, anu } = openCompany();
  const bill = sources['e-invoice']();
  const beneficiaryAccount = { accountNumber: makeIban('91', 7) };
  // The date is well within the 180 days that a payment may be set ahead, so it is refused because
  // an order that pays a bill has to be due at once.
  expect(() => enter(anu, bill, { dueDate: '2026-04-10' })).toThrow(/date/);
  expect(() => enter(anu, bill, { beneficiaryAccount })).toThrow(/its own beneficiary/);
  const { id } = enter(anu, bill);
  // The id is now that of the entered order, not of the bill. The order keeps its source when it
  // is changed, so the beneficiary is checked against the bill again.
  expect(() => enter(anu, bill, { id, beneficiaryAccount })).toThrow(/its own beneficiary/);
});

/**
 * Signing comes first, as its container id has to be sent with the confirmation. Anu confirms
 * alone, and the tests below rely on that being enough for the seeded order.
 */
const confirmWages = async ({ ask }: Company) => {
  const started = await ask(`mutation { signPayments(id: "${CONSOLIDATED}") { containerId } }`);
  const { containerId } = Object(started);
  await ask(
    `mutation { confirmPaymentsWithSignChannel(ids: "${CONSOLIDATED}", containerId: "${containerId}") }`,
  );
};

test('a consolidated payment of which one part is refused moves no money, and each part can be paid again', async () => {
  const company = openCompany();
  const { wages, account, failed, spent, enter, sign, anu, peeter, ask } = company;
  const [mart, piret] = wages.items;
  if (!mart || !piret) throw new Error('There are no wages');
  const { beneficiaryIban } = piret;
  // The paying account can't be its own beneficiary, so this one part makes the whole payment
  // fail.
  piret.beneficiaryIban = account.iban;
  await confirmWages(company);
  expect(spent()).toBe(0);
  expect(await failed()).toMatchObject([
    { amount: { value: '4139.500' }, failureMessage: /^Piret Oja: Maksja / },
  ]);
  // A failure is kept in all languages and the text is chosen when the list is read, so the same
  // failure now appears in English.
  anu.person.language = 'en';
  expect(await failed()).toMatchObject([{ failureMessage: /^Piret Oja: The payer/ }]);

  // Pays two of the three parts as separate orders, the second with its proper account put back.
  // Of 4139.50 euros, 1640.00 + 1512.50 = 3152.50 are then paid, and 987.00 remain in the failed
  // payment.
  for (const part of [mart, { ...piret, beneficiaryIban }]) {
    const paying = enter(anu, part);
    for (const signatory of [anu, peeter]) sign(signatory, paying);
  }
  expect(spent()).toBe(1640_00 + 1512_50);
  expect(await failed()).toMatchObject([{ amount: { value: '987.000' } }]);
  const left = await ask(`{ getJointPaymentItemsByReference(id: "${CONSOLIDATED}") { beneficiaryName } }`);
  expect(left).toEqual([{ beneficiaryName: 'Joonas Pärn' }]);
});

test('a consolidated payment for a later day waits for it', async () => {
  const company = openCompany();
  const { world, wages, spent, passDays } = company;
  wages.dueAt += 3 * DAY;
  await confirmWages(company);
  // Run once before the day and once after it: the first run must leave the confirmed payment
  // alone, the second pays all of it.
  executeDueOrders(world);
  expect(spent()).toBe(0);
  passDays(3);
  executeDueOrders(world);
  expect(spent()).toBe(4139_50);
});
