import { addresses } from '@/domain/addresses';

/** A place that a map application can open. */
export type MapDestination =
  { kind: 'coords'; lat: number; lng: number; url: string; fallback: string } | { kind: 'link'; url: string };

const numbers = String.raw`(-?\d{1,3}(?:\.\d+)?)`;
const pair = new RegExp(String.raw`${numbers}\s*,\s*${numbers}`, 'g');
const pathPair = new RegExp(`@${numbers},${numbers}`);

/** The parameters in which map links carry their place. */
const placeParameters = ['q', 'query', 'll', 'destination', 'daddr'];

const mapHosts = [
  /^(maps\.)?google\.(com|[a-z]{2}|com?\.[a-z]{2})$/,
  /^(maps\.app\.)?goo\.gl$/,
  /^(ul\.)?waze\.com$/,
  /^(openstreetmap|osm)\.org$/,
];

/** The whole name counts: a known one followed by another domain belongs to somebody else. */
const isMapHost = (hostname: string): boolean => {
  const host = hostname.toLowerCase().replace(/^www\./, '');
  return mapHosts.some((known) => known.test(host));
};

function coords(lat: number, lng: number): MapDestination | null {
  if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) return null;
  const place = `${lat},${lng}`;
  return {
    kind: 'coords',
    lat,
    lng,
    url: `geo:${place}?q=${place}`,
    fallback: `${addresses.mapSearch}/maps/search/?api=1&query=${place}`,
  };
}

const matched = (match: RegExpMatchArray | null | undefined): MapDestination | null =>
  match ? coords(Number(match[1]), Number(match[2])) : null;

const pairs = (text: string): RegExpMatchArray[] => [...text.matchAll(pair)];
const firstPair = (text: string): MapDestination | null => matched(pairs(text)[0]);

/** A link with a label puts its pair into `q` and 0,0 in front. */
function geoDestination(text: string): MapDestination | null {
  const place = firstPair(text);
  if (place?.kind !== 'coords' || place.lat !== 0 || place.lng !== 0) return place;
  const query = new URLSearchParams(text.split('?')[1]).get('q') ?? '';
  for (const match of pairs(query)) {
    const labelled = matched(match);
    if (labelled) return labelled;
  }
  return null;
}

function linkDestination(link: URL): MapDestination | null {
  if (!['https:', 'http:'].includes(link.protocol) || !isMapHost(link.hostname)) return null;
  for (const name of placeParameters) {
    const place = firstPair(link.searchParams.get(name) ?? '');
    if (place) return place;
  }
  return matched(pathPair.exec(link.pathname)) ?? { kind: 'link', url: link.href };
}

function absoluteUrl(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** The place that was saved with an order; null when a map application could not open it. */
export function destination(
  value: string | null | undefined,
  latitude?: number | null,
  longitude?: number | null,
): MapDestination | null {
  const given = latitude != null && longitude != null ? coords(latitude, longitude) : null;
  const text = value?.trim() ?? '';
  if (given || !text) return given;
  if (/^geo:/i.test(text)) return geoDestination(text.slice(4));
  const link = absoluteUrl(text);
  if (link) return linkDestination(link);
  return /^-?\d/.test(text) ? firstPair(text) : null;
}
