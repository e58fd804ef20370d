/**
 * Puts a text that a stranger has written on one line. Its line breaks could imitate the bank's own lines,
 * and its invisible marks could reverse the text around it.
 */
export const toOneLine = (text: string) =>
  text.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').replace(/\p{Cf}/gu, '');

/** A copied number or code without what it brings along: spaces, and invisible marks. */
export const withoutBlanks = (text: string) => text.replace(/[\s\p{Cf}]/gu, '');
