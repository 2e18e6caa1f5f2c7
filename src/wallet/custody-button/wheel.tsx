import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Easing, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { Glyph, glyphHeight } from './glyph';

/** Three rounds of digits: one to begin in, and two that a wheel may go round before it stops. */
const cells = Array.from({ length: 30 }, (_, index) => index);

const place = (cell: number) => -cell * glyphHeight;

interface WheelProps {
  digit: number;
  /** Whole rounds on the way to the digit. */
  turns: number;
  delay: number;
  ink: string;
  /** Counts the changes of the value: each one rolls anew, also to the same digit. */
  change: number;
}

/** One digit of an odometer. */
export function Wheel({ digit, turns, delay, ink, change }: WheelProps) {
  const motion = useMotion();
  const column = useAnimatedValue(place(digit));
  const shown = useRef(digit);

  const roll = useEffectEvent(() => {
    const before = shown.current;
    shown.current = digit;
    if (change === 0 || (before === digit && turns === 0)) return;
    if (!motion) return column.setValue(place(digit));
    column.setValue(place(before));
    const move = Animated.sequence([
      Animated.delay(delay),
      glide(column, place(digit + 10 * turns), 900 + 250 * turns, Easing.out(Easing.cubic)),
    ]);
    // The same digit of the first round: the next change begins there.
    move.start(({ finished }) => finished && column.setValue(place(digit)));
    return () => move.stop();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the value is what rolls it
  useEffect(() => roll(), [change, digit]);

  return (
    <View style={{ width: 15, height: glyphHeight, overflow: 'hidden' }}>
      <Animated.View style={{ transform: [{ translateY: column }] }}>
        {cells.map((cell) => (
          <Glyph key={cell} text={String(cell % 10)} ink={ink} />
        ))}
      </Animated.View>
    </View>
  );
}
