import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { usePrevious } from '@/core/values';

/** Calls back each time the user comes back to the screen, but not when it first appears. */
export const useOnRefocus = (onReturn: () => void) => {
  const isFocused = useIsFocused();
  const wasFocused = usePrevious(isFocused);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (isFocused && wasFocused === false) handleReturn();
  }, [isFocused, wasFocused]);
};
