// An observable list of modals or toasts. A leaving entry stays until its exit animation ends.

export interface Presented {
  id: number;
  isLeaving: boolean;
  /** Timestamp of when it was shown, in milliseconds. */
  since: number;
}

/** Anything newer was shown together with the new screen and survives the navigation. */
const NAVIGATION_GRACE_PERIOD = 2000;

/** Whether an entry is dismissed when the screen changes. */
export const isDismissedByNavigation = ({ since }: Presented) =>
  Date.now() - since >= NAVIGATION_GRACE_PERIOD;

export const createPresentation = <Item extends object>() => {
  type Entry = Item & Presented;
  let entries: readonly Entry[] = [];
  let lastId = 0;
  const listeners = new Set<() => void>();

  const change = (next: readonly Entry[]) => {
    entries = next;
    for (const listener of listeners) listener();
  };

  return {
    current: () => entries,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    /** Replaces the matching entry, unless that one is leaving. */
    present: (isReplaced: (entry: Entry) => boolean, create: (id: number, replaced?: Entry) => Item) => {
      const replaced = entries.find((entry) => !entry.isLeaving && isReplaced(entry));
      const id = replaced?.id ?? ++lastId;
      const entry = { ...create(id, replaced), id, isLeaving: false, since: Date.now() };
      change(replaced ? entries.map((other) => (other === replaced ? entry : other)) : [...entries, entry]);
    },
    dismiss: (isDismissed: (entry: Entry) => boolean) => {
      if (!entries.some(isDismissed)) return;
      change(entries.map((entry) => (isDismissed(entry) ? { ...entry, isLeaving: true } : entry)));
    },
    remove: (id: number) => change(entries.filter((entry) => entry.id !== id)),
  };
};
