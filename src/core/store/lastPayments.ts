// The payment suggestions of the payments tab.
import type { Amount } from '@/core/money/amount';
import type { AccountReference, PaymentState } from './paymentOrder';
import { createSlice, type SetAction } from './slice';

/** A recent recipient, a saved payment or a contact who can be paid by phone number. */
export type PaymentSuggestion = {
  id: string;
  /** The name of a saved payment. */
  name: string | null;
  type: string | null;
  dueDate: string | null;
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
  charges: Amount | null;
  description: string | null;
  immutableHash: string | null;
  tppName: string | null;
  tppId: string | null;
  channel: string | null;
  channelName: string | null;
  availableActions: string[] | null;
  state: Pick<PaymentState, 'signedByName' | 'initiatedByName' | 'bioSignatureAllowed'> | null;
};

type LastPaymentsState = { lastPayments: PaymentSuggestion[]; lastPaymentsLoading: boolean };

const initialState: LastPaymentsState = { lastPayments: [], lastPaymentsLoading: false };
const setters = {
  GET_LAST_PAYMENTS: 'lastPayments',
  SET_LAST_PAYMENTS_LOADING: 'lastPaymentsLoading',
} as const;

const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type LastPaymentsAction = SetAction<LastPaymentsState, typeof setters>;

export const getLastPayments = setter('GET_LAST_PAYMENTS');
export const setLastPaymentsLoading = setter('SET_LAST_PAYMENTS_LOADING');

export { reducer as lastPaymentsReducer };
