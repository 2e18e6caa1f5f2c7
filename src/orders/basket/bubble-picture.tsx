/*
 * Draws a basket on a 48-unit canvas, with two boxes and a ball whose heights all follow one
 * shared number. The goods are painted before the basket's body and rim, so a lowered shape
 * disappears behind them; moving the goods further down the markup would break that. The heights
 * go through animated props, so the number can change without a new render.
 */
import Reanimated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/use-theme';

const AnimatedRect = Reanimated.createAnimatedComponent(Rect);
const AnimatedCircle = Reanimated.createAnimatedComponent(Circle);

/** A basket whose goods stand out of it, or sink in once everything is packed. */
export function BubblePicture({ items }: { items: SharedValue<number> }) {
  const { colors } = useTheme();
  // At 1 the box starts at y 14, and at 0 at y 25, where it ends at 37, inside the body that
  // reaches down to 43.
  const smallBox = useAnimatedProps(() => ({ y: 25 - 11 * items.get() }));
  // A circle is placed by its centre: at 0 it spans 23.5 to 34.5, level with the rim's top edge.
  const ball = useAnimatedProps(() => ({ cy: 29 - 12.5 * items.get() }));
  const box = useAnimatedProps(() => ({ y: 25 - 10 * items.get() }));
  const slat = { stroke: 'rgba(255,255,255,0.55)', strokeWidth: 1.6, strokeLinecap: 'round' } as const;
  return (
    <Svg width={38} height={38} viewBox="0 0 48 48">
      <Path
        d="M13 24C13 9 35 9 35 24"
        fill="none"
        stroke={colors.dark ? colors.action : colors.navy}
        strokeWidth={2.4}
        strokeLinecap="round"
      />
      <AnimatedRect animatedProps={smallBox} x={12} width={9} height={12} rx={2} fill={colors.accent} />
      <AnimatedCircle animatedProps={ball} cx={24.5} r={5.5} fill={colors.green} />
      <AnimatedRect animatedProps={box} x={29} width={8} height={12} rx={2} fill={colors.warning} />
      <Path d="M9 26H39L36 40.5A3 3 0 0 1 33 43H15A3 3 0 0 1 12 40.5Z" fill={colors.action} />
      <Path d="M17 30.5L18 38.5" {...slat} />
      <Path d="M24 30.5V38.5" {...slat} />
      <Path d="M31 30.5L30 38.5" {...slat} />
      <Path d="M11.5 34.5H36.5" {...slat} strokeWidth={1.1} />
      <Rect x={7} y={23.5} width={34} height={5} rx={2.5} fill={colors.navy} />
    </Svg>
  );
}
