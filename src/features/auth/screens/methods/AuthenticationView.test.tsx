import { screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { KADRI, openScreen, press, see, type } from '@tests/signInScreens';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { AuthenticationView } from './AuthenticationView';

const CODE = 'Personal code or username';
const NUMBER = 'Phone number';

let bank: ReturnType<typeof connectBank>;

beforeEach(async () => {
  vi.useFakeTimers();
  localStorage.clear();
  await loadConfiguration();
  changeConfiguration(() => ({ lastPerson: undefined }));
  bank = connectBank();
});
afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const switchOff = (disabledAuthMethod: { SMART_ID: boolean; MOBILE_ID: boolean }) =>
  bank.intercept(async (request, ask) =>
    request.url.includes('restrictionsInfo') ? Response.json({ disabledAuthMethod }) : ask(request),
  );

const typedInto = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;
const logInButton = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Log in' });
const untilSignedIn = () => until(() => expect(getState().authentication.authenticated).toBe(true));

test('signs in with Smart-ID', async () => {
  openScreen(AuthenticationView);
  await press('Log in with Smart-ID');
  await type(CODE, '48704152716');
  await press('Log in');
  await see(/^\d{4}$/);
  await untilSignedIn();
});

test('signs in with Mobile-ID, whatever form the number is pasted in', async () => {
  openScreen(AuthenticationView);
  await press('Log in with Mobile-ID');
  await type(CODE, '48704152716');
  expect(logInButton().disabled).toBe(true);
  await type(NUMBER, '+372 5550 1001');
  expect(typedInto(NUMBER)).toBe('55501001');
  await press('Log in');
  await untilSignedIn();
});

describe('leaves the form as it was', () => {
  const tryToSignIn = async (code: string) => {
    openScreen(AuthenticationView);
    await press('Log in with Smart-ID');
    await type(CODE, code);
    await press('Log in');
  };

  const expectForm = async (code: string) => {
    await until(() => expect(logInButton().disabled).toBe(false));
    expect(typedInto(CODE)).toBe(code);
    expect(getState().authentication.authenticated).toBe(false);
  };

  test.each([
    { what: 'a refusal', code: '39001010011', message: 'You cancelled logging in with Smart-ID.' },
    { what: 'no answer', code: '39001010033', message: 'Time for entering PIN expired!' },
    { what: 'a person without Smart-ID', code: '38001085718', message: /^No Smart-ID user was found/ },
  ])('after $what', async ({ code, message }) => {
    await tryToSignIn(code);
    await see(message);
    await expectForm(code);
  });

  test('when there is no connection', async () => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    await tryToSignIn(KADRI.personalCode);
    await see('No Internet connection');
    await expectForm(KADRI.personalCode);
    expect(bank.requests.filter(({ url }) => url.includes('/authorize/'))).toEqual([]);
  });

  test('after a cancel, without a word', async () => {
    await tryToSignIn(KADRI.personalCode);
    await see(/^\d{4}$/);
    await press('Cancel');
    await expectForm(KADRI.personalCode);
    await vi.advanceTimersByTimeAsync(5000);
    await expectForm(KADRI.personalCode);
    expect(screen.queryByRole('alert')).toBeNull();
  });
});

test('the form opens with what worked last time', async () => {
  changeConfiguration(() => ({ lastPerson: KADRI }));
  openScreen(AuthenticationView);
  await press('Log in with Mobile-ID');
  await until(() => expect(typedInto(NUMBER)).toBe('55501001'));
  await type(CODE, 'SOMEBODY');
  await type(CODE, 'SOMEBODY ELSE');
  expect(typedInto(CODE)).toBe('SOMEBODY');

  await press('Back');
  await until(() => expect(screen.queryByLabelText(CODE)).toBeNull());
  await press('Log in with Mobile-ID');
  await until(() => expect(typedInto(CODE)).toBe(KADRI.personalCode));
  expect(logInButton().disabled).toBe(false);
});

test('a method that the bank has switched off opens no form', async () => {
  switchOff({ SMART_ID: true, MOBILE_ID: false });
  openScreen(AuthenticationView);
  await vi.advanceTimersByTimeAsync(1000);
  await press('Log in with Smart-ID');
  await vi.advanceTimersByTimeAsync(1000);
  expect(screen.queryByLabelText(CODE)).toBeNull();
});

test('with all methods switched off only a person with biometrics gets in', async () => {
  switchOff({ SMART_ID: true, MOBILE_ID: true });
  changeConfiguration(() => ({ lastPerson: { ...KADRI, bioEnabled: true } }));
  const { unmount } = openScreen(AuthenticationView);
  await vi.advanceTimersByTimeAsync(1000);
  await until(() => screen.getByRole('button', { name: 'Log in with biometrics' }));
  unmount();

  changeConfiguration(() => ({ lastPerson: KADRI }));
  openScreen(AuthenticationView);
  await see('The mobile bank is unable to be accessed at present.');
  await see('Dear Kadri');
});
