// Amounts and rates as people read them.

import { compareAmounts, type Decimal, isDecimal, parseAmount, roundAmount } from './decimal';

export type InputAmount = { value: string; currency: string };
export type Amount = InputAmount;

const noBreakSpace = '\u00a0';

export const groupThousands = (integer: string) => {
  const firstDigit = integer.startsWith('-') ? 1 : 0;
  let end = integer.length - 3;
  if (end <= firstDigit) return integer;
  let grouped = integer.slice(end);
  for (; end - 3 > firstDigit; end -= 3) grouped = integer.slice(end - 3, end) + noBreakSpace + grouped;
  return integer.slice(0, end) + noBreakSpace + grouped;
};

/** An amount without its currency, or a count: "1 234,50". Empty for a missing value. */
export const formatDecimal = (value: Decimal | null | undefined, decimals = 2) => {
  if (!isDecimal(value)) return '';
  const [whole = '', fraction] = roundAmount(value, decimals).split('.');
  return groupThousands(whole) + (fraction ? `,${fraction}` : '');
};

type ShownAmount = { value?: Decimal | null; currency?: string | null };

/** How every amount reads: "1 234,50 EUR". Empty for a missing value. */
export const formatMoney = (amount: ShownAmount | null | undefined) => {
  const text = formatDecimal(amount?.value);
  return text && amount?.currency ? text + noBreakSpace + amount.currency : text;
};

/** For the texts that have their own {{amount}} and {{currency}}. */
export const moneyValues = (amount: ShownAmount | null | undefined) => ({
  amount: formatDecimal(amount?.value),
  currency: amount?.currency ?? '',
});

/** For the texts "between {{min}} and {{max}}". */
export const rangeValues = (min: Decimal | undefined, max: Decimal | undefined, currency: string) => ({
  min: formatDecimal(min),
  max: formatMoney({ value: max, currency }),
});

/** How every rate reads: "2,40%". A third decimal shows where the rate has one. */
export const formatRate = (rate: Decimal | null | undefined) => {
  const text = formatDecimal(rate, 3);
  return text && `${text.replace(/0$/, '')}%`;
};

/** Whether typed text is a valid amount above zero. */
export const isPositiveAmount = (text: string) => compareAmounts(parseAmount(text) ?? 0, 0) > 0;

type OptionalAmount = Amount | null | undefined;

/** The value to compute with. Where the bank has no amount, it is null or empty, and counts as zero. */
export const decimalOf = (amount: OptionalAmount) => (isDecimal(amount?.value) ? amount.value : '0');

export const isPositive = (amount: OptionalAmount): amount is Amount =>
  compareAmounts(decimalOf(amount), 0) > 0;

export const isNonZero = (amount: OptionalAmount): amount is Amount =>
  compareAmounts(decimalOf(amount), 0) !== 0;

export const percentageFromFull = (full: string | number, part: string | number) =>
  (Number(part) * 100) / Number(full);
