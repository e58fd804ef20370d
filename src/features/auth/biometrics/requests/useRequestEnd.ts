import { useEffect, useEffectEvent } from 'react';
import { hasBioAuthRequestTimedOut } from '@/ui/layout/screenHelpers';

/** Calls back once when a request expires, as soon as the application is in the foreground. */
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
