/*
 * Checks the storage helpers from outside: values go in through setItemData and come back through
 * getItemData as text or through getParsedItem as parsed values. Failures are injected by stubbing
 * localStorage or by spying on the platform stores. Changes that a store refuses stay in a map
 * inside the storage module, which outlives a single test, so the hooks have to empty it as well
 * as localStorage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as keyValueStore from '@/platform/keyValueStore';
import * as secureStore from '@/platform/secureStore';
import { getItemData, getParsedItem, removeItemData, removeItems, setItemData } from './storage';

beforeEach(() => {
  // getItemData pauses 200 ms before each read; in this mode the fake clock moves on to the next
  // timer by itself.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  localStorage.clear();
});
afterEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  // Comes last, once the real stores are back, and also drops the refused writes that clearing
  // localStorage can't reach.
  await removeItems(() => true);
});

test('strings are stored as they are, everything else as JSON', async () => {
  await setItemData('THEME', 'DARK');
  await setItemData('BIO_ENABLED', { bioEnabled: true });
  await setItemData('LONG_SESSION_ENABLED', true);
  await setItemData('biometric_push_notification', '');
  const keys = ['THEME', 'BIO_ENABLED', 'LONG_SESSION_ENABLED', 'biometric_push_notification', 'lang'];
  expect(await Promise.all(keys.map(getItemData))).toEqual(['DARK', '{"bioEnabled":true}', 'true', '', null]);
  // DARK isn't valid JSON, so parsing falls back to the raw text, while the text true becomes a
  // boolean.
  expect(await Promise.all(keys.map((key) => getParsedItem(key)))).toEqual([
    'DARK',
    { bioEnabled: true },
    true,
    '',
    null,
  ]);
});

test('tokens and verifiers are kept in the secure store', async () => {
  await setItemData('accessToken', { accessToken: 'secret-token' });
  await setItemData('codeVerifier', 'secret-verifier');
  await setItemData('clientId', 'plain');
  expect(JSON.stringify(localStorage)).toContain('plain');
  expect(JSON.stringify(localStorage)).not.toContain('secret');
  expect(await getParsedItem('accessToken')).toEqual({ accessToken: 'secret-token' });
  await removeItemData('codeVerifier');
  expect(await getItemData('codeVerifier')).toBeNull();
});

test('storage failures are swallowed by the ItemData helpers, but thrown by getParsedItem', async () => {
  const fail = () => {
    throw new Error('full');
  };
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  vi.stubGlobal('localStorage', { getItem: fail, setItem: fail, removeItem: fail });
  await setItemData('THEME', 'DARK');
  await removeItemData('THEME');
  expect(warn.mock.calls.map(([message]) => message)).toEqual([
    'Failed to save value to local storage, ',
    'Failed to remove key from local storage, ',
  ]);
  // The refused removal is remembered, but a read asks the store first, so its error decides:
  // getItemData turns it into null, getParsedItem passes it on.
  expect(await getItemData('THEME')).toBeNull();
  await expect(getParsedItem('THEME')).rejects.toThrow('full');
});

test('while the storage is full, changes are kept in memory, but secrets are not', async () => {
  await setItemData('push', 'old');
  await setItemData('THEME', 'DARK');
  await setItemData('biometric_push_notification', 'decided');
  const isFull = new DOMException('The quota has been exceeded', 'QuotaExceededError');
  vi.spyOn(console, 'warn').mockReturnValue();
  const setItem = vi.spyOn(keyValueStore, 'setItem').mockRejectedValue(isFull);
  vi.spyOn(keyValueStore, 'removeItem').mockRejectedValue(isFull);
  vi.spyOn(secureStore, 'setItemAsync').mockRejectedValue(isFull);

  await setItemData('push', { personId: '1' });
  // The store still holds 'decided'; the remembered removal has to hide it from reads.
  await removeItemData('biometric_push_notification');
  await setItemData('accessToken', 'secret-token');
  await setItemData('clientId', 'of somebody who has gone');
  // Must also forget the refused write, or the previous user's value would reappear.
  await removeItems((key) => key === 'clientId');
  expect(await getItemData('clientId')).toBeNull();
  expect(await getParsedItem('push')).toEqual({ personId: '1' });
  expect(await getItemData('biometric_push_notification')).toBeNull();
  expect(await getItemData('accessToken')).toBeNull();

  // Only setItem works again. The successful write has to discard the remembered record, which
  // would otherwise hide 'new'.
  setItem.mockRestore();
  await setItemData('push', 'new');
  expect(await getItemData('push')).toBe('new');
  await removeItems((key) => key === 'push');
  expect(await getItemData('push')).toBeNull();
  expect(await getItemData('THEME')).toBe('DARK');
});
