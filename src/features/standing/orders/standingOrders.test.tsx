/*
 * Drives the standing order screens of the app against a simulated bank, through what a user reads
 * and presses. Most tests start from the list with `openPane`, or from a prefilled new order with
 * `openNew`. Through `bank` they make answers fail, get lost, wait or change, and `bank.sent` then
 * tells which requests went out. The rules at stake: a failure is not shown as success, a lost
 * answer doesn't lead to a second order, and data that couldn't be read isn't overwritten.
 */
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import type { World } from '@bank/server/world';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  press,
  see,
  settled,
  type,
  until,
  wait,
} from '@tests/app';
import { expect, test } from 'vitest';
import { Events, emitAndWait } from '@/core/events';

const ACCOUNT = 'EE029200000030220871';
const CONCLUDE = 'Conclude the agreement';
/**
 * Four digits with nothing around them, which the screen shows while a signature is awaited.
 */
const CODE = /^\d{4}$/;

/**
 * The options come last, so a test could replace the route, but the press needs a screen that
 * offers 'Standing orders'.
 */
const openPane = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp({ route: ['paymentsTab'], ...options });
  await press('Standing orders');
  return app;
};

/**
 * Here the route comes last and can't be replaced. It fills in whatever a new order must have, so
 * a test can press `CONCLUDE` at once.
 */
const openNew = (options?: Parameters<typeof openApp>[0]) =>
  openApp({
    ...options,
    route: [
      'RecurringPaymentAgreementDetails',
      {
        newAgreement: true,
        beneficiaryName: 'Suvila',
        beneficiaryAccount: { accountNumber: ACCOUNT, currency: 'EUR' },
        description: 'Vesi',
        amount: '12.50',
      },
    ],
  });

/**
 * Needs an open order, and doesn't wait for the outcome: whether a code or a failure follows is
 * for the caller to check.
 */
const changeAmount = async (amount: string) => {
  await type('Amount', amount);
  await press('Confirm changes');
};

// The second row types nothing, as the whole balance needs no sum: 0.00 is what must reach the
// bank.
test.each([
  ['Fixed amount', '7,5', 'RLP_TYPE_FIXED_AMOUNT', '7.50', /7,50/],
  ['Whole account balance', '', 'RLP_TYPE_ABOVE_AMOUNT', '0.00', /Whole\sbalance/],
  ['Account balance exceeding the set sum', '900', 'RLP_TYPE_ABOVE_AMOUNT', '900.00', /exceeding\s900,00/],
])(
  'a standing order of "%s" is signed, listed, changed and ended',
  async (choice, typed, paymentType, value, row) => {
    const { bank } = await openPane();
    await press('Add new');
    await press('New recipient');
    await type('Beneficiary', 'Suvila');
    // The request must hold the same number as `ACCOUNT`, in capitals and without the spaces.
    await type('Beneficiary’s account', 'ee02 9200 0000 3022 0871');
    await type('Description', 'Vesi');
    await press('The sum of payments');
    await press(choice, { index: -1 });
    // A type with a sum is first tried without one. The field has to stop it: an empty sum over
    // the balance that passed as 0 would pay out everything.
    if (typed) {
      await wait(1000);
      await press(CONCLUDE);
      await see('This field is required.');
      await type('Amount', typed);
    }
    await press(CONCLUDE);
    await press('Yes');

    await see('Standing order agreement has been concluded.');
    await see(row);
    // No start date was chosen, so `newAgreement` falls back to tomorrow: the 21st, as the test's
    // today is 20 March. The empty end date means that there is no term.
    expect(bank.sent('confirmRegularPaymentAgreement')).toMatchObject([
      {
        regularPaymentAgreement: {
          paymentType,
          amount: { value },
          beneficiaryAccount: ACCOUNT,
          startDate: '2026-03-21',
          endDate: '',
        },
      },
    ]);

    await press('Suvila');
    await press('Term of agreement');
    await press('Choose from the calendar');
    // The order starts on the 21st, so the day before can't be its last.
    expect(await control('20 March 2026')).toBeDisabled();
    await press('30 March 2026');
    await press('Confirm changes');
    await see('Agreement has been changed');
    // The signature at index 0 was for concluding the order, the one at index 1 is for its new
    // term.
    expect(bank.sent('signRlpAgreement').at(1)).toMatchObject({ rlpAgreement: { endDate: '2026-03-30' } });

    await press('Suvila');
    await press('Cancel this agreement');
    await press('Yes');
    await see('Add new');
    await notSee('Suvila');
  },
);

test('what is agreed, and for whom, is read before it is signed', async () => {
  await openNew({ as: 'Rein', profile: 'Maarja Kaasik' });
  await press('Term of agreement');
  await press('Choose from the calendar');
  await press('30 March 2026');
  await see('Maarja Kaasik', { index: 1 });
  await press(CONCLUDE);
  // 'Yes' hasn't been pressed yet: this line belongs to the question for consent, which comes
  // before anything is sent to the bank.
  await see('Suvila, 12,50 EUR, Every month, 21.03.2026 – 30.03.2026');
  await see('Payer’s account: Taskuraha');
});

/** Kadri's payment in dollars, to an account without an IBAN. */
const findLooms = ({ cast: { kadri } }: World) => {
  // Returns the booking itself and not a copy, so that a test can alter it in `prepare`.
  const payment = kadri.accounts.everyday.bookings.findLast(({ counterparty }) =>
    counterparty.name.startsWith('Brooklyn Looms'),
  );
  // Without this, a change in the example data would show up as an obscure error on undefined.
  if (!payment) throw new Error('Kadri has paid nobody abroad');
  return payment;
};

// Each row leaves one obstacle. In the first the type would do, but the account has no IBAN; in
// the second the IBAN is there, but the payment is a foreign one.
test.each([
  { recipient: 'with an American account', account: {}, type: 'OUTGOINGSEPAPAYMENT' },
  { recipient: 'paid abroad', account: { iban: 'GE29NB0000000101904917' }, type: 'OUTGOINGFOREIGN' },
])('a standing order is offered to no recipient $recipient', async ({ account, type }) => {
  await openApp({
    route: ['LastPayments', { newRecurringAgreement: true }],
    prepare: ({ bank: { world } }) => {
      const payment = findLooms(world);
      Object.assign(payment, { type });
      Object.assign(payment.counterparty, account);
    },
  });
  // Waits until the list is there. On a screen that is still empty, the next check would pass
  // without proving anything.
  await control(/^Marko Kivisild/);
  await notSee(/^Brooklyn Looms/);
});

test("a sum that was last paid in another currency doesn't become as many euros", async () => {
  await openApp({
    route: ['LastPayments', { newRecurringAgreement: true }],
    prepare: ({ bank: { world } }) => {
      const payment = findLooms(world);
      payment.type = 'OUTGOINGSEPAPAYMENT';
      // With an IBAN and a SEPA type the recipient is offered, unlike in the test above, and only
      // the currency of the last payment is still foreign.
      payment.counterparty.iban = 'DE89370400440532013000';
    },
  });
  await press(/^Brooklyn Looms/);
  expect((await field('Description')).value).toBe('Order 7731, hand-woven rug');
  // `newAgreement` gives every amount the system currency, so a sum in dollars has to be dropped
  // before it gets there.
  expect((await field('Amount')).value).toBe('');
});

test('each type of payments has an amount of its own', async () => {
  await openNew();
  const amountOf = async (type: string) => {
    await press('The sum of payments');
    await press(type, { index: -1 });
    await wait(1000);
    return (await field('Amount')).value;
  };
  // The 12,50 of the fixed amount isn't carried over to a type that has had no sum yet.
  expect(await amountOf('Account balance exceeding the set sum')).toBe('');
  await type('Amount', '900');
  expect(await amountOf('Fixed amount')).toBe('12,50');
  // Choosing the type that is already chosen must not lose its amount either.
  expect(await amountOf('Fixed amount')).toBe('12,50');
  expect(await amountOf('Account balance exceeding the set sum')).toBe('900,00');
});

test('another name typed over the recipient takes their account along, and a press brings it back', async () => {
  await openNew();
  const account = await field('Beneficiary’s account');
  // Other capitals or an added "OÜ" still mean the same recipient, so the account stays. One more
  // letter, as in "Suvilad", means somebody else.
  for (const name of ['SUVILA', 'Suvila OÜ']) {
    await type('Beneficiary', name);
    expect(account.value).toBe(ACCOUNT);
  }
  await type('Beneficiary', 'Suvilad');
  expect(account.value).toBe('');
  await press('Use the previous account (Suvila)');
  expect(account.value).toBe(ACCOUNT);
});

test('a new short name needs no signature; a new amount does, and updates the pending payment', async () => {
  const { bank } = await openPane();
  await press('Muusikakool Noot');
  // Nothing differs from the stored order yet, so there is nothing to confirm.
  expect(await control('Confirm changes')).toBeDisabled();
  await type('Short name of standing order', 'Klaver ☺');
  await press('Confirm changes');
  await see('Invalid data. Please use Latin characters only.');
  await type('Short name of standing order', 'Klaver');
  await press('Confirm changes');
  await press('Klaver');
  // The list already shows the new name, so the change has been made, and without a signature:
  // `changesTerms` disregards the short name.
  expect(bank.sent('signRlpAgreement')).toHaveLength(0);

  await changeAmount('41');
  await see(CODE);
  // This button belongs to the list, so seeing it means that the signed change is through and the
  // details have closed.
  await see('Add new');
  expect(bank.sent('signRlpAgreement')).toHaveLength(1);
  // The pending payments are another list than the standing orders. Without `RELOAD_PAYMENTS`
  // among what the change touches, the old amount could still stand here.
  await navigate('paymentsTab', { showOverView: true });
  await see(/automatically on 24.03.2026/);
  await see('41,00');
});

test('a change that returns false stays on the screen, and a later cancelled signing sends nothing', async () => {
  const { bank, phoneAnswers } = await openPane();
  // False is an answer without an error, so it has to be told from success by its value.
  bank.answer('modifyRegularPaymentAgreement', { modifyRegularPaymentAgreement: false }, { once: true });
  await press('Muusikakool Noot');
  await changeAmount('41');
  await see('Agreement change failed');

  // The phone never answers, which keeps the signing open until 'Cancel' is pressed.
  await phoneAnswers('silence');
  await changeAmount('42');
  await see(CODE);
  await press('Cancel');
  await see('Agreement change failed');
  // Leaves time for a request that must not come. The one counted next is the first attempt, which
  // returned false.
  await wait(3000);
  expect(bank.sent('modifyRegularPaymentAgreement')).toHaveLength(1);
  expect(await control('Confirm changes')).not.toBeDisabled();
});

test('a signature that the bank refuses, or the customer, fails with the reason', async () => {
  const { bank, phoneAnswers } = await openPane({ method: 'BIO_KEY' });
  // Refused only once, so that the second attempt gets as far as the phone, where the customer
  // refuses.
  bank.refuse('signRlpAgreement', { localizedMessage: 'The daily limit is exceeded.', once: true });
  await press('Muusikakool Noot');
  await changeAmount('41');
  await see(/Agreement change failed\s+The daily limit is exceeded\./);
  await phoneAnswers('refuse');
  await changeAmount('42');
  await see(/Agreement change failed\s+Signing cancelled by user\./);
});

test('the bank refuses a change that differs from the one signed', async () => {
  const { bank } = await openPane();
  // Turns 41.00 into 410.00 in the change request alone, so that the bank gets another amount than
  // the one signed.
  bank.tamper('modifyRegularPaymentAgreement', '41.00', '410.00');
  await press('Muusikakool Noot');
  await changeAmount('41');
  await see('The operation has not been signed.');
});

test.each([
  { where: 'the bank says no states', hasList: true },
  { where: 'the list can’t be read', hasList: false },
])('an order that the bank refuses to end is not called ended, also where $where', async ({ hasList }) => {
  const { bank } = await openPane();
  // Opened before the list is spoiled, so the details come from a good answer and only what is
  // read after the refusal is affected.
  await press('Loomade Varjupaik MTÜ');
  bank.on('getRegularPaymentAgreements', async (request, forward) => {
    if (!hasList) return new Response(null, { status: 500 });
    const { data } = await (await forward(request)).json();
    // A null state counts as one that pays, so a list without states is no proof that the order
    // has ended.
    for (const order of data.getRegularPaymentAgreements) order.state = null;
    return Response.json({ data });
  });
  bank.refuse('deleteRegularPaymentAgreement', { localizedMessage: 'Not today' });
  await press('Cancel this agreement');
  await press('Yes');
  await see('Not today');
});

test('a standing order whose term the user removes no longer shows the old one anywhere', async () => {
  const { bank } = await openPane();
  const { endDate = '' } =
    standingOrdersOf(bank.world.cast.kadri.customer).find(({ name }) => name === 'Annetus')?.terms ?? {};
  // Turns a day like 2026-12-31 into 31.12.2026, as the screen writes it.
  const term = endDate.split('-').reverse().join('.');
  await press('Annetus');
  await see(term, { index: 1 });
  await press('Term of agreement');
  await press('Termless');
  await notSee(term);
});

test('a confirmation or termination that returns false is a failure', async () => {
  const { bank } = await openNew();
  // False only once: the second attempt has to succeed, or there would be no order to cancel.
  bank.answer('confirmRegularPaymentAgreement', { confirmRegularPaymentAgreement: false }, { once: true });
  bank.answer('deleteRegularPaymentAgreement', { deleteRegularPaymentAgreement: false });
  await press(CONCLUDE);
  await press('Yes');
  await see('Failed to conclude the agreement');

  await press(CONCLUDE);
  await press('Yes');
  await press('Suvila');
  await press('Cancel this agreement');
  await press('Yes');
  await see('Technical error');
  // The details stay open, as a return to the list would look as if the order had ended.
  expect(currentRoute()?.name).toBe('RecurringPaymentAgreementDetails');
});

test('a new agreement whose screen closes before the bank has answered is not signed', async () => {
  const { bank } = await openNew();
  // Keeps the answer back until `release` is called, so that the screen can close while the
  // request is under way.
  const release = bank.hold('initiateRegularPaymentAgreement');
  await press(CONCLUDE);
  await press('Yes');
  // The request must have gone out before the user leaves, or the test would only show that
  // nothing was begun.
  await until(() => expect(bank.sent('initiateRegularPaymentAgreement')).toHaveLength(1));
  await press('Back');
  release();
  // Leaves time for the signing that a late answer could still start.
  await wait(5000);
  expect(bank.sent('signRlpAgreement')).toHaveLength(0);
});

test('a list that fails is not shown as empty', async () => {
  // Only the first reading fails, so 'Try again' gets the list.
  await openPane({ prepare: ({ bank }) => bank.refuse('getRegularPaymentAgreements', { once: true }) });
  await control('Try again');
  await notSee('You have no standing orders.');
  await press('Try again');
  await see('Annetus');
});

test.each(['', 'regularPaymentName'])(
  'an order that the bank can’t read isn’t left out without a word, and hides no other: %s',
  async (field) => {
    await openPane({
      prepare: ({ bank }) =>
        bank.edit('getRegularPaymentAgreements', ({ getRegularPaymentAgreements: orders }) => {
          // With a name, one field of the first order is null; with "", the whole order is.
          if (field) orders[0][field] = null;
          else orders[0] = null;
          // The path gives the list, the position and the field, as in a GraphQL error.
          // `filter(String)` drops an empty field name but keeps the position, because "0" is a
          // non-empty text; `filter(Boolean)` would drop the 0 as well.
          return [{ message: 'Down', path: ['getRegularPaymentAgreements', 0, field].filter(String) }];
        }),
    });
    await see('Some information could not be loaded.');
    await see('Annetus');
  },
);

test.each(['endDate', 'regularPaymentName', 'beneficiaryName'])(
  'no order can be changed whose %s the bank couldn’t read: the change would empty it',
  async (field) => {
    const { bank } = await openPane({
      prepare: ({ bank }) => bank.lack('getRegularPaymentAgreements', field),
    });
    // Found by its amount, since its name may be the very field that is lacking.
    await press(/10,00/);
    await type('Amount', '12');
    // The new amount alone would enable the button. It stays disabled because the request carries
    // the whole order, and with it the field that couldn't be read.
    expect(await control('Confirm changes')).toBeDisabled();
    bank.restore();
    await press('Try again');
    await press('Confirm changes');
    await see(/^12,00/);
    // The pattern asks for at least one character: after the second reading, the field goes out
    // with the bank's own text.
    expect(bank.sent('modifyRegularPaymentAgreement')).toMatchObject([
      { regularPaymentAgreement: { [field]: expect.stringMatching(/./) } },
    ]);
  },
);

test('an order can be changed at a bank that writes "" for the currency and the minimum', async () => {
  const { bank } = await openPane({
    prepare: ({ bank }) =>
      bank.edit('getRegularPaymentAgreements', ({ getRegularPaymentAgreements: orders }) => {
        // `order` is a new object, but its `minimumAmount` is still the one in the answer, so
        // writing to it changes what the app receives.
        for (const { amount, remitterAccount, ...order } of orders) {
          for (const part of [amount, remitterAccount, order.minimumAmount]) part.currency = '';
          order.minimumAmount.value = '';
        }
      }),
  });
  await press('Muusikakool Noot');
  await changeAmount('41');
  await see('Agreement has been changed');
  // The blanks aren't sent back as they came: the currency becomes EUR and the minimum 0.
  expect(bank.sent('modifyRegularPaymentAgreement')).toMatchObject([
    {
      regularPaymentAgreement: {
        amount: { value: '41.00', currency: 'EUR' },
        minimumAmount: { value: '0', currency: 'EUR' },
      },
    },
  ]);
});

test('an open order that the bank can’t read again is not gone, nor what has been typed', async () => {
  const { bank } = await openPane();
  await press(/Annetus/);
  await type('Short name of standing order', 'Loomadele');
  bank.edit('getRegularPaymentAgreements', (data) => {
    const orders: { regularPaymentName: string }[] = data.getRegularPaymentAgreements;
    const index = orders.findIndex(({ regularPaymentName }) => regularPaymentName === 'Annetus');
    // Null in the order's place, with an error that points to it, tells an order that can't be
    // read from one that is gone.
    data.getRegularPaymentAgreements[index] = null;
    return [{ message: '', path: ['getRegularPaymentAgreements', index] }];
  });
  // Each return to the app reads the list again under the open form: first with this order
  // unreadable, then with the whole request failing, and at last in full.
  await settled(emitAndWait(Events.RETURNED));
  await control('Confirm changes');
  bank.fail('getRegularPaymentAgreements');
  await settled(emitAndWait(Events.RETURNED));
  await control('Confirm changes');
  bank.restore();
  await settled(emitAndWait(Events.RETURNED));
  expect((await field('Short name of standing order')).value).toBe('Loomadele');
  expect(currentRoute()?.name).toBe('RecurringPaymentAgreementDetails');
});

test('a view-only profile gets the details without buttons, and no form for a new order', async () => {
  await openPane({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await see('Every year');
  await notSee('Add new');
  await press('Emajõe Valdus OÜ');
  await see('Whole account balance');
  await see('Agreement concluded through Arvepidaja OÜ');
  await notSee('Confirm changes');

  // This route goes round the hidden button, so the screen has to refuse by itself.
  await navigate('RecurringPaymentAgreementDetails', { newAgreement: true });
  await see('No rights to view standing orders.');
});

test.each([
  ['at once', false],
  ['at the next press', true],
])(
  'a confirmation whose response is lost is detected as active %s, and not made twice',
  async (_, isOffline) => {
    const { bank } = await openNew();
    // The bank does conclude the order, and only its answer is lost.
    bank.lose('confirmRegularPaymentAgreement', { afterEffect: true });
    // With the list refused as well, the app can't look the order up and has to say that it
    // doesn't know.
    if (isOffline) bank.refuse('getRegularPaymentAgreements');
    await press(CONCLUDE);
    await press('Yes');
    if (isOffline) {
      await see(/could not find out/);
      bank.restore();
      await press(CONCLUDE);
      await press('Yes');
    }
    await see('Standing order agreement has been concluded.');
    // One in both rows: the second press finds the first order in force with the same terms, and
    // stops there.
    expect(bank.sent('initiateRegularPaymentAgreement')).toHaveLength(1);
  },
);

test('an order that has only been started is not called concluded when its confirmation is lost', async () => {
  const { bank } = await openNew();
  bank.lose('confirmRegularPaymentAgreement');
  bank.edit('getRegularPaymentAgreements', ({ getRegularPaymentAgreements: orders }) => {
    // `isActive` is true for a started order, so it wouldn't do as proof here: this one hasn't
    // been confirmed.
    for (const order of orders) if (order.state === 'RLPAYMENT_ENTERED') order.state = 'RLPAYMENT_STARTED';
  });
  await press(CONCLUDE);
  await press('Yes');
  await see(/could not find out/);
});

test('an order that differs from the one whose confirmation was lost is concluded only after a question', async () => {
  const { bank } = await openNew();
  bank.lose('confirmRegularPaymentAgreement', { afterEffect: true });
  bank.refuse('getRegularPaymentAgreements');
  await press(CONCLUDE);
  await press('Yes');
  await see(/could not find out/);
  bank.restore();

  // Another amount means other terms, so the order in force can't pass for the one that is wanted
  // now.
  await type('Amount', '99');
  await press(CONCLUDE);
  await press('Yes');
  await see(/in force: Suvila, 12,50/);
  // 'No' sends nothing and doesn't forget the earlier order, so the next attempt asks the same
  // again.
  await press('No');
  await press(CONCLUDE);
  await press('Yes');
  await see(/in force: Suvila, 12,50/);
  await press('Yes');
  await see('Standing order agreement has been concluded.');
  // Both are in the list now, each with its own amount.
  await see('99,00');
  await see('12,50');
});

test('whoever types another name over a picked recipient signs neither their account nor their reference number', async () => {
  const { bank } = await openApp({ route: ['LastPayments', { newRecurringAgreement: true }] });
  await press(/^Lasteaed Päikesekiir/);
  const textIn = async (label: string) => (await field(label)).value;
  const entries = async () => [await textIn('Beneficiary’s account'), await textIn('Reference number')];
  const theirs = await entries();
  // Both entries must be filled at first, or finding them empty later would prove nothing.
  expect(theirs).not.toContain('');
  await type('Beneficiary', 'Annika Rebane');
  expect(await entries()).toEqual(['', '']);
  await press(CONCLUDE);
  await see('This field is required.');
  expect(document.activeElement).toBe(await field('Beneficiary’s account'));
  // Without its dots the name still counts as the picked one, which brings both entries back.
  await type('Beneficiary', 'Lasteaed Paikesekiir');
  expect(await entries()).toEqual(theirs);
  // The name still matches, but this account isn't theirs, so their reference number must not go
  // along with it.
  await type('Beneficiary’s account', ACCOUNT);
  await press(CONCLUDE);
  await press('Yes');
  await see('Standing order agreement has been concluded.');
  expect(bank.sent('confirmRegularPaymentAgreement')).toMatchObject([
    { regularPaymentAgreement: { beneficiaryAccount: ACCOUNT, externalReference: '' } },
  ]);
});

test('the form keeps the amount that is being signed', async () => {
  const { bank } = await openNew();
  // Nothing releases this answer, so the form stays in the midst of concluding.
  bank.hold('initiateRegularPaymentAgreement');
  await press(CONCLUDE);
  await press('Yes');
  await until(() => expect(bank.sent('initiateRegularPaymentAgreement')).toHaveLength(1));
  // The typing must leave no trace, or the screen would show another amount than the one being
  // signed.
  await type('Amount', '1');
  expect((await field('Amount')).value).toBe('12,50');
});

test('a change whose response is lost is found in the list, also once that can be read again', async () => {
  const { bank } = await openPane();
  // The change takes effect and only its answer is lost, so the list is where the outcome can be
  // learnt.
  bank.lose('modifyRegularPaymentAgreement', { afterEffect: true });
  await press('Muusikakool Noot');
  await changeAmount('41');
  await see('Agreement has been changed');
  await see('41,00');

  await press('Muusikakool Noot');
  // Only the look-up right after the change fails; a later reading finds the 42,00.
  bank.refuse('getRegularPaymentAgreements', { once: true });
  await changeAmount('42');
  await see(/could not find out/);
  await press('Back');
  await see('42,00');
});
