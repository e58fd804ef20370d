// The system's file picker.
import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { deleteAsync, EncodingType, readAsStringAsync } from 'expo-file-system/legacy';
import type { PickedDocument, PickOptions } from './pickedDocument';

const byteLength = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);

/** On Android the picker returns only the address of a cached copy, which is read and then deleted. */
const read = async (
  { uri, name, size = 0 }: DocumentPickerAsset,
  maxSize: number,
): Promise<PickedDocument> => {
  const base64 =
    size > maxSize
      ? undefined
      : await readAsStringAsync(uri, { encoding: EncodingType.Base64 }).catch(() => undefined);
  deleteAsync(uri, { idempotent: true }).catch(() => undefined);
  return { name, size: base64 === undefined ? size : byteLength(base64), base64 };
};

/** Returns an empty list when the user cancels. */
export const pickDocuments = async ({ types, maxSize }: PickOptions): Promise<PickedDocument[]> => {
  const mimeTypes = types.filter((type) => !type.startsWith('.'));
  const { assets } = await getDocumentAsync({ type: mimeTypes, multiple: true, copyToCacheDirectory: true });
  return Promise.all((assets ?? []).map((asset) => read(asset, maxSize)));
};
