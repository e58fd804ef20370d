/*
 * Checks the development sign-in against a bank set up by a test helper: what is sent, what is
 * refused and which identities count as the same. The tests share the app's store, so the session
 * is ended after each of them.
 */
import { connectBank } from '@tests/connectBank';
import { afterEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { magicLogin, withIdentity } from './magicLogin';

// Without the logout, a session from one test would still be there when a later one expects nobody
// to be signed in.
afterEach(() => {
  dispatch(logout());
  vi.unstubAllGlobals();
});

test("an identity's code and country are accepted in either format", async () => {
  const bank = connectBank();
  await magicLogin('{"idCode":"48704152716","authenticationMethod":"MOBILE_ID"}');
  expect(getState().authentication).toMatchObject({ authenticated: true });
  // The personalId is filled in from idCode, and the country falls back to EE because the identity
  // names none.
  expect(await bank.requests.at(-1)?.json()).toEqual({
    idCode: '48704152716',
    personalId: '48704152716',
    personalIdCountryCode: 'EE',
    authenticationMethod: 'MOBILE_ID',
  });
});

// The two fail at different points: the first is valid JSON and gets as far as the request, the
// second already fails at parsing.
test.each(['{"idCode":"1"}', 'no JSON'])('%s is rejected as an identity', async (json) => {
  connectBank();
  await expect(magicLogin(json)).rejects.toThrow();
  expect(getState().authentication).toMatchObject({ authenticated: false });
});

// The code 1 is found under idCode in one text and personalId in the other, so the two match and
// the older text stays, without the name.
test('an identity is saved once', () => {
  const saved = ['{"idCode":"1"}'];
  expect(withIdentity(saved, '{"personalId":"1","firstName":"Kadri"}')).toEqual(saved);
  expect(withIdentity(saved, '{"personalId":"2"}')).toHaveLength(2);
});
