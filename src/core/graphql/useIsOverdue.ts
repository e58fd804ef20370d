import { useEffect, useState } from 'react';
import { RESPONSE_DEADLINE } from '@/core/changes/waits';

/** Whether this `attempt` has been loading for so long that it is shown as failed, though the retries continue. */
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
