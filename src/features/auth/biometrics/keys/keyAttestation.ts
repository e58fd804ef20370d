// Key attestation: proves that the biometric key is in secure hardware, which the bank requires before trusting
// it.

import { generateRandomString, getDeviceId } from '@/core/device/device';
import { setAndroidCertificatesValidationStateToStorage } from '@/core/device/deviceState';
import { KEY_ATTESTATION } from '@/core/network/endpoints';
import { getJson, postJson } from '@/core/network/restClient';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  CERTIFICATES_VALID,
  getItemData,
  RESET_CERTS_VALIDITY,
  removeItemData,
  setItemData,
} from '@/core/storage';
import { noop } from '@/core/values';
import { flagOf, idOf, textOf } from '@/features/auth/identification/responseFields';
import { deleteLongSessionToken } from '@/features/auth/tokens/longSession';
import { apiLevel, manufacturer } from '@/platform/device';
import { addBreadcrumb } from '@/platform/errorReports';
import { deleteKeys } from '@/platform/hardwareKey';
import {
  createBiometricKeys,
  getCertificateChain,
  isBiometricsEnrolled,
  keyRequestHeaders,
} from './deviceBiometrics';

/** A separate alias, so that the pre-check doesn't replace the sign-in key. */
const TRIAL_KEY = 'keyStoreTrial';

/** From this API level on, keys are attested again. */
const ANDROID_14 = 34;

const post = async (path: string, body: unknown, bearerToken: string) =>
  postJson(`${KEY_ATTESTATION}${path}`, body, keyRequestHeaders(bearerToken));

const ownPath = async (path: string) => `${path}/device-id/${encodeURIComponent(await getDeviceId())}`;

/** The bank's verdict on the key; undefined when it gives none. */
const sendChain = async (path: string, chain: string[], bearerToken: string) => {
  const headers = { ...keyRequestHeaders(bearerToken), Manufacturer: manufacturer.toUpperCase() };
  const response = await postJson(`${KEY_ATTESTATION}${path}`, { result: chain }, headers);
  return flagOf(response, 'result');
};

/** Empty when the bank returns no challenge. */
export const getBiometricKeyChallenge = async (accessToken: string) =>
  textOf(await post(`${await ownPath('/start')}/device/google`, {}, accessToken), 'result');

/** Empty when the key store returns no chain. */
export const getBiometricCertificateChain = (): Promise<string[]> => getCertificateChain().catch(() => []);

export const isAndroidBiometricKeyAttested = async (accessToken: string, chain: string[]) =>
  sendChain(await ownPath('/finish-google'), chain, accessToken);

/** Undefined when the bank returns no challenge. */
export const getAssertionChallenge = async (accessToken: string) => {
  const url = `${KEY_ATTESTATION}${await ownPath('/assertion-challenge')}`;
  const response = await getJson(url, keyRequestHeaders(accessToken));
  const id = idOf(response, 'id');
  return id ? { id, challenge: textOf(response, 'challenge') } : undefined;
};

/** Called when the phone's user changes. */
export const invalidateAttestation = async (accessToken: string) =>
  post(await ownPath('/invalidate'), {}, accessToken);

const logBreadcrumb = (message: string) =>
  addBreadcrumb({ category: 'certsPreCheck', message, level: 'info' });

const clearStalePreCheck = async () => {
  if (apiLevel < ANDROID_14 || (await getItemData(RESET_CERTS_VALIDITY)) === '1') return;
  await setItemData(RESET_CERTS_VALIDITY, '1');
  await removeItemData(CERTIFICATES_VALID);
};

const attestTrialKey = async (record: (action: string) => void): Promise<string[]> => {
  const publicKey = await createBiometricKeys(generateRandomString(10), TRIAL_KEY).catch(() => '');
  logBreadcrumb(`Public key of ${publicKey.length} characters`);
  if (!publicKey) {
    record('Could not generate publicKey');
    return [];
  }
  const chain = await getCertificateChain(TRIAL_KEY).catch(() => []);
  await deleteKeys(TRIAL_KEY).catch(noop);
  logBreadcrumb(`Chain of ${chain.length} certificates`);
  if (chain.length === 0) record('No certificate chain');
  return chain;
};

let trial: Promise<string[]> | undefined;

/** Concurrent checks share one trial key, so that neither deletes the other's. */
const getTrialChain = (record: (action: string) => void) => {
  trial ??= attestTrialKey(record).finally(() => {
    trial = undefined;
  });
  return trial;
};

/** Whether the bank would trust a key of this phone. Requested until it answers, then cached. */
export const androidCertsPreCheck = async (bearerToken: string) => {
  await clearStalePreCheck();
  const cached = await getItemData(CERTIFICATES_VALID);
  const isEnrolled = await isBiometricsEnrolled();
  const record = (action: string) => {
    if (isEnrolled) registerMatomoEvent('AndroidCertValidation', action);
  };
  record(`Certs Validity from storage ${cached ?? 'false'}`);
  logBreadcrumb(`Stored verdict ${cached}`);
  if (cached) return cached === 'true';
  if (!bearerToken) return false;

  const chain = await getTrialChain(record);
  if (chain.length === 0) return false;
  registerMatomoEvent('AndroidCertValidation', 'Starting preCheck request');
  const isTrusted = await sendChain('/finish-google/device-id/preCheck', chain, bearerToken);
  registerMatomoEvent('AndroidCertValidation', `Android preCheck response ${isTrusted}`);
  logBreadcrumb(`The bank's verdict ${isTrusted}`);
  if (isTrusted !== undefined) setAndroidCertificatesValidationStateToStorage(isTrusted);
  if (!isTrusted) return isTrusted;

  // Biometric sign-in makes the long session unnecessary.
  try {
    await deleteLongSessionToken();
    return true;
  } catch {
    return false;
  }
};
