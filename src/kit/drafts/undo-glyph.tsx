/*
 * Draws an arrow that points right, with its tail curving back underneath, in the caller's colour.
 */
import Svg, { Path } from 'react-native-svg';

export const UndoGlyph = ({ color }: { color: string }) => (
  <Svg width={18} height={18} viewBox="0 0 24 24">
    <Path
      d="M15 4 L20 9 L15 14 M20 9 L9.5 9 A5.5 5.5 0 0 0 9.5 20 L13 20"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
