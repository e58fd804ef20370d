// What the application remembers about the device and its last user between starts.

import { phoneTime } from '@/core/clock';
import type { AuthenticationMethods, PersonalCodeCountry } from '@/core/enumerations';
import type { LocalizedText } from '@/core/localizedText';

/** The person who signed in last. Updates replace the whole object. */
export type LastPerson = {
  authenticationMethod: AuthenticationMethods;
  personalCode: string;
  personalCodeCountry: PersonalCodeCountry;
  phoneNumber: string;
  name: string;
  previouslyAuthenticatedPersonId?: string;
  userLoggedOut?: boolean;
  manualLogout?: boolean;
  bioEnabled?: boolean;
  /** Until then a biometric sign-in is enough. */
  bioEnabledTimer?: Date | string;
  /** The method with which biometrics were enrolled. */
  bioSignedMethod?: AuthenticationMethods;
};

export type AppVersionInfo = {
  /** A fetch has completed. */
  received: boolean;
  /** Until this native version has to be updated; -999 when no deadline is known. */
  daysRemainingUntilUpdate: number;
  /** The bank requires a newer operating system. */
  hasSdkNotification: boolean;
  /** The installed version that the bank has judged. */
  version?: string;
  /** The last fetch failed, and the rest is from an earlier one. */
  error?: 'Failed';
};

export type DisabledAuthMethods = { SMART_ID: boolean; MOBILE_ID: boolean };

/** A text may be missing in any language. */
export type ServiceNotification = Partial<LocalizedText<{ title?: string | null; details?: string | null }>>;

type ByCustomer<Value> = { [customerNumber: string]: Value };

export type Configuration = {
  extendedLoginIsOffered: boolean;
  /** January is 0. */
  payBackPermanentlyHiddenMonth: ByCustomer<number>;
  payBackHideUntilDate: ByCustomer<string>;
  biometricsLoginOfferedCount: number;
  lastPerson?: LastPerson;
  tourHasShown: boolean;
  shouldUpdateNative: boolean;
  /** The notes on new features that have not been shown yet. */
  featuresList: LocalizedText<string[]>;
  /** The keys of all notes of this native version. */
  expoList: string[];
  /** Start-up is still in progress. */
  initializing: boolean;
  contactsPermissionOfferingDisabled: boolean;
  appVersionInfo: AppVersionInfo;
  addToWalletAdvertisementOfferedCount: number;
  paybackAdvertisementShown: boolean;
  nextPaybackAdvertisementCheckDate: Date | string;
  digitalSaverAdvertisementShown: boolean;
  blurredBalance: boolean;
  alreadyShownAdvertisements: string[];
  depositCampaignSettingsHideUntilDate: ByCustomer<string>;
  disabledAuthMethod: DisabledAuthMethods;
  currentProfileCustomerNumber: string;
  /** The accounts of the development sign-in, as JSON texts. */
  loginJsons?: string[];
};

const startTime = new Date(phoneTime());

export const unknownVersionInfo: AppVersionInfo = {
  received: false,
  daysRemainingUntilUpdate: -999,
  hasSdkNotification: false,
};

export const DEFAULT_CONFIG: Configuration = {
  extendedLoginIsOffered: false,
  payBackPermanentlyHiddenMonth: {},
  payBackHideUntilDate: {},
  biometricsLoginOfferedCount: 0,
  lastPerson: undefined,
  tourHasShown: false,
  shouldUpdateNative: false,
  featuresList: { et: [], en: [], ru: [] },
  expoList: [],
  initializing: true,
  contactsPermissionOfferingDisabled: false,
  appVersionInfo: unknownVersionInfo,
  addToWalletAdvertisementOfferedCount: 0,
  paybackAdvertisementShown: false,
  nextPaybackAdvertisementCheckDate: startTime,
  digitalSaverAdvertisementShown: false,
  blurredBalance: false,
  alreadyShownAdvertisements: [],
  depositCampaignSettingsHideUntilDate: {},
  disabledAuthMethod: { SMART_ID: false, MOBILE_ID: false },
  currentProfileCustomerNumber: 'Unidentified',
};

const emptyTexts = { title: '', details: '' };
export const emptyNotification: ServiceNotification = { et: emptyTexts, en: emptyTexts, ru: emptyTexts };

/** The last person without their biometric key; unchanged if they never enrolled. */
export const withoutBiometrics = (
  person: LastPerson | undefined,
  method?: AuthenticationMethods,
): LastPerson | undefined => {
  if (!person?.bioSignedMethod) return person;
  return {
    authenticationMethod: method ?? person.bioSignedMethod,
    personalCode: person.personalCode ?? '',
    phoneNumber: person.phoneNumber ?? '',
    name: person.name ?? '',
    personalCodeCountry: 'EE',
    bioSignedMethod: person.bioSignedMethod,
    bioEnabled: false,
  };
};
