/*
 * Draws the small icons for places as vector paths, each taking its colour from the caller. Most
 * hand a path to `LineGlyph`; the solid pin is built from its own filled shapes, but shares its
 * contour with the outlined one.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { LineGlyph } from '@/kit/text/line-glyph';

interface Props {
  color: string;
  size?: number;
  strokeWidth?: number;
}

/**
 * The head is an arc of radius 8 around (12, 10) and the tip is at (12, 22). Both pins centre
 * their dot on that point, so moving the head means moving the dots.
 */
const PIN = 'M20 10C20 15.2 14.6 19.8 12 22C9.4 19.8 4 15.2 4 10A8 8 0 0 1 20 10Z';

/**
 * The hole is two half circles, since an arc that ends where it began draws nothing.
 */
export const PinOutline = (props: Props) => (
  <LineGlyph {...props} d={`${PIN}M15 10A3 3 0 1 1 9 10A3 3 0 1 1 15 10`} />
);

interface SolidProps {
  body: string;
  dot: string;
  size?: number;
}

/**
 * The stroke in the body's colour rounds the tip and adds 0.6 units all around.
 */
export const SolidPin = ({ body, dot, size = 24 }: SolidProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={PIN} fill={body} stroke={body} strokeWidth={1.2} strokeLinejoin="round" />
    <Circle cx={12} cy={10} r={3.2} fill={dot} />
  </Svg>
);

export const Magnifier = (props: Props) => (
  <LineGlyph {...props} d="M19 11A8 8 0 1 1 3 11A8 8 0 1 1 19 11M21 21L16.7 16.7" />
);

export const Cross = ({ size = 22, strokeWidth = 2.2, color }: Props) => (
  <LineGlyph d="M18 6L6 18M6 6L18 18" size={size} strokeWidth={strokeWidth} color={color} />
);

export const ChevronDown = ({ color }: Props) => <LineGlyph d="M6 9L12 15L18 9" size={19} color={color} />;

/** Back, when reading from the right. */
export const ChevronBack = ({ color }: Props) => (
  <LineGlyph d="M9 18L15 12L9 6" strokeWidth={2.4} color={color} />
);

export const Check = ({ color, size = 22 }: Props) => (
  <LineGlyph d="M20 6L9 17L4 12" size={size} strokeWidth={2.6} color={color} />
);

export const Person = ({ color }: Props) => (
  <LineGlyph
    d="M16 7A4 4 0 1 1 8 7A4 4 0 1 1 16 7M5 21V19A4 4 0 0 1 9 15H15A4 4 0 0 1 19 19V21"
    size={14}
    strokeWidth={2.2}
    color={color}
  />
);

export const History = ({ color }: Props) => (
  <LineGlyph
    d="M3 12A9 9 0 1 0 5.8 5.5L3 8M3 3V8H8M12 7V12L16 14"
    size={14}
    strokeWidth={2.2}
    color={color}
  />
);
