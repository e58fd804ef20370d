import { useEffect, useState } from 'react';
import { isActionUnderway } from '@/core/changes/waits';
import { phoneTime } from '@/core/clock';
import { nowInModelFormat } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { isTokenExpired } from '@/core/network/tokens';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { i18n } from '@/i18n/i18n';
import * as appState from '@/platform/appState';
import { useNetworkState } from '@/platform/network';

/** In milliseconds. */
const SHORTEST_ABSENCE = 5000;
/** Whoever has only confirmed something in another application, as with Smart-ID, finds everything as it was. */
const SHORTEST_ABSENCE_DURING_ACTION = 60_000;

const MINUTE = 60_000;

/** Calls back when a day begins at the bank: what is due changes then, and who may act for whom. */
const followDays = (onNewDay: () => void) => {
  let today = nowInModelFormat();
  const timer = setInterval(() => {
    if (nowInModelFormat() === today) return;
    today = nowInModelFormat();
    i18n.renew();
    onNewDay();
  }, MINUTE);
  return () => clearInterval(timer);
};

/**
 * After a while in the background, and on a new day, all that is shown is reloaded, as soon as the session is renewed
 * and the phone online.
 */
export const useReturn = () => {
  const { exp } = useAuthenticationTokenSelector();
  const isOffline = useNetworkState().isConnected === false;
  const [hasReturned, setReturned] = useState(false);

  useEffect(() => {
    /** A return before this time reloads nothing. */
    let reloadsFrom = Number.POSITIVE_INFINITY;
    const subscription = appState.addListener((state) => {
      if (state === 'active') {
        if (phoneTime() >= reloadsFrom) setReturned(true);
        reloadsFrom = Number.POSITIVE_INFINITY;
      } else if (reloadsFrom === Number.POSITIVE_INFINITY)
        reloadsFrom = phoneTime() + (isActionUnderway() ? SHORTEST_ABSENCE_DURING_ACTION : SHORTEST_ABSENCE);
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => followDays(() => setReturned(true)), []);

  useEffect(() => {
    if (!hasReturned || isOffline || isTokenExpired(exp)) return;
    setReturned(false);
    emit(Events.RETURNED);
  }, [hasReturned, isOffline, exp]);
};
