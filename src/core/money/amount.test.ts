/*
 * Checks how amounts and rates read, including rounding, grouping and missing values, and that
 * formatting stays cheap.
 */
import { expect, test } from 'vitest';
import { type Amount, formatMoney, formatRate } from './amount';

// 8.345 rounds half away from zero to 8,35, and -0.001 rounds to a zero that shows no sign.
// 9007199254740993 is one above 2 to the power of 53, so a conversion to a float would change its
// last digit.
test.each<[Amount | null, string]>([
  [{ value: '1234.5', currency: 'EUR' }, '1\u00a0234,50\u00a0EUR'],
  [{ value: '-1234567', currency: 'USD' }, '-1\u00a0234\u00a0567,00\u00a0USD'],
  [{ value: '-123', currency: 'EUR' }, '-123,00\u00a0EUR'],
  [{ value: '0.00', currency: 'EUR' }, '0,00\u00a0EUR'],
  [{ value: '8.345', currency: 'EUR' }, '8,35\u00a0EUR'],
  [{ value: '-0.001', currency: 'EUR' }, '0,00\u00a0EUR'],
  [
    { value: '9007199254740993.10', currency: 'EUR' },
    '9\u00a0007\u00a0199\u00a0254\u00a0740\u00a0993,10\u00a0EUR',
  ],
  [{ value: '12', currency: '' }, '12,00'],
  [{ value: '', currency: 'EUR' }, ''],
  [{ value: '1,5', currency: 'EUR' }, ''],
  [null, ''],
])('the amount %j reads "%s"', (amount, text) => expect(formatMoney(amount)).toBe(text));

// Rates are rounded to three decimals and then lose one final zero: 2.4 becomes 2,400 and reads
// 2,40%, while 2.1545 keeps its third decimal as 2,155%.
test.each([
  ['2.4', '2,40%'],
  [0, '0,00%'],
  ['2.1545', '2,155%'],
  ['19.9', '19,90%'],
  [null, ''],
])('the rate %s reads "%s"', (rate, text) => expect(formatRate(rate)).toBe(text));

test('formatting amounts is fast enough for long lists', () => {
  const amounts: Amount[] = Array.from({ length: 20_000 }, (_, index) => ({
    value: String(index * 1234.56),
    currency: 'EUR',
  }));
  // CPU time, since wall-clock time depends on the machine's load.
  const start = process.threadCpuUsage();
  for (const amount of amounts) formatMoney(amount);
  const { user, system } = process.threadCpuUsage(start);
  // `threadCpuUsage` counts microseconds, so the limit is 20 µs per amount.
  expect((user + system) / amounts.length).toBeLessThan(20);
});
