import { MONTH } from '../../people/customers.ts';
import type { Account, Customer } from '../../people/types.ts';
import type { CardStatus } from '../../schema.generated.ts';
import { defineState } from '../../server/state.ts';

export type CardKind = 'DEBIT' | 'CREDIT' | 'OV';

export type Card = {
  kind: CardKind;
  number: string;
  state: CardStatus;
  isVirtual: boolean;
  holderName: string;
  holderCode: string;
  /** The account that a debit card draws on, or that a credit line is repaid from. */
  account?: Account;
  /** The credit line: an account whose overdraft is the limit. */
  credit?: Account;
  orderedAt: number;
  activatedAt?: number;
  expiresAt: number;
  pin: string;
};

export const card = (
  details: Pick<Card, 'kind' | 'number' | 'holderName' | 'holderCode'> & Partial<Card>,
  now: number,
): Card => ({
  state: 'CARD_ACTIVE',
  isVirtual: false,
  orderedAt: now - 14 * MONTH,
  activatedAt: now - 13.5 * MONTH,
  expiresAt: now + 34 * MONTH,
  pin: '4831',
  ...details,
});

/** The cards on a customer's accounts and credit lines, whoever holds them. */
export const cardsOf = defineState((_: Customer): Card[] => []);
