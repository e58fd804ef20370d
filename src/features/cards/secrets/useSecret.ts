import { useEffect, useEffectEvent, useState } from 'react';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import type { Outcome } from '@/core/graphql/request';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

/** Loads a secret for as long as its modal is open, and keeps it there alone. */
export const useSecret = (load: (signal: AbortSignal) => Promise<Outcome<string>>) => {
  const [outcome, setOutcome] = useState<Outcome<string>>();
  const { showErrorMessage } = useErrorMessages();
  const start = useEffectEvent(load);
  useEffect(() => {
    const request = new AbortController();
    const stopWatching = tellWhenOverdue(showErrorMessage);
    void start(request.signal).then(setOutcome).finally(stopWatching);
    return () => request.abort();
  }, [showErrorMessage]);
  return outcome;
};
