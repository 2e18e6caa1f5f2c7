/*
 * Draws slanted strokes over a rectangle, and a small framed sample of the same pattern for a
 * legend. The strokes are joined into one SVG path, so colour, thickness and opacity hold for the
 * whole pattern at once.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useUITheme } from '@/kit/theme/ui-context';

interface HatchProps {
  width: number;
  height: number;
  /** From stroke to stroke. */
  apart: number;
  strokeWidth: number;
  opacity: number;
}

/** Strokes that rise to the right: what is expected, but not certain. */
export function Hatch({ width, height, apart, strokeWidth, opacity }: HatchProps) {
  const { brand } = useUITheme();
  // Each stroke spans as far across as it is high, so the first starts a full height left of the
  // edge and the last at or beyond the right one. At 16 by 10 with 5 apart, ceil(31 / 5) gives 7
  // strokes, starting at -10 to 20.
  const count = Math.ceil((width + apart + height) / apart);
  const strokes = Array.from({ length: count }, (_, index) => {
    const x = index * apart - height;
    return `M${x} ${height}L${x + height} 0`;
  });
  return (
    <Svg width={width} height={height}>
      <Path d={strokes.join('')} stroke={brand} strokeWidth={strokeWidth} opacity={opacity} />
    </Svg>
  );
}

interface SwatchProps {
  width?: number;
  height?: number;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** Names the hatched part of a bar in its legend. */
export function HatchSwatch({ width = 16, height = 10, radius = 3, style }: SwatchProps) {
  // The strokes are drawn at the outer size although the border takes a pixel on each side; the
  // box cuts off what stands over, also at its round corners.
  const { brand, brandSoft } = useUITheme();
  return (
    <View
      aria-hidden
      style={[
        {
          width,
          height,
          borderWidth: 1,
          borderColor: brand,
          borderRadius: radius,
          backgroundColor: brandSoft,
          overflow: 'hidden',
        },
        style,
      ]}
    >
      <Hatch width={width} height={height} apart={5} strokeWidth={1.2} opacity={0.75} />
    </View>
  );
}
