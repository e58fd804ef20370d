/*
 * Sends values to their ticks and back, and expects them rounded up to a step and kept within the
 * range.
 */
import { expect, test } from 'vitest';
import { rulerScale } from './ruler';

// With the range 120 to 790, 760 gets tick 16 - 2 = 14, which stands at 800 and is cut to 790. A
// range of 1,000,000 widens the step from 100 to 200, as 5000 steps are the most.
test.each([
  [{ min: 0, max: 7000, step: 50 }, 230, 250],
  [{ min: 0, max: 7000, step: 50 }, 7001, 7000],
  [{ min: 200, max: 800, step: 50 }, 0, 200],
  [{ min: 120, max: 790, step: 50 }, 120, 120],
  [{ min: 120, max: 790, step: 50 }, 760, 790],
  [{ min: 0, max: 1_000_000, step: 100 }, 100, 200],
  [{ min: 0, max: 10, step: 0.5 }, 2.2, 3],
])('on %o the value %d snaps to %d', (range, value, resting) => {
  const { tickOf, valueAt } = rulerScale(range);
  expect(valueAt(tickOf(value))).toBe(resting);
});
