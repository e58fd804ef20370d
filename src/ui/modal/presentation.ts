// An observable list of modals or toasts. A leaving entry stays until its exit animation ends.

import { phoneTime } from '@/core/clock';
import { createListeners } from '@/core/listeners';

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
  phoneTime() - since >= NAVIGATION_GRACE_PERIOD;

export const createPresentation = <Item extends object>() => {
  type Entry = Item & Presented;
  let entries: readonly Entry[] = [];
  let lastId = 0;
  const { subscribe, notify } = createListeners();

  const change = (next: readonly Entry[]) => {
    entries = next;
    notify();
  };

  const remove = (id: number) => {
    const removed = entries.find((entry) => entry.id === id);
    if (removed) change(entries.filter((entry) => entry !== removed));
    return removed;
  };

  return {
    current: () => entries,
    subscribe,
    /** Returns the entry's id. With the id of an open entry, the item takes its place. */
    present: (item: Item, id = ++lastId) => {
      const entry = { ...item, id, isLeaving: false, since: phoneTime() };
      const isOpen = entries.some((other) => other.id === id);
      change(isOpen ? entries.map((other) => (other.id === id ? entry : other)) : [...entries, entry]);
      return id;
    },
    dismiss: (isDismissed: (entry: Entry) => boolean) => {
      if (!entries.some(isDismissed)) return;
      change(entries.map((entry) => (isDismissed(entry) ? { ...entry, isLeaving: true } : entry)));
    },
    /** Both return what they have removed, so that its caller can be told. */
    remove,
    removeOpen: () => {
      const open = entries.find(({ isLeaving }) => !isLeaving);
      return open && remove(open.id);
    },
  };
};
