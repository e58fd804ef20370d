import { type Amount, formatAmountForUser, formatNumberToSpecifiedDecimal } from '@/core/money/amount';
import type { Rate } from '@/features/lending/loans/loanRecords';

/** Zero is a rate. Only a missing one is empty. */
export const formatRate = (rate: Rate | undefined, decimals: number) => {
  const text = formatNumberToSpecifiedDecimal(rate, decimals);
  return text && `${text}%`;
};

const cleanUpAmount = (text: string) => text.replace(/,00$/, '');

export const formatLimit = ({ value, currency }: Amount) =>
  `${cleanUpAmount(formatAmountForUser(value))} ${currency}`;

/** A number without a country code is Estonian. An internal extension can't be called from outside. */
export const managerPhone = (number: string) => {
  if (number.length <= 5) return '';
  return /^\s*(\+|00)|\+372/.test(number) ? number : `+372${number}`;
};
