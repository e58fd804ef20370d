// ASN.1 DER encoding: nested tag-length-value elements.
export const Tag = {
  INTEGER: 0x02,
  BIT_STRING: 0x03,
  OCTET_STRING: 0x04,
  OBJECT_ID: 0x06,
  ENUMERATED: 0x0a,
  UTF8_STRING: 0x0c,
  UTC_TIME: 0x17,
  SEQUENCE: 0x30,
  SET: 0x31,
  VERSION: 0xa0,
  EXTENSIONS: 0xa3,
} as const;

/**
 * A length below 128 is its own single byte. A longer one follows a byte that has the high bit set
 * and counts the length's bytes: 200 gives 81 c8, and 300 gives 82 01 2c. The padding keeps the
 * hex digits even, as `Buffer.from` needs whole bytes.
 */
const writeLength = (length: number) => {
  if (length < 0x80) return Buffer.from([length]);
  const bytes = Buffer.from(length.toString(16).padStart(length > 0xff ? 4 : 2, '0'), 'hex');
  return Buffer.concat([Buffer.from([0x80 | bytes.length]), bytes]);
};

export const write = (tag: number, ...contents: (Uint8Array | string)[]) => {
  const content = Buffer.concat(contents.map((part) => Buffer.from(part)));
  return Buffer.concat([Buffer.from([tag]), writeLength(content.length), content]);
};

/**
 * Base 128, highest digit first, with the high bit set on all bytes but the last: 840 is 6 * 128 +
 * 72 and gives 86 48.
 */
const writeNumber = (number: number) => {
  const bytes = [number & 0x7f];
  for (let rest = number >> 7; rest > 0; rest >>= 7) bytes.unshift((rest & 0x7f) | 0x80);
  return bytes;
};

/** An object identifier in its dotted form. */
export const writeId = (id: string) => {
  const [first = 0, second = 0, ...others] = id.split('.').map(Number);
  return write(Tag.OBJECT_ID, Buffer.from([first * 40 + second, ...others.flatMap(writeNumber)]));
};

export type Element = { tag: number; content: Buffer };

/** Parses a sequence of elements; empty input has none. */
export const read = (content: Buffer = Buffer.alloc(0)): Element[] => {
  const elements: Element[] = [];
  for (let at = 0; at < content.length; ) {
    const [tag = 0, short = 0] = content.subarray(at, at + 2);
    const lengthBytes = short < 0x80 ? 0 : short & 0x7f;
    const start = at + 2 + lengthBytes;
    const length = lengthBytes ? content.readUIntBE(at + 2, lengthBytes) : short;
    // Nested elements stay unparsed: to go deeper, call `read` on this content, which is a view of
    // the input's memory.
    elements.push({ tag, content: content.subarray(start, start + length) });
    at = start + length;
  }
  return elements;
};
