import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import type { Endpoint, Exchange, Reply } from '../exchange';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

async function page(root: string, path: string): Promise<Reply> {
  // A path from the outside never leads out of the folder.
  const file = join(root, normalize(join('/', decodeURIComponent(path))));
  const type = types[extname(file)];
  const bytes = type && (await readFile(file).catch(() => undefined));
  if (bytes) return { status: 200, type, bytes };
  // Every other address is a screen of the application; a missing file is not.
  if (type) return { status: 404 };
  return { status: 200, type: types['.html'], bytes: await readFile(join(root, 'index.html')) };
}

/** The built web application, on the same origin as its backend. */
export const website =
  (root: string) =>
  (_: unknown, { method, path }: Exchange): Endpoint | undefined =>
    method === 'GET' ? { name: 'website', answer: () => page(root, path) } : undefined;
