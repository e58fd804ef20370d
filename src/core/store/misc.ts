// State that belongs to no single feature.

import { phoneTime } from '@/core/clock';
import {
  type DisabledAuthMethods,
  emptyNotification,
  type ServiceNotification,
} from '@/core/configuration/configuration';
import type { ContentCard } from '@/platform/customerMessaging';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

/**
 * One SET_APP_WARNING_NOTIFICATION_STATE action replaces these four fields together, so a flag
 * doesn't change without the notification that goes with it.
 */
type ServiceNotices = {
  appDownTime: boolean;
  appWarning: boolean;
  appDownTimeNotification: ServiceNotification;
  appWarningNotification: ServiceNotification;
};

/**
 * Mixes three lifetimes. The fields in keptOnLogout survive signing out, the two named in
 * resetOnProfileSwitch belong to the selected customer, and the others last until LOGOUT. Decide
 * for a new field which group it joins; without an entry in either list it is reset by LOGOUT
 * only.
 */
export type MiscState = ServiceNotices & {
  balanceUpdating: boolean;
  biometricToggleLoading: boolean;
  /** The device's biometric key is being checked against the bank. */
  biometricCheckLoading: boolean;
  askedEnableBiometrics: boolean;
  /** The device's push token was sent to the bank in this session. */
  setPushNotificationToken: boolean;
  notifiedWhenTooManyContacts: boolean;
  shouldNotifyTooManyContacts: boolean;
  /** Identifies this run to a development back end. */
  debugId: string;
  walletAdvertisementShown: boolean;
  /**
   * Absent until SET_GOOGLE_WALLET_ID arrives, and then carried over LOGOUT.
   */
  googleWalletId?: string;
  /** The user started the registration of a biometric key from the settings sheet. */
  userStartedBioRegistration?: boolean;
  walletEnabled: { isAppleEnabled: boolean; isGoogleEnabled: boolean };
  versionInfoReceived: boolean;
  sessionEndingDialogVisible: boolean;
  webWiewAvailable: boolean;
  contentCards: ContentCard[];
  /** The selected customer's card payments, once the bank has counted them. */
  currentMonthTransactionsCount?: number;
  disabledAuthMethods: DisabledAuthMethods;
};

/**
 * Evaluated once, when the module loads. LOGOUT starts again from this same object, so debugId
 * stays the same through every sign-out of a run. It is the clock's number written in base 36,
 * where 35 gives "z" and 36 gives "10". The optional fields are left out and read as undefined
 * until they are set.
 */
const initialState: MiscState = {
  balanceUpdating: false,
  biometricToggleLoading: false,
  biometricCheckLoading: false,
  askedEnableBiometrics: false,
  setPushNotificationToken: false,
  notifiedWhenTooManyContacts: false,
  shouldNotifyTooManyContacts: false,
  debugId: phoneTime().toString(36),
  walletAdvertisementShown: false,
  appDownTime: false,
  appWarning: false,
  appDownTimeNotification: emptyNotification,
  appWarningNotification: emptyNotification,
  walletEnabled: { isAppleEnabled: false, isGoogleEnabled: false },
  versionInfoReceived: false,
  sessionEndingDialogVisible: false,
  webWiewAvailable: false,
  contentCards: [],
  disabledAuthMethods: { SMART_ID: false, MOBILE_ID: false },
};

/**
 * Maps each action type to the one field that its payload replaces. debugId has no entry because
 * it stays fixed for the run, and the four service notice fields have none because miscReducer
 * merges them from a single action.
 */
const setters = {
  SET_BALANCE_UPDATING: 'balanceUpdating',
  SET_BIOMETRIC_TOGGLE_LOADING: 'biometricToggleLoading',
  SET_BIOMETRIC_CHECK_LOADING: 'biometricCheckLoading',
  SET_ASKED_ENABLE_BIOMETRICS: 'askedEnableBiometrics',
  SET_PUSH_NOTIFICATION_TOKEN: 'setPushNotificationToken',
  SET_NOTIFIED_TOO_MANY_CONTACTS: 'notifiedWhenTooManyContacts',
  SET_SHOULD_SHOW_TOO_MANY_CONTACTS: 'shouldNotifyTooManyContacts',
  SET_WALLET_ADVERTISEMENT_SHOWN: 'walletAdvertisementShown',
  SET_GOOGLE_WALLET_ID: 'googleWalletId',
  SET_USER_STARTED_BIO_REGISTRATION: 'userStartedBioRegistration',
  SET_ARE_WALLETS_ENABLED: 'walletEnabled',
  SET_VERSION_INFO_RECEIVED: 'versionInfoReceived',
  SET_SESSION_ENDING_DIALOG_VISIBLE: 'sessionEndingDialogVisible',
  SET_WEB_VIEW_AVAILABILITY: 'webWiewAvailable',
  SET_CURRENT_MONTH_TRANSACTIONS_COUNT: 'currentMonthTransactionsCount',
  SET_CONTENT_CARDS: 'contentCards',
  SET_DISABLED_AUTH_METHODS_STATE: 'disabledAuthMethods',
} as const;
/**
 * Only these two fields follow the selected customer. Passing true, as the slices with purely
 * customer data do, would name the whole state, including the wallet and service fields that even
 * LOGOUT keeps.
 */
const { reducer, setter } = createSlice(initialState, setters, {
  resetOnProfileSwitch: ['contentCards', 'currentMonthTransactionsCount'],
});

/**
 * The second member is the action that is built by hand below. Without it, the switch in
 * miscReducer couldn't name its type or read its payload.
 */
export type MiscAction = SetAction<MiscState, typeof setters> | ReturnType<typeof setAppNotificationState>;

export const setBalanceUpdating = setter('SET_BALANCE_UPDATING');
export const setBiometricsToggleLoading = setter('SET_BIOMETRIC_TOGGLE_LOADING');
export const setBioCheckLoading = setter('SET_BIOMETRIC_CHECK_LOADING');
/**
 * Can only raise the flag. LOGOUT lowers it again, since keptOnLogout doesn't list it.
 */
export const setAskedEnableBio = () => setter('SET_ASKED_ENABLE_BIOMETRICS')(true);
export const setPushNotificationTokenIsSet = () => setter('SET_PUSH_NOTIFICATION_TOKEN')(true);
export const setNotifiedTooManyContacts = () => setter('SET_NOTIFIED_TOO_MANY_CONTACTS')(true);
export const setShouldShowTooManyContacts = () => setter('SET_SHOULD_SHOW_TOO_MANY_CONTACTS')(true);
export const setWalletAdvertisementShown = () => setter('SET_WALLET_ADVERTISEMENT_SHOWN')(true);
export const setGoogleWalletId = setter('SET_GOOGLE_WALLET_ID');
export const setUserStartedBioRegistration = setter('SET_USER_STARTED_BIO_REGISTRATION');
/**
 * Takes all four fields, because the reducer spreads the payload over the state. The const
 * assertion keeps the type a literal, by which the switch narrows the action.
 */
export const setAppNotificationState = (payload: ServiceNotices) =>
  ({ type: 'SET_APP_WARNING_NOTIFICATION_STATE', payload }) as const;
export const setAreWalletsEnabled = setter('SET_ARE_WALLETS_ENABLED');
export const setVersionInfoReceived = setter('SET_VERSION_INFO_RECEIVED');
export const setSessionEndingDialogVisible = setter('SET_SESSION_ENDING_DIALOG_VISIBLE');
export const setWebViewAvailability = setter('SET_WEB_VIEW_AVAILABILITY');
export const setCurrentMonthTransactionsCount = setter('SET_CURRENT_MONTH_TRANSACTIONS_COUNT');
export const setBrazeContentCards = setter('SET_CONTENT_CARDS');
export const setDisabledAuthMethodsState = setter('SET_DISABLED_AUTH_METHODS_STATE');

/** Device and service state, independent of the user. */
const keptOnLogout = (state: MiscState) => ({
  googleWalletId: state.googleWalletId,
  walletEnabled: state.walletEnabled,
  versionInfoReceived: state.versionInfoReceived,
  appDownTime: state.appDownTime,
  appWarning: state.appWarning,
  appDownTimeNotification: state.appDownTimeNotification,
  appWarningNotification: state.appWarningNotification,
  disabledAuthMethods: state.disabledAuthMethods,
});

/**
 * Handles the two actions that touch several fields at once, and leaves the single-field ones to
 * the slice's reducer.
 */
export const miscReducer = (state = initialState, action: Action): MiscState => {
  switch (action.type) {
    case 'SET_APP_WARNING_NOTIFICATION_STATE':
      return { ...state, ...action.payload };
    case 'LOGOUT':
      // The order of the spreads matters: the initial values come first and the kept ones
      // overwrite them. With walletEnabled.isGoogleEnabled true and balanceUpdating true before
      // LOGOUT, the first stays true and the second becomes false.
      return { ...initialState, ...keptOnLogout(state) };
    default:
      return reducer(state, action);
  }
};
