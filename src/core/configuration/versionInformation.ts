// The bank's two remote configuration files: required updates with their release notes,
// and disabled sign-in methods.

import { countDaysUntil } from '@/core/bankCalendar';
import { phoneTime, setBankTime } from '@/core/clock';
import { expoVersion, restDefaultHeader } from '@/core/device/device';
import { EXPO_VERSION_INFO } from '@/core/network/endpoints';
import { nativeVersion } from '@/platform/application';
import { brand, model, osVersion } from '@/platform/device';
import { platformFetch } from '@/platform/http';
import {
  type AppVersionInfo,
  type Configuration,
  type DisabledAuthMethods,
  type ServiceNotification,
  unknownVersionInfo,
} from './configuration';

type FeatureNotes = { [noteKey: string]: Partial<Record<'et' | 'en' | 'ru', string[]>> };

type VersionEntry = {
  features?: FeatureNotes;
  /** The deadline after which this native version must be updated. */
  ttl?: string;
  /** The lowest supported Android version. */
  android_sdk?: string;
};

export type VersionInformation = {
  expo_app: { [nativeVersion: string]: VersionEntry };
  latestNative: { android: string };
};

export type Restrictions = {
  disabledAuthMethod?: Partial<DisabledAuthMethods>;
  appDownTime?: boolean;
  appWarning?: boolean;
  appDownTimeNotification?: ServiceNotification;
  appWarningNotification?: ServiceNotification;
};

/** Request timeout: start-up waits for these files. */
const timeLimit = 10_000;
/** In milliseconds: how long a cache may have kept them. */
const LONGEST_KEPT = 48 * 60 * 60 * 1000;

const urlOf = (fileName: string) => {
  const query = {
    os_family: 'android',
    brand,
    model,
    os_version: osVersion,
    app_version: nativeVersion ?? '',
    build_number: expoVersion,
  };
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${EXPO_VERSION_INFO}/${fileName}?${pairs.join('&')}`;
};

/** The answer's date also sets the bank's clock, by which the last day of a version is judged. */
const getAppVersionInfo = async (address: string) => {
  const askedAt = phoneTime();
  const response = await platformFetch(address, {
    headers: { ...restDefaultHeader, 'Cache-Control': 'no-cache' },
    timeLimit,
  });
  if (!response.ok) throw new Error(`The bank responded with ${response.status}`);
  const answer = await response.json();
  // Not before the answer has been parsed: a hotel's sign-in page has a date of its own.
  setBankTime(Date.parse(response.headers.get('Date') ?? ''), askedAt, LONGEST_KEPT);
  return answer;
};

export const fetchVersionInformation = (): Promise<VersionInformation> =>
  getAppVersionInfo(urlOf('ejavvs.json'));

export const fetchRestrictions = (): Promise<Restrictions> =>
  getAppVersionInfo(urlOf('restrictionsInfo.json'));

/** Whether a dotted version is older than another one: 9.9.1 is older than 9.10.0. */
export const isOlderVersion = (version: string, other: string) => {
  const [numbers, otherNumbers] = [version.split('.').map(Number), other.split('.').map(Number)];
  const length = Math.max(numbers.length, otherNumbers.length);
  for (let index = 0; index < length; index++) {
    const difference = (numbers[index] ?? 0) - (otherNumbers[index] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
};

const versionInfoOf = (
  { ttl, android_sdk }: VersionEntry,
  version: string,
  systemVersion: string,
): AppVersionInfo => {
  if (!ttl) return { ...unknownVersionInfo, received: true, version };
  return {
    received: true,
    version,
    daysRemainingUntilUpdate: Math.max(countDaysUntil(ttl), 0),
    hasSdkNotification: Number(android_sdk) > Number.parseFloat(systemVersion),
  };
};

/** What the file means for the installed version on this phone. */
export const readVersionInformation = (
  { expo_app, latestNative }: VersionInformation,
  installed: { nativeVersion: string | null; runtimeVersion: string; osVersion: string },
  shownNotes: readonly string[],
): Pick<Configuration, 'shouldUpdateNative' | 'featuresList' | 'expoList' | 'appVersionInfo'> => {
  const version = installed.nativeVersion || installed.runtimeVersion;
  const entry = expo_app[version] ?? {};
  const features = entry.features ?? {};
  const newNotes = Object.keys(features)
    .filter((key) => !shownNotes.includes(key))
    .sort()
    .reverse();
  const textsIn = (language: 'et' | 'en' | 'ru') =>
    newNotes.flatMap((key) => features[key]?.[language] ?? []);
  return {
    shouldUpdateNative: installed.nativeVersion
      ? isOlderVersion(installed.nativeVersion, latestNative.android)
      : false,
    featuresList: { et: textsIn('et'), en: textsIn('en'), ru: textsIn('ru') },
    expoList: Object.keys(features),
    appVersionInfo: versionInfoOf(entry, version, installed.osVersion),
  };
};
