// The payment statuses behind the overview's notices.
import { createSlice, type SetAction } from './slice';

/**
 * The three flags are replaced as one object, so a caller has to supply all of them, also those
 * that didn't change.
 */
export type PaymentStatuses = {
  hasUnconfirmedPayments: boolean;
  hasFailedOperations: boolean;
  hasAwaitingOperations: boolean;
};

type OverviewState = { paymentStatuses: PaymentStatuses };

/**
 * All false is also the state before the first answer, so these flags alone can't tell "nothing to
 * report" from "not loaded yet".
 */
const initialState: OverviewState = {
  paymentStatuses: {
    hasUnconfirmedPayments: false,
    hasFailedOperations: false,
    hasAwaitingOperations: false,
  },
};
const setters = { SET_NEEDS_ATTENTION_PAYMENTS_STATUS: 'paymentStatuses' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type OverviewAction = SetAction<OverviewState, typeof setters>;

export const setNeedsAttentionPaymentsStatus = setter('SET_NEEDS_ATTENTION_PAYMENTS_STATUS');

export { reducer as overviewReducer };
