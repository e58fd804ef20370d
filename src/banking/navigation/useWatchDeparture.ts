import { countDepartures, usePlace } from '@/ui/navigation/place';
import { isElsewhere, rootNavigation } from './rootNavigation';

/** For a wait that begins in the screen or modal around the caller: tells whether the user has left it since. */
export const useWatchDeparture = () => {
  const place = usePlace();
  return () => {
    const count = countDepartures(place);
    // A modal may close before the answer comes, so for a wait in one, the screen under it counts.
    const screen = place && isElsewhere(place) ? rootNavigation.getCurrentRoute()?.key : place;
    // Without navigation, the application's window has been closed meanwhile.
    const hasLeftScreen = () => !rootNavigation.isReady() || isElsewhere(screen);
    return () => countDepartures(place) !== count || (screen !== undefined && hasLeftScreen());
  };
};
