// Renews the session's tokens, and ends a session whose user is idle.
import { useEffect } from 'react';
import { isActionUnderway } from '@/core/changes/waits';
import { Events, useEventListener } from '@/core/events';
import { nowInSeconds } from '@/core/network/tokens';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { getActiveLongSessionToken } from '@/features/auth/tokens/longSession';
import { addListener } from '@/platform/appState';
import { isBusy } from '@/ui/navigation/unasked';
import { noteActivity, secondsIdle } from './activity';
import { countDown, isRenewalDue, isRenewalDueOnLeaving } from './countdown';
import { endSession } from './endSession';
import { renewSession, replaceRefusedToken } from './renewSession';

const hasLongSession = async () => Boolean(await getActiveLongSessionToken().catch(noop));

export const TokenRefresher = () => {
  const { accessToken, exp, secondsValid } = useAuthenticationTokenSelector();
  useEventListener(Events.TOKEN_REFUSED, replaceRefusedToken);

  useEffect(() => {
    if (!accessToken) return;
    // Where the token does not say it, it has just come.
    const token = { exp, lifetime: secondsValid || exp - nowInSeconds() };
    let isOver = false;

    const checkActivity = async () => {
      if (countDown(secondsValid, secondsIdle()) === undefined) return;
      if (await hasLongSession()) return noteActivity();
      // The user may have come back, or have got a new token, since.
      const secondsLeft = countDown(secondsValid, secondsIdle());
      if (isOver || secondsLeft === undefined) return;
      if (secondsLeft <= 0) return endSession();
      dispatch(setSessionEndingDialogVisible(true));
      dispatch({ type: 'REFRESH_COUNTDOWN', payload: { logoutCounter: secondsLeft } });
    };

    const timer = setInterval(() => {
      void checkActivity();
      if (isRenewalDue(token, nowInSeconds(), isBusy({ leadsAway: true }))) void renewSession();
    }, 1000);
    const leaving = addListener((state) => {
      // Whoever is signing leaves for the application that asks for their PIN.
      if (state === 'active' || isActionUnderway()) return;
      if (isRenewalDueOnLeaving(token, nowInSeconds())) void renewSession();
    });
    return () => {
      isOver = true;
      clearInterval(timer);
      leaving.remove();
    };
  }, [accessToken, exp, secondsValid]);

  return null;
};
