/*
 * Builds store records of a debit, a credit and a loyalty card from the demonstration bank's
 * seeded data. One world is made when the module loads, and the builders share it and its viewer.
 * Each call converts the card again and lays the caller's changes on top last, so they win over
 * the fixed fields.
 */
import { asSelf, cardsSeenBy } from '@bank/features/cards/cardAccess';
import { toCreditCard, toDebitCard, toLoyaltyCard } from '@bank/features/cards/cardRecords';
import { seedCards } from '@bank/features/cards/seed';
import { createWorld } from '@bank/server/world';
import type { CreditCard, DebitCard, Orvandi } from '@/core/store/cardRecords';

const world = createWorld();
seedCards(world);
const viewer = asSelf({ world, person: world.cast.kadri.person });

const cardOf = (kind: string) => {
  const card = cardsSeenBy(viewer).find((other) => other.kind === kind);
  if (!card) throw new Error(`Kadri has no ${kind} card`);
  return card;
};

const unset = { signatureContainerId: null, panUniqueReference: null };

// Kadri's cards as store records, for tables of plain functions.

export const debitCard = (changes: Partial<DebitCard> = {}): DebitCard => ({
  ...toDebitCard(cardOf('DEBIT'), viewer),
  ...unset,
  cardClass: 'DEBIT',
  ...changes,
});

export const creditCard = (changes: Partial<CreditCard> = {}): CreditCard => {
  const card = toCreditCard(cardOf('CREDIT'), viewer);
  // A change to loanCurrentAccount alone leaves cardAccount as it was, since it is copied before
  // the changes are applied.
  return { ...card, ...unset, cardClass: 'CREDIT', cardAccount: card.loanCurrentAccount, ...changes };
};

export const loyaltyCard = (changes: Partial<Orvandi> = {}): Orvandi => ({
  ...toLoyaltyCard(cardOf('OV'), viewer),
  cardAccountOwnerCode: viewer.person.personalCode,
  cardClass: 'OV',
  ...changes,
});
