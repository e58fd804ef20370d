import { useEffect } from 'react';
import { useIsLocked } from '@/core/changes/waits';
import { useBack } from '@/ui/flow/backSteps';

/** Keeps Back, the close button and a swipe from closing the sheet around the caller, for instance while an order is being sent. */
export const useSheetLock = (isBusy: boolean) => {
  const { lock } = useBack();
  const isLocked = useIsLocked(isBusy);
  useEffect(() => (isLocked ? lock() : undefined), [isLocked, lock]);
};
