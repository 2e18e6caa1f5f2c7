/*
 * Keeps the application's files in memory, as blobs by address. Writing, moving and downloading
 * all end in `written`; reading looks there first and leaves addresses outside the cache to
 * `fetch`. A reload of the page forgets these files.
 */
import type { files as native } from './files';

const cache = 'cache:///';
const written = new Map<string, Blob>();

/** Chosen documents and photos have an address of the browser's own. */
export async function readFile(uri: string): Promise<Blob> {
  const file = written.get(uri);
  if (file) return file;
  // A cache address means nothing to `fetch`. The error is also what lets `size` answer null for a
  // missing file.
  if (uri.startsWith(cache)) throw new Error(`No such file: ${uri}`);
  return (await fetch(uri)).blob();
}

export function writeFile(uri: string, file: Blob) {
  written.set(uri, file);
}

const readBytes = async (uri: string) => new Uint8Array(await (await readFile(uri)).arrayBuffer());

/** Packages lie on servers that pages may not read from; the page's own server has them too. */
function reachable(url: string) {
  const { pathname } = new URL(url);
  // Only the path is kept, so the request goes to the page's own origin, without host or query.
  return pathname.startsWith('/downloads/') ? pathname : url;
}

async function collect(response: Response, onProgress?: (written: number, expected: number) => void) {
  // A missing header counts as 0, which listeners take as an unknown size.
  const expected = Number(response.headers.get('content-length') ?? 0);
  const parts: Uint8Array<ArrayBuffer>[] = [];
  const reader = response.body?.getReader();
  let length = 0;
  // A response without a body has no reader: the loop ends at once and the file is empty.
  // Otherwise parts of 300 and 200 bytes report 300, then 500.
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
    parts.push(part.value);
    length += part.value.length;
    onProgress?.(length, expected);
  }
  return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
}

export const files: typeof native = {
  inCache: (name) => cache + name,
  size: async (uri) =>
    readFile(uri).then(
      (file) => file.size,
      () => null,
    ),
  readBytes,
  async writeBytes(uri, bytes) {
    writeFile(uri, new Blob([new Uint8Array(bytes)]));
  },
  async move(from, to) {
    // Reading comes first, so a missing source throws before the target is touched.
    writeFile(to, await readFile(from));
    written.delete(from);
  },
  async remove(uri) {
    written.delete(uri);
  },
  contentUri: async (uri) => uri,
  async download(url, to, { onProgress, signal } = {}) {
    try {
      const response = await fetch(reachable(url), { signal });
      // Stored only once the whole body has arrived: a download that breaks off leaves what lay at
      // the target. The body of an error status is stored too.
      writeFile(to, await collect(response, onProgress));
      return response.status;
    } catch (failure) {
      if (signal?.aborted) return null;
      throw failure;
    }
  },
};
