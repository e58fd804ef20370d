/*
 * Runs the payment forms of the app against a test bank whose source account can't cover the
 * amount. Each row of the table says how to open and fill one form, which button sends it and
 * which account has to receive money. The shared test body then drives them all the same way:
 * refusal, money arriving, a press that clears the refusal, a press that goes on. A separate test
 * counts requests to show that a form with other gaps doesn't ask the bank again.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { depositsOf } from '@bank/features/deposits/deposits';
import { addSaver } from '@bank/features/saver/seed';
import type { Account } from '@bank/people/types';
import { control, navigate, notSee, openApp, press, see, type, wait } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { fillPayment } from '@tests/newPayment';
import { expect, test } from 'vitest';

const REFUSED = 'Insufficient funds in the account';
const cardNumber = '9043002000001954';

/**
 * Leaves the card's credit form filled but not sent. Both credit rows share it and differ only in
 * the transfer that they press first.
 */
const openCredit = async (transfer: string, amount: string) => {
  await navigate('CreditCardCreditSettings', { cardNumber });
  await press(transfer);
  await type('Amount', amount);
};

interface Row {
  form: string;
  as?: string;
  profile?: string;
  /**
   * Has to end with the form ready for `button`, since the test presses that straight afterwards.
   */
  fill: (amount: string, bank: TestBank) => Promise<unknown>;
  button: string;
  /**
   * The control that proves that the form went on. Rows without it expect "Confirm".
   */
  next?: string;
  /** Where the money is lacking, if not in Kadri's everyday account. */
  source?: (bank: TestBank) => Account | undefined;
}

/**
 * Looks through the roles of all people, because the deposit belongs to the customer Mia Saar
 * while Helmi is the one signed in. Gives undefined if she has no deposit.
 */
const depositOfMia = ({ people }: TestBank) =>
  people
    .flatMap(({ roles }) => roles)
    .filter(({ customer }) => customer.name === 'Mia Saar')
    .flatMap(({ customer }) => depositsOf(customer))[0];

test.each<Row>([
  { form: 'a payment', fill: fillPayment, button: 'Pay' },
  {
    form: 'a transfer to the saver',
    // The saver has to exist before the form opens, as the route needs its id. Its principal
    // account is the everyday one, which is why this row needs no `source`.
    fill: async (amount, { world }) => {
      const { customer, accounts } = world.cast.kadri;
      const { id } = addSaver(world, customer, { principalAccount: accounts.everyday });
      await navigate('DigitalSaverPaymentForm', { id, type: 'IN' });
      await type('Amount', amount);
    },
    button: 'Add money',
  },
  {
    form: "a payout from a children's deposit",
    as: 'Helmi',
    profile: 'Mia Saar',
    fill: async (amount, bank) => {
      await navigate('DigitalSaverPaymentForm', { id: depositOfMia(bank)?.id ?? '', type: 'OUT' });
      await type('Amount', amount);
    },
    button: 'Withdraw',
    // A payout draws on the deposit's own account, so money arriving in the everyday account
    // wouldn't help here.
    source: (bank) => depositOfMia(bank)?.account,
  },
  {
    form: 'a term deposit',
    // The amount is typed on an early step. The choice of extension has to be made and confirmed
    // before the "Continue" that the test presses can send anything.
    fill: async (amount) => {
      await navigate('CreateDeposit');
      await type('Amount', amount);
      await press('Continue');
      await press('Automatic extension');
      await press('No extension');
      await press('Confirm');
    },
    button: 'Continue',
    next: 'Conclude the agreement',
  },
  {
    form: "a repayment of a card's credit",
    fill: (amount) => openCredit('Add money', amount),
    button: 'Pay',
  },
  {
    form: "a transfer from a card's credit",
    fill: (amount) => openCredit('From card to account', amount),
    button: 'Pay',
    // This transfer spends the card's credit, while the repayment above spends the everyday
    // account and so has no `source`.
    source: ({ world }) =>
      cardsOf(world.cast.kadri.customer).find(({ number }) => number === cardNumber)?.credit,
  },
])(
  '$form that lacks the money takes one press to see that it has come, and the next sends it',
  async ({ as, profile, fill, button, next = 'Confirm', source }) => {
    const { bank } = await openApp({ as, profile });
    await fill('20000', bank);
    await press(button);
    await see(REFUSED);
    // A second look after a second shows that the refusal stays until the user presses again.
    await wait(1000);
    await see(REFUSED);

    const to = source ? source(bank) : bank.world.cast.kadri.accounts.everyday;
    if (!to) throw new Error('There is no such account');
    // The ledger counts in cents: 30_000_00 is 30,000.00, enough to cover the 20000 that was
    // typed.
    bank.world.ledger.receive({ to, from: { name: 'Teine pank' }, cents: 30_000_00 });
    // The first press only finds that the money has come and takes the refusal away. The second
    // one sends the form.
    await press(button);
    await notSee(REFUSED);
    await press(button);
    await control(next);
  },
);

test('a press on a form that lacks more than money asks the bank for nothing', async () => {
  const { bank } = await openApp({ route: ['NewPaymentForm', { mode: 'payNewRecipient' }] });
  // Notes the count before the press and waits a second after it, so that a request sent with a
  // delay is counted too.
  const requestsOfPress = async () => {
    const { length } = bank.requests;
    await press('Pay');
    await wait(1000);
    return bank.requests.length - length;
  };
  // First nothing is filled in. Then the amount is too large as well, but the recipient is still
  // lacking, so reading the balance anew couldn't make the form ready.
  expect(await requestsOfPress()).toBe(0);
  await type('Amount', '20000');
  expect(await requestsOfPress()).toBe(0);
});
