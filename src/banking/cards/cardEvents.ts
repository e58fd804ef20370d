// Events with which other screens control the cards loader and the cards tab.
import { Events, emit, emitAndWait } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import { cardsLoading } from '@/core/store/cards';
import { dispatch, getState } from '@/core/store/store';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';

/** Reloads the card list, for a loyalty-only profile too, and resolves when that has ended. `onReloaded` is not called after a failure. */
export const requestCardsRefresh = (onReloaded?: () => void) => emitAndWait(Events.RELOAD_CARDS, onReloaded);

/** Reloads the list, and calls back with the card's new record if there is one. */
export const reloadCard = (cardNumber: string, onReloaded: (card: Card) => void) =>
  requestCardsRefresh(() => {
    const card = getState().cards.allCards.find((other) => other.cardNumber === cardNumber);
    if (card) onReloaded(card);
  });

export const requestCreditCardDetailsRefresh = () => emit(Events.RELOAD_CREDIT_CARD_DETAILS);

/** Reloads the cards, and brings the cards tab to the changed (or new) card. */
export const onCardModifySuccess = (cardNumber: string) => {
  emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, cardNumber);
  dispatch(cardsLoading(true));
  requestCardsRefresh();
};

/** Closes the calling modal, then has the cards tab open the order sheet. */
export const orderNewCard = (closeModal: () => void) => {
  closeModal();
  afterModalCloses(() => emit(Events.ORDER_CARD_CLICKED));
};
