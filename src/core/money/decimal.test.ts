/*
 * Checks which typed texts `parseAmount` accepts as amounts, which it refuses, and that the
 * arithmetic on the resulting strings is exact.
 */
import { expect, test } from 'vitest';
import { addAmounts, compareAmounts, parseAmount, subtractAmounts } from './decimal';

// Invisible direction marks and all kinds of white space are dropped first. A separator that
// repeats, as in 12.345.678, can only group thousands, and 0,500 can only be a fraction, since no
// group starts with a zero.
test.each([
  ['1 234,5', '1234.5'],
  ['1\u00a0000.05', '1000.05'],
  ['\u200e1500,00\u200e', '1500'],
  ['1\u202f234,56', '1234.56'],
  [' 12 ', '12'],
  [',5', '0.5'],
  ['12,', '12'],
  ['007', '7'],
  ['0,500', '0.5'],
  ['+2\u00a0088,17', '2088.17'],
  ['1.234,56', '1234.56'],
  ['1,234.56', '1234.56'],
  ['12.345.678', '12345678'],
  ['1.234.567,8', '1234567.8'],
  ["1'234.50", '1234.5'],
  ['1’234', '1234'],
])('typed "%s" is read as %s', (typed, amount) => expect(parseAmount(typed)).toBe(amount));

// 1.005 is refused as ambiguous, like 1.234, whereas 1234,567 can't be grouped and fails for
// having three decimals.
test.each([
  '',
  ' ',
  '.',
  // A thousand, or a fraction.
  '1.234',
  '1,500',
  '1,2,3',
  '1.23.456',
  '1.234,567.8',
  '1234,567',
  "12'34",
  '-5',
  '−5',
  '1.005',
  '12abc',
  '100 USD',
  '1e3',
  '0x10',
  '١٢',
  'NaN',
  'Infinity',
])('typed "%s" is rejected', (typed) => expect(parseAmount(typed)).toBeUndefined());

test('a sign and extra decimals are accepted only when enabled', () => {
  expect(parseAmount('−1,0005', { allowNegative: true, maxDecimals: 4 })).toBe('-1.0005');
  expect(parseAmount('250,50', { maxDecimals: 0 })).toBeUndefined();
  // The limit concerns the value, not the digits typed: rounding 250,00 to no decimals changes
  // nothing, but 250,50 would lose its cents.
  expect(parseAmount('250,00', { maxDecimals: 0 })).toBe('250');
});

test('arithmetic is exact where floats are not', () => {
  expect(addAmounts('0.10', '0.20')).toBe('0.3');
  expect(subtractAmounts('1.00', '0.90')).toBe('0.1');
  expect(compareAmounts('9007199254740993', '9007199254740992')).toBe(1);
});
