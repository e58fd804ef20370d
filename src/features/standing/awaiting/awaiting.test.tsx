/*
 * Drives the app against a simulated bank to check how waiting e-bills, pending payments and
 * consolidated payments are shown, paid and cancelled. Tests may change the bank's orders in
 * `prepare` before the app opens, then press through the screens and check the visible texts, the
 * requests sent or the bank's own records. Lost, late and refused answers are staged on `bank`,
 * and `bank.restore()` ends those that would last. Names and amounts come from the bank's shared
 * cast, so a change there can break the expectations here.
 */
import { type Order, ordersAt, ordersOf } from '@bank/features/payments/orders';
import { makeIban } from '@bank/people/iban';
import { DAY } from '@bank/server/values';
import { control, currentRoute, navigate, notSee, openApp, press, see, texts, until, wait } from '@tests/app';
import { openedAs } from '@tests/changes/change';
import { typePayment } from '@tests/changes/payments';
import { leave, walk } from '@tests/changes/steps';
import { onlySeeAccounts } from '@tests/rights';
import { expect, test, vi } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';
import { formatDate } from '@/core/dates';
import { getState } from '@/core/store/store';

/**
 * The options are spread last, so a `route` among them would replace the list of e-bills.
 */
const openBills = (options?: Parameters<typeof openApp>[0]) =>
  openApp({ route: ['SimplifiedBulkView', { status: Status.EBILL }], ...options });

/**
 * Looks through all the customers that the person has a role for, each one's awaiting orders
 * before its failed ones, and opens the first to this beneficiary. The app starts on its usual
 * screen and only then navigates, so `options` can still choose the person or prepare the bank.
 */
const openAutomated = async (beneficiary: string, options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp(options);
  const orders = app.person.roles.flatMap(({ customer }) => [
    ...ordersAt(customer, 'awaiting'),
    ...ordersAt(customer, 'failed'),
  ]);
  const order = orders.find(({ beneficiaryName }) => beneficiaryName === beneficiary);
  await navigate('AutomatedPaymentDetails', { id: order ? openedAs(order) : '' });
  return app;
};

/** The next payment of Kadri's standing order. */
const findComing = (customer: Parameters<typeof ordersAt>[0]) => {
  // Takes the first match and throws if there is none, so that a change in the cast fails with a
  // clear reason instead of a puzzling one later.
  const coming = ordersAt(customer, 'awaiting').find(
    ({ beneficiaryName }) => beneficiaryName === 'Muusikakool Noot',
  );
  if (!coming) throw new Error('Kadri has no such standing order');
  return coming;
};

test('pending payments of both kinds are listed by their day', async () => {
  await openApp({ route: ['SimplifiedBulkView', { status: Status.AUTOMATED }] });
  await see('Total 90,00 EUR');
  const names = ['Muusikakool Noot', 'Triinu Ojaveer', 'Loomade Varjupaik MTÜ'];
  // `filter` keeps the order on the screen, so this equality checks the sequence as well as that
  // each name stands there exactly once.
  expect(texts().filter((text) => names.includes(text))).toEqual(names);
});

test('payments in several currencies have no total', async () => {
  await openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
    prepare: ({ bank }) => {
      const [first] = ordersAt(bank.world.cast.kadri.customer, 'awaiting').filter(
        ({ kind }) => kind === 'RLP',
      );
      // If no order matched, nothing would change, and the wait for "USD" below would fail. One
      // order in another currency among those in euros is enough to remove the total.
      Object.assign(first ?? {}, { currency: 'USD' });
    },
  });
  await see('USD');
  await notSee(/^Total/);
});

test('a waiting e-bill is viewed and paid', async () => {
  const { bank } = await openBills();
  // The spy keeps a real window from opening and records the address that the app would have
  // opened.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await press('Kihelkonna Vesi OÜ');
  await see('Customer number');
  await press('View invoice');
  await until(() => expect(open).toHaveBeenCalledOnce());
  expect(open.mock.calls[0]?.[0]).toMatch(/\/e-bills\/.{40}/);

  // The first press enters the payment and the second confirms it. The booking is in cents and
  // negative because the money leaves: 21,40 EUR is -2140.
  await press('Pay');
  await press('Pay now');
  await until(() => expect(bank.world.cast.kadri.accounts.everyday.bookings.at(-1)?.cents).toBe(-2140));
  await navigate('SimplifiedBulkView', { status: Status.EBILL });
  await see('Haljas Jäätmevedu OÜ');
  await notSee('21,40');
});

test.each([
  ['2026-03-19', true],
  ['2026-03-20', false],
])('on 2026-03-20, an e-invoice that is due on %s is marked as overdue: %s', async (valueDate, isOverdue) => {
  await openBills({
    prepare: ({ bank }) =>
      bank.edit('getUnconfirmedPayments', ({ getAwaitingOperationsV2: { payments } }) => {
        // All the payments get the same day, so the test doesn't depend on which of them is
        // opened.
        for (const payment of payments) payment.valueDate = valueDate;
        return undefined;
      }),
  });
  await press('Kihelkonna Vesi OÜ');
  await see('Customer number');
  // Comparing two colours spares the test from naming one of the palette. The total is never
  // marked, so a due date in another colour than the total counts as marked.
  const colorOf = async (text: string) => getComputedStyle(await see(text)).color;
  expect((await colorOf(formatDate(valueDate))) !== (await colorOf('21,40 EUR'))).toBe(isOverdue);
});

test('an e-invoice doesn’t claim to wait for the user while the bank can’t say whether it is paid automatically', async () => {
  // With `isAutomatic` lacking, neither the text for automatic payment nor its opposite may
  // appear; the pattern below matches both.
  await openBills({ prepare: ({ bank }) => bank.lack('getUnconfirmedPayments', 'isAutomatic') });
  await press('Kihelkonna Vesi OÜ');
  await see('Customer number');
  await notSee(/paid automatically/, { within: 0.1 });
});

test('an e-invoice is not paid without the reference number that the bank couldn’t read', async () => {
  const { bank } = await openBills({
    prepare: ({ bank }) => bank.lack('getUnconfirmedPayments', 'beneficiaryReference'),
  });
  await press('Kihelkonna Vesi OÜ');
  await press('Pay');
  await see('Kihelkonna Vesi OÜ: A problem occurred!');
  bank.restore();
  // This press brings the regained reference number onto the screen, and only the next one goes on
  // to the confirmation, so the user can see the number first.
  await press('Pay');
  await see('4088167');
  await press('Pay');
  await control('Pay now');
  // `toMatchObject` also compares the length of an array, so this proves that the failed attempt
  // sent no payment.
  expect(bank.sent('initiatePayment')).toMatchObject([{ payment: { beneficiaryReference: '4088167' } }]);
});

test.each([
  ['Haljas Jäätmevedu OÜ', -864, 'E-invoice paid'],
  ['Loomade Varjupaik MTÜ', -1000, 'Payment made'],
])('a payment to %s that is due later is made today, as its confirmation says', async (name, cents, done) => {
  const { bank } = await openAutomated(name);
  await press('Pay now');
  // Both screens have a "Pay now" button. Waiting for the route makes sure that the second press
  // meets the one that confirms, not the one that has just been pressed.
  await until(() => expect(currentRoute()?.name).toBe('PaymentConfirmation'));
  await see('20.03.2026');
  await press('Pay now');
  await see(done);
  expect(bank.world.cast.kadri.accounts.everyday.bookings.at(-1)?.cents).toBe(cents);
});

test.each([
  ['Loomade Varjupaik MTÜ', /The standing order stays in force/],
  ['Valgusvood Energia AS', /the next e-invoice will still be sent/],
])('whoever cancels a coming payment to %s reads first what stays in force', async (name, consequence) => {
  await openAutomated(name);
  await press('Cancel');
  await see(consequence);
});

/**
 * Opens Anu's payments that wait for confirmation, after moving each consolidated order to
 * `dueAt`. The caller's `prepare` runs after that, once for each such order. `Date.parse` takes a
 * time without a zone as local time, and noon keeps it well away from a change of day.
 */
const openWages = (dueAt: string, prepare = (_wages: Order) => {}) =>
  openApp({
    as: 'Anu',
    route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }],
    prepare: ({ person }) => {
      for (const { customer } of person.roles)
        for (const wages of ordersOf(customer).filter(({ kind }) => kind === 'JOINT')) {
          wages.dueAt = Date.parse(dueAt);
          prepare(wages);
        }
    },
  });

/**
 * Confirms everything in the consolidated group and ends on the payments tab, where both callers
 * continue.
 */
const confirmWages = async () => {
  await press('Consolidated payments');
  await press('Select all');
  await press(/Confirm selected/);
  await press('Close');
  await navigate('paymentsTab');
};

test('a consolidated payment for a later day stands among the pending ones, shows its parts, and can be cancelled', async () => {
  await openWages('2026-03-23T12:00:00');
  await confirmWages();
  await see('Pending payments');
  await press(/^Consolidated payments payment date 23.03.2026/);
  for (const text of ['23.03.2026', 'Mart Ilves', 'Piret Oja', 'Joonas Pärn', 'Total 4 139,50 EUR'])
    await see(text);
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  // Nothing else is pending here, so the whole section has to go together with the cancelled
  // payment.
  await notSee('Pending payments');
});

test.each([
  { earlier: 'nothing else has been entered', isTyped: false },
  { earlier: 'an equal payment was typed without an answer', isTyped: true },
])('of a refused consolidated payment, each part can be paid again where $earlier', async ({ isTyped }) => {
  // The first part gets the description that lets a typed payment equal it. The second is
  // addressed to the paying account itself, and it is this part, to Piret Oja, that the failure
  // message names further down.
  const app = await openWages('2026-03-20T12:00:00', ({ items, account }) => {
    if (items[0]) items[0].description = 'Vesi';
    if (items[1]) items[1].beneficiaryIban = account.iban;
  });
  const { bank, person } = app;
  await confirmWages();
  if (isTyped) {
    // With `afterEffect`, the bank enters the typed payment and only the answer is lost. An equal
    // order then exists, and paying the part must not be mixed up with it.
    bank.lose('initiatePayment', { afterEffect: true });
    await walk(app, typePayment('Mart Ilves', makeIban('91', 47_000_011), '1640'));
    await wait(50_000);
    bank.restore();
    await leave();
    await press('Payments');
  }
  // An earlier consolidated payment has failed as well.
  for (const { customer } of person.roles)
    for (const wages of ordersAt(customer, 'failed').filter(({ kind }) => kind === 'JOINT')) {
      // Only the parts from the third on are copied, at 1,00 EUR each, and the copy is put first
      // in the list. If the app took the parts of just any failed payment, Mart Ilves would be
      // missing below.
      const items = wages.items.slice(2).map((item) => ({ ...item, id: 'earlier part', cents: 100 }));
      ordersOf(customer).unshift({ ...wages, id: 'earlier', dueAt: wages.dueAt - DAY, items });
    }
  await press(/^Consolidated payments Töötasud 4 139,50/);
  await see(/^Piret Oja: /);
  await press(/^MI Mart Ilves/);
  await press('Pay');
  await press('Confirm');
  await see('Payment confirmed!');
  // One confirmation is expected, for the 1640,00 of Mart Ilves alone. The row pressed next shows
  // what remains: 4 139,50 - 1 640,00 = 2 499,50.
  expect(bank.sent('confirmPayment')).toMatchObject([{ payment: { amount: { value: '1640.00' } } }]);
  await press('Close');
  await press(/^Consolidated payments Töötasud 2 499,50/);
  await see('Piret Oja');
  await notSee('Mart Ilves');
});

test('an e-bill marked as already paid leaves the lists, and prefills no form', async () => {
  await openBills();
  await press('Spordiklubi Sirge Selg');
  await see('Pending, not paid automatically');
  // The row for the document is left out for this bill because of its provider, not because
  // something is still loading: the status above is already on the screen.
  await notSee('View invoice');
  await press('Invoice already paid');
  await press('Yes');
  await see('E-invoice deleted');
  // The pattern accepts the count on either side of the label, so it doesn't depend on the order
  // in which the two are read out.
  await control(/E-invoices.*3|3.*E-invoices/);
  // Cancelling must not leave the bill behind in the store as a payment order, from which a form
  // could be filled.
  expect(getState().selectedPayment.paymentOrder).toBeNull();
});

test.each([
  { kind: 'an e-bill', name: 'Haljas Jäätmevedu OÜ', left: /E-invoices.*4/ },
  { kind: 'a standing order', name: 'Loomade Varjupaik MTÜ', left: /Pending payments.*3/ },
])('$kind stays when the payment that was entered for it is cancelled', async ({ name, left }) => {
  await openAutomated(name);
  await press('Pay now');
  await until(() => expect(currentRoute()?.name).toBe('PaymentConfirmation'));
  // Leaving the confirmation without confirming keeps the entered payment. It is then cancelled
  // from its own row on the tab, and the count in `left` shows that the bill or standing order
  // behind it is still there.
  await navigate('paymentsTab');
  await press(new RegExp(`${name}.*Payment date`));
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  await control(left);
  await notSee('Waiting for your confirmation');
});

test('whoever goes back from the confirmation reads once that the entered payment stays', async () => {
  const { person } = await openAutomated('Haljas Jäätmevedu OÜ');
  await press('Pay now');
  await see('Entered by');
  await press('Back');
  await see(/^The payment that you have entered stays on the Payments page/);
  await press('Close');
  await press('Pay now');
  await see('Entered by');
  // Pressing "Pay now" again has to lead back to the order that was entered before. A second
  // unconfirmed one would make the length 2.
  expect(person.roles.flatMap(({ customer }) => ordersAt(customer, 'unconfirmed'))).toHaveLength(1);
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  // The note came once, on going back, and must not come again after the entered payment has been
  // cancelled.
  await notSee(/^The payment that you have entered/);
});

test.each(['Haljas Jäätmevedu OÜ', 'Muusikakool Noot'])(
  'a payment for %s that was entered without an answer is found when "Pay now" is pressed again, and can be cancelled',
  async (name) => {
    const { bank } = await openAutomated(name);
    // The bank enters the payment but its answer never arrives, so the app can't know from this
    // request that the order exists.
    bank.lose('initiatePayment', { afterEffect: true });
    await press('Pay now');
    await wait(50_000);
    bank.restore();
    // The entered order has to be found: some banks refuse a second one for the same payment.
    bank.refuse('initiatePayment');
    await press('Pay now');
    await see('Entered by');
    await press('Cancel');
    await press('Yes');
    await see('Payment cancelled');
  },
);

test.each([
  { what: "a standing order's payment", hasStatus: true },
  { what: "a standing order's payment without a status", hasStatus: false },
])('$what is not taken for an equal typed one when both lack an answer', async ({ hasStatus }) => {
  const app = await openApp();
  const { customer } = app.bank.world.cast.kadri;
  const coming = findComing(customer);
  // With the same description, account and amount of 35 EUR as the typed payment, the coming one
  // can't be told from it by these values. The app has to use something else to pay the right one.
  coming.description = 'Vesi';
  app.bank.lose('initiatePayment', { afterEffect: true });
  await walk(app, typePayment('Muusikakool Noot', coming.beneficiaryIban, '35'));
  await wait(50_000);
  await leave();
  // The edit is made again after `restore()` further down, since that call ends the staged
  // changes, this one included.
  const hideStatus = () =>
    app.bank.edit('getUnconfirmedPayments', ({ getAwaitingOperationsV2: { payments } }) => {
      for (const payment of payments) payment.status = null;
    });
  if (!hasStatus) hideStatus();
  await navigate('AutomatedPaymentDetails', { id: openedAs(coming) });
  await press('Pay now');
  await wait(50_000);
  app.bank.restore();
  if (!hasStatus) hideStatus();
  // The first press enters the payment and the second confirms it.
  for (const _ of ['entered', 'confirmed']) await press('Pay now');
  await see('Payment made');
  // If it still waited, it would be made again on its day.
  expect(ordersAt(customer, 'awaiting')).not.toContain(coming);
});

test("of a standing order's two equal coming payments, the pressed one is paid, also when its answer got lost", async () => {
  const app = await openApp();
  const { customer } = app.bank.world.cast.kadri;
  const first = findComing(customer);
  // The copy differs from the first payment only in its day, 30 days later, so the day is all that
  // can tell them apart.
  const second = { ...first, dueAt: first.dueAt + 30 * DAY };
  ordersOf(customer).push(second);
  app.bank.lose('initiatePayment');
  await navigate('AutomatedPaymentDetails', { id: openedAs(first) });
  await press('Pay now');
  await wait(50_000);
  app.bank.restore();
  await leave();
  await navigate('AutomatedPaymentDetails', { id: openedAs(second) });
  await press('Pay now');
  // The second payment is entered but left unconfirmed. When the first is opened again, the app
  // must not take this waiting order for the one whose answer it lacks.
  await press('Add as pending');
  await navigate('AutomatedPaymentDetails', { id: openedAs(first) });
  for (const _ of ['entered', 'confirmed']) await press('Pay now');
  await see('Payment made');
  // `toContain` compares objects by identity, so it is `first` itself that must have left the
  // list; its equal copy wouldn't satisfy or spoil the check.
  expect(ordersAt(customer, 'awaiting')).not.toContain(first);
});

test('where nothing is pending, the list says so, also while the bank can’t read the failed payments', async () => {
  await openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
    prepare: ({ bank }) =>
      bank.edit('getUnconfirmedPayments', (data) => {
        data.getAwaitingOperationsV2.payments = [];
        data.getFailedOperations = null;
        // The field is null and an error names its path, which is how GraphQL reports a field that
        // couldn't be read while the rest of the answer stays valid. The empty list of waiting
        // payments can therefore still be believed.
        return [{ message: '', path: ['getFailedOperations'] }];
      }),
  });
  await see('You have no pending payments.');
});

test('a payment entered for an e-invoice can be changed, but not put off: the bank would refuse another day', async () => {
  await openAutomated('Haljas Jäätmevedu OÜ');
  await press('Pay now');
  await until(() => expect(currentRoute()?.name).toBe('PaymentConfirmation'));
  await navigate('paymentsTab');
  await press(/^HJ Haljas Jäätmevedu OÜ.*Payment date/);
  await press('Change');
  await press('More choices');
  // Seeing another field first proves that the further choices are open. Otherwise the date could
  // be missing simply because they were still folded away.
  await see('Payment number');
  await notSee('Payment date');
});

test('without a document number the bill shows an error, and can be paid after a retry', async () => {
  // `once` limits the refusal to the first request, so that "Try again" gets a number and enables
  // the pay button.
  await openBills({ prepare: ({ bank }) => bank.refuse('getDocumentNumberForPayment', { once: true }) });
  await press('Kihelkonna Vesi OÜ');
  await control('Try again');
  expect(await control('Pay')).toBeDisabled();
  await press('Try again');
  await press('Pay');
  await see('Pay now');
});

test('a pending payment is cancelled from the full list, and the tab updates', async () => {
  await openApp({ route: ['paymentsTab'] });
  await press(/Pending payments.*See all/);
  await see('Total 90,00 EUR');
  await press('Triinu Ojaveer');
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  // The cancelled payment was 45,00 EUR, so 90,00 - 45,00 leaves 45,00. The total has to follow
  // the list without the screen being opened anew.
  await see('Total 45,00 EUR');
  await notSee('Triinu Ojaveer');
  await press('Back');
  await control(/Pending payments.*2|2.*Pending payments/);
});

test('an automated payment shows its failure', async () => {
  await openAutomated('Autosalong Lootsi OÜ', {
    as: 'Tiit',
    prepare: ({ bank }) => {
      // Tiit's failed orders are turned into payments of a standing order before the app opens, so
      // that the failure is checked on a payment of that kind.
      for (const failed of ordersAt(bank.world.cast.tiit.customer, 'failed')) failed.kind = 'STANDING_ORDER';
    },
  });
  await press('Payment failed');
  await see(/We tried to pay the e-invoice/);
});

test("a standing order's coming payment is paid now from its row", async () => {
  await openApp({ route: ['SimplifiedBulkView', { status: Status.AUTOMATED }] });
  await press('Loomade Varjupaik MTÜ');
  await press('Pay now');
  // This leaves the confirmation with the payment entered but unconfirmed. The next "Pay now" is
  // reached through the row of that entered payment.
  await press('Add as pending');
  await press(/^LM Loomade Varjupaik MTÜ.*Payment date/);
  await press('Pay now');
  await see('Payment made');
});

/** Opens the pending payments, two of which are of one standing order. */
const openComing = () =>
  openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
    prepare: ({ bank: { world } }) => {
      const { customer } = world.cast.kadri;
      const next = findComing(customer);
      // The copy falls 30 days later and has an amount of its own, 47,11 EUR, so that a test can
      // pick its row by text.
      ordersOf(customer).push({ ...next, dueAt: next.dueAt + 30 * DAY, cents: 47_11 });
    },
  });

test("of a standing order's two coming payments, the pressed one is paid", async () => {
  const { bank } = await openComing();
  await press(/Muusikakool Noot.*47,11/);
  await press('Pay now');
  await press('Pay now');
  await see('Payment made');
  // The amount in the booking shows which of the two was paid, since the beneficiary is the same
  // for both.
  expect(bank.world.cast.kadri.accounts.everyday.bookings.at(-1)?.cents).toBe(-47_11);
});

test("a standing order's two coming payments are both cancelled, also while the first has no answer", async () => {
  const { bank } = await openComing();
  // The delay of 30,000 is longer than the 20,000 waited in each round, so the second cancellation
  // starts while the first still has no answer. The delay applies once, so the second is answered
  // without it.
  bank.delay('setStandingOrderPaymentHidden', 30_000, { once: true });
  for (const row of [/Muusikakool Noot.*47,11/, /Muusikakool Noot/]) {
    await navigate('SimplifiedBulkView', { status: Status.AUTOMATED });
    await press(row);
    await press('Cancel');
    await press('Yes');
    await wait(20_000);
    await leave();
  }
  // Gives the delayed answer ample time before the bank's list is read: 60,000 have been waited in
  // all, against a delay of 30,000.
  await wait(20_000);
  const left = ordersAt(bank.world.cast.kadri.customer, 'awaiting').map(
    ({ beneficiaryName }) => beneficiaryName,
  );
  expect(left).not.toContain('Muusikakool Noot');
});

test("what another phone has made of a standing order's payment is shown before it is paid", async () => {
  const { bank } = await openAutomated('Muusikakool Noot');
  // Waiting for the button makes sure that the app has loaded the old amount. Were the order
  // changed earlier, the app would read 50,00 from the start and have no difference to report.
  await control('Pay now');
  const payment = ordersAt(bank.world.cast.kadri.customer, 'awaiting').find(
    ({ beneficiaryName }) => beneficiaryName === 'Muusikakool Noot',
  );
  Object.assign(payment ?? {}, { cents: 5000 });

  await press('Pay now');
  await see('The payment has been changed in the meantime. Check it before you confirm.');
  await see('50,00');
  // No payment may be entered before the user has seen the new amount, so the press that finds the
  // change must send nothing.
  expect(bank.sent('initiatePayment')).toEqual([]);
});

test('a payment that the bank can’t read just before it is paid is not said to have been made', async () => {
  const { bank } = await openAutomated('Muusikakool Noot');
  await control('Pay now');
  bank.edit('getUnconfirmedPayments', (data) => {
    const { payments } = data.getAwaitingOperationsV2;
    // The payment is replaced by null, not removed, and the error below points into the list. The
    // app must tell a payment that couldn't be read from one that is gone, because only the latter
    // may be reported as made or cancelled.
    payments.splice(
      payments.findIndex(({ beneficiaryName }: Order) => beneficiaryName === 'Muusikakool Noot'),
      1,
      null,
    );
    const errors = [{ message: 'Closed', path: ['getAwaitingOperationsV2', 'payments', 0, 'id'] }];
    return errors;
  });
  await press('Pay now');
  await see('Muusikakool Noot: A problem occurred!');
  await notSee(/made or cancelled/);
});

test("whoever only sees an account isn't told to save a standing order's payment", async () => {
  await openApp({
    route: ['SimplifiedBulkView', { status: Status.AUTOMATED }],
    prepare: onlySeeAccounts,
  });
  await press('Loomade Varjupaik MTÜ');
  // The payment's description shows that the details are on the screen, so the absence checked
  // next isn't merely that of a page still loading.
  await see('Püsiannetus');
  await notSee(/save the payment/);
});

test('a refused cancel of an automated payment is shown, and can be tried again', async () => {
  const { bank } = await openAutomated('Loomade Varjupaik MTÜ');
  bank.refuse('setStandingOrderPaymentHidden', { once: true });
  // The first round meets the single refusal and must leave the button usable. The second
  // succeeds, and only then does the app go to the payments tab.
  for (const result of ['Technical error', 'Payment deleted']) {
    await press('Cancel');
    await press('Yes');
    await see(result);
  }
  expect(currentRoute()?.name).toBe('paymentsTab');
});

test('any other payment goes to its confirmation as it is', async () => {
  const { bank } = await openAutomated('Triinu Ojaveer');
  await press('Confirm');
  await until(() => expect(currentRoute()?.name).toBe('PaymentConfirmation'));
  await see('Triinu Ojaveer');
  // The order already exists at the bank, so going to its confirmation must not enter it a second
  // time.
  expect(bank.sent('initiatePayment')).toHaveLength(0);
});

test.each([
  ['SimplifiedBulkView', 'paymentsTab'],
  ['EBillPaymentDetails', 'paymentsTab'],
  ['AutomatedPaymentDetails', 'paymentsTab'],
  ['EBillAgreementDetails', 'paymentsTab'],
  ['RecurringPaymentAgreementDetails', 'paymentsTab'],
  ['EBillContract', 'EBillProviderSearch'],
] as const)('%s without its record opens %s', async (name, start) => {
  // The route is opened with a name and no parameters, which is the case that each of these
  // screens answers with a redirect.
  await openApp({ route: [name] });
  await until(() => expect(currentRoute()?.name).toBe(start));
});
