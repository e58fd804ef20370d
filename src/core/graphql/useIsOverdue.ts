import { useEffect, useState } from 'react';

/** How long a request may take before it is shown as failed. Its retries continue. */
const RESPONSE_DEADLINE = 15_000;

/** Whether `loading` has been true for too long. A new `attempt` restarts the timer. */
export const useIsOverdue = (loading: boolean, attempt: string | number) => {
  const [overdueAttempt, setOverdueAttempt] = useState<string | number>();
  useEffect(() => {
    if (!loading) return;
    const timer = setTimeout(() => setOverdueAttempt(attempt), RESPONSE_DEADLINE);
    return () => {
      clearTimeout(timer);
      setOverdueAttempt(undefined);
    };
  }, [loading, attempt]);
  return loading && overdueAttempt === attempt;
};
