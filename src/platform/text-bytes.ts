import { clock } from './clock';

// A saved working day holds millions of characters. Converted in one go, it would freeze the screen.
const PIECE = 64 * 1024;
const WORK_LIMIT = 10;

/** Between two pieces of long work: gives the screen a turn whenever this work has held it long enough. */
function createPause() {
  // What ran just before counts too, so the first pause is always taken.
  let since = Number.NEGATIVE_INFINITY;
  return async () => {
    if (clock.monotonic() - since < WORK_LIMIT) return;
    await new Promise((resolve) => setTimeout(resolve, 0));
    since = clock.monotonic();
  };
}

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

export async function textToBytes(text: string): Promise<Uint8Array<ArrayBuffer>> {
  const encoder = new TextEncoder();
  const pause = createPause();
  const pieces: Uint8Array[] = [];
  for (let start = 0, end = 0; start < text.length; start = end) {
    if (start > 0) await pause();
    end = Math.min(start + PIECE, text.length);
    if (end < text.length && isHighSurrogate(text.charCodeAt(end - 1))) end -= 1;
    pieces.push(encoder.encode(text.slice(start, end)));
  }
  return joined(pieces);
}

export async function bytesToText(bytes: Uint8Array): Promise<string> {
  const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
  const pause = createPause();
  const pieces: string[] = [];
  for (let start = 0, end = 0; start < bytes.length; start = end) {
    if (start > 0) await pause();
    end = Math.min(start + PIECE, bytes.length);
    while (isContinuation(bytes[end])) end -= 1;
    pieces.push(decoder.decode(bytes.subarray(start, end)));
  }
  return pieces.join('');
}
