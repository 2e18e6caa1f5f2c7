/*
 * Converts text to UTF-8 bytes and back in pieces of at most 65,536 units, awaiting a pause
 * between them. Both ways move a cut back where it would split a character, so each piece can be
 * converted on its own and the results simply joined.
 */
import { createPause } from './pause';

// A saved working day holds millions of characters. Converted in one go, it would freeze the screen.
const PIECE = 64 * 1024;

const isHighSurrogate = (unit: number) => unit >= 0xd800 && unit < 0xdc00;
const isContinuation = (byte: number | undefined) => byte !== undefined && (byte & 0xc0) === 0x80;

function joined(pieces: Uint8Array[]) {
  const bytes = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let offset = 0;
  for (const piece of pieces) {
    bytes.set(piece, offset);
    offset += piece.length;
  }
  return bytes;
}

/** The text's bytes in the pieces that they were made in. */
export async function textToPieces(text: string): Promise<Uint8Array<ArrayBuffer>[]> {
  const encoder = new TextEncoder();
  const pause = createPause();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let start = 0, end = 0; start < text.length; start = end) {
    if (text.length > PIECE) await pause();
    end = Math.min(start + PIECE, text.length);
    // Half a surrogate pair would be encoded as a replacement character, so the pair goes whole
    // into the next piece.
    if (end < text.length && isHighSurrogate(text.charCodeAt(end - 1))) end -= 1;
    pieces.push(encoder.encode(text.slice(start, end)));
  }
  return pieces;
}

export const textToBytes = async (text: string): Promise<Uint8Array<ArrayBuffer>> =>
  joined(await textToPieces(text));

export async function bytesToText(bytes: Uint8Array): Promise<string> {
  // Without this, a byte order mark at the start of any piece would be dropped from the text.
  const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
  const pause = createPause();
  const pieces: string[] = [];
  for (let start = 0, end = 0; start < bytes.length; start = end) {
    if (start > 0) await pause();
    end = Math.min(start + PIECE, bytes.length);
    // A three-byte character starting at 65,535 moves the cut from 65,536 back to 65,535. Past the
    // last byte the value is undefined, which ends the loop.
    while (isContinuation(bytes[end])) end -= 1;
    pieces.push(decoder.decode(bytes.subarray(start, end)));
  }
  return pieces.join('');
}
