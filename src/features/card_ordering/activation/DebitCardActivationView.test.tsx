/*
 * Drives the whole app against a simulated bank to check how a debit card is activated. Most tests
 * issue a waiting card through openActivation, walk the steps as a user would, and then compare
 * the screen with the card in the bank's world or with the requests that were sent. Failures are
 * set up per operation by refusing, holding, losing or replacing a response. The card that
 * openActivation returns is the bank's own record, so it shows what was really saved.
 */
import { consentsOf } from '@bank/features/card_ordering/activation';
import { cardsOf, changeCard, issueCard, type NewCard } from '@bank/features/cards/cards';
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
  pressKeys,
  see,
  settled,
  type,
  until,
  wait,
} from '@tests/app';
import { expect, test } from 'vitest';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';

const CODE = 'Enter CVC code';
const ACTIVATED = 'Card has been activated!';
/**
 * Shared by the route and the issued card, so that the app opens on the card under test.
 */
const cardNumber = '9042001000009001';

/** Opens the activation of a new card of Rein's, who has answered the marketing question, or of somebody else's. */
const openActivation = async (
  details: Partial<NewCard> = {},
  { as = 'Rein', button = 'Activate card' } = {},
) => {
  const app = await openApp({
    as,
    route: ['cardsTab', { cardNumber }],
    prepare: ({ bank, person: { roles } }) => {
      const customer = roles[0]?.customer;
      const card = {
        kind: 'DEBIT',
        number: cardNumber,
        state: 'CARD_WAITING_ACTIVATION',
        cvc: '318',
      } as const;
      // The details come last, so a test can override the state, the signature or any other
      // default.
      if (customer) issueCard(bank.world, customer, { ...card, account: customer.accounts[0], ...details });
    },
  });
  const customer = app.person.roles[0]?.customer;
  // Takes the newest card of the list, as the customer may own others already.
  const card = customer && cardsOf(customer).at(-1);
  if (!card) throw new Error('No card was issued');
  await press(button);
  await see('Review settings');
  return { ...app, card };
};

/**
 * Leaves the settings step first, so it suits customers who get no marketing question. The default
 * is the CVC that openActivation issues; any other value is a wrong code.
 */
const enterCode = async (code = '318') => {
  await press('Next');
  await type(CODE, code);
};

test('a delivered card is activated with its limits, the marketing answer and its CVC', async () => {
  const { card } = await openActivation({}, { as: 'Laura' });

  await type('Daily cash limit (EUR)', '250');
  await press('Next');
  // Laura has not answered the marketing question yet, so it comes between the settings and the
  // code.
  await press('Yes');
  await type(CODE, '318');
  await press('Activate card');
  await press('Conclude the agreement');

  await see(ACTIVATED);
  await control('View PIN');
  // The world keeps limits in cents: 250 euros typed become 25 000.
  expect(card).toMatchObject({ state: 'CARD_ACTIVE', limits: { dailyCash: 25_000 } });
  expect(consentsOf(card.owner)).toMatchObject({ consentRuvo: true, consentGroup: true, consentHome: null });
  expect(currentRoute()?.name).toBe('cardsTab');
});

test('the monthly limit follows a raised daily one, but not what stands there on the way to it', async () => {
  const { card } = await openActivation();
  // Whitespace is stripped because amounts are grouped once formatted: "7 000,00" reads as
  // "7000,00" here.
  const shown = async () =>
    Promise.all(fields.map(async (label) => (await field(label)).value.replace(/\s/g, '')));
  const fields = ['Daily payment limit', 'Daily cash limit (EUR)', 'Total monthly limit (EUR)'];
  const [payment, , monthly] = await shown();

  await press('Clear the field', { index: 1 });
  // Keys are pressed without leaving the field, so the raw 6500 is still shown and the monthly
  // limit has not moved.
  pressKeys('6500');
  expect(await shown()).toEqual([payment, '6500', monthly]);
  await press('Total monthly limit (EUR)');
  expect(await shown()).toEqual([payment, '6500,00', monthly]);
  await press('Clear the field', { index: 1 });
  // The backspace turns 6500 into 650. Had the monthly limit followed each key, it would now carry
  // a trace of the 6500.
  pressKeys('6500\b');
  await press('Clear the field', { index: 0 });
  expect(await shown()).toEqual(['', '650,00', monthly]);

  pressKeys('7000');
  expect(await shown()).toEqual(['7000', '650,00', monthly]);
  await enterCode();
  await press('Activate card');
  await press('Conclude the agreement');
  await see(ACTIVATED);
  // The daily payment of 7000 has pulled the monthly limit up to 7000, or 700 000 cents, though
  // the screen still showed the old one while the field had focus.
  expect(card.limits).toMatchObject({ dailyPayment: 700_000, dailyCash: 65_000, monthly: 700_000 });
});

test('the monthly limit goes back with a corrected daily one, also after a look at the next step', async () => {
  await openActivation();
  const monthly = async () => (await field('Total monthly limit (EUR)')).value;
  const before = await monthly();
  const payment = 'Daily payment limit';
  await type(payment, '8000');
  await press('Next');
  await press('Back');
  // The pattern uses \s, as the group separator need not be a plain space.
  expect(await monthly()).toMatch(/^8\s000,00$/);
  // Going from 8000 to 800 must bring back the first monthly limit, not leave it at 8000. The
  // visit to the next step in between must not make the raised value the new starting point.
  await type(payment, '800');
  await press('Daily cash limit (EUR)');
  expect(await monthly()).toBe(before);
  await type(payment, '5500');
  await type('Daily cash limit (EUR)', '200');
  await press(payment);
  // The later cash limit of 200 is lower than the payment limit, so the monthly limit still
  // follows the 5500.
  expect(await monthly()).toMatch(/^5\s500/);
});

test('a link that is followed at the code asks before the new limits are lost', async () => {
  await openActivation();
  await type('Daily cash limit (EUR)', '250');
  await press('Next');
  await see(CODE);
  // The limits were entered one step earlier, yet they still count as unsaved entries at the code.
  await openLink('Payments');
  await see('Do you want to leave?');
});

test('a marketing answer that is not saved keeps the step, and is asked for again', async () => {
  const { bank, card } = await openActivation({}, { as: 'Laura' });
  // Refused once, so the second answer goes through with the same steps.
  bank.refuse('updateConsents', { once: true });

  await press('Next');
  await press('No');
  await see('Technical error');
  // Pressing Next again works only if the failure has left the user on the settings step.
  await press('Next');
  await press('No');

  await see(/on the back of the card/);
  // A refusal is stored as false, which differs from the null of a question without an answer.
  expect(consentsOf(card.owner).consentRuvo).toBe(false);
});

test('a marketing question that is closed without an answer saves nothing', async () => {
  const { bank } = await openActivation({}, { as: 'Laura' });

  await press('Next');
  await see('Would you like to receive information?');
  await pressBackKey();

  await notSee('Would you like to receive information?');
  await see('Review settings');
  // Closing the question is not a "No": no request may go out, and the settings stay open.
  expect(bank.sent('updateConsents')).toEqual([]);
});

test('after a wrong code the next can be typed at once, and the third ends in advice to visit a branch', async () => {
  await openActivation();
  await press('Next');

  // Two wrong tries leave the field usable; the wrong code after the loop is the third and ends
  // the attempt.
  for (const code of ['111', '111']) {
    await type(CODE, code);
    await see(/Entered digits are not correct/);
    // Focus has to return to the emptied field while the message is still there, so that typing
    // can go on without a press.
    await until(async () => expect(document.activeElement).toBe(await field(CODE)));
    expect((await field(CODE)).value).toBe('');
    await type(CODE, '22');
    await press('Close');
    // The pause would reveal a late reset: closing the message must neither clear the 22 typed
    // meanwhile nor take the focus.
    await wait(1000);
    expect((await field(CODE)).value).toBe('22');
    expect(document.activeElement).toBe(await field(CODE));
  }
  await type(CODE, '222');

  await see('Card activation failed.');
  await press('Close');
  expect(await control('Activate card')).toBeDisabled();
});

test('the message about a wrong code goes once the right one is accepted', async () => {
  await openActivation();
  await enterCode('319');
  await see(/Entered digits are not correct/);
  await type(CODE, '318');
  await notSee(/Entered digits are not correct/);
  await press('Activate card');
});

test('a successful check of a code that has since been edited is ignored', async () => {
  const { bank } = await openActivation();
  // Holds back the response until release is called, which lets the code change while its check is
  // under way.
  const release = bank.hold('verifyCardCvv');

  await enterCode();
  // Gives the check of 318 time to start before the code is cut to 31.
  await wait(100);
  await type(CODE, '31');
  release();
  await wait(2000);

  // The late success belonged to 318, so it must not enable the button for 31.
  expect(await control('Activate card')).toBeDisabled();
});

test('a signed, unchanged card needs no signature, and closes the card that it replaces', async () => {
  const { bank, card } = await openActivation({ isSigned: true });
  // Makes the customer's first card the one to be replaced, so that its closing can be observed.
  card.replaces = cardsOf(card.owner)[0];

  await enterCode();
  await press('Activate card');

  await see(ACTIVATED);
  expect(bank.sent('signDebitCardContract')).toEqual([]);
  expect(card.replaces?.state).toBe('CARD_CLOSED');
});

test('after a failed activation the retry carries the new hash, and is not signed again', async () => {
  const { bank } = await openActivation();
  // The request itself succeeds here, but the answer says that the card was not activated. Signing
  // and modification have gone through by then.
  bank.answer(
    'activateCardV2',
    { activateCardV2: { activated: false, canAddToWallet: null, canViewPIN: null } },
    { once: true },
  );

  await type('Daily cash limit (EUR)', '250');
  await enterCode();
  await press('Activate card');
  await press('Conclude the agreement');
  await see('Technical error');
  await press('Close');
  await press('Activate card');

  await see(ACTIVATED);
  // The second press reuses the saved modification, so one signature covers both attempts.
  expect(bank.sent('signDebitCardContract')).toHaveLength(1);
});

test('a cancelled signing sends nothing, not even with an earlier signature', async () => {
  const { bank } = await openActivation();
  // The modification fails after a completed signing, which leaves an earlier signature that the
  // next attempt must not use.
  bank.refuse('modifyCard', { once: true });
  await enterCode();
  await press('Activate card');
  await press('Conclude the agreement');
  await see('Technical error');
  await press('Close');

  await press('Activate card');
  await press('Conclude the agreement');
  // The four digits show that the second signing is under way, so Cancel really interrupts it.
  await see(/^\d{4}$/);
  await press('Cancel');
  // Waits long enough for a signing that went on in spite of the cancel to show itself as a second
  // request.
  await wait(10_000);

  // The one request is the refused modification of the first attempt.
  expect(bank.sent('modifyCard')).toHaveLength(1);
});

test('a virtual card is activated without a code', async () => {
  await openActivation({ isVirtual: true });

  await press('Next');
  // No code step comes between the settings and the agreement.
  await press('Conclude the agreement');

  await see('Virtual card is ready to use.');
  await notSee('View PIN');
});

test('a card in delivery is signed for the wallet and not activated; a failed check shows the step again', async () => {
  const { bank, card } = await openActivation({ state: 'CARD_ORDERED' }, { button: 'Add to Google Wallet' });
  // The check answers false once, so the first round fails after the signing and the second
  // repeats it.
  bank.answer('checkModifyDebitCreditCard', { checkModifyDebitCreditCard: false }, { once: true });

  await press('Next');
  await press('Conclude the agreement');
  await see('Technical error');
  await press('Close');
  await press('Next');
  await press('Conclude the agreement');
  await press('Add');

  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
  // The state stays CARD_ORDERED: the wallet gets its token, but the plastic card still has to be
  // activated on arrival.
  expect(card).toMatchObject({ state: 'CARD_ORDERED', isSigned: true, tokens: [{ tokenStatus: 'ACTIVE' }] });
});

test('an unknown card opens the cards tab', async () => {
  await openApp();
  // No card with this number was issued, so the lookup finds nothing.
  await navigate('DebitCardActivation', { cardNumber });
  await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
});

test.each([
  { what: 'is looked up', isFound: true },
  { what: 'cannot be looked up, so that the retry starts from the refetched card', isFound: false },
])('a modification whose response is lost $what', async ({ isFound }) => {
  const { bank, card } = await openActivation();
  // The bank carries out the change and only the response is lost, so the app can't tell success
  // from failure without asking.
  bank.lose('modifyCard', { afterEffect: true, once: true });

  await type('Daily cash limit (EUR)', '250');
  await enterCode();
  await press('Activate card');
  // Set just before the signing, so that the refusal hits the lookup after the lost modification
  // and no earlier fetch of the cards.
  if (!isFound) bank.refuse('getDebitCreditCardsV2', { once: true });
  await press('Conclude the agreement');
  if (!isFound) {
    await see(/could not find out/);
    await press('Close');
    await press('Activate card');
  }

  await see(ACTIVATED);
  expect(card.limits.dailyCash).toBe(25_000);
  // Holds for both cases: even the retry after a failed lookup finds a signed card and asks for no
  // second signature.
  expect(bank.sent('signDebitCardContract')).toHaveLength(1);
});

test('an activation whose response is lost ends at the card, which is active', async () => {
  const { bank } = await openActivation({ isSigned: true });
  // Without "once", a repeated activation would lose its response too, so the outcome has to be
  // read from the card.
  bank.lose('activateCardV2', { afterEffect: true });

  await enterCode();
  await press('Activate card');

  await see(ACTIVATED);
  await press('Close');
  await control('Block');
  await notSee('Activate card');
});

test.each([false, true])(
  'the activation of a card that has been activated elsewhere says so, and ends at the card (reloaded since: %s)',
  async (isReloaded) => {
    const { card } = await openActivation();
    // Changes the card behind the app's back; without the refresh below, the app still believes
    // that it waits for activation.
    changeCard(card, { state: 'CARD_ACTIVE' });
    if (isReloaded) await settled(requestCardsRefresh());
    await enterCode();
    await see('This card is already active.');
    await control('Settings');
  },
);
