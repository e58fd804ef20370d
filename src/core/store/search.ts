// The statement search, shared by the search field and the list.
import type { Amount } from '../amount';
import type { AccountReference } from './paymentOrder';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

/** One booking of a statement. */
export type StatementRecord = {
  id: string;
  name: string | null;
  type: string | null;
  clazz: string | null;
  operationClass: string | null;
  contextCode: string | null;
  cardPaymentSubType: string | null;
  valueDate: string;
  cardNumber: string | null;
  originalTime: string | null;
  beneficiaryName: string | null;
  beneficiaryReference: string | null;
  beneficiaryAgent: string | null;
  beneficiaryAgentName: string | null;
  beneficiaryAgentCountryCode: string | null;
  beneficiaryAddress: string | null;
  beneficiaryBankAddress: string | null;
  beneficiaryCountryCode: string | null;
  documentNumber: string | null;
  description: string | null;
  /** The amount is held on the account and not yet booked. */
  isReservation: boolean;
  terminalLocation: string | null;
  total: Amount | null;
  /** Negative for money that leaves the account. */
  amount: Amount;
  charges: Amount | null;
  beneficiaryAccount: AccountReference | null;
  remitterAccount: AccountReference | null;
  returnReasonCode: string | null;
  revocationCode: string | null;
  returnTransaction: boolean | null;
  tppName: string | null;
  tppId: string | null;
  channel: string | null;
  channelName: string | null;
  walletIndicator: string | null;
  intRefKind: number | null;
};

type SearchState = { searchLoading: boolean; payments: StatementRecord[]; searchQuery: string };

const initialState: SearchState = { searchLoading: false, payments: [], searchQuery: '' };
const setters = {
  SET_SEARCH_LOADING: 'searchLoading',
  SET_SEARCH_RESULTS: 'payments',
  SET_QUERY: 'searchQuery',
} as const;
const { reducer, setter } = createSlice(initialState, setters);

export type SearchAction = SetAction<SearchState, typeof setters>;

export const setSearchLoading = setter('SET_SEARCH_LOADING');
export const setSearchResults = setter('SET_SEARCH_RESULTS');
export const setSearchQuery = setter('SET_QUERY');

export const searchReducer = (state = initialState, action: Action): SearchState => {
  const next = reducer(state, action);
  return action.type === 'SET_SEARCH_RESULTS' ? { ...next, searchLoading: false } : next;
};
