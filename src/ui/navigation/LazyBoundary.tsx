import { Suspense, type SuspenseProps, useSyncExternalStore } from 'react';
import { createListeners } from '@/core/listeners';

let loadCount = 0;
const { subscribe, notify } = createListeners();

export const retryLazyBoundaries = () => {
  loadCount += 1;
  notify();
};

/**
 * `Suspense` for a `lazyScreen`. React keeps a fallback up for at least 300 ms, however soon the code arrives, unless
 * the boundary re-renders.
 */
export const LazyBoundary = (props: SuspenseProps) => {
  'use no memo';
  useSyncExternalStore(subscribe, () => loadCount);
  return <Suspense {...props} />;
};
