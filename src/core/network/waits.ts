// What the user waits for, from its beginning to its end: something that they have asked for, with all its requests.
// After a while without an answer they are told, and may leave.

import { useSyncExternalStore } from 'react';
import { phoneTime } from '@/core/clock';
import { addEventListener, Events } from '@/core/events';
import { createListeners } from '@/core/listeners';
import { onSignOut } from '@/core/store/onSignOut';

/** In milliseconds. */
export const RESPONSE_DEADLINE = 15_000;
/** In milliseconds. Without a request for longer than this, the user has been deciding or signing, not waiting. */
const LONGEST_GAP = 1000;

/** What a change is called, for a user who has gone on to something else. */
export type ChangeName = string | { amount: string; to: string };

/** A change that the user has asked for before, without an answer. */
export interface EarlierChange {
  name?: ChangeName;
  sentAt: number;
}

/** What has become of a change whose user has left it. */
export type Aftermath =
  { kind: 'made' | 'accepted' | 'prepared' | 'unknown' } | { kind: 'refused'; reason?: string };

export interface Wait {
  name?: ChangeName;
  /** When the user began to wait for the bank. */
  since: number;
  /** It is more than a single request. */
  isAction: boolean;
  requestsUnderway: number;
  lastAnswerAt: number;
  /** Starts watching. The returned function tells whether the user has left since. */
  watchDeparture: () => () => boolean;
  /** Whether the user has left while a request was on its way. What the action itself closes afterwards isn't left. */
  hasBeenLeft: () => boolean;
  /** Nothing has been sent that might change anything at the bank. */
  hasOnlyRead: boolean;
  aftermath?: Aftermath;
  /** The user has asked for the same again, and hears of it there. */
  isJoined?: boolean;
  /** The record that it edits, while the user's other changes of that wait. */
  editedRecord?: string;
  /** Asks whether to do a second time what may have been done. Without it, it is. */
  askAgain?: (earlier: EarlierChange) => Promise<boolean>;
  /** What the changes that have been sent touch. */
  touched: Set<Events>;
}

const never = () => false;

/** The latest last. */
let waits: readonly Wait[] = [];
let lastAction: Wait | undefined;
const { subscribe, notify } = createListeners();

/** Call when the user may have left something that they were waiting for. */
export const reviewWaits = notify;

/** Calls the listener whenever `isOverdue` or `hasBeenLeft` may have changed. Returns the unsubscribe function. */
export const onWaitsChange = subscribe;

/** A sign-out ends all of them, whatever is still on its way. */
export const hasEnded = (wait: Wait) => !waits.includes(wait);

const hasTakenLong = ({ requestsUnderway, since }: Wait) =>
  requestsUnderway > 0 && phoneTime() - since >= RESPONSE_DEADLINE;

/** Whether the user, who is still there, has been waiting for too long. */
export const isOverdue = (wait: Wait) => !hasEnded(wait) && hasTakenLong(wait) && !wait.hasBeenLeft();

export const isAnyOverdue = () => waits.some(isOverdue);

/** What the user, who is still there, has asked for last and waits for the end of. Reads don't count. */
export const findActionUnderway = () => waits.findLast((wait) => wait.isAction && !wait.hasBeenLeft());

/** Whether the user has asked for something else since. */
export const hasAskedSince = (wait: Wait) => wait !== lastAction;

export const isActionUnderway = () => findActionUnderway() !== undefined;

/** Call when somebody else takes the phone: they have asked for nothing. */
export const endAllWaits = () => {
  waits = [];
  notify();
};
onSignOut(endAllWaits);
addEventListener(Events.SCREEN_CHANGED, reviewWaits);

export const beginWait = (options: Partial<Pick<Wait, 'name' | 'watchDeparture' | 'askAgain'>> = {}) => {
  const now = phoneTime();
  const wait: Wait = {
    watchDeparture: () => never,
    ...options,
    isAction: options.watchDeparture !== undefined,
    since: now,
    lastAnswerAt: now,
    requestsUnderway: 0,
    hasBeenLeft: never,
    hasOnlyRead: true,
    touched: new Set(),
  };
  if (wait.isAction) lastAction = wait;
  waits = [...waits, wait];
  return wait;
};

export const endWait = (wait: Wait) => {
  waits = waits.filter((other) => other !== wait);
  reviewWaits();
};

/** Sends a request as part of what the user has asked for, or as a wait of its own. */
export const sendAwaited = async <Result>(send: (wait: Wait) => Promise<Result>, action?: Wait) => {
  const current = action && !hasEnded(action) ? action : undefined;
  const wait = current ?? beginWait();
  if (wait.requestsUnderway === 0 && phoneTime() - wait.lastAnswerAt > LONGEST_GAP) wait.since = phoneTime();
  wait.requestsUnderway += 1;
  const { hasBeenLeft } = wait;
  const hasLeft = wait.watchDeparture();
  wait.hasBeenLeft = () => hasBeenLeft() || hasLeft();
  // Some clocks ring a moment early.
  const timer = setTimeout(reviewWaits, wait.since + RESPONSE_DEADLINE + 10 - phoneTime());
  try {
    return await send(wait);
  } finally {
    clearTimeout(timer);
    wait.requestsUnderway -= 1;
    wait.lastAnswerAt = phoneTime();
    const isLeft = wait.hasBeenLeft();
    if (wait.requestsUnderway === 0) wait.hasBeenLeft = () => isLeft;
    if (!current) endWait(wait);
    // By then the next request has begun, if one follows.
    else setTimeout(reviewWaits);
  }
};

/** Whether the user has been told that they may leave something that the bank hasn't answered. */
export const useMayLeave = () => useSyncExternalStore(onWaitsChange, isAnyOverdue);

const isAnyLeft = () => waits.some((wait) => wait.isAction && hasTakenLong(wait) && wait.hasBeenLeft());

/** Whether something that the user has left has no answer yet. */
export const useIsAnyLeft = () => useSyncExternalStore(onWaitsChange, isAnyLeft);

/** Whether something busy is still locked. Once an answer is overdue, the user may leave. */
export const useIsLocked = (isBusy: boolean) => !useMayLeave() && isBusy;
