// Key attestation certificates. The first half stands in for the browser phone's manufacturer, which issues
// them; the second half is the bank's verification, which trusts that manufacturer and those of real phones.

import { createPublicKey, X509Certificate } from 'node:crypto';
import { certify, createAuthority } from './certificates.ts';
import { read, Tag, write, writeId } from './der.ts';

/** The OID of Android's key description extension. */
const KEY_DESCRIPTION = '1.3.6.1.4.1.11129.2.1.17';
const VERSION = Buffer.from([4]);

/** Where a key is kept, and where its description was made. */
export const SecurityLevel = { SOFTWARE: 0, TRUSTED_ENVIRONMENT: 1, STRONG_BOX: 2 } as const;
type SecurityLevel = (typeof SecurityLevel)[keyof typeof SecurityLevel];

const manufacturer = createAuthority('Browser phone maker');

export const describeKey = (challenge: string, level: SecurityLevel = SecurityLevel.TRUSTED_ENVIRONMENT) => ({
  id: KEY_DESCRIPTION,
  value: write(
    Tag.SEQUENCE,
    write(Tag.INTEGER, VERSION),
    write(Tag.ENUMERATED, Buffer.from([level])),
    write(Tag.INTEGER, VERSION),
    write(Tag.ENUMERATED, Buffer.from([level])),
    write(Tag.OCTET_STRING, challenge),
    write(Tag.OCTET_STRING),
    write(Tag.SEQUENCE),
    write(Tag.SEQUENCE),
  ),
});

/**
 * Certifies a phone's public key (base64 DER) for a challenge. Returns the key's certificate, then the
 * manufacturer's.
 */
export const issueChain = (publicKey: string, challenge: string): string[] => {
  const key = createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
  const certificate = certify(manufacturer, {
    name: 'Browser phone key',
    publicKey: key.export({ format: 'der', type: 'spki' }),
    extension: describeKey(challenge),
  });
  return [certificate, manufacturer.certificate].map((bytes) => bytes.toString('base64'));
};

/** The certificates of a PEM text. */
export const readRoots = (pem: string) =>
  (pem.match(/-----BEGIN CERTIFICATE-----.+?-----END CERTIFICATE-----/gs) ?? []).map(
    (text) => new X509Certificate(text),
  );

/** Android's hardware attestation. Its package is loaded only once a real phone shows up. */
export const loadAndroidRoots = async () => {
  const { SettingsService } = await import('@simplewebauthn/server');
  return readRoots(SettingsService.getRootCertificates({ identifier: 'android-key' }).join('\n'));
};

const readDescription = ({ raw }: X509Certificate) => {
  const id = writeId(KEY_DESCRIPTION);
  const extensionAt = raw.indexOf(id);
  if (extensionAt < 0) return undefined;
  const [wrapped] = read(raw.subarray(extensionAt + id.length));
  const [description] = read(wrapped?.content);
  const [, describedBy, , keptBy, challenge] = read(description?.content);
  const levels = [describedBy, keptBy].map((element) => element?.content[0] ?? SecurityLevel.SOFTWARE);
  return {
    challenge: challenge?.content.toString() ?? '',
    isInHardware: !levels.includes(SecurityLevel.SOFTWARE),
  };
};

const isIssuedBy = (certificate: X509Certificate, issuer: X509Certificate) =>
  certificate.checkIssued(issuer) && certificate.verify(issuer.publicKey);

/** The roots' own dates don't count: phones keep the certificates that they were made with. */
const isTrusted = async (last: X509Certificate, furtherRoots: X509Certificate[]) => {
  const isRoot = (root: X509Certificate) => isIssuedBy(last, root);
  const known = [new X509Certificate(manufacturer.certificate), ...furtherRoots];
  return known.some(isRoot) || (await loadAndroidRoots()).some(isRoot);
};

const verify = async (chain: unknown[], furtherRoots: X509Certificate[]) => {
  const certificates = chain.map((text) => new X509Certificate(Buffer.from(String(text), 'base64')));
  const [leaf, ...issuers] = certificates;
  const description = leaf && readDescription(leaf);
  if (!leaf || !description?.isInHardware) return undefined;
  let last = leaf;
  for (const issuer of issuers) {
    // A described key is a phone's own: what it has signed proves nothing.
    if (!isIssuedBy(last, issuer) || readDescription(issuer)) return undefined;
    last = issuer;
  }
  if (!(await isTrusted(last, furtherRoots))) return undefined;
  const publicKey = leaf.publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
  return { publicKey, challenge: description.challenge };
};

/** The certified key and its challenge; undefined unless a trusted manufacturer has issued the chain. */
export const readChain = async (
  chain: unknown,
  furtherRoots: X509Certificate[] = [],
): Promise<{ publicKey: string; challenge: string } | undefined> =>
  Array.isArray(chain) ? verify(chain, furtherRoots).catch(() => undefined) : undefined;
