// Identification with the registered biometric key: the bank issues a challenge and the phone signs it. The
// same calls confirm a sign-in on another device that the bank has pushed to this phone.
import { getDeviceId } from '@/core/device/device';
import type { PersonalCodeCountry } from '@/core/enumerations';
import { BIOMETRIC_AUTHORIZATION, CONFIRMATION } from '@/core/network/endpoints';
import { answerOf, post, postJson } from '@/core/network/restClient';
import type { Pkce } from '@/features/auth/tokens/pkce';
import {
  Backend,
  getActiveBackend,
  getAuthenticationResult,
  identificationBearer,
} from '@/features/auth/tokens/tokenExchange';
import { randomUUID } from '@/platform/cryptography';
import { pollStatus, prepareStart } from './identification';
import { PIN_OR_PAN, type Purpose } from './purpose';
import { idOf, textOf } from './responseFields';

/** "COMPLETED" when the bank has accepted the signature or the cancellation; empty when it returns no status. */
export type BiometricResponse = { bioCompleteStatus: string };

/**
 * Each start gets its own object, which the polling holds on to. Cancelling or superseding one run
 * therefore can't change the state of another.
 */
type Identification = {
  isCancelled: boolean;
  /** Known once the bank has accepted the start. */
  started?: { pkce: Pkce; sessionId: string };
};

/**
 * Created once when the module loads, so the calls here all carry the same id.
 */
const XRequestID = randomUUID();
let current: Identification = { isCancelled: false };

const isConfirmation = () => getActiveBackend() === Backend.EAPI;
const baseAddress = () => (isConfirmation() ? CONFIRMATION : BIOMETRIC_AUTHORIZATION);
/**
 * Spreading false adds nothing: headersFor(false) gives just the XRequestID, and headersFor(true)
 * adds the bearer headers.
 */
const headersFor = (isSignedIn: boolean) => ({ XRequestID, ...(isSignedIn && identificationBearer()) });

export const initiateBiometricAuthentication = async (
  clientId: string,
  personalId: string,
  requestId: string,
  personalIdCountryCode: PersonalCodeCountry,
) => {
  const identification: Identification = { isCancelled: false };
  // Set before the first await, so that a cancellation during the start already marks this run. If
  // a newer start replaces it meanwhile, this one still writes its session into its own object.
  current = identification;
  const url = `${baseAddress()}/start/${requestId}/false`;
  const headers = headersFor(isConfirmation());
  const { pkce, request } = await prepareStart();
  const person = { personalId, personalIdCountryCode, authenticationMethod: 'BIO_KEY' };
  const response = await postJson(url, { ...request, clientId, ...person }, headers);
  if (!response) throw new Error('errors.noResponse');
  // Translated into the application's own code, which failureMessage.ts recognises both for its
  // text and for resetting the key.
  if (textOf(response, 'errorCode') === 'authentication.biokey.user_not_found') {
    throw new Error('BIO_USER_NOT_FOUND');
  }
  // A numeric id becomes text, so 42 turns into "42" and even 0 passes the check below as "0".
  const sessionId = idOf(response, 'authenticationSessionId');
  if (!sessionId) throw new Error('start failed');
  // Set only after all checks have passed; until then waiting for the result throws "start
  // failed".
  identification.started = { pkce, sessionId };
  return { sessionId, challenge: textOf(response, 'challenge') };
};

/**
 * Adds the device id to the body and reduces the answer to its status. Callers rely on the
 * difference between undefined, when there is no answer, and an object with an empty status, when
 * the answer lacks one: decline shows different messages for them.
 */
const postDecision = async (
  path: 'complete' | 'cancel',
  body: Record<string, string>,
  headers: Record<string, string>,
): Promise<BiometricResponse | undefined> => {
  const request = { ...body, deviceId: await getDeviceId() };
  const answer = await answerOf(await post(`${baseAddress()}/${path}`, request, headers));
  return answer ? { bioCompleteStatus: textOf(answer, 'bioCompleteStatus') } : undefined;
};

/** Undefined when the request failed. */
export const completeBiometricAuthentication = (
  sessionId: string,
  challenge: string,
  sig: string,
  purpose: Purpose = PIN_OR_PAN.NONE,
) => postDecision('complete', { sessionId, challenge, sig }, headersFor(Boolean(purpose)));

/**
 * Needs a start that has succeeded. It polls that session until it ends, then exchanges the status
 * for the result with the PKCE values from the same start.
 */
export const waitBiometricAuthenticationResult = async (
  requestId: string,
  purpose: Purpose = PIN_OR_PAN.NONE,
) => {
  // Kept locally because a new start replaces current while this one may still be polling.
  const identification = current;
  if (!identification.started) throw new Error('start failed');
  const { pkce, sessionId } = identification.started;
  const status = await pollStatus({
    address: `${baseAddress()}/${encodeURIComponent(sessionId)}/status/${requestId}`,
    headers: headersFor(Boolean(purpose)),
    isCancelled: () => identification.isCancelled,
    timeoutKey: 'authentication.biometrics.timeout',
  });
  return getAuthenticationResult(status, pkce);
};

/** Declines a request, whether pushed or started here. */
export const cancelBiometricAuthentication = (sessionId: string) => {
  // Set before the request goes out, so polling of the current run stops even if the bank never
  // answers.
  current.isCancelled = true;
  return postDecision('cancel', { sessionId }, headersFor(false));
};
