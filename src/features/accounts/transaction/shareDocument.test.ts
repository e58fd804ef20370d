/*
 * Runs shareDocument against a mocked share sheet and reads the written files back through their
 * object URLs. The mock collects each address it is handed, so one list shows which documents
 * still exist after every step. The steps build on each other: a second share must remove the
 * first file, and signing out must remove the second.
 */
import { resolveObjectURL } from 'node:buffer';
import { expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { getFileName, shareDocument } from './shareDocument';

const sheet = vi.hoisted(() => ({ shareFile: vi.fn<(address: string) => Promise<void>>() }));
vi.mock('@/platform/share', () => sheet);

/**
 * Anything after a # is cut off before the lookup. A revoked object URL resolves to undefined, so
 * a deleted file reads as undefined instead of throwing.
 */
const read = async (address: string) => resolveObjectURL(address.split('#')[0] ?? '')?.text();

test.each([
  ['maksekorraldus-7.pdf', 'maksekorraldus-7.pdf'],
  ['../../databases/app.db', 'app.db'],
  ['C:\\Temp\\a.pdf', 'a.pdf'],
  ['reports/', 'payment.pdf'],
  ['..', 'payment.pdf'],
  ['', 'payment.pdf'],
  [null, 'payment.pdf'],
])('a document named %s is saved as %s', (name, file) => {
  expect(getFileName(name, 'payment.pdf')).toBe(file);
});

test.each([
  { how: 'has closed', close: async () => {} },
  { how: 'has failed', close: () => Promise.reject(new Error('No application takes it')) },
])('after the share sheet $how, the file stays until the next one, or the sign-out', async ({ close }) => {
  const addresses: string[] = [];
  sheet.shareFile.mockImplementation(async (address) => {
    addresses.push(address);
    await close();
  });
  // A failing sheet makes shareDocument reject; the catch lets the same steps run for both cases.
  const share = (name: string, text: string) =>
    shareDocument({ name, contentType: null, contentBase64: btoa(text) }, 'payment.pdf').catch(() => {});
  const readAll = () => Promise.all(addresses.map(read));

  await share('a.pdf', 'Paid');
  expect(await readAll()).toEqual(['Paid']);
  await share('b.pdf', 'Received');
  expect(await readAll()).toEqual([undefined, 'Received']);
  dispatch({ type: 'AUTH_SUCCESS' });
  dispatch(logout());
  expect(await readAll()).toEqual([undefined, undefined]);
});
