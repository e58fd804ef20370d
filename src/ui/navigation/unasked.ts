// What opens or changes without the user having asked ignores presses for its first second, since they were meant for
// what it covers. It opens only when the user isn't deciding on anything else.
import { useLayoutEffect } from 'react';
import { onSignOut } from '@/core/store/onSignOut';

const TIME_TO_LOOK = 1000;
/** In milliseconds: what follows an answered question comes first. */
const PAUSE_BETWEEN_DECISIONS = 500;

let isLooking = false;
let lookTimer: ReturnType<typeof setTimeout>;
const listeners = new Set<() => void>();

let decisionCount = 0;
let turnTimer: ReturnType<typeof setTimeout>;
let waiting: (() => unknown)[] = [];

const setLooking = (value: boolean) => {
  isLooking = value;
  for (const listener of listeners) listener();
};

export const ignoresPresses = () => isLooking;

export const subscribeToPressPause = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether the user is deciding on something. */
export const isDeciding = () => decisionCount > 0;

const openNext = () => {
  const [open] = waiting;
  if (!open || isDeciding() || isLooking) return;
  waiting = waiting.slice(1);
  if (open() === false) openNext();
  else giveTimeToLook();
};

/** Call when something opens or changes by itself. */
export const giveTimeToLook = () => {
  clearTimeout(lookTimer);
  setLooking(true);
  lookTimer = setTimeout(() => {
    setLooking(false);
    openNext();
  }, TIME_TO_LOOK);
};

/** While the caller is mounted the user is deciding on something, so that nothing unasked opens. */
export const useDecision = () => {
  useLayoutEffect(() => {
    decisionCount += 1;
    return () => {
      decisionCount -= 1;
      clearTimeout(turnTimer);
      turnTimer = setTimeout(openNext, PAUSE_BETWEEN_DECISIONS);
    };
  }, []);
};

/** For a view that opens by itself, and again whenever `shown` changes by itself. */
export const useTimeToLook = (shown?: unknown) => {
  useLayoutEffect(giveTimeToLook, [shown]);
};

/** For a screen that opens by itself and asks for a decision. `shown` is what the user decides on. */
export const useUnaskedScreen = (shown?: unknown) => {
  useDecision();
  useTimeToLook(shown);
};

/**
 * Opens what the user hasn't asked for, once nothing waits for their decision. `open` returns false when there is
 * nothing to open any more. Returns a way to give up.
 */
export const openInTurn = (open: () => unknown, delay = 0) => {
  const timer = setTimeout(() => {
    waiting = [...waiting, open];
    openNext();
  }, delay);
  return () => {
    clearTimeout(timer);
    waiting = waiting.filter((other) => other !== open);
  };
};

onSignOut(() => {
  waiting = [];
});
