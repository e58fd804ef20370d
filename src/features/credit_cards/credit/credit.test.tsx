/*
 * Drives the credit settings screen through the whole app against a test bank, from what the
 * screen shows to signing and saving a new way to repay. Most tests open the screen with
 * `openCredit`, bend the bank's data or answers, act through visible labels, and then check both
 * the screen and the requests the bank received. Faults set up with `refuse`, `lose` or `lack`
 * must be in place before the press that sends the request.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { conclude } from '@bank/features/lending/agreement';
import { PRIVATE_RANGE } from '@bank/features/lending/cases';
import { act } from '@testing-library/react';
import { control, currentRoute, field, navigate, notSee, openApp, press, see, type, until } from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { expect, test } from 'vitest';
import { Events, emit } from '@/core/events';

const cardNumbers = { Kadri: '9043002000001954', Joosep: '9043002000001601', Helen: '9043002000001109' };

/**
 * Options are spread last, so a test can override the person or the route as well as add a
 * `prepare` step.
 */
const openCredit = (as: keyof typeof cardNumbers, options: Parameters<typeof openApp>[0] = {}) =>
  openApp({ as, route: ['CreditCardCreditSettings', { cardNumber: cardNumbers[as] }], ...options });

// The campaign rate of 9,90% stands beside the contract's 19,90%, so both must be found.
test('a campaign shows beside the contract rate', async () => {
  await openCredit('Kadri');
  await see('Next principal payment 10.04.2026');
  await see('9,90%');
  await see('19,90%');
  await see('Discounted monthly fee');
  await see('0,75 EUR');
  await notSee('Debt');
});

test('a closed, full-repayment card explains its debt and only accepts incoming money, which covers it', async () => {
  await openCredit('Helen');
  await control('Add money to your card');
  for (const text of ['From card to account', 'Repayment settings', 'Interest rate']) await notSee(text);
  await press(/Debt/);
  await see('Debt 42,60 EUR');
  await press('Close');

  await press('Add money to your card');
  await type('Amount', '40');
  await press('Pay');
  await press('Confirm');
  // The debt of 42,60 less the 40,00 paid in leaves 2,60.
  await see('2,60 EUR');
});

// The business mode has a text of its own, while a mode the app doesn't know falls back to the
// undefined text instead of showing a raw key.
test.each([
  ['USEDLIMIT_BUSINESS', 'The whole amount used in the previous month'],
  ['SOMETHING_NEW', 'Repayment method undefined'],
])('the mode %s reads "%s"', async (repaymentMode, sentence) => {
  await openCredit('Kadri', {
    prepare: ({ bank }) => {
      for (const { credit } of cardsOf(bank.world.cast.kadri.customer))
        if (credit) creditTermsOf(credit).repaymentMode = repaymentMode;
    },
  });
  await see(sentence);
});

// The used amount stays visible although the details were refused, so it must not depend on them.
// The refusal holds for one request, which lets the retry succeed.
test('details that fail to load offer a retry under the ring', async () => {
  await openCredit('Kadri', { prepare: ({ bank }) => bank.refuse('getCreditCardDetails', { once: true }) });
  await see('1 443,60');
  await press('Try again');
  await see('Interest rate');
});

test('a fixed payment is validated against the minimum, signed and saved', async () => {
  const { bank } = await openCredit('Joosep');
  await press('Repayment settings');
  // This credit has a minimum payment of 20 EUR, and a positive minimum takes the flexible way off
  // the list.
  await notSee('Flexible repayments');
  await press(/Fixed payment/);

  // One below the minimum of 20, so the message appears while typing, before Save is pressed.
  await type('Amount', '19');
  await see('Minimum amount is 20,00 EUR.');
  await press('Save');
  // Save with an invalid amount goes nowhere and puts the focus back on the field.
  expect(document.activeElement).toBe(await field('Amount'));
  // With an empty field the explanation falls back to the minimum, 20,00 EUR.
  await type('Amount', '');
  await see(/you will repay 20,00 EUR/);
  // Above the minimum but not whole, so this fails for another reason than 19 did.
  await type('Amount', '44,5');
  await press('Save');
  await see(/^Enter a whole number:/);
  await type('Amount', '45');
  await see(/you will repay 45,00 EUR/);
  await press('Save');
  await press('Confirm');

  await until(() => expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(1));
  await notSee('Set monthly repayment method');
  await see(/Each month I repay 45,00 EUR/);

  // Set only after the first change went through, so the second one meets the refusal and the
  // bank's own message has to reach the screen.
  bank.refuse('modifyCreditCardRepayment', { localizedMessage: 'Not today' });
  await press('Repayment settings');
  await press(/Fixed payment/);
  await type('Amount', '50');
  await press('Save');
  await press('Confirm');
  await see('Not today');
});

// This card already repays the whole used amount. Choosing another way enables Confirm, and
// returning to the first disables it again, so the comparison is with the saved mode and not with
// whether something was pressed. Closing then asks no question.
test('what is repaid already is no change, also after a look at another way', async () => {
  await openCredit('Kadri');
  await press('Repayment settings');
  await press(/Flexible repayments/);
  expect(await control('Confirm')).not.toBeDisabled();
  await press(/^The whole amount used/);
  expect(await control('Confirm')).toBeDisabled();
  await press('Close');
  await notSee('Set monthly repayment method');
});

test('a fixed payment that is left unfinished is not shown as chosen, and Confirm leads back to it', async () => {
  const { bank } = await openCredit('Kadri');
  await press('Repayment settings');
  await press(/Fixed payment/);
  // Not a whole amount, so going back must neither take it over nor show it in the sentence.
  await type('Amount', '75,50');
  await press('Back');
  await notSee(/Each month I repay 75/);
  // The fixed way is still pending without a valid amount; Confirm therefore reopens the amount
  // step with its message instead of sending anything.
  await press('Confirm');
  await see(/^Enter a whole number:/);
  await type('Amount', '75');
  await press('Save');
  await see(/Each month I repay 75,00 EUR/);
  await press('Confirm');
  await until(() => expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(1));
});

// The stored payment is in cents, so 45_50 is 45,50 EUR. The sentence shows it exactly, but the
// field takes whole euros and opens with 46.
test('a fixed payment with cents opens in whole euros, and none is kept for another way to repay', async () => {
  const { bank } = await openCredit('Kadri', {
    prepare: ({ bank }) => {
      for (const { credit } of cardsOf(bank.world.cast.kadri.customer))
        if (credit)
          Object.assign(creditTermsOf(credit), { repaymentMode: 'MONTHLYFIXED', monthPayment: 45_50 });
    },
  });
  await press('Repayment settings');
  await see(/Each month I repay 45,50 EUR/, { index: -1 });
  await press(/Fixed payment/);
  expect((await field('Amount')).value).toBe('46');
  // A valid fixed payment is saved first, so that the later switch to flexible repayments has an
  // amount to drop.
  await type('Amount', '500');
  await press('Save');
  await press(/Flexible repayments/);
  await press('Confirm');
  await until(() => expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(1));
  // Both the signed contract and the saved repayment must carry zero, or the 500 typed earlier
  // would be agreed to along with a mode that doesn't use it.
  const none = { value: '0', currency: 'EUR' };
  expect(bank.sent('signCreditCardContract')).toMatchObject([
    { creditCardContract: { loanMonthPayment: none } },
  ]);
  expect(bank.sent('modifyCreditCardRepayment')).toMatchObject([
    { creditCardRepaymentInput: { repaymentMode: 'FREE', repaymentAmount: none } },
  ]);
});

// The list is emptied while the sheet is open, and the return event makes the app load it again.
// It is emitted inside `act` because it updates React state without a user action.
test('a sheet about a card closes when the card leaves the list', async () => {
  const { bank } = await openCredit('Kadri');
  await press('Repayment settings');
  await see('Set monthly repayment method');
  bank.edit('getDebitCreditCardsV2', (data) => {
    data.getDebitCreditCardsV2.creditCards = [];
    return undefined;
  });
  act(() => emit(Events.RETURNED));
  await until(() => expect(document.querySelector('[role="dialog"]')).toBeNull());
});

// The contract to sign includes the card's limits. While the bank leaves them out, nothing may be
// signed; once they are back, the same open sheet can be confirmed again.
test("a change of the repayment signs the card's limits as they are, or nothing", async () => {
  const { bank } = await openCredit('Kadri');
  const change = async () => {
    await press('Repayment settings');
    await press(/Flexible repayments/);
    await press('Confirm');
  };
  bank.lack('getDebitCreditCardsV2', 'contractLimits');
  await change();
  await see(/The bank is not responding/);
  expect(bank.sent('signCreditCardContract')).toEqual([]);
  bank.restore();
  await press('Confirm');
  await until(() => expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(1));
  // Any value that starts with a digit will do: the point is that a real limit was sent.
  expect(bank.sent('signCreditCardContract')).toMatchObject([
    { creditCardContract: { cardMonthlyLimit: { value: expect.stringMatching(/^\d/) } } },
  ]);
});

// The phone refuses the first signature and confirms the second, made with another method. One
// modification in total shows that the refused signature saved nothing.
test('a failed biometric signature offers the other methods', async () => {
  const { bank, phoneAnswers } = await openCredit('Kadri', { method: 'BIO_KEY' });
  await phoneAnswers('refuse');
  await press('Repayment settings');
  await press(/Flexible repayments/);
  await press('Confirm');

  await see('Change the signing method and try again.');
  await phoneAnswers('confirm');
  await press('Smart-ID');

  await see('Interest-accruing amount to date');
  expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(1);
});

test('after a change whose response is lost and which cannot be looked up, the next one carries the new hash', async () => {
  const { bank } = await openCredit('Kadri');
  // The bank applies the change but its answer never arrives, and the refused details request
  // below blocks the way to find out what happened.
  bank.lose('modifyCreditCardRepayment', { afterEffect: true, once: true });
  await press('Repayment settings');
  await press(/Flexible repayments/);
  bank.refuse('getCreditCardDetails', { once: true });
  await press('Confirm');
  await see(/could not find out/);

  // This was the mode at the start. It must still be confirmable, because the lost change may have
  // replaced it at the bank.
  await press(/^The whole amount used/);
  await press('Confirm');

  // Two requests, and a sheet that closes, show that the bank accepted the second one.
  await until(() => expect(bank.sent('modifyCreditCardRepayment')).toHaveLength(2));
  await notSee('Set monthly repayment method');
});

test('a refused change keeps the sheet, and leaving asks first', async () => {
  const { bank } = await openCredit('Kadri');
  bank.refuse('modifyCreditCardRepayment');
  await press('Repayment settings');
  await press(/Flexible repayments/);
  await press('Confirm');
  await see('Technical error');
  // The error lies over the sheet and each has a Close button, so the index picks the error's.
  await press('Close', { index: 1 });
  await notSee('Technical error');

  // The refused choice is still pending, so closing asks first; No leaves without saving.
  await press('Close');
  await see('Confirm changes?');
  await press('No');

  await notSee('Set monthly repayment method');
  await see('Total credit used');
});

// A number that isn't found and a card of the wrong kind end alike: the last row gives a credit
// card's number to the loyalty card's screen.
test.each([
  ['CreditCardCreditSettings', '0000'],
  ['CreditCardCreditSettings', '9080003000007703'],
  ['OvCardChangePin', '0000'],
  ['OVCardCreditSettings', cardNumbers.Kadri],
] as const)('%s without its card (%s) opens the cards tab', async (name, cardNumber) => {
  await openApp({ as: 'Kadri', route: [name, { cardNumber }] });
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
});

test.each([
  ['Kadri', 'FULL_REPAYMENT', 'The whole amount used in the previous month'],
  ['Kadri', 'MANUAL_PAYMENT', 'Flexible repayments'],
  ['Kadri', 'FIXED_MONTHLY_PAYMENTS', 'Fixed payment'],
  ["Rein's company", 'MANUAL_PAYMENT', 'Flexible repayments'],
] as const)("%s's agreement on %s shows in the repayment settings", async (who, repaymentMethod, mode) => {
  const isCompany = who !== 'Kadri';
  // Takes the cast as an argument because it is needed twice: in `prepare`, before the app opens,
  // and afterwards to find the new card.
  const customerIn = ({ kadri, rein }: TestBank['world']['cast']) =>
    isCompany ? rein.companies.weavers : kadri.customer;
  const { bank } = await openApp({
    ...(isCompany && { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' }),
    prepare: ({ bank: { world } }) => {
      const customer = customerIn(world.cast);
      const [account] = customer.accounts;
      if (!account) throw new Error('There is no account to repay from');
      conclude(world, customer, {
        id: '1',
        status: 'ACTIVE_OFFER',
        openedAt: 0,
        validTo: 0,
        range: PRIVATE_RANGE,
        users: [{ holderName: customer.name, holderCode: customer.personalCode }],
        account,
        terms: { limit: 100_000, repaymentMethod, monthlyPayment: 100, isVirtual: true },
      });
    },
  });
  // The number exists only after the agreement is concluded, so the app opens without a route and
  // navigates once the last card, the new one, can be read.
  const cardNumber = cardsOf(customerIn(bank.world.cast)).at(-1)?.number ?? '';
  await navigate('CreditCardCreditSettings', { cardNumber });
  await press('Repayment settings');
  await until(async () => expect(await control(new RegExp(mode))).toBeChecked());
});
