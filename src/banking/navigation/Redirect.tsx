import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { finishFlow } from './rootNavigation';
import type { Routes } from './routes';

/** Replaces a screen that is without its record, and redirects to where its flow begins. */
export const Redirect = ({ to }: { to: keyof Routes }) => {
  // A covered screen can lose its record too: the one that covers it stays.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    // Deferred: the navigator doesn't have the new route yet while this screen's effects run.
    const timer = setTimeout(() => finishFlow({ name: to }));
    return () => clearTimeout(timer);
  }, [to, isFocused]);
  return null;
};
