// The signed-in person's agreements, the selected profile and its current account.

import { Events, emit } from '@/core/events';
import {
  type AccountReference,
  type Agreement,
  type BankAccount,
  emptyAccount,
  emptyAddress,
  emptyProfile,
  isSameAccount,
  type OvBonusPoints,
  type OvContract,
  ovContract,
  type PendingBiometricService,
  type PendingMastercardPayment,
  type Profile,
  type ProfileAddress,
} from './profileRecords';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

/**
 * The current account is held twice: in currentAccount and within currentProfile.accounts.
 * SET_PROFILE picks the first from the second, and UPDATE_ACCOUNT writes to both, so that they
 * agree.
 */
export type ProfileState = {
  agreements: Agreement[];
  agreementsLoading: boolean;
  /** The agreements have been loaded in this session. */
  shouldSkipAgreementsLoading: boolean;
  agreementRequestFailed: boolean;
  currentProfile: Profile;
  /** Null when the selected profile has no accounts. */
  currentAccount: BankAccount | null;
  profileLoaded: boolean;
  profileLoading: boolean;
  /** The signed-in person's own name, whichever customer they act for. */
  authenticatedName: string;
  age: number;
  isUnderage: boolean;
  brazeExternalId: string;
  ovContract: OvContract;
  ovBonusPoints: OvBonusPoints;
  showClientDetailsUpdate: boolean;
  /** The next load of the profile checks again whether the client's data must be updated. */
  updatecdq: boolean;
  pendingMastercardPayments: PendingMastercardPayment[];
  pendingBiometricPayments: PendingBiometricService[];
  pendingBiometricAuthentications: PendingBiometricService[];
  serverTime: string;
};

/**
 * currentAccount starts as emptyAccount, not as null. Null appears once a selected profile turns
 * out to have no accounts, so the two cases can be told apart. updatecdq starts as true, which
 * makes the first load of a profile do the check.
 */
export const profileInitialState: ProfileState = {
  agreements: [],
  agreementsLoading: true,
  shouldSkipAgreementsLoading: false,
  agreementRequestFailed: false,
  currentProfile: emptyProfile,
  currentAccount: emptyAccount,
  profileLoaded: false,
  profileLoading: false,
  authenticatedName: '',
  age: 0,
  isUnderage: false,
  brazeExternalId: '',
  ovContract,
  ovBonusPoints: {
    personalCode: '',
    expiringAmount: 0,
    expiringAmountPoints: 0,
    bonusBalance: 0,
    bonusBalancePoints: 0,
    expireDate: '',
    achievedLevel: 0,
  },
  showClientDetailsUpdate: false,
  updatecdq: true,
  pendingMastercardPayments: [],
  pendingBiometricPayments: [],
  pendingBiometricAuthentications: [],
  serverTime: '',
};

/**
 * Two types, SHOW_CLIENT_UPDATE and DISMISS_CLIENT_UPDATE, write the same field; their creators
 * fix the value. agreements, currentProfile and profileLoaded have no entry, because
 * profileReducer changes them in its own cases, where other fields change with them.
 */
const setters = {
  SET_CURRENT_ACCOUNT: 'currentAccount',
  SET_AUTHENTICATED_NAME: 'authenticatedName',
  SET_AGREEMENTS_LOADING: 'agreementsLoading',
  SET_AGREEMENT_REQUEST_FAILED: 'agreementRequestFailed',
  SHOULD_SKIP_AGEEMENTS_LOADING: 'shouldSkipAgreementsLoading',
  SET_PROFILE_LOADING: 'profileLoading',
  SHOW_CLIENT_UPDATE: 'showClientDetailsUpdate',
  DISMISS_CLIENT_UPDATE: 'showClientDetailsUpdate',
  UPDATE_CDQ: 'updatecdq',
  SET_AGE: 'age',
  SET_IS_UNDERAGE: 'isUnderage',
  SET_BRAZE_INTERNAL_ID: 'brazeExternalId',
  SET_OV_CONTRACT: 'ovContract',
  SET_BONUS_POINTS: 'ovBonusPoints',
  SET_MASTERCARD_PAYMENTS: 'pendingMastercardPayments',
  SET_BIO_PAYMENTS: 'pendingBiometricPayments',
  SET_BIO_AUTHENTICATIOINS: 'pendingBiometricAuthentications',
  SET_SERVER_TIME: 'serverTime',
} as const;
/**
 * Only the bonus points are listed. The profile and its account need no reset here, since
 * SET_PROFILE replaces both in one step.
 */
const { reducer, setter } = createSlice(profileInitialState, setters, {
  resetOnProfileSwitch: ['ovBonusPoints'],
});

export type ProfileAction =
  | SetAction<ProfileState, typeof setters>
  | ReturnType<typeof loadProfiles | typeof selectProfile | typeof updateAccount | typeof updateProfiles>;

export const loadProfiles = (payload: Agreement[]) => ({ type: 'INIT_PROFILES', payload }) as const;
/**
 * Serves both a switch to another customer and a reload of the same one. accountAfterSelection
 * tells them apart by the customer number.
 */
export const selectProfile = (payload: Profile) => ({ type: 'SET_PROFILE', payload }) as const;
export const updateAccount = (payload: BankAccount) => ({ type: 'UPDATE_ACCOUNT', payload }) as const;
export const updateProfiles = (payload: Profile[]) => ({ type: 'UPDATE_PROFILES', payload }) as const;

export const selectCurrentAccount = setter('SET_CURRENT_ACCOUNT');
export const setAuthenticatedName = setter('SET_AUTHENTICATED_NAME');
export const setAgreementsLoading = setter('SET_AGREEMENTS_LOADING');
export const setAgreementRequestFailed = setter('SET_AGREEMENT_REQUEST_FAILED');
export const setShouldSkipAgreementsLoading = setter('SHOULD_SKIP_AGEEMENTS_LOADING');
export const setProfileLoading = setter('SET_PROFILE_LOADING');
export const showClientDetailsUpdate = () => setter('SHOW_CLIENT_UPDATE')(true);
export const dismissClientDetailsUpdate = () => setter('DISMISS_CLIENT_UPDATE')(false);
/**
 * Called without an argument it switches the check off; pass true to ask for it at the next load.
 */
export const setupdatecdq = (mustCheck = false) => setter('UPDATE_CDQ')(mustCheck);
export const setAge = setter('SET_AGE');
export const setIsUnderage = setter('SET_IS_UNDERAGE');
export const setBrazeInternalId = setter('SET_BRAZE_INTERNAL_ID');
export const setOvContract = setter('SET_OV_CONTRACT');
export const setOvBonusPoints = setter('SET_BONUS_POINTS');
export const setPendingMastercardPayments = setter('SET_MASTERCARD_PAYMENTS');
export const setPendingBioPayments = setter('SET_BIO_PAYMENTS');
export const setPendingBioAuthentications = setter('SET_BIO_AUTHENTICATIOINS');
export const setServerTime = setter('SET_SERVER_TIME');

/** Requests a balance refresh for the account, or for the current one. */
export const updateBalance = (account?: AccountReference) => emit(Events.UPDATE_ACCOUNT_BALANCE, account);

/**
 * Only null counts as a missing part. An empty string passes, so an address with postalCode '' is
 * complete here, though the full text leaves that part out.
 */
const isComplete = ({ countryCode, location, place, postalCode }: ProfileAddress) =>
  ![countryCode, location, place, postalCode].includes(null);

/** The first address, or the other one when only the first lacks a part, with its full text. */
export const generateAddressForProfile = (
  primary: ProfileAddress | null,
  other: ProfileAddress | null,
): ProfileAddress => {
  const [first, second] = [primary ?? emptyAddress, other ?? emptyAddress];
  // The other address wins in one case only: the first is incomplete and the other complete. When
  // both lack a part, the first is kept. Parts of the two are never mixed.
  const address = isComplete(first) || !isComplete(second) ? first : second;
  const { place, location, postalCode } = address;
  // Null and empty parts are dropped before joining, so no stray comma appears: place "Tartu",
  // location "Riia 1" and postalCode null give "Tartu, Riia 1". countryCode decides completeness
  // but isn't part of the text. The spread makes a copy, so the input stays unchanged.
  return { ...address, full: [place, location, postalCode].filter(Boolean).join(', ') };
};

/** A reload of the same customer keeps the user's account; another customer starts with the default one. */
const accountAfterSelection = ({ currentAccount, currentProfile }: ProfileState, profile: Profile) => {
  // Compares with the profile that is still in the state, so this has to get the state from before
  // the selection. With the new profile already in place, every switch would look like a reload.
  const isReload = currentAccount?.accountNumber && currentProfile.customerNumber === profile.customerNumber;
  // The result is the account object of the new profile, not the old one, so a reload brings its
  // fresh data while the choice stays.
  const keptAccount = isReload && profile.accounts.find((account) => isSameAccount(account, currentAccount));
  // The order of preference is the kept account, the default one, the first one, then null for an
  // empty list. An account that is gone after a reload therefore falls back to the default.
  return keptAccount || profile.accounts.find(({ isDefault }) => isDefault) || profile.accounts[0] || null;
};

/**
 * Each address falls back to the other, and both calls read the incoming profile, not each other's
 * result. If customerAddress lacks its postal code and customerPostalAddress is complete, both
 * fields end up with the postal address.
 */
const withProfile = (state: ProfileState, profile: Profile): ProfileState => ({
  ...state,
  currentProfile: {
    ...profile,
    customerAddress: generateAddressForProfile(profile.customerAddress, profile.customerPostalAddress),
    customerPostalAddress: generateAddressForProfile(profile.customerPostalAddress, profile.customerAddress),
  },
  currentAccount: accountAfterSelection(state, profile),
  profileLoaded: true,
});

/**
 * Replaces the account in the profile's list and, if it is the selected one, in currentAccount
 * too. An account that isn't in the list is not added, and a null currentAccount stays null.
 */
const withAccount = (state: ProfileState, account: BankAccount): ProfileState => {
  const { currentProfile, currentAccount } = state;
  return {
    ...state,
    currentProfile: {
      ...currentProfile,
      accounts: currentProfile.accounts.map((other) => (isSameAccount(other, account) ? account : other)),
    },
    currentAccount: currentAccount && isSameAccount(currentAccount, account) ? account : currentAccount,
  };
};

export const profileReducer = (state = profileInitialState, action: Action): ProfileState => {
  switch (action.type) {
    case 'INIT_PROFILES':
      // A list that arrives also clears an earlier failure. The loading flag isn't touched and
      // needs its own action.
      return { ...state, agreements: action.payload, agreementRequestFailed: false };
    case 'SET_PROFILE':
      return withProfile(state, action.payload);
    case 'UPDATE_ACCOUNT':
      return withAccount(state, action.payload);
    case 'UPDATE_PROFILES': {
      // Only the first agreement gets the new profiles: with agreements A and B, A is copied with
      // the payload and B stays the same object. With no agreements there is nothing to attach
      // them to, and the state is returned unchanged.
      const [first, ...others] = state.agreements;
      return first ? { ...state, agreements: [{ ...first, profiles: action.payload }, ...others] } : state;
    }
    default:
      return reducer(state, action);
  }
};
