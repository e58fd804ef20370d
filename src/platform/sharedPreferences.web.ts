/**
 * Keeps preferences in the browser's `localStorage` under prefixed keys: `language` is stored as
 * `preference:language`, and a key that isn't there reads as null.
 */
const PREFIX = 'preference:';

export const setSharedPreference = async (key: string, value: string) =>
  localStorage.setItem(PREFIX + key, value);

export const getSharedPreference = async (key: string) => localStorage.getItem(PREFIX + key);
