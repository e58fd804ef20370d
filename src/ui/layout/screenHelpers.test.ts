/*
 * Checks that an expiry may be a number, a text or a `Date`, and that one second ahead already
 * counts as timed out.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { hasBioAuthRequestTimedOut } from './screenHelpers';

afterEach(() => {
  vi.useRealTimers();
});

const now = Date.parse('2026-03-02T10:00:00Z');

test.each([
  ['1.5 s ahead', now + 1500, false],
  ['1.5 s ahead, as text', new Date(now + 1500).toISOString(), false],
  ['1 s ahead', now + 1000, true],
  ['past', new Date(now - 1), true],
  ['unreadable', 'soon', true],
  ['missing', 0, true],
])('a request whose expiry is %s: timed out %s', (_, expiry, isTimedOut) => {
  // Stops the clock, so that exactly 1000 ms remain.
  vi.useFakeTimers({ now });
  expect(hasBioAuthRequestTimedOut(expiry)).toBe(isTimedOut);
});
