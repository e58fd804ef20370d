// The bank leaves an amount null or empty where it has none.
import type { Amount } from '@/core/money/amount';
import { compareAmounts, isDecimal, parseAmount, roundAmount } from '@/core/money/decimal';

type Optional = Amount | null | undefined;

const signOf = (amount: Optional) => (isDecimal(amount?.value) ? compareAmounts(amount.value, 0) : 0);

export const isPositive = (amount: Optional): amount is Amount => signOf(amount) > 0;

export const isNonZero = (amount: Optional): amount is Amount => signOf(amount) !== 0;

/** A typed or received amount in whole units, halves upwards. Empty for what isn't a number. */
export const toWholeAmount = (text: string | null | undefined) => {
  const amount = parseAmount(text ?? '', { maxDecimals: 20 });
  return amount === undefined ? '' : roundAmount(amount, 0);
};
