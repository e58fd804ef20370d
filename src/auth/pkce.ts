// Proof Key for Code Exchange: only who began an identification can turn its code into tokens.
import { getRandomBytes as randomBytes, sha256 } from '../platform/cryptography';

export type Pkce = { verifier: string; challenge: string };

export { randomBytes };

export const base64ToBase64Url = (base64: string) =>
  base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

export const byteArrayToBase64Url = (bytes: Uint8Array) =>
  base64ToBase64Url(btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')));

export const stringToBase64Url = (text: string) => byteArrayToBase64Url(new TextEncoder().encode(text));

export const createPkce = async (): Promise<Pkce> => {
  const verifier = byteArrayToBase64Url(randomBytes(43));
  return { verifier, challenge: byteArrayToBase64Url(await sha256(verifier)) };
};

/** A text that ties an identification's answer to its start. */
export const createClientState = () => byteArrayToBase64Url(randomBytes(32));
