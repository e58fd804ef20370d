import type { CardStatus } from '@/core/enumerations';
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

/** Call when the bank has refused something: reloads the cards, and says what this one has become elsewhere. */
export const findStateChange = async ({ cardNumber, cardState }: Pick<Card, 'cardNumber' | 'cardState'>) => {
  await requestCardsRefresh();
  const current = getState().cards.allCards.find((card) => card.cardNumber === cardNumber);
  const change = current && current.cardState !== cardState ? changes[current.cardState] : undefined;
  return change && (`cardsView.changedElsewhere.${change}` as const);
};
