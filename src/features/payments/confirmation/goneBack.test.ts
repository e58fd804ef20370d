// Whoever is told that they may leave a confirmation goes back one step, to the form, where all still stands.

import { control, navigate, notSee, openApp, press, pressBackKey, see, type, wait } from '@tests/app';
import { bookingsOf } from '@tests/changes/change';
import { leave } from '@tests/changes/steps';
import { describe, expect, test } from 'vitest';

/**
 * Part of what is said on leaving the form, looked for where the payment surely waits and ruled
 * out where it was made, cancelled or left in doubt.
 */
const STAYS = /stays on the Payments page/;
const PAID = 'You paid 45,17 EUR to Marko Kivisild a minute ago.';

/** From the known recipients to the confirmation. */
const enterPayment = async (amount: string) => {
  await press(/^Marko Kivisild/);
  await type('Amount', amount);
  await press('Pay');
};

/**
 * Leaves a first payment in doubt: its answer takes 25 seconds, the app meanwhile says there is
 * none yet, and the customer goes back to the form. `paid` counts bookings of an amount given in
 * positive cents, so `paid(4517)` looks for -4517.
 */
const confirmAndGoBack = async () => {
  const app = await openApp({ route: ['LastPayments'] });
  await enterPayment('45,17');
  // Only the first confirmation is late, so a second one in the same test is answered without this
  // delay.
  app.bank.answerLate('confirmPayment', 25_000, { once: true });
  await press('Confirm');
  await see(/not answered yet/, { within: 25 });
  await press('Back');
  await see('Pay');
  return { ...app, paid: (cents: number) => bookingsOf(-cents)(app) };
};

describe('a payment that was made after its customer had gone back to the form', () => {
  test('is paid again only after a yes', async () => {
    const { paid } = await confirmAndGoBack();
    // The late answer has to arrive before "Pay" is pressed: until then the question would say
    // that the bank has not answered yet, not that the payment was made.
    await see('45,17 EUR moved to Marko Kivisild', { within: 30 });
    await press('Pay');
    await see(`${PAID} Pay it again?`);
    await press('No');
    // Leaves time for a payment wrongly started by "No" to be booked before the count.
    await wait(5000);
    expect(paid(4517)).toBe(1);

    await press('Pay');
    await press('Yes');
    await press('Confirm');
    await see('Payment made');
    expect(paid(4517)).toBe(2);
  });

  test('is named beside a corrected one', async () => {
    const { paid } = await confirmAndGoBack();
    await see('45,17 EUR moved to Marko Kivisild', { within: 30 });
    await type('Amount', '46,17');
    await press('Pay');
    // The amounts differ, so the question names both: 45,17 as paid and 46,17 as the one to pay as
    // well.
    await see(`${PAID} Pay 46,17 EUR to Marko Kivisild as well?`);
    await press('Yes');
    await press('Confirm');
    await see('Payment made');
    expect([paid(4517), paid(4617)]).toEqual([1, 1]);
  });

  test('is not said to wait when its form is left, and is not asked about in a new form', async () => {
    const { paid } = await confirmAndGoBack();
    await see('45,17 EUR moved to Marko Kivisild', { within: 30 });
    await pressBackKey();
    await see('Do you want to leave the payment form?');
    await notSee(STAYS);
    await press('Yes');
    await enterPayment('45,17');
    // Recipient and amount are the same as before, yet "Confirm" is reached with no "Yes" in
    // between, as this is a new form.
    await press('Confirm');
    await see('Payment made');
    expect(paid(4517)).toBe(2);
  });
});

test.each([
  { isMade: true, isSameForm: true },
  { isMade: true, isSameForm: false },
  { isMade: false, isSameForm: false },
])(
  'while a customer is asked whether to pay again, the answer to the first payment comes: %o',
  async ({ isMade, isSameForm }) => {
    const app = await openApp({ route: ['LastPayments'] });
    await enterPayment('45,17');
    // A made payment is forwarded first and only its answer is held back, so it is booked well
    // before the app hears of it. One that is not made never reaches the bank and gets an error
    // instead.
    app.bank.on(
      'confirmPayment',
      async (request, forward) => {
        const response = isMade ? await forward(request) : Response.json({ errors: [{ message: '' }] });
        // Has to outlast the wait for "not answered yet" and, in a new form, entering the payment
        // again, so that the answer comes while the question is open.
        await new Promise((resolve) => setTimeout(resolve, 40_000));
        return response;
      },
      { once: true },
    );
    await press('Confirm');
    await see(/not answered yet/, { within: 25 });
    await press('Back');
    if (isSameForm) await press('Pay');
    else {
      await leave();
      await navigate('LastPayments');
      await enterPayment('45,17');
    }
    await see(/The bank has not answered yet. Pay it again\?$/);
    await see(isMade ? /45,17 EUR moved/ : /45,17 EUR to Marko Kivisild: not done/, { within: 30 });
    await press('Yes');
    // A "Yes" given while the outcome was unknown doesn't count once the payment turns out to be
    // made: the question is put again with what is now known. After a failure one "Yes" is enough.
    if (isMade) {
      await see(`${PAID} Pay it again?`);
      await press('Yes');
    }
    await press('Confirm');
    await see('Payment made');
    expect(bookingsOf(-45_17)(app)).toBe(isMade ? 2 : 1);
  },
);

test('whoever hears that a payment is made doesn’t read "not done" of their second press of "Pay"', async () => {
  const { bank } = await confirmAndGoBack();
  // With both requests held, the second press of "Pay" gets no outcome, while the first payment is
  // still reported as made.
  bank.hold('initiatePayment');
  bank.hold('getUnconfirmedPayments');
  await press('Pay');
  await see('45,17 EUR moved to Marko Kivisild', { within: 30 });
  await see(/not answered yet/, { within: 25 });
  await leave();
  await see(/^45,17 EUR to Marko Kivisild: .* Check your statement/, { within: 50 });
});

test('a payment that was cancelled after its customer had gone back to the form is entered anew without a question', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });
  await enterPayment('45,17');
  bank.answerLate('deletePayments', 25_000, { once: true });
  await press('Cancel');
  await press('Yes');
  await see(/not answered yet/, { within: 17 });
  await press('Back');
  await see('Cancellation of the payment to Marko Kivisild: done', { within: 30 });
  // No "Yes" is pressed between "Pay" and "Confirm": a question here would keep the test from
  // getting to "Payment made".
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
});

test('a payment whose confirmation got no answer is not said to wait, as it may be paid', async () => {
  const { bank } = await openApp({ route: ['LastPayments'] });
  await enterPayment('5,17');
  bank.hold('confirmPayment');
  await press('Confirm');
  await see(/not answered yet/, { within: 17 });
  await press('Back');
  // Finding a control of the form first makes sure that the back key is pressed there and not on
  // the confirmation.
  await control('More choices');
  await wait(2000);
  await pressBackKey();
  await see(/may be waiting on the Payments page/);
  await notSee(STAYS);
});

// `decide` lists the presses made on the confirmation. The first row cancels the payment itself,
// the second only its signing, so that the payment still waits when the form is left.
test.each([
  { what: 'cancelled in its confirmation', decide: ['Cancel', 'Yes'], stays: false },
  { what: 'whose PIN was not entered', decide: ['Confirm', 'Cancel', 'Back'], stays: true },
])('whoever leaves the form of a failed payment $what reads where it is', async ({ decide, stays }) => {
  await openApp({ as: 'Tiit' });
  await press('Payments');
  await press(/^Autosalong Lootsi OÜ|^AL/);
  await type('Amount', '45');
  await press('Pay');
  await control('Confirm');
  for (const step of decide) await press(step);
  await control('More choices');
  await wait(2000);
  await pressBackKey();
  // `notSee` would pass at once if it ran before the text had time to appear.
  await wait(2000);
  if (stays) await see(STAYS);
  else await notSee(STAYS);
});
