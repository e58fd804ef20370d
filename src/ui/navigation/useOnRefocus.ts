import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { usePrevious } from '@/core/values';

/** Calls back each time the screen regains focus, but not on its first focus. */
export const useOnRefocus = (onReturn: () => void) => {
  const isFocused = useIsFocused();
  const wasFocused = usePrevious(isFocused);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (isFocused && wasFocused === false) handleReturn();
  }, [isFocused, wasFocused]);
};
