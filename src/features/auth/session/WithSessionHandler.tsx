// Decides when the signed-in user counts as idle. A phone with a long session is never timed out.
import { type PropsWithChildren, useRef } from 'react';
import { Keyboard } from 'react-native';
import { nowInSeconds } from '@/core/network/tokens';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { getActiveLongSessionToken } from '@/features/auth/tokens/longSession';
import activity from './activityTracker';
import { idleTimeInMilliseconds } from './countdown';
import { InactivityDetector } from './InactivityDetector';

/** Lets a running animation finish. */
const ANIMATION_DELAY = 50;

const setLastActiveStateWhenAnimationsAreComplete = (isActive: boolean) => {
  const idleSince = isActive ? 0 : activity.lastActive || nowInSeconds();
  setTimeout(() => {
    activity.lastActive = idleSince;
  }, ANIMATION_DELAY);
};

/** Whatever its user does counts as activity, with a finger or without. */
export const WithSessionHandler = ({ children }: PropsWithChildren) => {
  const { secondsValid } = useAuthenticationTokenSelector();
  const lastChange = useRef(0);

  const onChange = async (isActive: boolean) => {
    lastChange.current += 1;
    const thisChange = lastChange.current;
    const hasLongSession = (await getActiveLongSessionToken()) !== '';
    if (thisChange !== lastChange.current || hasLongSession || !getState().tokens.accessToken) return;
    setLastActiveStateWhenAnimationsAreComplete(isActive);
    Keyboard.dismiss();
  };

  return (
    <InactivityDetector
      idleTime={idleTimeInMilliseconds(secondsValid)}
      onChange={(isActive) => void onChange(isActive).catch(noop)}
    >
      {children}
    </InactivityDetector>
  );
};
