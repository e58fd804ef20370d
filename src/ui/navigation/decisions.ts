// What the user is deciding on or writing in: nothing unasked opens over it.
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createListeners } from '@/core/listeners';

/** The last in front. */
let decisions: readonly symbol[] = [];
const { subscribe, notify } = createListeners();

export const onDecisionsChange = subscribe;

export const isDeciding = () => decisions.length > 0;

/** Returns the function that ends it. */
export const beginDecision = () => {
  const decision = Symbol();
  decisions = [...decisions, decision];
  notify();
  return () => {
    decisions = decisions.filter((other) => other !== decision);
    notify();
  };
};

/** Counts as a decision while the caller is mounted and `isDue`. */
export const useDecision = (isDue = true) => {
  useLayoutEffect(() => (isDue ? beginDecision() : undefined), [isDue]);
};

/** Returns a check for whether the user still has in front of them what they have now. */
export const watchFront = () => {
  const front = decisions.at(-1);
  return () => decisions.at(-1) === front;
};

/** Returns a check for whether the user has since opened something else to decide on or write in. */
export const watchNewDecisions = () => {
  const before = decisions;
  return () => decisions.some((decision) => !before.includes(decision));
};

/** Whether nothing has opened over the caller for the user to decide on. */
export const useIsUncovered = () => {
  const [isCovered, setCovered] = useState(false);
  useEffect(() => {
    const isAnyNew = watchNewDecisions();
    return subscribe(() => setCovered(isAnyNew()));
  }, []);
  return !isCovered;
};

/** Returns a check for whether the user still has the caller in front of them. */
export const useIsInFront = () => {
  const isInFront = useRef<() => boolean>(() => false);
  useEffect(() => {
    isInFront.current = watchFront();
    return () => {
      isInFront.current = () => false;
    };
  }, []);
  return () => isInFront.current();
};
