/*
 * Checks the pure rules for credit limits, repayment shares and repayment days, with amounts
 * passed as text.
 */
import { expect, test } from 'vitest';
import { costsExtraInterest, creditLimitError, repaymentAmount, repaymentPercentage } from './loyaltyRules';

// As a plain number '5e2' would be 500 and pass, so exponents have to be ruled out first.
test.each([
  ['200', undefined],
  ['800', undefined],
  ['230', 'invalidStep'],
  ['150', 'invalidValue'],
  ['850', 'invalidValue'],
  ['', 'invalidValue'],
  ['5e2', 'invalidValue'],
])('the credit limit %j: %s', (text, error) => {
  expect(creditLimitError(text)).toBe(error);
});

// 13 of 250 is 5.2 per cent and 20 of 300 is 6.67, hence 5 and 7.
test.each([
  ['400.00', '20.00', 5],
  ['250.00', '13.00', 5],
  ['300.00', '20.00', 7],
])('of a limit of %s, a repayment of %s is %i per cent', (limit, repayment, percentage) => {
  expect(repaymentPercentage(limit, repayment)).toBe(percentage);
});

test.each([
  [10, false],
  [15, true],
])('repayment on day %i costs extra interest: %s', (day, isExtra) => {
  expect(costsExtraInterest(day)).toBe(isExtra);
});

test('a repayment option is rounded half up', () => {
  expect(repaymentAmount('250.00', 5)).toBe('12.50');
});
