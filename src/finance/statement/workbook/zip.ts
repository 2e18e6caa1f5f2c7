import { crc32 } from './crc32';

export type ZipEntry = readonly [name: string, text: string];

const VERSION = 20;
/** Names and contents are UTF-8. */
const FLAGS = 0x0800;

const encoder = new TextEncoder();

export const utf8 = (text: string): Uint8Array => encoder.encode(text);

/** Numbers of 2 or 4 bytes, the lowest byte first. */
function packed(...fields: [width: 2 | 4, value: number][]): Uint8Array {
  const view = new DataView(new ArrayBuffer(fields.reduce((length, [width]) => length + width, 0)));
  let offset = 0;
  for (const [width, value] of fields) {
    if (width === 2) view.setUint16(offset, value, true);
    else view.setUint32(offset, value, true);
    offset += width;
  }
  return new Uint8Array(view.buffer);
}

const lengthOf = (parts: readonly Uint8Array[]): number =>
  parts.reduce((length, part) => length + part.length, 0);

function joined(parts: readonly Uint8Array[]): Uint8Array {
  const bytes = new Uint8Array(lengthOf(parts));
  let offset = 0;
  for (const part of parts) {
    bytes.set(part, offset);
    offset += part.length;
  }
  return bytes;
}

/** What the entry's own header and its record in the directory have in common. */
const described = (name: Uint8Array, content: Uint8Array): [2 | 4, number][] => [
  [2, VERSION],
  [2, FLAGS],
  [2, 0], // stored as it is
  [2, 0], // time
  [2, 0], // date
  [4, crc32(content)],
  [4, content.length],
  [4, content.length],
  [2, name.length],
  [2, 0], // extra field
];

/** A ZIP file of texts, not compressed. */
export function zip(entries: readonly ZipEntry[]): Uint8Array {
  const files: Uint8Array[] = [];
  const directory: Uint8Array[] = [];
  let offset = 0;
  for (const [title, text] of entries) {
    const name = utf8(title);
    const content = utf8(text);
    const header = packed([4, 0x04034b50], ...described(name, content));
    files.push(header, name, content);
    directory.push(
      packed(
        [4, 0x02014b50],
        [2, VERSION],
        ...described(name, content),
        [2, 0], // comment
        [2, 0], // disk
        [2, 0], // internal attributes
        [4, 0], // external attributes
        [4, offset],
      ),
      name,
    );
    offset += header.length + name.length + content.length;
  }
  const end = packed(
    [4, 0x06054b50],
    [2, 0], // this disk
    [2, 0], // the directory's disk
    [2, entries.length],
    [2, entries.length],
    [4, lengthOf(directory)],
    [4, offset],
    [2, 0], // comment
  );
  return joined([...files, ...directory, end]);
}
