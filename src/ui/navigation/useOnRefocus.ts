import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls back each time the screen regains focus, but not on its first focus. */
export const useOnRefocus = (onReturn: () => void) => {
  const isFocused = useIsFocused();
  const wasFocused = useRef(isFocused);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (isFocused && !wasFocused.current) handleReturn();
    wasFocused.current = isFocused;
  }, [isFocused]);
};
