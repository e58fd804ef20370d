import { act, fireEvent, render, screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { goHome, openApplication } from '@/platform/browserPhone/life.web';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { WithSecurityScreen } from './PrivacyCover';
import { WithShortSessionEndDialog } from './SessionEndDialog';

// Encryption takes real time, which a controlled clock doesn't know.
vi.mock('@/platform/secureStore', async (importOriginal) => {
  const entries = new Map<string, string>();
  return {
    ...(await importOriginal<object>()),
    getItemAsync: async (name: string) => entries.get(name) ?? null,
    setItemAsync: async (name: string, value: string) => void entries.set(name, value),
    deleteItemAsync: async (name: string) => void entries.delete(name),
  };
});

const KADRI = '48704152716';
let bank: ReturnType<typeof connectBank>;

const signIn = async () => {
  const tokens = bank.signIn(KADRI);
  await keepTokens(tokens, () => false);
  act(() => {
    dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
    dispatch({ type: 'AUTH_SUCCESS' });
  });
};

beforeEach(async () => {
  vi.useFakeTimers();
  localStorage.clear();
  bank = connectBank();
  await signIn();
});
afterEach(() => {
  act(() => dispatch(logout()));
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const cover = () => screen.queryByRole('dialog', { name: 'Ruvo Pank' });
const leaveFor = async (seconds: number) => {
  act(goHome);
  expect(cover()).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  act(openApplication);
};

test('nobody sees the money of a user who is away, nor of one whose session has run out', async () => {
  render(
    <WithSecurityScreen>
      <Text>Balance</Text>
    </WithSecurityScreen>,
  );
  expect(cover()).toBeNull();
  await leaveFor(60);
  expect(cover()).toBeNull();

  await leaveFor(3600);
  expect(cover()).toBeTruthy();
  await signIn();
  expect(cover()).toBeNull();

  await leaveFor(3600);
  act(() => dispatch(logout()));
  expect(cover()).toBeNull();
});

const ask = async () => {
  render(
    <ModalProvider>
      <WithShortSessionEndDialog>
        <Text>Balance</Text>
      </WithShortSessionEndDialog>
    </ModalProvider>,
  );
  act(() => dispatch(setSessionEndingDialogVisible(true)));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.getByText(/session will end in/).textContent).toContain('70 seconds');
};

const isSignedIn = () => getState().authentication.authenticated;

test.each([
  { answer: 'Yes', isBankOpen: true, stays: true },
  { answer: 'Yes', isBankOpen: false, stays: false },
  { answer: 'No', isBankOpen: true, stays: false },
])('$answer, with the bank open: $isBankOpen', async ({ answer, isBankOpen, stays }) => {
  await ask();
  const tokenBefore = getState().tokens.accessToken;
  if (!isBankOpen) bank.intercept(async () => Response.json({}, { status: 401 }));

  fireEvent.click(screen.getByRole('button', { name: answer }));
  await until(() => expect(getState().misc.sessionEndingDialogVisible).toBe(false));

  expect(isSignedIn()).toBe(stays);
  expect(getState().tokens.accessToken === tokenBefore).toBe(false);
});
