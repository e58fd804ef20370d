// The phone's biometric sensor, the key pair that it guards, and the bank's record of that key.

import { parseDateFromModel } from '@/core/dates';
import { getDeviceId } from '@/core/device/device';
import { BiometricsType } from '@/core/enumerations';
import { backgroundBank } from '@/core/graphql/bank';
import { BIOMETRIC_KEY_REGISTRATION, BIOMETRIC_KEY_REGISTRATION_V2 } from '@/core/network/endpoints';
import { getJson, httpDelete, postJson } from '@/core/network/restClient';
import { bearer } from '@/core/network/sessionToken';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { BIOMETRIC_PUSH_NOTIFICATION, setItemData } from '@/core/storage';
import { booleanToString, noop } from '@/core/values';
import { GetPendingBiometricServicesDocument } from '@/features/auth/biometrics/requests/pendingServices.generated';
import { cancelBiometricAuthentication } from '@/features/auth/identification/biometricIdentification';
import { idOf, textOf } from '@/features/auth/identification/responseFields';
import { randomUUID } from '@/platform/cryptography';
import { captureException, captureMessage } from '@/platform/errorReports';
import * as keyStore from '@/platform/hardwareKey';
import { type KeyFailure, KeyFailures, KeyStoreError } from '@/platform/keyStore';
import * as localAuthentication from '@/platform/localAuthentication';

/** The alias of the pair that the bank has registered. The key store's pre-check uses another. */
const REGISTERED_KEY = 'biometricSignIn';

const XRequestID = randomUUID();
export const keyRequestHeaders = (accessToken: string) => ({ ...bearer(accessToken), XRequestID });

const FIVE_DAYS = 432_000_000;

// The phone

export const checkIfBiometricsAvailable = async () => {
  const { available, kind } = await keyStore.getSensor();
  return available && kind !== undefined;
};

export const checkIfBiometricsHardwareAvailable = async () => {
  const { available } = await keyStore.getSensor();
  const hasHardware = available || (await localAuthentication.hasBiometricHardware());
  return hasHardware && (await localAuthentication.supportsFingerprint());
};

const typeOfKind = {
  face: BiometricsType.faceId,
  touch: BiometricsType.touchId,
  biometrics: BiometricsType.android,
} as const;

export const getBiometricsType = async (): Promise<BiometricsType> => {
  const { available, kind } = await keyStore.getSensor();
  if (!available && !(await checkIfBiometricsHardwareAvailable())) return BiometricsType.none;
  if (kind) return typeOfKind[kind];
  return (await localAuthentication.supportsFingerprint()) ? BiometricsType.android : BiometricsType.none;
};

export const isBiometricsEnrolled = () => localAuthentication.isBiometricsEnrolled();

export const checkIfCorrectBioTypeIsEnrolled = async () =>
  (await checkIfBiometricsAvailable()) && (await isBiometricsEnrolled());

// The key pair

export const checkIfKeysExist = () => keyStore.keysExist(REGISTERED_KEY);

/** The deletion that was asked for last. It names only the phone, and so would take a new pair too. */
let deletion: Promise<unknown> = Promise.resolve();

/** Replaces the pair with one attested for the bank's challenge. Returns '' when the phone can't create one. */
export const createBiometricKeys = async (challenge: string, alias = REGISTERED_KEY) => {
  if (alias === REGISTERED_KEY) await deletion;
  const isEnrolled = await isBiometricsEnrolled();
  const track = (action: string) => isEnrolled && registerMatomoEvent('AndroidCertValidation', action);
  if (!(await checkIfBiometricsAvailable())) {
    track('no Biometrics Available');
    throw new Error('No biometric sensor');
  }
  const publicKey = await keyStore.createKeys(alias, challenge).catch((error: unknown) => {
    track(`Creating publicKey failed ${error instanceof Error ? error.message : ''}`);
    captureException(error);
    return '';
  });
  if (!publicKey) track('Cannot create publicKey with challenge');
  return publicKey;
};

export const getCertificateChain = (alias = REGISTERED_KEY) => keyStore.getCertificateChain(alias);

/** The error messages of a failed signature. */
export type SignatureFailure =
  | 'BIO_SIGNATURE_SENSOR_ERROR'
  | 'BIO_SIGNATURE_NO_KEYS'
  | 'BIO_SIGNATURE_CANCELED'
  | 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS'
  | 'BIO_SIGNATURE_INVALIDATED';

const signatureError = (failure: SignatureFailure) => new Error(failure);

const recoverableFailures: Partial<Record<KeyFailure, SignatureFailure>> = {
  [KeyFailures.USER_CANCELED]: 'BIO_SIGNATURE_CANCELED',
  [KeyFailures.SYSTEM_CANCELED]: 'BIO_SIGNATURE_CANCELED',
  [KeyFailures.TIMEOUT]: 'BIO_SIGNATURE_CANCELED',
  [KeyFailures.SENSOR_BUSY]: 'BIO_SIGNATURE_CANCELED',
  [KeyFailures.LOCKOUT]: 'BIO_SIGNATURE_TOO_MANY_ATTEMPTS',
};

const dropUnusableKey = (accessToken: string | undefined, code: KeyFailure) => {
  if (!accessToken) {
    keyStore.deleteKeys(REGISTERED_KEY).catch(noop);
    return;
  }
  registerMatomoEvent('Disable Biometrics', 'Disable Biometrics creating signature failed');
  deleteBiometricKey(accessToken).catch(noop);
  captureMessage(`BIO createSignature failure ${code}`, 'error');
};

/**
 * Signs the text after the biometric prompt. The session id identifies the bank's request that is being signed.
 * With an access token, a key that has become unusable is deleted at the bank.
 */
export const createBiometricSignature = async (
  payload: string,
  promptMessage: string,
  cancelButtonText: string,
  sessionId?: string,
  accessToken?: string,
) => {
  if (!(await checkIfBiometricsAvailable())) throw signatureError('BIO_SIGNATURE_SENSOR_ERROR');
  if (!(await checkIfKeysExist())) throw signatureError('BIO_SIGNATURE_NO_KEYS');
  try {
    return await keyStore.sign(REGISTERED_KEY, payload, { promptMessage, cancelButtonText });
  } catch (error) {
    const code = error instanceof KeyStoreError ? error.code : KeyFailures.FAILED;
    if (sessionId) cancelBiometricAuthentication(sessionId).catch(noop);
    await setItemData(BIOMETRIC_PUSH_NOTIFICATION, '');

    const failure = recoverableFailures[code] ?? 'BIO_SIGNATURE_INVALIDATED';
    if (failure === 'BIO_SIGNATURE_INVALIDATED') dropUnusableKey(accessToken, code);
    if (failure === 'BIO_SIGNATURE_CANCELED') {
      captureMessage(`Biometric error not catched and mapped: ${code}`, 'info');
    }
    throw signatureError(failure);
  }
};

// The bank's record of the key

export type ServerKeyState = {
  isTurnedOnServer: boolean;
  /** The identity document behind the registration expires within five days, or has expired. */
  documentNumberExpiresSoon: boolean;
  documentNumberExpired: boolean;
  expiryDate: Date | null;
};

const notRegistered: ServerKeyState = {
  isTurnedOnServer: false,
  documentNumberExpiresSoon: false,
  documentNumberExpired: false,
  expiryDate: null,
};

const readExpiry = (key: unknown) => {
  const text = textOf(key, 'documentNumberValidTo');
  const date = text ? parseDateFromModel(text) : null;
  return date && !Number.isNaN(date.getTime()) ? date : null;
};

/** Rejects when the bank doesn't return its list of keys. */
export const checkIfBiometricKeysExistOnDatabase = async (
  accessToken: string,
  serverTime?: string,
): Promise<ServerKeyState> => {
  if (!accessToken) return notRegistered;
  const deviceId = encodeURIComponent(await getDeviceId());
  const keys = await getJson(`${BIOMETRIC_KEY_REGISTRATION_V2}/${deviceId}`, keyRequestHeaders(accessToken));
  if (!Array.isArray(keys)) throw new Error('The bank did not list its keys');

  const expiryDate = readExpiry(keys[0]);
  const sinceExpiry =
    serverTime && expiryDate ? parseDateFromModel(serverTime).getTime() - expiryDate.getTime() : Number.NaN;
  return {
    isTurnedOnServer: keys.length > 0,
    documentNumberExpiresSoon: sinceExpiry > -FIVE_DAYS,
    documentNumberExpired: sinceExpiry > 0,
    expiryDate,
  };
};

/** Disables biometric sign-in at the bank first: once the local key is gone, the phone can no longer do that. */
const deleteEverywhere = async (accessToken: string) => {
  if (!accessToken) throw new Error('BIO_KEYS_DELETE_NO_TOKEN');
  const deviceId = encodeURIComponent(await getDeviceId());
  const response = await httpDelete(
    `${BIOMETRIC_KEY_REGISTRATION}/${deviceId}`,
    keyRequestHeaders(accessToken),
  );
  if (response?.status !== 200) throw new Error('BIO_KEYS_NOT_DELETED_DB');
  if (!(await keyStore.deleteKeys(REGISTERED_KEY))) throw new Error('BIO_KEYS_NOT_DELETED');
  return 'BIO_KEYS_DELETED';
};

export const deleteBiometricKey = (accessToken: string) => {
  const running = deleteEverywhere(accessToken);
  deletion = running.catch(noop);
  return running;
};

export type StartedRegistration = { thumbprint: string; challenge: string; registrationId: string };

type NewKey = { key: string; pushToken: string; assertionId: string; assertionObject: string };

/** Sends a new key to the bank. Registration completes once the key and its owner have both signed the response. */
export const registerBiometricKey = async (
  accessToken: string,
  newKey: NewKey,
): Promise<StartedRegistration> => {
  const deviceId = encodeURIComponent(await getDeviceId());
  const url = `${BIOMETRIC_KEY_REGISTRATION_V2}/start/${deviceId}`;
  const registration = await postJson(url, newKey, keyRequestHeaders(accessToken));
  const thumbprint = textOf(registration, 'thumbprint');
  if (!thumbprint) throw new Error('BIO_REGISTER_START_ERROR');
  return {
    thumbprint,
    challenge: textOf(registration, 'challenge'),
    registrationId: idOf(registration, 'registrationId'),
  };
};

/** A key that is being registered is not yet known to the bank, and must not be deleted for that. */
export const setSkipBioKeyDeletion = (isRegistering: boolean) =>
  setItemData('skipBioKeyDelete', booleanToString(isRegistering));

/** Sign-ins and payments started elsewhere that are pending biometric confirmation. */
export const getPendingBiometricServices = () =>
  backgroundBank.query(GetPendingBiometricServicesDocument, {
    select: ({ getAppProfile }, errors) => getAppProfile && { ...getAppProfile, errors },
    allowPartial: true,
    keepOnProfileSwitch: true,
  });
