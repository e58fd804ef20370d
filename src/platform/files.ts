// Temporary files for the share sheet and the PDF viewer, in the cache directory.
import { cacheDirectory, deleteAsync, EncodingType, writeAsStringAsync } from 'expo-file-system/legacy';

const addressOf = (name: string) => `${cacheDirectory}${encodeURIComponent(name.replaceAll('/', '_'))}`;

/** Writes the decoded bytes and returns the file's URI. */
export const writeDocument = async (name: string, base64: string): Promise<string> => {
  const address = addressOf(name);
  await writeAsStringAsync(address, base64, { encoding: EncodingType.Base64 });
  return address;
};

export const deleteDocument = (name: string): Promise<void> => deleteAsync(addressOf(name));
