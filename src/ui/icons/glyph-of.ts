import { type IconName, iconNames } from '@/domain/looks';
import type { ShippingGlyphName } from '@/domain/shipping/steps';

/** What the font of the icons holds: besides them, the drawings of a shipment's state as they are at rest. */
export type GlyphName = IconName | `shipping-${ShippingGlyphName}`;

export const glyphNames: readonly GlyphName[] = [
  ...iconNames,
  'shipping-truck',
  'shipping-parcel',
  'shipping-check',
  'shipping-return',
  'shipping-fail',
];

/** Letters that Unicode leaves to whoever draws them. */
const FIRST = 0xe000;

const glyphs: ReadonlyMap<string, string> = new Map(
  glyphNames.map((name, place) => [name, String.fromCodePoint(FIRST + place)]),
);
const parcel = String.fromCodePoint(FIRST + glyphNames.indexOf('box'));

/** The icon's letter in the font of the icons; an unknown name gets the parcel's. */
export const glyphOf = (name: string): string => glyphs.get(name) ?? parcel;
