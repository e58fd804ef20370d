// @vitest-environment node
import { expect, test, vi } from 'vitest';
import { MINUTE } from '../server/values.ts';
import { createControlCodes } from './controlCodes.ts';

const KADRI = '48704152716';

test('nobody makes a request that bears the code of another one to the same person', () => {
  let time = 0;
  const codeFor = createControlCodes(() => time);
  const endOf = Array.from({ length: 10_000 }, () => vi.fn());
  const codes = endOf.map((end) => codeFor(KADRI, end));
  // As many requests as there are codes: a random pick that hits a used code must move on to a
  // free one, or the set would be smaller.
  expect(new Set(codes).size).toBe(10_000);
  expect(codes.every((code) => /^\d{4}$/.test(code))).toBe(true);

  // Whoever has used them all up has only ended his own first request.
  expect(codeFor(KADRI, vi.fn())).toBe(codes[0]);
  expect(endOf.map(({ mock }) => mock.calls.length).slice(0, 3)).toEqual([1, 0, 0]);
  // By now the earlier requests have expired, so a new one ends nobody's.
  time += 5 * MINUTE;
  codeFor(KADRI, vi.fn());
  expect(endOf[1]).not.toHaveBeenCalled();
});
