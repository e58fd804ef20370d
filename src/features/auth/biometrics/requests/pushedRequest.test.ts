/*
 * Checks how a pushed request's text becomes an expiry on the phone's clock. The first table sets
 * the bank's time and the second needs it unknown, hence the reset after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { forgetBankTime, setBankTime } from '@/core/clock';
import { hasExpired, readRequest } from './pushedRequest';

afterEach(() => {
  forgetBankTime();
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const now = Date.parse('2026-03-02T10:00:00Z');

// Ending at 10:00:01.500Z leaves 1500 ms, above the 1000 that hasExpired demands. Text that is no
// time yields NaN, which counts as expired; empty text gets the full lifetime.
test.each([
  ['2026-03-02T10:00:01.500Z', false],
  ['2026-03-02T10:00:01.500', false],
  ['2026-03-02T10:00:01.000', true],
  ['2026-03-02 12:00:01.500', false],
  ['2026-03-02T12:00:01.000', true],
  ['2026-03-02T09:59:59Z', true],
  ['soon', true],
  ['', false],
])('a request that ends at "%s" has expired at ten: %s', (ttl, isOver) => {
  vi.stubEnv('TZ', 'Asia/Tokyo');
  vi.useFakeTimers({ now });
  setBankTime(now, now);
  const request = readRequest(JSON.stringify({ sessionId: 7, ttl }));
  expect(request).toMatchObject({ sessionId: '7' });
  expect(request && hasExpired(request)).toBe(isOver);
});

// An end 3630 seconds ahead or 3570 seconds past lies outside the 120-second lifetime, so that
// counts from arrival instead: 50 seconds after it, 70 remain.
test.each([
  ['right', { ttl: '2026-03-02T10:00:30Z' }, 30],
  ['an hour behind', { ttl: '2026-03-02T11:00:30Z' }, 120],
  ['an hour ahead', { ttl: '2026-03-02T09:00:30Z' }, 120],
  ['an hour ahead', { ttl: '2026-03-02T09:00:30Z', timerAddedAt: now - 50_000 }, 70],
])('signed out on a phone whose clock is %s, the request %o lasts for %i seconds', (_, request, seconds) => {
  vi.useFakeTimers({ now });
  expect(readRequest(JSON.stringify({ sessionId: 7, ...request }))?.expiry).toBe(now + seconds * 1000);
});
