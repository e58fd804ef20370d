// What another phone or the bank itself has paid, while this one shows it as waiting, isn't paid a second time.
import { executeOrFail } from '@bank/features/payments/execution';
import { type Order, ordersAt, ordersOf, removeOrder } from '@bank/features/payments/orders';
import { endStandingOrder, standingOrdersOf } from '@bank/features/standing/standingOrders';
import { DAY } from '@bank/server/values';
import { control, navigate, notSee, openApp, press, see, wait } from '@tests/app';
import { askElsewhere } from '@tests/otherPhone';
import { expect, test } from 'vitest';
import { type App, bookingsOf, customersOf, openedAs } from './change';

/** Enters and confirms the payment on another phone. */
const payElsewhere = async ({ bank, person }: App, order: Order) => {
  // Both requests carry the same payment and differ only in the id: first the order's own, then
  // the one that the bank gave back. The amount goes out in euros, so an order of 1217 cents is
  // sent as "12.17".
  const payment = (id: string) => `profileCustomerNumber: "${person.customerNumber}", payment: {
    id: "${id}", beneficiaryName: "${order.beneficiaryName}", description: "${order.description}"
    beneficiaryReference: "${order.reference}", amount: { value: "${order.cents / 100}", currency: "EUR" }
    beneficiaryAccount: { accountNumber: "${order.beneficiaryIban}" }
    remitterAccount: { accountNumber: "${order.account.iban}", currency: "EUR" }
  }`;
  const { initiatePayment } = await askElsewhere(
    bank,
    person,
    `mutation { initiatePayment(${payment(order.id)}) { id } }`,
  );
  await askElsewhere(
    bank,
    person,
    `mutation { confirmPayment(${payment(initiatePayment.id)}) { isCompleted } }`,
  );
};

/**
 * Acts on the bank's world directly, so no phone sends a request and the application isn't told.
 */
const payByItself = ({ bank }: App, order: Order) => executeOrFail(bank.world, order);

/**
 * Changes the orders in place, which is why it runs as a preparation, before the application shows
 * them. The tests below find the failed payment by this amount, 1217 cents, shown as 12,17.
 */
const cheapenFailed = ({ person }: Pick<App, 'person'>) => {
  for (const { customer } of person.roles)
    for (const failed of ordersAt(customer, 'failed')) failed.cents = 12_17;
};

/**
 * Takes the screen first and the order later, so that a row of the table can hold the half-filled
 * function as its way to the payment.
 */
const openDetails = (name: 'EBillPaymentDetails' | 'AutomatedPaymentDetails') => (order: Order) =>
  navigate(name, { id: openedAs(order) });

/**
 * The name serves twice: to find the order before the payment, and to check that it has gone from
 * the list after it. Without open, the application opens with its defaults.
 */
type Waiting = { name: string; open?: Parameters<typeof openApp>[0]; reach: (order: Order) => unknown };

const bill: Waiting = { name: 'Kihelkonna Vesi OÜ', reach: openDetails('EBillPaymentDetails') };
const standing: Waiting = { name: 'Loomade Varjupaik MTÜ', reach: openDetails('AutomatedPaymentDetails') };
/**
 * A failed payment is reached by pressing its receiver in the list, so this one has to open on the
 * payments tab.
 */
const failed: Waiting = {
  name: 'Autosalong Lootsi OÜ',
  open: { as: 'Tiit', route: ['paymentsTab'], prepare: cheapenFailed },
  reach: ({ beneficiaryName }: Order) => press(beneficiaryName),
};

/** Enters the order that pays the e-invoice, and leaves it unconfirmed. */
const openConfirmation = async (order: Order) => {
  await openDetails('EBillPaymentDetails')(order);
  await press('Pay');
  await control('Pay now');
};

// In the third row, reach stands after the spread bill and so replaces its way to the details.
test.each([
  { what: 'an e-invoice', by: 'another phone', ...bill, pay: payElsewhere },
  { what: 'an e-invoice', by: 'the bank', ...bill, pay: payByItself },
  {
    what: 'an e-invoice about to be confirmed',
    by: 'the bank',
    ...bill,
    reach: openConfirmation,
    pay: payByItself,
  },
  { what: "a standing order's payment", by: 'another phone', ...standing, pay: payElsewhere },
  { what: "a standing order's payment", by: 'the bank', ...standing, pay: payByItself },
  { what: 'a failed payment', by: 'another phone', ...failed, pay: payElsewhere },
])('$what that $by has paid meanwhile is not paid again', async ({ name, open, reach, pay }) => {
  const app = await openApp(open);
  const order = customersOf(app)
    .flatMap(ordersOf)
    .find(({ beneficiaryName }) => beneficiaryName === name);
  if (!order) throw new Error(`Nothing waits for ${name}`);
  // Bookings are counted before and after, because the account may already hold one of the same
  // amount. The sign is negative, as the money leaves the account.
  const payments = bookingsOf(-order.cents);
  const before = payments(app);
  await reach(order);
  // The button has to be on the screen before the payment is made elsewhere; otherwise the press
  // below wouldn't come from a screen that still shows the order as waiting.
  await control(/^Pay( now)?$/);
  await wait(1000);
  await pay(app, order);

  // Whoever is about to confirm has entered the order already, so the requests are counted here
  // instead of being expected to be none.
  const entered = app.bank.sent('initiatePayment').length;
  await press(/^Pay( now)?$/);
  await see(/^This payment has (already been made|been made, cancelled or entered anew in the meantime)\.$/);
  // A second order must not even be sent: a bank that no longer knows the id would make another payment.
  expect(app.bank.sent('initiatePayment')).toHaveLength(entered);
  // The one new booking is the payment made elsewhere. None would mean that it had failed, two
  // that the press had paid again.
  expect(payments(app) - before).toBe(1);
  await navigate('paymentsTab');
  // The tab has to be drawn first, or the missing name would prove nothing.
  await see('Money request');
  await notSee(name);
});

test("a standing order's payment is not made by hand once another phone has ended the standing order", async () => {
  const app = await openApp();
  const { customer } = app.bank.world.cast.kadri;
  const ended = standingOrdersOf(customer).find(({ name }) => name === 'Annetus');
  if (!ended?.payment) throw new Error('Kadri has no such standing order');
  await standing.reach(ended.payment);
  await control('Pay now');
  // Nothing is paid here: the order goes because its standing order ends, while the screen still
  // offers to pay it.
  endStandingOrder(customer, ended);

  await press('Pay now');
  await see('This payment has been made, cancelled or entered anew in the meantime.');
  expect(app.bank.sent('initiatePayment')).toEqual([]);
});

test('another payment that waits for the same receiver is no reason to pay a failed one again', async () => {
  const app = await openApp(failed.open);
  const { customer } = app.bank.world.cast.tiit;
  const [refused] = ordersAt(customer, 'failed');
  if (!refused) throw new Error('Tiit has no failed payment');
  // Same receiver and account as the refused one, but with its own id, stage and amount, 55.00
  // EUR, so only the receiver could lead to a mix-up.
  const next = { ...refused, id: 'next', stage: 'unconfirmed' as const, cents: 55_00, failure: undefined };
  ordersOf(customer).push(next);
  // The amount picks the failed payment, as the receiver's name now stands on two.
  await press(/^AL Autosalong Lootsi OÜ.*12,17/);
  await control('Pay');
  await payElsewhere(app, refused);

  await press('Pay');
  await see('This payment has been made, cancelled or entered anew in the meantime.');
  expect(app.bank.sent('initiatePayment')).toEqual([]);
});

test("of a standing order's two failed payments, the one that has been paid elsewhere is not paid again", async () => {
  const app = await openApp({
    ...failed.open,
    // Replaces the preparation that is spread in from the failed row, so it has to set the amounts
    // itself.
    prepare: ({ bank, person }) => {
      cheapenFailed({ person });
      const { customer } = bank.world.cast.tiit;
      // Orders are added while the failed ones are gone through, so this relies on ordersAt giving
      // a list that doesn't grow meanwhile.
      for (const refused of ordersAt(customer, 'failed')) {
        refused.kind = 'STANDING_ORDER';
        ordersOf(customer).push({ ...refused, dueAt: refused.dueAt - 30 * DAY, cents: 18_18 });
      }
    },
  });
  const { customer } = app.bank.world.cast.tiit;
  await press(/^AL Autosalong Lootsi OÜ.*12,17/);
  await control('Pay');
  // Only the payment of 12.17 EUR goes. The one of 18.18 EUR stays failed and must not be taken
  // for it.
  for (const order of ordersAt(customer, 'failed')) if (order.cents === 12_17) removeOrder(customer, order);

  await press('Pay');
  await see('This payment has been made, cancelled or entered anew in the meantime.');
  expect(app.bank.sent('initiatePayment')).toEqual([]);
});
