/** What a module needs to be observed, for instance with `useSyncExternalStore`. */
export const createListeners = <Values extends unknown[] = []>() => {
  const listeners = new Set<(...values: Values) => void>();
  return {
    /** Returns the unsubscribe function. */
    subscribe: (listener: (...values: Values) => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    notify: (...values: Values) => {
      // A listener may unsubscribe others, or itself.
      for (const listener of [...listeners]) listener(...values);
    },
  };
};
