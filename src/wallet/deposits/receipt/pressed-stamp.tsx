/*
 * Lays a stamp over the corner of its parent, either at rest or fading in while it shrinks from
 * 1.35 to full size.
 */
import { useEffect } from 'react';
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { Stamp } from '@/ui/controls/stamp';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface PressedStampProps {
  label: string;
  color: string;
  /** Comes down on the paper instead of standing there. */
  plays: boolean;
}

export function PressedStamp({ label, color, plays }: PressedStampProps) {
  // The hook stands first on purpose: behind a false plays it would be skipped, and hooks must run
  // on every render.
  const isAnimated = useMotion() && plays;
  const pressed = useAnimatedValue(isAnimated ? 0 : 1);
  useEffect(() => {
    // Covers motion being turned off midway: the stamp jumps to its final state instead of staying
    // half pressed.
    if (!isAnimated) return pressed.setValue(1);
    const press = Animated.sequence([Animated.delay(duration.feedback), glide(pressed, 1, duration.enter)]);
    press.start();
    return () => press.stop();
  }, [isAnimated, pressed]);

  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{
        position: 'absolute',
        top: -4,
        left: -4,
        opacity: pressed,
        transform: [{ scale: between(pressed, 1.35, 1) }],
      }}
    >
      <Stamp size={12} label={label} color={color} />
    </Animated.View>
  );
}
