// What the wrapper of the native text does to every text on its way to the screen.
import { isIban } from '@/core/validation/iban';

const JOINER = '\u2060';
const NO_BREAK_SPACE = '\u00a0';

/** A line may end after the hyphen of a long compound, but not within "e-invoice" or "Smart-ID". */
const keepWordsWhole = (text: string) =>
  text.replace(/(\p{L}+)-(?=(\p{L}+))/gu, (part: string, before: string, after: string) =>
    before.length > 3 && after.length > 3 ? part : part + JOINER,
  );

/** A payment's reference number can look like an account number, and stays whole. */
const isAccountNumber = (word: string) => !word.startsWith('RF') && isIban(word);

/** Only in groups can somebody compare an account number with another, such as that on an invoice. */
const groupAccountNumbers = (text: string) =>
  text.replace(/(?<![\w/=-])[A-Z]{2}\d{2}[A-Z\d]{11,30}(?!\w)/g, (word) =>
    isAccountNumber(word) ? word.replace(/.{4}(?=.)/g, `$&${NO_BREAK_SPACE}`) : word,
  );

export const toShownText = (text: string) => groupAccountNumbers(keepWordsWhole(text));
