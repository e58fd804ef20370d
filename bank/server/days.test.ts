// @vitest-environment node

import { afterEach, expect, test, vi } from 'vitest';
import { addMonths, isDay, noonOf, startOf } from './days.ts';
import { isoDate } from './values.ts';

// A stubbed time zone would otherwise remain for the tests that follow.
afterEach(() => void vi.unstubAllEnvs());

// `addMonths` takes the earlier of the wanted day and the month's last: 31 February 2026 would
// roll over to 3 March, so 28 February wins. A wanted day of 31 brings a series back to the
// month's end after February.
test.each([
  ['2026-01-31', 1, undefined, '2026-02-28'],
  ['2024-01-31', 1, undefined, '2024-02-29'],
  ['2026-02-28', 1, 31, '2026-03-31'],
  ['2026-03-31', -4, undefined, '2025-11-30'],
  ['2026-12-20', 1, 15, '2027-01-15'],
])('%s plus %i months, with preferred day %s, is %s', (day, count, wanted, expected) => {
  expect(addMonths(day, count, wanted)).toBe(expected);
});

test('only real calendar dates are valid', () => {
  expect(['2024-02-29', '2026-02-29', '2026-3-1', '', 'NaN-NaN-NaN'].filter(isDay)).toEqual(['2024-02-29']);
});

// The clocks change on the last Sunday of March and of October.
test.each(['America/New_York', 'Pacific/Auckland'])(
  "the bank's days are Tallinn's, though it runs in %s",
  (zone) => {
    vi.stubEnv('TZ', zone);
    const [start, noon] = [startOf, noonOf].map((timeOn) =>
      ['2026-01-31', '2026-03-29', '2026-07-01', '2026-10-25'].map((day) =>
        new Date(timeOn(day)).toISOString(),
      ),
    );
    // Tallinn is two hours ahead of UTC in winter and three in summer. On 29 March midnight is
    // still in winter time (22:00 UTC the day before) but noon is in summer time (09:00 UTC); on
    // 25 October it is the reverse.
    expect(start?.map((time) => time.slice(8, 16))).toEqual(['30T22:00', '28T22:00', '30T21:00', '24T21:00']);
    expect(noon?.map((time) => time.slice(11, 13))).toEqual(['10', '09', '09', '10']);
    expect(['2026-03-31T20:59Z', '2026-03-31T21:00Z'].map((time) => isoDate(Date.parse(time)))).toEqual([
      '2026-03-31',
      '2026-04-01',
    ]);
  },
);
