import { countDepartures, usePlace } from '@/ui/navigation/place';
import { isElsewhere } from './rootNavigation';

/** For a wait that begins in the screen or modal around the caller: tells whether the user has left it since. */
export const useWatchDeparture = () => {
  const place = usePlace();
  return () => {
    const wasElsewhere = isElsewhere(place);
    const count = countDepartures(place);
    return () => countDepartures(place) !== count || (!wasElsewhere && isElsewhere(place));
  };
};
