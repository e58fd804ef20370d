// Formats the amount in the large bubble.

import { formatNumber, leadingAmount } from '@/core/money/amount';
import { fw } from '@/ui/theme/sizing';

const LARGEST_SIZE = 48;
const SMALLEST_SIZE = 29;
/** The number of characters that fit at the largest size. */
const ROOMY_LENGTH = 6;

/** The font size, in points, at which a text fits into the large bubble. */
export const calculateFontSizeForLargeBubble = (text: string) => {
  const size = Math.max(LARGEST_SIZE - Math.max(text.length - ROOMY_LENGTH, 0) * 4, SMALLEST_SIZE);
  // The bubble shrinks with the screen's width.
  return Math.min(size, Math.round(fw(size)));
};

export const LONGEST_AMOUNT = 13;

/**
 * Groups the digits of an unfinished amount: 1234.5 reads 1 234,5. What can't be part of an amount is dropped, so
 * the field never shows something other than what is sent.
 */
export const showTypedAmount = (text: string) => {
  const amount = leadingAmount(text);
  return amount.startsWith('.') ? '' : formatNumber(amount).slice(0, LONGEST_AMOUNT);
};
