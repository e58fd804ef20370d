// The amounts held on the selected profile's accounts.

import type { BankError } from '@/core/graphql/request';
import type { Amount } from '@/core/money/amount';
import { createSlice, type SetAction } from './slice';

export type Reservation = {
  reservationType: 'ACCOUNT' | 'LOAN' | 'OTHER';
  reservedAmount: Amount;
  chargeAmount: Amount;
  reservationTime: string;
  subject: string;
  description: string;
  operationClass: string | null;
  cardPaymentSubType: string | null;
  /** The amount is held for a third party's claim. */
  isThirdParty: boolean;
  /** The reservation is a claim that belongs among the debts. */
  showAsDebt: boolean;
};

type ReservationsState = {
  /** Undefined until they have loaded for the current customer. */
  all: Reservation[] | undefined;
  error: BankError | undefined;
};

const initialState: ReservationsState = { all: undefined, error: undefined };
const setters = { SET_RESERVATIONS: 'all', SET_RESERVATIONS_ERROR: 'error' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type ReservationsAction = SetAction<ReservationsState, typeof setters>;

export const setReservations = setter('SET_RESERVATIONS');
export const setReservationsError = setter('SET_RESERVATIONS_ERROR');

export { reducer as reservationsReducer };
