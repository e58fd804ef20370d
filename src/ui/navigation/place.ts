// Where something stands: in a screen, or in an open modal. The user leaves it step by step, or as a whole.
import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use } from 'react';
import { reviewWaits } from '@/core/changes/waits';
import { onSignOut } from '@/core/store/onSignOut';

/** Set around the content of a modal that lies over the screens. */
export const ModalPlace = createContext<string | undefined>(undefined);

/** The place around the caller. Undefined for what surrounds all of them. */
export const usePlace = () => {
  const modal = use(ModalPlace);
  const route = use(NavigationRouteContext);
  return modal ?? route?.key;
};

const departures = new Map<string | undefined, number>();
onSignOut(() => departures.clear());

/** Call when the user goes back from a step, or closes the place. */
export const noteDeparture = (place: string | undefined) => {
  departures.set(place, countDepartures(place) + 1);
  reviewWaits();
};

export const countDepartures = (place: string | undefined) => departures.get(place) ?? 0;
