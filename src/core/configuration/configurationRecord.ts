// The one configuration record of the process and everything that changes it.

import type { AuthenticationMethods } from '@/core/enumerations';
import { getParsedItem, setItemData } from '@/core/storage';
import { updateConfiguration } from '@/core/store/configuration';
import { dispatch } from '@/core/store/store';
import { type Configuration, DEFAULT_CONFIG, withoutBiometrics } from './configuration';

const storageKey = 'configuration-key';

let record: Configuration = { ...DEFAULT_CONFIG, loginJsons: [] };

/** Each change gives readers a new object, so that they are redrawn; one that somebody kept reads the current fields. */
const createView = () => new Proxy(record, { get: (_, field) => Reflect.get(record, field) });
let view = createView();

const subscribers = new Set<() => void>();

export const getConfiguration = () => view;

export const subscribeToConfiguration = (listener: () => void) => {
  subscribers.add(listener);
  return () => {
    subscribers.delete(listener);
  };
};

const replaceRecord = (changes: Partial<Configuration>) => {
  record = { ...record, ...changes };
  view = createView();
  for (const subscriber of subscribers) subscriber();
};

/** What is true of this run only, whatever an earlier one has stored. */
const ofThisRun = () => {
  const { initializing, appVersionInfo, currentProfileCustomerNumber } = record;
  return { initializing, appVersionInfo, currentProfileCustomerNumber };
};

let loading: Promise<void> | undefined;
let isLoaded = false;

const readRecord = async () => {
  try {
    const stored = await getParsedItem<Partial<Configuration>>(storageKey);
    if (typeof stored === 'object') replaceRecord({ ...stored, ...ofThisRun() });
  } finally {
    isLoaded = true;
  }
};

/** Takes over the stored record, once a process. */
export const loadConfiguration = async () => {
  loading ??= readRecord();
  await loading;
  return view;
};

/** Changes the record at once, or as soon as the stored one has been read: no change is lost to the reading. */
export const changeConfiguration = (change: (current: Configuration) => Partial<Configuration>) => {
  if (!isLoaded) {
    const changeLater = () => changeConfiguration(change);
    loadConfiguration().then(changeLater, changeLater);
    return;
  }
  const changes = change(record);
  // The record would be stored as it is already: nobody has to be redrawn.
  if (JSON.stringify({ ...record, ...changes }) === JSON.stringify(record)) return;
  replaceRecord(changes);
  void setItemData(storageKey, record);
  dispatch(updateConfiguration(record));
};

const setter =
  <Field extends keyof Configuration>(field: Field) =>
  (value: Configuration[Field]) =>
    changeConfiguration(() => ({ [field]: value }));

/** What screens may do to the record. Every change is stored at once. */
export const configurationOperations = {
  setContactsPermissionOfferingDisabled: () => setter('contactsPermissionOfferingDisabled')(true),
  setExtendedLoginIsOffered: setter('extendedLoginIsOffered'),
  setShouldUpdateNative: setter('shouldUpdateNative'),
  setGreetingsHiddenList: setter('greetingsHiddenList'),
  setPartnersAdvertisementHidden: setter('partnersAdvertisementHidden'),
  setPayBackPermanentlyHiddenMonth: setter('payBackPermanentlyHiddenMonth'),
  setPayBackHideUntilDate: setter('payBackHideUntilDate'),
  setBiometricsLoginOfferedCount: setter('biometricsLoginOfferedCount'),
  setLastPerson: setter('lastPerson'),
  setCurrentProfileCustomerNumber: setter('currentProfileCustomerNumber'),
  setLoginJsons: setter('loginJsons'),
  setTourShown: setter('tourHasShown'),
  setInitializing: setter('initializing'),
  resetBiometricLastPerson: (method?: AuthenticationMethods) =>
    changeConfiguration(({ lastPerson }) => ({ lastPerson: withoutBiometrics(lastPerson, method) })),
  setAddToWalletAdvertisementOfferedCount: setter('addToWalletAdvertisementOfferedCount'),
  setUserHasDismissedWalletAdvertisement: setter('userHasDismissedWalletAdvertisement'),
  setWalletAdvertisementNextCheckDate: setter('nextWalletAdvertisementCheckDate'),
  setPaybackAdvertismentShown: setter('paybackAdvertisementShown'),
  setPaybackAdvertisementNextCheckDate: setter('nextPaybackAdvertisementCheckDate'),
  setDigitalSaverAdvertisementShown: () => setter('digitalSaverAdvertisementShown')(true),
  setPensaroAdvertisementShown: () => setter('pensaroAdvertisementShown')(true),
  setBlurredBalance: setter('blurredBalance'),
  setAdverismentShown: (id: string) =>
    changeConfiguration(({ alreadyShownAdvertisements }) => ({
      alreadyShownAdvertisements: [...alreadyShownAdvertisements, id],
    })),
  setAdvertisementBannerClosed: (id: string) =>
    changeConfiguration(({ closedAdvertisementBanners }) => ({
      closedAdvertisementBanners: [...closedAdvertisementBanners, id],
    })),
  setZormAdvertisementShown: () => setter('zormAdvertisementShown')(true),
  setDepositCampaignOverviewHideUntilDate: setter('depositCampaignOverviewHideUntilDate'),
  setDepositCampaignSettingsHideUntilDate: setter('depositCampaignSettingsHideUntilDate'),
  clear: () => changeConfiguration(() => ({ ...DEFAULT_CONFIG, ...ofThisRun() })),
};
