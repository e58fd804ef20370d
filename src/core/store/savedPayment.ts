// The payment that the save sheet will store.
import type { PaymentOrder } from './paymentOrder';
import { createSlice, type SetAction } from './slice';

type SavedPaymentState = { payment: Partial<PaymentOrder> };

/**
 * An empty object satisfies the type because each field of the order is optional here.
 */
const initialState: SavedPaymentState = { payment: {} };
const setters = { SET_SAVED_PAYMENT: 'payment' } as const;
/**
 * No reset on a profile switch is requested, so the payment outlives one; signing out clears it.
 */
const { reducer, setter } = createSlice(initialState, setters);

export type SavedPaymentAction = SetAction<SavedPaymentState, typeof setters>;

export const setSavedPayment = setter('SET_SAVED_PAYMENT');

export { reducer as savedPaymentReducer };
