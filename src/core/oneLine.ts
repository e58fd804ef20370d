/**
 * A text that others have written, for one line among the bank's own. Its line breaks would make lines that nobody tells
 * from those, and its invisible marks turn what stands around it.
 */
export const toOneLine = (text: string) =>
  text.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').replace(/\p{Cf}/gu, '');

/** A copied number or code without what it brings along: spaces, and invisible marks. */
export const withoutBlanks = (text: string) => text.replace(/[\s\p{Cf}]/gu, '');
