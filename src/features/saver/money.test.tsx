/*
 * Moves money into and out of savers through the rendered app, against a simulated bank whose
 * ledger the tests can read and change. A test usually opens a saver, notes its balance, enters an
 * amount, confirms it, and then compares both the screen and the ledger with the noted balance.
 * Late, lost or refused answers are arranged on the bank before the step that they should affect,
 * so the order of those lines matters. Ledger amounts are whole cents, grouped as euros and cents:
 * 30_50 is 30,50 EUR.
 */
import { depositBalance, depositsOf } from '@bank/features/deposits/deposits';
import { accruedInterest } from '@bank/features/deposits/interest';
import { ordersOf } from '@bank/features/payments/orders';
import { saverOf } from '@bank/features/saver/savers';
import { addSaver } from '@bank/features/saver/seed';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { balanceOf } from '@bank/people/bookings';
import { makeIban } from '@bank/people/iban';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  pressBackKey,
  see,
  texts,
  type,
  wait,
} from '@tests/app';
import { openSaver } from '@tests/saver';
import { without } from '@tests/scant';
import { expect, test, vi } from 'vitest';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { formatDecimal } from '@/core/money/amount';
import { selectCurrentAccount } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';

/**
 * Gives ledger cents as the app writes them, but with plain spaces instead of non-breaking ones.
 * The result serves both as expected text and as typed input.
 */
const written = (cents: number) => formatDecimal(cents / 100).replaceAll('\u00a0', ' ');

/**
 * Submits from the field itself, so the form's own button is not pressed. The next step is the
 * confirmation or, for a payout, the choice of method.
 */
const enter = async (button: string, amount: string) => {
  await press(button);
  await type('Amount', amount, { submit: true });
};

// Covers the whole way in: choosing another account, a refused amount, a corrected one, the
// confirmation and the return to the overview.
test('money goes in from the account that the form names', async () => {
  const { bank, saver } = await openSaver();
  const before = depositBalance(saver);
  await press('Add money');
  await type('Amount', '250');
  await press(/Arvelduskonto/);
  await press(/Majapidamine/);
  await see('Insufficient funds in the account');
  await press('Add money');
  // A refused amount puts the focus back in its field, and the next line proves that the form
  // stopped it before anything was sent to the bank.
  expect(document.activeElement).toBe(await field('Amount'));
  expect(bank.sent('initiatePayment')).toHaveLength(0);
  await type('Amount', '30,5');
  await press('Add money');
  await control('Confirm');
  await see('Majapidamine');
  await press('Confirm');
  await see('Payment made.');
  await see(written(before + 30_50));
  // The first route is cut off. That the overview is the only one left shows that form and
  // confirmation are both gone, so going back can't reach a finished payment.
  expect(rootNavigation.getRootState()?.routes.slice(1)).toMatchObject([{ name: 'DigitalSaverOverview' }]);

  // The account had 200,00 to spend, which is why 250 was refused. After 30,50 the reopened form
  // must show 169,50, not the old figure.
  await press('Add money');
  await see('Available funds 169,50 EUR');
});

// The bank's answers arrive here without their usable amount. The form must then accept 5,17 on
// the strength of the booked balance instead of treating the account as empty.
test('where the bank does not say what can be spent, the booked balance feeds the saver', async () => {
  const { saver } = await openSaver({ prepare: ({ bank }) => bank.intercept(without('usable')) });
  const before = depositBalance(saver);
  await enter('Add money', '5,17');
  await press('Confirm');
  await see('Payment made.');
  expect(depositBalance(saver)).toBe(before + 5_17);
});

test('a transfer that takes another signature says so, and leaves the form', async () => {
  const { bank } = await openSaver();
  await enter('Add money', '30,5');
  // Set after the amount is entered and before Confirm, so it is this confirmation that comes back
  // as not completed. The app must name the second signatory instead of reporting the payment as
  // made.
  bank.answer('confirmPayment', { confirmPayment: { isCompleted: false } });
  await press('Confirm');
  await see('Payment confirmed!');
  await see(/second signatory/);
  await press('Close');
  expect(rootNavigation.getRootState()?.routes.slice(1)).toMatchObject([{ name: 'DigitalSaverOverview' }]);
});

test.each(['Withdraw', 'Closing the Coinvale'])(
  'a saver that holds less than the fee, too near its end for a free payout, says why it pays nothing out: %s',
  async (button) => {
    // The saver is changed in the bank's own world: it ends on 30.03.2026, and a charge of the
    // balance less 40 takes all but 40 cents. That is below the fee of 1,00 EUR.
    const { saver } = await openSaver({
      prepare: ({ bank: { world }, person }) => {
        const own = person.roles.map(({ customer }) => saverOf(customer)).find(Boolean);
        if (!own) throw new Error('There is no saver');
        own.endDate = '2026-03-30';
        world.ledger.charge({ from: own.account, cents: depositBalance(own) - 40, description: 'Tasu' });
      },
    });
    if (button === 'Withdraw') await enter(button, '0,40');
    else {
      // Closing is reached through the settings and a question, while a withdrawal starts from the
      // overview. Both must end in the same explanation.
      await press('Settings');
      await press(button);
      await press('Yes');
    }
    await see(/less than the service fee of 1,00 EUR.*30\.03\.2026/);
    // With neither payout possible, the choice between them must not be offered, and the 40 cents
    // stay where they are.
    await notSee('When would you like to withdraw the money?');
    expect(depositBalance(saver)).toBe(40);
  },
);

// Answering No keeps the transfer at its confirmation, so Cancel can be pressed again. Only Yes
// cancels it.
test('a transfer that is cancelled at its confirmation is removed from the payments', async () => {
  const { person } = await openSaver();
  await enter('Add money', '5');
  await press('Cancel');
  await press('No');
  await press('Cancel');
  await press('Yes');
  await see('Payment cancelled');
  // Looks through the orders of every customer the person acts for. The order of 5,00 must be gone
  // altogether, not just marked as cancelled.
  const orders = person.roles.flatMap(({ customer }) => ordersOf(customer));
  expect(orders.filter(({ cents }) => cents === 5_00)).toEqual([]);
});

test('after a transfer that was left without an answer, the form asks, and enters another', async () => {
  const { bank, saver } = await openSaver();
  const before = depositBalance(saver);
  // Only the first confirmation is late. It takes 20 seconds, longer than the app waits, so the
  // notice comes first and the result is reported after the user has gone back to the form.
  bank.answerLate('confirmPayment', 20_000, { once: true });
  await enter('Add money', '5,17');
  await press('Confirm');
  await see(/has not answered yet/, { within: 17 });
  await press('Back');
  await see(/^5,17 EUR moved to/, { within: 10 });
  await type('Amount', '7', { submit: true });
  // The late transfer did go through, so the form mentions it before it takes another. The balance
  // has to grow by both: 5,17 and 7,00 make 12,17.
  await see(/^You paid 5,17 EUR to Reis Islandile/);
  await press('Yes');
  await press('Confirm');
  await see('Payment made.');
  expect(depositBalance(saver)).toBe(before + 12_17);
});

test('whoever thinks better of a transfer reads that it waits for its confirmation', async () => {
  await openSaver();
  await enter('Add money', '5');
  // Waits until the confirmation is on screen. The first Back then returns to the form, and the
  // second leaves it and brings up the message.
  await control('Cancel');
  await press('Back');
  await press('Back');
  await see(
    'The payment that you have entered stays on the Payments page until it is confirmed or cancelled.',
  );
});

test("a request to pay that opens over a transfer's confirmation leaves the transfer there", async () => {
  const { bank, saver } = await openSaver();
  const before = depositBalance(saver);
  await enter('Add money', '5,17');
  // The transfer must have reached its confirmation before the link opens, or there would be
  // nothing for the request to cover.
  await see('Payment date');
  // Arranged before the link is opened, because its id, a1, is what the form asks the bank about.
  bank.answer('/request-to-pay/a1', {
    beneficiaryName: 'Marko Kivisild',
    beneficiaryAccount: { accountNumber: makeIban('91', 20417733), currency: 'EUR' },
    amount: { value: '7.50', currency: 'EUR' },
    description: 'Lõuna',
  });
  await openLink('NewPaymentForm?id=a1');
  await press('Pay');
  await see('Entered by');
  // Leaves the request unpaid: back to its form, then out of it, with a question to answer on the
  // way.
  await press('Back');
  await press('Back');
  await press('Yes');

  await see('5,17');
  await press('Confirm');
  await see('Payment made.');
  expect(depositBalance(saver)).toBe(before + 5_17);
  // One confirmation in all: the saver's transfer was signed, and the request to pay never was.
  expect(bank.sent('confirmPayment')).toHaveLength(1);
});

// The card payment arrives while one of two calls is still under way. Entering the amount is
// enough to start initiatePayment, whereas confirmPayment also needs Confirm to be pressed.
test.each([
  { during: 'initiatePayment', steps: [] },
  { during: 'confirmPayment', steps: ['Confirm'] },
])('a card payment that arrives during $during stays in front', async ({ during, steps }) => {
  const { bank, event } = await openSaver();
  bank.delay(during, 5000);
  await enter('Add money', '5');
  for (const step of steps) await press(step);
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  // The held answer comes after 5 seconds, so 8 seconds let it arrive behind the card payment.
  // Handling it must not navigate away from what is in front.
  await wait(8000);
  expect(currentRoute()?.name).toBe('MasterCardPaymentView');
});

test('a transfer that a card payment has covered while it was entered is not entered twice', async () => {
  const { bank, event, person } = await openSaver();
  bank.delay('initiatePayment', 5000);
  await enter('Add money', '5,17');
  await event('card-payment', { amount: 24.9 });
  await see('Raamatupood Lehekülg');
  // By now the bank has answered initiatePayment, so the order exists although its confirmation
  // was covered. Add money has to pick up that order.
  await wait(8000);
  await pressBackKey();
  await press('Add money');
  await press('Confirm');
  await see('Payment made.');
  const entered = person.roles.flatMap(({ customer }) => ordersOf(customer));
  // Matching against a list also checks its length, so a second order for 5,17 would fail here,
  // even an unconfirmed one.
  expect(entered.filter(({ cents }) => cents === 5_17)).toMatchObject([{ stage: 'done' }]);
});

test('money goes in from the linked account when the current one is not in euros', async () => {
  const { bank, person } = await openApp();
  const customer = person.roles[0]?.customer;
  // Takes the customer's last account in euros as the linked one, while the dollar account is made
  // current below. The form can't simply use the current account.
  const principalAccount = customer?.accounts.findLast(({ currency }) => currency === 'EUR');
  const dollars = getState().profile.currentProfile.accounts.find(({ currency }) => currency === 'USD');
  if (!customer || !principalAccount || !dollars) throw new Error('Kadri lacks an account');
  const saver = addSaver(bank.world, customer, { principalAccount });
  // The store changes outside any user action, so act applies the resulting renders. The void
  // keeps the result of dispatch from being returned to act.
  act(() => void dispatch(selectCurrentAccount(dollars)));
  await navigate('DigitalSaverOverview', { agreementId: saver.id });
  const own = balanceOf(principalAccount).balance;
  await enter('Add money', '5');
  await press('Confirm');
  await see('Payment made.');
  expect(balanceOf(principalAccount).balance).toBe(own - 5_00);
});

// In both cases the app gets no answer and can't tell what happened. With true the bank has booked
// the payment, with false it has not.
test.each([true, false])(
  'a lost confirmation (took effect: %s) closes the form and shows the true balance',
  async (afterEffect) => {
    const { bank, saver } = await openSaver();
    const before = depositBalance(saver);
    await enter('Add money', '5');
    bank.lose('confirmPayment', { afterEffect });
    await press('Confirm');
    await see(/could not find out whether the payment was made/);
    // The same message must be followed by a balance read from the bank: 5,00 more if the payment
    // took effect, unchanged if not.
    await see(written(before + (afterEffect ? 5_00 : 0)));
    expect(rootNavigation.getRootState()?.routes.slice(1)).toMatchObject([{ name: 'DigitalSaverOverview' }]);
  },
);

test('an immediate payout of too much is capped at the balance less the fee', async () => {
  const { saver } = await openSaver();
  // Both balances are read before the payout, because the final check depends on their old values.
  const [saved, own] = [depositBalance(saver), balanceOf(saver.principalAccount).balance];
  await enter('Withdraw', '99999');
  // The typed amount gives way to the highest one that leaves room for the fee. From 500,00 saved,
  // 499,00 would be paid out and 1,00 charged, which leaves 0,00.
  await see(new RegExp(`The maximum withdrawal amount is ${written(saved - 1_00)}`));
  await press(/Immediately/);
  await see('1,00 EUR');
  await press('Confirm');
  await see('Payment made.');
  await see('0,00');
  expect(balanceOf(saver.principalAccount).balance).toBe(own + saved - 100);
});

test.each(['Add money', 'Withdraw'])(
  'an amount that is corrected at the confirmation leaves no second payment: %s',
  async (button) => {
    const { person } = await openSaver();
    // A payout asks for its method each time the amount is submitted, so this runs again after the
    // correction. For a deposit it does nothing.
    const chooseMethod = () => (button === 'Withdraw' ? press(/Immediately/) : undefined);
    await enter(button, '20');
    await chooseMethod();
    await control('Confirm');
    await press('Back');
    await type('Amount', '15', { submit: true });
    await chooseMethod();
    await press('Confirm');
    await see('Payment made.');
    const entered = person.roles.flatMap(({ customer }) => ordersOf(customer));
    // Orders still awaiting confirmation are left out of the comparison. Among the rest there must
    // be just the corrected 15,00, and no trace of the 20,00.
    expect(entered.filter(({ stage }) => stage !== 'awaiting')).toMatchObject([
      { stage: 'done', cents: 15_00 },
    ]);
  },
);

test('a free payout is made the next day, and leaves no fee behind', async () => {
  const { bank, saver } = await openSaver();
  const saved = depositBalance(saver);
  // The whole balance can be entered, since a payout on the next day takes no fee.
  await enter('Withdraw', written(saved));
  await press(/During the next day/);
  await see('21.03.2026');
  expect(texts()).not.toContain('Charges');
  await press('Confirm');
  await see(/will reach your account the next day/);
  // Confirming only schedules the payout. The money stays in the saver until its day has come.
  expect(depositBalance(saver)).toBe(saved);

  // The clock has to pass the payout day before the bank is called again. Only then is the balance
  // expected to be zero.
  vi.setSystemTime(new Date('2026-03-21T13:00'));
  await bank.demo('conditions', {});
  expect(depositBalance(saver)).toBe(0);
});

test.each(['Add money', 'Withdraw'])(
  'someone who may not confirm payments saves the order for others: %s',
  async (button) => {
    // This user may enter payments for the profile but not confirm them. The order must therefore
    // reach the bank once, without any attempt at a confirmation.
    const { bank } = await openSaver({ as: 'Jaanus', profile: 'Maret Ilves' });
    await enter(button, '5');
    if (button === 'Withdraw') await press(/Immediately/);
    await see(/You don’t have the right to confirm payments/);
    await press('Save');
    await see('View transactions');
    expect(bank.sent('initiatePayment')).toHaveLength(1);
    expect(bank.sent('confirmPayment')).toEqual([]);
  },
);

// Each method is paired with the state in which it leaves the saver, and the same number later
// decides how much must have arrived.
test.each([
  { method: /Immediately/, state: 4 },
  { method: /During the next day/, state: 5 },
])('a saver is closed with a signature: $method', async ({ method, state }) => {
  const { saver } = await openSaver();
  const [saved, own] = [depositBalance(saver), balanceOf(saver.principalAccount).balance];
  // Read before closing, while the saver still runs, so that it can be compared with the settings
  // page and with the payout.
  const interest = accruedInterest(saver, '2026-03-20');
  await press('Settings');
  // The anchors make the whole text match, and \s also accepts a non-breaking space before the
  // currency.
  await see(new RegExp(`^${written(interest)}\\sEUR$`));
  await press('Closing the Coinvale');
  await press('Yes');
  await press(method);
  await see('The Coinvale agreement has been terminated.');
  expect(currentRoute()?.name).toBe('moreTab');
  expect(saver.state).toBe(state);
  // The immediate payout brings savings and interest less the fee of 100 cents. With the other
  // method nothing has arrived yet, so the difference is 0.
  expect(balanceOf(saver.principalAccount).balance - own).toBe(state === 4 ? saved + interest - 100 : 0);
  // Opens the closed saver again by its id. The wait gives the page time to settle, because text
  // that is absent at once might still appear.
  await navigate('DigitalSaverOverview', { agreementId: saver.id });
  await wait(1000);
  expect(texts()).not.toContain('Add money');
});

test("a children's deposit is filled and paid out through the same form", async () => {
  const { person } = await openApp({ as: 'Helmi', profile: 'Mia Saar' });
  // The profile can reach several customers, so the deposits are narrowed down to those of the
  // child.
  const [deposit] = person.roles.flatMap(({ customer }) =>
    customer.firstName === 'Mia' ? depositsOf(customer) : [],
  );
  if (!deposit) throw new Error('Mia has no deposit');
  const before = depositBalance(deposit);
  await navigate('ChildDepositDetailsView', { id: deposit.id });
  await enter('Add money', '15');
  await see("Children's deposit");
  await press('Confirm');
  await see('Payment made.');
  await see(`${written(before + 15_00)} EUR`);
  expect(currentRoute()?.name).toBe('ChildDepositDetailsView');

  await press(/Withdraw|Make a pay/i);
  // One cent more than the deposit now holds is refused, while the exact balance in the next
  // attempt is accepted.
  await type('Amount', written(before + 15_01));
  await see('Insufficient funds in the account');
  await type('Amount', written(before + 15_00), { submit: true });
  await see(/The starting capital/);
  await press('Confirm');
  await see('25,00 EUR');
});

test('a payment to someone else feeds the saver, and a transfer between own accounts does not', async () => {
  const { bank, person, saver } = await openSaver();
  const before = depositBalance(saver);
  const from = saver.principalAccount;
  // Takes the customer's second account and falls back to the linked one if there is none.
  const [, own = from] = person.roles[0]?.customer.accounts ?? [];
  // The payment of 12,30 is rounded up to 13,00, which saves 0,70. The two transfers of 5,10 would
  // add 0,90 each if they counted, so a gain of exactly 70 cents excludes them both.
  bank.world.ledger.transfer({ from, to: { name: 'Lillepood' }, cents: 12_30 });
  bank.world.ledger.transfer({ from, to: own, cents: 5_10 });
  bank.world.ledger.transfer({ from: own, to: { name: 'Unlinked' }, cents: 5_10 });
  await press(/View transactions/);
  await press(/From transfers/);
  await see('+0,70');
  expect(depositBalance(saver)).toBe(before + 70);
});

test('a standing order into the saver is made from its banner, and listed', async () => {
  await openSaver({ as: 'Jaanus' });
  // The saver's own agreement comes first, because the banner for regular payments is expected
  // only after it. The same button text later concludes the standing order.
  await press('Conclude the agreement');
  await press('Agree');
  await see('Set up regular payments to make saving easier.');
  await press('Set');
  await type('Amount', '10');
  await press('Conclude the agreement');
  await press('Yes');
  await see('10,00 EUR / Every month');
  expect(currentRoute()?.name).toBe('DigitalSaverOverview');
});

test('no second standing order into the saver is suggested while the bank can’t read all of them', async () => {
  await openSaver({
    prepare: ({ bank }) =>
      bank.edit('getRegularPaymentAgreements', (data) => {
        // The first agreement serves as a pattern for one that pays another account, so no
        // readable agreement feeds the saver.
        const [own] = data.getRegularPaymentAgreements;
        const other = {
          ...own,
          beneficiaryAccount: { accountNumber: 'EE029200000030220871', currency: 'EUR' },
        };
        // The list comes back half read: a null with an error for its position, and a sound entry.
        // The unread agreement might be the one into this saver, so the app can't conclude that
        // none exists.
        data.getRegularPaymentAgreements = [null, other];
        return [{ message: 'Down', path: ['getRegularPaymentAgreements', 0] }];
      }),
  });
  await see('Some information could not be loaded.');
  await notSee('Set up regular payments to make saving easier.');
});

// The cents are the amount that stays on the account. With 0 the whole balance goes, and 90000
// cents are shown as 900,00 EUR.
test.each([
  [0, /^Whole balance \/ Every month$/],
  [900_00, /^Balance exceeding 900,00 EUR \/ Every month$/],
])('a standing order for what the balance has over %i cents says so', async (cents, text) => {
  await openSaver({
    prepare: ({ person }) => {
      for (const { terms } of person.roles.flatMap(({ customer }) => standingOrdersOf(customer)))
        Object.assign(terms, { paysBalance: true, cents });
    },
  });
  await see(text);
});

test('the statistics load month by month, retry a failed one, and open a row', async () => {
  const { bank } = await openSaver();
  await see('25,00 EUR / Every month');
  await press(/View transactions/);
  await press(/Outgoings/);
  await see('March 2026');
  await see('No transactions');

  // Refuses one request only, so the next attempt succeeds without further setup.
  bank.refuse('getDigitalSaverStatement', { once: true });
  await press('Show earlier');
  await control('Try again');
  // The month must not appear as an empty one while its statement has failed.
  await notSee('February 2026');
  await press('Try again');
  await see('February 2026');
  await notSee('+120,00');
  await press(/Maret Ilves/);
  await see('Matkasaapad');
  // One request for March and two for February, the refused one and its repeat. March is not
  // loaded again.
  expect(bank.sent('getDigitalSaverStatement').map(({ startDate }) => startDate)).toEqual([
    '2026-03-01',
    '2026-02-01',
    '2026-02-01',
  ]);
});

test('what is saved while the phone is put away is listed on return, over the earlier months', async () => {
  const { event } = await openSaver();
  await press(/View transactions/);
  await press('Show earlier');
  await see('February 2026');
  // The purchase happens while the app is in the background, so it can only be listed if the
  // return makes the app load again.
  act(goHome);
  await event('saver-purchase', { amount: 3.4 });
  await wait(120_000);
  act(openApplication);
  await see('Kohvik Kringel, Tartu');
});

test('a month that begins under the transactions comes first, with what arrives in it', async () => {
  // In Estonian summer time this is 23:58 on 31 March. The wait of 150 seconds passes midnight, so
  // the purchase falls on 1 April.
  const { event } = await openSaver({ date: '2026-03-31T20:58:00Z' });
  await press(/View transactions/);
  await see('March 2026');
  act(goHome);
  await wait(150_000);
  await event('saver-purchase', { amount: 3.4 });
  act(openApplication);
  await see('April 2026');
  // The purchase of 3,40 is rounded up to 4,00 and saves 0,60. March then has to be asked for as
  // an earlier month.
  await see('+0,60');
  await press('Show earlier');
  await see('March 2026');
});
