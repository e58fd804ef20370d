/*
 * Runs the loyalty card's screens against a simulated bank: blocking, daily limits, PIN, credit
 * limit, repayment and top-up. Each test starts with open, which signs a holder in and returns the
 * bank's own card record along with the app. Faults are set on the bank by operation name, and one
 * marked once lets the next try through. The tests then compare what the screen shows with that
 * record or with the requests sent. The bank's world counts in cents, while screens and requests
 * use euros.
 */
import { allCards, changeCard } from '@bank/features/cards/cards';
import { repaymentOf } from '@bank/features/credit_cards/loyalty';
import { screen } from '@testing-library/react';
import { control, currentRoute, field, notSee, openApp, press, see, type, until, wait } from '@tests/app';
import { describe, expect, test, vi } from 'vitest';

const cardNumbers = {
  Kadri: '9080003000007703',
  Liis: '9080003000002290',
  Aino: '9080003000001113',
  Joosep: '9080003000001606',
};

type Holder = keyof typeof cardNumbers;
type Options = Parameters<typeof openApp>[0];

const open = async (as: Holder, screen: 'cardsTab' | 'OVCardCreditSettings', options: Options = {}) => {
  const cardNumber = cardNumbers[as];
  const app = await openApp({ as, route: [screen, { cardNumber }], ...options });
  // The record itself, not what the app shows, so tests can check what has reached the bank or
  // change it behind the app's back.
  const card = allCards(app.bank.world).find(({ number }) => number === cardNumber);
  if (!card) throw new Error(`${as} has no loyalty card`);
  await see(/Orvandi Pluss.*\d{4}/);
  await wait(1000);
  return { ...app, card };
};

describe.each([
  ['Kadri', 'blockCard', /be sure to close it\.$/],
  // Her bank closes it on the phone only.
  ['Liis', 'blockOVCard', /be sure to close it\. To do that, call/],
] as const)("%s's card", (as, blockOperation, advice) => {
  test('is blocked, unless the bank refuses, and says how to close it', async () => {
    const { bank, card } = await open(as, 'cardsTab');
    // Refused a single time, so the same steps succeed when they are repeated below.
    bank.refuse(blockOperation, { once: true });

    await press('Block');
    await press('Yes');
    await see(/Blocking the card failed/);
    await press('Close');
    await press('Block');
    await press('Yes');

    await see('Card is blocked');
    await see(advice);
    expect(card.state).toBe('CARD_BLOCKED');
  });

  test('is blocked by a bank that only says what it refuses', async () => {
    const { bank, card } = await open(as, 'cardsTab');
    // The bank does block the card, but its answer carries null instead of a confirmation.
    bank.on(blockOperation, async (request, forward) => {
      await forward(request);
      return Response.json({ data: { [blockOperation]: null } });
    });
    // With both card queries refused, reloading can't reveal the new state. The app has to
    // conclude from the answer alone that the card is blocked.
    bank.refuse('getDebitCreditCardsV2');
    bank.refuse('getOrvandi');
    await press('Block');
    await press('Yes');
    await see('Card is blocked');
    expect(card.state).toBe('CARD_BLOCKED');
  });

  test('keeps a changed limit through a second change', async () => {
    const { card } = await open(as, 'cardsTab');
    await press('Limits');
    await type('Daily payment limit', '450,4');
    await press('Save changes');
    await see(/^Enter a whole number:/);
    await type('Daily payment limit', '450');
    await press('Save changes');
    await see('Limits have been changed.');

    // The second change leaves the payment limit alone, so the 450 EUR saved before must survive
    // as 45,000 cents.
    await press('Limits');
    await type('Daily cash limit (EUR)', '50');
    await press('Save changes');

    await until(() => expect(card.limits).toMatchObject({ dailyPayment: 45_000, dailyCash: 5000 }));
  });

  test('gets a higher credit limit, which is not shown as used, and then a monthly repayment', async () => {
    const { bank } = await open(as, 'OVCardCreditSettings');
    await press(/^Credit limit/);
    // 730 lies between 200 and 800, but 730 % 50 leaves 30, so the step is at fault and not the
    // range.
    await type('Credit limit', '730');
    await see('The permitted step is 50 EUR.');
    await press('Confirm');
    // Confirming an invalid limit sends nothing and puts the focus back into the field.
    expect(document.activeElement).toBe(await field('Credit limit'));
    await type('Credit limit', '750');
    await press('Confirm');

    // The share of the repayment is kept when the limit changes: 10 per cent of 750 is 75.00.
    // Choosing 37.50 then makes it 5 per cent.
    expect(await control('75,00')).toBeChecked();
    expect(screen.queryByRole('dialog', { name: 'Monthly repayment' })).not.toBeNull();
    await press('37,50');

    await see('37,50 EUR');
    // The used part stays 56.40, so raising the limit to 750 leaves 693.60 available.
    await see('693,60');
    // Both requests carry both values, since one operation sets the limit and the repayment
    // together.
    expect(bank.sent('changeOVCreditLimit')).toEqual([
      { creditLimitAmount: 750, paymentAmountPrc: 10 },
      { creditLimitAmount: 750, paymentAmountPrc: 5 },
    ]);
  });
});

test('the tiles of a card that waits for activation are locked', async () => {
  await open('Aino', 'cardsTab');
  for (const name of ['PIN', 'Block', 'Limits', /^Credit/]) expect(await control(name)).toBeDisabled();
});

test("an additional card on another person's agreement shows its limits read only", async () => {
  await open('Joosep', 'cardsTab');
  await notSee('Request a new card');
  await press('Limits');
  await see('300,00 EUR');
  await notSee('Save changes');
});

test('a PIN is saved once both entries agree, and a response of false is a failure', async () => {
  const { bank, card } = await open('Liis', 'cardsTab');
  // The request itself succeeds and its answer is false, which must not be taken for a saved PIN.
  bank.answer('changeCardPin', { changeCardPin: false }, { once: true });
  await press('PIN');
  await type('Enter new PIN', '2749', { submit: true });
  await type('Re-enter new PIN', '2748');
  await see('PIN codes do not match.');
  expect(await control('Save new PIN')).toBeDisabled();
  await notSee('7');
  // A mismatch empties the second entry and keeps the first, so only the repetition has to be
  // typed again.
  expect((await field('Re-enter new PIN')).value).toBe('');

  await type('Re-enter new PIN', '2749');
  await press('Save new PIN');
  await see('PIN code change failed.');
  await press('Close');
  // Both entries have survived the failure, so saving again needs no typing.
  await press('Save new PIN');

  await see('New PIN has been saved successfully.');
  expect(card.pin).toBe('2749');
  expect(currentRoute()?.name).toBe('cardsTab');
});

test('a contract that fails to load is retried from the tile', async () => {
  // Refused before the app opens, because the contract is already queried while the card's page
  // loads.
  const { bank } = await open('Liis', 'cardsTab', { prepare: ({ bank }) => bank.refuse('getOVContract') });
  await see('Technical error');
  bank.restore();
  await press(/^Credit/);
  await see('343,60');
});

test('a card without credit is no failure', async () => {
  await open('Liis', 'cardsTab', {
    // A null contract is a valid answer that means no credit: the tile is disabled and no error
    // appears.
    prepare: ({ bank }) => bank.answer('getOVContract', { getOVContract: null }),
  });
  expect(await control(/^Credit/)).toBeDisabled();
  await notSee('Technical error');
});

test('a refused limit keeps its sheet, and the next try waits for the reloaded contract', async () => {
  const { bank } = await open('Kadri', 'OVCardCreditSettings');
  await press(/^Credit limit/);
  await type('Credit limit', '700');
  // Does nothing until the refusal below replaces it with the function that lets the held query
  // go.
  let release = () => {};
  const refuse = async () => {
    // Held from here on and not earlier: a change of the limit first reads the contract, so an
    // earlier hold would keep the change from being sent at all.
    release = bank.hold('getOVContract');
    return Response.json({ data: { changeOVCreditLimit: false } });
  };
  bank.on('changeOVCreditLimit', refuse, { once: true });
  await until(async () => expect(await control('Confirm')).not.toBeDisabled());
  await press('Confirm');
  await see('Technical error');
  await press('Close', { index: 1 });
  // The contract is still being reloaded, and a new try has to wait for it.
  expect(await control('Confirm')).toBeDisabled();
  release();
  await press('Confirm');
  await see(/How big/);
});

/**
 * Returns once the sheet is open, so whatever a test changes afterwards at the bank happens behind
 * the limits on show.
 */
const openLimits = async () => {
  await wait(1000);
  await press('Limits');
  await see('Save changes');
};

describe('what another phone has changed meanwhile stands', () => {
  test('when the other daily limit is changed', async () => {
    const { card } = await open('Liis', 'cardsTab');
    await openLimits();
    // The sheet still shows the former cash limit. Saving 17 EUR for payments must not bring it
    // back.
    changeCard(card, { limits: { ...card.limits, dailyCash: 13_00 } });
    await type('Daily payment limit', '17');
    await press('Save changes');
    await see('Limits have been changed.');
    expect(card.limits).toMatchObject({ dailyPayment: 17_00, dailyCash: 13_00 });
  });

  test('when the credit limit is changed, and before a repayment is chosen as a part of it', async () => {
    const { credit } = (await open('Liis', 'OVCardCreditSettings')).card;
    if (!credit) throw new Error('The card has no credit line');
    await press(/^Credit limit/);
    await type('Credit limit', '300');
    // Changed at the bank after the sheet was opened. The limit of 300 is therefore sent with the
    // fresh 50 per cent, which makes 150.00 the checked option.
    repaymentOf(credit).percentage = 50;
    await press('Confirm');
    expect(await control('150,00')).toBeChecked();

    // The options on show are parts of 300, but the bank's limit is now 250. The 30.00 pressed
    // next was meant as 10 per cent of 300, so the change is refused and both values stay as they
    // are.
    credit.overdraft = 250_00;
    await press('30,00');
    await see('The credit limit has changed in the meantime. Choose the repayment again.');
    expect([credit.overdraft, repaymentOf(credit).percentage]).toEqual([250_00, 50]);
  });
});

test('limits are saved only once one of them has changed', async () => {
  const { card } = await open('Liis', 'cardsTab');
  await openLimits();
  const shown = (await field('Daily payment limit')).value;
  expect(await control('Save changes')).toBeDisabled();
  await type('Daily payment limit', '17');
  expect(await control('Save changes')).not.toBeDisabled();
  // Typing the shown value back undoes the change, although the field has been edited.
  await type('Daily payment limit', shown);
  expect(await control('Save changes')).toBeDisabled();
  await type('Daily payment limit', '17');
  await press('Save changes');
  await see('Limits have been changed.');
  expect(card.limits.dailyPayment).toBe(17_00);
});

test('a late repayment day is confirmed first, and applies from the next month', async () => {
  const { bank } = await open('Liis', 'OVCardCreditSettings');
  await press(/^Repayment day/);
  await press('25.');
  await press('Cancel');
  expect(bank.sent('changeOVPaymentDay')).toEqual([]);

  bank.answer('changeOVPaymentDay', { changeOVPaymentDay: false }, { once: true });
  // The 5th is sent without a confirmation, unlike the 25th, which falls after the 10th and costs
  // extra interest.
  await press('5.');
  await see('Technical error');
  await press('Close');
  await press('25.');
  await press('Confirm');
  await see('Starting from next month, your repayment date will be the 25th.');

  await press(/^Repayment day/);
  await notSee(/will apply from the next month/);
  expect(await control('15.')).toBeChecked();
  // The 15th is still the day in force, but with the 25th due from next month, choosing it is a
  // change. It is the third request, after the 5th and the 25th; the cancelled try sent none.
  await press('15.');
  await press('Confirm');
  await until(() => expect(bank.sent('changeOVPaymentDay')).toHaveLength(3));
});

test('the present repayment day and amount are no change', async () => {
  const { bank } = await open('Liis', 'OVCardCreditSettings');
  await press(/^Repayment day/);
  await press('15.');
  // Choosing the present day just closes the sheet.
  await notSee('15.');
  await press(/^Monthly repayment/);
  await press('40,00');
  await notSee(/How big/);
  expect([...bank.sent('changeOVPaymentDay'), ...bank.sent('changeOVCreditLimit')]).toEqual([]);
});

test('a top-up goes through the payment form and returns to the credit, which shows it', async () => {
  const { bank } = await open('Kadri', 'OVCardCreditSettings');
  await press('Add money to your card');
  await type('Amount', '100');
  await press('Pay');
  await press('Confirm');
  await see('Payment made');
  await press('Close');

  expect(currentRoute()?.name).toBe('OVCardCreditSettings');
  await see('Own money added');
  // 100 EUR cover the 56.40 already used, and the remaining 43.60 are the customer's own money.
  await see('43,60 EUR');
  expect(bank.world.cast.kadri.accounts.everyday.bookings.at(-1)?.cents).toBe(-100_00);
  // Going back from the credit must not lead into the finished payment form.
  await press('Back');
  await notSee('Reference number');
});

test('without an account the transfer details are copied; a failed template shows an error', async () => {
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  const { bank, card } = await open('Liis', 'OVCardCreditSettings');
  // A null template counts as a failure. It is answered once, so the second press gets the real
  // details.
  bank.answer('getOVPaymentObject', { getOVPaymentObject: null }, { once: true });
  await press('Add money to your card');
  await see('Technical error');
  await press('Close');

  await press('Add money to your card');
  await press(/Beneficiary’s account/);

  await see('Copied');
  expect(writeText).toHaveBeenCalledWith(card.credit?.iban);
});
