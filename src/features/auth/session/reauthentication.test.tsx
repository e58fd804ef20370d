/*
 * Follows a re-authentication from a button on a minimal screen to the outcome that its caller
 * receives. One table ends the control code in different ways, the other answers the biometric
 * prompt, and both compare every call of one shared mock.
 */
import { notSee, openApp, press, see, startApp, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { PIN_OR_PAN } from '@/features/auth/AuthenticationProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useReAuthenticate } from './ReAuthenticateProvider';

const CODE = /^\d{4}$/;
const onEnd = vi.fn();

const Card = () => {
  const { reauthenticate } = useReAuthenticate();
  const onPress = () => reauthenticate(PIN_OR_PAN.PIN).then(onEnd);
  return <PrimaryButton title="Show PIN" handleClick={onPress} />;
};

const showPin = async (method?: 'BIO_KEY') => {
  // The mock outlives each test, so earlier outcomes would otherwise count.
  onEnd.mockClear();
  await openApp({ method });
  await startApp(<Card />);
  await press('Show PIN');
};

test.each([
  { end: 'the user confirms it', happens: () => wait(5000), identity: 'confirmed' },
  { end: 'the user cancels it', happens: () => press('Cancel'), identity: 'cancelled' },
  { end: 'everything on the screen closes', happens: () => emit(Events.CLOSE_MODAL), identity: 'cancelled' },
  { end: 'the user signs out', happens: () => dispatch(logout()), identity: 'cancelled' },
])('a control code goes when $end, and the caller learns it once', async ({ happens, identity }) => {
  await showPin();
  await see(CODE);
  await happens();
  await notSee(CODE);
  // Leaves time for a late second outcome, which would add a call and fail the comparison.
  await wait(10_000);
  expect(onEnd.mock.calls).toEqual([[identity]]);
  expect(getState().authentication).toMatchObject({
    inProgress: false,
    reauthenticated: identity === 'confirmed',
  });
});

test.each([
  { answer: 'Touch sensor', result: 'confirms', identity: 'confirmed' },
  { answer: 'Later', result: 'does not confirm', identity: {} },
])('the biometric prompt answered with "$answer" $result the user', async ({ answer, identity }) => {
  await showPin('BIO_KEY');
  await press(answer);
  await until(() => expect(onEnd.mock.calls).toEqual([[identity]]));
});
