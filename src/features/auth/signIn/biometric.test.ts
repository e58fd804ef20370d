/*
 * Takes the biometric sign-in through its steps against scripted bank answers: the bank sends a
 * challenge, the phone signs it, the bank checks the signature, reports the status and issues
 * tokens. Signing is replaced by a mock, so a test decides whether the prompt succeeds, fails or
 * is left. Each way of failing is run twice, as a sign-in that shows its error on the screen and
 * as a reauthentication that hands it to a callback. The mocks are shared by the tests and are
 * cleared and given their defaults before each one.
 */
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { createBiometricSignature } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { registerFailureView } from '@/features/auth/failureMessage';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import { translateMessage } from '@/i18n/i18n';
import { leaveBiometric, startBiometric } from './biometric';

// With spy the module keeps its real behaviour and its functions can be mocked one by one. Just
// createBiometricSignature is replaced below.
vi.mock('@/features/auth/biometrics/keys/deviceBiometrics', { spy: true });

const KADRI = '48704152716';

let bank: ReturnType<typeof connectBank>;
let endShowing: () => void;
const showErrorMessage = vi.fn();
const callback = vi.fn();

/** The bank's response to each step. The signature isn't verified. */
const script = (answers: { start?: object; complete?: object | 'lost'; status?: object }) =>
  bank.intercept(async (request, ask) => {
    // A step that a test doesn't script gets a successful answer, so script({}) is a complete
    // sign-in and a test names just the step that goes wrong.
    const { pathname } = new URL(request.url);
    if (pathname.includes('/start/')) {
      return Response.json(answers.start ?? { authenticationSessionId: 'session', challenge: 'sign me' });
    }
    if (pathname.endsWith('/complete')) {
      // Thrown instead of returned, as fetch does when the connection breaks: the bank may have
      // the signature, but the phone gets no answer.
      if (answers.complete === 'lost') throw new TypeError('Failed to fetch');
      return Response.json(answers.complete ?? { bioCompleteStatus: 'COMPLETED' });
    }
    if (pathname.includes('/status/')) {
      return Response.json(answers.status ?? { status: 'COMPLETE', code: 'code', clientId: 'client' });
    }
    return pathname.endsWith('/token') ? Response.json(bank.signIn(KADRI, 'BIO_KEY')) : ask(request);
  });

/**
 * With an outcome callback this is a reauthentication, without one a sign-in.
 */
const start = (outcome?: typeof callback) => startBiometric(OAUTH_CLIENT_ID, KADRI, 'EE', undefined, outcome);

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  localStorage.clear();
  bank = connectBank();
  script({});
  // clearAllMocks forgets the calls, so the default is set again here. Otherwise a rejection from
  // an earlier test could stay in force.
  vi.mocked(createBiometricSignature).mockResolvedValue('signature');
  endShowing = registerFailureView(showErrorMessage);
  changeConfiguration({
    lastPerson: {
      authenticationMethod: 'bio',
      bioSignedMethod: 'sid',
      bioEnabled: true,
      personalCode: KADRI,
      personalCodeCountry: 'EE',
      phoneNumber: '',
      name: 'Kadri Lepik',
    },
  });
});
afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  endShowing();
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the signed challenge signs the user in', async () => {
  start();
  // Checked without waiting: the progress flag has to be set by the time startBiometric returns.
  expect(getState().authentication).toMatchObject({ bioInProgress: true });
  await until(() => expect(getState().tokens.accessToken).toBeTruthy());
  expect(createBiometricSignature).toHaveBeenCalledExactlyOnceWith(
    'sign me',
    expect.any(String),
    expect.any(String),
  );
  expect(getState().authentication).toMatchObject({ authenticated: true, bioInProgress: false });
});

test('whoever leaves before the bank’s answer sees no prompt', async () => {
  start();
  leaveBiometric();
  expect(getState().authentication).toMatchObject({ bioInProgress: false });
  // Enough time for the bank's challenge to arrive. It must then be dropped without opening the
  // prompt.
  await vi.advanceTimersByTimeAsync(5000);
  expect(createBiometricSignature).not.toHaveBeenCalled();
});

test('whoever leaves after the prompt is neither signed in nor told of a failure', async () => {
  // An empty result normally shows an error, as in the table below. Silence here therefore comes
  // from leaving, not from a bank that reported success.
  script({ complete: {} });
  // Leaves while the prompt is open and then still returns a signature, so the flow goes on with
  // an attempt that the user has given up.
  vi.mocked(createBiometricSignature).mockImplementation(async () => {
    leaveBiometric();
    return 'signature';
  });
  start();
  await until(() => expect(getState().authentication).toMatchObject({ bioInProgress: false }));
  await vi.advanceTimersByTimeAsync(5000);
  expect(getState().authentication).toMatchObject({ authenticated: false });
  expect(showErrorMessage).not.toHaveBeenCalled();
});

/**
 * Returns a function, so that the rejection is set inside the test, after beforeEach has set the
 * default. The rejection is the bare code, not an Error.
 */
const refuseToSign = (code: string) => () => {
  vi.mocked(createBiometricSignature).mockRejectedValue(code);
};

describe.each([
  { end: 'the prompt is cancelled', arrange: refuseToSign('BIO_SIGNATURE_CANCELED') },
  {
    end: 'the sensor is locked',
    arrange: refuseToSign('BIO_SIGNATURE_TOO_MANY_ATTEMPTS'),
    message: 'settings.biometrics.verification.tooManyAttempts.android.longText',
  },
  {
    end: 'the key is gone',
    arrange: refuseToSign('BIO_SIGNATURE_NO_KEYS'),
    message: 'settings.biometrics.verification.invalidkeys.android.title',
    isReset: true,
  },
  {
    end: 'another fingerprint has been added to the phone',
    arrange: refuseToSign('BIO_SIGNATURE_INVALIDATED'),
    message: 'settings.biometrics.verification.invalidkeys.android.title',
    isReset: true,
  },
  {
    end: 'the key is not registered at the bank',
    // Has to be a function: the table is built before beforeEach has connected a bank.
    arrange: () => script({ start: { errorCode: 'authentication.biokey.user_not_found' } }),
    message: 'authentication.biometrics.userNotFound.android',
    isReset: true,
  },
  { end: 'the bank can’t be reached', arrange: () => bank.loseConnection(), message: 'errors.noResponse' },
  {
    end: 'the signature is wrong',
    arrange: () => script({ complete: { bioCompleteStatus: 'FAILED' } }),
    message: 'errors.technical',
  },
  {
    end: 'the answer to the signature gets lost',
    arrange: () => script({ complete: 'lost' }),
    message: 'errors.noResponse',
  },
  {
    end: 'the signature check returns no result',
    arrange: () => script({ complete: {} }),
    message: 'bioAuthFailedForm.BIO.title',
  },
  {
    end: 'the identification fails',
    arrange: () => script({ status: { status: 'ERROR', errorCode: 'authentication.biometrics.timeout' } }),
    message: 'authentication.biometrics.timeout',
  },
])('when $end', ({ arrange, message, isReset = false }) => {
  // The flag is true as soon as start() returns, so waiting for false can't succeed before the
  // attempt has ended.
  const isOver = () => expect(getState().authentication).toMatchObject({ bioInProgress: false });

  test('an error shows and the user can retry', async () => {
    arrange();
    start();
    await until(isOver);
    // Leaves time for a second message, which the exact comparison below would catch.
    await vi.advanceTimersByTimeAsync(100);
    expect(getState().authentication).toMatchObject({ authenticated: false, biometricCancelled: true });
    // A cancelled prompt has no message and must show nothing. In the other cases there is exactly
    // one call with exactly one message.
    expect(showErrorMessage.mock.calls).toEqual(message ? [[message]] : []);
    // When the key is of no use any more, the next sign-in falls back from bio to sid, the method
    // in bioSignedMethod. After a passing failure, such as a locked sensor, it stays bio.
    expect(getConfiguration().lastPerson?.authenticationMethod).toBe(isReset ? 'sid' : 'bio');
  });

  test('a reauthentication tells its caller alone why, once, and keeps the session', async () => {
    // There has to be a session already, since the test checks that a failed reauthentication
    // doesn't end it.
    dispatch({ type: 'AUTH_SUCCESS' });
    arrange();
    start(callback);
    await until(isOver);
    await vi.advanceTimersByTimeAsync(100);
    // The caller gets a translated reason, for example that of errors.noResponse when the
    // connection is lost. A cancelled prompt and the general errors.technical give an empty
    // object.
    expect(callback).toHaveBeenCalledExactlyOnceWith(
      message && message !== 'errors.technical' ? { reason: translateMessage(message) } : {},
    );
    expect(getState().authentication).toMatchObject({ authenticated: true });
    expect(showErrorMessage).not.toHaveBeenCalled();
    // Holds for the cases with isReset, too: a reauthentication leaves the remembered method
    // alone.
    expect(getConfiguration().lastPerson?.authenticationMethod).toBe('bio');
  });
});
