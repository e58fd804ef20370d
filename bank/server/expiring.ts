/** A map whose entries expire: sessions, challenges, codes. */
export const createExpiring = <Value>(now: () => number, lifetime: number) => {
  // All have the same lifetime, so insertion order is expiry order.
  const entries = new Map<string, { value: Value; until: number }>();

  const forgetOld = () => {
    for (const [key, { until }] of entries) {
      if (until > now()) return;
      entries.delete(key);
    }
  };

  const get = (key: string) => {
    forgetOld();
    return entries.get(key)?.value;
  };

  return {
    get,
    set: (key: string, value: Value) => {
      forgetOld();
      entries.delete(key);
      entries.set(key, { value, until: now() + lifetime });
    },
    /** Returns the value and deletes it: for single-use values. */
    take: (key: string) => {
      const value = get(key);
      entries.delete(key);
      return value;
    },
    delete: (key: string) => entries.delete(key),
    /** The first key and value that match the predicate. */
    find: (test: (value: Value) => boolean): [string, Value] | undefined => {
      forgetOld();
      const found = [...entries].find(([, { value }]) => test(value));
      return found && [found[0], found[1].value];
    },
    values: () => {
      forgetOld();
      return [...entries.values()].map(({ value }) => value);
    },
  };
};
