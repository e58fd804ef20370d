/** A seeded random generator: the same numbers at every start. */
export const createRandom = (seed: number) => {
  // Shared by all the methods returned below: each draw advances it, so adding or removing one
  // call shifts every later result.
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The unsigned shift keeps the result from 0 up to, but not including, 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  // Both ends are included: between(1, 6) with a draw of 0.99 gives floor(6.94) = 6. Equal ends
  // give that number but still use up a draw.
  const between = (low: number, high: number) => Math.floor(low + next() * (high - low + 1));
  return {
    between,
    chance: (probability: number) => next() < probability,
    oneOf: <const Items extends readonly [unknown, ...unknown[]]>(items: Items): Items[number] =>
      items[between(0, items.length - 1)],
  };
};

export type Random = ReturnType<typeof createRandom>;
