// Key attestation certificates. The first half stands in for the browser phone's manufacturer, which issues
// them; the second half is the bank's verification, which trusts only that manufacturer.

import { createPublicKey, X509Certificate } from 'node:crypto';
import { certify, createAuthority } from './certificates.ts';
import { read, Tag, write, writeId } from './der.ts';

/** The OID of Android's key description extension. */
const KEY_DESCRIPTION = '1.3.6.1.4.1.11129.2.1.17';
const TRUSTED_ENVIRONMENT = Buffer.from([1]);
const VERSION = Buffer.from([4]);

const manufacturer = createAuthority('Browser phone maker');

const describeKey = (challenge: string) =>
  write(
    Tag.SEQUENCE,
    write(Tag.INTEGER, VERSION),
    write(Tag.ENUMERATED, TRUSTED_ENVIRONMENT),
    write(Tag.INTEGER, VERSION),
    write(Tag.ENUMERATED, TRUSTED_ENVIRONMENT),
    write(Tag.OCTET_STRING, challenge),
    write(Tag.OCTET_STRING),
    write(Tag.SEQUENCE),
    write(Tag.SEQUENCE),
  );

/**
 * Certifies a phone's public key (base64 DER) for a challenge. Returns the key's certificate, then the
 * manufacturer's.
 */
export const issueChain = (publicKey: string, challenge: string): string[] => {
  const key = createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
  const certificate = certify(manufacturer, {
    name: 'Browser phone key',
    publicKey: key.export({ format: 'der', type: 'spki' }),
    extension: { id: KEY_DESCRIPTION, value: describeKey(challenge) },
  });
  return [certificate, manufacturer.certificate].map((bytes) => bytes.toString('base64'));
};

const readChallenge = ({ raw }: X509Certificate) => {
  const id = writeId(KEY_DESCRIPTION);
  const extensionAt = raw.indexOf(id);
  if (extensionAt < 0) return undefined;
  const [wrapped] = read(raw.subarray(extensionAt + id.length));
  const [description] = read(wrapped?.content);
  return read(description?.content)[4]?.content.toString();
};

/** The certified key and its challenge; undefined when the manufacturer didn't issue the chain. */
export const readChain = (chain: unknown): { publicKey: string; challenge: string } | undefined => {
  if (!Array.isArray(chain) || typeof chain[0] !== 'string') return undefined;
  try {
    const certificate = new X509Certificate(Buffer.from(chain[0], 'base64'));
    const challenge = readChallenge(certificate);
    if (challenge === undefined || !certificate.verify(manufacturer.publicKey)) return undefined;
    const publicKey = certificate.publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
    return { publicKey, challenge };
  } catch {
    return undefined;
  }
};
