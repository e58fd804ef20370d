// What opens without the user having asked takes its turn: only when they aren't deciding on anything else.
import { useEffect } from 'react';
import { isActionUnderway, onWaitsChange } from '@/core/changes/waits';
import { awaitsRenewal } from '@/core/network/tokens';
import { onSignOut } from '@/core/store/onSignOut';
import { getState } from '@/core/store/store';
import { whenActive } from '@/core/whenActive';
import { currentState } from '@/platform/appState';
import { captureException } from '@/platform/errorReports';
import { beginDecision, isDeciding, onDecisionsChange, useDecision, watchFront } from './decisions';
import { isPressPaused, onPressPauseChange, pausePresses, usePressPause } from './pressPause';

/** In milliseconds: what follows an answered question comes first. */
const PAUSE_BETWEEN_DECISIONS = 500;

let timer: ReturnType<typeof setTimeout>;
let waiting: readonly Opening[] = [];

interface OpeningOptions {
  /** In milliseconds. */
  delay?: number;
  /** It would take the user from what they wait for. */
  leadsAway?: boolean;
  /** It is for whoever has the phone in their hand, and still opens after they have signed out. */
  outlivesSession?: boolean;
  /** Called when it has to wait for a while, so that the user knows of it. */
  tellToWait?: () => void;
}

interface Opening extends OpeningOptions {
  open: () => unknown;
}

/** Whether something that the user has been told of, such as another request, waits for their decision. */
export const isAnyWaiting = () => waiting.some(({ tellToWait }) => tellToWait);

/** Whether the user is deciding on something or, for what leads them away, waits for the bank. */
export const isBusy = ({ leadsAway }: OpeningOptions) =>
  isDeciding() || (leadsAway === true && isActionUnderway());

const openNext = () => {
  const next = waiting.find((turn) => !isBusy(turn));
  if (!next || isPressPaused()) return;
  waiting = waiting.filter((other) => other !== next);
  if (next.open() === false) openNext();
  else pausePresses();
};

const openNextAfterPause = () => {
  clearTimeout(timer);
  timer = setTimeout(openNext, PAUSE_BETWEEN_DECISIONS);
};

onPressPauseChange(openNext);
onDecisionsChange(openNextAfterPause);
onWaitsChange(() => {
  if (waiting.length > 0 && !isActionUnderway()) openNextAfterPause();
});

let openScreens = 0;

/** For a screen that opens by itself and asks for a decision. `shown` is what the user decides on. */
export const useUnaskedScreen = (shown?: unknown) => {
  useDecision();
  usePressPause(shown);
  useEffect(() => {
    openScreens += 1;
    return () => {
      openScreens -= 1;
    };
  }, []);
};

/**
 * Whether something that the user hasn't asked for is open or opens next. A message without a name would then
 * seem to be about that.
 */
export const isAnyUnasked = () => openScreens > 0 || isAnyWaiting();

/** In milliseconds. */
const SHORT_WAIT = 1000;

const isCovered = () => currentState() !== 'active' || awaitsRenewal(getState().tokens);

/**
 * Opens what the user hasn't asked for, once nothing waits for their decision. `open` returns false when
 * there is nothing to open any more. Returns a way to give up.
 */
export const openWhenFree = (open: () => unknown, options: OpeningOptions = {}) => {
  const { delay = 0, tellToWait } = options;
  const turn = { open, ...options };
  let timer: ReturnType<typeof setTimeout>;
  const tellIfBusy = async () => {
    await whenActive();
    timer = setTimeout(() => {
      if (!waiting.includes(turn)) return;
      if (isCovered()) void tellIfBusy();
      else if (isBusy(turn)) tellToWait?.();
    }, SHORT_WAIT);
  };
  timer = setTimeout(() => {
    waiting = [...waiting, turn];
    openNext();
    if (tellToWait && waiting.includes(turn)) void tellIfBusy();
  }, delay);
  return () => {
    clearTimeout(timer);
    waiting = waiting.filter((other) => other !== turn);
  };
};

/**
 * Follows what the user has tapped outside the application, such as a message or a link, once they have
 * decided on what is open in it. `tellToWait` is called when that takes a while. Nothing opens by itself
 * until it has been followed. `isInFront` turns false when something else asks for a decision. Returns a way
 * to give up.
 */
export const followWhenFree = (follow: (isInFront: () => boolean) => unknown, tellToWait: () => void) => {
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
  return openWhenFree(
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
