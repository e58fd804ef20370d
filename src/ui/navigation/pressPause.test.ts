/*
 * Checks that a second pause lasts its full length instead of ending with the first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isPressPaused, pausePresses } from './pressPause';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('what opens by itself just after something else ignores presses for a whole second, too', () => {
  pausePresses();
  vi.advanceTimersByTime(600);
  pausePresses();
  // The second pause began at 600, so it ends at 1600; this is 1599.
  vi.advanceTimersByTime(999);
  expect(isPressPaused()).toBe(true);
  vi.advanceTimersByTime(1);
  expect(isPressPaused()).toBe(false);
});
