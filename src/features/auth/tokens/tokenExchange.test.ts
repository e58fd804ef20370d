/*
 * Checks the token exchanges against a simulated bank: how response bodies are read, what an
 * identification leaves behind, how tokens are refreshed, and when a handover token is accepted.
 * The active back end, access token, code verifier and own client id live in module variables,
 * which outlast a test, while localStorage and the bank are renewed before each one. Tests
 * therefore set the back end they need, and it is put back to OAUTH2 afterwards.
 */
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { base64ToBase64Url } from '@/core/base64';
import { getJson, postJson } from '@/core/network/restClient';
import { bearer } from '@/core/network/sessionToken';
import { nowInSeconds } from '@/core/network/tokens';
import { getParsedItem, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import * as errorReports from '@/platform/errorReports';
import { getClientId } from './clientId';
import { registerLongSessionToken } from './longSession';
import { createPkce } from './pkce';
import {
  activateBackend,
  Backend,
  getActiveBackend,
  getAuthenticationResult,
  getCodeVerifier,
  identificationBearer,
  refreshJwtTokens,
  setAccessToken,
  storeClientIdToStorage,
  storeCodeVerifierToStorage,
  tokenHandover,
} from './tokenExchange';

// With spy, the real functions still run and their calls are recorded, so that reports can be
// counted.
vi.mock('@/platform/errorReports', { spy: true });

const KADRI = '48704152716';

let bank: ReturnType<typeof connectBank>;

beforeEach(() => {
  // Clears the recorded calls, since the counts below are exact and would otherwise include those
  // of earlier tests.
  vi.clearAllMocks();
  localStorage.clear();
  bank = connectBank();
});
afterEach(() => {
  activateBackend(Backend.OAUTH2);
  vi.unstubAllGlobals();
});

const stubResponse = (response: () => Response) => bank.intercept(async () => response());

test('the verifier and its challenge are URL-safe', async () => {
  const { verifier, challenge } = await createPkce();
  // Unpadded base64url holds 6 bits in a character: 43 random bytes are 344 bits and need 58
  // characters, and the 32 bytes of a SHA-256 hash are 256 bits and need 43.
  expect(verifier).toMatch(/^[\w-]{58}$/);
  expect(challenge).toMatch(/^[\w-]{43}$/);
  expect(base64ToBase64Url('a+b/c==')).toBe('a-b_c');
});

// An error status with a JSON object is read as usual and not reported. An empty body, one that
// isn't JSON and a bare null are read as undefined, with one exception and two breadcrumbs each.
test.each([
  { body: '{"status":"RUNNING"}', read: { status: 'RUNNING' }, reports: 0 },
  { body: '{"error":"no"}', status: 400, read: { error: 'no' }, reports: 0 },
  { body: '', read: undefined, reports: 1 },
  { body: '<html>eyJhbGciOi', read: undefined, reports: 1 },
  { body: 'null', read: undefined, reports: 1 },
])('the response body "$body" is parsed as $read', async ({ body, status = 200, read, reports }) => {
  stubResponse(() => new Response(body, { status }));
  expect(await getJson('http://bank/status')).toEqual(read);
  expect(errorReports.captureException).toHaveBeenCalledTimes(reports);
  expect(errorReports.addBreadcrumb).toHaveBeenCalledTimes(2 * reports);
  // No part of the body may reach the report. String is applied first because JSON.stringify
  // writes an Error as {} and would hide its message.
  expect(JSON.stringify(vi.mocked(errorReports.captureException).mock.calls.map(String))).not.toContain(
    'eyJ',
  );
  if (reports === 0) expect(await postJson('http://bank/start', {})).toEqual(read);
});

const code = { code: 'code', errorCode: '' };

// A status other than COMPLETE returns before the client id is looked at. A completed
// re-authentication stores the id only if it isn't empty, so '' leaves 'known' in place and 'new'
// replaces it.
test.each([
  { backend: 'OAUTH2', status: 'CANCEL', given: '', kept: 'known' },
  { backend: 'EAPI', status: 'CANCEL', given: '', kept: 'known' },
  { backend: 'EAPI', status: 'COMPLETE', given: '', kept: 'known' },
  { backend: 'EAPI', status: 'COMPLETE', given: 'new', kept: 'new' },
] as const)('$backend, $status: the client id becomes "$kept"', async ({ backend, status, given, kept }) => {
  await storeClientIdToStorage('known');
  activateBackend(Backend[backend]);
  const result = await getAuthenticationResult({ ...code, status, clientId: given }, await createPkce());
  expect(result).toMatchObject({ authenticated: status === 'COMPLETE', accessToken: '' });
  expect(await getParsedItem('clientId')).toBe(kept);
});

test.each([
  { end: 'succeeds', type: 'REAUTH_SUCCESS', payload: 'code' },
  { end: 'fails', type: 'AUTH_FAILED' },
  { end: 'fails on the phone', type: 'AUTH_BIO_CANCELLED' },
  { end: 'is cancelled', type: 'CANCEL_LOGIN' },
  { end: 'is cut short by a sign-out', type: 'LOGOUT' },
] as const)(
  'after a re-authentication that $end, a pushed sign-in is not taken for another one',
  ({ end: _, ...action }) => {
    activateBackend(Backend.EAPI);
    dispatch(action);
    expect(getActiveBackend()).toBe(Backend.OAUTH2);
  },
);

test('what an identification needs lasts until the sign-out, whatever another tab stores', async () => {
  setAccessToken('token');
  await storeCodeVerifierToStorage('verifier');
  await storeClientIdToStorage('own');
  // Written past storeClientIdToStorage, as another tab would do it: storage now says 'stored'
  // while this tab still holds 'own'.
  await setItemData('clientId', 'stored');
  activateBackend(Backend.EAPI);
  const read = async () => [
    identificationBearer(),
    getCodeVerifier(),
    await getClientId(),
    getActiveBackend(),
  ];

  // The start of an identification is not among the actions that reset the back end, so all four
  // values must survive it.
  dispatch({ type: 'AUTH_STARTED' });
  expect(await read()).toEqual([bearer('token'), 'verifier', 'own', Backend.EAPI]);
  dispatch(logout());
  // The sign-out empties this tab's own id but not the stored one, so getClientId falls back to
  // 'stored'.
  expect(await read()).toEqual([bearer(''), '', 'stored', Backend.OAUTH2]);
});

// The back end is OAUTH2 here, so a COMPLETE status isn't enough: the code must also be exchanged,
// and the bank doesn't know this one.
test('a refused authorisation code does not sign in', async () => {
  const complete = { ...code, status: 'COMPLETE', clientId: 'client' };
  await expect(getAuthenticationResult(complete, await createPkce())).rejects.toThrow();
});

// No test here stores a long session, so refreshJwtTokens goes on to the refresh token. It looks
// for a missing token before the expiry, which is why exp: 0 still gives 'Refresh token missing'.
// Using 12 instead of 11 leaves room for the clock to move on by a second before the check.
test('tokens are not refreshed from ten seconds before the expiry', async () => {
  const { refreshToken } = bank.signIn(KADRI);
  const tokens = { refreshToken, secondsValid: 900 };
  await expect(refreshJwtTokens({ ...tokens, exp: nowInSeconds() + 10 })).rejects.toThrow(
    'Refresh token expired',
  );
  await expect(refreshJwtTokens({ secondsValid: 0, exp: 0 })).rejects.toThrow('Refresh token missing');
  expect(await refreshJwtTokens({ ...tokens, exp: nowInSeconds() + 12 })).toMatchObject({
    accessToken: expect.stringContaining('.'),
  });
});

// An empty refresh token counts as none, so the old one is kept and the session can be refreshed
// again.
test.each([
  ['new', 'new'],
  ['', 'old'],
])('after a renewal that brings the refresh token "%s", the %s one is in use', async (refreshToken, used) => {
  stubResponse(() => Response.json({ accessToken: 'access', refreshToken }));
  const tokens = { refreshToken: 'old', secondsValid: 900, exp: nowInSeconds() + 900 };
  expect(await refreshJwtTokens(tokens)).toEqual({ accessToken: 'access', refreshToken: used });
});

test('an internet-bank page opens only with a token issued by the bank', async () => {
  const { accessToken } = bank.signIn(KADRI);
  const page = { targetUrl: 'http://localhost:3000/master/ovappl' };
  expect((await tokenHandover(page, accessToken)).handoverToken).toBeTruthy();
  await expect(tokenHandover(page, 'forged')).rejects.toThrow();
});

// The empty strings of a 401 tell the caller that the bank refused; undefined for the other
// statuses lets it treat the failure as temporary.
test.each([
  [401, { accessToken: '', refreshToken: '' }],
  [408, undefined],
  [429, undefined],
  [503, undefined],
])('only a refusal ends a long session: status %i', async (status, expected) => {
  bank.intercept(async () => Response.json({}, { status }));
  expect(await registerLongSessionToken('token')).toEqual(expected);
});

// The body holds a usable-looking token, so this passes only because the status is checked before
// the body is read.
test('a handover token in an error response is not used', async () => {
  bank.intercept(async () => Response.json({ handoverToken: 'token' }, { status: 500 }));
  await expect(tokenHandover({ targetUrl: 'page' }, 'bearer')).rejects.toThrow();
});
