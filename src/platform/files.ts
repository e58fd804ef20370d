// Files of the application's own document folder, on their way to the share sheet.
import { File, Paths } from 'expo-file-system';

const documentNamed = (name: string) => new File(Paths.document, name);

/** Writes the bytes that the base64 text stands for; gives the file's address. */
export const writeDocument = async (name: string, base64: string): Promise<string> => {
  const file = documentNamed(name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file.uri;
};

export const documentExists = async (name: string) => documentNamed(name).exists;

export const deleteDocument = async (name: string): Promise<void> => documentNamed(name).delete();
