// The cards' state, and the two functions through which it changes.
import { createHash, randomInt } from 'node:crypto';
import { MONTH } from '../../people/customers.ts';
import type { Account, Customer, Person } from '../../people/types.ts';
import type { CardStatus, CardToken } from '../../schema.generated.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';

export type CardKind = 'DEBIT' | 'CREDIT' | 'OV';

/** In cents. Only a debit card may be without a monthly limit; a loyalty card's is its credit limit. */
export type CardLimits = {
  dailyPayment: number;
  dailyCash: number;
  monthlyCash: number;
  monthly: number | undefined;
  contactless: number;
};

export type Card = {
  kind: CardKind;
  number: string;
  state: CardStatus;
  isVirtual: boolean;
  /** The customer whose account or credit line the card draws on. */
  owner: Customer;
  holderName: string;
  holderCode: string;
  isAdditional: boolean;
  isReplacement: boolean;
  /** Is closed when this card is activated, unless it has ended before. */
  replaces?: Card;
  /** Who has blocked the card, while it is blocked. */
  blockedBy?: Person;
  hasOldDesign: boolean;
  /** The account that a debit card draws on, or that a credit line is repaid from. */
  account?: Account;
  /** The credit line: an account whose overdraft is the limit. */
  credit?: Account;
  orderedAt: number;
  arrivesAt?: number;
  /** Where the card is collected. Without an office it is posted. */
  office?: string;
  activatedAt?: number;
  expiresAt: number;
  pin: string;
  cvc: string;
  isSigned: boolean;
  isECommerceAllowed: boolean;
  isContactless: boolean;
  limits: CardLimits;
  tokens: CardToken[];
  /** Counts the changes; `immutableHash` is derived from it. */
  version: number;
};

/** The cards on a customer's accounts and credit lines, whoever holds them. */
export const cardsOf = defineState((_: Customer): Card[] => []);

export const allCards = (world: World) => customersOf(world).flatMap(cardsOf);

const digits = (count: number) => String(randomInt(10 ** count)).padStart(count, '0');

const prefixes = { DEBIT: '904200100000', CREDIT: '904300200000', OV: '908000300000' };

/** Wallets know a card by its last four digits, so no two cards share them. */
const unusedNumber = (world: World, kind: CardKind): string => {
  const suffix = digits(4);
  const isTaken = allCards(world).some(({ number }) => number.endsWith(suffix));
  return isTaken ? unusedNumber(world, kind) : prefixes[kind] + suffix;
};

/** A credit card's daily limits are its monthly ones: no screen shows others. */
export const limitedByMonth = (limits: CardLimits): CardLimits => ({
  ...limits,
  dailyPayment: limits.monthly ?? 0,
  dailyCash: limits.monthlyCash,
});

const defaultLimits = ({ kind, credit }: NewCard): CardLimits => {
  if (kind === 'DEBIT')
    return {
      dailyPayment: 200_000,
      dailyCash: 60_000,
      monthlyCash: 200_000,
      monthly: 500_000,
      contactless: 5000,
    };
  const monthly = credit?.overdraft ?? 0;
  const monthlyCash = Math.floor(monthly / 200) * 100;
  const limits = { dailyPayment: 30_000, dailyCash: 10_000, monthlyCash, monthly, contactless: 5000 };
  return kind === 'CREDIT' ? limitedByMonth(limits) : limits;
};

export type NewCard = Pick<Card, 'kind'> & Partial<Omit<Card, 'owner' | 'version'>>;

/** By default the card is ordered now, unsigned, to be posted, and held by its owner. */
export const issueCard = (world: World, owner: Customer, details: NewCard): Card => {
  const { holderCode = owner.personalCode, orderedAt = world.now() } = details;
  const card: Card = {
    number: details.number ?? unusedNumber(world, details.kind),
    state: 'CARD_ORDERED',
    isVirtual: false,
    holderName: owner.name,
    holderCode,
    isAdditional: owner.kind === 'PRIVATE_PERSON' && holderCode !== owner.personalCode,
    isReplacement: false,
    hasOldDesign: false,
    orderedAt,
    expiresAt: orderedAt + 48 * MONTH,
    pin: digits(4),
    cvc: digits(3),
    isSigned: false,
    isECommerceAllowed: true,
    isContactless: true,
    limits: defaultLimits(details),
    tokens: [],
    ...details,
    owner,
    version: 0,
  };
  cardsOf(owner).push(card);
  return card;
};

export const hashOf = ({ number, version }: Card) =>
  createHash('sha256').update(`${number} ${version}`).digest('hex').slice(0, 16);

/** Applies a change and returns the card's new hash; the old one is refused from then on. */
export const changeCard = (card: Card, changes: Partial<Omit<Card, 'number' | 'owner' | 'version'>>) => {
  Object.assign(card, changes);
  card.version += 1;
  return hashOf(card);
};

export const hasEnded = ({ state }: Card) =>
  state === 'CARD_CLOSED' || state === 'CARD_EXPIRED' || state === 'CARD_CANCELED';

export const activateCard = (card: Card, now: number) => {
  changeCard(card, { state: 'CARD_ACTIVE', activatedAt: now });
  if (card.replaces && !hasEnded(card.replaces)) changeCard(card.replaces, { state: 'CARD_CLOSED' });
};

/** A card is valid until the end of its last day. */
export const expireCards = (world: World) => {
  for (const card of allCards(world))
    if (!hasEnded(card) && isoDate(card.expiresAt) < isoDate(world.now()))
      changeCard(card, { state: 'CARD_EXPIRED' });
};
