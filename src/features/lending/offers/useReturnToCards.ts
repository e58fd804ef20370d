import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Destination } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';

export const reloadOffer = () => emit(Events.RELOAD_CC_OFFER, getState().profile.currentProfile.customerType);

/** Ends an application or an offer: its screens can't be reached by going back. */
export const useReturnToCards = () => {
  const leaveFinished = useLeaveFinished();
  return (...over: Destination[]) => {
    reloadOffer();
    leaveFinished(() => finishFlow({ name: 'cardsTab' }, ...over));
  };
};

/** For an offer that is gone: the carousel that it led starts over. */
export const useReturnToFirstCard = () => {
  const returnToCards = useReturnToCards();
  return () => {
    void requestCardsRefresh().then(() => emit(Events.SCROLL_TO_FIRST_CARD));
    returnToCards();
  };
};
