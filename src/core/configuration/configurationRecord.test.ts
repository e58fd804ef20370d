import { until } from '@tests/clock';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getParsedItem, setItemData } from '@/core/storage';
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
const start = async () => {
  vi.resetModules();
  const record = await import('./configurationRecord');
  const { getState } = await import('@/core/store/store');
  return { ...record, operations: record.configurationOperations, getState };
};

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

test('the next start finds what the last one has set, but for what is true of a single run', async () => {
  const first = await start();
  await first.loadConfiguration();
  first.operations.setLastPerson(person);
  first.operations.setInitializing(false);
  first.operations.setCurrentProfileCustomerNumber('123456');
  expect(first.getConfiguration()).toMatchObject({ initializing: false, lastPerson: person });
  expect(first.getState().configuration.configuration.currentProfileCustomerNumber).toBe('123456');
  await until(async () => {
    expect(await getParsedItem(storageKey)).toMatchObject({ currentProfileCustomerNumber: '123456' });
  });

  const second = await start();
  expect(await second.loadConfiguration()).toMatchObject({
    lastPerson: person,
    initializing: true,
    currentProfileCustomerNumber: 'Unidentified',
    blurredBalance: false,
  });
});

test('changes made while the stored record is being read are kept, and so is the stored record', async () => {
  await setItemData(storageKey, { alreadyShownAdvertisements: ['old'], tourHasShown: true });
  const { operations, loadConfiguration } = await start();
  const loading = loadConfiguration();
  operations.setLastPerson(person);
  operations.setAdverismentShown('new');
  await loading;

  const expected = { lastPerson: person, alreadyShownAdvertisements: ['old', 'new'], tourHasShown: true };
  await until(async () => {
    expect(await loadConfiguration()).toMatchObject(expected);
    expect(await getParsedItem(storageKey)).toMatchObject(expected);
  });
});

test('a record that somebody kept reads the current fields, and readers get a new one to be redrawn by', async () => {
  const { operations, loadConfiguration, getConfiguration } = await start();
  const kept = await loadConfiguration();
  operations.setBlurredBalance(true);
  expect(kept.blurredBalance).toBe(true);
  expect({ ...kept }.blurredBalance).toBe(true);
  const changed = getConfiguration();
  expect(changed).not.toBe(kept);
  operations.setBlurredBalance(true);
  expect(getConfiguration()).toBe(changed);
});

test('losing the biometric key leaves the person with the method that enrolled it', async () => {
  const { operations, loadConfiguration, getConfiguration } = await start();
  await loadConfiguration();
  operations.resetBiometricLastPerson();
  expect(getConfiguration().lastPerson).toBeUndefined();
  operations.setLastPerson(person);
  operations.resetBiometricLastPerson();
  expect(getConfiguration().lastPerson).toMatchObject({
    authenticationMethod: 'sid',
    personalCode: person.personalCode,
    personalCodeCountry: 'EE',
    bioEnabled: false,
  });
});

test('a record that can’t be read is not written over', async () => {
  await setItemData(storageKey, { lastPerson: person });
  const { loadConfiguration, operations, getConfiguration } = await start();
  vi.spyOn(localStorage, 'getItem').mockImplementationOnce(() => {
    throw new Error('The storage is busy');
  });

  expect((await loadConfiguration()).lastPerson?.name).toBeUndefined();
  operations.setTourShown(true);

  expect(getConfiguration().tourHasShown).toBe(true);
  expect(await getParsedItem(storageKey)).toEqual({ lastPerson: person });
});
