import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTimeout } from '@/core/useTimeout';

/** Calls back each time the screen regains focus, but not on its first focus. */
export const useOnRefocus = (onReturn: () => void) => {
  const isFocused = useIsFocused();
  // True from the start: a tab renders before it is first opened, and that is no return.
  const wasFocused = useRef(true);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (isFocused && !wasFocused.current) handleReturn();
    wasFocused.current = isFocused;
  }, [isFocused]);
};

/** Reloads what may have changed meanwhile, once the screen shows again. */
export const useReloadOnRefocus = (reload: () => void) => {
  const timeout = useTimeout();
  useOnRefocus(() => timeout.start(reload, 0));
};
