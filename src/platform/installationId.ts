// An id of our own for a phone that tells none: made once, then kept.
import { randomUUID } from './cryptography';
import { getItemAsync, setItemAsync } from './secureStore';

const ENTRY = 'INSTALLATION_ID';

const readOrMake = async () => {
  const newId = randomUUID();
  try {
    const storedId = await getItemAsync(ENTRY);
    if (storedId) return storedId;
    await setItemAsync(ENTRY, newId);
  } catch {
    // The application must start all the same; the id then lasts as long as the process.
  }
  return newId;
};

let installationId: Promise<string> | undefined;

export const getInstallationId = () => {
  installationId ??= readOrMake();
  return installationId;
};
