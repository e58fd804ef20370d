// Refreshes the session's tokens, and ends a session that can't be refreshed or whose user is idle.
import { useEffect, useRef } from 'react';
import { Events, useEventListener } from '@/core/events';
import { nowInSeconds } from '@/core/network/tokens';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { getActiveLongSessionToken } from '@/features/auth/tokens/longSession';
import { isBusy } from '@/ui/navigation/unasked';
import activity from './activityTracker';
import { nextStep } from './countdown';
import { endSession } from './endSession';
import { renewSession } from './renewSession';

const takeStep = (exp: number, hasLongSession: boolean) => {
  const idleSince = activity.isActive || hasLongSession ? undefined : activity.lastActive;
  const step = nextStep({ now: nowInSeconds(), exp, idleSince, isBusy: isBusy({ leadsAway: true }) });
  if (step.type === 'renew') void renewSession();
  if (step.type === 'warn') {
    dispatch(setSessionEndingDialogVisible(true));
    dispatch({ type: 'REFRESH_COUNTDOWN', payload: { logoutCounter: step.secondsLeft } });
  }
  if (step.type === 'end') {
    activity.userHasActivity();
    endSession();
  }
};

export const TokenRefresher = () => {
  const { accessToken, refreshToken, exp } = useAuthenticationTokenSelector();
  const hasLongSession = useRef(false);
  useEventListener(Events.TOKEN_REFUSED, renewSession);

  useEffect(() => {
    if (!refreshToken) return;
    getActiveLongSessionToken().then((token) => {
      hasLongSession.current = token !== '';
    }, noop);
    const timer = setInterval(() => takeStep(exp, hasLongSession.current), 1000);
    return () => clearInterval(timer);
  }, [accessToken, refreshToken, exp]);

  return null;
};
