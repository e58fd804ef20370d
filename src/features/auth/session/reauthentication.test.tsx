import { fireEvent, screen } from '@testing-library/react';
import { openApp, press, see, until, wait } from '@tests/app';
import { beforeEach, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { getState } from '@/core/store/store';
import { PIN_OR_PAN } from '@/features/auth/AuthenticationProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useReAuthenticate } from './ReAuthenticateProvider';

const onIdentified = vi.fn();
const onRefused = vi.fn();

const Card = () => {
  const { reauthenticate } = useReAuthenticate();
  const onPress = () => reauthenticate(PIN_OR_PAN.PIN).then(onIdentified, onRefused);
  return <PrimaryButton title="Show PIN" handleClick={onPress} />;
};

beforeEach(async () => {
  vi.clearAllMocks();
  await openApp({ content: <Card /> });
  await press('Show PIN');
  await see(/^\d{4}$/);
});

test('the control code is hidden once the user has confirmed it', async () => {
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
  await wait(10_000);
  expect(onIdentified).not.toHaveBeenCalled();
  expect(getState().authentication).toMatchObject({
    authenticated: true,
    inProgress: false,
    reauthenticated: false,
  });
});
