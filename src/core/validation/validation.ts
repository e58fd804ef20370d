const localPart = /(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")/.source;
const domain = /(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})/.source;
const emailAddress = new RegExp(`^${localPart}@${domain}$`);

export const validateEmail = (text: string) => text.match(emailAddress);

/** An empty string is valid, for optional fields. */
export const validatePhoneNumber = (text: string) => text.match(/^(?:\+?\d+)?$/);

/** Signs, symbols and emoji that the bank's systems can't store. */
const SPECIAL_CHARACTERS =
  /[\u2011-\u26ff\u2700-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/gu;

export const removeSpecialCharacters = (text: string) => text.replace(SPECIAL_CHARACTERS, '');

export const stringContainsSpecialCharacters = (text: string) => removeSpecialCharacters(text) !== text;
