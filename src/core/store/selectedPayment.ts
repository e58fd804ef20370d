// The payment order that prefills the payment form; null when the form starts empty.
import type { PaymentSuggestion } from './lastPayments';
import type { PaymentOrder } from './paymentOrder';
import { createSlice, type SetAction } from './slice';

type SelectedPaymentState = { paymentOrder: PaymentOrder | PaymentSuggestion | null };

const initialState: SelectedPaymentState = { paymentOrder: null };
const setters = { SELECT_PAYMENT_ORDER: 'paymentOrder' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type SelectedPaymentAction = SetAction<SelectedPaymentState, typeof setters>;

export const setPaymentTemplate = setter('SELECT_PAYMENT_ORDER');

export { reducer as selectedPaymentReducer };
