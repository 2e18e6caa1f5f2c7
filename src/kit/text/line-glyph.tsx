import Svg, { Path } from 'react-native-svg';

interface Props {
  /** In a box of 24 by 24. */
  d: string;
  color: string;
  size?: number;
  strokeWidth?: number;
}

/** A sign made of lines. What stands beside it says the same in words. */
export const LineGlyph = ({ d, color, size = 20, strokeWidth = 2 }: Props) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
