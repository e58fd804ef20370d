/*
 * Drives both directions of a credit card transfer through the whole app against a simulated bank,
 * and compares what the screen says with what the bank has booked and received. The tests start
 * with openCredit, and may alter the bank's answers beforehand through prepare or midway through
 * bank. Those that take money from the card share payFromCard, which stops at the confirmation
 * step. At the start, 56,40 of a credit line of 1 500,00 is used, and many expected sums rest on
 * that.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { ordersAt } from '@bank/features/payments/orders';
import { balanceOf } from '@bank/people/bookings';
import { control, field, notSee, openApp, press, pressBackKey, see, type, until, wait } from '@tests/app';
import { without } from '@tests/scant';
import { expect, test } from 'vitest';

/**
 * Ends in 1954, which the screens show as Credit card *1954.
 */
const cardNumber = '9043002000001954';

type Options = Parameters<typeof openApp>[0];

/**
 * The given options are spread last, so a test may replace the route, as the first one does. It
 * throws at once if the card has no credit, before a test can fail for a less obvious reason.
 */
const openCredit = async (options: Options = {}) => {
  const app = await openApp({ as: 'Kadri', route: ['CreditCardCreditSettings', { cardNumber }], ...options });
  const { customer, accounts } = app.bank.world.cast.kadri;
  const line = cardsOf(customer).find(({ number }) => number === cardNumber)?.credit;
  if (!line) throw new Error('Kadri has no credit card');
  return { ...app, customer, accounts, line };
};

const payFromCard = async (amount = '100') => {
  await press('From card to account');
  await type('Amount', amount);
  await press('Pay');
  await see('Payment date');
};

test('a transfer from the cards tab to the account needs no signature, is made once, and updates the credit', async () => {
  const { bank, accounts } = await openCredit({ route: ['cardsTab', { cardNumber }] });
  const before = balanceOf(accounts.everyday).balance;

  await payFromCard('120,5');
  await see('1,21 EUR');
  // Delays the answer so that the second press of Confirm falls while the first is running; only
  // one confirmation may reach the bank.
  bank.delay('confirmPayment', 1000);
  await press('Confirm');
  await press('Confirm');

  await see('Kadri Lepik will receive 120,50 EUR');
  await press('Close');
  // 1 500,00 less 56,40 used, 120,50 moved and 1,21 charged leaves 1 321,89. The charge falls on
  // the credit: the account receives the full 120,50.
  await see('1 321,89');
  expect(balanceOf(accounts.everyday).balance).toBe(before + 12_050);
  expect(bank.sent('confirmPayment')).toHaveLength(1);

  await press('Operations');
  await see('-120,50');
});

test('what is taken from an extra card is paid to the owner of its credit, by name', async () => {
  const { bank } = await openCredit({
    prepare: ({ bank }) =>
      bank.edit('getDebitCreditCardsV2', ({ getDebitCreditCardsV2: { creditCards } }) => {
        // Both fields are needed: beneficiaryNameOf uses the owner's name only for an additional
        // card whose owner isn't the customer.
        for (const card of creditCards)
          Object.assign(card, { isAdditionalCard: true, loanOwnerName: 'Marko Kivisild' });
        return undefined;
      }),
  });
  await payFromCard();
  expect(bank.sent('initiatePayment')).toMatchObject([{ payment: { beneficiaryName: 'Marko Kivisild' } }]);
});

test('the used credit is offered for repayment, and is paid from the chosen account', async () => {
  const { accounts, line } = await openCredit();
  await press('Add money');
  expect((await field('Amount')).value).toBe('56,40');

  // Changing the payer leaves the offered 56,40 in place, since the offer is made for the linked
  // account.
  await press(/Igapäevane.*EUR/);
  await press(/Tagavara/);
  await see('Credit card *1954');
  await press('Pay');
  await control('Confirm');
  await see('Credit card *1954');
  await press('Confirm');
  await see('Payment made');
  await press('Close');

  // With the used 56,40 repaid, the whole line is available again, and the money has left the
  // chosen account, not the linked one.
  await see('1 500,00');
  expect(balanceOf(line).balance).toBe(0);
  expect(accounts.rainyDay.bookings.at(-1)).toMatchObject({
    cents: -5640,
    description: 'Payment to credit card',
  });
});

test('where the bank does not say what can be spent, the booked balance repays the credit', async () => {
  const { line } = await openCredit({ prepare: ({ bank }) => bank.intercept(without('usable')) });
  await press('Add money');
  // An offer appears only if the account's funds are known and cover it, so 56,40 here shows that
  // the balance stood in for the missing figure.
  expect((await field('Amount')).value).toBe('56,40');
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  expect(balanceOf(line).balance).toBe(0);
});

test('no repayment is offered where the bank does not say what is used', async () => {
  await openCredit({ prepare: ({ bank }) => bank.intercept(without('loanMonthlyAvailable')) });
  await see('Amount unknown');
  await press('Add money');
  expect((await field('Amount')).value).toBe('');
  // A missing available sum must not be read as zero, which would make the whole line of 1 500,00
  // look used.
  await notSee('1 500,00 EUR');
});

test('whoever may not pay from the linked account reads why, and chooses another', async () => {
  await openCredit({
    prepare: ({ bank, person: { roles } }) => {
      const { everyday } = bank.world.cast.kadri.accounts;
      // Only the linked account is limited to READ; the default is WRITE, which is why Tagavara
      // can pay.
      if (roles[0])
        Object.assign(roles[0], { accountRights: { [everyday.iban]: 'READ' }, defaultAccountRight: 'WRITE' });
    },
  });
  await notSee('From card to account');
  await press(/^Add money/);
  await press('Pay');
  await see('You have no right to pay from this account.');
  await press(/Igapäevane.*EUR/);
  await press(/Tagavara/);
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
});

test('Pay checks the amount against the account that is chosen now', async () => {
  const { bank } = await openCredit();
  await press('Add money');
  await type('Amount', '5000');
  await press(/Igapäevane.*EUR/);
  await press(/Tagavara/);

  // The 5000 was typed before the payer changed. The error concerns the account chosen last, the
  // focus goes to the amount, and nothing is sent.
  await press('Pay');
  await see('Insufficient funds in the account');
  expect(document.activeElement).toBe(await field('Amount'));
  expect(bank.sent('initiatePayment')).toEqual([]);
});

test('without the linked account, the amount goes in the currency of the one that is chosen', async () => {
  const { bank } = await openCredit({
    prepare: ({ bank }) => {
      for (const card of cardsOf(bank.world.cast.kadri.customer))
        if (card.number === cardNumber) card.account = undefined;
    },
  });
  await press('Add money');
  await type('Amount', '10');
  await press('Pay');
  // The error repeats words that the form already shows, so a second match is needed to prove it.
  await see('Select account', { index: 1 });

  await press('Select account');
  await press(/Tagavara/);
  await press('Pay');

  await see('Payment date');
  expect(bank.sent('initiatePayment')).toMatchObject([
    { payment: { amount: { value: '10.00', currency: 'EUR' } } },
  ]);
});

test('transferring all available credit leaves nothing for the fee: an error shows until the sheet is left, and no order is created', async () => {
  const { customer, line } = await openCredit();
  await press('From card to account');
  await press('Pay');
  expect(document.activeElement).toBe(await field('Amount'));
  // The cents become 1443.60, exactly the available credit. The form lets that through, as the
  // amount doesn't exceed the funds, and it is the bank that refuses it for the fee.
  await type('Amount', (balanceOf(line).usable / 100).toFixed(2));
  await press('Pay');

  await see(/^There is not enough money in the account: a charge of/);
  await see(/the service fee according to the price list is added/);
  expect(ordersAt(customer, 'unconfirmed').filter(({ account }) => account === line)).toEqual([]);

  await wait(2000);
  // Leaving has to be confirmed with Yes, because an amount has been typed.
  await pressBackKey();
  await press('Yes');
  await notSee(/^There is not enough money/);
});

test('going back keeps the form, and another amount changes the payment, which stays when the sheet is closed', async () => {
  const { customer } = await openCredit();
  await payFromCard('12,5');
  await see('Credit card *1954');
  await press('Back');
  await see('Credit card *1954');
  // Accepts the amount as typed or with its cents filled in.
  expect((await field('Amount')).value).toMatch(/^12,50?$/);
  await type('Amount', '13');
  await press('Pay');
  await see('Payment date');
  // One order, not two: paying again changed the order that was already at the bank.
  expect(ordersAt(customer, 'unconfirmed')).toMatchObject([{ cents: 13_00 }]);
  await press('Back');
  await press('Close');
  await see(
    'The payment that you have entered stays on the Payments page until it is confirmed or cancelled.',
  );
});

test('a transfer is cancelled only when the bank confirms it', async () => {
  const { bank, customer } = await openCredit();
  const refusal = { id: '1', status: 'ERROR', errorText: 'Too late to cancel.' };
  // The request itself is answered, but the one payment in it is refused, and only the first time,
  // so the second Cancel goes through.
  bank.answer('deletePayments', { deletePayments: [refusal] }, { once: true });
  await payFromCard();

  await press('Cancel');
  await press('Yes');
  await see('Too late to cancel.');
  await press('Close');
  expect(ordersAt(customer, 'unconfirmed')).toHaveLength(1);

  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  await notSee('Payment date');
  expect(ordersAt(customer, 'unconfirmed')).toEqual([]);
});

test('a confirmation whose response is lost closes the sheet, reloads the credit and claims no success', async () => {
  const { bank } = await openCredit();
  await payFromCard();
  const reloads = bank.sent('getDebitCreditCardsV2').length;
  // With afterEffect the payment is carried out and only its answer is lost, so the app can't know
  // the result and must not claim success.
  bank.lose('confirmPayment', { afterEffect: true });

  await press('Confirm');
  await wait(60_000);

  await until(() => expect(bank.sent('getDebitCreditCardsV2').length).toBeGreaterThan(reloads));
  await notSee('Payment made');
  await notSee('Payment date');

  bank.restore();
  // A later payment that succeeds is reported as such, while the doubt about the first one is
  // still told.
  await press('Add money');
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  await see(/^We could not find out whether the payment was made/);
});

test('a transfer that waits for another signatory is confirmed, and no error', async () => {
  const { bank } = await openCredit();
  bank.answer('confirmPayment', { confirmPayment: { isCompleted: false } }, { once: true });
  await payFromCard();
  await press('Confirm');
  await see('Payment confirmed!');
  await see('Payment must also be signed by a second signatory.');
  await press('Close');
  await notSee('Payment date');
});

test('whoever leaves a transfer without an answer is asked once, and told what is true', async () => {
  const { bank } = await openCredit();
  await payFromCard();
  // The confirmation has been sent and stays unanswered, so the app may neither call the order
  // unconfirmed nor promise that nothing will happen.
  bank.hold('confirmPayment');
  await press('Confirm');
  await see(/not answered yet/, { within: 20 });
  await press('Close', { index: 1 });
  await press('Close');
  await see('The bank has not answered yet. What you asked for may still be done.');
  await notSee(/unconfirmed/);
  await press('Yes');
  await notSee('Do you want to leave?');
  await notSee('Payer');
});
