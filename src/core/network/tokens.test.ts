/*
 * Checks how claims are read from a token and how its expiry is moved onto the device's clock.
 * Tokens are built from plain claims, and the fake clock is set to a fixed second, so the expected
 * expiries are exact.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { addTokens, decodeClaims, getPersonalCodeCountryFromAccessToken, isTokenExpired } from './tokens';

const now = 1_700_000_000;
const tokenWith = (claims: object) =>
  `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;

beforeEach(() => {
  vi.useFakeTimers({ now: now * 1000 });
});
afterEach(() => {
  vi.useRealTimers();
});

// Both claims lie far in the past, yet only their difference counts: 5600 - 5000 gives 600 seconds
// from now.
test('a token keeps its full lifetime regardless of device clock skew', () => {
  const accessToken = tokenWith({ iat: 5000, exp: 5600 });
  expect(addTokens({ accessToken, refreshToken: 'r' })).toEqual({
    accessToken,
    refreshToken: 'r',
    exp: now + 600,
    secondsValid: 600,
  });
});

// Without iat the lifetime is counted from now: 60 seconds in the first row. An exp of an hour ago
// gives -3600, so the usual 900 replaces it. Without exp, the expiry stays 0.
test.each([
  [{ exp: now + 60 }, { exp: now + 60, secondsValid: 0 }],
  [{ exp: now - 3600 }, { exp: now + 900, secondsValid: 0 }],
  [{ iat: now }, { exp: 0, secondsValid: 0 }],
])('a token with only the claims %j', (claims, expected) => {
  expect(addTokens({ accessToken: tokenWith(claims) })).toMatchObject(expected);
});

test('a token pair without an access token is returned unchanged', () => {
  const pair = { accessToken: '', refreshToken: 'r' };
  expect(addTokens(pair)).toBe(pair);
});

test('a malformed token has no claims', () => {
  expect([undefined, '', 'abc', 'a.b.c', 'a.bnVsbA.c'].map(decodeClaims)).toEqual([{}, {}, {}, {}, {}]);
});

test('non-ASCII names in a token are decoded correctly', () => {
  expect(decodeClaims(tokenWith({ firstName: 'Jüri Õun-Žukov Наталья' })).firstName).toBe(
    'Jüri Õun-Žukov Наталья',
  );
});

// The margin is inclusive: at now + 10 both sides of the comparison are equal, at now + 11 one
// second is left.
test('a token counts as expired from ten seconds before its expiry', () => {
  expect(isTokenExpired(now + 10)).toBe(true);
  expect(isTokenExpired(now + 11)).toBe(false);
});

test.each([
  [{ idCountry: 'LV' }, 'LV'],
  [{ idCountry: 'LT' }, 'LT'],
  [{ idCountry: 'FI' }, 'EE'],
  [{}, 'EE'],
])('the country of %j is %s', (claims, country) => {
  expect(getPersonalCodeCountryFromAccessToken(tokenWith(claims))).toBe(country);
});
