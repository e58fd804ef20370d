import { expect, test } from 'vitest';
import { addAmounts, compareAmounts, parseAmount, subtractAmounts } from './decimal';

test.each([
  ['1 234,5', '1234.5'],
  ['1\u00a0000.05', '1000.05'],
  [',5', '0.5'],
  ['12,', '12'],
  ['007', '7'],
  ['1,500', '1.5'],
])('typed "%s" is parsed as %s', (typed, amount) => expect(parseAmount(typed)).toBe(amount));

test.each(['', ' ', '.', '12abc', '1e3', '0x10', '1,2,3', '1,000.50', '-5', '1.005', 'NaN', 'Infinity'])(
  'typed "%s" is rejected',
  (typed) => expect(parseAmount(typed)).toBeUndefined(),
);

test('a sign and extra decimals are accepted only when enabled', () => {
  expect(parseAmount('-1,005', { allowNegative: true, maxDecimals: 3 })).toBe('-1.005');
});

test('arithmetic is exact where floats are not', () => {
  expect(addAmounts('0.10', '0.20')).toBe('0.3');
  expect(subtractAmounts('1.00', '0.90')).toBe('0.1');
  expect(compareAmounts('9007199254740993', '9007199254740992')).toBe(1);
});
