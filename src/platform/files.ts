// Files on their way to the share sheet. They lie where the system clears up by itself.
import { cacheDirectory, deleteAsync, EncodingType, writeAsStringAsync } from 'expo-file-system/legacy';

const addressOf = (name: string) => `${cacheDirectory}${encodeURIComponent(name.replaceAll('/', '_'))}`;

/** Writes the bytes that the base64 text stands for; gives the file's address. */
export const writeDocument = async (name: string, base64: string): Promise<string> => {
  const address = addressOf(name);
  await writeAsStringAsync(address, base64, { encoding: EncodingType.Base64 });
  return address;
};

export const deleteDocument = (name: string): Promise<void> => deleteAsync(addressOf(name));
