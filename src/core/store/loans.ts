// A loan in the one shape that the screens see, and the customer's small loans, cached for their details.
import type { Amount } from '@/core/money/amount';
import { createSlice, type SetAction } from './slice';

type Maybe<Value> = Value | null;
type Code = { value: Maybe<number> };

/** A row of the loans tab. */
export type Loan = {
  loanId: string;
  loanAgreementNumber: Maybe<string>;
  loanState: Maybe<Code>;
  loanSubType: Maybe<Code>;
  loanSubTypeTranslation: Maybe<string>;
  loanLimit: Maybe<Amount>;
  loanBalance: Maybe<Amount>;
  /** Positive is overdue debt, negative is a prepayment. */
  loanDebt: Maybe<Amount>;
  loanOverdraftUnusedLimit?: Maybe<Amount>;
  // Small loans only.
  productName?: Maybe<string>;
  externalContractStatusTranslation?: Maybe<string>;
  // Leases only.
  isLeasing?: boolean;
  contractType?: Maybe<string>;
  scheduleNo?: string;
  scheduleVersion?: string;
};

export type Rate = Maybe<number | string>;

export type LoanDetails = Loan & {
  loanEndDate: Maybe<string>;
  isFloating: Maybe<boolean>;
  loanInterest: Rate;
  loanInterestBase: Rate;
  loanInterestMargin: Rate;
  nextInterestChange: Maybe<string>;
  schedule: Maybe<{ nextPayment: Maybe<{ paymentDate: Maybe<string>; totalAmount: Maybe<Amount> }> }>;
  loanManager: Maybe<string>;
  loanManagerPhone: Maybe<string>;
  loanManagerEmail?: Maybe<string>;
  guaranteeRecipient?: Maybe<string>;
  guaranteeFee?: Maybe<Amount>;
  factInvoiceDeadlineDays?: Maybe<number>;
  factServiceFeePercentage?: Rate;
  factAdvancePercentage?: Rate;
  loanLimitLastUsedDate?: Maybe<string>;
  /** A lease's asset with its registration number. */
  asset?: string;
};

type LoansState = { smallLoans: LoanDetails[] };

const initialState: LoansState = { smallLoans: [] };
const setters = { SET_SMALL_LOANS: 'smallLoans' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type LoansAction = SetAction<LoansState, typeof setters>;

export const setSmallLoans = setter('SET_SMALL_LOANS');

export { reducer as loansReducer };
