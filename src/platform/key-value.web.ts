import { delMany, get, keys, set } from 'idb-keyval';
import type { keyValue as native } from './key-value';
import { createPause } from './pause';
import { bytesToText, textToPieces } from './text-bytes';

// The database holds up the page while it copies a long text; a file it takes in the background.
const LONG = 256 * 1024;

/** Piece by piece: handing all of it over at once holds up the page too. */
async function toFile(text: string) {
  const pause = createPause();
  const pieces: Blob[] = [];
  for (const bytes of await textToPieces(text)) {
    await pause();
    pieces.push(new Blob([bytes]));
  }
  return new Blob(pieces);
}

const toStored = async (text: string) => (text.length > LONG ? toFile(text) : text);

const fromStored = async (stored: string | Blob) =>
  typeof stored === 'string' ? stored : bytesToText(new Uint8Array(await stored.arrayBuffer()));

export const keyValue: typeof native = {
  async get(key) {
    const stored = await get<string | Blob>(key);
    return stored === undefined ? null : fromStored(stored);
  },
  set: async (key, text) => set(key, await toStored(text)),
  remove: (...names) => delMany(names),
  keys: () => keys<string>(),
};
