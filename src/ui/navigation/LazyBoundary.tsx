import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  Suspense,
  type SuspenseProps,
  useEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { createListeners } from '@/core/listeners';
import { beginScriptWait } from '@/core/scripts';
import { useIsUncovered } from './decisions';

let loadCount = 0;
const { subscribe, notify } = createListeners();

export const retryLazyBoundaries = () => {
  loadCount += 1;
  notify();
};

/** Set by what suspends the boundary, when the user waits for it. */
export const IsAwaited = createContext<RefObject<boolean>>({ current: false });

/** Counts as a wait for the script while it is mounted and the user isn't deciding on something over it. */
const Fallback = ({ isAwaited, children }: PropsWithChildren<{ isAwaited: RefObject<boolean> }>) => {
  const isUncovered = useIsUncovered();
  useEffect(
    () => (isAwaited.current && isUncovered ? beginScriptWait() : undefined),
    [isAwaited, isUncovered],
  );
  return children;
};

/**
 * `Suspense` for a `lazyScreen`. React keeps a fallback up for at least 300 ms, however soon the code
 * arrives, unless the boundary re-renders.
 */
export const LazyBoundary = ({ fallback, ...props }: SuspenseProps) => {
  'use no memo';
  useSyncExternalStore(subscribe, () => loadCount);
  const isAwaited = useRef(false);
  return (
    <IsAwaited value={isAwaited}>
      <Suspense {...props} fallback={<Fallback isAwaited={isAwaited}>{fallback}</Fallback>} />
    </IsAwaited>
  );
};
