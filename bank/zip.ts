// A ZIP archive whose members are stored as they are.
import { crc32 } from 'node:zlib';

export type Member = { name: string; content: Buffer };

const VERSION = 20;
const UTF8_NAMES = 0x0800;
/** 1 January 1980, the format's first day: what matters here is not when a member was written. */
const FIRST_DAY = 0x0021;

const numbers = (...fields: [size: 2 | 4, value: number][]) =>
  Buffer.concat(
    fields.map(([size, value]) => {
      const bytes = Buffer.alloc(size);
      bytes.writeUIntLE(value, 0, size);
      return bytes;
    }),
  );

const describe = ({ name, content }: Member) =>
  numbers(
    [2, VERSION],
    [2, UTF8_NAMES],
    [2, 0],
    [2, 0],
    [2, FIRST_DAY],
    [4, crc32(content)],
    [4, content.length],
    [4, content.length],
    [2, Buffer.byteLength(name)],
    [2, 0],
  );

export const createZip = (members: Member[]) => {
  const files: Buffer[] = [];
  const directory: Buffer[] = [];
  let position = 0;
  for (const member of members) {
    const name = Buffer.from(member.name);
    const file = Buffer.concat([numbers([4, 0x04034b50]), describe(member), name, member.content]);
    directory.push(
      numbers([4, 0x02014b50], [2, VERSION]),
      describe(member),
      numbers([2, 0], [2, 0], [2, 0], [4, 0], [4, position]),
      name,
    );
    files.push(file);
    position += file.length;
  }
  const index = Buffer.concat(directory);
  const end = numbers(
    [4, 0x06054b50],
    [2, 0],
    [2, 0],
    [2, members.length],
    [2, members.length],
    [4, index.length],
    [4, position],
    [2, 0],
  );
  return Buffer.concat([...files, index, end]);
};
