/*
 * Checks the credit rules as plain functions, without a screen or a bank. The tables concentrate
 * on the edges: short months, rounding of the minimum, modes without a text, and missing amounts.
 * Sentences go through the real translations, so a changed text fails here too.
 */
import { expect, test } from 'vitest';
import { t } from '@/i18n/i18n';
import {
  isFixedPaymentValid,
  minimumMonthlyPayment,
  nextPaymentDate,
  offeredModes,
  repaymentRows,
  repaymentSentence,
} from './creditRules';

const euros = (value: string) => ({ value, currency: 'EUR' });

// A repayment day that is today counts as past, so 10 March moves to 10 April. Day 31 shrinks to
// the month's last day but returns to 31 in May.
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

// Type 7 is neither named loan type: it bears interest, yet keeps the payment row even in
// USEDLIMIT.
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

const [free, others] = ['FREE', ['MONTHLYFIXED', 'USEDLIMIT']] as const;

// 19.50 rounds up to 20 and 19.49 down to 19. Zero is enforced as 1 but still allows free
// repayment, because the bank's own minimum isn't positive.
test.each([
  ['0.00', '1', [free, ...others]],
  ['19.50', '20', others],
  ['19.49', '19', others],
  ['', '', [free, ...others]],
])(
  "the bank's minimum %j is enforced as %j, and these repayments are offered: %j",
  (value, minimum, modes) => {
    expect(minimumMonthlyPayment(euros(value))).toBe(minimum);
    expect(offeredModes(euros(value))).toEqual(modes);
  },
);

test.each([
  ['FREE', 'I will make repayments myself.'],
  ['USEDLIMIT', 'Each month, I automatically repay all the credit used in the previous month.'],
  ['MONTHLYFIXED', 'Each month I repay 20,00\u00a0EUR or, if I used less credit, the full amount used.'],
  ['USEDLIMIT_BUSINESS', 'The whole amount used in the previous month'],
  [null, 'Repayment method undefined'],
])('the repayment %s reads "%s"', (mode, text) => {
  expect(repaymentSentence(mode, '20', t)).toBe(text);
});

// Without a minimum, 5 passes, while 19,50 still fails for not being whole.
test.each([
  ['20', '20', true],
  ['19', '20', false],
  ['19,50', '', false],
  ['5', '', true],
])('a fixed payment of %s with a minimum of "%s" can be saved: %s', (amount, minimum, isValid) => {
  expect(isFixedPaymentValid(amount, minimum)).toBe(isValid);
});
