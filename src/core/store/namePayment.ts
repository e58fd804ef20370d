// The phone numbers looked up lately to pay somebody by number.
import type { AccountReference } from './profileRecords';
import type { Action } from './store';

export type NamePaymentMatch = {
  beneficiaryName: string;
  beneficiaryAccount: AccountReference;
  /** The text that was looked up, as the user typed it. */
  alias: string;
};

type NamePaymentState = { matches: NamePaymentMatch[] };

const maxMatches = 5;

const initialState: NamePaymentState = { matches: [] };

export type NamePaymentAction = ReturnType<typeof addNamePaymentMatch>;

export const addNamePaymentMatch = (payload: NamePaymentMatch) =>
  ({ type: 'ADD_NAME_PAYMENT_MATCH', payload }) as const;

export const namePaymentReducer = (state = initialState, action: Action): NamePaymentState => {
  if (action.type === 'LOGOUT') return initialState;
  if (action.type !== 'ADD_NAME_PAYMENT_MATCH') return state;
  const match = action.payload;
  if (state.matches.some(({ alias }) => alias === match.alias)) return state;
  return { matches: [...state.matches, match].slice(-maxMatches) };
};
