// The payment suggestions of the payments tab.
import type { BankError } from '@/core/graphql/request';
import type { Amount } from '@/core/money/amount';
import type { AccountReference } from './profileRecords';
import { createSlice, type SetAction } from './slice';

/** A recent recipient, a saved payment or a contact who can be paid by phone number. */
export type PaymentSuggestion = {
  id: string;
  /** The name of a saved payment. */
  name: string | null;
  type: string | null;
  /** The phone number of a recipient who is paid by it. */
  alias: string | null;
  beneficiaryName: string | null;
  beneficiaryReference: string | null;
  beneficiaryAgent: string | null;
  beneficiaryAgentName: string | null;
  beneficiaryAgentCountryCode: string | null;
  beneficiaryBankAddress: string | null;
  beneficiaryAddress: string | null;
  beneficiaryCountryCode: string | null;
  beneficiaryAccount: AccountReference & { accountName?: string | null };
  remitterAccount: AccountReference | null;
  amount: Amount | null;
  description: string | null;
  immutableHash: string | null;
  /** The bank couldn't read some fields that a change of a saved payment has to send back. */
  lacksTerms?: boolean;
};

type LastPaymentsState = {
  /** Undefined until the first response. */
  lastPayments: PaymentSuggestion[] | undefined;
  lastPaymentsError: BankError | undefined;
};

const initialState: LastPaymentsState = {
  lastPayments: undefined,
  lastPaymentsError: undefined,
};
const setters = {
  GET_LAST_PAYMENTS: 'lastPayments',
  SET_LAST_PAYMENTS_ERROR: 'lastPaymentsError',
} as const;

const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type LastPaymentsAction = SetAction<LastPaymentsState, typeof setters>;

export const setLastPayments = setter('GET_LAST_PAYMENTS');
export const setLastPaymentsError = setter('SET_LAST_PAYMENTS_ERROR');

export { reducer as lastPaymentsReducer };
