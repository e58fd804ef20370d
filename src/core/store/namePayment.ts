// The phone numbers looked up lately to pay somebody by number.
import type { AccountReference } from './paymentOrder';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

export type NamePaymentMatch = {
  beneficiaryName: string;
  beneficiaryAccount: AccountReference;
  /** The text that was looked up, as the user typed it. */
  alias: string;
};

type NamePaymentState = { matches: NamePaymentMatch[]; query: string };

const maxMatches = 5;

const initialState: NamePaymentState = { matches: [], query: '' };
const setters = { QUERY_NAME_PAYMENT: 'query' } as const;
const { reducer, setter } = createSlice(initialState, setters);

export type NamePaymentAction =
  SetAction<NamePaymentState, typeof setters> | ReturnType<typeof addNamePaymentMatch>;

export const queryNamePayment = setter('QUERY_NAME_PAYMENT');
export const addNamePaymentMatch = (payload: NamePaymentMatch) =>
  ({ type: 'ADD_NAME_PAYMENT_MATCH', payload }) as const;

export const namePaymentReducer = (state = initialState, action: Action): NamePaymentState => {
  if (action.type !== 'ADD_NAME_PAYMENT_MATCH') return reducer(state, action);
  const match = action.payload;
  if (state.matches.some(({ alias }) => alias === match.alias)) return state;
  return { ...state, matches: [...state.matches, match].slice(-maxMatches) };
};
