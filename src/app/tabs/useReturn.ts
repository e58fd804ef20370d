import { useEffect, useState } from 'react';
import { phoneTime } from '@/core/clock';
import { Events, emit } from '@/core/events';
import { isTokenExpired } from '@/core/network/tokens';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import * as appState from '@/platform/appState';

/** In milliseconds. Whoever has only signed in another application finds everything as it was. */
const SHORTEST_ABSENCE = 60_000;

/** After a while in the background, all that is shown is reloaded, as soon as the session is renewed. */
export const useReturn = () => {
  const { exp } = useAuthenticationTokenSelector();
  const [hasReturned, setReturned] = useState(false);

  useEffect(() => {
    let lastActive = Number.POSITIVE_INFINITY;
    const subscription = appState.addListener((state) => {
      if (state !== 'active') lastActive = Math.min(lastActive, phoneTime());
      else {
        if (phoneTime() - lastActive >= SHORTEST_ABSENCE) setReturned(true);
        lastActive = Number.POSITIVE_INFINITY;
      }
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    if (!hasReturned || isTokenExpired(exp)) return;
    setReturned(false);
    emit(Events.RETURNED);
  }, [hasReturned, exp]);
};
