import type { CardStatus } from '@/core/enumerations';
import { failure, type Outcome } from '@/core/graphql/request';
import type { Card } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { requestCardsRefresh } from './cardEvents';

const changes: Partial<Record<CardStatus, 'active' | 'blocked' | 'closed' | 'expired'>> = {
  CARD_ACTIVE: 'active',
  CARD_BLOCKED: 'blocked',
  CARD_CANCELED: 'closed',
  CARD_CLOSED: 'closed',
  CARD_EXPIRED: 'expired',
};

type KnownCard = Pick<Card, 'cardNumber' | 'cardState'>;

/** What the card has become elsewhere, as far as the last reload says. */
export const stateChangeOf = ({ cardNumber, cardState }: KnownCard) => {
  const current = getState().cards.allCards.find((card) => card.cardNumber === cardNumber);
  const change = current && current.cardState !== cardState ? changes[current.cardState] : undefined;
  return change && (`cardsView.changedElsewhere.${change}` as const);
};

/** Call when the bank has refused something: reloads the cards, and says what this one has become elsewhere. */
export const findStateChange = async (card: KnownCard) => {
  await requestCardsRefresh();
  return stateChangeOf(card);
};

/** The bank may have refused because the card has been blocked or closed elsewhere. Says so then. */
export const explainCardRefusal = async <Value>(
  card: KnownCard,
  outcome: Outcome<Value>,
): Promise<Outcome<Value>> => {
  const change = !outcome.ok && outcome.error.kind === 'refused' ? await findStateChange(card) : undefined;
  return change ? failure('refused', change) : outcome;
};
