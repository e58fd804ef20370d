// Cryptographically secure random values, and digests.
import { CryptoDigestAlgorithm, digest, getRandomBytes, randomUUID } from 'expo-crypto';

export { getRandomBytes, randomUUID };

export const sha256 = async (text: string) =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, new TextEncoder().encode(text)));
