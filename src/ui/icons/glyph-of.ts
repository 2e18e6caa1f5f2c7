import { type IconName, iconNames } from '@/domain/looks';
import type { ShippingGlyphName } from '@/domain/shipping/steps';

/** What the font of the icons holds: besides them, the drawings of a shipment's state as they are at rest. */
export type GlyphName = IconName | `shipping-${ShippingGlyphName}`;

const shippingNames = [
  'shipping-truck',
  'shipping-parcel',
  'shipping-check',
  'shipping-return',
  'shipping-fail',
] as const satisfies readonly GlyphName[];

export const glyphNames: readonly GlyphName[] = [...iconNames, ...shippingNames];

/**
 * Letters that Unicode leaves to whoever draws them. Each kind has a range of its own, and a new one goes to its end:
 * newer scripts can run in an older package, with its font.
 */
const lettersFrom = (first: number, names: readonly GlyphName[]) =>
  names.map((name, place) => [name, String.fromCodePoint(first + place)] as const);

const glyphs: ReadonlyMap<string, string> = new Map([
  ...lettersFrom(0xe000, iconNames),
  ...lettersFrom(0xe100, shippingNames),
]);
const parcel = glyphs.get('box') ?? '';

/** The icon's letter in the font of the icons; an unknown name gets the parcel's. */
export const glyphOf = (name: string): string => glyphs.get(name) ?? parcel;
