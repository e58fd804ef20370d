import { toBase64 } from './browserPhone/base64';
import { create } from './browserPhone/surface';

export type PickedDocument = { name: string; mimeType: string; size: number; base64: string };

const read = async (file: File): Promise<PickedDocument> => ({
  name: file.name,
  mimeType: file.type,
  size: file.size,
  base64: toBase64(new Uint8Array(await file.arrayBuffer())),
});

export const pickDocuments = (mimeTypes: string[]) =>
  new Promise<PickedDocument[]>((resolve) => {
    const input = create('input', { type: 'file', multiple: true, accept: mimeTypes.join() });
    input.addEventListener('change', () => resolve(Promise.all([...(input.files ?? [])].map(read))));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
