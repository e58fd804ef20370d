/*
 * Tests the browser's secure store against real local storage and Web Crypto: encryption, the
 * order of queued operations, recovery after a failure, and detection of altered entries.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { deleteItemAsync, getItemAsync, setItemAsync } from './secureStore';

beforeEach(() => localStorage.clear());

const storedTexts = () => Object.keys(localStorage).map((name) => localStorage.getItem(name) ?? '');

test('an entry round-trips, and is stored encrypted in the browser', async () => {
  // The "õ" takes two bytes in UTF-8, so a faulty text encoding would show.
  const token = `õ-${'x'.repeat(20_000)}`;
  await setItemAsync('accessToken', token);
  expect(await getItemAsync('accessToken')).toBe(token);
  expect(storedTexts().join()).not.toContain('xxxx');
  await deleteItemAsync('accessToken');
  expect(await getItemAsync('accessToken')).toBeNull();
});

test('the last of several concurrent writes wins', async () => {
  // Not awaited on purpose: encrypting 250,000 characters is the slow step that later calls could
  // overtake without the queue.
  void setItemAsync('codeVerifier', 'long '.repeat(50_000));
  void deleteItemAsync('codeVerifier');
  void setItemAsync('codeVerifier', 'last');
  expect(await getItemAsync('codeVerifier')).toBe('last');
});

test('a write that fails holds up no later one', async () => {
  // Fails once only, so the second write encrypts normally.
  vi.spyOn(crypto.subtle, 'encrypt').mockRejectedValueOnce(new Error('No memory'));
  await expect(setItemAsync('accessToken', 'lost')).rejects.toThrow('No memory');
  await setItemAsync('accessToken', 'kept');
  expect(await getItemAsync('accessToken')).toBe('kept');
});

test('an entry cannot be tampered with or swapped for another', async () => {
  await setItemAsync('own', 'secret');
  const [name = ''] = Object.keys(localStorage);
  const stored = localStorage.getItem(name) ?? '';
  // The ciphertext is intact, but it was bound to the name "own", so decrypting it as "other"
  // fails.
  localStorage.setItem(name.replace('own', 'other'), stored);
  expect(await getItemAsync('other')).toBeNull();
  // Changes the ninth character from the end, with "A" and "B" ensuring that it really differs.
  localStorage.setItem(
    name,
    stored.replace(/.(?=.{8}$)/, (character) => (character === 'A' ? 'B' : 'A')),
  );
  expect(await getItemAsync('own')).toBeNull();
});
