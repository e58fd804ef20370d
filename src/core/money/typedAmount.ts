// Amounts as people type them: what a field shows meanwhile, and what is sent. `parseAmount` reads them.

import { formatDecimal, groupThousands } from './amount';
import { parseAmount, roundAmount } from './decimal';

/** "1 234,5" becomes "1234.50". A text that isn't an amount becomes "". */
export const toSentAmount = (text: string) => {
  const amount = parseAmount(text);
  return amount === undefined ? '' : roundAmount(amount);
};

/** For a field that takes no cents: "1 234" becomes "1234", and anything else "". */
export const toWholeAmount = (text: string) => parseAmount(text, { maxDecimals: 0 }) ?? '';

/** For a field that isn't being typed in. What isn't an amount stays: emptying it would hide the mistake. */
export const tidyAmount = (text: string, { hasNoCents = false } = {}) => {
  const amount = parseAmount(text);
  return formatDecimal(amount, hasNoCents && !amount?.includes('.') ? 0 : 2) || text;
};

/** Groups the digits of an amount that is being typed: "1234,5" reads "1 234,5". Anything else stays. */
export const groupTyped = (text: string) => {
  const [, whole, fraction = ''] = /^(\d+)([.,]\d*)?$/.exec(text.replace(/\s/g, '')) ?? [];
  return whole === undefined ? text : groupThousands(whole) + fraction;
};

/** Without the field's own currency, which a pasted amount may bring along. Any other stays, as a mistake. */
export const withoutCurrency = (text: string, currency: string) => {
  const own = currency === 'EUR' ? 'EUR|€' : currency;
  return text.replace(new RegExp(`^\\s*(?:${own})\\s*|\\s*(?:${own})\\s*$`), '');
};
