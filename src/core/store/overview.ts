// The payment statuses behind the overview's notices, and the open automated payment.
import type { PaymentOrder } from './paymentOrder';
import { createSlice, type SetAction } from './slice';

export type PaymentStatuses = {
  hasUnconfirmedPayments: boolean;
  hasFailedOperations: boolean;
  hasAwaitingOperations: boolean;
};

type OverviewState = { automatedPayment: PaymentOrder | null; paymentStatuses: PaymentStatuses };

const initialState: OverviewState = {
  automatedPayment: null,
  paymentStatuses: {
    hasUnconfirmedPayments: false,
    hasFailedOperations: false,
    hasAwaitingOperations: false,
  },
};
const setters = {
  SET_CURRENT_AUTOMATED_PAYMENT: 'automatedPayment',
  SET_NEEDS_ATTENTION_PAYMENTS_STATUS: 'paymentStatuses',
} as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type OverviewAction = SetAction<OverviewState, typeof setters>;

export const setCurrentAutomatedPayment = setter('SET_CURRENT_AUTOMATED_PAYMENT');
export const setNeedsAttentionPaymentsStatus = setter('SET_NEEDS_ATTENTION_PAYMENTS_STATUS');

export { reducer as overviewReducer };
