// A fallback device id: generated once, then stored.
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
    // The application must still start; the id then lasts as long as the process.
  }
  return newId;
};

let installationId: Promise<string> | undefined;

export const getInstallationId = () => {
  installationId ??= readOrMake();
  return installationId;
};
