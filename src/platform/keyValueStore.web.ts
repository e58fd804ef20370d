// The key-value store of the browser phone: this origin's local storage, under a prefix.
const PREFIX = 'store:';

export const getItem = async (key: string) => localStorage.getItem(PREFIX + key);

export const setItem = async (key: string, value: string) => localStorage.setItem(PREFIX + key, value);

export const removeItem = async (key: string) => localStorage.removeItem(PREFIX + key);

export const getAllKeys = async () =>
  Object.keys(localStorage)
    .filter((name) => name.startsWith(PREFIX))
    .map((name) => name.slice(PREFIX.length));

export const multiRemove = async (keys: string[]) => {
  for (const key of keys) localStorage.removeItem(PREFIX + key);
};
