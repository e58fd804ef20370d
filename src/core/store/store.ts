// All that the application knows during a session: one tree that changes only when an action is dispatched.
import { useEffect, useMemo, useRef, useSyncExternalStore } from 'react';
import { type AuthenticationAction, authReducer } from './authentication';
import { type BioAction, bioReducer } from './bio';
import { type BiometricPushAction, biometricPushReducer } from './biometricPush';
import { type CardsAction, cardReducer } from './cards';
import { type CreditCardOfferAction, ccOfferReducer } from './ccOffer';
import { type ConfigurationAction, configurationReducer } from './configuration';
import { type DigitalSaverAction, digitalSaverReducer } from './digitalSaver';
import { type DonationAction, donationReducer } from './donation';
import { type LanguageAction, languageReducer } from './language';
import { type LastPaymentsAction, lastPaymentsReducer } from './lastPayments';
import { type LimitsAndRightsAction, limitsAndRightsReducer } from './limitsAndRights';
import { type LoansAction, loansReducer } from './loans';
import { type MiscAction, miscReducer } from './misc';
import { type NamePaymentAction, namePaymentReducer } from './namePayment';
import { announce } from './onAction';
import { type OverviewAction, overviewReducer } from './overview';
import { type PaymentOrderAction, paymentOrderReducer } from './paymentOrder';
import { type ProfileAction, profileReducer } from './profile';
import { type ReservationsAction, reservationsReducer } from './reservations';
import { type SavedPaymentAction, savedPaymentReducer } from './savedPayment';
import { type SearchAction, searchReducer } from './search';
import { type SelectedPaymentAction, selectedPaymentReducer } from './selectedPayment';
import { type SettingsAction, settingsReducer } from './settings';
import { type TokensAction, tokensReducer } from './tokens';
import { type UserActivityAction, userActivityReducer } from './userActivity';

export type Action =
  | AuthenticationAction
  | BioAction
  | BiometricPushAction
  | CardsAction
  | ConfigurationAction
  | CreditCardOfferAction
  | DigitalSaverAction
  | DonationAction
  | LanguageAction
  | LastPaymentsAction
  | LimitsAndRightsAction
  | LoansAction
  | MiscAction
  | NamePaymentAction
  | OverviewAction
  | PaymentOrderAction
  | ProfileAction
  | ReservationsAction
  | SavedPaymentAction
  | SearchAction
  | SelectedPaymentAction
  | SettingsAction
  | TokensAction
  | UserActivityAction
  | { type: 'INIT' };

export type RootState = {
  language: ReturnType<typeof languageReducer>;
  lastPayments: ReturnType<typeof lastPaymentsReducer>;
  profile: ReturnType<typeof profileReducer>;
  paymentOrder: ReturnType<typeof paymentOrderReducer>;
  selectedPayment: ReturnType<typeof selectedPaymentReducer>;
  savedPayment: ReturnType<typeof savedPaymentReducer>;
  authentication: ReturnType<typeof authReducer>;
  tokens: ReturnType<typeof tokensReducer>;
  overview: ReturnType<typeof overviewReducer>;
  cards: ReturnType<typeof cardReducer>;
  configuration: ReturnType<typeof configurationReducer>;
  userActivityReducer: ReturnType<typeof userActivityReducer>;
  namePayment: ReturnType<typeof namePaymentReducer>;
  ccOffer: ReturnType<typeof ccOfferReducer>;
  settings: ReturnType<typeof settingsReducer>;
  reservations: ReturnType<typeof reservationsReducer>;
  search: ReturnType<typeof searchReducer>;
  misc: ReturnType<typeof miscReducer>;
  biometricPush: ReturnType<typeof biometricPushReducer>;
  bio: ReturnType<typeof bioReducer>;
  digitalSaver: ReturnType<typeof digitalSaverReducer>;
  loans: ReturnType<typeof loansReducer>;
  limitsAndRights: ReturnType<typeof limitsAndRightsReducer>;
  donation: ReturnType<typeof donationReducer>;
};

/** Every slice sees every action and computes its own member of the tree. */
export const rootReducer = (state: Partial<RootState>, action: Action): RootState => ({
  language: languageReducer(state.language, action),
  lastPayments: lastPaymentsReducer(state.lastPayments, action),
  profile: profileReducer(state.profile, action),
  paymentOrder: paymentOrderReducer(state.paymentOrder, action),
  selectedPayment: selectedPaymentReducer(state.selectedPayment, action),
  savedPayment: savedPaymentReducer(state.savedPayment, action),
  authentication: authReducer(state.authentication, action),
  tokens: tokensReducer(state.tokens, action),
  overview: overviewReducer(state.overview, action),
  cards: cardReducer(state.cards, action),
  configuration: configurationReducer(state.configuration, action),
  userActivityReducer: userActivityReducer(state.userActivityReducer, action),
  namePayment: namePaymentReducer(state.namePayment, action),
  ccOffer: ccOfferReducer(state.ccOffer, action),
  settings: settingsReducer(state.settings, action),
  reservations: reservationsReducer(state.reservations, action),
  search: searchReducer(state.search, action),
  misc: miscReducer(state.misc, action),
  biometricPush: biometricPushReducer(state.biometricPush, action),
  bio: bioReducer(state.bio, action),
  digitalSaver: digitalSaverReducer(state.digitalSaver, action),
  loans: loansReducer(state.loans, action),
  limitsAndRights: limitsAndRightsReducer(state.limitsAndRights, action),
  donation: donationReducer(state.donation, action),
});

let state = rootReducer({}, { type: 'INIT' });
const subscribers = new Set<() => void>();

export const getState = () => state;

export const dispatch = (action: Action) => {
  announce(action);
  state = rootReducer(state, action);
  for (const subscriber of subscribers) subscriber();
};

/** Calls the listener after every action. Returns the function that ends the subscription. */
export const subscribe = (listener: () => void) => {
  subscribers.add(listener);
  return () => {
    subscribers.delete(listener);
  };
};

/** The store for code outside React. */
export const store = { dispatch, getState, subscribe };

type IsEqual<Selected> = (a: Selected, b: Selected) => boolean;

/** Selects once per tree, and keeps to the value that was drawn last for as long as the new one equals it. */
const createSelection = <Selected>(
  selector: (state: RootState) => Selected,
  isEqual: IsEqual<Selected>,
  drawn: { readonly current: { value: Selected } | undefined },
) => {
  let last: { state: RootState; value: Selected } | undefined;
  return () => {
    if (last?.state === state) return last.value;
    const value = selector(state);
    const known = last ?? drawn.current;
    last = { state, value: known && isEqual(known.value, value) ? known.value : value };
    return last.value;
  };
};

/** Gives a component a part of the tree and redraws it when that part has changed. */
export const useSelector = <Selected>(
  selector: (state: RootState) => Selected,
  isEqual: IsEqual<Selected> = Object.is,
): Selected => {
  const drawn = useRef<{ value: Selected }>(undefined);
  const getSelection = useMemo(() => createSelection(selector, isEqual, drawn), [selector, isEqual]);
  const value = useSyncExternalStore(subscribe, getSelection, getSelection);
  useEffect(() => {
    drawn.current = { value };
  });
  return value;
};
