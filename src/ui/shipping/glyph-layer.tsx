/*
 * Draws its SVG children in a square view that can be animated apart from its siblings. Layers of
 * equal size in one parent coincide, since each is pinned to the top left corner, and touches pass
 * through them.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import Svg from 'react-native-svg';

interface Props {
  /**
   * Scales the 24-unit drawing and its stroke: at 48 a line is 3.8 wide.
   */
  size: number;
  color: string;
  style?: StyleProp<Animated.WithAnimatedValue<ViewStyle>>;
  children: ReactNode;
}

/** The part of a glyph that moves as one piece. */
export const GlyphLayer = ({ size, color, style, children }: Props) => (
  <Animated.View
    style={[
      { position: 'absolute', top: 0, left: 0, width: size, height: size, pointerEvents: 'none' },
      style,
    ]}
  >
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  </Animated.View>
);
