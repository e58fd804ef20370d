/*
 * Checks the stages of an amount field: grouping while typing, tidying on leaving, the strings to
 * be sent, and the removal of a pasted currency.
 */
import { expect, test } from 'vitest';
import { groupTyped, tidyAmount, toSentAmount, toWholeAmount, withoutCurrency } from './typedAmount';

// What the field shows once it is left must be what is sent.
test.each([
  [',5', '0,50', '0.50', ''],
  ['1234.5', '1\u00a0234,50', '1234.50', ''],
  ['250,50', '250,50', '250.50', ''],
  ['250', '250,00', '250.00', '250'],
  ['1,005', '1,005', '', ''],
  ['1.234', '1.234', '', ''],
  ['12abc', '12abc', '', ''],
  ['', '', '', ''],
])('typed "%s" reads "%s", and is sent as "%s" or, in whole euros, "%s"', (typed, shown, sent, whole) => {
  expect([tidyAmount(typed), toSentAmount(typed), toWholeAmount(typed)]).toEqual([shown, sent, whole]);
});

test('a field for whole euros shows cents only where there are some', () => {
  // Parsing turns 1500.00 into 1500, which has no point and is therefore shown without decimals.
  expect(['1500.00', '250,50'].map((text) => tidyAmount(text, { hasNoCents: true }))).toEqual([
    '1\u00a0500',
    '250,50',
  ]);
});

// Old spaces are removed before grouping, so a digit added to 1 234 regroups as 12 345. A text
// with two separators doesn't match the pattern and stays as typed.
test.each([
  ['1234567', '1 234 567'],
  ['1 2345,', '12 345,'],
  [',5', ',5'],
  ['1.234,', '1.234,'],
  ['12,345', '12,345'],
  ['12abc', '12abc'],
])('while "%s" is typed, the field shows "%s"', (typed, shown) => {
  // The field groups with no-break spaces; plain ones keep the table readable.
  expect(groupTyped(typed).replaceAll('\u00a0', ' ')).toBe(shown);
});

// The euro sign counts as the field's own currency only when that is EUR.
test.each([
  ['1\u00a0234,56\u00a0EUR', 'EUR', '1\u00a0234,56'],
  ['€12', 'EUR', '12'],
  ['12 USD', 'USD', '12'],
  ['12 USD', 'EUR', '12 USD'],
  ['12 €', 'USD', '12 €'],
])('"%s" pasted into a field for %s becomes "%s"', (pasted, currency, text) => {
  expect(withoutCurrency(pasted, currency)).toBe(text);
});
