import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { KADRI, openScreen, press, see } from '@tests/signInScreens';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  changeConfiguration,
  getConfiguration,
  loadConfiguration,
} from '@/core/configuration/configurationRecord';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import { AskExtendedLoginView } from './AskExtendedLoginView';

let bank: ReturnType<typeof connectBank>;
const longSessions = () => bank.requests.filter(({ url }) => url.includes('/long-session')).length;

beforeEach(async () => {
  vi.useFakeTimers();
  localStorage.clear();
  await loadConfiguration();
  changeConfiguration(() => ({ extendedLoginIsOffered: false }));
  bank = connectBank();
  dispatch({ type: 'REFRESH_TOKENS', payload: bank.signIn(KADRI.personalCode) });
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('whoever wants to stay signed in gets a long session', async () => {
  openScreen(AskExtendedLoginView);
  await press('Yes');
  await see('The page Overview');
  expect(longSessions()).toBe(1);
  expect(getConfiguration().extendedLoginIsOffered).toBe(true);
});

test('a refusal is told, and the offer can still be declined', async () => {
  bank.loseConnection();
  openScreen(AskExtendedLoginView);
  await press('Yes');
  await see('Technical error');
  expect(getConfiguration().extendedLoginIsOffered).toBe(false);
  await press('Not now');
  await see('The page Overview');
});

test('a phone without a screen lock is asked for one, and the offer comes again', async () => {
  changeSettings({ screenLock: false });
  openScreen(AskExtendedLoginView);
  await see('Lock screen');
  await press('Set screen lock');
  await see('The page Overview');
  await until(() => expect(getConfiguration().extendedLoginIsOffered).toBe(false));
  expect(longSessions()).toBe(0);
});
