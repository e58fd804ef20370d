// Amounts and numbers in display format (1 234,50) and in the bank's format (1234.50).

import { translate } from '@/core/translator';
import { is_numeric, leadingNumber, type NumberLike } from './basics';
import { compareAmounts, isDecimal, parseAmount, roundAmount } from './decimal';

export type InputAmount = { value: string; currency: string };
export type Amount = InputAmount;

const noBreakSpace = '\u00a0';
const spaces = /[ \u00a0]/g;

const groupThousands = (integer: string) => {
  const firstDigit = integer.startsWith('-') ? 1 : 0;
  let end = integer.length - 3;
  if (end <= firstDigit) return integer;
  let grouped = integer.slice(end);
  for (; end - 3 > firstDigit; end -= 3) grouped = integer.slice(end - 3, end) + noBreakSpace + grouped;
  return integer.slice(0, end) + noBreakSpace + grouped;
};

/** Formats a plain decimal with a decimal comma and, optionally, thousands separators. */
const write = (decimal: string, group: boolean) => {
  const point = decimal.indexOf('.');
  const integer = point < 0 ? decimal : decimal.slice(0, point);
  const fraction = point < 0 ? '' : `,${decimal.slice(point + 1)}`;
  return (group ? groupThousands(integer) : integer) + fraction;
};

/** Groups the digits of a number. Returns '' for a missing value, zero or a non-number. */
export const formatNumber = (value: NumberLike) => {
  if (!value) return '';
  const plain = String(value).replace(spaces, '');
  return is_numeric(plain) ? write(plain, true) : '';
};

/**
 * The display format of an amount: 1 234,50 EUR. Takes a number, a decimal string or an amount record. Returns
 * '' for a missing value, the number zero or a non-number; the string "0" becomes 0,00.
 */
export const formatAmountForUser = (
  value: NumberLike | Amount,
  currency?: string | null,
  group = true,
  decimals = 2,
): string => {
  if (!value) return '';
  if (typeof value === 'object') return formatAmountForUser(value.value, value.currency, group, decimals);
  const number = leadingNumber(value);
  if (number === undefined) return '';
  const text = write(roundAmount(number, decimals), group);
  return currency ? `${text} ${currency}` : text;
};

/** Rounds a number or typed text (1 234,5) and formats it with a decimal comma. Zero is formatted too. */
export const formatNumberToSpecifiedDecimal = (value: NumberLike, decimals: number, group = false) => {
  if (value === null || value === undefined) return '';
  const number = leadingNumber(formatAmountForModel(String(value)));
  return number ? write(roundAmount(number, decimals), group) : '';
};

/** Converts a typed amount to the bank's format. It doesn't validate: `parseAmount` does. */
export const formatAmountForModel = (text: string) => text.replace(spaces, '').replace(',', '.');

/** Filters typed text down to its leading amount, in the bank's format: "1 2,345x" gives "12.34". */
export const leadingAmount = (typed: string) =>
  /^\d*(\.\d{0,2})?/.exec(formatAmountForModel(typed))?.[0] ?? '';

/** A typed or received amount in whole units, halves upwards. Empty for what isn't a number. */
export const toWholeAmount = (text: string | null | undefined, { maxDecimals = 20 } = {}) => {
  const amount = parseAmount(text ?? '', { maxDecimals });
  return amount === undefined ? '' : roundAmount(amount, 0);
};

export const formatOptionValue = (value: NumberLike, currency?: string) => {
  const text = formatNumberToSpecifiedDecimal(value, 3, true);
  return text && currency ? `${text} ${currency}/${translate('optionsOverview.amount')}` : text;
};

export const amountObjectToString = ({ value, currency }: Amount) =>
  `${formatAmountForUser(value)} ${currency}`;

/** Whether a text is a whole number in its shortest form: 12, but neither 012 nor 12.0. */
export const isInteger = (text: string) => /^(0|-?[1-9]\d*)$/.test(text);

/** Whether typed text is a valid amount above zero. */
export const isPositiveAmount = (text: string) => compareAmounts(parseAmount(text) ?? 0, 0) > 0;

type OptionalAmount = Amount | null | undefined;

/** The value to compute with. The bank leaves an amount null or empty where it has none: that counts as zero. */
export const decimalOf = (amount: OptionalAmount) => (isDecimal(amount?.value) ? amount.value : '0');

export const isPositive = (amount: OptionalAmount): amount is Amount =>
  compareAmounts(decimalOf(amount), 0) > 0;

export const isNonZero = (amount: OptionalAmount): amount is Amount =>
  compareAmounts(decimalOf(amount), 0) !== 0;

/** For graphics, such as a ring's share; zero for a non-number. Never for an amount that is checked or sent. */
export const parseWithDefault = (text: string) => Number(leadingNumber(text) ?? 0);

export const percentageFromFull = (full: string | number, part: string | number) =>
  (Number(part) * 100) / Number(full);
