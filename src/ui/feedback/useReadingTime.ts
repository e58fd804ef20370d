import { useEffect, useEffectEvent } from 'react';
import * as appState from '@/platform/appState';

/**
 * Calls back when a message has been on the screen for so many milliseconds. Whoever returns from another application,
 * such as the one that signs, has all of them. Without a time the message stays.
 */
export const useReadingTime = (time: number | undefined, onOver: () => void) => {
  const handleOver = useEffectEvent(onOver);
  useEffect(() => {
    if (time === undefined) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const begin = () => {
      clearTimeout(timer);
      if (appState.currentState() === 'active') timer = setTimeout(() => handleOver(), time);
    };
    begin();
    const subscription = appState.addListener(begin);
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [time]);
};
