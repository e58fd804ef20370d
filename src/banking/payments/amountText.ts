// How an amount reads in the large bubble, while it is typed and afterwards.
import { formatAmountForModel, formatNumber } from '@/core/money/amount';

const LARGEST_SIZE = 48;
const SMALLEST_SIZE = 29;
/** So many characters fit at the largest size. */
const ROOMY_LENGTH = 6;

/** The font size, in points, at which a text fits into the large bubble. */
export const calculateFontSizeForLargeBubble = (text: string) =>
  Math.max(LARGEST_SIZE - Math.max(text.length - ROOMY_LENGTH, 0) * 4, SMALLEST_SIZE);

export const LONGEST_AMOUNT = 13;

/** Groups the digits of an amount that isn't finished yet: 1234.5 reads 1 234,5. Empty for what is no number. */
export const showTypedAmount = (text: string) =>
  formatNumber(formatAmountForModel(text)).slice(0, LONGEST_AMOUNT);
