import { iconNames } from '@/domain/looks';

/** Letters that Unicode leaves to whoever draws them. */
const FIRST = 0xe000;

const glyphs: ReadonlyMap<string, string> = new Map(
  iconNames.map((name, place) => [name, String.fromCodePoint(FIRST + place)]),
);
const parcel = String.fromCodePoint(FIRST + iconNames.indexOf('box'));

/** The icon's letter in the font of the icons; an unknown name gets the parcel's. */
export const glyphOf = (name: string): string => glyphs.get(name) ?? parcel;
