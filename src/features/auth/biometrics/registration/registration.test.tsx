/*
 * Runs the registration of a biometric key through the app's screens, against a test bank and a
 * simulated phone. Each test gets a newly opened app with a button that starts the registration,
 * then plays the user at the prompts. Success is followed up to a sign-in with the new key; a
 * table covers the endings without a key; the last tests cover lost answers and an interrupted
 * run. As pressing the button doesn't wait for the registration, isOver has to come before the
 * outcome is read.
 */
import { screen } from '@testing-library/react';
import { notSee, openApp, press, see, startApp, until } from '@tests/app';
import { beforeEach, expect, test, vi } from 'vitest';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { addEventListener, Events } from '@/core/events';
import { decodeClaims } from '@/core/network/tokens';
import { getParsedItem } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { setBiometricsToggleLoading } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { setSkipBioKeyDeletion } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { startBiometric } from '@/features/auth/signIn/biometric';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBiometricKeyRegistration } from './BiometricKeyRegistrationProvider';

let app: Awaited<ReturnType<typeof openApp>>;

const RegisterButton = () => {
  const { onRegisterBiometricKey } = useBiometricKeyRegistration();
  return <PrimaryButton title="Register" handleClick={onRegisterBiometricKey} />;
};

beforeEach(async () => {
  app = await openApp();
  await startApp(<RegisterButton />);
  // The provider only ever turns this flag off. Turning it on first makes isOver wait for the end
  // of the registration instead of finding false at once.
  dispatch(setBiometricsToggleLoading(true));
});

/**
 * The provider clears the loading flag first and then resets the stored skip flag without waiting
 * for the write. Polling both keeps that write from running on into the next test.
 */
const isOver = async () => {
  await until(() => expect(getState().misc).toMatchObject({ biometricToggleLoading: false }));
  await until(async () => expect(await getParsedItem('skipBioKeyDelete')).toBe(false));
};

test('a key attested by the device and signed by its owner can be used to sign in', async () => {
  const openSettings = vi.fn();
  const endListening = addEventListener(Events.OPEN_PROFILE_SETTINGS_SHEET, openSettings);
  await press('Register');
  await press('Touch sensor');
  // Four digits alone on the screen are the verification code, which shows that the flow went on
  // from the sensor to the owner's signature.
  await until(() => screen.getByText(/^\d{4}$/));
  await isOver();
  endListening();
  expect(openSettings).toHaveBeenCalledOnce();
  // withBiometrics moves the earlier method, 'sid', to bioSignedMethod as it sets
  // authenticationMethod to 'bio'.
  expect(getConfiguration().lastPerson).toMatchObject({
    authenticationMethod: 'bio',
    bioSignedMethod: 'sid',
    bioEnabled: true,
  });
  // The claim comes from the tokens fetched after completion, so it proves that the session was
  // replaced and not merely continued.
  expect(decodeClaims(getState().tokens.accessToken)).toMatchObject({ authenticationMethod: 'BIO_KEY' });

  // Without signing out first, authenticated would already be true and the last check would prove
  // nothing.
  dispatch(logout());
  startBiometric(OAUTH_CLIENT_ID, app.person.personalCode, 'EE');
  await press('Touch sensor');
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: true }));
});

/**
 * isOffered tells whether the new key was sent to the bank before the flow ended; left out, it
 * means no.
 */
type End = { end: string; arrange?: () => unknown; happens: () => Promise<unknown>; isOffered?: boolean };

/**
 * Listed roughly in the order of the flow: the first four fail while the key is being made or
 * checked, the others once the bank has received it.
 */
const ends: End[] = [
  {
    end: 'the bank does not trust the phone',
    arrange: () => app.bank.demo('conditions', { acceptsPhones: false }),
    happens: () => see('Technical error'),
  },
  {
    end: 'there is no connection',
    arrange: () => app.bank.loseConnection(),
    happens: () => see('Technical error'),
  },
  {
    end: 'the phone has no fingerprint',
    arrange: () => changeSettings({ fingerprints: '' }),
    happens: async () => {
      await see(/^Check that your phone has a screen lock/);
      // The registration waits until this message is closed, so without the press isOver would
      // never be met.
      await press('Close');
    },
  },
  {
    end: 'notifications are not allowed',
    arrange: () => changeSettings({ notifications: 'denied' }),
    happens: async () => {
      await see(/^To use biometrics, allow the app to send you notifications/);
      await press('No');
    },
  },
  { end: 'the user postpones it', happens: () => press('Later'), isOffered: true },
  {
    end: 'the sensor is locked',
    // The fifth wrong finger locks the sensor. No press is needed to close the message, as the
    // registration doesn't wait for this one.
    happens: async () => {
      for (let attempt = 1; attempt <= 5; attempt += 1) await press('Wrong finger');
      await see('Too many attempts');
    },
    isOffered: true,
  },
  {
    end: 'the user does not sign',
    happens: async () => {
      await press('Touch sensor');
      await press('Cancel');
    },
    isOffered: true,
  },
  ...[
    { answer: 'wrongCode', message: 'You have selected the wrong verification code.' },
    { answer: 'refuse', message: 'Signing cancelled by user.' },
    { answer: 'noAnswer', message: 'Time for entering PIN expired!' },
  ].map(({ answer, message }) => ({
    end: `the Smart-ID outcome is ${answer}`,
    arrange: () => app.phoneAnswers(answer),
    happens: async () => {
      await press('Touch sensor');
      await see(message);
    },
    isOffered: true,
  })),
  {
    end: 'the connection is lost before the last step',
    // The request is rejected before it reaches the bank, so the lookup that follows finds no
    // registered key and the failure is certain, not unknown.
    arrange: () =>
      app.bank.intercept((request, ask) =>
        request.url.endsWith('/complete') ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
      ),
    happens: async () => {
      await press('Touch sensor');
      await see('Failed to enable biometrics.');
    },
    isOffered: true,
  },
];

test.each(ends)('when $end, nothing is registered', async ({ arrange, happens, isOffered = false }) => {
  await arrange?.();
  const { accessToken } = getState().tokens;
  await press('Register');
  await happens();
  await isOver();
  expect(app.bank.sent('/registration/v2/start/').length > 0).toBe(isOffered);
  expect(getConfiguration().lastPerson?.authenticationMethod).toBe('sid');
  // An unchanged token shows that the old session goes on untouched.
  expect(getState().tokens.accessToken).toBe(accessToken);
});

// Without the answer to '/complete' there is no code, and a lookup of the key decides. Without the
// one to '/authorize/token' the key is active, but the session keeps its old tokens.
test.each(['/complete', '/authorize/token'])(
  'a key that the bank has registered is in use, though its answer to %s was lost',
  async (operation) => {
    // The bank carries out the request and only its answer is lost, once, so later requests get
    // through.
    app.bank.lose(operation, { afterEffect: true, once: true });
    await press('Register');
    await press('Touch sensor');
    await isOver();
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'bio', bioEnabled: true });
    await notSee('Failed to enable biometrics.');
    expect(getState().authentication).toMatchObject({ authenticated: true });
  },
);

test('a registration interrupted by the device ends', async () => {
  // Leaves the flag as a stopped registration would; the provider resets it when the app starts
  // again.
  await setSkipBioKeyDeletion(true);
  await startApp(null);
  await until(async () => expect(await getParsedItem('skipBioKeyDelete')).toBe(false));
});
