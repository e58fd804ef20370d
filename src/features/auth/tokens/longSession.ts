// The long session: a token, bound to this phone, with which the bank keeps its user signed in.
import { getDeviceId, userAgent } from '@/core/device/device';
import { LONG_SESSION } from '@/core/network/endpoints';
import { httpDelete, postJson } from '@/core/network/restClient';
import { bearer } from '@/core/network/sessionToken';
import {
  LONG_SESSION_ENABLED,
  LONG_SESSION_KEY,
  removeItemData,
  SECURE_STORE_OPTIONS_GET,
  SECURE_STORE_OPTIONS_SET,
  setItemData,
} from '@/core/storage';
import { currentSession } from '@/core/store/session';
import { noop } from '@/core/values';
import { textOf } from '@/features/auth/identification/responseFields';
import { deviceName, isRooted } from '@/platform/device';
import { hasScreenLock } from '@/platform/localAuthentication';
import * as secureStore from '@/platform/secureStore';
import { getClientId } from './clientId';
import { requestTokens } from './tokenEndpoint';

export type PersistedLongSession = {
  /** The client id of the sign-in for which the token was created. */
  id: string;
  /** Empty during a renewal, and when the last one has failed: the next sign-in renews it. */
  token: string;
};

export const isScreenLockEnabled = () => hasScreenLock();

export const isLongSessionAllowed = async () => (await hasScreenLock()) && !(await isRooted());

const readRecord = (text: string | null): PersistedLongSession => {
  try {
    const record: unknown = JSON.parse(text ?? '');
    return { id: textOf(record, 'id'), token: textOf(record, 'token') };
  } catch {
    return { id: '', token: '' };
  }
};

const store = (record: PersistedLongSession) =>
  secureStore.setItemAsync(LONG_SESSION_KEY, JSON.stringify(record), SECURE_STORE_OPTIONS_SET);

const readStored = async () =>
  readRecord(await secureStore.getItemAsync(LONG_SESSION_KEY, SECURE_STORE_OPTIONS_GET));

/** Empty strings without a long session, or on a phone that no longer qualifies for one. */
export const getLongSessionToken = async (): Promise<PersistedLongSession> =>
  (await isLongSessionAllowed()) ? readStored() : readRecord(null);

/** The long-session token of the person who is signed in, or has been last; empty when there is none. */
export const getActiveLongSessionToken = async () => {
  const { id, token } = await getLongSessionToken();
  // Without an id, it might be anybody's.
  return id && id === (await getClientId()) ? token : '';
};

/** Forgets the long session on this phone. */
export const deleteLongSessionToken = async () => {
  try {
    // The token first: if that fails, the session is still on, as its switch then shows.
    await secureStore.deleteItemAsync(LONG_SESSION_KEY, SECURE_STORE_OPTIONS_GET);
    await removeItemData(LONG_SESSION_ENABLED);
  } catch {
    throw new Error('Failed to delete long session token from storage');
  }
};

const endLongSession = async (accessToken: string) => {
  await removeItemData(LONG_SESSION_ENABLED);
  if (!accessToken) return;
  const deviceId = encodeURIComponent(await getDeviceId());
  await httpDelete(`${LONG_SESSION}/${deviceId}`, bearer(accessToken));
};

/** The end that was asked for last. It names only the phone, so it must not reach the bank after a new beginning. */
let ending = Promise.resolve();

/** Ends the long session at the bank. This phone keeps its record, so that the next sign-in can renew it. */
export const disableLongSession = (accessToken: string) => {
  ending = endLongSession(accessToken);
  return ending;
};

/** A long session ends when another person signs in on the phone. */
export const endLongSessionOfOthers = async (clientId: string) => {
  const { id, token } = await readStored();
  if (!id || id === clientId) return;
  await deleteLongSessionToken();
  if (token) await disableLongSession(token);
};

export const registerLongSessionToken = (longSessionToken: string) =>
  requestTokens({ grantType: 'LONG_SESSION_TOKEN', longSessionToken });

/** Has the bank create a token and stores it. Nothing is stored once the session is over. */
export const generateLongSessionToken = async (clientId: string, accessToken: string) => {
  if (!clientId) throw new Error('The bank has not said whose it would be');
  const session = currentSession();
  const device = { deviceUuid: await getDeviceId(), deviceName };
  const headers = { ...bearer(accessToken), 'user-agent': userAgent() };
  await ending.catch(noop);
  if (session.aborted) throw new Error('The session is over');
  const token = textOf(await postJson(LONG_SESSION, device, headers), 'longSessionToken');
  if (!token || session.aborted) throw new Error('No long session was created');

  await setItemData(LONG_SESSION_ENABLED, 'true');
  await store({ id: clientId, token });
  return token;
};

/** Creates a long session and verifies it. Nothing stays stored if the bank rejects it. */
export const createLongSession = async (clientId: string, accessToken: string) => {
  const session = currentSession();
  try {
    const token = await generateLongSessionToken(clientId, accessToken);
    const tokens = await registerLongSessionToken(token);
    if (!tokens?.accessToken) throw new Error('The long session was refused');
  } catch (error) {
    if (!session.aborted) await deleteLongSessionToken();
    throw error;
  }
};

/** A sign-in renews the long session of the same client id. */
export const renewLongSession = async (clientId: string, accessToken: string) => {
  const session = currentSession();
  const { id } = await getLongSessionToken();
  if (!id || id !== clientId) return;
  const forgetToken = () => store({ id, token: '' });
  // The last sign-out has ended it at the bank. Until there is a new one, the session is refreshed as any other.
  await forgetToken();
  try {
    await createLongSession(clientId, accessToken);
  } catch {
    if (!session.aborted) await forgetToken();
    throw new Error('Failed to register long session token');
  }
};
