/*
 * Drives the payments tab through the whole app against a simulated bank. The tests press and type
 * by the labels on the screen, then check what is shown, the current route, or the orders and
 * requests that the bank holds. Many of them first make the bank fail: answers are refused,
 * delayed, held back or stripped of parts. Such a fault has to be set before the request that it
 * is meant for, and `restore` has to come before a retry that should succeed.
 */
import { ordersAt, ordersOf, removeOrder } from '@bank/features/payments/orders';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { makeIban, withReferenceDigit } from '@bank/people/iban';
import { DAY } from '@bank/server/values';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { expect, test } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { Status } from '@/banking/payments/paymentLists';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

// `PaymentsView` swaps the tab for a loader while biometrics are checked, and that would drop both
// the chosen pane and the search. Coming back to the application must therefore not end in that
// state.
test('after a look at another application, the payments tab still has its pane and the typed search, on a slow line too', async () => {
  const { bank } = await openApp({ method: 'BIO_KEY', route: ['paymentsTab'] });
  // Three seconds away, then one second for whatever the return sets off.
  const lookElsewhere = async () => {
    act(goHome);
    await wait(3000);
    act(openApplication);
    await wait(1000);
  };
  await press('Standing orders');
  await control(/^Muusikakool Noot/);
  // An answer after 20 seconds outlasts both looks elsewhere, about four seconds each, so the
  // checks below run while it is still awaited.
  bank.answerLate('/bio/registration', 20_000);
  await lookElsewhere();
  await control(/^Muusikakool Noot/);
  await type('New payment', 'EE34 9000');
  await lookElsewhere();
  expect((await field('Beneficiary')).value).toBe('EE34 9000');
});

test('a late answer to an earlier payment does not end the search for a recipient', async () => {
  await openApp({ route: ['paymentsTab'] });
  await type('New payment', 'Annika');
  // The tab has the focus here, and the listener in `CustomerPayments` clears the search only when
  // another screen is on top.
  act(() => emit(Events.RELOAD_PAYMENTS));
  expect((await field('Beneficiary')).value).toBe('Annika');
});

test('an unconfirmed payment is changed from its row', async () => {
  await openApp({ as: 'Tiit', route: ['paymentsTab'] });

  await press('Korteriühistu Posti 11');
  await press('Change');
  expect((await field('Amount')).value).toBe('64,50');
  await type('Amount', '61');
  await press('Save');

  await see('Unconfirmed payment has been changed.');
  // The row has to show the new amount too: a success message alone would also appear above a list
  // that wasn't read again.
  await see('61,00');
  await notSee('64,50');
  expect(currentRoute()?.name).toBe('paymentsTab');
});

// In both cases only the description is edited here. `amount` is what the form shows after the
// first save, and `left` is what the bank holds after the second.
test.each([
  {
    elsewhere: 'changed',
    message: /^The payment has been changed in the meantime/,
    // Not edited here, so the field takes over the other phone's amount.
    amount: '70,00',
    left: [{ cents: 7000, description: 'Märts' }],
  },
  {
    elsewhere: 'cancelled',
    message: 'This payment no longer waits for a confirmation.',
    amount: '64,50',
    left: [],
  },
])(
  'a payment $elsewhere on another phone is not overwritten unseen',
  async ({ elsewhere, message, amount, left }) => {
    const { bank } = await openApp({ as: 'Tiit', route: ['paymentsTab'] });
    const { customer } = bank.world.cast.tiit;
    const waiting = () => ordersAt(customer, 'unconfirmed');
    await press('Korteriühistu Posti 11');
    await press('Change');
    await type('Description', 'Märts');
    // Changes the bank's own orders while the form still holds what it read before, as a second
    // phone would.
    for (const order of waiting()) {
      if (elsewhere === 'cancelled') removeOrder(customer, order);
      else Object.assign(order, { cents: 7000, description: 'Remondifond ja vesi' });
    }
    await press('Save');
    await see(message);
    // The first save has to stop before it sends an order; otherwise the other phone's change
    // would be lost before the user saw it.
    expect(bank.sent('initiatePayment')).toEqual([]);

    await wait(1000);
    expect((await field('Amount')).value).toBe(amount);
    // Now the user has seen the message, so a changed order is saved with the 7000 cents from the
    // other phone and the 'Märts' typed here. A cancelled order must not come back: the bank's
    // list stays empty.
    await press('Save');
    if (left.length > 0) await see('Unconfirmed payment has been changed.');
    expect(waiting()).toMatchObject(left);
  },
);

test("a waiting transfer from a credit card is confirmed as it is: the form couldn't keep its payer", async () => {
  const { bank } = await openApp({
    route: ['CreditCardCreditSettings', { cardNumber: '9043002000001954' }],
  });
  await press('From card to account');
  await type('Amount', '100');
  await press('Pay');
  await see('Payment date');
  // Leaves the payment unconfirmed at the bank: the first step back closes the confirmation, the
  // second leaves the form, which asks because of the amount typed into it.
  await pressBackKey();
  await pressBackKey();
  // The amount is still in the form.
  await press('Yes');
  await navigate('paymentsTab');

  await press('Kadri Lepik');
  await control('Confirm');
  await notSee('Change');
  await press('Confirm');

  await see('Payment made');
  await notSee('Save payment');
  // The single order is the one that the form sent. Confirming from the list must not send
  // another.
  expect(bank.sent('initiatePayment')).toHaveLength(1);
});

test("a failed payment shows the reason, is paid again, and leaves the list and home's notices", async () => {
  await openApp({ as: 'Tiit', route: ['paymentsTab'] });

  await press('Autosalong Lootsi OÜ');
  await see('There was not enough money in the account.');
  await type('Amount', '9');
  await press('Pay');
  await press('Confirm');

  await see('Payment made');
  await notSee('Needs your attention');
  // The profile in the store may change later than the screen, hence the polling. Only the flag
  // for failed operations goes: Tiit's other payment still waits for his confirmation, so
  // `hasUnconfirmedPayments` stays true.
  await until(() =>
    expect(getState().profile.currentProfile).toMatchObject({
      hasFailedOperations: false,
      hasUnconfirmedPayments: true,
    }),
  );
});

// In the first case no pane of the tab has been mounted, and in the second the standing orders
// were shown last. Home's notice must not depend on the pane of pending payments being in view.
test.each([
  { stands: 'was never open', open: [] },
  { stands: 'stands on the standing orders', open: ['Payments', 'Standing orders', 'Home'] },
])('a payment left unconfirmed shows at home though the payments tab $stands', async ({ open }) => {
  await openApp();
  for (const control of open) await press(control);
  await press('Payment');
  await press('Marko Kivisild');
  await type('Amount', '5');
  await press('Pay');
  await control('Confirm');
  // Steps back out of the confirmation and the form without confirming, which leaves the order at
  // the bank.
  await pressBackKey();
  await pressBackKey();
  await press('Yes');
  act(() => rootNavigation.navigate('overviewTab'));
  await see('You have unconfirmed payments');
});

test("home's notices about payments go once those are cancelled, also while another list can't be read", async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  // This list stays unreadable to the end, so both notices have to go by the lists that could be
  // read.
  bank.lack('getUnconfirmedPayments', 'getAwaitingOperationsV2');
  await see('Payment failed');
  await see('You have unconfirmed payments');
  await press('Payments');
  for (const payment of ['Korteriühistu Posti 11', 'Autosalong Lootsi OÜ']) {
    await press(payment);
    await press('Cancel');
    await press('Yes');
    await see('Payment cancelled');
  }
  await press('Home');
  // Waits for something that home shows besides the two notices, so their absence isn't checked on
  // a screen that has yet to load.
  await see('Remainder of the claim');
  await notSee('Payment failed');
  await notSee('You have unconfirmed payments');
});

test('a failed payment is cancelled from the form', async () => {
  await openApp({ as: 'Tiit', route: ['paymentsTab'] });

  await press('Autosalong Lootsi OÜ');
  await press('Cancel');
  await press('Yes');

  await see('Payment cancelled');
  // The row has to be gone as well, which shows that the list follows the cancellation.
  await notSee('Autosalong Lootsi OÜ');
});

/** Tiit taps a message about a payment of his that waits. */
const tapMessage = async ({ bank, person, event }: Awaited<ReturnType<typeof openApp>>) => {
  // `reference` is what `useLoadedPayments` compares with the payment ids, and `group` has to be
  // the one for unconfirmed payments. The customer number ties the message to Tiit, since a
  // message for another customer opens nothing.
  bank.world.push.notify(person, {
    title: { et: 'Makse', en: 'A payment waits', ru: 'Платеж' },
    body: 'Remondifond 64,50',
    data: {
      personid: person.customerNumber,
      group: 'unconfirmed_payments',
      page: 'payments',
      reference: '8810001',
    },
  });
  await event('alias-code');
  await press(/A payment waits/);
};

test('a push message opens the payment that it names, once', async () => {
  const app = await openApp({ as: 'Tiit', route: ['paymentsTab'] });
  // Starts from another pane, so the message has to work when the list of pending payments isn't
  // the one in view.
  await press('Standing orders');
  await tapMessage(app);
  await control('Confirm');
  await press('Back');
  await see('Waiting for your confirmation');
  // Coming back to the tab reads the lists again. The wait gives that answer time to open the
  // payment a second time, which it must not do, as the message was forgotten at the first
  // opening.
  await wait(2000);
  expect(currentRoute()?.name).toBe('paymentsTab');
});

test('a payment that a push message names opens also after a retry', async () => {
  const app = await openApp({ as: 'Tiit' });
  // Without this list the payment can't be found, but it can't be ruled out either.
  // `useLoadedPayments` then keeps the message, so the answer to the retry can still open the
  // payment.
  app.bank.lack('getUnconfirmedPayments', 'getUnconfirmedPayments');
  await tapMessage(app);
  await see('Waiting for your confirmation: A problem occurred!');
  app.bank.restore();
  await press('Try again');
  await control('Confirm');
});

test('while the bank can’t read some payments, the tab says so, and a push message still opens another', async () => {
  const app = await openApp({ as: 'Tiit' });
  // Puts a null at index 0 of two lists and reports an error for exactly those paths. The real
  // payments move one place down and stay readable, among them the one that the message names.
  app.bank.edit('getUnconfirmedPayments', ({ getUnconfirmedPayments, getFailedOperations }) => {
    getUnconfirmedPayments.unconfirmedPayments.unshift(null);
    getFailedOperations.unshift(null);
    return [
      ['getUnconfirmedPayments', 'unconfirmedPayments', 0],
      ['getFailedOperations', 0],
    ].map((path) => ({
      message: '',
      path,
    }));
  });
  await tapMessage(app);
  await control('Confirm');
  await press('Back');
  await see('Waiting for your confirmation: A problem occurred!');
  await see('Needs your attention: A problem occurred!');
  // This group is built from the awaiting operations, which were left whole, so it has nothing to
  // report.
  await notSee('Pending payments: A problem occurred!');
});

test('a payment that a push message names does not open once the customer has gone on', async () => {
  const app = await openApp({ as: 'Tiit' });
  // The customer leaves before the answer is due at 9 seconds, and the wait of 12 seconds below
  // outlasts it. Leaving the tab makes it forget the message, so neither the late answer nor the
  // return to the tab opens the payment.
  app.bank.answerLate('getUnconfirmedPayments', 9000);
  await tapMessage(app);
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
  await press('Home');
  await wait(12_000);
  await press('Payments');
  await see('Waiting for your confirmation');
  await wait(2000);
  expect(currentRoute()?.name).toBe('paymentsTab');
});

test('lists that fail to load are not shown as empty', async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  // With `once` only the first read fails, so each 'Try again' below gets a proper answer.
  bank.refuse('getUnconfirmedPayments', { once: true });
  bank.refuse('getPredefinedPayments', { once: true });
  await navigate('paymentsTab');

  await press('Try again');
  await see('Needs your attention');
  await press('Saved payments');
  await press('Try again');
  // Tiit really has none, but the tab may say so only now that the list has been read.
  await see('You have no saved payments.');
});

test('while one list can’t be read, the others are shown, and what is missing is said in its place', async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  // Only the awaiting operations are missing. The e-invoices and the pending payments are both
  // built from them and must each say so, while the group waiting for confirmation has other
  // sources and must not.
  bank.edit('getUnconfirmedPayments', (data) => {
    data.getAwaitingOperationsV2 = null;
    return [{ message: 'Standing orders are down', path: ['getAwaitingOperationsV2'] }];
  });
  await navigate('paymentsTab');
  await see('Autosalong Lootsi OÜ');
  await see('E-invoices: A problem occurred!');
  await see('Pending payments: A problem occurred!');
  await notSee('Waiting for your confirmation: A problem occurred!');
  // A list that failed must not block work on the others: this payment can still be confirmed.
  await press('Korteriühistu Posti 11');
  await press('Confirm');
  await see('Payment made');
  await press('Close');
  // The full list of automated payments needs the missing operations, so it offers a retry instead
  // of calling itself empty.
  await navigate('SimplifiedBulkView', { status: Status.AUTOMATED });
  await control('Try again');
  bank.restore();
  await press('Try again');
  await see('You have no pending payments.');
});

test('while the bank can’t read who may confirm a payment, it is not said to wait for somebody else', async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  // Without `availableActions` it isn't known whose confirmation a payment waits for. Putting it
  // under another person's name would be a guess, so the tab reports the gap instead.
  bank.lack('getUnconfirmedPayments', 'availableActions');
  await navigate('paymentsTab');
  await see('Waiting for your confirmation: A problem occurred!');
  await notSee("Waiting for other person's confirmation");
  // A failed payment without its rights would open without any button.
  await see('Needs your attention: A problem occurred!');
});

test('while the bank can’t read the rights to a pending payment, the user is not told that they have none', async () => {
  const { bank } = await openApp();
  bank.lack('getUnconfirmedPayments', 'availableActions');
  await navigate('paymentsTab');
  await see('Pending payments: A problem occurred!');
  // The payment still opens from its row. Rights that couldn't be read are not the same as rights
  // that the user lacks, so the notice about missing rights stays away.
  await press(/^Muusikakool Noot/);
  await see('Payment date');
  await notSee(/^You don’t have the right to confirm payments/);
});

test('a list that could not be read on one screen is not called empty on the next', async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  bank.lack('getUnconfirmedPayments', 'getUnconfirmedPayments');
  await navigate('paymentsTab');
  await see('Waiting for your confirmation: A problem occurred!');
  // Keeps the next answer from coming, so the second screen has only what the failed read left
  // behind and must not take that for an empty list.
  bank.hold('getUnconfirmedPayments');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await wait(1000);
  await notSee('No pending payments');
});

test('a payment that comes without all or most of its fields does not keep the others from working', async () => {
  const { bank } = await openApp({ as: 'Tiit' });
  // Turns a list [A, B] into [null, odd, A, B], where `odd` has the field names of A with null in
  // all but three of them. The defaults let it work on an empty list too.
  const addOdd = ([known = {}, ...others]: object[]) => {
    const odd = Object.fromEntries(Object.keys(known).map((name) => [name, null]));
    // The action is kept so that the odd payment counts as one that the user may approve and isn't
    // set aside for lack of rights.
    return [null, { ...odd, id: 'odd', clazz: 'RLP', availableActions: ['APPROVE'] }, known, ...others];
  };
  bank.edit('getUnconfirmedPayments', (data) => {
    const { getUnconfirmedPayments: unconfirmed, getFailedOperations } = data;
    unconfirmed.unconfirmedPayments = addOdd(unconfirmed.unconfirmedPayments);
    data.getFailedOperations = addOdd(getFailedOperations);
  });
  await navigate('paymentsTab');
  await press(/^Needs your attention: /);
  await press('Autosalong Lootsi OÜ');
  await see('There was not enough money in the account.');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  // The selection and the confirmation have to work with the odd payment in the same list.
  await press(/^Korteriühistu Posti 11, /);
  await press(/^Confirm selected/);
  await see('Payments confirmed');
});

test('a payment is saved from its result, changed and deleted', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });
  await press('Lasteaed Päikesekiir');
  await type('Amount', '5');
  await press('Pay');
  await press('Confirm');
  await press('Save payment');
  await press('Next');
  // The angle brackets show that a name is displayed as it was typed and not read as markup.
  await type('Name', 'Lunch <b>');
  // The first attempt fails, and the second 'Next' is pressed without typing again, so the sheet
  // has to keep the name.
  bank.refuse('addPredefinedPayment', { once: true });
  await press('Next');
  await see('Technical error');
  await press('Next');
  await see('The payment is saved in the list of saved payments.');
  await see('Lasteaed Päikesekiir - 5,00 EUR');

  await press('Change: Lunch <b>');
  await type('Amount', '6');
  await press('Save');
  await see('Lasteaed Päikesekiir - 6,00 EUR');
  const { customer, accounts } = bank.world.cast.kadri;
  // Looks at the bank's record after the amount was changed. The reference, the description and
  // the payer's account weren't typed here and must have come through both the saving and the
  // change.
  expect(savedPaymentsOf(customer).find(({ name }) => name === 'Lunch <b>')).toMatchObject({
    beneficiaryReference: withReferenceDigit(20417),
    description: 'Kohatasu',
    remitterAccount: { accountNumber: accounts.everyday.iban },
  });

  await press('Delete: Lunch <b>');
  await see('Payment Lunch <b>');
  // 'No' has to leave the payment in place, or the next step would find nothing to delete.
  await press('No');
  await press('Delete: Lunch <b>');
  await press('Yes');
  await notSee('Lunch <b>');
  await see('Joogatund');
});

test('the save sheet opens even if the tab was never opened', async () => {
  await openApp();

  // The app stands at home, so whatever answers this event has to be mounted without the payments
  // tab.
  emit(Events.SAVE_PAYMENT, { ...createEmptyOrder(null), id: '1' });

  await see(/Saving a payment is useful/);
});

test('a saved payment whose account has been closed can be deleted', async () => {
  const { bank } = await openApp({
    route: ['paymentsTab'],
    // Gives each of the saved payments a payer's account that the customer doesn't have, so the
    // deletion can't rely on finding that account.
    prepare: ({ bank }) => {
      for (const saved of savedPaymentsOf(bank.world.cast.kadri.customer))
        saved.remitterAccount.accountNumber = 'EE00CLOSED';
    },
  });
  act(() => emit(Events.MOVE_TO_PREDEFINED_PAYMENTS));
  await press('Delete: Joogatund');
  await press('Yes');
  await notSee('Joogatund');
  // One payment is left, which shows that only the chosen one was deleted although the other has
  // the same closed account.
  expect(savedPaymentsOf(bank.world.cast.kadri.customer)).toHaveLength(1);
});

test.each([
  { does: 'opened and cancelled', steps: ['Cancel', 'Yes', 'Payment deleted'] },
  { does: 'paid', steps: ['Pay now', 'Pay now', 'Payment made'] },
])("of a standing order's two coming payments, the second is $does", async ({ steps: [...steps] }) => {
  const { bank } = await openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
    // Adds a copy of the coming payment, seven days later and for 1717 cents, shown as 17,17. The
    // copy shares the other fields with the first, so a lookup that ignores the date could pick
    // the wrong one.
    prepare: ({ bank }) => {
      const { customer } = bank.world.cast.kadri;
      const [first] = ordersAt(customer, 'awaiting').filter(({ kind }) => kind === 'STANDING_ORDER');
      if (first) ordersOf(customer).push({ ...first, dueAt: first.dueAt + 7 * DAY, cents: 1717 });
    },
  });
  const coming = () =>
    ordersAt(bank.world.cast.kadri.customer, 'awaiting').filter(({ kind }) => kind === 'STANDING_ORDER');
  const before = coming();
  await press(/17,17/);
  await see('17,17');
  // The last entry is the message to wait for, the others are presses: the first case presses
  // 'Cancel' and 'Yes', then looks for 'Payment deleted'. `pop` shortens only the test's own copy
  // of the steps.
  const done = steps.pop() ?? '';
  for (const step of steps) await press(step);
  await see(done);
  // Only the payment of 1717 cents may be gone; the earlier one must be unchanged.
  expect(coming()).toEqual(before.filter(({ cents }) => cents !== 1717));
});

test('a failed payment whose new order has had no answer, or is corrected, is still paid by one order', async () => {
  const { bank } = await openApp({ as: 'Tiit', route: ['paymentsTab'] });
  const { customer } = bank.world.cast.tiit;
  await press('Autosalong Lootsi OÜ');
  await type('Amount', '9');
  // The bank receives the order, but its answer is replaced by the kind of error that `fetch`
  // gives when the connection fails. The app can't tell whether the order exists.
  bank.on('initiatePayment', (request, forward) =>
    forward(request).then(() => Promise.reject(new TypeError())),
  );
  await press('Pay');
  await wait(50_000);
  // One is the payment that was waiting from the start, the other is the new order. Fifty seconds
  // leave time for repeated attempts, and those must not have added a third.
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(2);
  bank.restore();
  await press('Pay');
  await control('Confirm');
  await press('Back');
  await press(/^Autosalong Lootsi OÜ EE/);
  // A corrected account has to go into the order that already exists and not into another one
  // beside it.
  await type('Beneficiary’s account', makeIban('92', 70220185));
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  expect(ordersAt(customer, 'failed')).toEqual([]);
  // The payment that waited from the start is the only one left, so no twin of the paid order
  // remains to be confirmed by mistake.
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);
});
