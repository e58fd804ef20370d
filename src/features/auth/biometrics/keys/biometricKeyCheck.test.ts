/*
 * Checks when a biometric key is given up and what that does to the session, the stored
 * configuration and the error view. The device functions are replaced with set answers, while the
 * store, the configuration and the bank connection are set up afresh before each test. Most tests
 * call arrange to describe the phone and the bank, run the check on a fake clock, and then look at
 * what was deleted and whether the user is still signed in.
 */
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import type { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import * as analytics from '@/core/reporting/analytics';
import { setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch, getState } from '@/core/store/store';
import { registerFailureView } from '@/features/auth/failureMessage';
import { checkBioPublicKey, findMismatches } from './biometricKeyCheck';
import * as device from './deviceBiometrics';

// With spy the module keeps its real functions but records their calls; arrange and beforeEach
// then override the ones that would reach the device or the bank.
vi.mock('./deviceBiometrics', { spy: true });

const showErrorMessage = vi.fn();
let endShowing: () => void;
/**
 * Kept outside the store, because a sign-out ends the session before the test compares the token
 * used for the deletion.
 */
let accessToken: string;

/**
 * The state in which nothing is wrong. Each case changes just the facts it is about.
 */
const phone = { hasKeys: true, isAvailable: true, isEnrolled: true, isRegistered: true };

/**
 * Sets the device's and the bank's answers and stores a last person with biometrics on. The method
 * is how that person signed in: "bio" leads to a sign-out when the key is given up, "sid" doesn't.
 * The bioSignedMethod is what the authentication method falls back to afterwards.
 */
const arrange = async (changes: Partial<typeof phone>, method: AuthenticationMethods = 'sid') => {
  const { hasKeys, isAvailable, isEnrolled, isRegistered } = { ...phone, ...changes };
  vi.mocked(device.checkIfKeysExist).mockResolvedValue(hasKeys);
  vi.mocked(device.checkIfBiometricsAvailable).mockResolvedValue(isAvailable);
  vi.mocked(device.isBiometricsEnrolled).mockResolvedValue(isEnrolled);
  vi.mocked(device.checkIfBiometricKeysExistOnDatabase).mockResolvedValue({
    isTurnedOnServer: isRegistered,
    documentNumberExpired: false,
    documentNumberExpiresSoon: false,
    expiryDate: null,
  });
  changeConfiguration({
    lastPerson: {
      authenticationMethod: method,
      bioSignedMethod: 'sid',
      bioEnabled: true,
      personalCode: '48704152716',
      personalCodeCountry: 'EE',
      phoneNumber: '',
      name: 'Kadri Lepik',
    },
  });
};

// The bank has to be connected before it can sign anyone in, and its tokens go into the store so
// that the check runs within a session. Clearing the mocks resets the recorded calls, which the
// tests count.
beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  localStorage.clear();
  const tokens = connectBank().signIn('48704152716');
  accessToken = tokens.accessToken;
  dispatch({ type: 'AUTH_SUCCESS' });
  dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  vi.mocked(device.deleteBiometricKey).mockResolvedValue('BIO_KEYS_DELETED');
  endShowing = registerFailureView(showErrorMessage);
});
// Clears a shown error, withdraws the view and signs out, so that no session or message reaches
// the next test. The real clock returns after that.
afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  endShowing();
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The check is started without awaiting it, so that the loading flag can be seen while it runs.
 * The fake clock moves only when told to, so awaiting first would hang on any timer inside. After
 * 10 seconds the run must end, and 5 seconds later the flag must be off.
 */
const check = async () => {
  const run = checkBioPublicKey();
  expect(getState().misc).toMatchObject({ biometricCheckLoading: true });
  await vi.advanceTimersByTimeAsync(10_000);
  await run;
  await vi.advanceTimersByTimeAsync(5000);
  expect(getState().misc).toMatchObject({ biometricCheckLoading: false });
};

/**
 * No mismatch: the key can stay.
 */
const settled = { isDroppedByBank: false, isUnusable: false };

// A key missing at the bank counts as dropped unless it is being registered at that moment. When
// the phone has lost it as well, the result is dropped alone and isUnusable stays false, so the
// two findings don't appear together.
test.each([
  { facts: {}, found: settled },
  { facts: { isAvailable: false }, found: { ...settled, isUnusable: true } },
  { facts: { isEnrolled: false }, found: { ...settled, isUnusable: true } },
  { facts: { hasKeys: false }, found: { ...settled, isUnusable: true } },
  { facts: { isRegistered: false }, found: { ...settled, isDroppedByBank: true } },
  { facts: { isRegistered: false, isRegistering: true }, found: settled },
  { facts: { isRegistered: false, hasKeys: false }, found: { ...settled, isDroppedByBank: true } },
])('$facts means $found', ({ facts, found }) => {
  expect(findMismatches({ ...phone, isRegistering: false, ...facts })).toEqual(found);
});

// Even a user who signed in with biometrics is left alone when both sides agree.
test('a key present on both the device and the server is kept', async () => {
  await arrange({}, 'bio');
  await check();
  expect(device.deleteBiometricKey).not.toHaveBeenCalled();
  expect(getConfiguration().lastPerson?.bioEnabled).toBe(true);
});

test('a network error does not delete the key', async () => {
  await arrange({ isAvailable: false });
  // Has to follow arrange, which sets an answer for the same function. The phone alone would call
  // for a deletion here, yet without the bank's answer nothing is deleted.
  vi.mocked(device.checkIfBiometricKeysExistOnDatabase).mockRejectedValue(new Error('No answer'));
  await check();
  expect(device.deleteBiometricKey).not.toHaveBeenCalled();
});

test('a key being registered is not deleted for being missing on the server', async () => {
  await arrange({ isRegistered: false });
  // This stored mark tells the check that a registration is under way, the isRegistering of the
  // table above.
  await setItemData('skipBioKeyDelete', 'true');
  await check();
  expect(device.deleteBiometricKey).not.toHaveBeenCalled();
});

// Three ways to lose the key with the same outcome. The event texts spell out the values the check
// saw and are compared in full, so a change in how they are put together fails here.
test.each([
  {
    what: 'fingerprints are gone',
    changes: { isAvailable: false, isEnrolled: false },
    event: 'on checkBioPublicKey: ((true || true) && true) || (false && true)',
  },
  {
    what: 'phone has lost the key',
    changes: { hasKeys: false },
    event: 'on checkBioPublicKey: ((false || false) && false) || (true && true)',
  },
  {
    what: 'bank has dropped the key',
    changes: { isRegistered: false },
    event: 'isAuthenticated and app knows its on but on the database its already off',
  },
])(
  'when the $what, a user who signed in with biometrics is signed out and shown an error',
  async ({ changes, event }) => {
    const track = vi.spyOn(analytics, 'registerMatomoEvent');
    await arrange(changes, 'bio');
    await check();
    expect(getState().authentication).toMatchObject({ authenticated: false });
    // The error may appear some time after the sign-out, so the test waits for it instead of
    // looking once.
    await until(() => expect(showErrorMessage).toHaveBeenCalledOnce());
    // The deletion at the bank needs the token of the session that has just ended.
    expect(device.deleteBiometricKey).toHaveBeenCalledExactlyOnceWith(accessToken);
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
    // Comparing the whole list of calls also proves that a single event was sent.
    expect(track.mock.calls).toEqual([['Delete Biometrics', `DELETE biometrics ${event}`]]);
  },
);

// Signing in by another method doesn't depend on the key, so the session survives its loss and
// just the biometric setting changes.
test.each([
  { what: 'the bank has dropped the key', hasKeys: true },
  { what: 'both the phone and the bank have lost the key', hasKeys: false },
])(
  'a user who signed in by another method stays signed in when $what, and biometrics go off',
  async ({ hasKeys }) => {
    await arrange({ isRegistered: false, hasKeys }, 'sid');
    await check();
    // With a key still on the phone there must be one deletion with the current token. With none
    // left there is nothing to delete, but the setting is turned off all the same.
    expect(vi.mocked(device.deleteBiometricKey).mock.calls).toEqual(hasKeys ? [[accessToken]] : []);
    expect(getState().authentication).toMatchObject({ authenticated: true });
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
    // The user is not interrupted with an error, since the way they signed in still works.
    expect(showErrorMessage).not.toHaveBeenCalled();
  },
);
