// What opens or changes without the user having asked ignores presses for its first second, since they were meant for
// what it covers. It opens only when the user isn't deciding on anything else.

import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createListeners } from '@/core/listeners';
import { isActionUnderway, onWaitsChange } from '@/core/network/waits';
import { onSignOut } from '@/core/store/onSignOut';
import { captureException } from '@/platform/errorReports';

const PRESS_PAUSE = 1000;
/** In milliseconds: what follows an answered question comes first. */
const PAUSE_BETWEEN_DECISIONS = 500;

let isPaused = false;
let pressTimer: ReturnType<typeof setTimeout>;
const { subscribe, notify } = createListeners();

/** What the user is deciding on, the last in front. */
let decisions: readonly symbol[] = [];
let turnTimer: ReturnType<typeof setTimeout>;
let waiting: readonly Turn[] = [];

interface TurnOptions {
  /** In milliseconds. */
  delay?: number;
  /** It would take the user from what they wait for. */
  leadsAway?: boolean;
  /** It is for whoever has the phone in their hand, and still opens after they have signed out. */
  outlivesSession?: boolean;
  /** Called when it has to wait for a while, so that the user knows of it. */
  tellToWait?: () => void;
}

interface Turn extends TurnOptions {
  open: () => unknown;
}

const setPaused = (value: boolean) => {
  isPaused = value;
  notify();
};

export const isPressPaused = () => isPaused;

export const subscribeToPressPause = subscribe;

/** Whether something else is to open once the user has decided on what is in front. */
export const isAnyWaiting = () => waiting.length > 0;

/** Whether the user is deciding on something. */
export const isDeciding = () => decisions.length > 0;

/** Whether the user is deciding on something or, for what would lead them away, waits for what they have decided. */
export const isBusy = ({ leadsAway }: TurnOptions) =>
  isDeciding() || (leadsAway === true && isActionUnderway());

const openNext = () => {
  const next = waiting.find((turn) => !isBusy(turn));
  if (!next || isPaused) return;
  waiting = waiting.filter((other) => other !== next);
  if (next.open() === false) openNext();
  else pausePresses();
};

const openNextAfterPause = () => {
  clearTimeout(turnTimer);
  turnTimer = setTimeout(openNext, PAUSE_BETWEEN_DECISIONS);
};

onWaitsChange(() => {
  if (waiting.length > 0 && !isActionUnderway()) openNextAfterPause();
});

/** Call when something opens or changes by itself. */
export const pausePresses = () => {
  clearTimeout(pressTimer);
  setPaused(true);
  pressTimer = setTimeout(() => {
    setPaused(false);
    openNext();
  }, PRESS_PAUSE);
};

/** Returns the function that ends it. */
const beginDecision = () => {
  const decision = Symbol();
  decisions = [...decisions, decision];
  notify();
  return () => {
    decisions = decisions.filter((other) => other !== decision);
    notify();
    openNextAfterPause();
  };
};

/**
 * While the caller is mounted, or as long as `isDue`, the user is deciding on something, so that nothing unasked opens.
 */
export const useDecision = (isDue = true) => {
  useLayoutEffect(() => (isDue ? beginDecision() : undefined), [isDue]);
};

/** Returns a check for whether the user still has in front of them what they have now. */
const watchFront = () => {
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

/** For a view that opens by itself, and again whenever `shown` changes by itself. */
export const usePressPause = (shown?: unknown) => {
  useLayoutEffect(pausePresses, [shown]);
};

/** For a screen that opens by itself and asks for a decision. `shown` is what the user decides on. */
export const useUnaskedScreen = (shown?: unknown) => {
  useDecision();
  usePressPause(shown);
};

/** In milliseconds. */
const SHORT_WAIT = 1000;

/**
 * Opens what the user hasn't asked for, once nothing waits for their decision. `open` returns false when there is
 * nothing to open any more. Returns a way to give up.
 */
export const openInTurn = (open: () => unknown, options: TurnOptions = {}) => {
  const { delay = 0, tellToWait } = options;
  const turn = { open, ...options };
  let timer = setTimeout(() => {
    waiting = [...waiting, turn];
    openNext();
    if (tellToWait && waiting.includes(turn))
      timer = setTimeout(() => waiting.includes(turn) && isBusy(turn) && tellToWait(), SHORT_WAIT);
  }, delay);
  return () => {
    clearTimeout(timer);
    waiting = waiting.filter((other) => other !== turn);
  };
};

/**
 * Follows what the user has tapped outside the application, such as a message or a link, once they have decided on what
 * is open in it. `tellToWait` is called when that takes a while. Nothing opens by itself until it has been followed.
 * `isInFront` tells whether the user has begun to decide on something since. Returns a way to give up.
 */
export const followInTurn = (follow: (isInFront: () => boolean) => unknown, tellToWait: () => void) => {
  const hasToWait = isBusy({ leadsAway: true });
  const run = async () => {
    const end = beginDecision();
    try {
      await follow(watchFront());
    } finally {
      end();
    }
    if (hasToWait) pausePresses();
  };
  return openInTurn(
    () => {
      run().catch(captureException);
      return false;
    },
    { leadsAway: true, tellToWait },
  );
};

onSignOut(() => {
  waiting = waiting.filter(({ outlivesSession }) => outlivesSession);
});
