/*
 * Runs the long-session functions against a simulated bank and checks what the phone still holds
 * after a success, a refusal, a lost or delayed request, or a sign-out in mid-request. Before each
 * test, localStorage is emptied, a new bank is connected, a person is signed in and the client id
 * 'client' is stored; getActiveLongSessionToken later compares that id with the record's. The
 * tests then alter the bank's answers or write a record directly, and call the functions.
 */
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  getParsedItem,
  LONG_SESSION_ENABLED,
  LONG_SESSION_KEY,
  SECURE_STORE_OPTIONS_SET,
  setItemData,
} from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import * as device from '@/platform/device';
import * as secureStore from '@/platform/secureStore';
import {
  createLongSession,
  deleteLongSessionToken,
  disableLongSession,
  getActiveLongSessionToken,
  getLongSessionToken,
  registerLongSessionToken,
  renewLongSession,
} from './longSession';

const KADRI = '48704152716';

let bank: ReturnType<typeof connectBank>;
let accessToken: string;

beforeEach(async () => {
  localStorage.clear();
  bank = connectBank();
  ({ accessToken } = bank.signIn(KADRI));
  await setItemData('clientId', 'client');
});
afterEach(() => vi.unstubAllGlobals());

/**
 * Only addresses with this ending get the given response. Other requests go on to the simulated
 * bank, so one step of a creation can fail while the other works.
 */
const stubResponse = (ending: string, response: () => Response) =>
  bank.intercept(async (request, ask) => (request.url.endsWith(ending) ? response() : ask(request)));

const isOn = async () => (await getParsedItem(LONG_SESSION_ENABLED)) === true;

test('a long session keeps its user signed in until it is ended', async () => {
  await createLongSession('client', accessToken);
  const token = await getActiveLongSessionToken();
  expect(token).not.toBe('');
  expect(await isOn()).toBe(true);
  expect((await registerLongSessionToken(token))?.accessToken).toBeTruthy();

  await disableLongSession(accessToken);
  expect(await isOn()).toBe(false);
  // Empty strings mean that the bank refused the ended token; undefined would stand for a
  // temporary failure.
  expect(await registerLongSessionToken(token)).toEqual({ accessToken: '', refreshToken: '' });
  // The record waits for the next sign-in of the same client, which renews it.
  await renewLongSession('somebody else', accessToken);
  expect(await isOn()).toBe(false);
  await renewLongSession('client', accessToken);
  expect(await isOn()).toBe(true);
  expect(await getActiveLongSessionToken()).not.toBe(token);

  await deleteLongSessionToken();
  expect(await getLongSessionToken()).toEqual({ id: '', token: '' });
});

test.each([
  ['refuses it', '/long-session', () => Response.json({ error: 'Sign in first' }, { status: 401 })],
  ['returns an empty token', '/long-session', () => Response.json({ longSessionToken: null })],
  ['is unavailable', '/long-session', () => new Response('Bad gateway', { status: 502 })],
  [
    'does not recognise the new token',
    '/token',
    () => Response.json({ error: 'invalid_grant' }, { status: 400 }),
  ],
])('no long-session data is stored when the bank %s', async (_, address, response) => {
  // This first creation succeeds, so the checks below show that a failed second one also removes
  // the earlier record and the switch. The first three cases fail before anything new is stored,
  // the fourth at the verification, when the new token has already been written.
  await createLongSession('client', accessToken);
  stubResponse(address, response);
  await expect(createLongSession('client', accessToken)).rejects.toThrow();
  expect(await getLongSessionToken()).toEqual({ id: '', token: '' });
  expect(await isOn()).toBe(false);
});

test.each(['/long-session', '/token'])(
  'a renewal that fails at %s is made up for by the next sign-in',
  async (address) => {
    // A failure at '/token' comes after the new token is stored: createLongSession deletes the
    // record, and renewLongSession then writes it back as { id: 'client', token: '' }. Without
    // that id, the second renewal would return early and do nothing.
    await createLongSession('client', accessToken);
    bank.lose(address);
    await expect(renewLongSession('client', accessToken)).rejects.toThrow();
    // The bank may have ended the last one.
    expect(await getActiveLongSessionToken()).toBe('');
    bank.restore();
    await renewLongSession('client', accessToken);
    expect((await registerLongSessionToken(await getActiveLongSessionToken()))?.accessToken).toBeTruthy();
  },
);

test('an end that reaches the bank late does not end the next long session', async () => {
  await createLongSession('client', accessToken);
  bank.delay('/long-session', 200, { once: true });
  // Not awaited, so that the renewal starts while the end is still under way. The new request has
  // to wait for it, because the end names only the phone and would otherwise close the new session
  // too.
  const ending = disableLongSession(accessToken);
  await renewLongSession('client', accessToken);
  await ending;
  expect((await registerLongSessionToken(await getActiveLongSessionToken()))?.accessToken).toBeTruthy();
});

const storeRecord = (record: { id?: string; token: string }) =>
  secureStore.setItemAsync(LONG_SESSION_KEY, JSON.stringify(record), SECURE_STORE_OPTIONS_SET);

test.each([
  ['new', createLongSession],
  ['renewed', renewLongSession],
])('a %s long session that arrives after the sign-out leaves that of the next person', async (_, request) => {
  // A renewal returns early unless a record with the same client id exists, and would then never
  // reach the handler below.
  await storeRecord({ id: 'client', token: 'token' });
  const next = { id: 'next', token: 'next' };
  bank.on('/long-session', async () => {
    dispatch(logout());
    await storeRecord(next);
    return Response.json({ longSessionToken: 'late' });
  });
  // The sign-out happens while the bank is answering, so the session taken at the start is over
  // when the token 'late' arrives. It is then not stored, and the clean-up after the error is
  // skipped, as it would delete or overwrite the next person's record.
  await expect(request('client', accessToken)).rejects.toThrow();
  expect(await getLongSessionToken()).toEqual(next);
  expect(await isOn()).toBe(false);
});

// In the second case the record has no id and the stored client id is empty. The two would count
// as equal if an empty id were not ruled out first.
test.each([
  ['of somebody else', { id: 'somebody else', token: 'token' }, 'client'],
  ['that names nobody', { token: 'token' }, ''],
])('a long session %s is not used', async (_, record, clientId) => {
  await setItemData('clientId', clientId);
  await storeRecord(record);
  expect(await getActiveLongSessionToken()).toBe('');
});

test.each([
  ['without a screen lock', () => changeSettings({ screenLock: false })],
  ['that is rooted', () => vi.spyOn(device, 'isRooted').mockResolvedValueOnce(true)],
])('a phone %s has no long session', async (_, change) => {
  await createLongSession('client', accessToken);
  // Changed only after the creation: the phone's state is checked again at each reading, so an
  // existing record is withheld.
  change();
  expect(await getLongSessionToken()).toEqual({ id: '', token: '' });
});
