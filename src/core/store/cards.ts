// The customer's cards in display order, and the cards tab's loading state.
import { sortAllCards } from './cardOrder';
import type { Card } from './cardRecords';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

type CardsState = {
  allCards: Card[];
  updatedCard: Partial<Card>;
  loading: boolean;
  /** A card has just been blocked, and the tab is moving to its reloaded record. */
  cardBlockingActive: boolean;
  requestFailed: boolean;
};

const initialState: CardsState = {
  allCards: [],
  updatedCard: {},
  loading: true,
  cardBlockingActive: false,
  requestFailed: false,
};

const SET_UPDATED_CARD = 'UPDATE_CARD';
const setters = {
  SET_CARDS: 'allCards',
  [SET_UPDATED_CARD]: 'updatedCard',
  CARDS_LOADING: 'loading',
  CARDS_REQUEST_FAILED: 'requestFailed',
  SET_CARD_BLOCKING_ACTIVE: 'cardBlockingActive',
} as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type CardsAction = SetAction<CardsState, typeof setters>;

export const setCards = setter('SET_CARDS');
export const cardsLoading = setter('CARDS_LOADING');
export const setCardsRequestFailed = () => setter('CARDS_REQUEST_FAILED')(true);
export const setCardBlockingActive = setter('SET_CARD_BLOCKING_ACTIVE');

export const cardReducer = (state = initialState, action: Action): CardsState => {
  switch (action.type) {
    case 'SET_CARDS':
      return { ...state, allCards: sortAllCards(action.payload), requestFailed: false };
    case SET_UPDATED_CARD:
      return { ...state, updatedCard: action.payload, requestFailed: false };
    default:
      return reducer(state, action);
  }
};
