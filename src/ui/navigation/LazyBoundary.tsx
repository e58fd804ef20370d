import { Suspense, type SuspenseProps, useSyncExternalStore } from 'react';

let loadCount = 0;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const retryLazyBoundaries = () => {
  loadCount += 1;
  for (const listener of listeners) listener();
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
