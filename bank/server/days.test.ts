// @vitest-environment node

import { expect, test } from 'vitest';
import { addMonths, isDay } from './days.ts';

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
