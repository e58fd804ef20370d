// What a saver holds beyond a deposit: its rule, and the accounts and cards that feed it.
import type { Account, Customer } from '../../people/types.ts';
import { defineState } from '../../server/state.ts';
import { customersOf, type World } from '../../server/world.ts';
import { type Card, cardsOf } from '../cards/cards.ts';
import { type Deposit, depositsOf, isClosed, Type } from '../deposits/deposits.ts';

export const Rule = { NONE: 0, ROUNDED: 1, FIXED: 2 } as const;

/** In basis points a year. */
export const SAVER_RATE = 200;
export const SAVER_MONTHS = 120;
/** In cents, for any immediate payout. */
export const PAYOUT_FEE = 100;

export type Settings = { rule: number; fixedCents: number; accounts: Account[]; cards: Card[] };

export const settingsOf = defineState(
  (_: Deposit): Settings => ({ rule: Rule.NONE, fixedCents: 0, accounts: [], cards: [] }),
);

/** The bookings that the rule made, by id. */
export const ruleSourcesOf = defineState(
  (_: Deposit) => new Map<string, 'DEPOSIT_CARD_TRANSACTION' | 'DEPOSIT_ACCOUNT_TRANSACTION'>(),
);

/** A customer has one at a time. */
export const saverOf = (customer: Customer) =>
  depositsOf(customer).find((deposit) => deposit.type === Type.SAVER && !isClosed(deposit));

export const linkableAccounts = ({ accounts }: Customer) =>
  accounts.filter(({ currency }) => currency === 'EUR');

export const linkableCards = (customer: Customer) =>
  cardsOf(customer).filter(
    ({ kind, state, account }) => kind !== 'OV' && state === 'CARD_ACTIVE' && account?.currency === 'EUR',
  );

/** What a new saver is linked to: its account, and that account's main card. */
export const defaultLinks = (customer: Customer, principalAccount: Account) => ({
  accounts: [principalAccount],
  cards: linkableCards(customer)
    .filter(
      ({ kind, account, isAdditional }) => kind === 'DEBIT' && account === principalAccount && !isAdditional,
    )
    .slice(0, 1),
});

/** A card that replaces a linked one feeds the saver in its place. */
export const followReplacedCards = (world: World) => {
  for (const customer of customersOf(world)) {
    const saver = saverOf(customer);
    if (!saver) continue;
    const settings = settingsOf(saver);
    const successorOf = (card: Card) =>
      cardsOf(customer).find(({ replaces, state }) => replaces === card && state === 'CARD_ACTIVE');
    settings.cards = settings.cards.map((card) => successorOf(card) ?? card);
  }
};
