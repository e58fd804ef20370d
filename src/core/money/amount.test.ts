import { describe, expect, test } from 'vitest';
import { setTranslator } from '@/core/translator';
import {
  type Amount,
  formatAmountForModel,
  formatAmountForUser,
  formatNumber,
  formatNumberToSpecifiedDecimal,
  formatOptionValue,
  isInteger,
} from './amount';

describe('formatting an amount for display', () => {
  test.each<[Parameters<typeof formatAmountForUser>, string]>([
    [[1234.5, 'EUR'], '1\u00a0234,50 EUR'],
    [[-1234567], '-1\u00a0234\u00a0567,00'],
    [[-123], '-123,00'],
    [[123456], '123\u00a0456,00'],
    [['1234.5', undefined, false], '1234,50'],
    [[1234.5, undefined, true, 0], '1\u00a0235'],
    [[{ value: '12', currency: 'EUR' }], '12,00 EUR'],
    [[{ value: '', currency: 'EUR' }], ''],
    [[0], ''],
    [['0'], '0,00'],
    [['0.00'], '0,00'],
    [['1,5'], '1,00'],
    [['abc'], ''],
    [[null], ''],
    [[1.005], '1,01'],
    [['8.345'], '8,35'],
    [['9007199254740993.10'], '9\u00a0007\u00a0199\u00a0254\u00a0740\u00a0993,10'],
    [[0.125], '0,13'],
    [[-0.125], '-0,13'],
    [[-0.001], '0,00'],
  ])('%j is formatted as "%s"', (input, expected) => {
    expect(formatAmountForUser(...input)).toBe(expected);
  });
});

test.each<[number | string | null, string]>([
  [1234567.891, '1\u00a0234\u00a0567,891'],
  ['1 234\u00a0567.5', '1\u00a0234\u00a0567,5'],
  [0, ''],
  ['abc', ''],
  [null, ''],
])('the number %j is grouped as "%s"', (input, expected) => {
  expect(formatNumber(input)).toBe(expected);
});

test.each<[Parameters<typeof formatNumberToSpecifiedDecimal>, string]>([
  [['1 234,5', 2, true], '1\u00a0234,50'],
  [['1 234,5', 2], '1234,50'],
  [[0, 2], '0,00'],
  [['', 2], ''],
  [[undefined, 2], ''],
])("the input value %j is formatted as '%s'", (input, expected) => {
  expect(formatNumberToSpecifiedDecimal(...input)).toBe(expected);
});

test.each([
  ['1\u00a0234,56', '1234.56'],
  ['1 000,5', '1000.5'],
  ['10.5', '10.5'],
])('"%s" is sent to the bank as "%s"', (typed, expected) => {
  expect(formatAmountForModel(typed)).toBe(expected);
});

test('the value of share options names the unit in the current language', () => {
  setTranslator((key) => (key === 'optionsOverview.amount' ? 'TK' : key));
  expect(formatOptionValue(1234.5, 'EUR')).toBe('1\u00a0234,500 EUR/TK');
  expect(formatOptionValue('')).toBe('');
});

test('only the shortest form of a whole number is an integer', () => {
  expect(['12', '0', '-3'].every(isInteger)).toBe(true);
  expect(['012', '12.0', '1e3', 'NaN', '', '-0'].some(isInteger)).toBe(false);
});

test('formatting amounts is fast enough for long lists', () => {
  const amounts: Amount[] = Array.from({ length: 20_000 }, (_, index) => ({
    value: String(index * 1234.56),
    currency: 'EUR',
  }));
  // CPU time, since wall-clock time depends on the machine's load.
  const start = process.threadCpuUsage();
  for (const amount of amounts) formatAmountForUser(amount);
  const { user, system } = process.threadCpuUsage(start);
  expect((user + system) / amounts.length).toBeLessThan(20);
});
