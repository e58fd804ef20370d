// The Redux store: the state of the session.
import { useSyncExternalStore } from 'react';
import { combineReducers, legacy_createStore } from 'redux';
import { type AuthenticationAction, authReducer } from './authentication';
import { type BioAction, bioReducer } from './bio';
import { type CardsAction, cardReducer } from './cards';
import { type CreditCardOfferAction, ccOfferReducer } from './ccOffer';
import { type DonationAction, donationReducer } from './donation';
import { type LastPaymentsAction, lastPaymentsReducer } from './lastPayments';
import { type LimitsAndRightsAction, limitsAndRightsReducer } from './limitsAndRights';
import { type LoansAction, loansReducer } from './loans';
import { type MiscAction, miscReducer } from './misc';
import { type NamePaymentAction, namePaymentReducer } from './namePayment';
import { notifyActionListeners } from './onAction';
import { type PaymentOrderAction, paymentOrderReducer } from './paymentOrder';
import { type ProfileAction, profileReducer } from './profile';
import { type ReservationsAction, reservationsReducer } from './reservations';
import { type SearchAction, searchReducer } from './search';
import { type SelectedPaymentAction, selectedPaymentReducer } from './selectedPayment';
import { type SettingsAction, settingsReducer } from './settings';
import { type TokensAction, tokensReducer } from './tokens';
import { type UserActivityAction, userActivityReducer } from './userActivity';

/**
 * `PROFILE_SWITCHED` belongs to no slice and carries no payload. `rootReducer` hands it straight
 * to the slices, so it doesn't pass through `dispatch` and `notifyActionListeners` isn't called
 * for it.
 */
export type Action =
  | AuthenticationAction
  | BioAction
  | CardsAction
  | CreditCardOfferAction
  | DonationAction
  | LastPaymentsAction
  | LimitsAndRightsAction
  | LoansAction
  | MiscAction
  | NamePaymentAction
  | PaymentOrderAction
  | ProfileAction
  | ReservationsAction
  | SearchAction
  | SelectedPaymentAction
  | SettingsAction
  | TokensAction
  | UserActivityAction
  | { type: 'PROFILE_SWITCHED' };

/**
 * The keys become the field names of the state. The shorthand makes one of them
 * `userActivityReducer`, so its countdown is read from
 * `state.userActivityReducer.sessionActivity`. Each slice receives each action, which lets one
 * `LOGOUT` reset several of them.
 */
const sliceReducers = combineReducers({
  lastPayments: lastPaymentsReducer,
  profile: profileReducer,
  paymentOrder: paymentOrderReducer,
  selectedPayment: selectedPaymentReducer,
  authentication: authReducer,
  tokens: tokensReducer,
  cards: cardReducer,
  userActivityReducer,
  namePayment: namePaymentReducer,
  ccOffer: ccOfferReducer,
  settings: settingsReducer,
  reservations: reservationsReducer,
  search: searchReducer,
  misc: miscReducer,
  bio: bioReducer,
  loans: loansReducer,
  limitsAndRights: limitsAndRightsReducer,
  donation: donationReducer,
});

export type RootState = ReturnType<typeof sliceReducers>;

/**
 * Needs the state from before the action, since the customer numbers would match afterwards. With
 * customer A loaded, a `SET_PROFILE` for B is a switch; another one for A isn't, nor is the first
 * profile of a session, when `profileLoaded` is still false.
 */
const isProfileSwitch = ({ profile }: RootState, action: Action) =>
  action.type === 'SET_PROFILE' &&
  profile.profileLoaded &&
  profile.currentProfile.customerNumber !== action.payload.customerNumber;

/** Resets the per-customer slices in the update that selects another customer: no render mixes the two. */
export const rootReducer = (state: RootState | undefined, action: Action): RootState =>
  sliceReducers(
    state && isProfileSwitch(state, action) ? sliceReducers(state, { type: 'PROFILE_SWITCHED' }) : state,
    action,
  );

/**
 * Not exported itself, so other modules dispatch through the wrapper below. Without a preloaded
 * state the first call passes undefined: `rootReducer` then skips the switch check and the slices
 * supply their initial states.
 */
const reduxStore = legacy_createStore(rootReducer);

/**
 * Redux's functions don't depend on `this`, so they work detached. `subscribe` stays the same
 * reference, which spares `useSelector` a new subscription on each render.
 */
export const { getState, subscribe } = reduxStore;

export const dispatch = (action: Action) => {
  // Comes before the reducers run, so the state passed here is the one the action is about to
  // change: at a `LOGOUT` it still holds the tokens.
  notifyActionListeners(action, getState());
  reduxStore.dispatch(action);
};

/** `select` has to return the same reference for the same state, or React renders without end. */
export const useSelector = <Selected>(select: (state: RootState) => Selected) =>
  useSyncExternalStore(subscribe, () => select(getState()));
