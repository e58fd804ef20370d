// Who the bank knows and what they hold there.
import type { Language } from '../graphql.ts';
import type { Amount } from '../values.ts';
import type { Booking } from './bookings.ts';

export type Permission = 'NO_PERMISSION' | 'READ' | 'WRITE' | 'CONSOLIDATED_PAYMENT';

export type ProfileType =
  | 'AUTHORITY_TYPE_OWNER'
  | 'AUTHORITY_TYPE_PARENT'
  | 'AUTHORITY_TYPE_BOARDMEMBER'
  | 'AUTHORITY_TYPE_REPRESENTATIVE';

export type Rights = {
  directOrder: Permission;
  regularPayment: Permission;
  clientData: Permission;
  debitCard: Permission;
  loanAgreement: Permission;
  depositAgreement: Permission;
  canViewAccounts: boolean;
  canViewProfile: boolean;
  canAddAdditionalCreditCard: boolean;
  canAddAdditionalDebitCard: boolean;
  canAddNewCreditCard: boolean;
  canAddNewDebitCard: boolean;
};

export type Account = {
  id: string;
  name: string;
  iban: string;
  currency: string;
  isDefault: boolean;
  openedAt: number;
  /** In cents. */
  overdraft: number;
  bookings: Booking[];
};

export type Address = { place: string; location: string; countryCode: string; postalCode: string };

/** A claim against the customer, for which money is held. */
export type Claim = {
  cents: number;
  heldAt: number;
  claimant: string;
  description: string;
  isThirdParty: boolean;
};

export type StockOption = {
  publishDate: string;
  issuanceDate: string;
  deadlineDate: string;
  unitValue: Amount;
  unitCurrentValue: Amount;
  unitValueTotal: Amount;
  optionCount: number;
};

/** When the customer's data were last reviewed and when they are to be reviewed again. */
export type ClientDataDates = { reviewedAt: number; askFrom: number; dueAt: number };

/** A payment order that isn't booked yet: unconfirmed, awaiting its day, or failed. */
export type Order = {
  id: string;
  stage: 'unconfirmed' | 'awaiting' | 'failed';
  kind: 'RLP' | 'EBILL' | 'STANDING_ORDER';
  account: Account;
  cents: number;
  beneficiaryName: string;
  beneficiaryIban: string;
  reference: string;
  description: string;
  dueAt: number;
  initiatedBy: string;
  failure: string;
};

export type CardKind = 'DEBIT' | 'CREDIT' | 'OV';

export type Card = {
  kind: CardKind;
  number: string;
  state: 'CARD_ACTIVE' | 'CARD_BLOCKED' | 'CARD_ORDERED' | 'CARD_WAITING_ACTIVATION';
  isVirtual: boolean;
  holderName: string;
  holderCode: string;
  /** The account that a debit card draws on, or that a credit line is repaid from. */
  account?: Account;
  /** The credit line: an account whose overdraft is the limit. */
  credit?: Account;
  orderedAt: number;
  activatedAt?: number;
  expiresAt: number;
  pin: string;
};

export type Customer = {
  number: string;
  kind: 'PRIVATE_PERSON' | 'COMPANY';
  name: string;
  firstName: string;
  lastName: string;
  /** Of a private customer. */
  personalCode: string;
  /** Of a company. */
  registryCode: string;
  email: string;
  phoneNumber: string;
  address: Address;
  /** Holds the loyalty card but is no customer of the bank. */
  isLoyaltyOnly: boolean;
  hasMessages: boolean;
  clientData?: ClientDataDates;
  accounts: Account[];
  cards: Card[];
  claims: Claim[];
  orders: Order[];
  options: StockOption[];
  /** Phone numbers through which the customer is paid, and the account each points to. */
  aliases: { phoneNumber: string; iban: string }[];
  hasDonationAgreement: boolean;
  pushSettings: PushSettings;
};

type PushLimit = { isActive: boolean; minAmount: Amount };

export type PushSettings = {
  isActive: boolean;
  incoming: PushLimit;
  outgoing: PushLimit;
  unconfirmedPayments: PushLimit;
};

/** A customer whom a person may act for, and what they may do. */
export type Role = { customer: Customer; type: ProfileType; rights: Rights };

export type Person = {
  personalCode: string;
  firstName: string;
  lastName: string;
  /** In which the person last used the application. */
  language: Language;
  /** With the country prefix; Mobile-ID answers on it. */
  phoneNumber: string;
  username: string;
  customerNumber: string;
  /** The loyalty-card back end's id; absent without a contract. */
  loyaltyId?: string;
  roles: Role[];
  defaultCustomer: string;
  /** For the README and the demonstration page. */
  about: string;
};
