/*
 * Opens the browser's own file dialog through an input element and turns its events into one
 * promise: a change resolves to the files read, a cancel to an empty list.
 */
import { toBase64 } from './browserPhone/base64';
import { create } from './browserPhone/surface';
import type { PickedDocument, PickOptions } from './pickedDocument';

const read = async (file: File, maxSize: number): Promise<PickedDocument> => {
  // A file over the limit or one that can't be read keeps its name and size but has no base64.
  const bytes = file.size > maxSize ? undefined : await file.arrayBuffer().catch(() => undefined);
  return { name: file.name, size: file.size, base64: bytes && toBase64(new Uint8Array(bytes)) };
};

export const pickDocuments = ({ types, maxSize }: PickOptions) =>
  new Promise<PickedDocument[]>((resolve) => {
    const input = create('input', { type: 'file', multiple: true, accept: types.join() });
    const readAll = () => Promise.all([...(input.files ?? [])].map((file) => read(file, maxSize)));
    input.addEventListener('change', () => resolve(readAll()));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
