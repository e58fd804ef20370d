/*
 * Exercises signing, key deletion, the bank's key record and the attestation pre-check against a
 * browser phone and a test bank. Each test starts from a freshly opened app without a cached
 * attestation verdict, then changes the phone's fingerprints or the bank's answers and checks both
 * ends: the key on the device and the registration at the bank. The two are compared because
 * deletion runs in two steps, bank first, and can stop between them.
 */
import { openApp, press, settled, startApp, until, wait } from '@tests/app';
import { registerBiometricKey } from '@tests/biometricKey';
import type { TestBank } from '@tests/connectBank';
import { beforeEach, describe, expect, test } from 'vitest';
import {
  CERTIFICATES_VALID,
  getItemData,
  LONG_SESSION_ENABLED,
  removeItemData,
  setItemData,
} from '@/core/storage';
import { getState } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { changeSettings } from '@/platform/browserPhone/settings.web';
import {
  checkIfBiometricKeysExistOnDatabase,
  checkIfKeysExist,
  createBiometricSignature,
  deleteBiometricKey,
} from './deviceBiometrics';
import { androidCertsPreCheck } from './keyAttestation';

let bank: TestBank;
let earlierTrials: number;

const accessToken = () => getState().tokens.accessToken ?? '';
const isRegistered = async () => (await checkIfBiometricKeysExistOnDatabase(accessToken())).isTurnedOnServer;

beforeEach(async () => {
  ({ bank } = await openApp());
  await startApp(null);
  // Start-up has already cached a result.
  await removeItemData(CERTIFICATES_VALID);
  // The bank's log may already hold pre-checks from start-up, so trials() subtracts this count and
  // sees only those of the test.
  earlierTrials = bank.sent('/preCheck').length;
  // Vitest runs a function returned from beforeEach as cleanup, so the app is in the foreground
  // again even after a test that called goHome.
  return openApplication;
});

describe('a signature', () => {
  const sign = (token?: string) => {
    const signature = createBiometricSignature('text', 'Sign', 'Cancel', undefined, token);
    // The signature can reject while a test is still awaiting its trigger, before any expectation
    // is attached. This handler prevents an unhandled rejection; callers still get the original
    // promise, which rejects.
    signature.catch(() => undefined);
    return signature;
  };

  beforeEach(registerBiometricKey);

  // None of these endings maps to BIO_SIGNATURE_INVALIDATED, the one failure that deletes the key.
  // The access token is passed so that a wrong deletion would reach the bank as well.
  test.each([
    {
      end: 'cancelled by the user',
      happens: () => press('Cancel'),
      failure: 'BIO_SIGNATURE_CANCELED',
    },
    {
      end: 'interrupted by the phone',
      happens: async () => {
        // The prompt appears only after the asynchronous sensor and key checks, so the phone goes
        // home once a dialog is open.
        await until(() => document.querySelector('dialog')?.open || Promise.reject());
        goHome();
      },
      failure: 'BIO_SIGNATURE_CANCELED',
    },
    {
      end: 'left to time out',
      happens: () => wait(61_000),
      failure: 'BIO_SIGNATURE_CANCELED',
    },
    {
      end: 'locked out after too many attempts',
      happens: async () => {
        for (let attempt = 1; attempt <= 5; attempt += 1) await press('Wrong finger');
      },
      failure: 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS',
    },
  ])('that is $end keeps the key', async ({ happens, failure }) => {
    const signature = sign(accessToken());
    await happens();
    await expect(signature).rejects.toThrow(failure);
    expect(await checkIfKeysExist()).toBe(true);
    expect(await isRegistered()).toBe(true);
  });

  test('with an invalidated key deletes the key, also on the server', async () => {
    changeSettings({ fingerprints: 'second' });
    await expect(sign(accessToken())).rejects.toThrow('BIO_SIGNATURE_INVALIDATED');
    // The signature rejects without waiting for the deletion, hence the polling. The local key
    // goes last, so once it is missing the bank has already confirmed its part.
    await until(async () => expect(await checkIfKeysExist()).toBe(false));
    expect(await isRegistered()).toBe(false);
  });

  test('requires a fingerprint and a key', async () => {
    await deleteBiometricKey(accessToken());
    await expect(sign()).rejects.toThrow('BIO_SIGNATURE_NO_KEYS');
    // The key is still missing here, yet the sensor error wins because the sensor is checked
    // first.
    changeSettings({ fingerprints: '' });
    await expect(sign()).rejects.toThrow('BIO_SIGNATURE_SENSOR_ERROR');
  });
});

test('a key stays on the device when its deletion on the server fails', async () => {
  await registerBiometricKey();
  bank.intercept(async (request, ask) =>
    request.method === 'DELETE' ? new Response(null, { status: 500 }) : ask(request),
  );
  await expect(deleteBiometricKey(accessToken())).rejects.toThrow('BIO_KEYS_NOT_DELETED_DB');
  expect(await checkIfKeysExist()).toBe(true);
});

const DAY = 24 * 60 * 60 * 1000;

// The limit is 432,000,000 ms before expiry. Six days before gives -518,400,000, which is too
// early; four days gives -345,600,000, so only the first flag is set; one day after is above zero,
// which sets both.
test.each([
  { days: -6, soon: false, expired: false },
  { days: -4, soon: true, expired: false },
  { days: 1, soon: true, expired: true },
])('the expiry flags at $days days from the identity document’s expiry', async ({ days, soon, expired }) => {
  const documentNumberValidTo = '2030-05-20T10:00:00.000Z';
  bank.intercept(async () => Response.json([{ documentNumberValidTo }]));
  const serverTime = new Date(Date.parse(documentNumberValidTo) + days * DAY).toISOString();
  expect(await checkIfBiometricKeysExistOnDatabase(accessToken(), serverTime)).toEqual({
    isTurnedOnServer: true,
    documentNumberExpiresSoon: soon,
    documentNumberExpired: expired,
    expiryDate: new Date(documentNumberValidTo),
  });
});

// Taking an error for an empty list would make the key check delete a working key.
test('a server error is thrown, not taken for a missing key', async () => {
  bank.intercept(async () => Response.json({ message: 'Out of order' }, { status: 500 }));
  await expect(isRegistered()).rejects.toThrow();
});

describe('the key store attestation check', () => {
  const tryOut = () => settled(androidCertsPreCheck(accessToken()));
  const trials = () => bank.sent('/preCheck').length - earlierTrials;

  test('leaves the registered key usable', async () => {
    await registerBiometricKey();
    expect(await tryOut()).toBe(true);
    expect(trials()).toBe(1);
    const signature = createBiometricSignature('text', 'Sign', 'Cancel');
    await press('Touch sensor');
    expect(await signature).not.toBe('');
    expect(await isRegistered()).toBe(true);
  });

  test.each([
    { acceptsPhones: true, longSession: null },
    { acceptsPhones: false, longSession: 'true' },
  ])('runs only once (device accepted: $acceptsPhones)', async ({ acceptsPhones, longSession }) => {
    await bank.demo('conditions', { acceptsPhones });
    // Both cases start with a long session, so a null afterwards shows that acceptance removed it.
    await setItemData(LONG_SESSION_ENABLED, 'true');
    expect(await tryOut()).toBe(acceptsPhones);
    expect(await tryOut()).toBe(acceptsPhones);
    expect(trials()).toBe(1);
    const reading = getItemData(LONG_SESSION_ENABLED);
    await wait(200);
    expect(await reading).toBe(longSession);
  });

  test('runs again when the bank has not answered', async () => {
    // Without a verdict nothing is stored, so the second call sends a chain again.
    bank.lose('/preCheck', { once: true });
    expect(await tryOut()).toBeUndefined();
    expect(await tryOut()).toBe(true);
  });

  test('runs again when no key could be created', async () => {
    changeSettings({ fingerprints: '' });
    // Without a usable sensor the trial key fails and the chain stays empty. That false is not the
    // bank's verdict, so it must not be cached.
    expect(await tryOut()).toBe(false);
    expect(localStorage.getItem(CERTIFICATES_VALID)).toBeNull();
    changeSettings({ fingerprints: 'first' });
    expect(await tryOut()).toBe(true);
  });
});
