import { useEffect, useEffectEvent } from 'react';
import { hasExpired, type PushedRequest } from './pushedRequest';

/** Calls back once when a request expires, as soon as the application is in the foreground. */
export const useRequestEnd = ({ expiry }: PushedRequest, onTimedOut: () => void) => {
  const tell = useEffectEvent(onTimedOut);
  useEffect(() => {
    if (!expiry) return;
    const timer = setInterval(() => {
      if (!hasExpired({ expiry })) return;
      clearInterval(timer);
      tell();
    }, 1000);
    return () => clearInterval(timer);
  }, [expiry]);
};
