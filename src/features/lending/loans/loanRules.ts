// What a loan's sub-type, state and amounts mean on the screen.
import { type Amount, isPositive, moneyValues } from '@/core/money/amount';
import { absoluteAmount, compareAmounts, divideAmount, isDecimal } from '@/core/money/decimal';
import type { Loan } from '@/core/store/loans';
import type { PlainTextKey, Translate } from '@/i18n/keys';
import { LeasingContractType } from './loanRecords';

export const SMALL_LOAN = 950;
export const TOTAL_WARRANTY = 707;
const TERMINATED = 6;

export const getIsCreditLoan = (code: number) => code >= 101 && code <= 109;
export const getIsWarranty = (code: number) => code >= 701 && code <= 708;
export const getIsFactoring = (code: number) => code === 322 || code === 323;

/** A financial lease or a hire purchase, as opposed to a loan of the leasing company. */
export const isLeasingProper = ({ isLeasing, contractType }: Loan) =>
  Boolean(isLeasing) &&
  contractType !== LeasingContractType.SMALL &&
  contractType !== LeasingContractType.LOAN;

/** 0, which is no kind of its own, where the bank names none. */
export const subTypeOf = ({ loanSubType }: Pick<Loan, 'loanSubType'>) => loanSubType?.value ?? 0;

const signOf = (amount?: Amount | null) =>
  isDecimal(amount?.value) ? compareAmounts(amount.value, 0) : undefined;

export const hasDebt = ({ loanDebt }: Loan) => isPositive(loanDebt);

export const hasPrepayment = ({ loanDebt }: Loan) => signOf(loanDebt) === -1;

export const isRepaid = (loan: Loan) => signOf(loan.loanBalance) === 0 && !getIsCreditLoan(subTypeOf(loan));

/** Tells loans apart: each system numbers its own, and one lease contract may have several schedules. */
export const loanKey = (loan: Loan) =>
  JSON.stringify([subTypeOf(loan), loan.loanId, loan.scheduleNo, loan.scheduleVersion]);

export const loanTitle = ({ productName, loanSubTypeTranslation }: Loan) =>
  productName || loanSubTypeTranslation || '';

export const agreementText = ({ loanAgreementNumber }: Loan, t: Translate, separator = ' ') =>
  loanAgreementNumber ? `${t('loans.agreementNumber')}${separator}${loanAgreementNumber}` : '';

export const getLoanStateTitleString = ({ loanState }: Loan): PlainTextKey | undefined => {
  const value = loanState?.value;
  if (value === TERMINATED) return 'loans.terminated';
  return value === 2 || value === 3 ? 'loans.pending' : undefined;
};

export const stateText = (loan: Loan, t: Translate) => {
  const key = getLoanStateTitleString(loan);
  return loan.externalContractStatusTranslation || (key && t(key));
};

/** The debt or the prepayment, if there is either. */
export const debtText = ({ loanDebt }: Loan, t: Translate) => {
  const sign = signOf(loanDebt);
  if (!sign || !loanDebt) return undefined;
  const values = moneyValues({ ...loanDebt, value: absoluteAmount(loanDebt.value) });
  return sign > 0 ? t('loans.debt', values) : t('loans.prePayment', values);
};

export const getLimitIndicatorTitleString = (code: number): PlainTextKey => {
  if (getIsCreditLoan(code) || getIsFactoring(code)) return 'loans.unusedLimit';
  return getIsWarranty(code) ? 'loans.amount' : 'loans.balance';
};

export const getLoanDueDateTitleString = (code: number): PlainTextKey => {
  if (code === TOTAL_WARRANTY) return 'loans.totalWarrantyDueDate';
  if (getIsWarranty(code)) return 'loans.warrantyDueDate';
  return getIsFactoring(code) ? 'loans.contractEndDate' : 'loans.lastPayment';
};

/** The share of the limit that is no longer left. 0 when either amount is unknown. */
export const getLoanPercentage = (limit: Amount | null, remaining?: Amount | null) =>
  limit && signOf(limit) === 1 && isDecimal(remaining?.value)
    ? 100 - Number(divideAmount(remaining.value, limit.value)) * 100
    : 0;

/** The ring fills with the used share of a credit line, and with the repaid share of any other loan. */
export const ringOf = (loan: Loan) => {
  const code = subTypeOf(loan);
  const remaining = getIsCreditLoan(code) ? loan.loanOverdraftUnusedLimit : loan.loanBalance;
  const caption: PlainTextKey = isLeasingProper(loan)
    ? 'loans.leasingBalance'
    : getLimitIndicatorTitleString(code);
  return {
    caption,
    amount: getIsWarranty(code) ? loan.loanLimit : remaining,
    percentage: getLoanPercentage(loan.loanLimit, remaining),
  };
};

export const sortLoansByState = (loans: Loan[]) => [
  ...loans.filter(({ loanState }) => loanState?.value !== TERMINATED),
  ...loans.filter(({ loanState }) => loanState?.value === TERMINATED),
];
