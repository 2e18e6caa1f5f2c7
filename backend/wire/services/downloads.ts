import { picture } from '../../pictures/picture';
import type { Backend, Endpoint, Exchange } from '../exchange';

const feeds = ['/downloads/latest.json', '/feed/latest.json'];

/** The release feeds: the newest build of the world, in the form that is published beside the packages. */
export function releaseFeeds({ world }: Backend, { path }: Exchange): Endpoint | undefined {
  if (!feeds.includes(path)) return;
  const latest = world.releases.all().toSorted((a, b) => b.versionCode - a.versionCode)[0];
  const manifest = { schema: 1, sourceCommit: '0'.repeat(40), apps: { captain: latest } };
  return { name: 'downloads', answer: () => (latest ? { status: 200, json: manifest } : { status: 404 }) };
}

/** Product pictures are drawn when they are asked for. */
export function pictures(_: Backend, { path }: Exchange): Endpoint | undefined {
  const [, shape, hue] = /^\/pictures\/([a-z]+)-(\d+)\.png$/.exec(path) ?? [];
  if (!shape || !hue) return;
  return {
    name: 'pictures',
    answer: () => ({ status: 200, type: 'image/png', bytes: picture(shape, Number(hue)) }),
  };
}
