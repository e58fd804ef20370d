import { useState } from 'react';
import { Events, useEventListener } from '@/core/events';
import { useTimeout } from '@/core/useTimeout';

const PULSE = 50;

/** True for a moment after an error message has closed. A code input unmounted meanwhile comes back empty. */
export const useIsRefreshing = () => {
  const [isRefreshing, setRefreshing] = useState(false);
  const timeout = useTimeout();
  useEventListener(Events.ERROR_CLOSED, () => {
    setRefreshing(true);
    timeout.start(() => setRefreshing(false), PULSE);
  });
  return isRefreshing;
};
