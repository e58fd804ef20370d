// X.509 certificates. Each certificate authority lives as long as the process.

import { generateKeyPairSync, type KeyObject, randomBytes, sign } from 'node:crypto';
import { DAY } from '../server/values.ts';
import { Tag, write, writeId } from './der.ts';

/**
 * X.509 names the algorithm twice, inside the signed content and beside the signature, and the two
 * must be identical.
 */
const ECDSA_WITH_SHA256 = write(Tag.SEQUENCE, writeId('1.2.840.10045.4.3.2'));
const COMMON_NAME = writeId('2.5.4.3');
/**
 * The content of a bit string starts with the number of unused bits in its last byte. A signature
 * fills whole bytes, hence zero.
 */
const NO_UNUSED_BITS = Buffer.from([0]);

const writeName = (name: string) =>
  write(Tag.SEQUENCE, write(Tag.SET, write(Tag.SEQUENCE, COMMON_NAME, write(Tag.UTF8_STRING, name))));

/**
 * UTCTime has a two-digit year and no fraction: 2031-02-03T04:05:06.789Z becomes 310203040506Z.
 */
const writeTime = (time: number) =>
  write(Tag.UTC_TIME, `${new Date(time).toISOString().replaceAll(/[-:T]/g, '').slice(2, 14)}Z`);

type Signer = { name: string; privateKey: KeyObject };
type Subject = { name: string; publicKey: Buffer; extension?: { id: string; value: Buffer } };

export type Authority = Signer & { publicKey: KeyObject; certificate: Buffer };

/** Issues a DER certificate for a DER public key. */
export const certify = (signer: Signer, { name, publicKey, extension }: Subject) => {
  const extensions =
    extension && write(Tag.SEQUENCE, writeId(extension.id), write(Tag.OCTET_STRING, extension.value));
  // X.509 fixes the order of these fields. Version 2 stands for v3, which extensions need. The
  // leading 1 in the serial number keeps it positive whatever the random bytes are.
  const content = write(
    Tag.SEQUENCE,
    write(Tag.VERSION, write(Tag.INTEGER, Buffer.from([2]))),
    write(Tag.INTEGER, Buffer.from([1]), randomBytes(8)),
    ECDSA_WITH_SHA256,
    writeName(signer.name),
    write(Tag.SEQUENCE, writeTime(Date.now() - DAY), writeTime(Date.now() + 3650 * DAY)),
    writeName(name),
    publicKey,
    ...(extensions ? [write(Tag.EXTENSIONS, write(Tag.SEQUENCE, extensions))] : []),
  );
  // The signature covers these exact bytes, tag and length included, so they go into the
  // certificate unchanged.
  const signature = sign('sha256', content, signer.privateKey);
  return write(Tag.SEQUENCE, content, ECDSA_WITH_SHA256, write(Tag.BIT_STRING, NO_UNUSED_BITS, signature));
};

export const createAuthority = (name: string): Authority => {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const own = { name, publicKey: publicKey.export({ format: 'der', type: 'spki' }) };
  // Signer and subject are the same here, which makes the certificate self-signed.
  return { name, privateKey, publicKey, certificate: certify({ name, privateKey }, own) };
};
