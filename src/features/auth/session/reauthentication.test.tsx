import { fireEvent, render, screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { AuthenticationProvider, PIN_OR_PAN } from '@/features/auth/AuthenticationProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { keepTokens } from './keepTokens';
import { ReAuthenticateProvider, useReAuthenticate } from './ReAuthenticateProvider';

const KADRI = '48704152716';
const onIdentified = vi.fn();
const onRefused = vi.fn();

const Card = () => {
  const { reauthenticate } = useReAuthenticate();
  const onPress = () => reauthenticate(PIN_OR_PAN.PIN).then(onIdentified, onRefused);
  return <PrimaryButton title="Show PIN" handleClick={onPress} />;
};

beforeEach(async () => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  localStorage.clear();
  const tokens = connectBank().signIn(KADRI);
  await keepTokens(tokens, () => false);
  dispatch({ type: 'AUTH_SUCCESS' });
  dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  await loadConfiguration();
  changeConfiguration(() => ({
    lastPerson: {
      authenticationMethod: 'sid',
      personalCode: KADRI,
      personalCodeCountry: 'EE',
      phoneNumber: '',
      name: 'Kadri Lepik',
    },
  }));
  render(
    <GlobalErrorViewProvider>
      <AuthenticationProvider>
        <ModalProvider>
          <ReAuthenticateProvider>
            <Card />
          </ReAuthenticateProvider>
        </ModalProvider>
      </AuthenticationProvider>
    </GlobalErrorViewProvider>,
  );
  fireEvent.click(screen.getByText('Show PIN'));
  await until(() => screen.getByText(/^\d{4}$/));
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the control code goes away once the user has confirmed it', async () => {
  await until(() => expect(onIdentified).toHaveBeenCalledOnce());
  await until(() => expect(screen.queryByText(/^\d{4}$/)).toBeNull());
  expect(onRefused).not.toHaveBeenCalled();
  expect(getState().authentication.authenticationCode).not.toBe('');
});

test.each([
  { way: 'the user cancels', close: () => fireEvent.click(screen.getByText('Cancel')) },
  { way: 'everything on the screen is closed', close: () => emit(Events.CLOSE_MODAL) },
])('the secret stays hidden when $way', async ({ close }) => {
  close();
  await until(() => expect(onRefused).toHaveBeenCalledOnce());
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onIdentified).not.toHaveBeenCalled();
  expect(getState().authentication).toMatchObject({
    authenticated: true,
    inProgress: false,
    reauthenticated: false,
  });
});
