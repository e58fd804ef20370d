// The customer's cards in display order, and the cards tab's loading state.

import { CardClass } from '@/core/enumerations';
import type { Card } from './cardRecords';
import { sortAllCards } from './cardSorting';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

type CardsState = {
  allCards: Card[];
  loading: boolean;
  /** A card is being blocked, unblocked or closed, or reloaded after that. */
  cardBlockingActive: boolean;
  /** The kinds of cards that couldn't be loaded, as a back end of the bank was down. */
  failedKinds: readonly CardClass[];
};

export const allKinds = [CardClass.DEBIT, CardClass.CREDIT, CardClass.OV] as const;

const initialState: CardsState = {
  allCards: [],
  loading: true,
  cardBlockingActive: false,
  failedKinds: [],
};

const setters = {
  SET_CARDS: 'allCards',
  CARDS_LOADING: 'loading',
  SET_FAILED_CARDS: 'failedKinds',
  SET_CARD_BLOCKING_ACTIVE: 'cardBlockingActive',
} as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type CardsAction = SetAction<CardsState, typeof setters> | ReturnType<typeof setCardState>;

export const setCards = setter('SET_CARDS');
export const cardsLoading = setter('CARDS_LOADING');
export const setFailedCards = setter('SET_FAILED_CARDS');
export const setCardBlockingActive = setter('SET_CARD_BLOCKING_ACTIVE');
export const setCardState = (payload: Pick<Card, 'cardNumber' | 'cardState'>) =>
  ({ type: 'SET_CARD_STATE', payload }) as const;

export const cardReducer = (state = initialState, action: Action): CardsState => {
  switch (action.type) {
    case 'SET_CARDS':
      return { ...state, allCards: sortAllCards(action.payload) };
    case 'SET_CARD_STATE': {
      const { cardNumber, cardState } = action.payload;
      const allCards = state.allCards.map((card) =>
        card.cardNumber === cardNumber ? { ...card, cardState } : card,
      );
      return { ...state, allCards };
    }
    default:
      return reducer(state, action);
  }
};
