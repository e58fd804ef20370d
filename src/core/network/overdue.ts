// The requests that the bank leaves unanswered for so long that a user who waits for them is told, and may leave.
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

/** Counts the request as overdue from its deadline until it ends. */
export const watchDeadline = <Result>(request: Promise<Result>) => {
  const timer = setTimeout(() => {
    overdue.add(request);
    notify();
  }, RESPONSE_DEADLINE);
  const end = () => {
    clearTimeout(timer);
    if (overdue.delete(request)) notify();
  };
  request.then(end, end);
  return request;
};

/** Calls the listener when a request becomes overdue and when it ends. Returns the unsubscribe function. */
export const onOverdueChange = (listener: (isOverdue: boolean) => void) =>
  subscribe(() => listener(isAnyOverdue()));

/** Whether something busy is still locked. Once an answer is overdue, the user may leave. */
export const useIsLocked = (isBusy: boolean) => !useSyncExternalStore(subscribe, isAnyOverdue) && isBusy;
