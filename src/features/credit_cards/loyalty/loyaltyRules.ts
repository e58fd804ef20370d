import { divideAmount, multiplyAmount, roundAmount } from '@/core/money/decimal';
import { toWholeAmount } from '@/core/money/typedAmount';

export const CREDIT_LIMIT = { min: 200, max: 800, step: 50 } as const;
export const REPAYMENT_DAYS = [5, 10, 15, 20, 25];

/** Interest runs from the 11th to the repayment day. */
export const costsExtraInterest = (repaymentDay: number) => repaymentDay > 10;

/** The error of a typed credit limit, if any. */
export const creditLimitError = (text: string) => {
  const limit = Number(toWholeAmount(text));
  if (limit < CREDIT_LIMIT.min || limit > CREDIT_LIMIT.max) return 'invalidValue';
  return limit % CREDIT_LIMIT.step === 0 ? undefined : 'invalidStep';
};

/** The monthly repayment in whole per cent of a positive limit. */
export const repaymentPercentage = (limit: string, repayment: string) =>
  Number(roundAmount(divideAmount(multiplyAmount(repayment, 100), limit), 0));

export const repaymentAmount = (limit: string, percentage: number) =>
  roundAmount(divideAmount(multiplyAmount(limit, percentage), 100));
