// The key store of the browser phone: non-extractable key pairs behind a fingerprint prompt.
import { toBase64 } from './browserPhone/base64';
import { askForFingerprint } from './browserPhone/fingerprint';
import { getKeyStorage } from './browserPhone/keys';
import { readSettings } from './browserPhone/settings';
import { platformFetch } from './http';
import { KeyFailures, KeyStoreError, type PromptTexts, type Sensor } from './keyStore';
import { manifest } from './manifest';

/**
 * `fingerprints` is the enrolment as it was when the pair was made, and `sign` compares it with
 * the current one. `challenge` is kept because the certificate chain is requested later, by alias
 * alone.
 */
type StoredPair = { privateKey: CryptoKey; publicKey: string; challenge: string; fingerprints: string };

/**
 * The exponent is a big-endian byte array: 1, 0, 1 is 65537.
 */
const ALGORITHM = {
  name: 'RSASSA-PKCS1-v1_5',
  hash: 'SHA-256',
  modulusLength: 2048,
  publicExponent: new Uint8Array([1, 0, 1]),
};

const isPair = (stored: unknown): stored is StoredPair => stored !== undefined;

const readPair = async (alias: string) => {
  const stored = await getKeyStorage().read(`pair:${alias}`);
  return isPair(stored) ? stored : undefined;
};

/**
 * A sensor without enrolled fingerprints counts as unavailable.
 */
export const getSensor = async (): Promise<Sensor> => {
  const { fingerprintSensor, fingerprints } = readSettings();
  return fingerprintSensor && fingerprints ? { available: true, kind: 'biometrics' } : { available: false };
};

export const keysExist = async (alias: string) => (await readPair(alias)) !== undefined;

export const createKeys = async (alias: string, challenge: string) => {
  // `false` makes the private key non-extractable: it can sign, but its bytes can't be exported.
  // The public key stays exportable whatever this says, which the next line needs.
  const { privateKey, publicKey } = await crypto.subtle.generateKey(ALGORITHM, false, ['sign', 'verify']);
  const publicText = toBase64(new Uint8Array(await crypto.subtle.exportKey('spki', publicKey)));
  const pair: StoredPair = {
    privateKey,
    publicKey: publicText,
    challenge,
    fingerprints: readSettings().fingerprints,
  };
  // Written under the alias, so a later pair takes the place of the earlier one.
  await getKeyStorage().write(`pair:${alias}`, pair);
  return publicText;
};

/**
 * Both checks come before the prompt, so nobody is asked for a fingerprint when the key is missing
 * or invalidated. A rejected prompt ends the call before anything is signed, and its error reaches
 * the caller unchanged.
 */
export const sign = async (alias: string, payload: string, texts: PromptTexts) => {
  const pair = await readPair(alias);
  if (!pair) throw new KeyStoreError(KeyFailures.FAILED);
  // As on a phone, a change of the enrolled fingerprints invalidates the key.
  if (pair.fingerprints !== readSettings().fingerprints) throw new KeyStoreError(KeyFailures.KEY_INVALIDATED);
  await askForFingerprint(texts);
  const bytes = new TextEncoder().encode(payload);
  return toBase64(new Uint8Array(await crypto.subtle.sign(ALGORITHM.name, pair.privateKey, bytes)));
};

/** The demonstration bank attests the key in place of a manufacturer. */
export const getCertificateChain = async (alias: string): Promise<string[]> => {
  const pair = await readPair(alias);
  // Without a pair there is nothing to attest, so no request is sent.
  if (!pair) return [];
  const response = await platformFetch(`${manifest.extra.apiUri}/demo/attestation`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ publicKey: pair.publicKey, challenge: pair.challenge }),
  });
  const { chain } = await response.json();
  return chain;
};

export const deleteKeys = async (alias: string) => {
  // Has to be read before the removal, after which the answer would be lost.
  const existed = await keysExist(alias);
  await getKeyStorage().remove(`pair:${alias}`);
  return existed;
};
