// The system's file picker.
import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { deleteAsync, EncodingType, readAsStringAsync } from 'expo-file-system/legacy';

export type PickedDocument = { name: string; mimeType: string; size: number; base64: string };

const byteLength = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);

/** On Android the picker returns only the address of a cached copy, which is read and then deleted. */
const read = async ({ uri, name, mimeType = '' }: DocumentPickerAsset): Promise<PickedDocument> => {
  try {
    const base64 = await readAsStringAsync(uri, { encoding: EncodingType.Base64 });
    return { name, mimeType, size: byteLength(base64), base64 };
  } finally {
    deleteAsync(uri, { idempotent: true }).catch(() => undefined);
  }
};

/** Types are media types, or extensions for the browser. Returns an empty list when the user cancels; rejects when a file can't be read. */
export const pickDocuments = async (types: string[]): Promise<PickedDocument[]> => {
  const mimeTypes = types.filter((type) => !type.startsWith('.'));
  const { assets } = await getDocumentAsync({ type: mimeTypes, multiple: true, copyToCacheDirectory: true });
  return Promise.all((assets ?? []).map(read));
};
