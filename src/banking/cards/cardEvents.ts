// Events with which other screens control the cards loader and the cards tab.
import { Events, emit, emitAndWait } from '@/core/events';
import { cardsLoading } from '@/core/store/cards';
import { dispatch } from '@/core/store/store';

/** Reloads the cards and what belongs to them. Resolves when the store has the result, if there is one. */
export const requestCardsRefresh = () => emitAndWait(Events.RELOAD_CARDS);

/** Reloads the cards, and brings the cards tab to the changed (or new) card. */
export const reloadCard = (cardNumber: string) => {
  emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, cardNumber);
  dispatch(cardsLoading(true));
  return requestCardsRefresh();
};

/** Closes the calling modal, then has the cards tab open the order sheet. */
export const orderNewCard = (closeModal: () => void) => {
  closeModal();
  emit(Events.ORDER_CARD_CLICKED);
};
