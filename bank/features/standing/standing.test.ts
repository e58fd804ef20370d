// @vitest-environment node

import { expect, test } from 'vitest';
import { addPerson } from '../../people/addPerson.ts';
import { balanceOf } from '../../people/bookings.ts';
import { addDays, noonOf } from '../../server/days.ts';
import { isoDate } from '../../server/values.ts';
import { createWorld } from '../../server/world.ts';
import { order, ordersAt, ordersOf, removeOrder } from '../payments/orders.ts';
import { newIdentity } from './agreements.ts';
import { DUE_DATE, type EBillTerms, MANUAL, RECEIPT, receiveBill, SELECTED } from './eBills.ts';
import { standing } from './feature.ts';
import { sellers } from './sellers.ts';
import { addStandingOrder } from './standingOrders.ts';

/** A customer with 100 euros, on 20 January. */
const setUp = () => {
  // The world's clock reads this variable on each call, so changing it moves time for the whole
  // world.
  let today = '2026-01-20';
  const world = createWorld({ now: () => noonOf(today) });
  const { customer, account } = addPerson(world, {
    ...{ firstName: 'Mari', lastName: 'Maasikas', personalCode: '48704152716', number: '414001' },
    ...{ about: '', cents: 10_000 },
  });
  return {
    world,
    customer,
    account,
    /** Advances day by day, and returns the payments made. */
    paidUntil: (last: string) => {
      // Runs the last day too and leaves today on the day after, so a second call carries on where
      // the first stopped.
      for (; today <= last; today = addDays(today, 1)) standing.catchUp?.(world);
      // The first booking is the opening 100 euros and is skipped. Payments are negative, so the
      // sign is turned: 10 euros paid on 31 January reads "01-31 1000".
      return account.bookings.slice(1).map(({ time, cents }) => `${isoDate(time).slice(5)} ${-cents}`);
    },
  };
};

/**
 * Any valid IBAN will do as the payee, so the gym's is borrowed.
 */
const payee = { beneficiaryName: 'Kool', beneficiaryIban: sellers.gym.iban, description: 'Tasu' };

// The first case shows a start on the 31st moving to 28 February and back to 31 March. In the
// second a payment still goes out on the end date itself. The last two sweep the account: keeping
// 2500 of 10000 pays 7500 once, after which nothing is left above that sum.
test.each([
  [{ cents: 1000 }, ['01-31 1000', '02-28 1000', '03-31 1000']],
  [{ cents: 1000, frequency: 'WEEKFREQUENCY', endDate: '2026-02-07' }, ['01-31 1000', '02-07 1000']],
  [{ cents: 2500, paysBalance: true }, ['01-31 7500']],
  [{ cents: 0, paysBalance: true }, ['01-31 10000']],
] as const)('a standing order of %j pays %j', (terms, payments) => {
  const { world, customer, account, paidUntil } = setUp();
  addStandingOrder(world, customer, { ...payee, account, startDate: '2026-01-31', ...terms });
  expect(paidUntil('2026-04-01')).toEqual(payments);
});

test('a cancelled payment is skipped, and one without funds fails', () => {
  const { world, customer, account, paidUntil } = setUp();
  addStandingOrder(world, customer, { ...payee, account, startDate: '2026-01-31', cents: 6000 });
  // Removes the January payment before its day, which must not end the agreement itself.
  for (const order of ordersAt(customer, 'awaiting')) removeOrder(customer, order);
  expect(paidUntil('2026-04-01')).toEqual(['02-28 6000']);
  // February's 60 euros leave 40, too little for March, so exactly one payment has failed.
  expect(ordersAt(customer, 'failed')).toMatchObject([
    { failure: { en: 'There was not enough money in the account.' } },
  ]);
  expect(balanceOf(account).balance).toBe(4000);
});

// The bill of 3000 arrives on 20 January and is due on 15 February. Day 10 has passed in January,
// so it moves to 10 February. Day 18 would move to 18 February, after the due date, so the due
// date is used. A limit equal to the sum still pays, one cent less does not.
test.each<[Partial<EBillTerms>, string[]]>([
  [{ dayType: RECEIPT }, ['01-20 3000']],
  [{ dayType: DUE_DATE, limit: 3000 }, ['02-15 3000']],
  [{ dayType: SELECTED, paymentDay: 10 }, ['02-10 3000']],
  [{ dayType: SELECTED, paymentDay: 18 }, ['02-15 3000']],
  [{ dayType: DUE_DATE, limit: 2999 }, []],
  [{ dayType: MANUAL }, []],
])('a bill under %j is paid %j', (terms, payments) => {
  const { world, customer, account, paidUntil } = setUp();
  const defaults = { seller: sellers.gym, serviceId: '123456', account, paymentDay: 0, limit: 0 };
  // The agreement is never added to eBillAgreementsOf: runBills reaches it through the bill.
  receiveBill(world, customer, {
    cents: 3000,
    dueOn: '2026-02-15',
    agreement: {
      ...newIdentity(world, 'EA'),
      terms: { ...defaults, dayType: MANUAL, ...terms },
      name: '',
      state: 'EBILLAGREEMENT_ACTIVE',
      startDate: '2026-01-01',
    },
  });
  expect(paidUntil('2026-03-01')).toEqual(payments);
});

test('an agreement is no longer in force after its last day', () => {
  const { world, customer, account, paidUntil } = setUp();
  const terms = { ...payee, account, cents: 100, startDate: '2026-01-31', endDate: '2026-02-07' };
  const standingOrder = addStandingOrder(world, customer, terms);
  // The days must stay in order, as both share one clock. paidUntil returns an array, which is
  // truthy even when empty, so the state read after each run is what gets collected.
  const states = ['2026-02-07', '2026-02-08'].map((day) => paidUntil(day) && standingOrder.state);
  expect(states).toEqual(['RLPAYMENT_ACTIVE', 'RLPAYMENT_CANCELED']);
});

test.each(['made on its day', 'cancelled'])(
  'when a payment is %s, its unconfirmed order is removed',
  (end) => {
    const { world, customer, account, paidUntil } = setUp();
    const terms = { ...payee, account, cents: 100 };
    const { payment: source } = addStandingOrder(world, customer, { ...terms, startDate: '2026-01-31' });
    // An unconfirmed order that points to the waiting payment as its source, as when someone
    // starts to pay it early. It must go when that payment does.
    ordersOf(customer).push(order({ ...terms, id: 'early', stage: 'unconfirmed', source }, world.now()));
    if (end === 'cancelled' && source) removeOrder(customer, source);
    else paidUntil('2026-01-31');
    expect(ordersAt(customer, 'unconfirmed')).toEqual([]);
  },
);
