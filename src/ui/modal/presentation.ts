// What stands on the screen for a while. An entry that is on its way out finishes it while the next one comes.

export interface Presented {
  id: number;
  isLeaving: boolean;
  /** When it came up, in milliseconds. */
  since: number;
}

/** Long enough for a glance. What is younger came together with the screen that it stands on. */
const GLANCE = 2000;

/** For what belongs to a screen that the user has left. */
export const isOutlived = ({ since }: Presented) => Date.now() - since >= GLANCE;

export const createPresentation = <Item extends object>() => {
  type Entry = Item & Presented;
  let entries: readonly Entry[] = [];
  let lastId = 0;
  const readers = new Set<() => void>();

  const change = (next: readonly Entry[]) => {
    entries = next;
    for (const reader of readers) reader();
  };

  return {
    current: () => entries,
    subscribe: (reader: () => void) => {
      readers.add(reader);
      return () => {
        readers.delete(reader);
      };
    },
    /** Takes the place of the entry that `isSamePlace` finds, unless that one is leaving. */
    present: (isSamePlace: (entry: Entry) => boolean, create: (id: number, replaced?: Entry) => Item) => {
      const replaced = entries.find((entry) => !entry.isLeaving && isSamePlace(entry));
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
