import { useEffect } from 'react';
import { useBack } from '@/ui/flow/backSteps';

/** Keeps Back, the close button and a swipe from closing the sheet around the caller, for instance while an order is being sent. */
export const useSheetLock = (isLocked: boolean) => {
  const { lock } = useBack();
  useEffect(() => (isLocked ? lock() : undefined), [isLocked, lock]);
};
