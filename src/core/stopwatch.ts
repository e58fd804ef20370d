// Measures the time in the foreground. While the user confirms in another application, timers stand still and
// nothing is asked, so that time doesn't mean that the bank is slow.
import * as appState from '@/platform/appState';
import { phoneTime } from './clock';

export const createStopwatch = () => {
  const startedAt = phoneTime();
  let timeAway = 0;
  let leftAt: number | undefined;
  const subscription = appState.addListener((state) => {
    if (state !== 'active') leftAt ??= phoneTime();
    else if (leftAt !== undefined) {
      timeAway += phoneTime() - leftAt;
      leftAt = undefined;
    }
  });
  return {
    /** In milliseconds. */
    elapsed: () => (leftAt ?? phoneTime()) - timeAway - startedAt,
    stop: () => subscription.remove(),
  };
};
