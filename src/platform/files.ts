// Files of the application's own document folder, on their way to the share sheet.
import {
  deleteAsync,
  documentDirectory,
  EncodingType,
  getInfoAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy';

const addressOf = (name: string) => `${documentDirectory}${encodeURIComponent(name.replaceAll('/', '_'))}`;

/** Writes the bytes that the base64 text stands for; gives the file's address. */
export const writeDocument = async (name: string, base64: string): Promise<string> => {
  const address = addressOf(name);
  await writeAsStringAsync(address, base64, { encoding: EncodingType.Base64 });
  return address;
};

export const documentExists = async (name: string) => (await getInfoAsync(addressOf(name))).exists;

export const deleteDocument = (name: string): Promise<void> => deleteAsync(addressOf(name));
