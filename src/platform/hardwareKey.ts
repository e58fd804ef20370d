// Key pairs whose private key never leaves the phone's secure hardware. Every signature passes the system's
// biometric prompt, and the manufacturer's certificate chain attests where the key is stored.
import { type KeyFailure, KeyFailures, KeyStoreError, type PromptTexts, type Sensor } from './keyStore';
import { phoneServices } from './phoneServices';

const isKeyFailure = (code: unknown): code is KeyFailure =>
  Object.values<unknown>(KeyFailures).includes(code);

/** Some key stores name a lock-out only in the message. Taken for a broken key, the key would be deleted. */
const failureOf = (error: unknown): KeyFailure => {
  const code = error instanceof Error && 'code' in error ? error.code : undefined;
  if (isKeyFailure(code) && code !== KeyFailures.FAILED) return code;
  return /LOCKOUT/i.test(`${code} ${error}`) ? KeyFailures.LOCKOUT : KeyFailures.FAILED;
};

/** Whether the phone has a usable sensor, and of which kind. */
export const getSensor = async (): Promise<Sensor> =>
  (await phoneServices.hasSensor()) ? { available: true, kind: 'biometrics' } : { available: false };

export const keysExist = (alias: string) => phoneServices.keysExist(alias);

/** Replaces the alias's pair with one attested for the challenge. Returns the public key as base64 DER. */
export const createKeys = (alias: string, challenge: string) => phoneServices.createKeys(alias, challenge);

/** Returns the base64 signature of the payload's UTF-8 bytes; rejects with a `KeyStoreError`. */
export const sign = async (
  alias: string,
  payload: string,
  { promptMessage, cancelButtonText }: PromptTexts,
) => {
  try {
    return await phoneServices.sign(alias, payload, promptMessage, cancelButtonText);
  } catch (error) {
    throw new KeyStoreError(failureOf(error));
  }
};

/** Base64 DER certificates, the key's first and the root last. */
export const getCertificateChain = (alias: string) => phoneServices.getCertificateChain(alias);

/** Returns whether there was a pair to delete. */
export const deleteKeys = (alias: string) => phoneServices.deleteKeys(alias);
