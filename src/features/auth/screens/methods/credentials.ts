// A personal code, or a username that the bank has given.

export const isValidUsername = (username: string) => {
  const { length } = username.replace(/\s/g, '');
  return length >= 6 && length <= 16;
};

/** What Mobile-ID has accepted once is not judged again. */
export const isValidOrStoredUsername = (username: string, stored: string) =>
  isValidUsername(username) || (username === stored && username.trim() !== '');
