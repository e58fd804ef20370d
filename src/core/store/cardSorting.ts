// The one order in which every screen shows the customer's cards.
import { CardClass, CardStatus } from '@/core/enumerations';
import type { Card } from './cardRecords';

/**
 * A card whose state isn't listed here is left out of the sorted result.
 */
const shownStates: readonly CardStatus[] = [
  CardStatus.CARD_WAITING_ACTIVATION,
  CardStatus.CARD_ORDERED,
  CardStatus.CARD_IN_PRODUCTION,
  CardStatus.CARD_READY_FOR_USE,
  CardStatus.CARD_ACTIVE,
  CardStatus.CARD_BLOCKED,
  CardStatus.CARD_CANCELED,
  CardStatus.CARD_EXPIRED,
  CardStatus.CARD_CLOSED,
];

/**
 * The order of the names is the display order.
 */
const groups = [
  'waitingForActivation',
  'ownDebit',
  'additionalDebit',
  'othersDebit',
  'ownCredit',
  'additionalCredit',
  'othersCredit',
  'loyaltyWaitingForActivation',
  'loyalty',
  'additionalLoyalty',
] as const;
type Group = (typeof groups)[number];

/** The group in which a card is shown; none for a card that isn't shown. */
const groupOf = (card: Card): Group | undefined => {
  if (!shownStates.includes(card.cardState)) return undefined;
  const isWaiting = card.cardState === CardStatus.CARD_WAITING_ACTIVATION;

  if (card.cardClass === CardClass.OV) {
    if (isWaiting) return 'loyaltyWaitingForActivation';
    return card.isAdditionalCard ? 'additionalLoyalty' : 'loyalty';
  }
  // Without the permission, a waiting card is grouped below like any other debit or credit card.
  if (isWaiting && card.permissions.canActivateNew) return 'waitingForActivation';

  const isDebit = card.cardClass === CardClass.DEBIT;
  const payer = isDebit ? card.cardAccountOwner : card.loanOwner;
  // An unknown payer or holder counts as the same person. If payer A differs from holder B, an
  // additional debit card goes to othersDebit, and one that isn't additional is left out.
  const isHolderPayer = !payer || !card.cardOwner || payer === card.cardOwner;
  if (card.isAdditionalCard) {
    if (isHolderPayer) return isDebit ? 'additionalDebit' : 'additionalCredit';
    return isDebit ? 'othersDebit' : 'othersCredit';
  }
  if (!isHolderPayer) return undefined;
  return isDebit ? 'ownDebit' : 'ownCredit';
};

const dateOf = (card: Card) =>
  (card.cardClass === CardClass.OV ? card.cardActivationDate : card.cardOrderedDate) ?? '';

/**
 * Compares the dates as text, so they need a format that sorts chronologically, such as
 * 2024-05-01. Cards without a date come first.
 */
const byDate = (a: Card, b: Card) => {
  const [first, second] = [dateOf(a), dateOf(b)];
  if (first === second) return 0;
  return first < second ? -1 : 1;
};

export const sortAllCards = (cards: readonly Card[]): Card[] => {
  // Sorts a copy, as sort changes its array and the caller's must stay intact.
  const cardsByDate = [...cards].sort(byDate);
  // Filtering keeps the date order within each group; cards without a group match none and drop
  // out.
  return groups.flatMap((group) => cardsByDate.filter((card) => groupOf(card) === group));
};
