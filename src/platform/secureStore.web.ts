// The secure store of the browser phone: local storage, encrypted under a key that never leaves the browser.
import { fromBase64, toBase64 } from './browserPhone/base64';
import { getKeyStorage } from './browserPhone/keys';
import { createQueue } from './queue';

/** Accessibility classes; in the browser every entry is device-only. */
type Options = { keychainAccessible?: number };

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 1;
export const WHEN_PASSCODE_SET_THIS_DEVICE_ONLY = 2;

const PREFIX = 'secure:';
const KEY_NAME = 'secure-store';
const ALGORITHM = 'AES-GCM';
const INITIAL_VECTOR_LENGTH = 12;

const readOrMakeKey = async () => {
  const storedKey = await getKeyStorage().read(KEY_NAME);
  if (storedKey instanceof CryptoKey) return storedKey;
  const key = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await getKeyStorage().write(KEY_NAME, key);
  return key;
};

let storeKey: Promise<CryptoKey> | undefined;

const getStoreKey = () => {
  storeKey ??= readOrMakeKey();
  return storeKey;
};

/** Binds an entry to its name, so that one can't stand in for another. */
const cipher = (name: string, iv: Uint8Array<ArrayBuffer>) => ({
  name: ALGORITHM,
  iv,
  additionalData: new TextEncoder().encode(name),
});

const encrypt = async (name: string, value: string) => {
  const iv = crypto.getRandomValues(new Uint8Array(INITIAL_VECTOR_LENGTH));
  const text = new TextEncoder().encode(value);
  const encrypted = new Uint8Array(await crypto.subtle.encrypt(cipher(name, iv), await getStoreKey(), text));
  return `${toBase64(iv)}.${toBase64(encrypted)}`;
};

const decrypt = async (name: string, stored: string) => {
  const [iv = '', encrypted = ''] = stored.split('.');
  const text = await crypto.subtle.decrypt(
    cipher(name, fromBase64(iv)),
    await getStoreKey(),
    fromBase64(encrypted),
  );
  return new TextDecoder().decode(text);
};

const enqueue = createQueue();

export const setItemAsync = (name: string, value: string, _options?: Options): Promise<void> =>
  enqueue(async () => localStorage.setItem(PREFIX + name, await encrypt(name, value)));

/** Null when there is no such entry, or it can't be decrypted. */
export const getItemAsync = (name: string, _options?: Options): Promise<string | null> =>
  enqueue(async () => {
    const stored = localStorage.getItem(PREFIX + name);
    return stored === null ? null : decrypt(name, stored).catch(() => null);
  });

export const deleteItemAsync = (name: string, _options?: Options): Promise<void> =>
  enqueue(async () => localStorage.removeItem(PREFIX + name));
