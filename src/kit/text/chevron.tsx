/*
 * Draws one polyline in a 24 by 24 box scaled to `size`; the stroke width is in box units and so
 * grows with it.
 */
import Svg, { Polyline } from 'react-native-svg';

interface Props {
  color: string;
  size?: number;
  strokeWidth?: number;
}

/** Points left: onwards, when reading from the right. */
export const Chevron = ({ color, size = 18, strokeWidth = 2.2 }: Props) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Polyline
      points="15,5 8,12 15,19"
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
