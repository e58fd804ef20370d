/*
 * Tests the bulk screen inside the running app, against a bank whose orders and answers each test
 * can alter. Most tests open the screen as one of the bank's people, press what is visible, and
 * then check the texts, the requests sent or the orders left at the bank. Delays and faults have
 * to be set before the press that sends the request they are meant for, so the order of the steps
 * matters. Two tables skip the screen and call the rules for the button label and the summary
 * directly.
 */
import { type Order, ordersAt, ordersOf, removeOrder } from '@bank/features/payments/orders';
import { balanceOf } from '@bank/people/bookings';
import { makeIban } from '@bank/people/iban';
import { DAY } from '@bank/server/values';
import {
  control,
  currentRoute,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  see,
  settled,
  texts,
  until,
  wait,
} from '@tests/app';
import type { App } from '@tests/changes/change';
import { leave, walk } from '@tests/changes/steps';
import { expect, test } from 'vitest';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { Status } from '@/banking/payments/paymentLists';
import { switchCustomer } from '@/features/profiles/switchCustomer';
import { t } from '@/i18n/i18n';
import { getConfirmButtonLabel, summaryOf } from './bulkRules';

/**
 * Waits for a payee before returning, so the list has been loaded and whatever a test sets on the
 * bank afterwards meets the requests of its own steps.
 */
const openBulk = async () => {
  const app = await openApp({
    as: 'Anu',
    route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }],
  });
  await see('Saeveski Laud AS');
  return app;
};

// 10.50 and 2.00 in one currency give 12,50 on the button. The pattern `^\D+$` allows no digit at
// all, which is how a label without a sum is recognised.
test.each([
  { amounts: ['10.50 EUR', '2.00 EUR'], label: /12,50\sEUR/ },
  // There is no sum of two currencies.
  { amounts: ['10.50 EUR', '2.00 USD'], label: /^\D+$/ },
  { amounts: [], label: /^\D+$/ },
])('the button for $amounts', ({ amounts, label }) => {
  const selection = amounts.map((text) => {
    // The defaults are there for the type checker; each text in the table has both a value and a
    // currency.
    const [value = '', currency = ''] = text.split(' ');
    return { ...createEmptyOrder(null), id: text, amount: { value, currency } };
  });
  expect(getConfirmButtonLabel(selection, t)).toMatch(label);
});

test('whoever signs second sees which payments have the first signature, and so are paid by theirs', async () => {
  await openApp({
    as: 'Anu',
    route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }],
    // Takes the signatures off one payee's orders, so that the list holds a payment with a first
    // signature beside one without.
    prepare: ({ person }) => {
      for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer)))
        if (order.beneficiaryName === 'Pilveruum OÜ') order.signers = [];
    },
  });
  await control(/^Saeveski Laud AS .*Waiting for second confirmation/);
  // The lookahead fails if the words occur anywhere after the name, so this finds the row only
  // when it lacks them.
  await control(/^Pilveruum OÜ (?!.*second confirmation)/);
});

test('a failed payment that carries a signature does not wait for a second one', async () => {
  await openApp({
    as: 'Tiit',
    route: ['PaymentsBulkConfirmation', { status: Status.OPERATION_REVOKED }],
    prepare: ({ bank: { world }, person }) => {
      // Gives every failed order a signature, the very thing that would make a waiting payment ask
      // for a second one.
      for (const order of ordersAt(world.cast.tiit.customer, 'failed')) order.signers = [person];
    },
  });
  // Seeing the payee first proves that the list is there; on a screen still loading, the next
  // check would pass for nothing.
  await see('Autosalong Lootsi OÜ');
  await notSee(/second confirmation/);
});

test('a filtered bulk is signed once and partly fails', async () => {
  const { bank } = await openBulk();
  await press('All accounts');
  await press(/10412004/);
  await notSee('Saeveski Laud AS');
  // The account holds two payments: 2 400,00 and 89,00 make 2 489,00. The same sum on the confirm
  // button shows that selecting all took just the filtered ones.
  await see(/^Total 2\s489,00\sEUR$/);
  await press('Select all');
  await press(/Confirm selected 2\s489,00\sEUR/);
  await see('1 out of 2 payments were successfully made.');
  await see(/^Tööpingid OÜ, 2\s400,00\sEUR: There is not enough money/);
  await see(/^Pilveruum OÜ, 89,00\sEUR: Payment made$/);
  // The expected array has one element, so a second signing request would fail the test as well as
  // a wrong pair of ids.
  expect(bank.sent('signPayments')).toMatchObject([{ id: ['8820003', '8820004'] }]);
  await press('Close');
  await see('Saeveski Laud AS');
  await notSee('Pilveruum OÜ');
});

test('the sum to sign includes the charge of an urgent payment, which its row names', async () => {
  const { person } = await openApp({ as: 'Anu', route: ['paymentsTab'] });
  const urgent = person.roles
    .flatMap(({ customer }) => ordersAt(customer, 'unconfirmed'))
    .find(({ beneficiaryName }) => beneficiaryName === 'Pilveruum OÜ');
  if (!urgent) throw new Error('Nothing waits to be paid to Pilveruum');
  // The fee is in cents, so 1200 is 12,00. With the 89,00 of the payment the button must say
  // 101,00. It is set before the bulk screen opens, so the list is loaded with it.
  Object.assign(urgent, { isUrgent: true, fee: 1200 });
  const before = balanceOf(urgent.account).balance;

  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await press(/^Pilveruum OÜ, /);
  await see(/^Charges 12,00\sEUR$/);
  await press(/^Confirm selected 101,00\sEUR$/);
  await see('Payments confirmed');
  // The balance is in cents too, and it must fall by payment and charge together.
  expect(before - balanceOf(urgent.account).balance).toBe(101_00);
});

test('sorting keeps the selection, and a payment that leaves the list leaves the selection', async () => {
  const { bank } = await openBulk();
  await press('Select all');
  // Returns the payees in the order shown. Every payee here ends in AS or OÜ, which separates the
  // names from the other texts on the screen, and the wait lets the sorted list settle first.
  const sort = async (choice: string) => {
    await press('Sorting');
    await press(choice);
    await press('Sort');
    await wait(1000);
    return texts().filter((text) => /(AS|OÜ)$/.test(text));
  };
  const byDescription = ['Lakk ja Liim OÜ', 'Tööpingid OÜ', 'Saeveski Laud AS', 'Pilveruum OÜ'];
  expect(await sort('By description')).toEqual(byDescription);
  // `toSorted` returns a new array and leaves the expected order by description as it was.
  expect(await sort('By beneficiary')).toEqual(byDescription.toSorted());
  expect((await sort('By amount'))[0]).toBe('Tööpingid OÜ');
  // Opens a single payment by its description and cancels it there, outside the bulk actions,
  // while it is still selected in the list.
  await press('Höövelpingi ettemaks');
  await press('Cancel');
  await press('Yes');
  await wait(1000);
  // The 2 400,00 payment is gone: 1 280,40 and 89,00 leave 214,90 for the third one. Nothing was
  // selected anew, so the sum also shows that the selection survived the three sortings.
  await press(/Confirm selected 1\s584,30\sEUR/);
  await see('Payments confirmed');
  expect(bank.sent('signPayments')).toMatchObject([{ id: ['8820001', '8820002', '8820003'] }]);
});

test('the selection stays when the open tab or the chosen account is pressed again, and goes with them', async () => {
  await openBulk();
  await press(/^Saeveski Laud AS, /);
  // This tab is open already, and so is the account choice made below; neither press may cost the
  // selection.
  await press('Ordinary payments');
  await control(/^Confirm selected 1\s280,40/);
  await press('All accounts');
  await press('All unconfirmed');
  await control(/^Confirm selected 1\s280,40/);
  await press('Consolidated payments');
  await press('Ordinary payments');
  // Going to the other tab and back is a real change, after which the row is no longer checked.
  expect(await control(/^Saeveski Laud AS, /)).toMatchObject({ checked: false });
});

// The three operations are three moments of one confirmation: the look-up before signing, the
// signing, and the confirming. The user must read the same message whichever of them first meets
// the missing payment.
test.each(['getUnconfirmedPayments', 'signPayments', 'confirmPaymentsWithSignChannel'])(
  'a payment that is cancelled elsewhere before %s is named, and the others can be confirmed',
  async (operation) => {
    const { bank, person } = await openBulk();
    await press('Select all');
    // Removes the order straight from the bank, so the app learns of it only from the bank's
    // answers.
    const cancelElsewhere = () => {
      for (const { customer } of person.roles)
        for (const order of ordersAt(customer, 'unconfirmed'))
          if (order.id === '8820001') removeOrder(customer, order);
    };
    bank.on(
      operation,
      async (request, forward) => {
        // Removed before the request is passed on, so already this answer is given without the
        // payment. The handler works once, which lets the second confirmation run undisturbed.
        cancelElsewhere();
        return forward(request);
      },
      { once: true },
    );
    await press(/^Confirm selected/);
    await see('No longer waiting for a confirmation: Saeveski Laud AS.');
    await press('Close');
    await notSee('Saeveski Laud AS');
    // Pressed without selecting again: the remaining payments have kept their place in the
    // selection.
    await press(/^Confirm selected/);
    await see(/payments were successfully made/);
  },
);

// The bank may list every payment in its answer or only the one that failed. Both must read the
// same, so a payment it doesn't name counts as cancelled.
test.each([
  { bank: 'names both', named: [{ id: '8820001', status: 'OK', errorText: null }] },
  { bank: 'names no other', named: [] },
])(
  'of two cancelled payments, the one that stays is named with its amount and the reason: the bank $bank',
  async ({ named }) => {
    const { bank } = await openBulk();
    // With nothing selected the press only brings up the hint, which goes away as soon as payments
    // are chosen.
    await press('Cancel selected');
    await see('Select the payments first.');
    await press(/^Saeveski Laud AS, /);
    await press(/^Lakk ja Liim OÜ, /);
    await notSee('Select the payments first.');
    // Replaces the answer before the second press, the one that really sends the cancellation.
    bank.answer('deletePayments', {
      deletePayments: [...named, { id: '8820002', status: 'ERROR', errorText: 'It is being paid.' }],
    });
    await press('Cancel selected');
    await see('Do you want to cancel payments?');
    await see(/^Saeveski Laud AS, 1.280,40.EUR\sLakk ja Liim OÜ, .+.EUR$/);
    await press('Yes');

    await see('Payments cancelled: 1 of 2.');
    await see(/^Lakk ja Liim OÜ, .+ EUR: It is being paid\.$/);
    await see(/^Saeveski Laud AS, .+ EUR: Payment cancelled$/);
  },
);

test('a card payment that arrives while the last payments are cancelled stays in front', async () => {
  const { bank, event } = await openApp({
    as: 'Tiit',
    route: ['PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }],
  });
  // The five seconds leave room for the card payment to arrive while the cancellation is under
  // way.
  bank.delay('deletePayments', 5000);
  await press('Select all');
  await press('Cancel selected');
  await press('Yes');
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  // Outlasts the delay, so the list has been emptied by now. That would normally lead to the
  // payments tab, which must not push the card payment aside.
  await wait(8000);
  expect(currentRoute()?.name).toBe('MasterCardPaymentView');
});

test('consolidated payments open, and the emptied group returns to the payments tab', async () => {
  await openBulk();
  await press('Select all');
  await press('Cancel selected');
  await press('Yes');
  await see('Payments cancelled');
  // With the last ordinary payment cancelled the screen turns to the consolidated ones by itself:
  // the next step presses a payment there without opening the tab.
  expect(await control('Ordinary payments')).toMatchObject({ disabled: true });
  await press('Töötasud');
  await see('Piret Oja');
  await see(makeIban('91', 47_000_012));
  await press('Select all');
  await press(/Confirm selected/);
  await see('Payments confirmed');
  // Confirming the last consolidated payment empties this tab too, and only now does the screen
  // leave.
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
});

test.each([
  { as: 'Anu', profile: undefined, waitsFor: 'your' },
  { as: 'Peeter', profile: 'Kase Mööbel OÜ', waitsFor: "other person's" },
])(
  'a consolidated payment that awaits $waitsFor confirmation is on the payments tab, and opens its own list',
  async ({ as, profile, waitsFor }) => {
    await openApp({
      as,
      profile,
      route: ['paymentsTab'],
      // A due time of zero makes the consolidated payments long overdue for either person.
      prepare: ({ person }) => {
        for (const { customer } of person.roles)
          for (const order of ordersOf(customer)) if (order.kind === 'JOINT') order.dueAt = 0;
      },
    });
    await see(`Waiting for ${waitsFor} confirmation`);
    await press(/^Consolidated payments/);
    // The row on the payments tab has to open the screen with the consolidated tab already chosen,
    // as nothing here presses it.
    expect(await control('Consolidated payments')).toMatchObject({ checked: true });
    await see('Töötasud');
  },
);

/**
 * Four shapes of the status answer that name no outcome for the selected payment. This one never
 * finishes.
 */
const running = { getConfirmPaymentsStatus: { inProgress: true, isDone: false, payments: null } };
/**
 * Finished, but about a payment with another id than the selected one, so it says nothing about
 * that one and must not pass for a success.
 */
const anotherPhones = {
  getConfirmPaymentsStatus: {
    inProgress: false,
    isDone: true,
    payments: [{ id: '1', status: 'OK', errorText: null }],
  },
};
/**
 * Neither running nor done. Unlike a confirmation still in progress, this counts as failed and not
 * as doubtful.
 */
const notDone = { getConfirmPaymentsStatus: { inProgress: false, isDone: false, payments: null } };

// Keeps failure and doubt apart: a refusal or "not done" is told as a failure, while a missing,
// foreign or never finished answer is told as not found out.
test.each([
  [
    'confirmPaymentsWithSignChannel',
    { confirmPaymentsWithSignChannel: false },
    'Payment confirmation failed',
  ],
  ['getConfirmPaymentsStatus', notDone, 'Payment confirmation failed'],
  ['getConfirmPaymentsStatus', anotherPhones, /We could not find out/],
  ['getConfirmPaymentsStatus', null, /We could not find out/],
  ['getConfirmPaymentsStatus', running, /We could not find out/],
] as const)('%s with %j ends in a message', async (operation, data, message) => {
  const { bank } = await openBulk();
  bank.answer(operation, data);
  await press(/^Saeveski Laud AS, /);
  await press(/Confirm selected/);
  // Only the endless confirmation needs this: the app keeps asking for a while before it gives up.
  if (data === running) await wait(240_000);
  await see(message);
  // The screen has to stay usable after each of these endings, so a further payment can be chosen
  // and the button is enabled.
  await press(/^Lakk ja Liim OÜ, /);
  expect(await control(/Confirm selected/)).toMatchObject({ disabled: false });
});

// Delays are in milliseconds, `within` in seconds. In the second case the answer would take 300 s,
// but the notice has to come within 240, so it can only stem from the app ceasing to wait.
test.each([
  { bank: 'says it late', delay: 19_000, notice: /^1 280,40 EUR to Saeveski Laud AS: accepted by the bank/ },
  {
    bank: 'never says it',
    delay: 300_000,
    notice: /^1 280,40 EUR to Saeveski Laud AS: the bank has not said/,
  },
])('whoever leaves a bulk confirmation hears its result later: the bank $bank', async ({ delay, notice }) => {
  const { bank } = await openBulk();
  bank.delay('getConfirmPaymentsStatus', delay);
  await press(/^Saeveski Laud AS, /);
  await press(/^Confirm selected/);
  await see(/^The bank has not answered yet/, { within: 25 });
  await press('Back');
  await see(notice, { within: 240 });
});

// Cancelling and deleting use the same button handler but different operations, and the later
// notice has to name the one that was chosen, together with the payee.
test.each([
  {
    left: 'cancellation',
    as: 'Anu',
    status: Status.WAITING_FOR_CONFIRMATION,
    steps: [/^Saeveski Laud AS, /, 'Cancel selected'],
    operation: 'deletePayments',
    notice: 'Cancellation of the payment to Saeveski Laud AS: done',
  },
  {
    left: 'deletion',
    as: 'Tiit',
    status: Status.OPERATION_REVOKED,
    steps: [/^Autosalong Lootsi OÜ, /, 'Delete selected'],
    operation: 'deleteFailedOperation',
    notice: 'Deletion of the payment to Autosalong Lootsi OÜ: done',
  },
])(
  'whoever leaves the $left of a selected payment hears by that name how it ended',
  async ({ as, status, steps, operation, notice }) => {
    const app = await openApp({ as, route: ['PaymentsBulkConfirmation', { status }] });
    // Answers after 25 s. The note about the missing answer comes within 20, so the user leaves
    // while the outcome is still open.
    app.bank.answerLate(operation, 25_000);
    await walk(app, [...steps, 'Yes']);
    await see(/^The bank has not answered yet/, { within: 20 });
    await press('Back');
    await see(notice, { within: 30 });
  },
);

// Nothing has been signed yet when the user leaves during the look-up, so "not done" is the
// truthful ending, unless a new confirmation of one of the same payments has overtaken it.
test.each([
  { what: 'does nothing else, reads "not done"', asksAgain: false },
  { what: 'confirms some of them anew, does not', asksAgain: true },
])('whoever leaves while selected payments are looked up, and $what', async ({ asksAgain }) => {
  const { bank } = await openBulk();
  // Only the first look-up is slow. The one of the second confirmation gets its answer straight
  // away and so finishes before it.
  bank.answerLate('getUnconfirmedPayments', 25_000, { once: true });
  await press(/^Saeveski Laud AS, /);
  await press(/^Lakk ja Liim OÜ, /);
  await press(/^Confirm selected/);
  await see(/^The bank has not answered yet/, { within: 20 });
  await press('Back');
  if (asksAgain) {
    await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
    // This payment belongs to both selections, which is what links the new confirmation to the
    // abandoned one.
    await press(/^Lakk ja Liim OÜ, /);
    await press(/^Pilveruum OÜ, /);
    await press(/^Confirm selected/);
    await see('Payments confirmed');
    // Goes past the 25 s of the slow look-up, so the abandoned confirmation has had its chance to
    // report.
    await wait(30_000);
    await notSee(/not done/);
  } else await see('Selected payments (2): not done on this phone', { within: 30 });
});

/**
 * Steps for `walk`, which takes functions as well as the buttons to press.
 */
const twoPayments = [
  () => navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION }),
  /^Saeveski Laud AS, /,
  /^Lakk ja Liim OÜ, /,
];

// Crosses one payment or two with two reasons for a look-up: the one before anything is sent, and
// the one that follows a refusal.
test.each([
  { left: 'a payment', reach: [/^SL Saeveski Laud AS/], decide: 'Confirm' },
  { left: 'two payments', reach: twoPayments, decide: /^Confirm selected/ },
  {
    left: 'a refused payment',
    reach: [/^SL Saeveski Laud AS/],
    decide: 'Confirm',
    refused: 'confirmPayment',
  },
  {
    left: 'two refused payments',
    reach: twoPayments,
    decide: /^Confirm selected/,
    refused: 'confirmPaymentsWithSignChannel',
  },
])(
  'whoever leaves during the look-up of $left, and confirms the same with others, does not read "not done"',
  async ({ reach, decide, refused }) => {
    const app = await openApp({ as: 'Anu', route: ['paymentsTab'] });
    await walk(app, reach);
    await wait(1000);
    const delayLookUp = () => app.bank.answerLate('getUnconfirmedPayments', 40_000, { once: true });
    // Slows the look-up only once the refusal is given, so that the earlier look-up stays quick
    // and the one after the refusal is the late one. The refusal is a GraphQL error in an
    // otherwise successful response.
    const refuse = async () => {
      delayLookUp();
      return Response.json({ data: null, errors: [{ message: 'Not today' }] });
    };
    if (refused) app.bank.on(refused, refuse, { once: true });
    else delayLookUp();
    await press(decide);
    await see(/^The bank has not answered yet/, { within: 40 });
    await press('Back');
    await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
    // Confirms the same payments along with another, so the selection differs from the abandoned
    // one and only the shared payments connect the two.
    await walk(app, [/^Saeveski Laud AS, /, /^Lakk ja Liim OÜ, /, /^Pilveruum OÜ, /, /^Confirm selected/]);
    await see('Payments confirmed');
    // Looks every second instead of once at the end, because a notice could come and go in
    // between. `within: 0` keeps each look from waiting on its own.
    for (let second = 0; second < 30; second++) {
      await wait(1000);
      await notSee(/not done/, { within: 0 });
    }
  },
);

/**
 * Switches the customer directly instead of through the menus. The options stand for a screen that
 * stays in front and shows no errors. A name without a role throws, so a changed cast is noticed
 * here and not in a later step.
 */
const goOnTo = (name: string, { person }: App) => {
  const role = person.roles.find(({ customer }) => customer.name === name);
  if (!role) throw new Error(`No role for ${name}`);
  return settled(
    switchCustomer(role.customer.number, { isInFront: () => true, showErrorMessage: () => () => {} }),
  );
};

test('whoever has gone on to another customer hears what has become of their payments', async () => {
  const app = await openBulk();
  // The status answer comes only after the user has left and changed to another customer.
  app.bank.answerLate('getConfirmPaymentsStatus', 20_000);
  for (const button of [/^Lakk ja Liim OÜ, /, /^Pilveruum OÜ, /, /^Confirm selected/]) await press(button);
  await see(/^The bank has not answered yet/, { within: 30 });
  await press('Back');
  await goOnTo('Anu Kask', app);
  // The notice begins with the customer whose payments they were, since another one is open by
  // then.
  await see(/^Kase Mööbel OÜ\sSelected payments \(2\): accepted by the bank$/, { within: 30 });
});

test('two payments that somebody has entered on purpose for one request to pay are confirmed together', async () => {
  // The same request is opened twice through one link, giving two payments alike in payee, amount
  // and description. They must not be taken for one.
  const requestedPayment = JSON.stringify({
    beneficiaryName: 'Marko Kivisild',
    beneficiaryAccount: { accountNumber: makeIban('91', 20417733), currency: 'EUR' },
    amount: { value: '7.50', currency: 'EUR' },
    description: 'Lunch',
  });
  const link = `NewPaymentForm?requestedPayment=${encodeURIComponent(requestedPayment)}`;
  const app = await openApp({ as: 'Rein', link });
  // The "Yes" after the second opening of the link is the user's consent to entering the payment
  // again.
  await walk(app, ['Pay', leave, () => openLink(link), 'Yes', 'Pay', leave]);
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  await press('Select all');
  // Twice 7,50 is 15,00, so both payments count in the sum.
  await press(/^Confirm selected 15,00/);
  await see('Payments confirmed');
});

// The second selection may be smaller than the first or contain a payment that was never in doubt.
// One doubtful payment is enough to make the whole new selection doubtful.
test.each([
  { again: 'one of them', names: [/^Saeveski Laud AS, /], says: /^1 280,40 EUR to Saeveski .*has not said/ },
  {
    again: 'one of them with another',
    names: [/^Saeveski Laud AS, /, /^Pilveruum OÜ, /],
    says: /^Selected payments \(2\): the bank has not said/,
  },
])('whoever pays $again after a lost answer, and leaves, is told of the doubt', async ({ names, says }) => {
  const { bank } = await openBulk();
  // Only the first confirmation is lost; its outcome stays unknown to the app for the rest of the
  // test.
  bank.lose('confirmPaymentsWithSignChannel', { once: true });
  for (const button of [/^Saeveski Laud AS, /, /^Lakk ja Liim OÜ, /, /^Confirm selected/])
    await press(button);
  await see(/^We could not find out/, { within: 80 });
  await press('Back');
  await navigate('PaymentsBulkConfirmation', { status: Status.WAITING_FOR_CONFIRMATION });
  for (const name of names) await press(name);
  await wait(1000);
  // Makes the second attempt hang in its look-up, before it sends anything. Left there, an
  // ordinary attempt would end as "not done", but these payments may have been paid by the first
  // one.
  bank.answerLate('getUnconfirmedPayments', 25_000, { once: true });
  await press(/^Confirm selected/);
  await see(/^The bank has not answered yet/, { within: 20 });
  await press('Back');
  await see(says, { within: 30 });
});

// Columns: the statuses, whether it is a success, the title, and which rows have failed. "PENDING"
// doesn't spoil a success, yet isn't counted as made: OK, PENDING and ERROR give 1 out of 3, with
// the failed row moved to the front. None or a single payment gets no rows.
test.each([
  [[], true, 'Payments confirmed', undefined],
  [['OK', 'PENDING'], true, 'Payments confirmed', [false, false]],
  [['PENDING'], true, 'Payments confirmed', undefined],
  [['OK', 'PENDING', 'ERROR'], false, '1 out of 3 payments were successfully made.', [true, false, false]],
  [['ERROR', 'PENDING'], false, 'Payment confirmation failed', [true, false]],
  [['ERROR', 'ERROR', 'ERROR'], false, 'Payment confirmation failed(3)', [true, true, true]],
])('the summary of %j names the failed ones first', async (statuses, isSuccess, title, haveFailed) => {
  // Opened without a screen, as the summary is made by calling its function with the translations.
  await openApp({ content: null });
  // All share one id and no payments are passed, so the rows can be told apart only by whether
  // they failed.
  const summary = summaryOf(
    statuses.map((status) => ({ id: '1', status, errorText: null })),
    { kind: 'confirm', payments: [] },
    t,
  );
  expect(summary).toMatchObject({ isSuccess, title });
  expect(summary.rows?.map(({ hasFailed }) => hasFailed)).toEqual(haveFailed);
});

/** A standing order's payment that has failed like Tiit's other one. */
const failedLesson = (orders: Order[]): Order => {
  // Copies an order that has failed, leaving the original as it is. The copy keeps its stage and
  // due time unless a test overrides them.
  const failed = orders.find(({ stage }) => stage === 'failed');
  if (!failed) throw new Error('No payment of Tiit has failed');
  return { ...failed, id: 'S1', kind: 'STANDING_ORDER', beneficiaryName: 'Muusikakool Noot' };
};

test("all failed payments are deleted at once, a standing order's too, and its next one stays", async () => {
  const { person } = await openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    // Adds two orders with the same id to the bank: the failed one and the next one, due tomorrow.
    // Deleting by id alone would take both.
    prepare: ({ bank: { world } }) => {
      const orders = ordersOf(world.cast.tiit.customer);
      const lesson = failedLesson(orders);
      orders.push({ ...lesson, stage: 'awaiting', dueAt: world.now() + DAY }, lesson);
    },
  });
  await press(/^Needs your attention: See all/);
  await press('Select all');
  await press('Delete selected');
  await press('Yes');
  await see('Payments deleted');
  await until(() => expect(currentRoute()?.name).toBe('paymentsTab'));
  const left = person.roles.flatMap(({ customer }) => ordersOf(customer)).map(({ id, stage }) => [id, stage]);
  // The failed orders are gone, while the next payment of the standing order is still awaiting its
  // day.
  expect(left).toEqual([
    ['8810001', 'unconfirmed'],
    ['S1', 'awaiting'],
  ]);
});

/** Tiit's failed payment, and two of one standing order, which share its id. */
const openFailed = () =>
  openApp({
    as: 'Tiit',
    route: ['PaymentsBulkConfirmation', { status: Status.OPERATION_REVOKED }],
    // The two lessons differ in amount and in due date, a week apart, but not in id, so the list
    // needs more than the id to tell them apart.
    prepare: ({ bank: { world } }) => {
      const orders = ordersOf(world.cast.tiit.customer);
      const lesson = failedLesson(orders);
      orders.push({ ...lesson, cents: 35_00 }, { ...lesson, cents: 41_00, dueAt: lesson.dueAt - 7 * DAY });
    },
  });

test("of a standing order's failed payments, only the selected one is deleted", async () => {
  const { person } = await openFailed();
  // Reads the amounts of the failed lessons from the bank at the time of the call, so it shows the
  // state after the deletion.
  const lessons = () =>
    person.roles
      .flatMap(({ customer }) => ordersAt(customer, 'failed'))
      .flatMap(({ id, cents }) => (id === 'S1' ? [cents] : []));
  await press(/^Muusikakool Noot, 35/);
  expect(await control(/^Muusikakool Noot, 41/)).toMatchObject({ checked: false });
  await press('Delete selected');
  await see('Do you want to delete the selected payments?');
  await see(/^Muusikakool Noot, 35,00.EUR$/);
  await press('Yes');
  await see('Payments deleted');
  // 41,00 for the lesson that stays and 9 100,00 for the other payee make 9 141,00.
  await see(/^Total 9\s141,00\sEUR$/);
  expect(lessons()).toEqual([41_00]);
});

test.each([
  {
    answer: 'refuses one',
    // Refuses a single request, so one lesson fails and the other is still deleted. The refused
    // one is named first, with the bank's reason.
    fault: ({ bank }: App) =>
      bank.refuse('setStandingOrderPaymentHidden', { localizedMessage: 'It is being paid.', once: true }),
    reads: [
      'Payments deleted: 2 of 3.',
      /^Muusikakool Noot, 41,00 EUR: It is being paid\.$/,
      /^Muusikakool Noot, 35,00 EUR: Payment deleted$/,
      /^Autosalong Lootsi OÜ, .* EUR: Payment deleted$/,
    ],
  },
  {
    answer: 'refuses all others',
    // Refuses the operation for payments outside standing orders. The two lessons are deleted by
    // another operation, so it is 2 of 3 again, with another payment failing.
    fault: ({ bank }: App) => bank.refuse('deleteFailedOperation'),
    reads: [
      'Payments deleted: 2 of 3.',
      /^Autosalong Lootsi OÜ, .* EUR: Payment deletion failed$/,
      /^Muusikakool Noot, 35,00 EUR: Payment deleted$/,
    ],
  },
  {
    answer: 'does not answer about some',
    // The bank carries out the deletion and only its answer is lost, so the result has to be told
    // as unknown and not as failed.
    fault: ({ bank }: App) => bank.lose('setStandingOrderPaymentHidden', { afterEffect: true }),
    reads: [/^We could not find out/],
  },
])('what has become of each failed payment is told when the bank $answer', async ({ fault, reads }) => {
  const app = await openFailed();
  fault(app);
  await press('Select all');
  await press('Delete selected');
  await press('Yes');
  for (const text of reads) await see(text, { within: 60 });
});

test('a selected payment that has changed at the bank is not signed', async () => {
  const { bank, person } = await openBulk();
  await press(/^Saeveski Laud AS, /);
  const listed = person.roles
    .flatMap(({ customer }) => ordersOf(customer))
    .find(({ id }) => id === '8820001');
  // Changes the amount at the bank after the list was loaded: the button still says 1 280,40 and
  // learns of the 9 000,00 only from the look-up that its press starts.
  if (listed) listed.cents = 900_000;
  await press(/Confirm selected 1\s280,40/);
  await see(/The payment has been changed in the meantime/);
  await see(/Confirm selected 9\s000,00/);
  // The user agreed to the old amount, so nothing may be signed until they press again with the
  // new one in view.
  expect(bank.sent('signPayments')).toEqual([]);
});

test('of several selected payments, the one that the bank can’t read is named, and the others are confirmed', async () => {
  const { bank } = await openBulk();
  await press('Select all');
  // Makes one payment unreadable in an otherwise good answer: its description is null, and the
  // error's path points to that field of that entry.
  bank.edit('getUnconfirmedPayments', ({ getUnconfirmedPayments: { unconfirmedPayments: payments } }) => {
    const index = payments.findIndex(({ id }: { id: string }) => id === '8820001');
    payments[index].description = null;
    const path = ['getUnconfirmedPayments', 'unconfirmedPayments', index, 'description'];
    return [{ message: '', path }];
  });
  await press(/^Confirm selected/);
  await see('Saeveski Laud AS: A problem occurred!');
  expect(bank.sent('signPayments')).toEqual([]);
  // Takes the unreadable payment out of the selection, where "Select all" had put it, so the next
  // press covers the others.
  await press(/^Saeveski Laud AS, /);
  await press(/^Confirm selected/);
  await see(/payments were successfully made/);
});

test('selected payments whose terms could not be read again are not paid', async () => {
  const { bank } = await openBulk();
  // The loss begins when the signing request arrives. The look-up before it thus succeeds, and the
  // one that should confirm the terms after signing gets no answer.
  bank.on('signPayments', async (request, forward) => {
    bank.lose('getUnconfirmedPayments');
    return forward(request);
  });
  await press(/^Saeveski Laud AS, /);
  await press(/Confirm selected/);
  await see(/^The bank is not responding/, { within: 60 });
  // Signing alone pays nothing; without the terms read again, the confirming request must not be
  // sent.
  expect(bank.sent('confirmPaymentsWithSignChannel')).toEqual([]);
});
