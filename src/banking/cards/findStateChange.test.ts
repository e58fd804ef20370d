/*
 * Checks what the user is told when a card has changed at the bank while they were busy changing
 * it in the app. The first group goes through the screens: it opens a card, fills in a form,
 * alters the card behind the app's back and only then commits. The second asks `stateChangeOf`
 * directly, with the newer card in the store and the older state as the argument.
 */
import { cardsOf, changeCard } from '@bank/features/cards/cards';
import { notSee, openApp, press, see, type } from '@tests/app';
import { debitCard } from '@tests/cards';
import { walk } from '@tests/changes/steps';
import { expect, test } from 'vitest';
import { setCards } from '@/core/store/cards';
import { dispatch } from '@/core/store/store';
import { hasEnded } from './cardRules';
import { stateChangeOf } from './findStateChange';

/**
 * These must be numbers of cards that Kadri holds in the test bank, or the lookup below throws.
 */
const DEBIT = '9042001000008126';
const CREDIT = '9043002000001954';
const LOYALTY = '9080003000007703';

/**
 * `begin` goes up to the point just before sending, and `commit` is the press that sends. `state`
 * is what the card becomes in between.
 */
const changes = [
  {
    what: 'Blocking',
    cardNumber: DEBIT,
    state: 'CARD_CLOSED',
    begin: [/^Block\s*$/, /You can reopen the card/],
    commit: 'Confirm',
    message: 'This card has been closed.',
  },
  {
    what: 'Changing the limits of',
    cardNumber: DEBIT,
    state: 'CARD_BLOCKED',
    begin: ['Settings', 'Debit card limits', () => type('Daily payment limit', '900')],
    commit: 'Confirm',
    message: 'This card has been blocked.',
  },
  {
    what: 'Changing the limits of',
    cardNumber: LOYALTY,
    state: 'CARD_BLOCKED',
    begin: ['Limits', () => type('Daily payment limit', '417')],
    commit: 'Save changes',
    message: 'This card has been blocked.',
  },
  {
    what: 'Changing the PIN of',
    cardNumber: LOYALTY,
    state: 'CARD_BLOCKED',
    begin: [
      'PIN',
      () => type('Enter new PIN', '2749', { submit: true }),
      () => type('Re-enter new PIN', '2749'),
    ],
    commit: 'Save new PIN',
    message: 'This card has been blocked.',
  },
  {
    what: 'Moving money from',
    cardNumber: CREDIT,
    state: 'CARD_BLOCKED',
    begin: ['From card to account', () => type('Amount', '10')],
    commit: 'Pay',
    message: 'This card has been blocked.',
  },
] as const;

test.each(changes)('$what a card that is $state elsewhere says so', async (row) => {
  const app = await openApp({ route: ['cardsTab', { cardNumber: row.cardNumber }] });
  await walk(app, [...row.begin]);
  const card = cardsOf(app.bank.world.cast.kadri.customer).find(({ number }) => number === row.cardNumber);
  if (!card) throw new Error('Kadri has no such card');
  // Has to come after the walk and before the press. Done earlier, the app could load the new
  // state and not offer the operation at all.
  changeCard(card, { state: row.state });
  await press(row.commit);
  await see(row.message);
  // The specific message must replace the general failure, not appear beside it.
  await notSee(/cannot be done|failed/);
});

// Closed and cancelled cards share one text, while `isOver` follows `hasEnded`: only a card that
// has become active isn't over.
test.each([
  { cardState: 'CARD_ACTIVE', change: 'active', isOver: false },
  { cardState: 'CARD_EXPIRED', change: 'expired', isOver: true },
  { cardState: 'CARD_CLOSED', change: 'closed', isOver: true },
  { cardState: 'CARD_CANCELED', change: 'closed', isOver: true },
] as const)('a blocked card that has become $cardState can’t be opened: $isOver', async (row) => {
  await openApp({ content: null });
  const card = debitCard({ cardState: row.cardState });
  dispatch(setCards([card]));
  // The argument is a copy that still says blocked, while the store holds the row's state. The key
  // comes from the stored one: 'CARD_CANCELED' gives `closed`.
  expect(stateChangeOf({ ...card, cardState: 'CARD_BLOCKED' })).toBe(
    `cardsView.changedElsewhere.${row.change}`,
  );
  expect(hasEnded(card)).toBe(row.isOver);
});
