// Exact arithmetic on amounts, which are passed in the bank's format: decimal strings such as "-1234.50".
// The demonstration bank's pages read amounts with it, too: Node.js knows no "@/", so only packages are imported here.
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

/** Thousands set apart by a point, a comma or an apostrophe, and perhaps a decimal part. */
const GROUPED = /^(-?[1-9]\d{0,2}(?:([.,'’])\d{3})(?:\2\d{3})*)((?!\2)[.,]\d*)?$/;

/** "1.234" and "1,234" are a thousand to some people and a fraction to others. */
const AMBIGUOUS = /^-?[1-9]\d{0,2}[.,]\d{3}$/;

/**
 * Reads a typed or pasted amount: "1 234,5", "1.234,50" and "1'234.5" become "1234.5". Returns `undefined`
 * for a text without one sure meaning ("1.234", "12abc", "1e3"): its field has to show an error.
 */
export const parseAmount = (text: string, { maxDecimals = 2, allowNegative = false }: ParseOptions = {}) => {
  const compact = text
    .replace(/[\s\p{Cf}]/gu, '')
    .replace(/^\+/, '')
    .replace(/^−/, '-');
  const [, whole, , fraction = ''] = GROUPED.exec(compact) ?? [];
  const plain = (whole === undefined ? compact : whole.replace(/[.,'’]/g, '') + fraction).replace(',', '.');
  if (AMBIGUOUS.test(compact) || !DECIMAL.test(plain)) return undefined;
  if (plain.startsWith('-') && !allowNegative) return undefined;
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
