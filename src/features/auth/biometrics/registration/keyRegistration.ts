// The steps of biometric key registration: the phone attests a new key to the bank and signs with it, and the
// bank activates it once its owner has signed with Smart-ID or Mobile-ID.

import { setPushToken } from '@/banking/settings/pushToken.changes';
import { phoneTime } from '@/core/clock';
import type { LastPerson } from '@/core/configuration/configuration';
import { changePerson, getConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { requestUserPermissionsForNotifications } from '@/core/device/permissions';
import { AuthenticationMethods } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { BIOMETRIC_KEY_REGISTRATION } from '@/core/network/endpoints';
import { answerOf, post } from '@/core/network/restClient';
import { bearer } from '@/core/network/sessionToken';
import { getPersonalCodeCountryFromAccessToken } from '@/core/network/tokens';
import { removeItemData, SHOULD_DELETE_BIO } from '@/core/storage';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { createBiometricKeys, registerBiometricKey } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { isKeyRegistered } from '@/features/auth/biometrics/keys/isKeyRegistered';
import {
  getAssertionChallenge,
  getBiometricCertificateChain,
  getBiometricKeyChallenge,
  isAndroidBiometricKeyAttested,
} from '@/features/auth/biometrics/keys/keyAttestation';
import { signWithPrompt } from '@/features/auth/biometrics/keys/signWithPrompt';
import { textOf } from '@/features/auth/identification/responseFields';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { createClientState, createPkce } from '@/features/auth/tokens/pkce';
import { getJwtTokens, storeCodeVerifierToStorage } from '@/features/auth/tokens/tokenExchange';
import type { SignRequest } from '@/features/signing/signSession';
import { randomUUID } from '@/platform/cryptography';
import { getPushToken } from '@/platform/push';
import { signThumbprint } from './signThumbprint.changes';

const XRequestID = randomUUID();
const NINETY_DAYS = 90 * 24 * 60 * 60 * 1000;

/** The messages of expected registration errors. Any other error is a technical one. */
export const RegistrationError = {
  NO_KEY: 'NO_KEY',
  NOTIFICATIONS_NOT_ALLOWED: 'NOTIFICATIONS_NOT_ALLOWED',
  /** There is no customer to register a key for, or no push token. */
  NOT_READY: 'NOT_READY',
  OUTCOME_UNKNOWN: 'OUTCOME_UNKNOWN',
} as const;

/** The token may have been renewed since the last step. */
const accessToken = () => getState().tokens.accessToken ?? '';

const createAttestedKey = async () => {
  const challenge = await getBiometricKeyChallenge(accessToken());
  if (!challenge) throw new Error('No attestation challenge');
  const publicKey = await createBiometricKeys(challenge).catch(() => '');
  if (!publicKey) throw new Error(RegistrationError.NO_KEY);
  const chain = await getBiometricCertificateChain();
  if (chain.length === 0) throw new Error('No certificate chain');
  if (!(await isAndroidBiometricKeyAttested(accessToken(), chain))) throw new Error('The key is not trusted');
  return publicKey;
};

const registerPushToken = async (bank: Bank, token: string) => {
  const { agreements, currentProfile } = getState().profile;
  const { customerNumber, isFakeVarnelProfile } = currentProfile;
  if (!agreements[0]?.username || !customerNumber || !token || isFakeVarnelProfile)
    throw new Error(RegistrationError.NOT_READY);
  const outcome = await bank.change(setPushToken, {
    variables: { token },
    // Any response without errors will do: the key's registration carries the token too.
    select: () => true,
    keepOnProfileSwitch: true,
  });
  if (!outcome.ok) throw new Error(RegistrationError.NOT_READY);
};

/** What the owner of the phone signs for. */
export type KeyOffer = { registrationId: string; publicKey: string; payload: string };

/** Creates a new key and sends it to the bank. */
export const offerKey = async (bank: Bank): Promise<KeyOffer> => {
  const mayNotify = await requestUserPermissionsForNotifications();
  const pushToken = await getPushToken();
  const publicKey = await bank.waitFor(createAttestedKey);
  const assertion = await bank.waitFor(() => getAssertionChallenge(accessToken()));
  if (!assertion) throw new Error('No assertion challenge');
  // Without a push service, the bank's requests are found when the application comes to the foreground.
  if (pushToken !== null) {
    if (!mayNotify) throw new Error(RegistrationError.NOTIFICATIONS_NOT_ALLOWED);
    await registerPushToken(bank, pushToken);
  }
  const newKey = {
    key: publicKey,
    pushToken: pushToken ?? '',
    assertionId: assertion.id,
    assertionObject: '',
  };
  const { registrationId, thumbprint, challenge } = await bank.waitFor(() =>
    registerBiometricKey(accessToken(), newKey),
  );
  return { registrationId, publicKey, payload: `${thumbprint}.${challenge}` };
};

/** The phone's half of the signature. */
export const signOffer = ({ payload }: KeyOffer) => signWithPrompt(payload);

/** The owner's half of the signature. */
export const startSigningOffer = async (
  bank: Bank,
  { publicKey, payload }: KeyOffer,
  { biometricSignature, signRequest }: { biometricSignature: string; signRequest: SignRequest },
) =>
  bank.change(signThumbprint, {
    variables: { biometricSignature, payload, publicKey, pushToken: await getDeviceId(), signRequest },
    select: (data) => data.signBioThumbprint,
  });

const withBiometrics = (person: LastPerson, token: string): LastPerson => {
  const { authenticationMethod: method, bioSignedMethod } = person;
  return {
    ...person,
    authenticationMethod: AuthenticationMethods.bio,
    bioSignedMethod: method === AuthenticationMethods.bio ? bioSignedMethod : method,
    personalCodeCountry: getPersonalCodeCountryFromAccessToken(token),
    bioEnabled: true,
    bioEnabledTimer: new Date(phoneTime() + NINETY_DAYS),
  };
};

/** Rejects unless the bank has registered the key all the same, which it may have where only its answer was lost. */
const requireRegistered = async (token: string, isRefused: boolean) => {
  const isRegistered = !isRefused && (await isKeyRegistered(token).catch(() => undefined));
  if (isRegistered === undefined) throw new Error(RegistrationError.OUTCOME_UNKNOWN);
  if (!isRegistered) throw new Error('The registration was not completed');
};

/** Has the bank activate the signed key, and continues in a biometric session. */
export const completeRegistration = async (registrationId: string, containerId: string) => {
  const session = currentSession();
  const isOver = () => session.aborted;
  const owner = getConfiguration().lastPerson?.personalCode;
  const tokenBefore = accessToken();
  const { verifier, challenge: codeChallenge } = await createPkce();
  await storeCodeVerifierToStorage(verifier);

  const url = `${BIOMETRIC_KEY_REGISTRATION}/${encodeURIComponent(registrationId)}/complete`;
  const body = { containerId, codeChallenge, clientState: createClientState() };
  const answer = await answerOf(await post(url, body, { ...bearer(tokenBefore), XRequestID }));
  const code = textOf(Object(answer).authenticationResponse, 'code');
  if (!code) await requireRegistered(tokenBefore, answer !== undefined);
  const tokens = code ? await getJwtTokens(code, verifier) : undefined;
  // Without new ones, the session goes on as it was.
  if (tokens?.accessToken && (await keepTokens(tokens, isOver))) openSession(tokens);
  // A deletion pending for the next sign-in was meant for the previous key.
  await removeItemData(SHOULD_DELETE_BIO);
  changePerson(owner, (person) => withBiometrics(person, tokenBefore));
  return true;
};
