// What stands on the screen for a while. An entry that is on its way out finishes it while the next one comes.

export interface Presented {
  id: number;
  isLeaving: boolean;
}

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
      const entry = { ...create(id, replaced), id, isLeaving: false };
      change(replaced ? entries.map((other) => (other === replaced ? entry : other)) : [...entries, entry]);
    },
    dismiss: (isDismissed: (entry: Entry) => boolean) =>
      change(entries.map((entry) => (isDismissed(entry) ? { ...entry, isLeaving: true } : entry))),
    remove: (id: number) => change(entries.filter((entry) => entry.id !== id)),
  };
};
