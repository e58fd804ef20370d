// While one change has no answer, the user makes another. Each does what was asked for, to its own record.
import { nextOrderId, ordersAt, ordersOf } from '@bank/features/payments/orders';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { newId } from '@bank/server/values';
import { navigate, openApp, press, see, type, wait } from '@tests/app';
import { describePage, textsInFront } from '@tests/page';
import { expect, test } from 'vitest';
import { standing } from './agreements';
import { type App, type Change, customersOf, type Step } from './change';
import { savings } from './savings';
import { attempt, DOUBT, leave, loseAnswer, waitFor, walk } from './steps';
import { openTrial } from './trial';

const openPayments = () => navigate('paymentsTab');

type Prepare = NonNullable<NonNullable<Change['open']>['prepare']>;
/**
 * One sort of record, which the tests below change in the same way. `change` takes the amount as
 * it is typed, and `read` gives euros from the bank's own records, so '41' becomes 4100 cents
 * there and is read as 41.
 */
type Kind = {
  operation: string;
  as?: string;
  /** Gives the customer a second record that is equal to the first. */
  double: Prepare;
  change: (index: number, amount: string) => Step[];
  /** The amounts of the two. */
  read: (app: App) => number[];
};

const waitingPayments: Kind = {
  operation: 'initiatePayment',
  as: 'Tiit',
  double: ({ bank: { world } }) => {
    const { customer } = world.cast.tiit;
    // Only the id of the copy differs. The test with the copies expects exactly [41, 41], so it
    // counts on a single waiting payment before this runs.
    for (const order of ordersAt(customer, 'unconfirmed'))
      ordersOf(customer).push({ ...order, id: nextOrderId(world) });
  },
  // Presses the first in the list. A changed payment moves to the end, so the next press finds the other.
  change: (_, amount) => [openPayments, 'Korteriühistu Posti 11', 'Change', ['Amount', amount], 'Save'],
  read: (app) =>
    customersOf(app)
      .flatMap((customer) => ordersAt(customer, 'unconfirmed'))
      .map(({ cents }) => cents / 100),
};

const savedPayments: Kind = {
  operation: 'modifyPredefinedPayment',
  double: ({ bank: { world } }) => {
    const saved = savedPaymentsOf(world.cast.kadri.customer);
    const [, second] = saved;
    // Puts a copy of the second in the place of the first, so [a, b] becomes [copy of b, b]. What
    // is left are two equal records, and the amount of a can't get into what `read` returns.
    if (second) saved.splice(0, 1, { ...second, id: newId(), immutableHash: newId() });
  },
  change: (index, amount) => [
    openPayments,
    'Saved payments',
    () => press('Change: Joogatund', { index }),
    ['Amount', amount],
    'Save',
  ],
  read: (app) =>
    customersOf(app)
      .flatMap(savedPaymentsOf)
      .map(({ amount }) => Number(amount.value)),
};

const standingOrders: Kind = {
  operation: 'modifyRegularPaymentAgreement',
  double: ({ bank: { world } }) => {
    const orders = standingOrdersOf(world.cast.kadri.customer);
    const music = orders.find(({ terms }) => terms.beneficiaryName === 'Muusikakool Noot');
    // Leaves only this order and its copy, as `read` returns the amount of every standing order.
    // The copy doesn't take over the `payment` of the first.
    if (music)
      orders.splice(0, orders.length, music, { ...music, id: newId(), hash: newId(), payment: undefined });
  },
  change: (index, amount) => [
    openPayments,
    'Standing orders',
    () => press('Muusikakool Noot', { index }),
    ['Amount', amount],
    'Confirm changes',
  ],
  read: (app) =>
    customersOf(app)
      .flatMap(standingOrdersOf)
      .map(({ terms }) => terms.cents / 100),
};

const kinds = [waitingPayments, savedPayments, standingOrders];

test.each(kinds)(
  'two equal records get the same change, though the first one has no answer: $operation',
  async ({ operation, as, double, change, read }) => {
    const app = await openApp({ as, prepare: double });
    await loseAnswer(app, operation, change(0, '41'));
    await walk(app, change(1, '41'));
    await wait(10_000);
    // If the second change passed for a repetition of the first, its record would still have the
    // old amount.
    expect(read(app), describePage()).toEqual([41, 41]);
  },
);

test.each(kinds)(
  'a value is set, taken back and set again: $operation',
  async ({ operation, as, change, read }) => {
    const app = await openApp({ as });
    const isSet = () => read(app).includes(41);
    await loseAnswer(app, operation, change(0, '41'));
    expect(isSet()).toBe(true);
    // The last request asks for the same as the first, whose answer was lost. If it were taken for
    // that one, the bank would be left with 42.
    for (const amount of ['42', '41']) {
      await walk(app, change(0, amount));
      await wait(5000);
      await leave();
    }
    expect(isSet(), describePage()).toBe(true);
  },
);

const repeated = [
  'initiateDepositActivation of a term deposit',
  'confirmRegularPaymentAgreement',
  'confirmEBillAgreement of a signed agreement',
];
/**
 * A row without an `of` goes by its operation alone. An entry of `repeated` that fits no row gives
 * no test, and no failure either.
 */
const isRepeated = ({ operation, of }: Change) =>
  repeated.includes([operation, of].filter(Boolean).join(' of '));

test.each([...savings, ...standing].filter(isRepeated))(
  'whoever concludes the same agreement again while the bank is silent is asked first: $operation',
  async (change) => {
    const { app, sendAndLeave, returnToDecision, effects } = await openTrial(change);
    // Only one answer is late, by 40 seconds, and the second attempt has to fall into that
    // silence.
    app.bank.answerLate(change.operation, 40_000, { once: true });
    await sendAndLeave();
    await returnToDecision();
    await attempt(app, change.commit, 4);
    await see(/ again\?$/);
    await press('No');
    // Longer than the 40 seconds, so that the late answer has come too before the effects are
    // counted.
    await wait(45_000);
    expect(effects()).toBe(1);
  },
);

// `amount` is typed before the second save. Where it is undefined the field isn't touched, so the
// 41 of the first try must still stand in it.
test.each([
  { what: 'as it was', amount: undefined, cents: 41_00 },
  { what: 'once more corrected', amount: '42', cents: 42_00 },
])('a waiting payment whose change had no answer is saved again, $what', async ({ amount, cents }) => {
  const app = await openApp({ as: 'Tiit' });
  app.bank.lose('initiatePayment', { afterEffect: true });
  await walk(app, waitingPayments.change(0, '41'));
  await waitFor('doubt', () => textsInFront().some((text) => DOUBT.test(text)));
  // Has to come before the second save, or its answer would be lost as well.
  app.bank.restore();
  await press('Close');
  if (amount) await type('Amount', amount);
  await press('Save');
  await see('Unconfirmed payment has been changed.');
  expect(waitingPayments.read(app), describePage()).toContain(cents / 100);
});
