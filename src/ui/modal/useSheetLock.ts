import { useEffect } from 'react';
import { Events, emit } from '@/core/events';

/** Keeps a swipe or the back button from closing the open sheet, for instance while its order is being sent. */
export const useSheetLock = (isLocked: boolean) => {
  useEffect(() => {
    if (!isLocked) return;
    emit(Events.DISABLE_SHEET_SWIPE, true);
    return () => emit(Events.DISABLE_SHEET_SWIPE, false);
  }, [isLocked]);
};
