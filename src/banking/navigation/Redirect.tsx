import { useEffect } from 'react';
import { finishFlow } from './rootNavigation';
import type { Routes } from './routes';

/** Replaces a screen that was opened without its record, and redirects to where its flow begins. */
export const Redirect = ({ to }: { to: keyof Routes }) => {
  useEffect(() => {
    // Deferred: the navigator doesn't have the new route yet while this screen's effects run.
    const timer = setTimeout(() => finishFlow({ name: to }));
    return () => clearTimeout(timer);
  }, [to]);
  return null;
};
