import { useLayoutEffect } from 'react';
import { guardAgainstDoubleTap } from './doubleTap';

/** Keeps a double tap off whatever appears when the caller mounts, unmounts or moves to another `step`. */
export const useDoubleTapGuard = (step?: unknown) => {
  useLayoutEffect(() => {
    guardAgainstDoubleTap();
    return guardAgainstDoubleTap;
  }, [step]);
};
