// Certificates that say a phone's key lives in its secure hardware. The first half stands in for the maker of
// the browser phone, who issues them; the second half is the bank's, which believes that maker alone.
import { createPublicKey, generateKeyPairSync, randomBytes, sign, X509Certificate } from 'node:crypto';

const Tag = {
  INTEGER: 0x02,
  BIT_STRING: 0x03,
  OCTET_STRING: 0x04,
  OBJECT_IDENTIFIER: 0x06,
  ENUMERATED: 0x0a,
  UTF8_STRING: 0x0c,
  UTC_TIME: 0x17,
  SEQUENCE: 0x30,
  SET: 0x31,
  VERSION: 0xa0,
  EXTENSIONS: 0xa3,
} as const;

/**
 * DER lengths: one byte up to 127, and above that a byte that counts the length bytes after it.
 * 300 becomes 82 01 2c. Two length bytes are the most it writes, so content must stay under 65,536
 * bytes.
 */
const encodeLength = (length: number) => {
  if (length < 0x80) return [length];
  if (length < 0x100) return [0x81, length];
  return [0x82, length >> 8, length & 0xff];
};

const encode = (tag: number, ...parts: Uint8Array[]) => {
  const content = Buffer.concat(parts);
  return Buffer.concat([Buffer.from([tag, ...encodeLength(content.length)]), content]);
};

/**
 * Writes a single byte, so the value must lie between 0 and 127: DER would read 128 as a negative
 * number.
 */
const encodeNumber = (value: number, tag: number = Tag.INTEGER) => encode(tag, Buffer.from([value]));

const identifier = (hex: string) => encode(Tag.OBJECT_IDENTIFIER, Buffer.from(hex, 'hex'));
const ecdsaWithSha256 = encode(Tag.SEQUENCE, identifier('2a8648ce3d040302'));
const commonName = identifier('550403');
/** 1.3.6.1.4.1.11129.2.1.17, under which Android puts what it knows of a key. */
const keyDescription = identifier('2b06010401d679020111');

const nameOf = (text: string) =>
  encode(
    Tag.SEQUENCE,
    encode(Tag.SET, encode(Tag.SEQUENCE, commonName, encode(Tag.UTF8_STRING, Buffer.from(text)))),
  );

const encodeTime = (year: number) => encode(Tag.UTC_TIME, Buffer.from(`${year % 100}0101000000Z`));

/**
 * Made when the module loads, so a chain issued by an earlier process fails `verify` in
 * `readChain`.
 */
const maker = generateKeyPairSync('ec', { namedCurve: 'P-256' });
const makerName = nameOf('Browser phone maker');

const issue = (subject: Buffer, publicKey: Uint8Array, extensions: Buffer[] = []) => {
  const thisYear = new Date().getUTCFullYear();
  // X.509 fixes this order. Version 2 stands for v3, which extensions need, and the leading 1
  // keeps the random serial number positive.
  const content = encode(
    Tag.SEQUENCE,
    encode(Tag.VERSION, encodeNumber(2)),
    encode(Tag.INTEGER, Buffer.from([1]), randomBytes(8)),
    ecdsaWithSha256,
    makerName,
    encode(Tag.SEQUENCE, encodeTime(thisYear), encodeTime(thisYear + 10)),
    subject,
    publicKey,
    ...(extensions.length > 0 ? [encode(Tag.EXTENSIONS, encode(Tag.SEQUENCE, ...extensions))] : []),
  );
  // The zero says that no bits of the last byte are unused. The signature covers exactly the bytes
  // of `content`, which therefore go into the certificate unchanged.
  const signature = encode(Tag.BIT_STRING, Buffer.from([0]), sign('sha256', content, maker.privateKey));
  return encode(Tag.SEQUENCE, content, ecdsaWithSha256, signature).toString('base64');
};

const root = issue(makerName, maker.publicKey.export({ format: 'der', type: 'spki' }));

const TRUSTED_ENVIRONMENT = 1;
const ATTESTATION_VERSION = 4;

/**
 * The challenge must stay the fifth element, because `readChallenge` picks it by index 4.
 */
const describeKey = (challenge: string) =>
  encode(
    Tag.SEQUENCE,
    encodeNumber(ATTESTATION_VERSION),
    encodeNumber(TRUSTED_ENVIRONMENT, Tag.ENUMERATED),
    encodeNumber(ATTESTATION_VERSION),
    encodeNumber(TRUSTED_ENVIRONMENT, Tag.ENUMERATED),
    encode(Tag.OCTET_STRING, Buffer.from(challenge)),
    encode(Tag.OCTET_STRING),
    encode(Tag.SEQUENCE),
    encode(Tag.SEQUENCE),
  );

/** Certifies a phone's public key (base64 of its DER form) for a challenge: the key's certificate, then the maker's. */
export const issueChain = (publicKey: string, challenge: string): string[] => {
  const key = createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
  // An extension's value is an octet string around further DER, so `readChallenge` unwraps twice
  // before it reaches the elements.
  const extension = encode(Tag.SEQUENCE, keyDescription, encode(Tag.OCTET_STRING, describeKey(challenge)));
  return [issue(nameOf('Browser phone key'), key.export({ format: 'der', type: 'spki' }), [extension]), root];
};

type Element = { tag: number; content: Buffer; rest: Buffer };

/**
 * The reverse of `encode`. With 82 01 2c after the tag, two length bytes give 300 and the content
 * starts at byte 4. A header that is cut short makes the reads throw, which `readChain` catches.
 */
const readElement = (bytes: Buffer): Element => {
  const lengthBytes = bytes.readUInt8(1) < 0x80 ? 0 : bytes.readUInt8(1) & 0x7f;
  const length = lengthBytes === 0 ? bytes.readUInt8(1) : bytes.readUIntBE(2, lengthBytes);
  const start = 2 + lengthBytes;
  return {
    tag: bytes.readUInt8(0),
    content: bytes.subarray(start, start + length),
    rest: bytes.subarray(start + length),
  };
};

const readElements = (bytes: Buffer): Element[] => {
  if (bytes.length === 0) return [];
  const element = readElement(bytes);
  return [element, ...readElements(element.rest)];
};

const readChallenge = (certificate: X509Certificate) => {
  // The search includes the identifier's own tag and length. The octet string must follow at once,
  // as `issueChain` writes it.
  const extensionAt = certificate.raw.indexOf(keyDescription);
  if (extensionAt < 0) return undefined;
  const wrapped = readElement(certificate.raw.subarray(extensionAt + keyDescription.length));
  return readElements(readElement(wrapped.content).content)[4]?.content.toString();
};

/** The key that a chain speaks for and the challenge it was made for; nothing when the chain isn't the maker's. */
export const readChain = (chain: unknown): { publicKey: string; challenge: string } | undefined => {
  if (!Array.isArray(chain) || typeof chain[0] !== 'string') return undefined;
  try {
    // The first certificate is the only one read: the maker's key is already at hand to check it.
    const certificate = new X509Certificate(Buffer.from(chain[0], 'base64'));
    const challenge = readChallenge(certificate);
    if (challenge === undefined || !certificate.verify(maker.publicKey)) return undefined;
    const publicKey = certificate.publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
    return { publicKey, challenge };
  } catch {
    return undefined;
  }
};
