// Decides when the signed-in user counts as idle. A phone with a long session is never timed out.
import { type PropsWithChildren, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useAuthenticationTokenSelector } from '../../core/store/selectors';
import { getState } from '../../core/store/store';
import { nowInSeconds } from '../../core/tokens';
import { noop } from '../../core/values';
import { getActiveLongSessionToken } from '../longSession';
import activity from './activityTracker';
import { idleTimeInMilliseconds } from './countdown';
import { InactivityDetector } from './InactivityDetector';

/** Leaves a running animation the time to end. */
const setLastActiveStateWhenAnimationsAreComplete = (lastActive: number) => {
  // Nothing cancels this timeout, so two quick changes both write to the shared tracker, in the
  // order in which they came.
  setTimeout(() => {
    activity.lastActive = lastActive;
  }, 50);
};

/** A touch anywhere inside counts as activity. */
export const WithSessionHandler = ({ children }: PropsWithChildren) => {
  const { secondsValid } = useAuthenticationTokenSelector();
  const [isActive, setIsActive] = useState(true);
  // Numbers the changes. As a ref it causes no render, and overlapping calls of onChange see the
  // same count.
  const lastChange = useRef(0);

  // The long session is looked up asynchronously, so changes can overlap. If idleness is change 1
  // and a touch follows as change 2 during the lookup, the first call finds 1 !== 2 and gives up,
  // and the outdated idleness can't overrule the touch.
  const onChange = async (isNowActive: boolean) => {
    lastChange.current += 1;
    const thisChange = lastChange.current;
    const hasLongSession = (await getActiveLongSessionToken()) !== '';
    if (thisChange !== lastChange.current) return;
    if (hasLongSession || !getState().tokens.accessToken) {
      setIsActive(true);
      return;
    }
    // The tracker holds 0 while the user is active, otherwise the second at which idleness was
    // noticed.
    setLastActiveStateWhenAnimationsAreComplete(isNowActive ? 0 : nowInSeconds());
    setIsActive(isNowActive);
    Keyboard.dismiss();
  };

  return (
    <InactivityDetector
      idleTime={idleTimeInMilliseconds(secondsValid)}
      isActive={isActive}
      onChange={(isNowActive) => void onChange(isNowActive).catch(noop)}
    >
      {children}
    </InactivityDetector>
  );
};
