/*
 * Checks how the configuration record is loaded, changed and stored, through its exported
 * functions and the real storage helpers. Each test imports the record module afresh, so its
 * in-memory state starts from the defaults while `localStorage` carries over, as it does between
 * two runs of the application. Stored values are read back directly, because the setters do not
 * wait for the write.
 */
import { until } from '@tests/clock';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getParsedItem, setItemData } from '@/core/storage';
import { manifest } from '@/platform/manifest';
import type { LastPerson } from './configuration';

const storageKey = 'configuration-key';

const person: LastPerson = {
  authenticationMethod: 'bio',
  personalCode: '38001085718',
  personalCodeCountry: 'LV',
  phoneNumber: '+37255512345',
  name: 'Mari Maasikas',
  bioEnabled: true,
  bioSignedMethod: 'sid',
};

/** Simulates a new process. */
const start = () => {
  // The record, its loading promise and its read-only flag are module variables. Without the
  // reset, a second import would return the same module, already loaded, and a restart could not
  // be told from a continued run.
  vi.resetModules();
  return import('./configurationRecord');
};

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

test('the configuration persists across a restart, except for per-run fields', async () => {
  const first = await start();
  await first.loadConfiguration();
  const changes = { lastPerson: person, initializing: false, currentProfileCustomerNumber: '123456' };
  first.changeConfiguration(changes);
  expect(first.getConfiguration()).toMatchObject(changes);
  // `changeConfiguration` does not await the write, so the stored value has to be polled for.
  await until(async () => {
    expect(await getParsedItem(storageKey)).toMatchObject({ currentProfileCustomerNumber: '123456' });
  });

  // The stored record holds '123456' and `initializing: false`, but the new process puts its own
  // runtime fields over them.
  const second = await start();
  expect(await second.loadConfiguration()).toMatchObject({
    lastPerson: person,
    initializing: true,
    currentProfileCustomerNumber: 'Unidentified',
    blurredBalance: false,
  });
});

test('changes made while the stored record is loading are merged with it', async () => {
  await setItemData(storageKey, { alreadyShownAdvertisements: ['old'], tourHasShown: true });
  const { changeConfiguration, loadConfiguration } = await start();
  const loading = loadConfiguration();
  changeConfiguration({ lastPerson: person });
  // Nothing is loaded yet, so both changes wait. The function form then receives the loaded
  // record: ['old'] becomes ['old', 'new']. Run at once, it would have started from the empty
  // default list.
  changeConfiguration(({ alreadyShownAdvertisements: shown }) => ({
    alreadyShownAdvertisements: [...shown, 'new'],
  }));
  await loading;

  const expected = { lastPerson: person, alreadyShownAdvertisements: ['old', 'new'], tourHasShown: true };
  await until(async () => {
    expect(await loadConfiguration()).toMatchObject(expected);
    expect(await getParsedItem(storageKey)).toMatchObject(expected);
  });
});

test('an old reference reads current values, and a change creates a new reference for re-rendering', async () => {
  const { changeConfiguration, loadConfiguration, getConfiguration } = await start();
  const kept = await loadConfiguration();
  changeConfiguration({ blurredBalance: true });
  expect(kept.blurredBalance).toBe(true);
  // Spreading reads each field through the proxy as well, so even a copy made from the old
  // reference gets the current value.
  expect({ ...kept }.blurredBalance).toBe(true);
  const changed = getConfiguration();
  expect(changed).not.toBe(kept);
  // The value is already true, so the record is not replaced and the reference stays the same.
  changeConfiguration({ blurredBalance: true });
  expect(getConfiguration()).toBe(changed);
});

test('resetting the biometric key restores the sign-in method used to enrol it', async () => {
  const { changeConfiguration, resetBiometricLastPerson, loadConfiguration, getConfiguration } =
    await start();
  await loadConfiguration();
  // With nobody remembered there is nothing to reset, and no empty person may appear.
  resetBiometricLastPerson();
  expect(getConfiguration().lastPerson).toBeUndefined();
  changeConfiguration({ lastPerson: person });
  // The person is rebuilt around the enrolment method: 'bio' becomes 'sid', and the country
  // changes from 'LV' to the fixed 'EE'.
  resetBiometricLastPerson();
  expect(getConfiguration().lastPerson).toMatchObject({
    authenticationMethod: 'sid',
    personalCode: person.personalCode,
    personalCodeCountry: 'EE',
    bioEnabled: false,
  });
});

test('a late answer about one person changes nothing for another', async () => {
  const { changeConfiguration, changePerson, loadConfiguration, getConfiguration } = await start();
  await loadConfiguration();
  const forget = () => ({ bioEnabled: false });
  // With no person remembered, both codes are undefined and therefore equal. The additional check
  // for a person keeps the change from creating one that has nothing but `bioEnabled`.
  changePerson(undefined, forget);
  expect(getConfiguration().lastPerson).toBeUndefined();
  changeConfiguration({ lastPerson: person });
  changePerson('47101010033', forget);
  expect(getConfiguration().lastPerson).toEqual(person);
  changePerson(person.personalCode, forget);
  expect(getConfiguration().lastPerson).toEqual({ ...person, bioEnabled: false });
});

test('an unreadable record is not overwritten', async () => {
  await setItemData(storageKey, { lastPerson: person });
  const { loadConfiguration, changeConfiguration, getConfiguration } = await start();
  // Only the first read fails. The later reads in this test reach the real storage and show what
  // is still there.
  vi.spyOn(localStorage, 'getItem').mockImplementationOnce(() => {
    throw new Error('The storage is busy');
  });
  vi.spyOn(console, 'warn').mockReturnValue();

  expect((await loadConfiguration()).lastPerson?.name).toBeUndefined();
  // The change takes effect in memory for this run, but the stored person must survive it.
  changeConfiguration({ tourHasShown: true });

  expect(getConfiguration()).toMatchObject({ tourHasShown: true });
  expect(await getParsedItem(storageKey)).toEqual({ lastPerson: person });
});

test.each([
  { version: manifest.runtimeVersion, days: 0 },
  { version: '9.0.0', days: -999 },
])('version $version, once closed, has $days days left after a restart', async ({ version, days }) => {
  // Zero days survive only if the stored version is the running one. For 9.0.0 the stored
  // information is dropped and the default of -999 stays, so an updated application does not start
  // closed.
  await setItemData(storageKey, { appVersionInfo: { received: true, daysRemainingUntilUpdate: 0, version } });
  const { loadConfiguration } = await start();
  expect((await loadConfiguration()).appVersionInfo.daysRemainingUntilUpdate).toBe(days);
});
