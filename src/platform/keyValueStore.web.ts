// The key-value store of the browser phone: this origin's storage, under a prefix.
const PREFIX = 'store:';

/** A tapped message is kept for its own browser tab: in another one, somebody else may be signed in. */
const ownKey = /^(push|biometric_push_notification)$/;

const storageOf = (key: string) => (ownKey.test(key) ? sessionStorage : localStorage);

export const getItem = async (key: string) => storageOf(key).getItem(PREFIX + key);

export const setItem = async (key: string, value: string) => storageOf(key).setItem(PREFIX + key, value);

export const removeItem = async (key: string) => storageOf(key).removeItem(PREFIX + key);

export const getAllKeys = async () =>
  [localStorage, sessionStorage]
    .flatMap((storage) => Object.keys(storage))
    .filter((name) => name.startsWith(PREFIX))
    .map((name) => name.slice(PREFIX.length));

export const multiRemove = async (keys: string[]) => {
  for (const key of keys) storageOf(key).removeItem(PREFIX + key);
};
