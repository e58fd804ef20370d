// A wait lasts from when the user asks for something until the screens show it. After 15 seconds
// without an answer they are told so, and may leave.

import { useSyncExternalStore } from 'react';
import { phoneTime } from '@/core/clock';
import { addEventListener, Events } from '@/core/events';
import { createListeners } from '@/core/listeners';
import { onSignOut } from '@/core/store/onSignOut';
import type { Aftermath } from './aftermath';

/** In milliseconds. */
export const RESPONSE_DEADLINE = 15_000;
/** In milliseconds. In a longer gap between requests, the user decides or signs, so the wait begins anew. */
const LONGEST_GAP = 1000;

/** What a change is called, for a user who has gone on to something else. */
export type ChangeName = string | { amount: string; to: string };

/** A change that the user has asked for before. */
export interface EarlierChange {
  name?: ChangeName;
  sentAt: number;
  /** What has become of it. Undefined without an answer. */
  result?: 'made' | 'accepted' | 'unknown';
}

export interface Wait {
  name?: ChangeName;
  /** When the user began to wait for the bank. */
  since: number;
  /** It belongs to an action, which may send several requests. Otherwise it is a single one. */
  isAction: boolean;
  /** The screens or the modal that its form consists of, as far as one step back. */
  form: readonly string[];
  requestsUnderway: number;
  lastAnswerAt: number;
  /** Starts watching. The returned function tells whether the user has left since. */
  watchDeparture: () => () => boolean;
  /** Whether the user left while a request was on its way. What the action itself closes doesn't count. */
  hasBeenLeft: () => boolean;
  aftermath?: Aftermath;
  /** The user has asked for the same again, and hears the outcome there, not in a message. */
  isJoined?: boolean;
  /** The record that it is editing. The user's other changes of that record wait. */
  editedRecord?: string;
  /** Asks the user whether to make this change, too. Without it, the change is made. */
  askAgain?: (earlier: EarlierChange, name?: ChangeName) => Promise<boolean>;
  /** The events that reload what its changes may have altered. While it is empty, none has been sent. */
  touched: Set<Events>;
}

const never = () => false;

/** The latest last. */
let waits: readonly Wait[] = [];
let lastAction: Wait | undefined;
const { subscribe, notify } = createListeners();

/** Call when the user may have left something that they were waiting for. */
export const reviewWaits = notify;

/** Calls the listener when `isOverdue` or `hasBeenLeft` may change. Returns the unsubscribe function. */
export const onWaitsChange = subscribe;

/** A sign-out ends all of them, whatever is still on its way. */
export const hasEnded = (wait: Wait) => !waits.includes(wait);

const hasTakenLong = ({ requestsUnderway, since }: Wait) =>
  requestsUnderway > 0 && phoneTime() - since >= RESPONSE_DEADLINE;

/** Whether the user, who is still there, has been waiting for too long. */
export const isOverdue = (wait: Wait) => !hasEnded(wait) && hasTakenLong(wait) && !wait.hasBeenLeft();

export const isAnyOverdue = () => waits.some(isOverdue);

/** The last action whose end the user, who hasn't left, is waiting for. Single requests don't count. */
export const findActionUnderway = () => waits.findLast((wait) => wait.isAction && !wait.hasBeenLeft());

export const isActionUnderway = () => findActionUnderway() !== undefined;

/** Whether both belong to one form, which has stayed open in between. */
export const isSameForm = (one: Wait['form'], other: Wait['form']) =>
  one.some((part) => other.includes(part));

/** What decides whether a user hears of an action that has ended: see `findAftermath`. */
export const endingOf = (wait: Wait) => ({
  aftermath: wait.aftermath,
  isLeft: wait.name !== undefined && wait.hasBeenLeft(),
  hasOnlyRead: wait.touched.size === 0,
  hasAskedSince: wait !== lastAction,
});

/** Call when another person signs in: they must not hear of what the last one has asked for. */
export const endAllWaits = () => {
  waits = [];
  notify();
};
onSignOut(endAllWaits);
addEventListener(Events.SCREEN_CHANGED, reviewWaits);

export const beginWait = (
  options: Partial<Pick<Wait, 'name' | 'form' | 'watchDeparture' | 'askAgain'>> = {},
) => {
  const now = phoneTime();
  const wait: Wait = {
    watchDeparture: () => never,
    form: [],
    ...options,
    isAction: options.watchDeparture !== undefined,
    since: now,
    lastAnswerAt: now,
    requestsUnderway: 0,
    hasBeenLeft: never,
    touched: new Set(),
  };
  // Without a name it only looks something up.
  if (wait.name) lastAction = wait;
  waits = [...waits, wait];
  return wait;
};

/** Call when the user no longer waits for it, though it goes on. */
export const leaveWait = (wait: Wait) => {
  wait.hasBeenLeft = () => true;
  reviewWaits();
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
  // Some timers end a moment early: the wait wouldn't count as overdue yet.
  const timer = setTimeout(reviewWaits, wait.since + RESPONSE_DEADLINE + 10 - phoneTime());
  try {
    return await send(wait);
  } finally {
    clearTimeout(timer);
    wait.requestsUnderway -= 1;
    wait.lastAnswerAt = phoneTime();
    const isLeft = wait.hasBeenLeft();
    // Between requests, the action itself may close the screen: the user hasn't left it then.
    if (wait.requestsUnderway === 0) wait.hasBeenLeft = () => isLeft;
    if (!current) endWait(wait);
    // Not at once: the action may send its next request first, and then the user still waits.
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
