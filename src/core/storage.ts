// Persistent key-value storage. Write errors are logged, not thrown: the value lasts as long as the process.

import * as keyValueStore from '@/platform/keyValueStore';
import { getAllKeys, multiRemove } from '@/platform/keyValueStore';
import * as secureStore from '@/platform/secureStore';
import { diagnose } from './reporting/diagnostics';
import { wait } from './wait';

export const LONG_SESSION_KEY = 'LONG_SESSION_TOKEN';
export const LONG_SESSION_ENABLED = 'LONG_SESSION_ENABLED';
export const INSTALLED_NATIVE_VERSION_KEY = 'INSTALLED_NATIVE_VERSION_KEY';
export const LAST_KNOWN_EXPO_VERSION = 'LAST_KNOWN_EXPO_VERSION';
export const EXPO_FEATURE_SHOW_FOR_VERSION = 'EXPO_FEATURE_SHOW_FOR_VERSION';

export const CLIENT_PUSH_NOTIFICATION_SETTINGS = 'CLIENT_PUSH_NOTIFICATION_SETTINGS';
export const CERTIFICATES_VALID = 'CERTIFICATES_VALID';
export const RESET_CERTS_VALIDITY = 'RESET_CERTS_VALIDITY';
export const THEME = 'THEME';
export const AUTOMATIC_THEME_SELECTED = 'AUTOMATIC_THEME_SELECTED';

export const PUSH_NOTIFICATION_CONFIG = 'push';
export const BIOMETRIC_PUSH_NOTIFICATION = 'biometric_push_notification';
export const SHOULD_DELETE_BIO = 'should_delete_bio_on_login';

/** The entry is readable only on this device and only while it has a passcode. */
export const SECURE_STORE_OPTIONS_SET = {
  keychainAccessible: secureStore.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY,
};
/** The entry is readable only on this device, once it has been unlocked after its start. */
export const SECURE_STORE_OPTIONS_GET = {
  keychainAccessible: secureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

const readDelayInMilliseconds = 200;

type Store = Pick<typeof keyValueStore, 'getItem' | 'setItem' | 'removeItem'>;

// Uses the weaker option, so that devices without a passcode can store these too.
const secrets: Store = {
  getItem: (key) => secureStore.getItemAsync(key, SECURE_STORE_OPTIONS_GET),
  setItem: (key, value) => secureStore.setItemAsync(key, value, SECURE_STORE_OPTIONS_GET),
  removeItem: (key) => secureStore.deleteItemAsync(key, SECURE_STORE_OPTIONS_GET),
};

const storeOf = (key: string): Store =>
  key === 'accessToken' || key === 'codeVerifier' ? secrets : keyValueStore;

/**
 * What a full storage has refused to write or, if null, to remove. It must not get lost: parts of the
 * application hand each other records here, such as a payment that waits for the user.
 */
const unsaved = new Map<string, string | null>();

const read = async (key: string) => {
  const stored = await storeOf(key).getItem(key);
  const latest = unsaved.get(key);
  return latest === undefined ? stored : latest;
};

const write = async (key: string, text: string | null) => {
  const store = storeOf(key);
  try {
    await (text === null ? store.removeItem(key) : store.setItem(key, text));
    unsaved.delete(key);
  } catch (error) {
    // Not a secret: it is kept only where it is encrypted.
    if (store === keyValueStore) unsaved.set(key, text);
    diagnose(`Failed to ${text === null ? 'remove key from' : 'save value to'} local storage, `, error);
  }
};

/** The raw stored string, after a short delay. Null when it is missing or unreadable. */
export const getItemData = async (key: string | null | undefined): Promise<string | null> => {
  if (typeof key !== 'string') return null;
  await wait(readDelayInMilliseconds);
  try {
    return await read(key);
  } catch {
    return null;
  }
};

const parse = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** The parsed value, or the raw string if it isn't JSON. Rejects on a storage error. */
export const getParsedItem = async <Value = unknown>(key: string): Promise<Value | null> => {
  const text = await read(key);
  return text === null ? null : parse(text);
};

/** Stores a string as is and anything else as JSON. */
export const setItemData = async (key: string | null | undefined, value: unknown): Promise<void> => {
  if (typeof key === 'string') await write(key, typeof value === 'string' ? value : JSON.stringify(value));
};

export const removeItemData = (key: string): Promise<void> => write(key, null);

/** Removes all that match, but for secrets. Rejects on a storage error. */
export const removeItems = async (isMatch: (key: string) => boolean) => {
  for (const key of [...unsaved.keys()].filter(isMatch)) unsaved.delete(key);
  await multiRemove((await getAllKeys()).filter(isMatch));
};
