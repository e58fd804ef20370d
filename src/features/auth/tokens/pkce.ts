// Proof Key for Code Exchange (PKCE): only the client that started an identification can exchange its code for
// tokens.
import { byteArrayToBase64Url } from '@/core/base64';
import { getRandomBytes, sha256 } from '@/platform/cryptography';

export type Pkce = { verifier: string; challenge: string };

export const createPkce = async (): Promise<Pkce> => {
  const verifier = byteArrayToBase64Url(getRandomBytes(43));
  return { verifier, challenge: byteArrayToBase64Url(await sha256(verifier)) };
};

/** A value that binds an identification's response to its request. */
export const createClientState = () => byteArrayToBase64Url(getRandomBytes(32));
