import { bareName, foldArabic } from './fold';

/** Spaces come first, then the alphabet. */
const ORDER = ' ابتثجحخدذرزسشصضطظعغفقكلمنهوي';
const codes = new Map([...ORDER].map((letter, place) => [letter, String.fromCharCode(place + 1)]));
const AFTER_LETTERS = String.fromCharCode(codes.size + 1);

/**
 * A text whose plain comparison orders names: by the alphabet without their article, then as they are written.
 * Made once for each name, it sorts thousands of them at the speed of plain texts.
 */
export const sortKey = (name: string, folded = foldArabic(name)) =>
  `${bareName(name, folded).replace(/./gs, (unit) => codes.get(unit) ?? AFTER_LETTERS + unit)}\0${name}`;

export const compareKeys = (a: string, b: string) => Number(a > b) - Number(a < b);

/** Orders by the Arabic alphabet, whatever the article and the form of alef; 0 only for the same text. */
export const comparePlaceNames = (a: string, b: string) => compareKeys(sortKey(a), sortKey(b));

interface Named {
  name: string;
}

const inOrder = <Place extends Named>(list: readonly Place[]) =>
  list.map((place) => ({ place, key: sortKey(place.name) })).sort((a, b) => compareKeys(a.key, b.key));

export const sortPlaces = <Place extends Named>(list: readonly Place[]): Place[] =>
  inOrder(list).map(({ place }) => place);

/** The letter under which a name stands in a long list. */
export const letterOf = (name: string) => letterOfKey(sortKey(name));

const letterOfKey = (key: string) => ORDER.charAt(key.charCodeAt(0) - 1).replace('ا', 'أ') || '#';

export interface LetterSection<Place> {
  letter: string;
  items: Place[];
}

/** A list that is too long to take in at a glance, cut into its letters; null for a shorter one. */
export function groupByLetter<Place extends Named>(
  list: readonly Place[],
  threshold = 12,
): LetterSection<Place>[] | null {
  if (list.length <= threshold) return null;
  const sections: LetterSection<Place>[] = [];
  for (const { place, key } of inOrder(list)) {
    const letter = letterOfKey(key);
    const last = sections.at(-1);
    if (last?.letter === letter) last.items.push(place);
    else sections.push({ letter, items: [place] });
  }
  return sections;
}
