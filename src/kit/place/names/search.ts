import { type FoldedName, foldArabic } from './fold';
import { compareKeys, sortKey, sortPlaces } from './order';
import type { PlaceArea, PlaceProvince } from './place';

/** The shortest query that also finds names with a slip of the finger. */
export const forgivingLength = 5;

/** The part of a name that the query matched, end excluded. */
export type NameRange = readonly [start: number, end: number];

export interface AreaMatch {
  area: PlaceArea;
  /** Missing for an area without a province, or of one that was not given. */
  province?: PlaceProvince;
  /** Null when the name is only nearly the query. */
  range: NameRange | null;
  /** 0 at the start of the name, 1 at the start of a later word, 2 inside a word, 3 nearly. */
  rank: number;
}

export interface ProvinceMatch {
  province: PlaceProvince;
  range: NameRange;
}

export interface PlaceSearchResult {
  provinces: ProvinceMatch[];
  areas: AreaMatch[];
  /** All matching areas, also those beyond the limit. */
  total: number;
  /** In how many provinces they lie. */
  provinceCount: number;
}

/** Whether one insertion, deletion or substitution at most leads from one text to the other. */
function oneEditApart(a: string, b: string) {
  if (Math.abs(a.length - b.length) > 1) return false;
  let inA = 0;
  let inB = 0;
  let edits = 0;
  while (inA < a.length && inB < b.length) {
    const isSame = a.charAt(inA) === b.charAt(inB);
    if (!isSame && ++edits > 1) return false;
    if (isSame || a.length >= b.length) inA++;
    if (isSame || b.length >= a.length) inB++;
  }
  return edits + (a.length - inA) + (b.length - inB) <= 1;
}

/** Whether some stretch of the name is one edit from the query. */
function nearMatch(query: string, name: string) {
  // One edit leaves one half of the query whole, which rules out nearly every name at once.
  const half = query.length >> 1;
  if (!name.includes(query.slice(0, half)) && !name.includes(query.slice(half))) return false;
  const { length } = query;
  for (let start = 0; start < name.length; start++)
    for (const size of [length, length - 1, length + 1])
      if (size > 0 && start + size <= name.length && oneEditApart(query, name.slice(start, start + size)))
        return true;
  return false;
}

function rankOf(folded: string, start: number) {
  if (start === 0 || (start === 2 && folded.startsWith('ال'))) return 0;
  const before = folded.slice(0, start);
  return before.endsWith(' ') || before.endsWith(' ال') ? 1 : 2;
}

/** Where the query stands in the name as it was written, with the marks that folding removed. */
function rangeOf(query: string, { folded, at }: FoldedName): NameRange | null {
  const start = folded.indexOf(query);
  const first = at[start];
  const last = at[start + query.length - 1];
  return first === undefined || last === undefined ? null : [first, last + 1];
}

interface Entry {
  area: PlaceArea;
  province?: PlaceProvince;
  name: FoldedName;
}

interface Index {
  /** The lists as they were: their owner may add to them. */
  provinces: readonly PlaceProvince[];
  areas: readonly PlaceArea[];
  /** In the order in which matches of one rank are shown. */
  entries: Entry[];
}

const indexes = new WeakMap<readonly PlaceArea[], Index>();

const isSame = <Place>(now: readonly Place[], before: readonly Place[]) =>
  now.length === before.length && now.every((place, index) => place === before[index]);

/**
 * Folds and sorts the names, once for each list. With thousands of them that takes longer than a key press may:
 * whoever is about to search calls it ahead.
 */
export function prepareSearch(provinces: readonly PlaceProvince[], areas: readonly PlaceArea[]) {
  const known = indexes.get(areas);
  if (known && isSame(provinces, known.provinces) && isSame(areas, known.areas)) return known.entries;

  const homes = new Map(
    provinces.map((province) => [province.id, { province, key: sortKey(province.name) }]),
  );
  const nowhere = { province: undefined, key: sortKey('') };
  const entries = areas
    .map((area) => {
      const name = foldArabic(area.name);
      const { province, key } = homes.get(area.province_id ?? '') ?? nowhere;
      return { entry: { area, province, name }, key: `${sortKey(area.name, name)}\0${key}` };
    })
    .sort((a, b) => compareKeys(a.key, b.key))
    .map(({ entry }) => entry);
  indexes.set(areas, { provinces: [...provinces], areas: [...areas], entries });
  return entries;
}

interface Options {
  /** Searches only inside this province. */
  province?: string;
  limit?: number;
}

/** Areas by how well their names match, then by the alphabet, and the provinces that match themselves. */
export function searchPlaces(
  text: string,
  provinces: readonly PlaceProvince[],
  areas: readonly PlaceArea[],
  { province, limit = 60 }: Options = {},
): PlaceSearchResult {
  const query = foldArabic(text).folded;
  if (!query) return { provinces: [], areas: [], total: 0, provinceCount: 0 };

  const ranks: Entry[][] = [[], [], [], []];
  for (const entry of prepareSearch(provinces, areas)) {
    if (province !== undefined && entry.area.province_id !== province) continue;
    const { folded } = entry.name;
    const start = folded.indexOf(query);
    if (start >= 0) ranks[rankOf(folded, start)]?.push(entry);
    else if (query.length >= forgivingLength && nearMatch(query, folded)) ranks[3]?.push(entry);
  }
  const matches = ranks.flatMap((entries, rank) => entries.map((entry) => ({ ...entry, rank })));

  return {
    areas: matches
      .slice(0, limit)
      .map(({ name, ...match }) => ({ ...match, range: match.rank < 3 ? rangeOf(query, name) : null })),
    provinces: province === undefined ? matchingProvinces(query, provinces) : [],
    total: matches.length,
    provinceCount: new Set(matches.map(({ area }) => area.province_id || '')).size,
  };
}

const matchingProvinces = (query: string, provinces: readonly PlaceProvince[]): ProvinceMatch[] =>
  sortPlaces(provinces).flatMap((province) => {
    const range = rangeOf(query, foldArabic(province.name));
    return range ? [{ province, range }] : [];
  });
