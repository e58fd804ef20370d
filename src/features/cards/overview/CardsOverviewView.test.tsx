/*
 * Drives the app against a simulated bank and checks what the cards tab shows and allows. A test
 * opens the app as one of the bank's customers, often with replies altered in `prepare`, then
 * presses controls and looks for texts. Some also read the store, or the requests that the bank
 * was sent. Many tests make part of a reply fail, to show that what is already known stays on
 * screen beside a notice. A reply changed after `openApp` affects just the later requests, so the
 * order of these steps matters.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { act, screen } from '@testing-library/react';
import { control, currentRoute, navigate, notSee, openApp, press, see, until, wait } from '@tests/app';
import { loyaltyCard } from '@tests/cards';
import { keepRights } from '@tests/rights';
import { describe, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';

/**
 * Names the request and is also the key of its data in the reply, as in `data[LIST]`.
 */
const LIST = 'getDebitCreditCardsV2';
/**
 * Partial, since other classes have no credit screen. The loop that reads it skips a missing one.
 */
const creditScreens: Partial<Record<string, 'CreditCardCreditSettings' | 'OVCardCreditSettings'>> = {
  CREDIT: 'CreditCardCreditSettings',
  OV: 'OVCardCreditSettings',
};
/**
 * Keeps the store's order, so a comparison can cover the order of the cards as well as their
 * presence.
 */
const storedDigits = () => getState().cards.allCards.map(({ cardNumber }) => cardNumber.slice(-4));
const focused = () => screen.getByTestId('selected-card').textContent;
const seeFocused = (title: string) => until(() => expect(focused()).toBe(title));

/**
 * Selects a card through the tab's parameter, without swiping. It doesn't wait for the list: if
 * the store has no such card yet, `cardNumber` is `undefined` and nothing in particular is
 * selected.
 */
const pick = async (digits: string) => {
  const { cardNumber } = getState().cards.allCards.find((card) => card.cardNumber.endsWith(digits)) ?? {};
  await navigate('cardsTab', { cardNumber });
};

test('every state of a card has its block and its buttons', async () => {
  await openApp({ as: 'Helen', route: ['cardsTab'] });
  await see('Debit card *1106');
  // The order is part of the check: the credit card 1109, the virtual card 1110 and the loyalty
  // card 1111 come last.
  expect(storedDigits().join(' ')).toBe('1106 1101 1107 1102 1105 1104 1103 1108 1112 1109 1110 1111');

  // Each row starts with a card's last digits, followed by the texts that must appear while that
  // card is selected.
  const states = [
    ['1106', 'Not activated', 'Activate the card when you receive it.', 'Activate card'],
    ['1105', 'You can collect the card at: Tartu kontor, Küüni 5'],
    ['1104', 'Card requested', '17.03.2026', '23.03.2026 at the latest'],
    ['1102', 'Card is blocked', 'Open card', 'Close permanently'],
    ['1108', 'Extra card', 'MIA KASK'],
    ['1112', 'From another person'],
    ['1109', 'Credit card', 'Debt', '42,60 EUR', 'Agreement'],
    ['1110', 'Virtual card', 'Available', 'Request extra card'],
    ['1111', 'Orvandi Pluss', 'Agreement', 'Request card'],
  ];
  for (const [digits = '', ...shown] of states) {
    await pick(digits);
    for (const text of shown) await see(text);
  }
});

test('a card that its payer has given away is no gift to them, even if the bank does not say who pays', async () => {
  await openApp({
    as: 'Helen',
    route: ['cardsTab'],
    prepare: ({ bank }) =>
      bank.edit(LIST, (data) => {
        // With the payer's code gone from the debit cards, 1108 and 1112 have to be told apart by
        // their other data.
        for (const card of data[LIST].debitCards) card.cardAccountOwnerCode = null;
      }),
  });
  await see('Debit card *1106');
  await pick('1108');
  await see('Extra card');
  await pick('1112');
  await see('From another person');
});

// Each row names the list to leave out, the notice for it, and a card from one of the remaining
// lists that must still be there.
test.each([
  ['debitCards', 'Your debit cards could not be loaded.', /Credit card/],
  ['creditCards', 'Your credit cards could not be loaded.', /Debit card/],
  ['orvandiCards', 'Your Orvandi Pluss cards could not be loaded.', /Debit card/],
])('without %s, whose back end is down, the other cards are there', async (list, notice, other) => {
  await openApp({ as: 'Helen', route: ['cardsTab'], prepare: ({ bank }) => bank.lack(LIST, list) });
  await see(notice);
  await control(other);
});

test('cards of which the bank says nothing but their number and state are there, and their screens open', async () => {
  // Lets through the root, whose key is empty, array positions, the request's name, keys ending in
  // `Cards`, and a card's number, state and class. So `debitCards` and `0` pass, while
  // `permissions` becomes null.
  const isKnown = (name: string) =>
    /^$|^\d+$|^getDebitCreditCardsV2$|Cards$|^card(Number|State|Class)$/.test(name);
  const { bank } = await openApp({
    prepare: ({ bank }) =>
      bank.on(LIST, async (request, forward) => {
        const { data } = await (await forward(request)).json();
        // `JSON.stringify` asks about a container before its members. The root and the lists
        // therefore have to pass, or the cards inside them would be lost as well.
        const text = JSON.stringify(data, (name, value) => (isKnown(name) ? value : null));
        return Response.json({ data: JSON.parse(text) });
      }),
  });
  await press('Cards');
  await see('Debit card *4417');
  for (const { cardNumber, cardClass } of getState().cards.allCards) {
    await navigate('cardsTab', { cardNumber });
    await see(new RegExp(`\\*${cardNumber.slice(-4)}`));
    // The third route is `undefined` for a card without credit settings.
    for (const route of ['CardSettings', 'CardLimits', creditScreens[cardClass]] as const) {
      if (route) await navigate(route, { cardNumber });
      // An absent text proves little on a screen that is still filling in, so the screen gets a
      // second to settle first.
      await wait(1000);
      await notSee(/\b(null|NaN|undefined)\b|A problem occurred/);
    }
  }
  // An empty list would let the loop above pass without checking anything.
  expect(getState().cards.allCards).toHaveLength(4);
  expect(bank.sent(LIST)).not.toEqual([]);
});

test('a card is blocked while the back end of the loyalty cards is down, and what is known of those stays', async () => {
  const { bank } = await openApp({ as: 'Helen', route: ['cardsTab'] });
  await see('Debit card *1106');
  const before = storedDigits();
  // Dropped only after the first load, so that there are loyalty cards to keep.
  bank.lack(LIST, 'orvandiCards');
  await pick('1101');
  await press(/^Block\s*$/);
  await press(/You can reopen the card/);
  await press('Confirm');
  await see('Card is blocked');
  await see('Your Orvandi Pluss cards could not be loaded.');
  // The notice shows that the list was read again without the loyalty cards. The same digits in
  // the same order prove that the earlier ones were kept.
  expect(storedDigits()).toEqual(before);
  bank.restore();
  await press('Try again');
  await notSee('Your Orvandi Pluss cards could not be loaded.');
});

test('what may be done with a card stays known, and where the bank could not say it, the card can be blocked', async () => {
  // Here the permissions are missing from the very first load, so nothing is known about them: PIN
  // stays disabled, yet blocking is possible.
  const { bank } = await openApp({ as: 'Helen', prepare: ({ bank }) => bank.lack(LIST, 'permissions') });
  await press('Cards');
  await pick('1101');
  expect(await control('PIN')).toBeDisabled();
  expect(await control(/^Block\s*$/)).not.toBeDisabled();
  bank.restore();
  await press('Try again');
  await until(() => expect(getState().cards.failedKinds).toEqual([]));

  // By now the permissions have been read once. Losing them in a reload must leave PIN enabled,
  // unlike in the first half.
  bank.lack(LIST, 'permissions');
  act(() => emit(Events.RETURNED));
  await see('Try again');
  expect(await control('PIN')).not.toBeDisabled();
  await press(/^Block\s*$/);
  await press(/You can reopen the card/);
  await press('Confirm');
  await see('Card is blocked');
  expect(storedDigits()).toHaveLength(12);
});

test('a card that the bank cannot read stays, and the others are shown as they are now', async () => {
  const { bank, person } = await openApp({ as: 'Helen', route: ['cardsTab'] });
  await see('Debit card *1106');
  const before = storedDigits();
  // The returned entries are the reply's errors, each with the path of what failed. The first card
  // is lost entirely, and the others keep their data except for their permissions.
  bank.edit(LIST, (data) => {
    data[LIST].debitCards[0] = null;
    // The first entry is null by this point, hence the check.
    for (const card of data[LIST].debitCards) if (card) card.permissions = null;
    return [
      { message: '', path: [LIST, 'debitCards', 0, 'cardState'] },
      { message: '', path: [LIST, 'debitCards', 1, 'permissions'] },
    ];
  });
  // Changes the bank's own record, so that a fresh state can be told from a kept one: 1108 must
  // turn blocked even though its list is reported as failing.
  for (const { customer } of person.roles)
    for (const card of cardsOf(customer)) if (card.number.endsWith('1108')) card.state = 'CARD_BLOCKED';
  act(() => emit(Events.RETURNED));
  await see('Your debit cards could not be loaded.');
  // Sorted on both sides, because this compares which cards are there and not their order.
  expect(storedDigits().toSorted()).toEqual(before.toSorted());
  await pick('1108');
  await see('Card is blocked');
  // The permissions of 1101 were null in the reload, but its block button must still be there.
  await pick('1101');
  await press(/^Block\s*$/);
});

test('an error about one kind of cards says nothing about another, of which the bank leaves something out', async () => {
  await openApp({
    as: 'Helen',
    route: ['cardsTab'],
    prepare: ({ bank }) =>
      bank.edit(LIST, (data) => {
        // The loyalty cards lack their permissions with no error to explain it, and the one error
        // concerns a debit card's `contractLimits`. Together they must not raise a notice.
        for (const card of data[LIST].orvandiCards) card.permissions = null;
        return [{ message: '', path: [LIST, 'debitCards', 0, 'contractLimits'] }];
      }),
  });
  await see('Debit card *1106');
  await notSee(/could not be loaded/);
});

test('a card that cannot be drawn says so in its place, and can still be blocked, like the others', async () => {
  // React logs a render error even when a boundary catches it. This one is expected, so the log is
  // silenced.
  vi.spyOn(console, 'error').mockReturnValue();
  await openApp({
    as: 'Helen',
    prepare: ({ bank }) =>
      bank.edit(LIST, (data) => {
        // React throws when it is given a plain object to render as text, which makes the face of
        // 1101 fail while the rest of the tab has to carry on.
        for (const card of data.getDebitCreditCardsV2.debitCards)
          if (card.cardNumber.endsWith('1101')) card.cardOwnerNameOnCard = { odd: 'record' };
      }),
    route: ['cardsTab'],
  });
  await see('Debit card *1106');
  await pick('1101');
  await see("This entry can't be shown.");
  await control(/^Block\s*$/);
  await pick('1102');
  await see('Card is blocked');
});

test('the ring of a card in use tells what is overdue on it', async () => {
  const cardNumber = '9043002000001601';
  await openApp({ as: 'Joosep', route: ['cardsTab', { cardNumber }] });
  await control(/^Available/);
  // `getByLabelText` throws while the label is absent, so it serves as the condition without an
  // `expect`.
  await until(() => screen.getByLabelText('Debt 25,47 EUR'));
});

test("home counts an account's cards; the list leads to a card, and its tile to its statement", async () => {
  const { bank } = await openApp();
  await control('Linked cards: 1x');
  await press('Cards');
  await see('Ruvo bonus');
  await press(/Debit card \*4417/);
  await press(/Debit card \*8126/);
  await seeFocused('Debit card *8126');
  await press('Operations');
  await see('Card transactions');
  // Searches the sent requests as text for the full card number, so the check doesn't depend on
  // the field that carries it.
  await until(() => expect(JSON.stringify(bank.sent('getStatement'))).toContain('9042001000008126'));
});

test('the tab opens, and returns, to the first card that has not ended, which carries the offer of credit', async () => {
  const isFirst = ({ number }: { number: string }) => number.endsWith('4417');
  await openApp({
    route: ['cardsTab'],
    prepare: ({ bank }) => {
      // Closes 4417 in the bank before the app reads it, which makes 8126 the first card that
      // hasn't ended.
      for (const card of cardsOf(bank.world.cast.kadri.customer).filter(isFirst))
        changeCard(card, { state: 'CARD_CLOSED' });
      bank.answer('getInitialJkkOfferV2', { getInitialJkkOfferV2: { externalId: '1', offeredLimit: 2000 } });
    },
  });
  await seeFocused('Debit card *8126');
  await see('Credit card offer');
  await pick('4417');
  await see('Closed');
  await notSee('Credit card offer');
  // The closed card is still selected on leaving, so the return to 8126 shows that the tab doesn't
  // simply keep the last choice.
  await press('Home');
  await press('Cards');
  await seeFocused('Debit card *8126');
});

test('the order sheet has its own name, not that of the card whose list has opened it', async () => {
  await openApp({ route: ['cardsTab'] });
  await press(/Debit card \*4417/);
  await press('Request a new card');
  // Looks for the dialog by its accessible name, as a text on the screen wouldn't show what the
  // dialog itself is called.
  await until(() => expect(screen.queryByRole('dialog', { name: 'New card' })).not.toBeNull());
});

test('a card transaction names its card', async () => {
  await openApp();
  await press(/Ruvo Kauplus Kalamaja/);
  await see(/Debit card.*4417/i);
});

describe('a failure is not shown as an empty state', () => {
  test('a refused list offers a retry, and a null list means no cards', async () => {
    const { bank } = await openApp({ route: ['cardsTab'], prepare: ({ bank }) => bank.refuse(LIST) });
    await see('Try again');
    await notSee('Request new card');
    // Null is a valid answer meaning no cards, so the empty state with its order button is now
    // right. After the refusal it would have been misleading.
    bank.answer(LIST, { [LIST]: null });
    await press('Try again');
    await see('Request new card');
  });

  test('loaded cards stay through a failed reload', async () => {
    const { bank } = await openApp();
    // The first load has been allowed through, so the refusal meets the reload on opening the tab.
    bank.refuse(LIST);
    await press('Cards');
    await see('Try again');
    await see('Debit card *4417');
  });

  // The first row's card comes from the `getOrvandi` answer, while the second person gets an empty
  // one and holds a debit card.
  test.each([
    { as: 'Kadri', card: 'Orvandi Pluss *7703', own: [loyaltyCard()] },
    { as: 'Helen', card: 'Debit card *1112', own: [] },
  ])('without a right to cards, $as keeps $card while the debit cards can’t be read', async (row) => {
    // The predicate is false for the two rights to take away, and true for those that stay.
    const { bank } = await openApp(
      keepRights(
        {
          as: row.as,
          route: ['cardsTab'],
          prepare: ({ bank }) => bank.answer('getOrvandi', { getOrvandi: row.own }),
        },
        (right) => right !== 'debitCard' && right !== 'loanAgreement',
        'NO_PERMISSION',
      ),
    );
    await see(row.card);
    bank.lack(LIST, 'debitCards');
    await press('Cards');
    await see('Your debit cards could not be loaded.');
    // Gives a late update time to remove the card, so that the second look sees the settled state.
    await wait(2000);
    await see(row.card);
  });

  test("a closed card's debt that fails to load is not shown as no debt", async () => {
    const { bank } = await openApp({ as: 'Helen' });
    // Fails a single request, so the retry gets the real debt.
    bank.refuse('getCreditCardDetails', { once: true });
    await pick('1109');
    await press('Try again');
    await press(/Debt/);
    await see(/Debt 42,60/);
  });
});

test("a profile switch shows the company's cards and nothing of the person's", async () => {
  await openApp({ as: 'Rein', profile: 'Emajõe Sadam AS', route: ['cardsTab'] });
  await see('Debit card *7474');
  // Comparing the whole list also rules out that a card of the person's is left in the store.
  expect(storedDigits()).toEqual(['7474']);
  expect(await control('PIN')).toBeDisabled();
  await notSee('Ruvo bonus');
});

test('without any card right the tab shows a notice', async () => {
  await openApp({ as: 'Rein', profile: 'Tartu Purjeklubi MTÜ', route: ['cardsTab'] });
  await see('No rights to view cards.');
});

test('a person with only a loyalty card activates it in place; a refusal leaves the button working', async () => {
  const { bank } = await openApp({ as: 'Aino', route: ['cardsTab'] });
  // Refuses one activation. The second press of the same button then reaches the bank's normal
  // answer.
  bank.answer('activateOVCard', { activateOVCard: false }, { once: true });
  await press('Activate card');
  await see('Technical error');
  await press('Activate card');
  await see(/Card has been activated!/);
  await notSee('Activate the card when you receive it.');
  expect(getState().cards).toMatchObject({ loading: false, allCards: [{ cardState: 'CARD_ACTIVE' }] });
  // The loyalty card has to be shown and activated without the list of debit and credit cards ever
  // being requested.
  expect(bank.sent(LIST)).toEqual([]);
});

test.each(['permissions', 'loanDebt'])(
  'whoever has only a loyalty card can block it while its %s can’t be read',
  async (field) => {
    await openApp({
      as: 'Liis',
      route: ['cardsTab'],
      // One field is missing at a time, and neither may stand in the way of blocking.
      prepare: ({ bank }) => bank.lack('getOrvandi', field),
    });
    await press('Block');
    await press('Yes');
    await see('Card is blocked');
  },
);

describe('a credit offer', () => {
  const OFFER = 'getCreditCardOffer';
  const openWithOffer = () =>
    openApp({
      route: ['cardsTab'],
      prepare: ({ bank }) =>
        bank.answer(OFFER, { [OFFER]: { caseStatus: 'ACTIVE_OFFER', offerValidTo: '2026-04-01' } }),
    });

  test('leads the carousel for as long as it is active', async () => {
    const { bank } = await openWithOffer();
    await see('01.04.2026');
    await see('View offer');
    bank.answer(OFFER, { [OFFER]: { caseStatus: 'EXPIRED' } });
    // Makes the app read the offer again. It has expired by now, so the focus has to fall to the
    // first card.
    act(() => emit(Events.RELOAD_CC_OFFER, 'PRIVATE_PERSON'));
    await seeFocused('Debit card *4417');
    await notSee('View offer');
  });

  test('once signed is confirmed and reloads the cards, even if it can no longer be read', async () => {
    const { bank } = await openWithOffer();
    bank.refuse(OFFER);
    act(() => emit(Events.CC_OFFER_SIGNED, 'PRIVATE_PERSON', 'VIRTUAL_CREDIT_CARD'));
    await see(/You can start using the card straight away/);
    // Counted before the confirmation is closed, because closing it has to cause exactly one more
    // load.
    const loads = bank.sent(LIST).length;
    await press('Close');
    await until(() => expect(bank.sent(LIST)).toHaveLength(loads + 1));
  });

  test('is gone once its success has been read, though the bank was slow to show the signature', async () => {
    const { bank } = await openWithOffer();
    await see('View offer');
    act(() => emit(Events.CC_OFFER_SIGNED, 'PRIVATE_PERSON', 'VIRTUAL_CREDIT_CARD'));
    await see(/You can start using the card straight away/);
    // During this second the bank still gives the active offer. It is withdrawn just before the
    // press, so the offer can only go if it is read again after that.
    await wait(1000);
    bank.answer(OFFER, { [OFFER]: null });
    await press('Close');
    await until(() => expect(getState().ccOffer.ccOffer).toEqual({}));
  });
});

test.for(['Cards?orderNew=CREDIT', 'Cards?shouldStartDebitCardOrdering=true'])(
  '%s opens the order sheet once',
  async (link) => {
    await openApp({ link });
    await see('New card');
    act(() => emit(Events.CLOSE_MODAL));
    await notSee('New card');
    await press('Cards');
    // A sheet that reopens might appear late, so five seconds pass first. With `within: 0` the
    // check then gets no extra time for a sheet to vanish.
    await wait(5000);
    await notSee('New card', { within: 0 });
  },
);

test.for(['CardSettings', 'CardLimits', 'CardLimitsReadonly', 'DigitalizedServices'] as const)(
  '%s without its card opens the cards tab',
  async (name) => {
    // No card has this number, so each of these screens has to give way to the tab.
    await openApp({ route: [name, { cardNumber: '1234' }] });
    await until(() => expect(currentRoute()?.name).toBe('cardsTab'));
  },
);
