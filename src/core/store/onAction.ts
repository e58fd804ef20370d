// Side effects of dispatched actions. Reducers stay pure.
import type { Action } from './store';

type Listener = (action: Action) => void;

const listeners = new Set<Listener>();

/** Calls the listener with every action, before the reducers run. Returns the unsubscribe function. */
export const onAction = (listener: Listener) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const notifyActionListeners = (action: Action) => {
  for (const listener of listeners) listener(action);
};
