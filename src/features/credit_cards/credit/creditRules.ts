// What a card's credit costs, when it is due, and how it may be repaid.
import type { CreditCardDetails } from '@/banking/cards/cardApi';
import { addDays, addMonths, type CalendarDay, endOfMonth, startOfMonth } from '@/core/dates';
import { LoanRepaymentMode } from '@/core/enumerations';
import { type Amount, formatDecimal, formatMoney, isPositive } from '@/core/money/amount';
import { compareAmounts, isDecimal, parseAmount, roundAmount } from '@/core/money/decimal';
import { toWholeAmount } from '@/core/money/typedAmount';
import type { Translate } from '@/i18n/keys';

export const LoanType = { REPAID_IN_FULL: 2, INTEREST_BEARING: 4 } as const;

const { FREE, MONTHLYFIXED, USEDLIMIT, USEDLIMIT_BUSINESS } = LoanRepaymentMode;

/** The first repayment day after today. A month that lacks the day has it on its last. */
export const nextPaymentDate = (today: CalendarDay, repaymentDay: number) => {
  const inMonthOf = (day: CalendarDay) => {
    const due = addDays(startOfMonth(day), repaymentDay - 1);
    return startOfMonth(due) === startOfMonth(day) ? due : endOfMonth(day);
  };
  return inMonthOf(today) > today ? inMonthOf(today) : inMonthOf(addMonths(today, 1));
};

export const repaymentSentence = (mode: string | null, amount: string | undefined, t: Translate) => {
  const texts = 'creditCard.creditSettings.repaymentSettings';
  if (mode === USEDLIMIT_BUSINESS) return t(`${texts}.businessRepaymentMode`);
  if (mode === MONTHLYFIXED) return t(`${texts}.repaymentMode.${mode}`, { amount: formatDecimal(amount) });
  return t(`${texts}.repaymentMode.${mode === FREE || mode === USEDLIMIT ? mode : 'UNDEFINED'}`);
};

type Repayment = Pick<
  CreditCardDetails,
  'loanRepaymentMode' | 'loanMonthPayment' | 'loanInterestBearingAmount' | 'loanInterestAccrued'
>;

/** The amounts under the next payment, each with the name of its label. */
export const repaymentRows = (loanType: number, details: Repayment, usedCredit: Amount) => {
  const bearsInterest = loanType !== LoanType.REPAID_IN_FULL;
  const repaysAll = loanType === LoanType.INTEREST_BEARING && details.loanRepaymentMode === USEDLIMIT;
  const rows = [
    ['usedLimit', repaysAll, usedCredit],
    ['amountLabel', bearsInterest && !repaysAll, details.loanMonthPayment],
    ['bearingInterestAmountLabel', details.loanRepaymentMode === FREE, details.loanInterestBearingAmount],
    ['accruedInterestLabel', bearsInterest, details.loanInterestAccrued],
  ] as const;
  return rows
    .filter(([, isShown]) => isShown)
    .map(([label, , amount]) => ({ label, value: formatMoney(amount) }));
};

/** A credit with a minimum payment can't be repaid freely. */
export const offeredModes = (minimum: Amount | null) =>
  isPositive(minimum) ? [MONTHLYFIXED, USEDLIMIT] : [FREE, MONTHLYFIXED, USEDLIMIT];

/** In whole units; a fixed payment is at least one. Empty when the bank names no minimum. */
export const minimumMonthlyPayment = (minimum: Amount | null) => {
  const whole = isDecimal(minimum?.value) ? roundAmount(minimum.value, 0) : '';
  return whole === '0' ? '1' : whole;
};

export const isBelowMinimum = (amount: string, minimum: string) =>
  isDecimal(amount) && isDecimal(minimum) && compareAmounts(amount, minimum) < 0;

export const isFixedPaymentValid = (amount: string, minimum: string) =>
  toWholeAmount(amount) !== '' && !isBelowMinimum(parseAmount(amount) ?? '', minimum);
