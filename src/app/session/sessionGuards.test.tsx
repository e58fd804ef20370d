/*
 * Tests two wrappers around the content: the cover that hides it in the background, and the dialog
 * that warns of the session's end. Before each test openApp runs without content, which leaves a
 * bank, a person and the store to work with, and the test renders its wrapper around a line of
 * text. Leaving and returning are played by lifecycle calls, and the outcome is read from the
 * screen and the store.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { openApp, startApp, until, wait } from '@tests/app';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { WithSecurityScreen } from './PrivacyCover';
import { WithShortSessionEndDialog } from './SessionEndDialog';

let app: Awaited<ReturnType<typeof openApp>>;

/**
 * Signs in without any screen: the tokens are kept first, then put into the store, and only then
 * is the user marked as signed in.
 */
const signIn = async () => {
  const tokens = app.bank.signIn(app.person.personalCode);
  await keepTokens(tokens, () => false);
  act(() => {
    dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
    dispatch({ type: 'AUTH_SUCCESS' });
  });
};

beforeEach(async () => {
  app = await openApp({ content: null });
});

const cover = () => screen.queryByRole('dialog', { name: 'Ruvo Pank' });
/**
 * Also checks that the cover is up while away. The timers run on during the absence, so a long one
 * lets the session expire.
 */
const leaveFor = async (seconds: number) => {
  act(goHome);
  expect(cover()).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  act(openApplication);
};

test('the security screen shows in the background, and stays after the session has expired', async () => {
  cleanup();
  render(
    <WithSecurityScreen>
      <Text>Balance</Text>
    </WithSecurityScreen>,
  );
  expect(cover()).toBeNull();
  await leaveFor(60);
  expect(cover()).toBeNull();

  // After an hour the session is over and the cover stays on return. Either a new sign-in or a
  // sign-out takes it away, and both are tried.
  await leaveFor(3600);
  expect(cover()).toBeTruthy();
  await signIn();
  expect(cover()).toBeNull();

  await leaveFor(3600);
  act(() => dispatch(logout()));
  expect(cover()).toBeNull();
});

/**
 * Expects the full 70 seconds each time, so the second warning after a Yes shows that the
 * countdown starts anew.
 */
const warn = async () => {
  act(() => dispatch(setSessionEndingDialogVisible(true)));
  await wait(1000);
  expect(screen.getByText(/session will end in/).textContent).toContain('70 seconds');
};

const ask = async () => {
  await startApp(
    <WithShortSessionEndDialog>
      <Text>Balance</Text>
    </WithShortSessionEndDialog>,
  );
  await warn();
};

const isSignedIn = () => getState().authentication.authenticated;

test.each([
  { answer: 'Yes', isBankOpen: true, stays: true },
  { answer: 'Yes', isBankOpen: false, stays: false },
  { answer: 'No', isBankOpen: true, stays: false },
])(
  'pressing $answer in the session dialog, token refresh succeeds: $isBankOpen',
  async ({ answer, isBankOpen, stays }) => {
    await ask();
    const tokenBefore = getState().tokens.accessToken;
    // Refuses every request, the token refresh included, so a Yes ends the session just as a No
    // does.
    if (!isBankOpen) app.bank.intercept(async () => Response.json({}, { status: 401 }));

    fireEvent.click(screen.getByRole('button', { name: answer }));
    await until(() => expect(getState().misc).toMatchObject({ sessionEndingDialogVisible: false }));

    expect(isSignedIn()).toBe(stays);
    // True in all three rows: the token is a new one after a refresh and gone after the session's
    // end.
    expect(getState().tokens.accessToken === tokenBefore).toBe(false);

    if (!stays) return;
    await wait(1000);
    await warn();
  },
);
