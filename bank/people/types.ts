// People, customers and accounts. A feature keeps its own data about them with `defineState`.

import type { ProfileType } from '../schema.generated.ts';
import type { Language } from '../server/language.ts';
import type { Amount } from '../server/money.ts';
import type { Booking } from './bookings.ts';

export type Permission = 'NO_PERMISSION' | 'READ' | 'WRITE' | 'CONSOLIDATED_PAYMENT';

export type Rights = {
  directOrder: Permission;
  regularPayment: Permission;
  clientData: Permission;
  debitCard: Permission;
  loanAgreement: Permission;
  depositAgreement: Permission;
  /** Securities and share options. */
  security: Permission;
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
  /** Where somebody starts who hasn't chosen another. */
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

export type Customer = {
  number: string;
  kind: 'PRIVATE_PERSON' | 'COMPANY';
  name: string;
  firstName: string;
  lastName: string;
  /** Private customers only. */
  personalCode: string;
  /** Companies only. */
  registryCode: string;
  email: string;
  phoneNumber: string;
  /** Where the customer gets their mail. */
  address: Address;
  /** Where the state's register has them. */
  registeredAddress: Address;
  /** Holds the loyalty card but is no customer of the bank. */
  isLoyaltyOnly: boolean;
  clientData?: ClientDataDates;
  accounts: Account[];
  claims: Claim[];
  options: StockOption[];
};

/** A customer whom a person may act for, and what they may do. */
export type Role = {
  customer: Customer;
  type: ProfileType;
  rights: Rights;
  /** By IBAN. Without it, `rights.directOrder` holds for every account. */
  accountRights?: Record<string, Permission>;
  /** For the accounts that `accountRights` doesn't name. By default they are hidden. */
  defaultAccountRight?: Permission;
};

export type Person = {
  personalCode: string;
  firstName: string;
  lastName: string;
  /** The language in which the person last used the application. */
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
