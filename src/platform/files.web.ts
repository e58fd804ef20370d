import { fromBase64 } from './browserPhone/base64';

const documents = new Map<string, string>();

export const writeDocument = async (name: string, base64: string): Promise<string> => {
  await deleteDocument(name);
  const address = URL.createObjectURL(new File([fromBase64(base64)], name));
  documents.set(name, address);
  return `${address}#${encodeURIComponent(name)}`;
};

export const deleteDocument = async (name: string): Promise<void> => {
  URL.revokeObjectURL(documents.get(name) ?? '');
  documents.delete(name);
};

/** Nothing is left to delete: a page's documents go when it is closed. */
export const deleteOldDocuments = async (): Promise<void> => undefined;
