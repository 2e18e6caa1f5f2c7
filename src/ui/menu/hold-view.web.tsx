import { Animated } from 'react-native';
import type { HoldViewProps } from './hold';
import { useHold } from './use-hold';

/** The mouse counts as a finger. */
export function HoldView({ onStart, onHeld, onEnd, ...view }: HoldViewProps) {
  const pointer = useHold({ onStart, onHeld, onEnd });
  return <Animated.View {...pointer} {...view} />;
}
