import { screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { KADRI, openScreen, press, see } from '@tests/signInScreens';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { LastPerson } from '@/core/configuration/configuration';
import {
  changeConfiguration,
  getConfiguration,
  loadConfiguration,
} from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { SHOULD_DELETE_BIO } from '@/core/storage';
import { ALLOW_BIO_AUTH, logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { getItem } from '@/platform/keyValueStore';
import { AuthenticateWithBiometricsView } from './AuthenticateWithBiometricsView';
import { AuthenticationKnownUserView } from './AuthenticationKnownUserView';

const biometricKadri: LastPerson = {
  ...KADRI,
  authenticationMethod: 'bio',
  bioEnabled: true,
  bioSignedMethod: 'sid',
};

let bank: ReturnType<typeof connectBank>;

beforeEach(async () => {
  vi.useFakeTimers();
  localStorage.clear();
  await loadConfiguration();
  bank = connectBank();
});
afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const remember = (lastPerson: LastPerson) => changeConfiguration(() => ({ lastPerson }));

describe('a person who signs in with biometrics', () => {
  const starts = () => bank.requests.filter(({ url }) => url.includes('/authorize/bio')).length;
  const settle = () => vi.advanceTimersByTimeAsync(2000);

  test('is asked for a finger once nothing else waits for it', async () => {
    remember(biometricKadri);
    openScreen(AuthenticateWithBiometricsView);
    await see('Dear Kadri');
    await settle();
    expect(starts()).toBe(0);
    dispatch({ type: ALLOW_BIO_AUTH });
    await until(() => expect(starts()).toBe(1));
    await settle();
    expect(starts()).toBe(1);
  });

  test('is not asked again after a failure, but can ask for it', async () => {
    remember(biometricKadri);
    dispatch(logout());
    bank.loseConnection();
    openScreen(AuthenticateWithBiometricsView);
    await see('Technical error');
    await settle();
    expect(screen.getByRole('button', { name: 'Log in with biometrics' })).toBeTruthy();
  });

  test('hears that there is no connection', async () => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    remember(biometricKadri);
    dispatch(logout());
    openScreen(AuthenticateWithBiometricsView);
    await see('No Internet connection');
    expect(starts()).toBe(0);
    await until(() => screen.getByRole('button', { name: 'Log in with biometrics' }));
  });

  test('chooses a method after having signed out', async () => {
    remember({ ...biometricKadri, manualLogout: true });
    dispatch(logout());
    openScreen(AuthenticateWithBiometricsView);
    await see('The page Authentication');
    await settle();
    expect(starts()).toBe(0);
  });
});

describe('a known person', () => {
  test('signs in by one press', async () => {
    remember({ ...KADRI, authenticationMethod: 'mid' });
    openScreen(AuthenticationKnownUserView);
    await press('Log in with Mobile-ID');
    await see(/^\d{4}$/);
    await until(() => expect(getState().authentication.authenticated).toBe(true));
    dispatch(logout());
  });

  test('has to wait until a cancelled sign-in has ended', async () => {
    remember(KADRI);
    openScreen(AuthenticationKnownUserView);
    await press('Log in with Smart-ID');
    await see(/^\d{4}$/);
    await press('Cancel');
    await until(() =>
      expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Log in with Smart-ID' }).disabled).toBe(
        false,
      ),
    );
    expect(getState().authentication.authenticated).toBe(false);
  });

  test('whose finger the phone has forgotten signs in as before, and the key is to go', async () => {
    remember(biometricKadri);
    openScreen(AuthenticationKnownUserView);
    await until(() => screen.getByRole('button', { name: 'Log in with Smart-ID' }));
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
    expect(await getItem(SHOULD_DELETE_BIO)).toBe('true');
  });

  test('is told of a card payment that waits, and needs no second identification for it', async () => {
    remember(KADRI);
    openScreen(AuthenticationKnownUserView);
    await see('Dear Kadri');
    emit(Events.MASTERCARD_PENDING_PAYMENTS);
    await see('Please perform authentication for payment confirmation');
    expect(getState().authentication.masterCardAuth).toBe(true);
  });
});
