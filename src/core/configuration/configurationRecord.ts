// The persisted configuration.

import type { AuthenticationMethods } from '@/core/enumerations';
import { createListeners } from '@/core/listeners';
import { diagnose } from '@/core/reporting/diagnostics';
import { getParsedItem, setItemData } from '@/core/storage';
import { nativeVersion } from '@/platform/application';
import { manifest } from '@/platform/manifest';
import {
  type AppVersionInfo,
  type Configuration,
  DEFAULT_CONFIG,
  type LastPerson,
  withoutBiometrics,
} from './configuration';

const storageKey = 'configuration-key';

let record: Configuration = { ...DEFAULT_CONFIG, loginJsons: [] };

/** A new reference per change triggers re-renders; a stale reference still reads current values. */
const createView = () => new Proxy(record, { get: (_, field) => Reflect.get(record, field) });
let view = createView();

const { subscribe, notify } = createListeners();

export const getConfiguration = () => view;

export const subscribeToConfiguration = subscribe;

const replaceRecord = (changes: Partial<Configuration>) => {
  record = { ...record, ...changes };
  view = createView();
  notify();
};

/** Runtime fields, which stored values never overwrite. */
const runtimeFields = () => {
  const { initializing, appVersionInfo, currentProfileCustomerNumber } = record;
  return { initializing, appVersionInfo, currentProfileCustomerNumber };
};

/** A version that may no longer be used stays closed after a restart without a connection. */
const isClosedVersion = (info: AppVersionInfo | undefined) =>
  info?.daysRemainingUntilUpdate === 0 && info.version === (nativeVersion || manifest.runtimeVersion);

let loading: Promise<void> | undefined;
let isLoaded = false;
/** A record that could not be read may still be there, so this run must not write over it. */
let isReadOnly = false;

const readRecord = async () => {
  try {
    const stored = await getParsedItem<Partial<Configuration>>(storageKey);
    if (typeof stored === 'object') {
      const closed = isClosedVersion(stored?.appVersionInfo) && { appVersionInfo: stored?.appVersionInfo };
      replaceRecord({ ...stored, ...runtimeFields(), ...closed });
    }
  } catch (error) {
    diagnose('Failed to read the configuration, ', error);
    isReadOnly = true;
  }
  isLoaded = true;
};

/** Loads the stored configuration, once per process. After a read error the defaults stay. */
export const loadConfiguration = async () => {
  loading ??= readRecord();
  await loading;
  return view;
};

type Change = Partial<Configuration> | ((current: Configuration) => Partial<Configuration>);

/** Applies and stores a change: now, or once the stored configuration, which would undo it, has loaded. */
export const changeConfiguration = (change: Change) => {
  if (!isLoaded) {
    void loadConfiguration().then(() => changeConfiguration(change));
    return;
  }
  const changes = typeof change === 'function' ? change(record) : change;
  // Unchanged: skips the write and the re-render.
  if (JSON.stringify({ ...record, ...changes }) === JSON.stringify(record)) return;
  replaceRecord(changes);
  if (!isReadOnly) void setItemData(storageKey, record);
};

/** For what an answer says of a person: by the time that it comes, another may have signed in. */
export const changePerson = (
  personalCode: string | undefined,
  change: (person: LastPerson) => Partial<LastPerson>,
) =>
  changeConfiguration(({ lastPerson }) =>
    lastPerson?.personalCode === personalCode && lastPerson
      ? { lastPerson: { ...lastPerson, ...change(lastPerson) } }
      : {},
  );

/** Forgets all that the phone remembers. */
export const clearConfiguration = () =>
  changeConfiguration({ ...DEFAULT_CONFIG, loginJsons: [], ...runtimeFields() });

export const resetBiometricLastPerson = (method?: AuthenticationMethods) =>
  changeConfiguration(({ lastPerson }) => ({ lastPerson: withoutBiometrics(lastPerson, method) }));
