// How long the user has been waiting for the bank. After a while they are told, and may leave.
import { useSyncExternalStore } from 'react';

/** In milliseconds. */
export const RESPONSE_DEADLINE = 15_000;

const overdue = new Set<Promise<unknown>>();
const isAnyOverdue = () => overdue.size > 0;
const listeners = new Set<() => void>();

const notify = () => {
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** The start of the wait whose request has just ended, until the next task. */
let lastWait: number | undefined;

/** The request that follows, if any, begins a new wait. */
export const endWait = () => {
  lastWait = undefined;
};

/** Since when the user has been waiting. A request that follows straight on another's answer continues its wait. */
export const waitingSince = () => lastWait ?? Date.now();

/** Counts the request as overdue from its deadline until it ends. */
export const watchDeadline = <Result>(request: Promise<Result>, since = waitingSince()) => {
  const timeLeft = since + RESPONSE_DEADLINE - Date.now();
  const timer = setTimeout(() => {
    overdue.add(request);
    notify();
  }, timeLeft);
  if (timeLeft <= 0) overdue.add(request);

  const end = () => {
    clearTimeout(timer);
    lastWait = since;
    setTimeout(() => {
      endWait();
      // By now the next request of the same wait has begun.
      if (overdue.delete(request) && !isAnyOverdue()) notify();
    });
  };
  request.then(end, end);
  return request;
};

/** Calls the listener when a request becomes overdue, and when none is any more. Returns the unsubscribe function. */
export const onOverdueChange = (listener: (isOverdue: boolean) => void) =>
  subscribe(() => listener(isAnyOverdue()));

/** Whether something busy is still locked. Once an answer is overdue, the user may leave. */
export const useIsLocked = (isBusy: boolean) => !useSyncExternalStore(subscribe, isAnyOverdue) && isBusy;
