import { useSyncExternalStore } from 'react';
import { isActionUnderway, onWaitsChange, useIsAnyLeft } from './waits';

/** Whether the application may restart: not before the user has heard what has become of a change. */
export const useMayRestart = () => {
  const isUnderway = useSyncExternalStore(onWaitsChange, isActionUnderway);
  return !useIsAnyLeft() && !isUnderway;
};
