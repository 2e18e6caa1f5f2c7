/*
 * Takes a finished workbook apart again so that its cells can be compared with plain values.
 * `cellsOf` unzips the bytes, picks one sheet's XML and reads rows and cells with patterns that
 * fit the markup `workbook` writes, not spreadsheets in general. On the way `unzip` throws at a
 * wrong signature, checksum or directory length.
 */
import { crc32 } from './crc32';

function check(fact: boolean, what: string) {
  if (!fact) throw new Error(`The file is broken: ${what}.`);
}

/** Reads the texts of a ZIP file as any program does: from the directory at its end. */
export function unzip(bytes: Uint8Array): Map<string, string> {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const text = (start: number, end: number) => new TextDecoder().decode(bytes.subarray(start, end));
  // The end record is 22 bytes long when it carries no comment, so it is looked for at that one
  // place.
  const end = bytes.length - 22;
  check(view.getUint32(end, true) === 0x06054b50, 'no end record');
  const files = new Map<string, string>();
  let record = view.getUint32(end + 16, true);
  for (let left = view.getUint16(end + 10, true); left > 0; left -= 1) {
    check(view.getUint32(record, true) === 0x02014b50, 'no directory record');
    const header = view.getUint32(record + 42, true);
    check(view.getUint32(header, true) === 0x04034b50, 'no file header');
    const name = header + 30;
    // The content is taken to follow the name at once and to be stored as it is: an extra field or
    // compression is not handled.
    const content = name + view.getUint16(header + 26, true);
    const next = content + view.getUint32(record + 20, true);
    const sum = crc32(bytes.subarray(content, next));
    check(view.getUint32(record + 16, true) === sum && view.getUint32(header + 14, true) === sum, 'checksum');
    files.set(text(name, content), text(content, next));
    record += 46 + view.getUint16(record + 28, true);
  }
  check(record === end, 'length of the directory');
  return files;
}

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" };

/** Markup as it reads. */
export const plain = (markup: string): string =>
  markup.replace(/<[^>]*>/g, '').replace(/&([^;]+);/g, (_, name) => entities[name] ?? '?');

/** The rows of a workbook's sheet: numbers as numbers, a star before what is bold. */
export function cellsOf(workbook: Uint8Array, sheet = 1): (string | number)[][] {
  // A sheet that is not there gives no rows instead of an error.
  const xml = unzip(workbook).get(`xl/worksheets/sheet${sheet}.xml`) ?? '';
  // Text cells carry a type attribute and numbers none, so an empty third group means a number; a
  // bold number gets no star.
  return [...xml.matchAll(/<row [^>]*>(.*?)<\/row>/gs)].map(([, cells = '']) =>
    [...cells.matchAll(/<c r="[A-Z]+\d+"( s="1")?([^>]*)>(.*?)<\/c>/gs)].map(([, bold, type, value = '']) =>
      type ? (bold ? '*' : '') + plain(value) : Number(plain(value)),
    ),
  );
}
