/*
 * Drives the biometrics row of the settings through the whole app against a simulated bank and
 * phone, and checks what is left in the store, the configuration, the phone and the bank.
 * `beforeEach` opens a new app and listens for the registration event, so a test can tell whether
 * a registration began and whether a key still existed then. Several tests hold back or lose the
 * bank's answers, then sign in again before the delay is over, to show that an old answer does not
 * disturb what came after it.
 */
import { act } from '@testing-library/react';
import { field, openApp, press, see, settled, startApp, type, until, wait } from '@tests/app';
import { registerBiometricKey } from '@tests/biometricKey';
import { beforeEach, expect, test, vi } from 'vitest';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { addEventListener, Events } from '@/core/events';
import { CERTIFICATES_VALID, getParsedItem, SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { checkIfKeysExist } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { signOut } from '@/features/auth/session/signOut';
import { startSmartId } from '@/features/auth/signIn/remote';
import { BiometricsRow } from '@/features/settings/preferences/BiometricsRow';
import { changeSettings } from '@/platform/browserPhone/settings.web';

/**
 * Replaced before each test; `deleteLate` reads it when called, so it acts on the bank of the
 * running test.
 */
let app: Awaited<ReturnType<typeof openApp>>;
/** Reports whether a key still existed at that moment. */
const onRegistration = vi.fn(checkIfKeysExist);

const isIdle = () => until(() => expect(getState().misc).toMatchObject({ biometricToggleLoading: false }));

beforeEach(async () => {
  // Forgets the calls of the previous test but keeps `checkIfKeysExist` as the implementation.
  onRegistration.mockClear();
  app = await openApp();
  await setItemData(CERTIFICATES_VALID, 'true');
  // Returned because Vitest runs a function returned from `beforeEach` as the teardown of that
  // test.
  return addEventListener(Events.START_BIOMETRIC_KEY_REGISTRATION, onRegistration);
});

test('without enrolled fingerprints the user is asked to enrol one first', async () => {
  changeSettings({ fingerprints: '' });
  await startApp(<BiometricsRow />);
  await press('Biometrics');
  // This question appears only after `turnOn` has found the enrolment check negative twice; the
  // confirmation to enable is then never asked.
  await see('You have not added your fingerprint on your phone.');
  await press('No');
  await isIdle();
  expect(onRegistration).not.toHaveBeenCalled();
});

test('cancelling registers no key', async () => {
  await startApp(<BiometricsRow />);
  await press('Biometrics');
  await press('No');
  await isIdle();
  expect(onRegistration).not.toHaveBeenCalled();
});

test('a new key is registered only after the old one is deleted', async () => {
  await registerBiometricKey();
  // With `bioEnabled` off while the key remains, the toggle takes the path that turns biometrics
  // on and finds an old key to delete first.
  changeConfiguration(({ lastPerson }) => ({
    lastPerson: lastPerson && { ...lastPerson, bioEnabled: false },
  }));
  await startApp(<BiometricsRow />);
  await press('Biometrics');
  await press('Yes');
  // The listener looks for a key at the moment of the event, so `false` proves that the deletion
  // was over before the registration was announced.
  await until(() => expect(onRegistration).toHaveResolvedWith(false));
  expect(onRegistration).toHaveBeenCalledOnce();
});

test('deleting the key used to sign in signs the user out', async () => {
  await registerBiometricKey();
  await startApp(<BiometricsRow />);
  await press('Biometrics');
  await press('Yes');
  // Signing out does not wait for the deletion, so the two outcomes are awaited separately.
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: false }));
  await until(async () => expect(await checkIfKeysExist()).toBe(false));
  expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
});

/**
 * Holds each DELETE under `/registration/` for 25 seconds before passing it on, so the bank acts
 * on it only then. Other requests pass at once.
 */
const deleteLate = () =>
  app.bank.on('/registration/', async (request, ask) => {
    if (request.method === 'DELETE') await new Promise((resolve) => setTimeout(resolve, 25_000));
    return ask(request);
  });

test('a late deletion of the key used to sign in does not end the next session', async () => {
  const { bank, person } = app;
  await registerBiometricKey();
  await startApp(<BiometricsRow />);
  deleteLate();
  await press('Biometrics');
  await press('Yes');
  await until(() => expect(getState().authentication).toMatchObject({ authenticated: false }), 5);
  // The next session opens while the deletion is still held back.
  const tokens = bank.signIn(person.personalCode);
  await keepTokens(tokens, () => false);
  openSession(tokens);
  // Longer than the 25 seconds of `deleteLate`, so the deletion has been passed on inside the new
  // session before the check.
  await wait(30_000);
  expect(getState().authentication).toMatchObject({ authenticated: true });
});

test('what the bank has not deleted stays off, and is deleted after a later sign-in', async () => {
  const { bank, person } = app;
  await registerBiometricKey();
  await startApp(<BiometricsRow />);
  // Rejects as `fetch` does when the network fails, so a deletion gets no response at all, while
  // other requests still reach the bank.
  const loseDeletions = () =>
    bank.intercept((request, ask) =>
      request.method === 'DELETE' ? Promise.reject(new TypeError('Failed to fetch')) : ask(request),
    );
  loseDeletions();
  await press('Biometrics');
  await press('Yes');
  // `disableKey` stores the text 'true', which is read back here as a boolean.
  await until(async () => expect(await getParsedItem(SHOULD_DELETE_BIO)).toBe(true));

  // Signs in with Smart-ID, allows five seconds for work that follows the sign-in, and checks that
  // biometrics are still off. It runs twice: first while deletions are still lost, then after
  // `bank.restore()` lets them through.
  const signInAgain = async () => {
    await startApp();
    act(() => startSmartId(person.personalCode));
    await until(() => expect(getState().profile).toMatchObject({ profileLoaded: true }));
    await wait(5000);
    expect(getConfiguration().lastPerson).toMatchObject({ authenticationMethod: 'sid', bioEnabled: false });
  };
  await signInAgain();
  act(signOut);
  bank.restore();
  await signInAgain();
  // The bank's keys are looked up by person and device together, so this concerns only the key of
  // this phone.
  expect(bank.world.biometricKeys.has(person.personalCode, await settled(getDeviceId()))).toBe(false);
});

// Two personal codes are tried, because the delayed deletion must spare the new key whoever
// registers it.
test.each(['48704152716', '37609220182'])(
  'a late deletion leaves the key that %s has registered since',
  async (personalCode) => {
    await registerBiometricKey();
    await startApp(<BiometricsRow />);
    deleteLate();
    await press('Biometrics');
    await press('Yes');
    await until(() => expect(getState().authentication).toMatchObject({ authenticated: false }), 5);
    await startApp();
    act(() => startSmartId(personalCode));
    await until(() => expect(getState().profile).toMatchObject({ profileLoaded: true }));
    // Registered while the deletion of the earlier key is still held back; the 30 seconds that
    // follow outlast its 25.
    await registerBiometricKey();
    await wait(30_000);
    // The key must survive in both places: on the phone here, and at the bank in the next check.
    expect(await settled(checkIfKeysExist())).toBe(true);
    expect(app.bank.world.biometricKeys.has(personalCode, await settled(getDeviceId()))).toBe(true);
  },
);

// Each row delays one request by 12 seconds. The first registration succeeds; the second is denied
// notifications and ends as not done. A row without `notifications` runs with them granted.
test.each([
  { end: 'ends', late: '/complete', result: /^Biometrics: done/ },
  { end: 'fails', late: '/device/google', result: /^Biometrics: not done/, notifications: 'denied' as const },
])('a registration that $end late leaves alone what its user has begun to write since', async (row) => {
  const { bank } = app;
  changeSettings({ notifications: row.notifications ?? 'granted' });
  bank.answerLate(row.late, 12_000);
  await press('Profile and settings');
  await press('Settings');
  await press('Biometrics');
  await press('Yes');
  // Only the row with notifications granted reaches the fingerprint prompt.
  if (!row.notifications) await press('Touch sensor');
  // Leaving only after the delayed request has been sent ensures that its answer arrives while the
  // message is being written.
  await until(() => expect(bank.sent(row.late)).toHaveLength(1));
  await press(/^(New messages|Messages)$/);
  await press('New message');
  await type('Message', 'Hello');
  await see(row.result);
  // Gives anything that follows the result time to disturb the form before the text is compared.
  await wait(2000);
  expect((await field('Message')).value).toBe('Hello');
});
