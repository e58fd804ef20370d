/*
 * Turns a loan into the rows of its details screen, in the order they are shown. `loanFacts` works
 * out the kind of contract from its subtype and puts the list together, taking groups of rows from
 * the helpers for payments, interest and factoring. A group that doesn't fit the contract is left
 * out whole, whereas a single row that doesn't apply stays in the list with a falsy value. The
 * functions keep no state and get the translation function passed in.
 */
import { formatDay } from '@/core/dates';
import { decimalOf, formatMoney, formatRate } from '@/core/money/amount';
import { absoluteAmount } from '@/core/money/decimal';
import type { LoanDetails } from '@/core/store/loans';
import {
  getIsFactoring,
  getIsWarranty,
  getLoanDueDateTitleString,
  hasDebt,
  hasPrepayment,
  isLeasingProper,
  subTypeOf,
  TOTAL_WARRANTY,
} from '@/features/lending/loans/loanRules';
import type { Translate } from '@/i18n/keys';
import type { Fact } from '@/ui/lists/Facts';

/**
 * Leasing is tested first and wins over the factoring test; whatever matches neither is called a
 * loan limit.
 */
const limitTitleOf = (loan: LoanDetails) => {
  if (isLeasingProper(loan)) return 'loans.leasingLimit';
  return getIsFactoring(subTypeOf(loan)) ? 'loans.facotringLimit' : 'loans.loanLimit';
};

const paymentFacts = (loan: LoanDetails, t: Translate): Fact[] => {
  const payment = loan.schedule?.nextPayment;
  const date = formatDay(payment?.paymentDate);
  // The first row has a dash when no sum is known, so its value is never empty. The prepayment is
  // taken from `loanDebt` without its sign: a value of -50 is shown as 50, and the spread keeps
  // the currency.
  return [
    [
      date && t('loans.nextPayment', { date }),
      formatMoney(payment?.totalAmount) || '–',
      { automationId: 'next-payment-date', valueAutomationId: 'next-payment-sum' },
    ],
    [
      t('loans.prePaymentTitle'),
      hasPrepayment(loan) &&
        formatMoney({ ...loan.loanDebt, value: absoluteAmount(decimalOf(loan.loanDebt)) }),
      { valueAutomationId: 'debt' },
    ],
  ];
};

const interestFacts = (loan: LoanDetails, t: Translate): Fact[] => {
  const isWarranty = getIsWarranty(subTypeOf(loan));
  // A guarantee has its rate in `guaranteeFee`, every other contract in `loanInterest`.
  const rate = formatRate(isWarranty ? loan.guaranteeFee?.value : loan.loanInterest);
  const title = t(isWarranty && !loan.isFloating ? 'loans.warrantyFee' : 'loans.interest');
  // The yearly suffix is added only to an existing rate; otherwise the row would show the suffix
  // alone.
  const fact: Fact = [title, rate && `${rate} ${t('loans.yearly')}`, { valueAutomationId: 'interest-rate' }];
  // A fixed rate is complete with one row. A floating one gets three more: its base, its margin
  // and the day of the next change.
  if (!loan.isFloating) return [fact];
  return [
    fact,
    [t('loans.euribor'), formatRate(loan.loanInterestBase), { automationId: 'euribor' }],
    [t('loans.marginal'), formatRate(loan.loanInterestMargin), { automationId: 'marginal' }],
    [t('loans.interestChange'), formatDay(loan.nextInterestChange), { automationId: 'interest-change' }],
  ];
};

/**
 * The number of days is turned into text by hand: the fallback to '' avoids a displayed
 * 'undefined', while a value of 0 still appears as '0'.
 */
const factoringFacts = (loan: LoanDetails, t: Translate): Fact[] => [
  [t('loans.factServiceFee'), formatRate(loan.factServiceFeePercentage)],
  [t('loans.maxFinancingDate'), String(loan.factInvoiceDeadlineDays ?? '')],
  [t('loans.billsFactDate'), formatDay(loan.loanLimitLastUsedDate)],
  [t('loans.factAdvance'), formatRate(loan.factAdvancePercentage)],
];

/** What is owed comes first. */
export const loanFacts = (loan: LoanDetails, t: Translate): Fact[] => {
  const code = subTypeOf(loan);
  const isWarranty = getIsWarranty(code);
  const isFactoring = getIsFactoring(code);
  // A total guarantee is singled out within the rows below: it shows no debt, no receiver and no
  // interest.
  const isTotalWarranty = code === TOTAL_WARRANTY;
  // A schedule alone isn't enough: factoring and guarantees get no payment rows even if they have
  // one.
  const hasPayments = Boolean(loan.schedule) && !isFactoring && !isWarranty;
  // The conditional groups are spread in place, so their position here is their position on the
  // screen. The end date closes the list for each kind of contract, under a title that depends on
  // the subtype.
  return [
    [
      t('loans.debtTitle'),
      hasDebt(loan) && !isTotalWarranty && formatMoney(loan.loanDebt),
      { valueTone: 'error', valueAutomationId: 'debt' },
    ],
    ...(hasPayments ? paymentFacts(loan, t) : []),
    [t('loans.warrantyReceiver'), isWarranty && !isTotalWarranty && loan.guaranteeRecipient],
    [t(limitTitleOf(loan)), !isWarranty && formatMoney(loan.loanLimit), { valueAutomationId: 'loan-amount' }],
    [t('loans.assetName'), isLeasingProper(loan) && loan.asset],
    ...(isTotalWarranty ? [] : interestFacts(loan, t)),
    ...(isFactoring ? factoringFacts(loan, t) : []),
    [
      t(getLoanDueDateTitleString(code)),
      formatDay(loan.loanEndDate),
      { valueAutomationId: 'term-of-agreement' },
    ],
  ];
};
