import { useEffect, useEffectEvent } from 'react';
import { hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';

/** Tells once that a request has run out of time, as soon as the application is awake to notice. */
export const useRequestEnd = (expiry: string | number, onTimedOut: () => void) => {
  const tell = useEffectEvent(onTimedOut);
  useEffect(() => {
    if (!new Date(expiry).getTime()) return;
    const timer = setInterval(() => {
      if (!hasBioAuthRequestTimedOut(expiry)) return;
      clearInterval(timer);
      tell();
    }, 1000);
    return () => clearInterval(timer);
  }, [expiry]);
};
