// Secrets, encrypted with the Android Keystore.
import * as phoneStore from 'expo-secure-store';
import { createQueue } from './queue';

export { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, WHEN_PASSCODE_SET_THIS_DEVICE_ONLY } from 'expo-secure-store';

type Options = Pick<phoneStore.SecureStoreOptions, 'keychainAccessible'>;

/** Queued: a delete must not overtake a slower write. */
const enqueue = createQueue();

export const setItemAsync = (name: string, value: string, options?: Options): Promise<void> =>
  enqueue(() => phoneStore.setItemAsync(name, value, options));

/** Null when there is no such entry. */
export const getItemAsync = (name: string, options?: Options): Promise<string | null> =>
  enqueue(() => phoneStore.getItemAsync(name, options));

export const deleteItemAsync = (name: string, options?: Options): Promise<void> =>
  enqueue(() => phoneStore.deleteItemAsync(name, options));
