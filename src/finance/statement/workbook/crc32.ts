/**
 * Computes a CRC-32 one byte at a time, through a table of 256 values worked out once when the
 * module loads.
 */
const POLYNOMIAL = 0xedb88320;

const table = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? (value >>> 1) ^ POLYNOMIAL : value >>> 1;
  return value;
});

/** The checksum that ZIP files carry. */
export function crc32(bytes: Uint8Array): number {
  let value = 0xffffffff;
  for (const byte of bytes) value = (value >>> 8) ^ (table[(value ^ byte) & 0xff] ?? 0);
  // XOR yields a signed 32-bit number; the shift by zero makes it unsigned.
  return (value ^ 0xffffffff) >>> 0;
}
