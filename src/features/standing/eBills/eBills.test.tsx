/*
 * Plays whole user journeys through the e-bill screens against a simulated bank, whose answers a
 * test can hold back, lose, refuse or rewrite. Small helpers lead up to a filled-in order form,
 * and a test goes on from there with a plain order or an automatic payment. Results are read in
 * two places: from the text on the screen, and from the requests that bank.sent returns for an
 * operation, where both their number and their order count. A change to the bank's data that the
 * first list must already show goes into prepare; other disturbances are set while the app is
 * open, just before the step they concern.
 */
import { DUE_DATE, eBillAgreementsOf } from '@bank/features/standing/eBills';
import { withReferenceDigit } from '@bank/people/iban';
import {
  control,
  currentRoute,
  navigate,
  notSee,
  openApp,
  press,
  pressKeys,
  see,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { leave } from '@tests/changes/steps';
import { expect, test } from 'vitest';
import { Status } from '@/banking/payments/paymentLists';

const AUTOMATIC = 'Yes, I choose the automatic payment option';
const MANUAL = 'No, I will make payments myself';
const CONCLUDED = 'E-invoice standing order agreement has been concluded.';
const TERMINATED = 'E-invoice standing order agreement has been terminated.';

/**
 * The options are spread after the route, so a caller can add a person, a profile or bank data,
 * and could also replace the route.
 */
const openPane = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp({ route: ['paymentsTab'], ...options });
  await press('E-invoices');
  return app;
};

/**
 * Turvasilm OÜ is absent until the search for "VASI", so pressing it shows that the search found
 * it. The form is left filled in but unsent.
 */
const orderNew = async () => {
  await press('Order new');
  await see('Ankur Kindlustus AS');
  await notSee('Turvasilm OÜ');
  await type('Merchant', 'VASI');
  await press('Turvasilm OÜ');
  await type('Contract number', '123456');
};

const openNew = async () => {
  const app = await openPane();
  await orderNew();
  return app;
};

/**
 * Only fills in the form. The caller still has to press the button that sends it.
 */
const payOnDueDate = async () => {
  await press(AUTOMATIC);
  await press('Payment day');
  await press('Due date');
};

/**
 * "Yes" accepts the conditions in the dialog; signing starts only after that.
 */
const conclude = async () => {
  await press('Conclude agreement');
  await press('Yes');
};

// The field is taken away after the pane has opened but before the order form asks for the
// sellers, so it is the seller search that has to cope.
test('an e-bill can be ordered while the bank can’t read what sellers say of theirs', async () => {
  const { bank } = await openPane();
  bank.lack('getSellerContractList', 'contractComment');
  await orderNew();
  await press('Order');
  await see('The e-invoice has been ordered.');
});

test('a number may be typed in groups, as the bill prints it', async () => {
  const { bank } = await openPane();
  await orderNew();
  // pressKeys types into whatever has the focus, so the field is pressed first, and emptied of the
  // 123456 that orderNew left there.
  await press('Contract number');
  await type('Contract number', '');
  // With its spaces the number has 14 characters, without them 12. It passes the limit of 12 only
  // if the spaces are dropped before counting.
  pressKeys('1234 5678 9012');
  await press('Order');
  await see('The e-invoice has been ordered.');
  expect(bank.sent('initiateEBillAgreement')).toMatchObject([
    { eBillAgreement: { serviceId: '123456789012' } },
  ]);
});

test('a number that is too long is named, not cut: the rest would be somebody else’s', async () => {
  const { bank } = await openPane();
  await orderNew();
  // 13 digits, one more than the merchant allows. The empty list of requests below shows that the
  // form stops the order before it reaches the bank.
  await type('Contract number', '1234567890123');
  await press('Order');
  await see('Enter at most 12 characters.');
  expect(bank.sent('initiateEBillAgreement')).toEqual([]);
});

test('an e-bill is ordered for the customer who is chosen then', async () => {
  const { bank, person } = await openPane({ as: 'Rein' });
  const order = async (customer: string) => {
    await press('Order new');
    await type('Merchant', 'VASI');
    await press('Turvasilm OÜ');
    // The form has to name the current customer before anything is sent, so a customer left over
    // from before the switch would be noticed here.
    await see(customer);
    await type('Contract number', '123456');
    await press('Order');
    await see('The e-invoice has been ordered.');
    await press('Close');
  };
  await order('Rein Kaasik');
  await press('Rein Kaasik');
  await press('Maarja Kaasik');
  await press('E-invoices');
  await order('Maarja Kaasik');
  const customers = person.roles.map(({ customer }) => customer);
  const numberOf = (name: string) => customers.find((customer) => customer.name === name)?.number;
  // The requests are compared in order: the first must carry Rein's customer number and the second
  // Maarja's, as found among the person's roles.
  expect(bank.sent('initiateEBillAgreement')).toMatchObject(
    ['Rein Kaasik', 'Maarja Kaasik'].map((name) => ({
      eBillAgreement: { remitterCustomerNumber: numberOf(name) },
    })),
  );
});

test('e-bills are ordered without a signature, then switched to automatic payment and back', async () => {
  const { bank } = await openNew();
  await press('Order');
  await see('The e-invoice has been ordered.');
  expect(bank.sent('signEBillContractV2')).toHaveLength(0);

  await press('Turvasilm OÜ');
  await see('Ordered e-invoice');
  await payOnDueDate();
  await conclude();
  await see(CONCLUDED);

  await press('Turvasilm OÜ');
  await see('E-invoice standing order');
  await press(MANUAL);
  await press('Confirm changes');
  await press('Yes');
  await see(TERMINATED);
  // The count runs over the whole test: 0 after the order, and still 1 after both changes. The one
  // signature belongs to the switch to automatic payment; the switch back needs none.
  expect(bank.sent('signEBillContractV2')).toHaveLength(1);
  // The ordered e-bill has no agreement id yet, so the first change goes out with an empty one but
  // with a signature container. The second sends null for the container.
  expect(bank.sent('modifyEBillAgreement')).toMatchObject([
    { eBillAgreement: { agreementId: '', signatureContainerId: expect.stringMatching(/./) } },
    { eBillAgreement: { paymentDayType: 'EBA_PAYMENTDAY_MANUAL', signatureContainerId: null } },
  ]);
});

test('an order without an answer is not taken for the automatic payment that is concluded after it', async () => {
  const { bank } = await openNew();
  // Only the first confirmation is held. With once, a confirmation from the second attempt would
  // not be stopped as well.
  const release = bank.hold('confirmEBillAgreement', { once: true });
  await press('Order');
  await see(/^The bank has not answered yet/, { within: 20 });
  await leave();
  await navigate('paymentsTab');
  await press('E-invoices');
  await orderNew();
  await payOnDueDate();
  await conclude();
  // Both attempts are for the same seller and contract number, which is how the app recognises the
  // unanswered request although the terms now differ.
  await see(/you asked for this a minute ago/);
  await press('Yes');
  // The old answer must arrive in the middle of the new attempt, so it is released only after the
  // second signing has been requested and has had time to proceed.
  await until(() => expect(bank.sent('signEBillContractV2')).toHaveLength(1));
  await wait(3000);
  release();
  await see('This e-invoice has already been ordered.');
  await notSee(CONCLUDED);
});

// An unreadable seller contract still leaves a name to show, while an unreadable limit or start
// date has to be announced.
test.each([
  { field: 'sellerContract', shown: 'Sidekiir OÜ' },
  { field: 'agreementLimit', shown: 'Some information could not be loaded.' },
  { field: 'startDate', shown: 'Some information could not be loaded.' },
])('while the bank can’t read an agreement’s $field, the list shows "$shown"', async ({ field, shown }) => {
  await openPane({
    prepare: ({ bank }) =>
      bank.edit('getEBillAgreements', (data) => {
        // Imitates a partial GraphQL answer: the field is null and an error with the same path
        // comes beside the data. The error is what tells a failed field from one that is merely
        // empty.
        data.getEBillAgreements[0][field] = null;
        return [{ message: 'Timeout', path: ['getEBillAgreements', 0, field] }];
      }),
  });
  await see(shown);
});

test('agreements without a number are told apart', async () => {
  await openPane();
  // Each row must open the agreement with its own contract number. If both were looked up by the
  // number they lack, they could lead to the same one.
  for (const [seller, contractNumber] of [
    ['Kihelkonna Vesi OÜ', withReferenceDigit(408816)],
    ['Spordiklubi Sirge Selg', withReferenceDigit(20931)],
  ] as const) {
    await press(seller);
    await see(contractNumber);
    await press('Back');
  }
});

test('an agreement that has ended pays nothing, whatever was chosen, and can be concluded anew', async () => {
  await openPane({
    as: 'Tiit',
    prepare: ({ bank }) => {
      // Gives the ended agreement a due-date choice too, so that "Automatic payment" would appear
      // if the list went by the chosen day alone.
      for (const { terms } of eBillAgreementsOf(bank.world.cast.tiit.customer)) terms.dayType = DUE_DATE;
    },
  });
  await see('Spordiklubi Sirge Selg');
  await see(TERMINATED, { index: 2 });
  await notSee('Automatic payment');

  await press('Spordiklubi Sirge Selg');
  // The form starts from manual although the stored terms say due date, because nothing is paid
  // automatically after the end.
  expect(await control(MANUAL)).toMatchObject({ checked: true });
  await payOnDueDate();
  await conclude();
  await see(CONCLUDED);
  await see('Automatic payment');
  // Exactly one row: the newly concluded agreement takes the place of the ended one in the list.
  expect(texts().filter((text) => text === 'Spordiklubi Sirge Selg')).toHaveLength(1);
});

test('an automatic agreement is signed, changed and ended', async () => {
  const { bank } = await openNew();
  await press(AUTOMATIC);
  await press('Payment day');
  await press('Selected day');
  await wait(1000);
  await press('Payment day');
  await see('Choose a suitable day between 1 and 15');
  // The 16th is the first day beyond the permitted range of 1 to 15.
  expect(await control('16 March 2026')).toBeDisabled();
  await press('5 March 2026');
  // Follow this value through the test: typed as "1 234,5", it is shown as 1 234,50 EUR in the
  // summary and sent as "1234.50" when the agreement is ended.
  await type('Payment limit', '1 234,5');
  await see('You pay larger e-invoices yourself.');
  await press(/^Payer/);
  await press(/Tagavara/);
  await see('Tagavara');
  await press('Conclude agreement');
  // The \s in the pattern accepts any kind of space, including the non-breaking ones that number
  // formatting may insert.
  await see(/^Turvasilm OÜ, Day 5 of each month, Payment limit 1\s234,50\sEUR$/);
  // Declining the conditions sends nothing and returns to the form with its entries intact, so
  // conclude can follow directly.
  await press('No');
  await see('Day 5 of each month');
  await conclude();
  await see(CONCLUDED);

  await press('Turvasilm OÜ');
  await see('Tagavara');
  await see('Day 5 of each month');
  await press('Selected day');
  await press('Due date');
  await press('Confirm changes');
  await see('E-invoice standing order agreement has been changed.');
  // After the change to the due date the two requests differ: the signing carries day 0, while the
  // modification still carries the earlier day 5. Index 1 is the second signing, as the first
  // concluded the agreement.
  expect(bank.sent('signEBillContractV2').at(1)).toMatchObject({ eBillAgreement: { paymentDay: 0 } });
  expect(bank.sent('modifyEBillAgreement')).toMatchObject([{ eBillAgreement: { paymentDay: 5 } }]);

  await press('Turvasilm OÜ');
  await press('Cancel');
  await see(/e-invoices will still arrive/);
  await press('Yes');
  await see(TERMINATED);
  // The merchant goes on sending them.
  await control(/^TU Turvasilm OÜ.*Not paid automatically/);
  expect(bank.sent('deleteEBillAgreement')).toMatchObject([
    { eBillAgreement: { agreementLimit: { value: '1234.50' } } },
  ]);
});

test('the payment day stays when "automatic" is pressed again, also after a look at "manual"', async () => {
  await openPane();
  await press('Sidekiir OÜ');
  // The presses end on the choice they began with. The form then equals the original agreement
  // again, day 14 included, which is why there is nothing to confirm.
  for (const choice of [AUTOMATIC, MANUAL, MANUAL, AUTOMATIC]) await press(choice);
  await see('Day 14 of each month');
  expect(await control('Confirm changes')).toBeDisabled();
});

test('an invoice whose new payment day has passed already is paid when it is due, not at once', async () => {
  await openPane();
  await press('Valgusvood Energia AS');
  await press('Payment day');
  await press('Receipt date at the bank');
  await press('Confirm changes');
  await see('E-invoice standing order agreement has been changed.');
  // The effect is checked outside the agreement, in the list of e-bill payments, where the invoice
  // must keep its due date.
  await navigate('SimplifiedBulkView', { status: Status.EBILL });
  await see('72,18');
  await see('payment date 26.03.2026');
});

test('after a cancelled signing nothing is ordered automatically, and the same agreement can be concluded', async () => {
  const { bank, phoneAnswers } = await openNew();
  await phoneAnswers('silence');
  await payOnDueDate();
  await conclude();
  // The four-digit code appears while the signing waits for the phone, so "Cancel" hits a signing
  // that is under way.
  await see(/^\d{4}$/);
  await press('Cancel');
  await until(async () => expect(await control('Conclude agreement')).not.toBeDisabled());
  await press(MANUAL);
  // Leaves time for a stray confirmation to turn up before the count of 0 is taken.
  await wait(3000);
  expect(bank.sent('confirmEBillAgreement')).toHaveLength(0);

  await phoneAnswers('confirm');
  await payOnDueDate();
  await conclude();
  await see(CONCLUDED);
  // The first request has no id. The second carries the id that the bank gave to the first,
  // because useBillCreation keeps it after a cancelled signing.
  expect(bank.sent('initiateEBillAgreement')).toMatchObject([
    { eBillAgreement: { agreementId: '' } },
    { eBillAgreement: { agreementId: expect.stringMatching(/\d/) } },
  ]);
});

test('a failed signing starts again without another order', async () => {
  const { bank, phoneAnswers } = await openNew();
  await phoneAnswers('refuse');
  await payOnDueDate();
  await conclude();
  await see(/^\d{4}$/);
  await control('Start again');
  await phoneAnswers('confirm');
  await press('Start again');
  await see(CONCLUDED);
  // The retry repeats only the signing. Going back through the whole action would have made this
  // 2.
  expect(bank.sent('initiateEBillAgreement')).toHaveLength(1);
});

test('a number that the merchant does not know can be corrected, for an order as for an agreement', async () => {
  const { bank } = await openNew();
  // Submitting from the field places a plain order, the first of the two requests. Concluding the
  // agreement below makes the second.
  await type('Contract number', 'abcdef', { submit: true });
  await see('The merchant does not know this number.');
  await payOnDueDate();
  await conclude();
  // The message is already on the screen from the first attempt, so waiting for the second request
  // is what ties the next check to the new answer.
  await until(() => expect(bank.sent('initiateEBillAgreement')).toHaveLength(2));
  await see('The merchant does not know this number.');
  await wait(2000);
  await type('Contract number', '123456');
  await press('Conclude agreement');
  await notSee('The merchant does not know this number.');
  await press('Yes');
  await see(CONCLUDED);
});

test('a confirmation that returns false keeps the form, which can be resubmitted', async () => {
  const { bank } = await openNew();
  // The request itself succeeds, and only its result says no. With once, the second press gets the
  // normal answer.
  bank.answer('confirmEBillAgreement', { confirmEBillAgreement: false }, { once: true });
  await press('Order');
  await see('Ordering the e-invoice failed.');
  await press('Order');
  await see('The e-invoice has been ordered.');
});

test.each([
  ['on the same terms', false],
  ['on other terms', true],
])('an e-bill whose confirmation was lost, ordered again %s, is found at the bank', async (_, isChanged) => {
  const { bank } = await openNew();
  // The bank carries out the confirmation but its response is lost, and the refused list keeps the
  // app from looking up what happened. Only both together lead to "could not find out".
  bank.lose('confirmEBillAgreement', { afterEffect: true });
  bank.refuse('getEBillAgreements');
  await press('Order');
  await see(/could not find out/);
  bank.restore();

  // With other terms the user is taken to the existing e-bill and concludes from there, as a
  // change to it. With the same terms the order found at the bank simply counts as success.
  if (isChanged) {
    await payOnDueDate();
    await conclude();
    await see(/already been ordered. You can change/);
    await see('Ordered e-invoice');
    await payOnDueDate();
    await conclude();
    await see(CONCLUDED);
  } else {
    await press('Order');
    await see('The e-invoice has been ordered.');
  }
  // One confirmation in both cases, so neither way ordered the e-bill a second time.
  expect(bank.sent('confirmEBillAgreement')).toHaveLength(1);
});

test('a form that lacks something says what, and takes no limit of 0', async () => {
  await openNew();
  await type('Contract number', '12');
  await press('Order');
  await see(/Enter at least \d characters/);
  await type('Contract number', '123456');
  await payOnDueDate();
  // An empty field reads "No limit", so a typed 0 is a case of its own and gets its own message.
  await see('No limit');
  await type('Payment limit', '0');
  await press('Conclude agreement');
  await see(/The limit must be greater than 0/);
});

test.each([
  ['modifyEBillAgreement', '', 'Confirm changes'],
  ['checkModifyEBillAgreement', false, 'Confirm changes'],
  ['deleteEBillAgreement', false, 'Cancel'],
])('%s returning %j is a failure, also where the bank says no states', async (operation, result, button) => {
  const { bank } = await openPane();
  // Without states the list can't reveal how the operation went, so its own result has to be
  // judged: an empty string or false.
  bank.edit('getEBillAgreements', (data) => {
    for (const agreement of data.getEBillAgreements) agreement.state = null;
  });
  bank.answer(operation, { [operation]: result });
  await press('Sidekiir OÜ');
  // With manual chosen, "Confirm changes" asks the same question as "Cancel" does, so a single
  // "Yes" serves all three rows.
  await press(MANUAL);
  await press(button);
  await press('Yes');
  await see('Technical error');
  expect(currentRoute()?.name).toBe('EBillContract');
});

test('the bank refuses a limit that differs from the one signed', async () => {
  const { bank } = await openPane();
  // Alters the modification on its way to the bank but not the signing request: 41.00 is signed
  // and 410.00 arrives.
  bank.tamper('modifyEBillAgreement', '41.00', '410.00');
  await press('Sidekiir OÜ');
  await type('Payment limit', '41');
  await press('Confirm changes');
  await see('The operation has not been signed.');
});

test('a limit can be changed at a bank that writes "" for its currency', async () => {
  const { bank } = await openPane({
    prepare: ({ bank }) =>
      bank.edit('getEBillAgreements', (data) => {
        // The account's currency is emptied along with the limit's, so the EUR expected below
        // can't have been copied from either.
        for (const { agreementLimit, remitterAccount } of data.getEBillAgreements)
          agreementLimit.currency = remitterAccount.currency = '';
      }),
  });
  await press('Sidekiir OÜ');
  await type('Payment limit', '41');
  await press('Confirm changes');
  await see('E-invoice standing order agreement has been changed.');
  expect(bank.sent('modifyEBillAgreement')).toMatchObject([
    { eBillAgreement: { agreementLimit: { value: '41.00', currency: 'EUR' } } },
  ]);
});

test('going back asks about a new short name, and another press saves it without a signature', async () => {
  const { bank } = await openPane();
  await press('Sidekiir OÜ');
  await press('E-invoice name');
  await type('E-invoice name', 'Internet');
  await press('Confirm');
  await press('Back');
  await see('Would you like to confirm the changes?');
  // "Yes" leads back to the form without saving; the change goes out with the press that follows.
  await press('Yes');
  await press('Confirm changes');
  await see('E-invoice has been changed.');
  await see('Internet');
  expect(bank.sent('signEBillContractV2')).toHaveLength(0);
});

test('a name that the bank would refuse is explained at its field, until it is corrected', async () => {
  const { bank } = await openNew();
  const refusal = 'Invalid data. Please use Latin characters only.';
  await type('E-invoice name', 'Valve 🙂');
  await press('Order');
  await see(refusal);
  // The name is checked in the app, before the first request of an order.
  expect(bank.sent('initiateEBillAgreement')).toEqual([]);
  await type('E-invoice name', 'Valve');
  await notSee(refusal);
  await press('Order');
  await see('The e-invoice has been ordered.');
});

test('an agreement can be changed also if its seller has given out shorter numbers since', async () => {
  await openPane({
    prepare: ({ bank: { world } }) => {
      // 21 digits stand for a number longer than the seller accepts today. Changing only the limit
      // must not have the old number checked again.
      for (const { terms } of eBillAgreementsOf(world.cast.kadri.customer)) terms.serviceId = '1'.repeat(21);
    },
  });
  await press('Sidekiir OÜ');
  await type('Payment limit', '41');
  await press('Confirm changes');
  await see('E-invoice standing order agreement has been changed.');
});

test('an agreement on an account that the profile no longer has shows that account', async () => {
  const { bank } = await openPane({
    prepare: ({ bank }) =>
      bank.on('getEBillAgreements', async (request, forward) => {
        // Replaces the account number in the raw answer of this one query. The profile's own
        // accounts stay as they were, so the agreement's account matches none of them.
        const listed = await (await forward(request)).text();
        return new Response(listed.replaceAll(bank.world.cast.kadri.accounts.everyday.iban, 'EE00CLOSED'), {
          headers: { 'Content-Type': 'application/json' },
        });
      }),
  });
  await press('Sidekiir OÜ');
  await see('EE00CLOSED');
  // The form must not fall back on one of the profile's accounts, which would look as if that one
  // paid.
  await notSee(bank.world.cast.kadri.accounts.everyday.iban);
});

test('an agreement that was never confirmed is not listed', async () => {
  await openPane({ as: 'Tiit' });
  await see('Turvasilm OÜ');
  await notSee('Ankur Kindlustus AS');
});

test('a profile that may only view gets the details, and cannot order', async () => {
  await openPane({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await see('Sadama valve');
  await notSee('Order new');
  await press('Sadama valve');
  await see('day 15');
  await see('Payment limit');
  await see('Termless');
  await press('Back');
  await press('Haljas Jäätmevedu OÜ');
  await see('Ordered e-invoice');
  // Only an automatic payment has one.
  await notSee('Payment limit');
  // Goes straight to the screen behind the hidden button, which has to check the rights itself.
  await navigate('EBillProviderSearch');
  await see('No rights to view e-invoices.');
});

test('an agreement whose limit the bank can’t read isn’t shown as one without a limit', async () => {
  const { bank } = await openPane({
    as: 'Rein',
    profile: 'Emajõe Sadam AS',
    prepare: ({ bank }) => bank.lack('getEBillAgreements', 'agreementLimit'),
  });
  await press('Sadama valve');
  await see('A problem occurred!');
  // The error is on the screen by now, so a short look is enough.
  await notSee('No limit', { within: 0.1 });
  bank.restore();
  await press('Try again');
  await see('day 15');
});

test('a profile without the rights gets the notice in both panes', async () => {
  await openPane({ as: 'Rein', profile: 'Tartu Purjeklubi MTÜ' });
  await see('No rights to view e-invoices.');
  await press('Standing orders');
  await see('No rights to view standing orders.');
});

test('after a change whose response is lost, the open form starts from the refetched agreement', async () => {
  const { bank } = await openPane();
  bank.lose('modifyEBillAgreement', { afterEffect: true });
  await press('Sidekiir OÜ');
  await type('Payment limit', '41');
  // Only the lookup right after the lost response fails. A later one succeeds and brings the
  // agreement with the limit of 41.
  bank.refuse('getEBillAgreements', { once: true });
  await press('Confirm changes');
  await see(/could not find out/);
  // The button is disabled once the refetched agreement is the new starting point: 41 in the form
  // equals 41 at the bank. Typing 42 makes a difference again.
  await until(async () => expect(await control('Confirm changes')).toBeDisabled());

  bank.restore();
  await type('Payment limit', '42');
  await press('Confirm changes');
  await see('E-invoice standing order agreement has been changed.');
});
