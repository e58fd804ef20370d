import { afterEach, expect, test, vi } from 'vitest';
import { forgetBankTime, setBankTime } from '@/core/clock';
import { hasExpired, readRequest } from './pushedRequest';

afterEach(() => {
  forgetBankTime();
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const now = Date.parse('2026-03-02T10:00:00Z');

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
