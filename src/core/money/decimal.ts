// Exact arithmetic on amounts, which are passed in the bank's format: decimal strings such as "-1234.50".
import Big from 'big.js';

/** A string in the bank's format, or a number. Typed text goes through `parseAmount` first. */
export type Decimal = string | number;

const DECIMAL = /^-?(\d+\.?\d*|\.\d+)$/;

/** Whether the functions below accept the value. They throw on anything else. */
export const isDecimal = (value: Decimal | null | undefined): value is Decimal =>
  typeof value === 'number' ? Number.isFinite(value) : DECIMAL.test(value ?? '');

/** Rounds half away from zero and pads to `decimals`: "1.005" becomes "1.01", 5 becomes "5.00". */
export const roundAmount = (value: Decimal, decimals = 2) =>
  Big(value).round(decimals, Big.roundHalfUp).toFixed(decimals);

interface ParseOptions {
  /** More decimals than this make the text invalid: nothing is rounded silently. */
  maxDecimals?: number;
  allowNegative?: boolean;
}

/**
 * Parses typed text with a decimal comma or point and any spaces: "1 234,5" becomes "1234.5". Returns
 * `undefined` for anything else ("", ".", "12abc", "1e3", "1,2,3").
 */
export const parseAmount = (text: string, { maxDecimals = 2, allowNegative = false }: ParseOptions = {}) => {
  const plain = text.replace(/\s/g, '').replace(',', '.');
  if (!DECIMAL.test(plain) || (plain.startsWith('-') && !allowNegative)) return undefined;
  const amount = Big(plain);
  return amount.round(maxDecimals).eq(amount) ? amount.toFixed() : undefined;
};

export const addAmounts = (...values: Decimal[]) =>
  values.reduce((sum: Big, value) => sum.plus(value), Big(0)).toFixed();

export const subtractAmounts = (from: Decimal, value: Decimal) => Big(from).minus(value).toFixed();

export const multiplyAmount = (value: Decimal, factor: Decimal) => Big(value).times(factor).toFixed();

/** To twenty decimals. Throws on a divisor of zero. */
export const divideAmount = (value: Decimal, divisor: Decimal) => Big(value).div(divisor).toFixed();

export const absoluteAmount = (value: Decimal) => Big(value).abs().toFixed();

/** -1, 0 or 1, like a sort comparator. */
export const compareAmounts = (a: Decimal, b: Decimal) => Big(a).cmp(b);
