import { resolveObjectURL } from 'node:buffer';
import { expect, test, vi } from 'vitest';
import { getFileName, shareDocument } from './shareDocument';

const sheet = vi.hoisted(() => ({ shareFile: vi.fn<(address: string) => Promise<void>>() }));
vi.mock('@/platform/share', () => sheet);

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
])('the file is deleted once the share sheet $how', async ({ close }) => {
  let shared: { address: string; text?: string } = { address: '' };
  sheet.shareFile.mockImplementation(async (address) => {
    shared = { address, text: await read(address) };
    await close();
  });
  await shareDocument({ name: 'a.pdf', contentType: null, contentBase64: btoa('Paid') }, 'payment.pdf').catch(
    () => {},
  );
  expect(shared.text).toBe('Paid');
  expect(await read(shared.address)).toBeUndefined();
});
