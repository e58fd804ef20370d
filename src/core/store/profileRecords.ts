// The customers that the signed-in person may act for, and the placeholders used until
// they are loaded.

import {
  type BiometricPushTypes,
  type CardClass,
  ContractStatus,
  CustomerType,
  ProfileType,
  UserPermission,
} from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';

export type BankAccount = {
  id: string;
  /** The customer's own name for the account. */
  accountName: string | null;
  accountNumber: string;
  accountAgeInMonths: number;
  currency: string;
  /**
   * Among a profile's accounts, defaultFirst moves flagged entries to the front. Its sort is
   * stable, so accounts with equal flags keep the order in which they came.
   */
  isDefault: boolean;
  balance: Amount;
  usable: Amount;
  reserved: Amount;
  overdraft: Amount;
  rights: UserPermission;
  /**
   * Three cases need handling besides a real limit: the field is absent, as in emptyAccount, it is
   * null, or adaily inside it is null.
   */
  availableLimits?: { adaily: Amount | null } | null;
};

/** One number in two currencies is two accounts. */
export type AccountReference = Pick<BankAccount, 'accountNumber' | 'currency'>;

/**
 * The id takes no part in the comparison. EE1 in EUR and EE1 in USD are different accounts, while
 * a freshly loaded copy of EE1 in EUR still matches the old one although its name or balance has
 * changed.
 */
export const isSameAccount = (a: AccountReference, b: AccountReference) =>
  a.currency === b.currency && a.accountNumber === b.accountNumber;

/** The order of a profile's accounts: forms begin with the first one that they can use. */
export const defaultFirst = (accounts: readonly BankAccount[]) =>
  [...accounts].sort((a, b) => Number(b.isDefault) - Number(a.isDefault));

export type ProfileAddress = {
  id?: string | null;
  /** Place, location and postal code as one text. */
  full?: string;
  countryCode: string | null;
  postalCode: string | null;
  place: string | null;
  location: string | null;
};

/**
 * Rights come in two forms: a graded UserPermission for each area of business, and plain yes or no
 * flags for viewing and for ordering cards. A new right also needs a value in emptyProfile, where
 * the existing ones are NONE or false.
 */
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
  publishDate: string | null;
  issuanceDate: string | null;
  deadlineDate: string | null;
  /**
   * Both unit values can be null while unitValueTotal is present, so the total cannot be assumed
   * to be derivable from the parts.
   */
  unitValue: Amount | null;
  unitCurrentValue: Amount | null;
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
  /**
   * Compared with the agreement's authenticatedUserCode to tell the signed-in person's own profile
   * from a represented customer's.
   */
  personalCode: string;
  regNumber: string;
  /**
   * Storing a selected profile with a different number counts as a switch of customer and clears
   * the per-customer state. The same number counts as a reload and keeps it.
   */
  customerNumber: string;
  /**
   * Null means that there is no such address, whereas emptyAddress is an object whose parts are
   * blank. Code that reads the parts has to allow for both.
   */
  customerAddress: ProfileAddress | null;
  customerPostalAddress: ProfileAddress | null;
  customerManager: { firstName: string; lastName: string; phoneNumber: string; email: string };
  /** The date of the last customer-data update, and the start and deadline of the next. */
  cdq: { dateOfExecution: string; nextUpdateDate: string; startUpdateDate: string };
  debtFlags: { hasBankDebts: boolean; hasThirdPartyDebts: boolean };
  profileType: ProfileType;
  customerType: CustomerType;
  /**
   * The order matters: when no earlier selection can be kept, the first entry becomes the selected
   * account.
   */
  accounts: BankAccount[];
  rights: ProfileRights;
  availableCardTypes: CardType[];
  options: StockOption[];
};

/**
 * Asks only for the customerType, so a partial record will do. For emptyProfile the answer is
 * false, because its type is PRIVATE_PERSON.
 */
export const isCompany = ({ customerType }: Pick<Profile, 'customerType'>) =>
  customerType === CustomerType.COMPANY;

export type Agreement = {
  username: string;
  authenticatedUserCode: string;
  firstName: string;
  lastName: string;
  agreementId: string;
  customerNumber: string;
  /**
   * Holds the person's own profile next to those of represented customers. The own one is found by
   * its personalCode and not by its position.
   */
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
  sumToNextLevel?: number;
};

export type PendingMastercardPayment = {
  sessionId: string;
  cardLastDigits: string;
  merchantName: string;
  bioConfirmEnabled: boolean;
  purchaseAmount: Amount;
  /**
   * Must be text that Date.parse understands, because the pending payments are sorted by it.
   * Unparseable text gives NaN, which leaves that payment without a dependable place in the order.
   */
  validTo: string;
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

/** The contract of a person who has none. */
export const ovContract: OvContract = {
  hasContract: false,
  customerId: '',
  status: ContractStatus.DRAFT,
  requiresDigitalSigning: false,
};

/**
 * One shared object, which emptyProfile uses for both of its addresses. Changing it in place would
 * alter both at once, so copy it first.
 */
export const emptyAddress: ProfileAddress = {
  id: '',
  full: '',
  countryCode: '',
  postalCode: '',
  place: '',
  location: '',
};

/**
 * All four amounts refer to the same emptyAmount object, so replace an amount and do not edit it.
 * The NONE right keeps code that checks permissions from offering this account for use.
 */
export const emptyAccount: BankAccount = {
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

/**
 * Grants nothing: each permission is NONE, each flag is false and there are no accounts. Nested
 * objects and arrays are shared by everyone who spreads this profile, so a change to one of them
 * must build a new value.
 */
export const emptyProfile: Profile = {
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
};
