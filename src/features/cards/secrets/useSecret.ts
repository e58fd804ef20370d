import { useEffect, useEffectEvent, useState } from 'react';
import type { Outcome } from '@/core/graphql/request';

/** Loads a secret for as long as its modal is open, and keeps it there alone. */
export const useSecret = (load: (signal: AbortSignal) => Promise<Outcome<string>>) => {
  const [outcome, setOutcome] = useState<Outcome<string>>();
  const start = useEffectEvent(load);
  useEffect(() => {
    const request = new AbortController();
    void start(request.signal).then(setOutcome);
    return () => request.abort();
  }, []);
  return outcome;
};
