import { useEffect, useState } from 'react';
import { phoneTime } from '@/core/clock';
import { nowInModelFormat } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { isTokenExpired } from '@/core/network/tokens';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { i18n } from '@/i18n/i18n';
import * as appState from '@/platform/appState';

/** In milliseconds. Whoever has only signed in another application finds everything as it was. */
const SHORTEST_ABSENCE = 60_000;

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
 * After a while in the background, and on a new day, all that is shown is reloaded, as soon as the session is renewed.
 */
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

  useEffect(() => followDays(() => setReturned(true)), []);

  useEffect(() => {
    if (!hasReturned || isTokenExpired(exp)) return;
    setReturned(false);
    emit(Events.RETURNED);
  }, [hasReturned, exp]);
};
