// For whom the application acts: the signed-in person's agreements, the selected profile and its account.
import { type Amount, emptyAmount } from '../amount';
import {
  type BiometricPushTypes,
  type CardClass,
  ContractStatus,
  CustomerType,
  ProfileType,
  UserPermission,
} from '../enumerations';
import { Events, emit } from '../events';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

export type BankAccount = {
  id: string;
  /** The customer's own name for the account. */
  accountName: string | null;
  accountNumber: string;
  accountAgeInMonths: number;
  currency: string;
  isDefault: boolean;
  balance: Amount;
  usable: Amount;
  reserved: Amount;
  overdraft: Amount;
  rights: UserPermission;
  availableLimits?: { adaily: Amount } | null;
};

export type ProfileAddress = {
  id?: string | null;
  /** Place, location and postal code as one text. */
  full?: string;
  countryCode: string | null;
  postalCode: string | null;
  place: string | null;
  location: string | null;
};

export type ProfileRights = {
  directOrder: UserPermission;
  regularPayment: UserPermission;
  clientData: UserPermission;
  debitCard: UserPermission;
  loanAgreement: UserPermission;
  depositAgreement: UserPermission;
  canViewAccounts: boolean;
  canViewProfile: boolean;
  canAddNewCreditCard: boolean;
  canAddAdditionalDebitCard: boolean;
  canAddAdditionalCreditCard: boolean;
  canAddNewDebitCard: boolean;
};

/** A grant of share options. */
export type StockOption = {
  publishDate: string;
  issuanceDate: string;
  deadlineDate: string;
  unitValue: Amount;
  unitCurrentValue: Amount;
  unitValueTotal: Amount;
  optionCount: number;
};

export type CardType = { cardClass: CardClass; cardLayoutType: string; cardDesign: string };

/** One customer that the signed-in person may act for. */
export type Profile = {
  age: number;
  brazeExternalId?: string | null;
  backendPaymentConfirmEnabled: boolean;
  /** The person holds the loyalty card but is no customer of the bank. */
  isFakeVarnelProfile: boolean;
  isUnderage: boolean;
  hasMessages: boolean;
  hasDebts: boolean;
  hasAwaitingOperations: boolean;
  hasUnconfirmedPayments: boolean;
  hasFailedOperations: boolean;
  aliasAllowed: boolean;
  isDefault: boolean;
  customerFirstName: string;
  customerLastName: string;
  customerName: string;
  customerNameOnCard: string;
  personalCode: string;
  regNumber: string;
  customerNumber: string;
  customerAddress: ProfileAddress | null;
  customerPostalAddress: ProfileAddress | null;
  customerManager: { firstName: string; lastName: string; phoneNumber: string; email: string };
  /** When the customer last updated their data, and from and until when the next update is asked for. */
  cdq: { dateOfExecution: string; nextUpdateDate: string; startUpdateDate: string };
  debtFlags: { hasBankDebts: boolean; hasThirdPartyDebts: boolean };
  profileType: ProfileType;
  customerType: CustomerType;
  accounts: BankAccount[];
  rights: ProfileRights;
  availableCardTypes: CardType[];
  options: StockOption[];
};

export type Agreement = {
  username: string;
  authenticatedUserCode: string;
  firstName: string;
  lastName: string;
  agreementId: string;
  customerNumber: string;
  profiles: Profile[];
};

export type OvContract = {
  hasContract: boolean;
  customerId: string;
  status: ContractStatus;
  requiresDigitalSigning: boolean;
};

export type OvBonusPoints = {
  personalCode: string;
  expiringAmount: number;
  expiringAmountPoints: number;
  bonusBalance: number;
  bonusBalancePoints: number;
  expireDate: string;
  achievedLevel: number;
  sumToNextLevel: number;
};

export type PendingMastercardPayment = {
  sessionId: string;
  cardLastDigits: string;
  merchantName: string;
  bioConfirmEnabled: boolean;
  purchaseAmount: Amount;
  validTo: string;
  devices: { pushToken: string }[];
};

export type PendingBiometricService = {
  type: BiometricPushTypes;
  personalCode: string;
  verificationCode: string;
  ttl: string;
  sessionId: string;
  /** Only a sign-in has one. */
  challenge?: string | null;
};

export type ProfileState = {
  agreements: Agreement[];
  agreementsLoading: boolean;
  /** The agreements have been loaded in this session. */
  shouldSkipAgreementsLoading: boolean;
  agreementRequestFailed: boolean;
  agreementRequestFailedMessage: string;
  currentProfile: Profile;
  /** Null when the selected profile has no accounts. */
  currentAccount: BankAccount | null;
  profileLoaded: boolean;
  profileLoading: boolean;
  /** The number of selections since the session began. */
  profileActivatedCount: number;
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
  reservationsLoaded: boolean;
  /** What the profile picker's search has found. */
  filteredProfiles: Profile[];
  searchQuery: string;
};

/** The contract of a person who has none. */
export const ovContract: OvContract = {
  hasContract: false,
  customerId: '',
  status: ContractStatus.DRAFT,
  requiresDigitalSigning: false,
};

const emptyAddress: ProfileAddress = {
  id: '',
  full: '',
  countryCode: '',
  postalCode: '',
  place: '',
  location: '',
};

const emptyAccount: BankAccount = {
  id: '',
  accountName: '',
  accountNumber: '',
  accountAgeInMonths: 0,
  currency: '',
  isDefault: false,
  balance: emptyAmount,
  usable: emptyAmount,
  reserved: emptyAmount,
  overdraft: emptyAmount,
  rights: UserPermission.NONE,
};

export const profileInitialState: ProfileState = {
  agreements: [],
  agreementsLoading: true,
  shouldSkipAgreementsLoading: false,
  agreementRequestFailed: false,
  agreementRequestFailedMessage: '',
  currentProfile: {
    age: 0,
    backendPaymentConfirmEnabled: false,
    isFakeVarnelProfile: false,
    isUnderage: false,
    hasMessages: false,
    hasDebts: false,
    hasAwaitingOperations: false,
    hasUnconfirmedPayments: false,
    hasFailedOperations: false,
    aliasAllowed: false,
    isDefault: false,
    customerFirstName: '',
    customerLastName: '',
    customerName: '',
    customerNameOnCard: '',
    personalCode: '',
    regNumber: '',
    customerNumber: '',
    customerAddress: emptyAddress,
    customerPostalAddress: emptyAddress,
    customerManager: { firstName: '', lastName: '', phoneNumber: '', email: '' },
    cdq: { dateOfExecution: '', nextUpdateDate: '', startUpdateDate: '' },
    debtFlags: { hasBankDebts: false, hasThirdPartyDebts: false },
    profileType: ProfileType.AUTHORITY_TYPE_OTHER,
    customerType: CustomerType.PRIVATE_PERSON,
    accounts: [],
    rights: {
      directOrder: UserPermission.NONE,
      regularPayment: UserPermission.NONE,
      clientData: UserPermission.NONE,
      debitCard: UserPermission.NONE,
      loanAgreement: UserPermission.NONE,
      depositAgreement: UserPermission.NONE,
      canViewAccounts: false,
      canViewProfile: false,
      canAddNewCreditCard: false,
      canAddAdditionalDebitCard: false,
      canAddAdditionalCreditCard: false,
      canAddNewDebitCard: false,
    },
    availableCardTypes: [],
    options: [],
  },
  currentAccount: emptyAccount,
  profileLoaded: false,
  profileLoading: false,
  profileActivatedCount: 0,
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
    sumToNextLevel: 0,
  },
  showClientDetailsUpdate: false,
  updatecdq: true,
  pendingMastercardPayments: [],
  pendingBiometricPayments: [],
  pendingBiometricAuthentications: [],
  serverTime: '',
  reservationsLoaded: false,
  filteredProfiles: [],
  searchQuery: '',
};

const setters = {
  SET_CURRENT_ACCOUNT: 'currentAccount',
  SET_AUTHENTICATED_NAME: 'authenticatedName',
  SET_AGREEMENTS_LOADING: 'agreementsLoading',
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
  SET_RESERVATIONS_LODADED: 'reservationsLoaded',
  SET_FILTERED_PROFILES: 'filteredProfiles',
  SET_SEARCH_QUERY: 'searchQuery',
} as const;
const { reducer, setter } = createSlice(profileInitialState, setters);

export type ProfileAction =
  | SetAction<ProfileState, typeof setters>
  | ReturnType<
      | typeof loadProfiles
      | typeof selectProfile
      | typeof updateAccount
      | typeof updateProfiles
      | typeof setAgreementRequestFailed
    >;

export const loadProfiles = (payload: Agreement[]) => ({ type: 'INIT_PROFILES', payload }) as const;
export const selectProfile = (payload: Profile) => ({ type: 'SET_PROFILE', payload }) as const;
export const updateAccount = (payload: BankAccount) => ({ type: 'UPDATE_ACCOUNT', payload }) as const;
export const updateProfiles = (payload: Profile[]) => ({ type: 'UPDATE_PROFILES', payload }) as const;
export const setAgreementRequestFailed = (payload = '') =>
  ({ type: 'SET_AGREEMENT_REQUEST_FAILED', payload }) as const;

export const selectCurrentAccount = setter('SET_CURRENT_ACCOUNT');
export const setAuthenticatedName = setter('SET_AUTHENTICATED_NAME');
export const setAgreementsLoading = setter('SET_AGREEMENTS_LOADING');
export const setShouldSkipAgreementsLoading = setter('SHOULD_SKIP_AGEEMENTS_LOADING');
export const setProfileLoading = setter('SET_PROFILE_LOADING');
export const showClientDetailsUpdate = () => setter('SHOW_CLIENT_UPDATE')(true);
export const dismissClientDetailsUpdate = () => setter('DISMISS_CLIENT_UPDATE')(false);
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
export const setReservationsLoaded = () => setter('SET_RESERVATIONS_LODADED')(true);
export const setFilteredProfiles = setter('SET_FILTERED_PROFILES');
export const setSearchQuery = setter('SET_SEARCH_QUERY');

/** Has the balance of the account, or of the current one, fetched again. */
export const updateBalance = (account?: BankAccount) => emit(Events.UPDATE_ACCOUNT_BALANCE, account);

const isComplete = ({ countryCode, location, place, postalCode }: ProfileAddress) =>
  ![countryCode, location, place, postalCode].includes(null);

/** The first address, or the other one when the first lacks a part, with its full text. */
export const generateAddressForProfile = (
  primary: ProfileAddress | null,
  other: ProfileAddress | null,
): ProfileAddress => {
  const [first, second] = [primary ?? emptyAddress, other ?? emptyAddress];
  const address = isComplete(first) ? first : second;
  const { place, location, postalCode } = address;
  return { ...address, full: [place, location, postalCode].filter(Boolean).join(', ') };
};

const isSameAccount = (a: BankAccount, b: BankAccount) =>
  a.accountNumber === b.accountNumber && a.currency === b.currency;

/** A reload of the same customer keeps the user's account; another customer starts with the first one. */
const accountAfterSelection = ({ currentAccount, currentProfile }: ProfileState, profile: Profile) => {
  const isReload = currentAccount?.accountNumber && currentProfile.customerNumber === profile.customerNumber;
  const keptAccount = isReload && profile.accounts.find((account) => isSameAccount(account, currentAccount));
  return keptAccount || profile.accounts[0] || null;
};

const withProfile = (state: ProfileState, profile: Profile): ProfileState => ({
  ...state,
  currentProfile: {
    ...profile,
    customerAddress: generateAddressForProfile(profile.customerAddress, profile.customerPostalAddress),
    customerPostalAddress: generateAddressForProfile(profile.customerPostalAddress, profile.customerAddress),
  },
  currentAccount: accountAfterSelection(state, profile),
  profileLoaded: true,
  profileActivatedCount: state.profileActivatedCount + 1,
});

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
      return { ...state, agreements: action.payload, agreementRequestFailed: false };
    case 'SET_PROFILE':
      return withProfile(state, action.payload);
    case 'UPDATE_ACCOUNT':
      return withAccount(state, action.payload);
    case 'UPDATE_PROFILES': {
      const [first, ...others] = state.agreements;
      return first ? { ...state, agreements: [{ ...first, profiles: action.payload }, ...others] } : state;
    }
    case 'SET_AGREEMENT_REQUEST_FAILED':
      return {
        ...state,
        agreementRequestFailed: true,
        agreementRequestFailedMessage: action.payload,
      };
    default:
      return reducer(state, action);
  }
};
