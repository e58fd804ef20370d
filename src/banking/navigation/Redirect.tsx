import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { finishFlow } from './rootNavigation';
import type { Destination, Routes } from './routes';

interface Props {
  to: keyof Routes;
  /** Opened over it. */
  over?: Destination;
}

/** Replaces a screen that is without its record, and redirects to where its flow begins. */
export const Redirect = ({ to, over }: Props) => {
  // A covered screen can lose its record, too. It waits until it is in front, or it would close what covers
  // it.
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => finishFlow({ name: to }, ...(over ? [over] : [])));
  useEffect(() => {
    if (!isFocused) return;
    // Deferred: the navigator doesn't have the new route yet while this screen's effects run.
    const timer = setTimeout(() => leave());
    return () => clearTimeout(timer);
  }, [isFocused]);
  return null;
};
