import { fireEvent, screen } from '@testing-library/react';
import { press, startPhone } from '@tests/biometricPhone';
import { until } from '@tests/clock';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { addEventListener, Events } from '@/core/events';
import { CERTIFICATES_VALID, getParsedItem, SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { checkIfKeysExist } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { BiometricsRow } from '@/features/settings/BiometricsRow';
import { changeSettings } from '@/platform/browserPhone/settings.web';

let phone: Awaited<ReturnType<typeof startPhone>>;
let endListening: () => void;
const onRegistration = vi.fn();

const see = (text: string) => until(() => screen.getByText(text));
const isIdle = () => until(() => expect(getState().misc.biometricToggleLoading).toBe(false));

beforeEach(async () => {
  vi.useFakeTimers();
  onRegistration.mockClear();
  endListening = addEventListener(Events.START_BIOMETRIC_KEY_REGISTRATION, onRegistration);
  phone = await startPhone();
  await setItemData(CERTIFICATES_VALID, 'true');
});
afterEach(() => {
  endListening();
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a phone without fingerprints is set up first', async () => {
  changeSettings({ fingerprints: '' });
  phone.open(<BiometricsRow />);
  fireEvent.click(await see('Biometrics'));
  await see('You have not added your fingerprint on your phone.');
  await press('No');
  await isIdle();
  expect(onRegistration).not.toHaveBeenCalled();
});

test('a user who has second thoughts registers nothing', async () => {
  phone.open(<BiometricsRow />);
  fireEvent.click(await see('Biometrics'));
  await press('No');
  await isIdle();
  expect(onRegistration).not.toHaveBeenCalled();
});

test('a new key is registered only once the old one is gone', async () => {
  await phone.registerKey();
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
  }));
  phone.open(<BiometricsRow />);
  fireEvent.click(await see('Biometrics'));
  await press('Yes');
  await until(() => expect(onRegistration).toHaveBeenCalledOnce());
  expect(await checkIfKeysExist()).toBe(false);
});

test('a user who gives up the key with which they signed in is signed out', async () => {
  await phone.registerKey();
  phone.open(<BiometricsRow />);
  fireEvent.click(await see('Biometrics'));
  await press('Yes');
  await until(() => expect(getState().authentication.authenticated).toBe(false));
  expect(await checkIfKeysExist()).toBe(false);
  expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
});

test('a key that the bank could not be told to forget is remembered for the next sign-in', async () => {
  await phone.registerKey();
  phone.open(<BiometricsRow />);
  phone.intercept((request, ask) =>
    request.method === 'DELETE' ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
  );
  fireEvent.click(await see('Biometrics'));
  await press('Yes');
  await until(async () => expect(await getParsedItem(SHOULD_DELETE_BIO)).toBe(true));
});
