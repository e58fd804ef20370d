/*
 * Checks the check digit and the age that are worked out from an identity code. The ages depend on
 * today's date and one test depends on the time zone, so both are faked and put back after each
 * test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { checkIdentityCode, getAgeFromIdentityCode } from './personalCode';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// For 38001085718 the weighted sum is 184, and 184 % 11 leaves 8, the last digit. All zeros pass
// because only the check digit is tested, not the date.
test.each([
  ['38001085718', true],
  ['38001085719', false],
  ['00000000000', true],
  // The first remainder is 10, so the second weights decide.
  ['38001010015', true],
  ['38001010010', false],
  // Both remainders are 10.
  ['38001010250', true],
  ['38001010251', false],
  ['3800108571', false],
  ['380010857180', false],
  ['3800108571a', false],
  ['', false],
])('the check digit of "%s": %s', (code, isValid) => {
  expect(checkIdentityCode(code)).toBe(isValid);
});

test.each([
  ['50803150000', 16],
  ['50803160000', 15],
  ['50804010000', 15],
  ['38001080000', 44],
  ['38001310000', 44],
  ['70803150000', -84],
])('the holder of %s is %i years old', (code, age) => {
  // Months count from 0, so this is 15 March 2024: a birthday on that day already counts, one on
  // the 16th doesn't yet.
  vi.useFakeTimers({ now: new Date(2024, 2, 15, 12) });
  expect(getAgeFromIdentityCode(code)).toBe(age);
});

test('a phone in Samoa, which has had no 30 December 2011, knows who was born on it', () => {
  vi.stubEnv('TZ', 'Pacific/Apia');
  expect(getAgeFromIdentityCode('51112300000')).toBeGreaterThan(0);
});

test.each(['50802300000', '50803000000', '50813010000'])(
  '%s, whose date does not exist, gives no age',
  (code) => {
    const age = getAgeFromIdentityCode(code);
    // NaN fails both comparisons, so neither an "adult" nor a "minor" condition holds for such a
    // code.
    expect(age >= 18 || age < 18).toBe(false);
  },
);
