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
