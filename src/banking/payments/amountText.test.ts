import { expect, test } from 'vitest';
import { calculateFontSizeForLargeBubble, showTypedAmount } from './amountText';

test.each([
  ['1234567', '1 234 567'],
  ['12.5', '12,5'],
  ['12,', '12,'],
  ['1 234,5', '1 234,5'],
  ['12345678901', '12 345 678 90'],
  ['12,345', '12,34'],
  ['12abc', '12'],
  ['1e3', '1'],
  ['-5', ''],
  ['0', '0'],
  [',', ''],
  ['abc', ''],
  ['', ''],
])('while typing, %s is displayed as %s', (typed, shown) => {
  expect(showTypedAmount(typed).replaceAll('\u00a0', ' ')).toBe(shown);
});

test.each([
  ['0,00', 48],
  ['123,45', 48],
  ['1 234,50', 40],
  ['12 345 678,90', 29],
])('%s has a font size of %i points', (text, size) => {
  expect(calculateFontSizeForLargeBubble(text)).toBe(size);
});
