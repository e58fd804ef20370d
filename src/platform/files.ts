// Temporary files for the share sheet and the PDF viewer.
import {
  cacheDirectory,
  deleteAsync,
  EncodingType,
  makeDirectoryAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy';

const FOLDER = `${cacheDirectory}documents`;

const addressOf = (name: string) => `${FOLDER}/${encodeURIComponent(name.replaceAll('/', '_'))}`;

/** Writes the decoded bytes and returns the file's URI. */
export const writeDocument = async (name: string, base64: string): Promise<string> => {
  const address = addressOf(name);
  await makeDirectoryAsync(FOLDER, { intermediates: true });
  await writeAsStringAsync(address, base64, { encoding: EncodingType.Base64 });
  return address;
};

export const deleteDocument = (name: string): Promise<void> =>
  deleteAsync(addressOf(name), { idempotent: true });

/** Call at start-up. Deletes what was shared, or was open when the system ended the application. */
export const deleteOldDocuments = (): Promise<void> => deleteAsync(FOLDER, { idempotent: true });
