// Lets the user choose files of theirs.
import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = { name: string; mimeType: string; size: number; base64: string };

/** An empty list when the user chose nothing. */
export const pickDocuments = async (mimeTypes: string[]): Promise<PickedDocument[]> => {
  const result = await getDocumentAsync({
    type: mimeTypes,
    multiple: true,
    copyToCacheDirectory: true,
    base64: true,
  });
  return (result.assets ?? []).map(({ name, mimeType = '', size = 0, base64 = '' }) => ({
    name,
    mimeType,
    size,
    base64,
  }));
};
