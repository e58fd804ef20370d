/*
 * Drives the payment form through the running app against a test bank. The helpers type and press
 * by the texts a user sees, and the checks look at the screen, the requests that bank.sent has
 * recorded and the orders that the bank holds. Many tests first make the bank slow, silent or
 * unable to read something, and then call restore. Such a fault has to be set before the press
 * that sends the request. Counting the bank's orders shows what the screen can't: that a payment
 * was entered once, or has gone.
 */
import { confirmOrder } from '@bank/features/payments/execution';
import { type Order, ordersAt, ordersOf } from '@bank/features/payments/orders';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { makeIban, withReferenceDigit } from '@bank/people/iban';
import { act, fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  pressBackKey,
  pressKeys,
  see,
  settled,
  type,
  until,
  wait,
} from '@tests/app';
import { leave } from '@tests/changes/steps';
import type { TestBank } from '@tests/connectBank';
import { without } from '@tests/scant';
import { loadedPage, postFromPage } from '@tests/webPage';
import { expect, test, vi } from 'vitest';
import { showClientDetailsUpdate } from '@/core/store/profile';
import { dispatch } from '@/core/store/store';
import { switchCustomer } from '@/features/profiles/switchCustomer';

/**
 * The form treats the two accounts differently: at 12,50 the urgent payment is offered for SLOW
 * and not for INSTANT. With INSTANT it takes a large amount, such as the 150000 used below.
 */
const INSTANT = makeIban('91', 20417733);
const SLOW = makeIban('92', 10290418);
const ACCOUNT = 'Beneficiary’s account';
const REFERENCE = withReferenceDigit('2004');
const FOREIGN_OFFER = 'Want to make an international payment?';

/**
 * The options are spread last, so a test can add a user, a profile or a preparation and keep the
 * route, or replace the route too.
 */
const openForm = (options: Parameters<typeof openApp>[0] = {}) =>
  openApp({ route: ['NewPaymentForm', { mode: 'payNewRecipient' }], ...options });

/**
 * The blur matters: some checks, such as that of the reference number, start when the field is
 * left. A test that needs the text without them calls type alone. The field is looked up again
 * after typing.
 */
const enter = async (label: string, text: string) => {
  await type(label, text);
  fireEvent.blur(await field(label));
};

/**
 * Fills in just what Pay needs. The reference number may stay empty because the description is
 * enough, and "12,5" goes to the bank as 12.50. The account is left before the amount is typed, so
 * its check may still be running at the end.
 */
const fillIn = async (account: string, amount = '12,5') => {
  await enter('Beneficiary', 'Uus Saaja');
  await enter(ACCOUNT, account);
  await enter('Amount', amount);
  await enter('Description', 'Piletid');
};

/**
 * One after another, since a choice may be on a screen or in a list that the previous press opens.
 */
const choose = async (...choices: (string | RegExp)[]) => {
  for (const choice of choices) await press(choice);
};

/** The payment reaches the bank only with `afterEffect`. */
const payWithoutAnswer = async (bank: TestBank, { afterEffect = false } = {}) => {
  // Set before Pay and lifted after the message, so the first try gets no answer and a later one
  // does. Without afterEffect the bank does not have the payment, and with it an order waits that
  // the form has not heard of.
  bank.lose('initiatePayment', { afterEffect });
  await press('Pay');
  await see(/^We could not find out whether the bank received your request/);
  bank.restore();
};

/** Tiit has a payment that has failed, and one that waits. */
const openPayments = () =>
  openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    // Gives all his orders 12,17, so that the amount can't tell one from another.
    prepare: ({ person }) => {
      for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer))) order.cents = 12_17;
    },
  });

// pressKeys types into whatever has the focus, so "EE12" in the account shows that the focus has
// moved. The second time the account already holds that text, and the focus must not land there.
test('Enter after the recipient’s name leads on to the account, unless that is filled in', async () => {
  await openForm();
  await type('Beneficiary', 'Uus Saaja', { submit: true });
  await wait(100);
  pressKeys('EE12');
  expect((await field(ACCOUNT)).value).toBe('EE12');
  await type('Beneficiary', 'Uus Saaja', { submit: true });
  await wait(100);
  expect(document.activeElement).not.toBe(await field(ACCOUNT));
});

test('what was typed is checked, sent once and shown for confirmation', async () => {
  const { bank } = await openForm();
  // Lower case with a space after each four characters, as people copy it. The check further down
  // expects the plain account number.
  await fillIn(INSTANT.toLowerCase().replace(/(.{4})/g, '$1 '));
  const release = bank.hold('initiatePayment');

  // The answer is held, so the second press falls into the first one's waiting time. The list with
  // one element below also checks the length: a second request would fail it.
  await press('Pay');
  await press('Pay');
  release();

  await control('Confirm');
  expect(bank.sent('validateBankData')).toMatchObject([{ beneficiaryAccount: INSTANT }]);
  expect(bank.sent('initiatePayment')).toMatchObject([
    {
      payment: {
        beneficiaryName: 'Uus Saaja',
        beneficiaryAccount: { accountNumber: INSTANT },
        amount: { value: '12.50', currency: 'EUR' },
        dueDate: '2026-03-20',
        paymentInstrument: null,
      },
    },
  ]);
});

// The confirmation takes 40 seconds. In the first row another 30 seconds pass after "not answered
// yet", and the answer has come before the second Pay. In the second row none pass, so the first
// payment is still open. The question names both amounts, 12,50 and 14,00, so that the user knows
// that they would pay twice.
test.each([
  {
    answer: 'has come',
    after: 30_000,
    question: /^You paid 12,50 EUR to .* Pay 14,00 EUR to .* as well/,
  },
  {
    answer: 'is late',
    after: 0,
    question: /^You sent this payment .*: 12,50 EUR to .* not answered yet. Pay 14,00 EUR to .* as well/,
  },
])(
  'whoever goes back from an unanswered payment can pay another amount, and is told of the first when its answer $answer',
  async ({ after, question }) => {
    const { bank } = await openForm();
    await fillIn(INSTANT);
    await press('Pay');
    bank.answerLate('confirmPayment', 40_000, { once: true });
    await press('Confirm');
    await see(/not answered yet/, { within: 17 });
    await press('Back');
    await wait(after);
    await enter('Amount', '14');
    await press('Pay');
    await see(question);
    await press('Yes');
    await control('Confirm', { within: 40 });
    await see('14,00');
  },
);

test('a payment is entered also where each answer takes 40 seconds, however many presses that needs', async () => {
  const { bank } = await openForm();
  // Each request is carried out at once and its answer kept back for 40 seconds, so the bank's
  // state is ahead of what the app knows.
  bank.intercept(async (request, forward) => {
    const response = await forward(request);
    await new Promise((resolve) => setTimeout(resolve, 40_000));
    return response;
  });
  await fillIn(INSTANT);
  // Each round waits 60 seconds, long enough for one answer but not for two in a row, which take
  // 80. The loop ends when the confirmation has opened. After four presses without it, the last
  // check fails.
  for (let presses = 0; presses < 4 && currentRoute()?.name === 'NewPaymentForm'; presses++) {
    await press('Pay');
    await notSee('Technical error');
    await wait(60_000);
  }
  expect(currentRoute()?.name).toBe('PaymentConfirmation');
});

// The second Pay has to replace the order that the first one entered. If it added one, 12,50 would
// wait beside 14,00.
test('paying again after coming back leaves one unconfirmed payment, not two', async () => {
  await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');

  await press('Back');
  await enter('Amount', '14');
  await press('Pay');
  await press('Add as pending');

  await see('Waiting for your confirmation');
  await see('14,00');
  // control rejects when it finds nothing, so this expects that there is no link to further
  // waiting payments.
  await expect(control(/Waiting for your confirmation: See all/, { within: 1 })).rejects.toThrow();
});

// Each row has the field, a wrong text, its message and a right text. The wrong account and the
// wrong reference number each differ from the right one in the last digit.
test.each([
  ['Beneficiary', 'Наталья', 'Invalid data. Please use Latin characters only.', 'Natalja'],
  [ACCOUNT, `${INSTANT.slice(0, -1)}0`, 'Account number is not correct.', INSTANT],
  ['Reference number', '1234562', 'Wrong format', '1234561'],
])('%s: the error for %j blocks Pay and clears when corrected', async (label, wrong, message, right) => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  // Lets the checks started by filling in finish, so the message that follows belongs to the wrong
  // text.
  await wait(500);

  await enter(label, wrong);
  await see(message);
  await press('Pay');
  await wait(1000);
  // Pay moves the focus to the field at fault and sends nothing.
  expect(document.activeElement).toBe(await field(label));
  expect(bank.sent('initiatePayment')).toEqual([]);

  await enter(label, right);
  await notSee(message);
  await press('Pay');
  await control('Confirm');
});

// The rows stand in the order in which Pay leads through the fields, and each round fills in one.
// The payment number is emptied and folded away first, so its turn also shows that the form
// unfolds for a field in error, as BottomForm does.
test('Pay leads to each missing field in turn, and unfolds the payment number', async () => {
  const { bank } = await openForm();
  await press('More choices');
  await enter('Payment number', '');
  await press('Less choices');

  for (const [label, message, text] of [
    ['Beneficiary', 'This field is required.', 'Uus Saaja'],
    [ACCOUNT, 'This field is required.', INSTANT],
    ['Amount', 'Amount must be added.', '12,5'],
    ['Description', 'Description or reference number must be added.', 'Piletid'],
    ['Payment number', 'This field is required.', '7'],
  ] as const) {
    await press('Pay');
    await see(message);
    // The focus may come later than the message, so this is tried until it holds.
    await until(async () => expect(document.activeElement).toBe(await field(label)));
    await enter(label, text);
  }
  await press('Pay');

  await control('Confirm');
  expect(bank.sent('initiatePayment')).toMatchObject([{ payment: { documentNumber: '7' } }]);
});

test('whoever has no reference number pays also while the bank can’t check any', async () => {
  const { bank } = await openForm();
  // Every reference check is refused, but fillIn leaves that field empty. A form that asked the
  // bank about an empty number would be stopped here.
  bank.refuse('validateReferenceNr', { message: 'Service unavailable' });
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');
});

// The currency is changed before the payer. The sent 1000.00 SEK shows that the new payer's own
// currency does not replace the chosen one.
test('another payer changes neither the typed amount nor its currency', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT, '1000');
  await press('EUR');
  await press('Swedish Krona (SEK)');
  await press(/Igapäevane/);
  await press(/Tagavara/);
  await press('Pay');

  await control('Confirm');
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { amount: { value: '1000.00', currency: 'SEK' } } },
  ]);
});

test('whoever changes from the dollar account to the named one pays from that, and it is one they may pay from', async () => {
  const { bank } = await openForm({
    // The everyday account may only be read, and the others fall back to WRITE. The form may
    // therefore suggest the second euro account but not the everyday one, though both are in
    // euros.
    prepare: ({ bank: { world }, person }) => {
      const { everyday } = world.cast.kadri.accounts;
      for (const role of person.roles)
        Object.assign(role, { accountRights: { [everyday.iban]: 'READ' }, defaultAccountRight: 'WRITE' });
    },
  });
  await choose(/^Igapäevane/, /Reisiraha/);
  await fillIn(INSTANT);
  await choose(/^USD/, /^Euro/);
  await press('Pay');
  await see(/You also have the account “Tagavara” in EUR/);
  await press('Change account');
  await control(/^Tagavara/);
  // Changing the account is no consent to pay. The payment goes out with the next Pay.
  expect(bank.sent('initiatePayment')).toEqual([]);
  await press('Pay');
  await control('Confirm');
  await see('Tagavara');
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { remitterAccount: { accountNumber: bank.world.cast.kadri.accounts.rainyDay.iban } } },
  ]);
});

test('a reference that the bank refuses is marked with its reason, and the next press leaves it to the bank', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await wait(500);
  // Set after the earlier checks have settled, and not lifted. The second Pay therefore gets
  // through although the bank would still refuse the number: the user has read the reason, and the
  // decision is left to the payment itself.
  bank.refuse('validateReferenceNr', { localizedMessage: 'Unknown to this recipient' });

  await type('Reference number', '1234561');
  await press('Pay');
  await see('Unknown to this recipient');
  expect(bank.sent('initiatePayment')).toEqual([]);

  await press('Pay');
  await control('Confirm');
});

test('an amount that was replaced while the bank was silent is not put up for confirmation', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT, '45');
  // Holds the first request alone. The bank enters 45 and the form changes to 54 before it hears
  // of that. After the release the next Pay has to deal with the late order: in the end one order
  // of 5400 cents waits, so the 45 is neither confirmed nor left over.
  const answer = bank.hold('initiatePayment', { once: true });
  await press('Pay');
  await see(/not answered yet/, { within: 17 });
  await enter('Amount', '54');
  answer();
  await press('Pay');
  await control('Confirm');
  await see('54,00');
  const orders = ordersAt(bank.world.cast.kadri.customer, 'unconfirmed');
  expect(orders.map(({ cents }) => cents)).toEqual([54_00]);
});

test('Pay waits for a running account check', async () => {
  const { bank } = await openForm();
  // The check of the account starts when its field is left, so it is already running when Pay is
  // pressed. One request at the end shows that Pay waited for it and did not start another, and
  // its result then keeps the payment from being sent.
  const release = bank.hold('validateBankData');
  await fillIn('GE29NB0000000101904917');

  await press('Pay');
  await wait(1000);
  release();

  await see(FOREIGN_OFFER);
  expect(bank.sent('validateBankData')).toHaveLength(1);
  expect(bank.sent('initiatePayment')).toEqual([]);
});

// The day is chosen before the account, so the form has to mention a choice that was made before
// it knew that the payment goes abroad.
test('whoever has chosen a later day reads that a payment abroad is made at once', async () => {
  await openForm();
  await press('More choices');
  await press('Payment date');
  await press('25');
  await fillIn('GE29NB0000000101904917');

  await see(/It will be made at once, not on 25\.03\.2026\.$/);
});

test('whoever leaves after "Pay" reads that the payment waits', async () => {
  await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  await control('Add as pending');
  // The first Back leads from the confirmation to the form. The second one leaves the form, which
  // still knows of the order that waits.
  await press('Back');
  await press('Back');
  await see(
    'The payment that you have entered stays on the Payments page until it is confirmed or cancelled.',
  );
});

test('whoever leaves a payment without an answer reads that it may be waiting', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  // The bank has the payment but the form can't know it, so the text says "may be waiting" and
  // advises looking before entering it again.
  bank.lose('initiatePayment', { afterEffect: true });
  await press('Pay');
  await see(/^We could not find out whether the bank received your request/);
  await pressBackKey();
  await see('The payment may be waiting on the Payments page. Look there before you enter it again.');
});

// In the second row the payment is first entered, cancelled and then entered anew, so the form has
// to follow the newest order and not the one already gone.
test.each([
  { what: 'after "Pay"', earlier: [] },
  { what: 'after a second "Pay"', earlier: ['Pay', 'Cancel', 'Yes'] },
])('a failed payment that is cancelled $what waits nowhere, on a slow line too', async ({ earlier }) => {
  const { bank } = await openPayments();
  await press(/^Autosalong Lootsi OÜ|^AL/);
  for (const button of earlier) await press(button);
  await wait(5000);
  await press('Pay');
  await control('Confirm');
  // The list of waiting payments comes five seconds late, so cancelling can't count on fresh lists
  // to find the order that Pay has entered.
  bank.delay('getUnconfirmedPayments', 5000);
  await press('Back');
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  // Looks at the orders of every stage: neither the failed payment nor the order that was to pay
  // it may be left.
  const names = ordersOf(bank.world.cast.tiit.customer).map(({ beneficiaryName }) => beneficiaryName);
  expect(names).not.toContain('Autosalong Lootsi OÜ');
});

test('whoever cancels a failed payment after "Pay", and gets no answer, reads that it may be done', async () => {
  const { bank } = await openPayments();
  await press(/^Autosalong Lootsi OÜ|^AL/);
  await press('Pay');
  await control('Confirm');
  await press('Back');
  // The fault starts after the order has been entered, so what stays uncertain is the cancelling
  // and not the payment.
  bank.lose('deletePayments');
  await press('Cancel');
  await press('Yes');
  await see(/^We could not find out whether the bank received your request/);
});

/**
 * Ends a payment on the bank's page abroad, which the app learns of by a message from that page.
 */
const payAbroad = async () => {
  await enter(ACCOUNT, 'GE29NB0000000101904917');
  await press('Make an international payment');
  await postFromPage({ message: 'pmtSuccess' });
  await see('Payment made');
};

test.each([
  {
    what: 'a waiting payment',
    reach: async () => {
      await press(/Korteriühistu Posti 11/);
      await press('Change');
    },
  },
  {
    what: 'a failed payment',
    reach: () => press(/Autosalong Lootsi OÜ/),
  },
  {
    what: 'the payment that one has come back from confirming',
    reach: async () => {
      await press(/Autosalong Lootsi OÜ/);
      await press('Pay');
      await control('Confirm');
      await press('Back');
    },
  },
])('a payment abroad in place of $what leaves nothing to be paid a second time', async ({ reach }) => {
  const { bank } = await openPayments();
  const orders = ordersOf(bank.world.cast.tiit.customer);
  // Counted before anything is pressed. One fewer at the end means that the replaced payment is
  // gone. This holds for the last row too, where Pay has entered an order in the meantime that
  // must go as well.
  const count = orders.length;
  await reach();
  // Pressing the recipient makes the account editable again, which a payment abroad needs.
  await press(/Posti 11|Autosalong/);
  await payAbroad();
  await until(() => expect(orders).toHaveLength(count - 1));
});

// The lost answer leaves an order in the bank that the form doesn't know for certain. Paying with
// another amount settles it, so nothing is left beside the other waiting payment. Cancelling or
// paying abroad leaves it there, because an equal order might be somebody else's, and the user is
// told of it instead. In all rows the failed payment itself goes.
test.each([
  {
    what: 'paid with another amount',
    decide: async () => {
      await enter('Amount', '11');
      await press('Pay');
      await press('Confirm');
      await see('Payment made');
    },
    left: [],
  },
  {
    what: 'cancelled',
    decide: async () => {
      await press('Cancel');
      await press('Yes');
      await see(/^Payment cancelled\. The payment may be waiting on the Payments page/);
    },
    left: ['Autosalong Lootsi OÜ'],
  },
  {
    what: 'paid abroad',
    decide: async () => {
      await press(/Autosalong/);
      await payAbroad();
      await see(/may still be waiting on the Payments page/);
    },
    left: ['Autosalong Lootsi OÜ'],
  },
])(
  'when a failed payment is $what after an answer got lost, no equal one is cancelled',
  async ({ decide, left }) => {
    const { bank } = await openPayments();
    await press(/Autosalong Lootsi OÜ/);
    await payWithoutAnswer(bank, { afterEffect: true });
    await decide();
    const { customer } = bank.world.cast.tiit;
    await until(() => expect(ordersAt(customer, 'failed')).toEqual([]));
    const waiting = ordersAt(customer, 'unconfirmed').map(({ beneficiaryName }) => beneficiaryName);
    expect(waiting).toEqual(['Korteriühistu Posti 11', ...left]);
  },
);

test.each([{ afterEffect: false }, { afterEffect: true }])(
  'whoever cancels a failed payment after two tries without an answer reads what may wait (%o)',
  async ({ afterEffect }) => {
    const { bank } = await openPayments();
    await press(/Autosalong Lootsi OÜ/);
    // The first try reaches the bank. The second, with another amount, does so in one row and not
    // in the other. Since the form can't tell these apart, the user gets the warning in both.
    bank.lose('initiatePayment', { afterEffect: true });
    await press('Pay');
    await wait(50_000);
    bank.restore();
    bank.lose('initiatePayment', { afterEffect });
    await enter('Amount', '11');
    await press('Pay');
    await wait(50_000);
    bank.restore();
    await press('Cancel');
    await press('Yes');
    await see(/may be waiting on the Payments page/);
  },
);

/**
 * Pay takes 30 seconds to be answered. The form is left after 20, opened again and given 12 more.
 * The order thus turns up while the second form is open, which has not sent it itself.
 */
const reopenFailed = async () => {
  const { bank } = await openPayments();
  await press(/Autosalong Lootsi OÜ/);
  bank.delay('initiatePayment', 30_000, { once: true });
  await press('Pay');
  await wait(20_000);
  await leave();
  await press('Payments');
  await press(/Autosalong Lootsi OÜ/);
  await wait(12_000);
  return bank.world.cast.tiit;
};

test('a failed payment that an earlier "Pay" has entered meanwhile opens its confirmation', async () => {
  const { customer } = await reopenFailed();
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  // One waiting payment is left, the other one of this user. The confirmed order is gone and no
  // double was entered.
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);
});

// The order that exists has the old amount. Entering 11 as well would have two orders pay one
// failed payment, so the user is told first.
test('a failed payment that an earlier "Pay" has entered is not entered again with another amount', async () => {
  await reopenFailed();
  await enter('Amount', '11');
  await press('Pay');
  await see(/cancelled or entered anew in the meantime/);
});

test('a failed payment whose new order was cancelled is paid, also before the lists have loaded again', async () => {
  const { bank } = await openPayments();
  await press(/Autosalong Lootsi OÜ/);
  await press('Pay');
  await control('Confirm');
  // For three seconds the lists may still show the cancelled order. The form must not take it for
  // one that waits and open its confirmation.
  bank.delay('getUnconfirmedPayments', 3000);
  await press('Cancel');
  await press('Yes');
  await until(() => expect(currentRoute()?.name).toBe('NewPaymentForm'));
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  expect(ordersAt(bank.world.cast.tiit.customer, 'failed')).toEqual([]);
});

test('of two waiting payments, each is changed to the same amount, also on a slow line', async () => {
  const app = await openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    prepare: ({ bank }) => {
      // The second payment is a copy with its own id and 55,00, so id and amount tell the two
      // apart. Once both are changed to 41, the id alone does.
      const orders = ordersOf(bank.world.cast.tiit.customer);
      const waiting = orders.find(({ stage }) => stage === 'unconfirmed');
      if (waiting) orders.push({ ...waiting, id: 'second', cents: 55_00 });
    },
  });
  const change = async (name: RegExp) => {
    await press(name);
    // Save, and not Pay, is what the button says in this mode.
    await press('Change');
    await type('Amount', '41');
    await press('Save');
  };
  app.bank.answerLate('initiatePayment', 40_000, { once: true });
  // The lookahead leaves out the row with 55,00. Without it the pattern would fit both payments.
  await change(/Korteriühistu Posti 11(?!.*55,00)/);
  await wait(20_000);
  await leave();
  await press('Payments');
  await change(/Korteriühistu Posti 11.*55,00/);
  // The first change is answered after 40 seconds, while the second is under way or done. If the
  // form matched orders by their terms, the second change might be taken for a repeat of the first
  // and 55,00 would stay.
  await wait(60_000);
  const waiting = ordersAt(app.bank.world.cast.tiit.customer, 'unconfirmed');
  expect(waiting.map(({ cents }) => cents)).toEqual([41_00, 41_00]);
});

test('whoever may only enter payments is led to no page for one abroad', async () => {
  // This user may enter payments for the company but not pay. The form names the missing right and
  // leaves out an offer that they could not use.
  await openForm({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await fillIn('GE29NB0000000101904917');
  await see('You have no right to pay from this account.');
  await notSee(FOREIGN_OFFER);
});

test('an account that is typed while another one is checked is not paid unchecked', async () => {
  const { bank } = await openForm();
  const release = bank.hold('validateBankData', { once: true });
  await fillIn(INSTANT);
  await press('Pay');
  // Typed without leaving the field, so no check has started for the new account. The result that
  // arrives belongs to the old one, and Pay must not go on with it.
  await type(ACCOUNT, SLOW);
  release();
  await wait(5000);
  expect(bank.sent('initiatePayment')).toEqual([]);
});

test('a reference number that one account takes is checked anew for another', async () => {
  const { bank } = await openForm();
  for (const account of [INSTANT, SLOW]) {
    // The number is the same both times and the account differs. Two requests, one for each
    // account, show that a result is remembered for the pair and not for the number alone.
    await fillIn(account);
    await enter('Reference number', '1234561');
    await wait(3000);
  }
  const asked = bank
    .sent('validateReferenceNr')
    .filter(({ referenceNumber }) => referenceNumber === '1234561');
  expect(asked.map(({ beneficiaryAccount }) => beneficiaryAccount)).toEqual([INSTANT, SLOW]);
});

test('a late check result for a previous account is ignored', async () => {
  const { bank } = await openForm();
  // The result for the first account comes after the second one has been typed. Neither the offer
  // nor the error may appear, since both would speak of an account that is no longer there.
  const release = bank.hold('validateBankData');
  await fillIn('GE00NB0000000101904917');
  await wait(100);

  await enter(ACCOUNT, INSTANT);
  release();
  await wait(1000);

  await notSee(FOREIGN_OFFER);
  await notSee('Account number is not correct.');
  await press('Pay');
  await control('Confirm');
});

test('a check without a result is a failure, not a wrong or foreign account', async () => {
  const { bank } = await openForm();
  // The answer has no result and no error. It counts for one request, so the check that follows on
  // Pay gets a real answer and the payment goes on.
  bank.answer('validateBankData', { validateBankData: null }, { once: true });

  await fillIn('DE89370400440532013000');

  await see('Technical error');
  await notSee(FOREIGN_OFFER);
  await press('Pay');
  await control('Confirm');
});

// Two checks and three kinds of trouble make six cases. No error may show before Pay, and one
// press has to be enough, also where a check never answers and has to be given up.
test.each([
  ...(['validateBankData', 'validateReferenceNr'] as const).flatMap((check) => [
    { check, trouble: 'fails', fault: ({ fail }: TestBank) => fail(check) },
    { check, trouble: 'gives a technical error', fault: ({ refuse }: TestBank) => refuse(check) },
    { check, trouble: 'never answers', fault: ({ lose }: TestBank) => lose(check) },
  ]),
])('an account in Estonia is paid at the first press while $check $trouble', async ({ fault }) => {
  // The fault is set after the form has opened and before anything is typed, so the first check
  // already meets it.
  const { bank } = await openForm();
  fault(bank);
  await fillIn(INSTANT);
  await wait(1000);
  await notSee(/^(The bank is not responding|Technical error)/, { within: 0 });
  await press('Pay');
  await wait(15_000);
  await control('Confirm');
});

// 90000 is more than the account holds. The error comes with Pay and goes when a later day is
// chosen, because by then the money may have arrived.
test('funds are checked on Pay, and only for today', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT, '90000');

  await press('Pay');
  await see('Insufficient funds in the account');
  await press('More choices');
  await press('Payment date');
  await press('25');
  await notSee('Insufficient funds in the account');
  await press('Pay');

  await see('25.03.2026');
  await until(() =>
    expect(bank.sent('initiatePayment')).toMatchObject([{ payment: { dueDate: '2026-03-25' } }]),
  );
});

// SLOW offers the urgent payment at this amount, and INSTANT does not. Changing the account
// therefore withdraws a choice already made, and the charge falls from 12,00 to 0,00.
test('the urgent payment is sent while it is offered, and dropped with the offer', async () => {
  const { bank } = await openForm();
  await fillIn(SLOW);
  await press('More choices');
  await press('Regular payment');
  await press('Urgent payment');
  await see('Urgent payment (charges 12 EUR)');
  await press('Pay');
  await see('12,00 EUR');

  await press('Back');
  await enter(ACCOUNT, INSTANT);
  await press('Pay');

  await see('0,00 EUR');
  const [urgent, regular] = bank.sent('initiatePayment');
  expect(urgent).toHaveProperty('payment.isRTGS', true);
  // The field is left out of the request, not sent as false.
  expect(regular).not.toHaveProperty('payment.isRTGS');
});

test('a large urgent payment stays urgent while its amount is typed anew', async () => {
  await openForm();
  await fillIn(INSTANT, '150000');
  await choose('More choices', 'Regular payment', 'Urgent payment');
  // Typing a new amount passes through 1 and 16, where this account has no urgent payment to
  // offer. The choice must outlast them, as it still holds for 160000.
  for (const typed of ['1', '16', '160000']) await type('Amount', typed);
  await see('Urgent payment (charges 12 EUR)');
});

test('a waiting urgent payment stays urgent when something else about it is changed', async () => {
  const { bank } = await openForm();
  await fillIn(SLOW);
  await press('More choices');
  await press('Regular payment');
  await press('Urgent payment');
  await press('Pay');
  await press('Add as pending');

  await press('Uus Saaja');
  await press('Change');
  // The change touches the description alone. The bank's lists don't say whether a payment is
  // urgent, so the form depends on what was remembered when the payment was entered.
  await enter('Description', 'Kontserdipiletid');
  await press('Save');

  await see('Kontserdipiletid');
  // The newest order stands last. Its fee is in cents: 1200 is the charge of 12 EUR for an urgent
  // payment.
  const unconfirmed = () => ordersAt(bank.world.cast.kadri.customer, 'unconfirmed').at(-1);
  expect(unconfirmed()).toMatchObject({ fee: 1200 });

  await press('Uus Saaja');
  await press('Change');
  await choose('More choices', 'Urgent payment (charges 12 EUR)', 'Regular payment', 'Save');
  await until(() => expect(unconfirmed()).toMatchObject({ fee: 0 }));
});

// Both payments were entered in this app, so their speed is remembered. With SLOW the urgent
// payment comes on offer, and without that memory the form would have to ask.
test.each([
  {
    what: 'new',
    reach: async () => {
      await openForm();
      await fillIn(INSTANT);
      await choose('Pay', 'Add as pending', 'Uus Saaja', 'Change', /^Uus Saaja/);
    },
  },
  {
    what: 'failed',
    reach: async () => {
      await openPayments();
      await choose(/^Autosalong Lootsi OÜ|^AL/, 'Pay');
      await control('Confirm');
      await choose(
        'Back',
        'Back',
        'Yes',
        /^Waiting for your/,
        /^Autosalong Lootsi OÜ B/,
        'Change',
        /^Autosalong/,
      );
    },
  },
])(
  'whoever changes the account of a $what regular payment that they have entered is not asked whether it is urgent',
  async ({ reach }) => {
    await reach();
    await enter(ACCOUNT, SLOW);
    await press('Save');
    await see('Unconfirmed payment has been changed.');
  },
);

/** The payment that waits for Tiit was entered on another phone, as an urgent one. */
const openUrgentPayment = (changes: Partial<Order> = {}) =>
  openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    // The orders are changed in the bank itself, so the app has nothing remembered about them. The
    // changes come last and can override the account, the speed or the fee.
    prepare: ({ bank }) => {
      for (const order of ordersAt(bank.world.cast.tiit.customer, 'unconfirmed'))
        Object.assign(order, { beneficiaryIban: SLOW, isUrgent: true, fee: 1200, ...changes });
    },
  });

test('a payment that was entered elsewhere can be made a regular one, and nothing else', async () => {
  const { bank } = await openUrgentPayment();
  await press('Korteriühistu Posti 11');
  await press('Change');
  // The row has no value yet, so it is found by its label. Choosing a type is a change in itself
  // and is enough for Save.
  await choose('More choices', 'Payment type', 'Regular payment', 'Save');
  await see('Unconfirmed payment has been changed.');
  expect(ordersAt(bank.world.cast.tiit.customer, 'unconfirmed')).toMatchObject([{ fee: 0 }]);
});

test('whoever changes an e-invoice’s payment is not asked whether it is urgent', async () => {
  // The kind is what differs from the next test, where an ordinary payment leads to the question.
  await openUrgentPayment({ kind: 'EBILL', isUrgent: false, fee: 0 });
  await press('Korteriühistu Posti 11');
  await press('Change');
  await type('Amount', '61');
  await press('Save');
  await see('Unconfirmed payment has been changed.');
});

test.each([
  { answer: /^Urgent payment/, fee: 1200 },
  { answer: 'Regular payment', fee: 0 },
])('whoever changes a payment that was entered elsewhere says whether it is urgent: $answer', async (row) => {
  const { bank } = await openUrgentPayment();
  const unconfirmed = () => ordersAt(bank.world.cast.tiit.customer, 'unconfirmed');
  await press('Korteriühistu Posti 11');
  await press('Change');
  await type('Amount', '61');
  await press('Save');
  await see('Is this an urgent payment?');
  // The back key closes the question without an answer. Nothing may be saved then, so the amount
  // stays 6450 and the fee 1200.
  await pressBackKey();
  await wait(1000);
  expect(unconfirmed()).toMatchObject([{ cents: 6450, fee: 1200 }]);

  await press('Save');
  await press(row.answer);
  await see('Unconfirmed payment has been changed.');
  // The amount changes in both rows, and the fee follows the answer.
  expect(unconfirmed()).toMatchObject([{ cents: 6100, fee: row.fee }]);
});

test('a non-IBAN account is offered as a foreign payment without a request', async () => {
  const { bank } = await openForm();
  await enter(ACCOUNT, '8830176642');
  // Turns the offer down. Typing the same account once more must not bring it up again.
  await press('Change account number or currency');
  await wait(1000);
  await enter(ACCOUNT, '8830176642');
  await wait(1000);
  await notSee(FOREIGN_OFFER);
  bank.fail('/eapi/handover/token', { status: 500 });

  await press(/Igapäevane/);
  await press('Make an international payment');

  await see('Technical error');
  // The form sees by itself that this is not an IBAN, so the bank was not asked about it at any
  // point.
  expect(bank.sent('validateBankData')).toEqual([]);
});

// The difference is the load event. In the first round the page is closed before it, so nothing
// can have been confirmed there. In the second the event is fired first, and closing leads to the
// warning.
test('whoever closes the page of a payment abroad after its form learns that they may have paid', async () => {
  await openForm();
  const perhapsPaid = /^If you confirmed the payment in the Internet bank, check your statement/;
  await enter(ACCOUNT, '8830176642');
  await press('Make an international payment');
  await loadedPage();
  await press('Close');
  await control('Pay');
  await notSee(perhapsPaid);

  await enter(ACCOUNT, 'GE29NB0000000101904917');
  await press('Make an international payment');
  fireEvent.load(await loadedPage());
  await press('Close');
  await see(perhapsPaid);
});

test('a known recipient is picked from the list under the name, and the typed amount stays', async () => {
  const { bank } = await openForm();
  // Typed before the recipient is picked. The picked recipient brings a name and an account, and
  // 50.00 has to survive that.
  await enter('Amount', '50');

  await type('Beneficiary', 'kivis');
  await press(/Marko/);
  await press('Pay');

  await control('Confirm');
  expect(bank.sent('initiatePayment')).toMatchObject([
    {
      payment: {
        id: '',
        beneficiaryName: 'Marko Kivisild',
        beneficiaryAccount: { accountNumber: INSTANT },
        amount: { value: '50.00' },
      },
    },
  ]);
});

// Follows three fields through two recipients. The first brings 78,00, a description and a
// reference number. The typed description then replaces the one that was brought.
test('another recipient brings their own terms, and only what was typed stays', async () => {
  await openForm();
  const pick = async (name: RegExp, typed: string) => {
    await type('Beneficiary', typed);
    await press(name);
    await wait(500);
  };
  const entries = async () =>
    Promise.all(
      ['Amount', 'Description', 'Reference number'].map(async (label) => (await field(label)).value),
    );

  await pick(/^Lasteaed Päikesekiir/, 'laste');
  expect(await entries()).toEqual(['78,00', 'Kohatasu', withReferenceDigit(20417)]);
  await enter('Description', 'Märts');

  await press(/^Lasteaed Päikesekiir/);
  // Typing a name by hand is no new pick, so the terms stay as they are.
  await enter('Beneficiary', 'Lasteaed');
  expect(await entries()).toEqual(['78,00', 'Märts', withReferenceDigit(20417)]);

  await pick(/^Marko Kivisild/, 'kivis');
  // The amount is now the second recipient's, the reference number has gone with the first, and
  // the typed description is kept.
  expect(await entries()).toEqual(['13,99', 'Märts', '']);
});

test('each saved payment to one account brings its own terms, and none stay for another recipient', async () => {
  await openForm({
    prepare: ({ bank }) => {
      // All saved payments get the same name and account, so only the end of a row in the list
      // tells them apart. A form that told them apart by account would bring the wrong terms.
      for (const saved of savedPaymentsOf(bank.world.cast.kadri.customer))
        Object.assign(saved, {
          beneficiaryName: 'Marko Kivisild',
          beneficiaryAccount: { accountNumber: INSTANT, currency: 'EUR' },
          beneficiaryReference: '',
        });
    },
  });
  const picks: [string, RegExp, string[]][] = [
    ['marko', /Joogatund$/, ['24,00', 'Kuukaart']],
    ['marko', /Lasteaed$/, ['78,00', 'Kohatasu']],
    ['marko', /Joogatund$/, ['24,00', 'Kuukaart']],
    ['marko', /^MK Marko Kivisild Marko EE/, ['24,00', 'Kuukaart']],
    ['triinu', /Triinu Ojaveer/, ['32,36', 'Suvila elekter']],
  ];
  for (const [index, [typed, row, terms]] of picks.entries()) {
    // From the second round on a recipient is already set, and pressing them opens the field again
    // for the next search.
    if (index > 0) await press(/^Marko Kivisild EE/);
    await type('Beneficiary', typed);
    await press(row);
    await wait(500);
    expect([(await field('Amount')).value, (await field('Description')).value]).toEqual(terms);
  }
});

test('a typed reference number stays while the account is filled in, corrected or replaced', async () => {
  await openForm();
  await enter('Reference number', '1234561');
  // Typed without leaving the field: a beginning, an account one character short, and one with a
  // wrong last digit. None of these may clear the reference number.
  for (const typed of ['EE', INSTANT.slice(0, -1), `${INSTANT.slice(0, -1)}0`]) await type(ACCOUNT, typed);
  fireEvent.blur(await field(ACCOUNT));
  await see('Account number is not correct.');
  await enter(ACCOUNT, INSTANT);
  await enter(ACCOUNT, SLOW);
  expect((await field('Reference number')).value).toBe('1234561');
});

test('leaving asks for confirmation only when input would be lost', async () => {
  await openForm();
  await enter('Description', 'x');
  await pressBackKey();
  await press('No');
  expect((await field('Description')).value).toBe('x');

  // Once the text is deleted the form is as it was when opened, and leaving needs no question.
  await enter('Description', '');
  await press('Back');

  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
});

test('Pay does not wait for a payment number that is slow to come', async () => {
  const { bank } = await openForm({
    // Held from the start, as the app asks for the number when the form opens.
    prepare: ({ bank }) => bank.hold('getDocumentNumberForPayment', { once: true }),
  });
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { documentNumber: expect.stringMatching(/./) } },
  ]);
});

test('a payment number that comes late does not turn the repeat of a lost payment into a second one', async () => {
  const { bank } = await openForm({
    // The number comes after the first try and before the second. If the form put it into the
    // repeat, the two requests would differ and the bank could not take them for the same payment.
    prepare: ({ bank }) => bank.delay('getDocumentNumberForPayment', 60_000, { once: true }),
  });
  await fillIn(INSTANT);
  bank.lose('initiatePayment', { afterEffect: true });
  await press('Pay');
  await see(/^We could not find out whether the bank received your request/);

  await wait(60_000);
  bank.restore();
  await press('Pay');

  await control('Confirm');
  const [first, ...repeats] = bank.sent('initiatePayment');
  // Compares the whole requests, so any field that has changed between the tries would show.
  expect(repeats.at(-1)).toEqual(first);
});

test('a booking that is paid anew is entered once, also when its answer got lost', async () => {
  const { bank } = await openApp();
  const { customer, accounts } = bank.world.cast.kadri;
  const { iban: accountNumber, currency, bookings } = accounts.everyday;
  // The last booking with this description, since there may be several.
  const transactionId = bookings.findLast(({ description }) => description === 'Tellimus 2214')?.id ?? '';
  await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
  await press('New payment');
  await payWithoutAnswer(bank, { afterEffect: true });
  await press('Pay');
  await control('Confirm');
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);
});

test('a payment number that fails to load can be retried', async () => {
  // Fails one request. Pay then treats the number as a missing field, and trying again loads it.
  await openForm({ prepare: ({ bank }) => bank.refuse('getDocumentNumberForPayment', { once: true }) });
  await fillIn(INSTANT);
  await press('Pay');
  await see('This field is required.');

  await press('Try again');
  await press('Pay');

  await control('Confirm');
});

test('a payment that is saved unchanged keeps its signatures', async () => {
  const { bank } = await openApp({ as: 'Anu', route: ['paymentsTab'] });
  await press('Saeveski Laud AS');
  await press('Change');
  await press('Save');
  await control('Change');
  // Nothing was changed, so Save goes back without a request. Sending the same terms would cost
  // the payment its signatures, as the next test shows for a real change.
  expect(bank.sent('initiatePayment')).toEqual([]);
});

test('whoever corrects a payment that one of two has signed reads that both have to confirm it again', async () => {
  const { person } = await openApp({ as: 'Anu', route: ['paymentsTab'] });
  // Read anew at each call, because the order may be replaced when it is changed. It has one
  // signer before and none after.
  const signersOfIt = () =>
    person.roles
      .flatMap(({ customer }) => ordersAt(customer, 'unconfirmed'))
      .find(({ beneficiaryName }) => beneficiaryName === 'Saeveski Laud AS')?.signers;
  expect(signersOfIt()).toHaveLength(1);
  await press('Saeveski Laud AS');
  await press('Change');
  await enter('Amount', '14');
  await press('Save');
  await see('The payment has been changed. All signatories have to confirm it again.');
  expect(signersOfIt()).toEqual([]);
});

test('a waiting payment can be given another number, and nothing else', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  await press('Add as pending');
  await press('Uus Saaja');
  await press('Change');
  await press('More choices');
  // The number alone makes the payment differ from the one that waits, so Save has to send it.
  await enter('Payment number', '777');
  await press('Save');
  await see('Unconfirmed payment has been changed.');
  expect(bank.sent('initiatePayment').at(-1)).toMatchObject({ payment: { documentNumber: '777' } });
});

test('a waiting payment whose reference number the bank can’t read keeps it when its amount is changed', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await enter('Reference number', withReferenceDigit('123456'));
  await press('Pay');
  // From here on the lists come without reference numbers, so the form opens on a payment whose
  // number it does not know.
  bank.lack('getUnconfirmedPayments', 'beneficiaryReference');
  await press('Add as pending');
  await press('Uus Saaja');
  await press('Change');
  await enter('Amount', '14');
  await press('Save');
  await wait(1000);
  bank.restore();
  // The number can be read again by now, and the form sees a payment that differs from the one it
  // was opened with. It asks the user to look first, and the next Save goes through with the
  // reference number intact.
  await press('Save');
  await see(/^The payment has been changed in the meantime/);
  await press('Save');
  await see('Unconfirmed payment has been changed.');
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed').at(-1)).toMatchObject({
    cents: 1400,
    reference: withReferenceDigit('123456'),
  });
});

test('a waiting payment can be changed while the bank can’t read others', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  bank.edit('getUnconfirmedPayments', ({ getUnconfirmedPayments: waiting }) => {
    // The bank's answer gets three entries: one unreadable, the real payment, and one without its
    // reference number. The two errors point at places 0 and 2, so the payment at place 1 is
    // complete and can be changed.
    const [payment] = waiting.unconfirmedPayments;
    waiting.unconfirmedPayments = [null, payment, { ...payment, id: 'other', beneficiaryReference: null }];
    const path = ['getUnconfirmedPayments', 'unconfirmedPayments'];
    return [
      { message: '', path: [...path, 0] },
      { message: '', path: [...path, 2, 'beneficiaryReference'] },
    ];
  });
  await press('Add as pending');
  await press('Uus Saaja');
  await press('Change');
  await enter('Amount', '14');
  await press('Save');
  await see('Unconfirmed payment has been changed.');
});

test('a failed payment is not paid again without the reference number that the bank couldn’t read', async () => {
  const beneficiaryReference = withReferenceDigit('123456');
  const { bank } = await openApp({
    as: 'Tiit',
    route: ['paymentsTab'],
    prepare: ({ bank, person }) => {
      for (const order of person.roles.flatMap(({ customer }) => ordersOf(customer)))
        Object.assign(order, { cents: 12_17, reference: beneficiaryReference });
      // Set before the app opens, so the failed payment is first seen without its number. It can
      // then be cancelled but not paid, since the recipient could not tell what such a payment is
      // for.
      bank.lack('getUnconfirmedPayments', 'beneficiaryReference');
    },
  });
  await see('Needs your attention: A problem occurred!');
  await press(/^Autosalong Lootsi OÜ/);
  await control('Cancel');
  await notSee('Pay');
  bank.restore();
  await press('Back');
  await notSee(/A problem occurred/);
  await press(/^Autosalong Lootsi OÜ/);
  await press('Pay');
  await control('Confirm');
  // After the lists have loaded in full, the payment goes out with its own number.
  expect(bank.sent('initiatePayment')).toMatchObject([{ payment: { beneficiaryReference } }]);
});

test("a profile switch empties a form that was filled from the previous customer's payment", async () => {
  const { person } = await openApp({ as: 'Anu', route: ['paymentsTab'] });
  await press('Saeveski Laud AS');
  await press('Change');
  expect((await field('Description')).value).toMatch(/Tammelauad/);

  // Stands in for what the switch needs from the app. The change happens while the form is open,
  // and the form has to let go of the previous customer's payment.
  const services = { isInFront: () => true, showErrorMessage: vi.fn() };
  await settled(switchCustomer(person.customerNumber, services));

  await notSee('Saeveski Laud AS');
});

test('the back key works from inside a text field', async () => {
  await openForm();
  await type('Description', 'x');
  // The key is sent to the field itself, so it has to pass through the field to the form's
  // handling.
  fireEvent.keyDown(await field('Description'), { key: 'Escape' });
  await see('Do you want to leave the payment form?');
});

test('the back key closes the list of known recipients before it leaves the form', async () => {
  await openForm();
  await type('Beneficiary', 'kivis');
  await see(/Marko Kivisild/);
  const name = await field('Beneficiary');
  // The first press is used up by the list, and the focus stays in the field. With the list gone,
  // the second press reaches the form.
  fireEvent.keyDown(name, { key: 'Escape' });
  await notSee(/Marko Kivisild/);
  await notSee('Do you want to leave the payment form?', { within: 0.1 });
  expect(document.activeElement).toBe(name);
  fireEvent.keyDown(name, { key: 'Escape' });
  await see('Do you want to leave the payment form?');
});

test.each(['usable', '(usable|balance)'])(
  'an account of which the bank does not say "%s" pays all the same',
  async (unsaid) => {
    // Takes the named fields out of the bank's answers, in the second row both of them. What the
    // bank does not say about an account is no reason to refuse the payment.
    await openForm({ prepare: ({ bank }) => bank.intercept(without(unsaid)) });
    await fillIn(INSTANT);
    await press('Pay');
    await control('Confirm');
  },
);

test.each([
  { tried: 'has only entered a payment', amount: '12,5', answer: '' },
  { tried: 'has confirmed a payment in vain', amount: '12,5', answer: 'Not now' },
  // The bank confirms his payments by itself.
  {
    tried: 'has refused to sign a payment',
    as: 'Peeter',
    amount: '45',
    answer: 'Signing cancelled by user.',
  },
])(
  'whoever $tried that somebody else then confirms reads so before they can pay another',
  async ({ as, amount, answer }) => {
    const { bank, person, phoneAnswers } = await openForm({ as });
    await phoneAnswers('refuse');
    await fillIn(INSTANT, amount);
    await press('Pay');
    // A row with an answer first tries to confirm and is refused with that text. The order still
    // waits afterwards in each row.
    if (answer) {
      bank.refuse('confirmPayment', { message: answer, once: true });
      await press('Confirm');
      await see(answer);
    }
    await press('Back');
    const [role] = person.roles;
    const [order] = role ? ordersAt(role.customer, 'unconfirmed') : [];
    if (!role || !order) throw new Error('The payment is not there');
    const { customer } = role;
    // Confirms the order in the bank directly, past the app, as another phone would. The form
    // still believes that its order waits.
    confirmOrder({ world: bank.world, person, customer, role }, order, () => {});
    await press('Pay');
    await see('This payment has been made, cancelled or entered anew in the meantime.');
    // The press that brings the message has entered nothing. The next one enters a new payment,
    // now that the user knows about the first.
    expect(ordersAt(customer, 'unconfirmed')).toEqual([]);
    await press('Pay');
    await control('Confirm');
  },
);

/** Of the payments that wait, the bank can only read one that somebody else has entered. */
const hideWaiting = (bank: TestBank) =>
  bank.edit('getUnconfirmedPayments', (data) => {
    // The first payment becomes null, with an error for its place, and a copy with another id and
    // an empty description follows. The list thus says that something is missing, not that it is
    // complete.
    const { unconfirmedPayments: payments } = data.getUnconfirmedPayments;
    data.getUnconfirmedPayments.unconfirmedPayments = [
      null,
      { ...payments[0], id: 'other', description: '' },
    ];
    const path = ['getUnconfirmedPayments', 'unconfirmedPayments', 0];
    return [{ message: 'Down', path }];
  });

test('a payment that the bank can’t read for a while is neither called gone nor entered twice', async () => {
  const { bank } = await openForm();
  const { customer } = bank.world.cast.kadri;
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');
  // The order still exists but can't be seen in the list. The form has to keep to what it knows
  // and lead to the same order, which after confirming leaves none behind.
  hideWaiting(bank);
  await press('Back');
  await wait(1000);
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  expect(ordersAt(customer, 'unconfirmed')).toEqual([]);
});

test('a payment whose answer got lost is not entered again while the bank can’t read all that wait', async () => {
  const { bank } = await openForm();
  const { customer } = bank.world.cast.kadri;
  await fillIn(INSTANT);
  await payWithoutAnswer(bank, { afterEffect: true });
  // An equal payment may be hidden in the list, so Pay has to hold back. After restore the list is
  // whole, the order is found, and the count is still one.
  hideWaiting(bank);
  await press('Pay');
  await wait(1000);
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);
  bank.restore();
  await press('Pay');
  await control('Confirm');
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);
});

// Each row replaces one part of a payment whose first version waits in the bank. SLOW is used so
// that the speed can be chosen and INSTANT counts as another account. The confirmation has to show
// the new value and say that the older payment may still be there.
test.each([
  { what: 'payer', replace: () => choose(/Igapäevane/, /Tagavara/), shown: 'Tagavara' },
  { what: 'receiver', replace: () => enter(ACCOUNT, INSTANT), shown: new RegExp(`^${INSTANT}`) },
  { what: 'amount', replace: () => enter('Amount', '54'), shown: '54,00' },
  { what: 'day', replace: () => choose('More choices', 'Payment date', '25'), shown: '25.03.2026' },
  {
    what: 'speed',
    replace: () => choose('More choices', 'Regular payment', 'Urgent payment'),
    shown: '12,00 EUR',
  },
  { what: 'description', replace: () => enter('Description', 'Raamat'), shown: 'Raamat' },
  { what: 'reference number', replace: () => enter('Reference number', REFERENCE), shown: REFERENCE },
])(
  'whoever replaces the $what after an answer got lost confirms what they have entered last',
  async ({ replace, shown }) => {
    const { bank } = await openForm();
    await fillIn(SLOW);
    await payWithoutAnswer(bank, { afterEffect: true });
    await replace();
    await press('Pay');
    await control('Confirm');
    await see(shown);
    await see(/^The payment that this one replaces may still be waiting/);
  },
);

test('whoever returns to their first amount after two tries without an answer reads that the other may still wait', async () => {
  const { bank } = await openForm();
  await fillIn(SLOW, '12');
  bank.lose('initiatePayment', { afterEffect: true });
  // The first round sends 12 and then types 13, and the second sends 13 and returns to 12. Both
  // orders have reached the bank. The last Pay finds the first again and adds none, which leaves
  // two, and the 13 is what the warning is about.
  for (const next of ['13', '12']) {
    await press('Pay');
    await wait(50_000);
    await enter('Amount', next);
  }
  bank.restore();
  await press('Pay');
  await control('Confirm');
  await see(/may still be waiting/);
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toHaveLength(2);
});

// The lost payment came from a picked recipient, and the repeat is typed in full. The terms are
// the same, so the two have to be matched although their forms started differently.
test('a payment to a recent recipient whose answer got lost is not entered twice when it is typed by hand', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });
  await press(/^Marko Kivisild/);
  await enter('Amount', '12,5');
  await enter('Description', 'Piletid');
  await payWithoutAnswer(bank, { afterEffect: true });
  await leave();
  await navigate('LastPayments');
  await press(/New recipient/);
  await fillIn(INSTANT);
  await enter('Beneficiary', 'Marko Kivisild');
  await press('Pay');
  await control('Confirm');
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toHaveLength(1);
});

test('a payment that waits for a second signature is not taken for an equal one that is entered after it', async () => {
  const form = ['NewPaymentForm', { mode: 'payNewRecipient' }] as const;
  const { bank, person } = await openApp({ as: 'Anu', profile: 'Kase Mööbel OÜ', route: [...form] });
  const { customer } = person.roles.find((role) => role.customer.name === 'Kase Mööbel OÜ') ?? {};
  if (!customer) throw new Error('Anu has no company');
  await fillIn(INSTANT);
  // The company may have waiting payments already, so the result is counted from here.
  const before = ordersAt(customer, 'unconfirmed').length;
  await payWithoutAnswer(bank, { afterEffect: true });
  await leave();
  await press('Payments');
  await press(/See all/);
  await press(/^Uus Saaja Piletid/);
  await press('Confirm');
  await see(/second signatory/);
  await press('Close');
  await navigate(...form);
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');
  // One for the lost payment, which has one signature by now, and one for the new entry. If the
  // new one were taken for the signed one, the count would be one lower.
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(before + 2);
});

test('a corrected payment that is left without an answer, and typed anew, is entered once', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  await control('Confirm');
  await press('Back');
  await enter('Amount', '13');
  // The correction is on its way for 40 seconds, and the form is left after 18. The same terms
  // typed in a new form must lead to that order, so the check allows for the rest of the wait.
  bank.answerLate('initiatePayment', 40_000, { once: true });
  await press('Pay');
  await wait(18_000);
  await leave();
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await fillIn(INSTANT, '13');
  await press('Pay');
  await control('Confirm', { within: 40 });
  expect(ordersAt(bank.world.cast.kadri.customer, 'unconfirmed')).toHaveLength(1);
});

test('whoever doesn’t want a payment a second time is not told that it waits', async () => {
  const { bank } = await openForm();
  await fillIn(INSTANT);
  await press('Pay');
  // The bank carries out the confirmation but its answer is lost. An equal payment then brings the
  // question whether to pay twice.
  bank.lose('confirmPayment', { afterEffect: true });
  await press('Confirm');
  await wait(60_000);
  bank.restore();
  await leave();
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await fillIn(INSTANT);
  await press('Pay');
  await press('No');
  await wait(1000);
  await pressBackKey();
  // After "No" nothing new has been entered, so leaving warns about the typed data and not about a
  // waiting payment.
  await see('When you leave, the data you entered will be deleted.');
});

test('whoever corrects a payment without an answer reads that the first may be waiting, received or not', async () => {
  const { bank } = await openForm();
  await fillIn(SLOW);
  // Without afterEffect the bank has received nothing. The form can't tell this from a lost
  // answer, so the warning is the same.
  await payWithoutAnswer(bank);
  await enter('Amount', '54');
  await press('Pay');
  await see(/may still be waiting/);
});

test('whoever has to update their data first is led home', async () => {
  await openForm();
  await see(ACCOUNT);
  // Changes the store while the form is open. The form has to react to it and not only check when
  // it opens.
  act(() => void dispatch(showClientDetailsUpdate()));
  await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
});
