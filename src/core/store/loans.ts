// The customer's small loans, cached for the loan details screen.
import type { Amount } from '@/core/money/amount';
import { createSlice, type SetAction } from './slice';

type CodedValue = { value: number };

type ScheduledPayment = {
  paymentType: string;
  paymentDate: string;
  paymentAmount: Amount;
  interestAmount: Amount;
  deferredIntAmount: Amount;
  interestRepayAmount: Amount;
  vatAmount: Amount;
};

export type SmallLoan = {
  immutableHash: string;
  loanId: string;
  loanAgreementNumber: string;
  loanState: CodedValue;
  loanType: CodedValue;
  loanSubType: CodedValue;
  loanLimit: Amount;
  loanBalance: Amount | null;
  loanDebt: Amount;
  loanAgreementDate: string;
  loanEndDate: string | null;
  loanCurrency: string;
  loanInterestBase: number | null;
  loanInterestMargin: number | null;
  loanInterest: number | null;
  isFloating: boolean;
  loanSubTypeTranslation: string;
  productName: string | null;
  externalContractStatusTranslation: string | null;
  repaymentType: CodedValue;
  interestType: CodedValue;
  nextInterestChange: string | null;
  loanOwnerClass: number;
  loanOwner: string;
  loanOwnerName: string;
  loanOwnerCode: string;
  factInvoiceDeadlineDays: number | null;
  factServiceFeeFix: Amount | null;
  factServiceFeePercentage: number | null;
  factAdvancePercentage: number | null;
  loanLimitLastUsedDate: string | null;
  guaranteeRecipient: string | null;
  guaranteeFee: Amount | null;
  loanManager: string | null;
  loanManagerPhone: string | null;
  signatureContainerId: string | null;
  schedule: {
    payments: ScheduledPayment[];
    nextPayment: (ScheduledPayment & { totalAmount: Amount }) | null;
    lastPayment: ScheduledPayment | null;
    fixPayment: ScheduledPayment | null;
  } | null;
};

type LoansState = { smallLoans: SmallLoan[] };

const initialState: LoansState = { smallLoans: [] };
const setters = { SET_SMALL_LOANS: 'smallLoans' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type LoansAction = SetAction<LoansState, typeof setters>;

export const setSmallLoans = setter('SET_SMALL_LOANS');

export { reducer as loansReducer };
