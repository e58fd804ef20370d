// What has to happen outside the store when an action is dispatched. The slices themselves only compute.
import type { Action } from './store';

type Listener = (action: Action) => void;

const listeners = new Set<Listener>();

/** Calls the listener with every action, before the slices take it. Returns the function that ends that. */
export const onAction = (listener: Listener) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const notifyActionListeners = (action: Action) => {
  for (const listener of listeners) listener(action);
};
