import { parseAmount, roundAmount } from '@/core/money/decimal';

/** A typed or received amount in whole units, halves upwards. Empty for what isn't a number. */
export const toWholeAmount = (text: string | null | undefined) => {
  const amount = parseAmount(text ?? '', { maxDecimals: 20 });
  return amount === undefined ? '' : roundAmount(amount, 0);
};
