/*
 * Drives the card settings and limits screens through the whole app against a test bank, and
 * checks both what the user sees and which operations the bank was sent. Many tests open one
 * card's limits through openLimits, edit fields by their labels, press Confirm and then read
 * bank.sent to learn what was or was not signed. Faults are arranged on the bank, either in
 * prepare or between two steps.
 */
import { cardsOf } from '@bank/features/cards/cards';
import {
  control,
  currentRoute,
  field,
  notSee,
  openApp,
  press,
  pressBackKey,
  see,
  settled,
  type,
  until,
  wait,
} from '@tests/app';
import type { TestBank } from '@tests/connectBank';
import { describe, expect, test } from 'vitest';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';

const DEBIT = '9042001000004417';
const CREDIT = '9043002000001954';
const SAVED = /Settings have been changed/;
const QUESTION = 'Would you like to confirm the changes?';

/**
 * The route is spread last and so wins over one in the options; callers pass only things like
 * prepare or the sign-in method. The card defaults to DEBIT, so tests of the credit card have to
 * give both arguments.
 */
const openLimits = (options: Parameters<typeof openApp>[0] = {}, cardNumber = DEBIT) =>
  openApp({ ...options, route: ['CardLimits', { cardNumber }] });

/**
 * Needs a screen that failed to load and offers a retry, and a bank that has been restored, or the
 * retry would meet the same gap. It changes only the daily payment limit, so callers can check
 * what is sent for a field nobody touched.
 */
const saveAfterRetry = async () => {
  await press('Try again');
  await type('Daily payment limit', '17');
  await press('Confirm');
  await see(SAVED);
};

test('two changes in one visit are signed and saved, and the settings update', async () => {
  const { bank } = await openApp({ route: ['CardSettings', { cardNumber: DEBIT }] });
  await press(/Online payments/);
  expect(await control('Confirm')).toBeDisabled();
  await press('Online payments');
  // The amount is typed with a decimal comma and sent with a point: '12,5' becomes '12.5'.
  await type('Daily cash limit (EUR)', '12,5');
  await type('Total monthly limit (EUR)', '');
  await press('Confirm');
  await see(SAVED);
  // Matching against an array also checks its length, so exactly one modifyCard has gone out for
  // both edits together.
  expect(bank.sent('modifyCard')).toMatchObject([
    { card: { isECommerceAllowed: false, dailyCashLimit: { value: '12.5' }, monthlyLimit: { value: '' } } },
  ]);

  await press(/The amount of one payment/);
  // 51 is refused, and Save puts the focus back in the field; 25 is accepted, and the Save button
  // goes away.
  await type('Contactless payment amount', '51');
  await press('Save');
  expect(document.activeElement).toBe(await field('Contactless payment amount'));
  await type('Contactless payment amount', '25');
  await press('Save');
  await notSee('Save');
  // The first message has to be gone before the second Confirm, or the next see(SAVED) would pass
  // on the old one.
  await notSee(SAVED, { within: 7 });
  await press('Confirm');
  await see(SAVED);

  await pressBackKey();
  await see('Disabled');
  await see(/Enabled up to 25/);
});

test('a limit that breaks a rule is marked, and Confirm leads to it', async () => {
  const { bank } = await openLimits();
  // The monthly limit is 5000, so 6000 a day breaks the rule while 5000 does not: the two may be
  // equal. The error belongs to the monthly field although the daily one was edited, which is why
  // Confirm moves the focus there.
  await type('Daily payment limit', '6000');
  await see('Monthly limit cannot be smaller than daily limit.');
  await press('Confirm');
  expect(document.activeElement).toBe(await field(/^Total monthly limit/));
  await type('Daily payment limit', '5000');
  await notSee('Monthly limit cannot be smaller than daily limit.');
  // Checked before the second Confirm, since that one does sign.
  expect(bank.sent('signDebitCardContract')).toEqual([]);
  await press('Confirm');
  await see(SAVED);
});

test('where the bank names no range, no limit is explained by one', async () => {
  const { bank } = await openLimits({
    // Takes the range from each debit card without returning an error, unlike the loyalty card
    // test below. The field is still required then, but its message has no bounds to name.
    prepare: ({ bank }) =>
      bank.edit('getDebitCreditCardsV2', ({ getDebitCreditCardsV2: { debitCards } }) => {
        for (const card of debitCards) card.minMaxLimits = null;
        return undefined;
      }),
  });
  await type('Daily payment limit', '');
  await see('This field is required.');
  await notSee(/must be between/);
  await type('Daily payment limit', '17');
  await press('Confirm');
  await see(SAVED);
  expect(bank.sent('signDebitCardContract')).toHaveLength(1);
});

describe('leaving', () => {
  test('needs no confirmation when the edits cancel out', async () => {
    await openLimits();
    // 2000 is the value the field opened with, so after 1 and 2000 nothing differs from the saved
    // limits and going back raises no question.
    await type('Daily payment limit', '1');
    await type('Daily payment limit', '2000');
    await pressBackKey();
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
  });

  test('keeps the changes when the question is closed, and discards them on "No"', async () => {
    const { bank } = await openLimits();
    await type('Daily payment limit', '1');
    await pressBackKey();
    // Closing the question counts as neither answer: the screen stays open and the typed 1 is
    // kept, now formatted as 1,00.
    await press('Close');
    await notSee(QUESTION);
    expect(await field('Daily payment limit')).toMatchObject({ value: '1,00' });
    await press('Back');
    await press('No');
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
    expect(bank.sent('signDebitCardContract')).toEqual([]);
  });

  test('"Yes" goes on leaving when the bank answers while the question is open', async () => {
    const { bank } = await openLimits();
    await type('Daily payment limit', '1');
    // Holding the answer keeps the save running while the user asks to leave, so the question is
    // about leaving and not about confirming. Once released, the save finishes behind it; "Yes"
    // then only leaves, and the one signature stays the only one.
    const release = bank.hold('modifyCard');
    await press('Confirm');
    await see(/not answered yet/, { within: 30 });
    await press('Back');
    await see('Do you want to leave?');
    release();
    await see(SAVED);
    await notSee(QUESTION);
    await press('Yes');
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
    expect(bank.sent('signDebitCardContract')).toHaveLength(1);
  });

  test('confirms the changes on "Yes", once they are valid', async () => {
    await openLimits();
    // 5001 is one over the monthly limit of 5000, so "Yes" closes the question and leads to the
    // field in error instead of saving. With 1 the same answer goes through.
    await type('Daily payment limit', '5001');
    await press('Back');
    await press('Yes');
    await notSee(QUESTION);
    expect(document.activeElement).toBe(await field(/^Total monthly limit/));
    await type('Daily payment limit', '1');
    await press('Back');
    await press('Yes');
    await see(SAVED);
  });
});

// Each row makes one of the two calls behind a debit card's save fail. The fault applies once, so
// the second Confirm meets a working bank.
test.for([
  ['modifyCard', { modifyCard: '' }],
  ['signDebitCardContract', { signDebitCardContract: { status: 'COULD_NOT_FIND_CUSTOMER' } }],
] as const)(
  'after a failed %s nothing is reported as saved, and Confirm works again',
  async ([operation, data]) => {
    const { bank } = await openLimits();
    bank.answer(operation, data, { once: true });
    await type('Daily payment limit', '1');
    await press('Confirm');
    // Leaves time for a wrong success message to turn up; the check after it then looks at once.
    await wait(5000);
    await notSee(SAVED, { within: 0 });
    await press('Confirm');
    await see(SAVED);
  },
);

test('after a save whose response was lost, the next change starts from what the bank has saved', async () => {
  const { bank } = await openLimits();
  // With afterEffect the bank makes the change and only its response is lost, so the bank holds 1
  // while the app has no word of it.
  bank.lose('modifyCard', { afterEffect: true, once: true });
  // Nor can it be looked up.
  bank.refuse('getDebitCreditCardsV2', { once: true });
  await type('Daily payment limit', '1');
  await press('Confirm');
  await see(/could not find out/);
  // A disabled Confirm shows that no edit is pending any more. Only from there does typing 2 count
  // as a change of its own.
  await until(async () => expect(await control('Confirm')).toBeDisabled());
  await type('Daily payment limit', '2');
  await press('Confirm');
  await see(SAVED);
  await notSee('Technical error');
});

// The first element fills the test's title, the second arranges the fault: details refused
// altogether, or details that lack only the repayment mode. Either must leave a retry in place of
// Confirm.
test.each([
  ['details have', (bank: TestBank) => bank.refuse('getCreditCardDetails', { once: true })],
  [
    'repayment has',
    (bank: TestBank) => bank.lack('getCreditCardDetails', 'loanRepaymentMode', { once: true }),
  ],
])("a credit card's contract is not signed until its %s loaded", async (_, arrange) => {
  const { bank } = await openLimits({ prepare: ({ bank }) => arrange(bank) }, CREDIT);
  await see('Try again');
  await notSee('Confirm');
  await press('Try again');
  // 751 is more than half of the monthly card limit and brings up the rule; 100 is below it and
  // can be saved.
  await type('Cash monthly limit (EUR)', '751');
  await see(/half of monthly card limit/);
  await type('Cash monthly limit (EUR)', '100');
  await press('Confirm');
  await see(SAVED);
  expect(bank.sent('signCreditCardContract')).toMatchObject([
    { creditCardContract: { loanRepaymentMode: expect.any(String), cardMonthlyCashLimit: { value: '100' } } },
  ]);
});

// The flag sets whether the error points at the missing limit. Both ways the form has to stay shut
// until the retry, after which the untouched 5000 is sent along with the new daily limit.
test.each([true, false])(
  'a limit that could not be read is not taken away with the next change (its error names it: %s)',
  async (isNamed) => {
    const { bank } = await openLimits({
      prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'monthlyLimit', { isNamed }),
    });
    await notSee('Confirm');
    bank.restore();
    await saveAfterRetry();
    expect(bank.sent('modifyCard')).toMatchObject([{ card: { monthlyLimit: { value: '5000' } } }]);
  },
);

test('online payments that could not be read are not turned off with the next change', async () => {
  const { bank } = await openLimits({
    prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'isECommerceAllowed'),
  });
  await notSee('Confirm');
  bank.restore();
  await saveAfterRetry();
  // The flag is sent even though only a limit was changed, so it must have been read before
  // anything can be saved.
  expect(bank.sent('modifyCard')).toMatchObject([{ card: { isECommerceAllowed: true } }]);
});

test.each(['isECommerceAllowed', 'isContactless', 'usageLimits'])(
  'nor does a card’s page say "Disabled" or 0 where %s could not be read',
  async (field) => {
    await openApp({
      route: ['cardsTab'],
      prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', field),
    });
    await press('Settings');
    // Waits for the settings to be on the screen first; without that, the missing texts would
    // prove nothing.
    await see('Online payments');
    await notSee(/Disabled|up to 0/, { within: 0.1 });
  },
);

test('a card whose wallets could not be told from services is not said to be in none', async () => {
  const { bank } = await openApp({
    route: ['cardsTab'],
    // Without the device type, a wallet cannot be told from a service, so an error with a retry
    // has to appear instead of an empty list.
    prepare: ({ bank }) => bank.lack('getCardWalletInfo', 'deviceType'),
  });
  await press('Settings');
  await press('My digital wallet');
  await see('A problem occurred!');
  bank.restore();
  await press('Try again');
  await see('Garmin Pay');
});

test('nor is the contract of a credit card signed without its monthly payment', async () => {
  const { bank } = await openLimits(
    { prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'usageLimits') },
    CREDIT,
  );
  await notSee('Confirm');
  bank.restore();
  // The presses are awaited in turn because each needs the one before: the retry loads the form,
  // the switch makes a change, and only then can Confirm sign.
  for (const name of ['Try again', 'Online payments', 'Confirm']) await press(name);
  await see(SAVED);
  expect(bank.sent('signCreditCardContract')).toMatchObject([
    { creditCardContract: { creditMonthlyPayment: { value: '1500.00' } } },
  ]);
});

test('what can not be read of loyalty cards holds back no other card', async () => {
  const path = ['getDebitCreditCardsV2', 'orvandiCards', 0, 'contractLimits'];
  await openLimits({
    prepare: ({ bank }) =>
      bank.edit('getDebitCreditCardsV2', (data) => {
        // The error's path names the very field that is set to null, so the gap is tied to the
        // first loyalty card and must not stop the debit card's save.
        data.getDebitCreditCardsV2.orvandiCards[0].contractLimits = null;
        return [{ message: '', path }];
      }),
  });
  await press('Online payments');
  await press('Confirm');
  await see(SAVED);
});

test('a limit that could not be read after the last change is not taken away, either', async () => {
  const { bank } = await openLimits();
  // This refusal has no once, so the reload after the first save fails too, yet that save is still
  // reported. The later answer comes without contract limits, and the second change stops before
  // signing: the count stays at one.
  bank.refuse('getDebitCreditCardsV2');
  await press('Online payments');
  await press('Confirm');
  await see(SAVED);
  bank.lack('getDebitCreditCardsV2', 'contractLimits');
  await type('Daily payment limit', '17');
  await press('Confirm');
  await see(/The bank is not responding/);
  expect(bank.sent('signDebitCardContract')).toHaveLength(1);
});

test('whoever signs in by fingerprint and refuses the PIN2 for new limits is offered another method', async () => {
  const { phoneAnswers } = await openLimits({ method: 'BIO_KEY' });
  await phoneAnswers('refuse');
  await type('Daily payment limit', '17');
  await press('Confirm');
  await see('Change the signing method and try again.');
  // The phone's answer is switched before the new method is chosen, or the next request would be
  // refused as well.
  await phoneAnswers('confirm');
  await press('Smart-ID');
  await see(SAVED);
});

test('without the right to change them, the limits are read-only', async () => {
  const { bank } = await openApp({
    as: 'Rein',
    profile: 'Emajõe Sadam AS',
    route: ['cardsTab'],
    prepare: ({ bank }) => bank.lack('getDebitCreditCardsV2', 'contractLimits'),
  });
  await press('Settings');
  await notSee('Purchase insurance');
  await press('Debit card limits');
  // Limits that could not be read must not pass for limits that are not set. The real amount
  // appears only after the retry.
  await notSee('Not set');
  bank.restore();
  await press('Try again');
  await see('Agreement holder');
  // The dot in the pattern accepts whichever character separates the thousands.
  await see(/^5.000,00 EUR$/);
  await notSee('Confirm');
});

test('a card that has been blocked elsewhere while its limits were open takes no signature', async () => {
  const { bank } = await openLimits();
  await press('Online payments');
  // Finds the DEBIT card in the bank's own data and blocks it there, without the app knowing; the
  // refresh then brings the new state in while the edit is still open. If no card matched, the
  // change would land on a throwaway object and the test would fail at the missing message.
  const card = cardsOf(bank.world.cast.kadri.customer).find(({ number }) => number.endsWith('4417'));
  Object.assign(card ?? {}, { state: 'CARD_BLOCKED' });
  await settled(requestCardsRefresh());
  await press('Confirm');
  await see('This card has been blocked.');
  expect(bank.sent('signDebitCardContract')).toEqual([]);
});
