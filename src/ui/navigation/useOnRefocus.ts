import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTimeout } from '@/core/useTimeout';

/** Calls back each time the screen regains focus, but not on its first focus. */
export const useOnRefocus = (onReturn: () => void) => {
  const isFocused = useIsFocused();
  // Not what the first render has seen: a tab renders before it is opened.
  const wasFocused = useRef(true);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (isFocused && !wasFocused.current) handleReturn();
    wasFocused.current = isFocused;
  }, [isFocused]);
};

/** Reloads what may have changed meanwhile. The screen shows again before that. */
export const useReloadOnRefocus = (reload: () => void) => {
  const timeout = useTimeout();
  useOnRefocus(() => timeout.start(reload, 0));
};
