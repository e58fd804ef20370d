// The amounts held on the selected profile's accounts.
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

type ReservationsState = { all: Reservation[] };

const initialState: ReservationsState = { all: [] };
const setters = { SET_RESERVATIONS: 'all' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type ReservationsAction = SetAction<ReservationsState, typeof setters>;

export const setReservations = setter('SET_RESERVATIONS');

export { reducer as reservationsReducer };
