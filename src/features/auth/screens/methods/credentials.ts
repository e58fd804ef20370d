// A personal code, or a username issued by the bank.

import { withoutBlanks } from '@/core/oneLine';

export const isValidUsername = (username: string) => {
  const { length } = withoutBlanks(username);
  return length >= 6 && length <= 16;
};

/** A username that Mobile-ID has accepted before isn't validated again. */
export const isValidOrStoredUsername = (username: string, stored: string) =>
  isValidUsername(username) || (username === stored && username.trim() !== '');
