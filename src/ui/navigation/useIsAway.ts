import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';

/** In milliseconds: the screen that the user has gone on to renders first. */
const PAUSE = 500;

/** Whether the caller's screen may change unseen: the user is looking at another one. */
export const useIsAway = () => {
  const isFocused = useIsFocused();
  const [isAway, setAway] = useState(!isFocused);
  if (isFocused && isAway) setAway(false);

  useEffect(() => {
    if (isFocused) return;
    const timer = setTimeout(() => startTransition(() => setAway(true)), PAUSE);
    return () => clearTimeout(timer);
  }, [isFocused]);

  return isAway && !isFocused;
};
