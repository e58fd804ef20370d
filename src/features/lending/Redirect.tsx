import { useEffect } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { TabParams } from '@/banking/navigation/routes';

/** Stands in for a screen that was reached without its record, and opens the tab where its flow begins. */
export const Redirect = ({ to }: { to: keyof TabParams }) => {
  useEffect(() => {
    // Deferred: the navigator doesn't have the new route yet while this screen's effects run.
    const timer = setTimeout(() => finishFlow({ name: to }));
    return () => clearTimeout(timer);
  }, [to]);
  return null;
};
