import { expect, test } from 'vitest';
import { minimumMonthlyPayment, nextPaymentDate, offeredModes, repaymentRows } from './creditRules';

const euros = (value: string) => ({ value, currency: 'EUR' });

test.each([
  ['2026-03-09', 10, '2026-03-10'],
  ['2026-03-10', 10, '2026-04-10'],
  ['2026-12-20', 10, '2027-01-10'],
  ['2026-04-15', 31, '2026-04-30'],
  ['2026-04-30', 31, '2026-05-31'],
  ['2026-01-31', 30, '2026-02-28'],
  ['2028-02-01', 31, '2028-02-29'],
])('on %s, repayment day %i next falls on %s', (today, day, expected) => {
  expect(nextPaymentDate(today, day)).toBe(expected);
});

test.each([
  [2, 'USEDLIMIT', []],
  [4, 'USEDLIMIT', ['usedLimit', 'accruedInterestLabel']],
  [4, 'MONTHLYFIXED', ['amountLabel', 'accruedInterestLabel']],
  [4, 'FREE', ['amountLabel', 'bearingInterestAmountLabel', 'accruedInterestLabel']],
  [7, 'USEDLIMIT', ['amountLabel', 'accruedInterestLabel']],
])('loan type %i in mode %s shows %j', (loanType, loanRepaymentMode, labels) => {
  const amounts = { loanMonthPayment: null, loanInterestBearingAmount: null, loanInterestAccrued: null };
  const rows = repaymentRows(loanType, { ...amounts, loanRepaymentMode }, euros('1'));
  expect(rows.map(({ label }) => label)).toEqual(labels);
});

test.each([
  ['0.00', '1', true],
  ['19.50', '20', false],
  ['19.49', '19', false],
  ['', '', true],
])("the bank's minimum %j is enforced as %j; free repayment: %s", (value, minimum, isFreeOffered) => {
  expect(minimumMonthlyPayment(euros(value))).toBe(minimum);
  expect(offeredModes(euros(value)).some((mode) => mode === 'FREE')).toBe(isFreeOffered);
});
