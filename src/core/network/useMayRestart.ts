import { useSyncExternalStore } from 'react';
import { isActionUnderway, onWaitsChange, useIsAnyLeft } from './waits';

/** Whether the application may begin anew: not while a payment is on its way, or its user has yet to hear of it. */
export const useMayRestart = () => {
  const isUnderway = useSyncExternalStore(onWaitsChange, isActionUnderway);
  return !useIsAnyLeft() && !isUnderway;
};
