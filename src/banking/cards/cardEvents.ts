// How other screens steer the cards loader and the cards tab.
import { Events, emit } from '@/core/events';
import { cardsLoading, setCardBlockingActive } from '@/core/store/cards';
import { dispatch } from '@/core/store/store';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';

/** Reloads the card list, for a loyalty-only profile too. `onReloaded` is not called after a failure. */
export const requestCardsRefresh = (onReloaded?: () => void) => emit(Events.RELOAD_CARDS, onReloaded);

export const requestCreditCardDetailsRefresh = () => emit(Events.RELOAD_CREDIT_CARD_DETAILS);

/** Reloads the cards, and brings the cards tab to the changed (or new) card. */
export const onCardModifySuccess = (cardNumber: string) => {
  emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, cardNumber);
  dispatch(cardsLoading(true));
  requestCardsRefresh();
};

/** After a block or an unblock. The cards tab also takes no presses until the reload has ended. */
export const onCardBlockingChanged = (cardNumber: string) => {
  dispatch(setCardBlockingActive(true));
  onCardModifySuccess(cardNumber);
};

/** Closes the calling modal, then has the cards tab open the order sheet. */
export const orderNewCard = (closeModal: () => void) => {
  closeModal();
  afterModalCloses(() => emit(Events.ORDER_CARD_CLICKED));
};
