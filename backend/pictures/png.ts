/*
 * Encodes a square picture as a PNG, with the header, the compressed pixel lines and the end mark
 * each wrapped in a chunk.
 */
import { crc32, deflateSync } from 'node:zlib';

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  // The checksum covers the type and the data, but not the length.
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}

export type Colour = readonly [red: number, green: number, blue: number];

/** Writes a square picture, asking for the colour of every point. */
export function png(size: number, colourAt: (x: number, y: number) => Colour): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, 2, 0, 0, 0], 8); // eight bits a channel, red, green and blue

  // Each line starts with a filter byte, left at 0 for no filter. At size 192 a line takes 577
  // bytes, so the first pixel of the second line starts at byte 578. Fractions in a colour are cut
  // off when stored.
  const lines = Buffer.alloc(size * (1 + size * 3));
  for (let y = 0; y < size; y++)
    for (let x = 0; x < size; x++) lines.set(colourAt(x, y), y * (1 + size * 3) + 1 + x * 3);

  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(lines)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
