/*
 * Runs the Android picker against one in-memory map that stands for the file cache: the mocked
 * picker lists its keys, and reading and deleting act on the same entries.
 */
import { expect, test, vi } from 'vitest';
// The extension selects the Android implementation.
import { pickDocuments } from './documentPicker.ts';

const cache = vi.hoisted(() => new Map<string, string>());
vi.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => ({
    assets: [...cache.keys()].map((uri) => ({ uri, name: uri, size: uri === 'large.pdf' ? 9 : undefined })),
  }),
}));
vi.mock('expo-file-system/legacy', () => ({
  EncodingType: { Base64: 'base64' },
  readAsStringAsync: async (uri: string) => cache.get(uri),
  deleteAsync: async (uri: string) => void cache.delete(uri),
}));

test('a picked file is read unless it is too large, and no copy of it is kept', async () => {
  const contents = ['%PDF', '%PDF-', '%PDF-1'];
  // Four, five and six bytes encode with two, one and no padding signs: eight characters less two
  // give floor(6 * 3 / 4) = 4.
  for (const content of contents) cache.set(`${content.length}.pdf`, btoa(content));
  cache.set('large.pdf', btoa('%PDF-1.7.'));
  expect(await pickDocuments({ types: [], maxSize: 8 })).toEqual([
    ...contents.map((content) => ({
      name: `${content.length}.pdf`,
      size: content.length,
      base64: btoa(content),
    })),
    { name: 'large.pdf', size: 9, base64: undefined },
  ]);
  // The mock deletes as soon as it is called, so the map is empty although `read` doesn't await
  // the deletion.
  expect(cache.size).toBe(0);
});
