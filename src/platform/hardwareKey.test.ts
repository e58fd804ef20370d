/*
 * Checks how `sign` turns a native rejection into a `KeyStoreError` code, with the native module
 * mocked.
 */
import { expect, test, vi } from 'vitest';
// The extension selects the Android implementation.
import { sign } from './hardwareKey.ts';

const nativeSign = vi.hoisted(() => vi.fn());
vi.mock('./phoneServices', () => ({ phoneServices: { sign: nativeSign } }));

// A specific known code is kept. An unknown code, or `FAILED`, is looked up in the message in any
// letter case, so "Lockout" gives `LOCKOUT`.
test.each([
  ['KEY_INVALIDATED', 'Key permanently invalidated', 'KEY_INVALIDATED'],
  ['ERR_UNEXPECTED', 'Something else', 'FAILED'],
  ['ERR_UNEXPECTED', 'BIOMETRIC_ERROR_LOCKOUT_PERMANENT', 'LOCKOUT'],
  ['FAILED', 'Lockout', 'LOCKOUT'],
])('the native error %s "%s" maps to %s', async (code, message, expected) => {
  nativeSign.mockRejectedValue(Object.assign(new Error(message), { code }));
  const signing = sign('alias', 'payload', { promptMessage: '', cancelButtonText: '' });
  await expect(signing).rejects.toMatchObject({ code: expected });
});
