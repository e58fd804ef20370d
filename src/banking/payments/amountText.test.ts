/*
 * Checks that amounts past six characters shrink by 4 points each, down to 29.
 */
import { expect, test } from 'vitest';
import { calculateFontSizeForLargeBubble } from './amountText';

test.each([
  ['0,00', 48],
  ['123,45', 48],
  ['1 234,50', 40],
  ['12 345 678,90', 29],
])('%s has a font size of %i points', (text, size) => {
  expect(calculateFontSizeForLargeBubble(text)).toBe(size);
});
