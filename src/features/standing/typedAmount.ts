import { formatAmountForUser } from '@/core/money/amount';
import { parseAmount, roundAmount } from '@/core/money/decimal';

/** "1 234,5" becomes "1234.50". Anything invalid becomes "". */
export const toSentAmount = (text: string) => {
  const amount = parseAmount(text);
  return amount ? roundAmount(amount) : '';
};

/** For a field that loses the focus. What isn't a number stays as typed: emptying it would hide the mistake. */
export const tidyAmount = (text: string) =>
  formatAmountForUser(parseAmount(text, { maxDecimals: text.length })) || text;

export const isMistyped = (text: string) => text.trim() !== '' && toSentAmount(text) === '';
