import type { ReactNode } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { useStill } from '@/ui/motion/use-still';
import { usePress } from './use-press';

interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'onPressIn' | 'onPressOut'> {
  /** It works on its last press: it takes no other, and looks no paler. */
  busy?: boolean;
  /** How small it gets under the finger. */
  depth?: number;
  /** How it stands among its neighbours. */
  place?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Gives way under the finger; where nothing may move, it dims instead. */
export function Touchable({
  busy = false,
  disabled = false,
  depth,
  place,
  style,
  children,
  ...props
}: TouchableProps) {
  const still = useStill();
  const { scale, handlers } = usePress(depth);
  return (
    <Animated.View style={[place, !still && { transform: [{ scale }] }]}>
      <Pressable
        role="button"
        {...props}
        {...handlers}
        aria-busy={busy}
        aria-disabled={disabled || busy}
        disabled={disabled || busy}
        style={({ pressed }) => [
          style,
          pressed && still && { opacity: 0.85 },
          disabled && !busy && { opacity: 0.5 },
        ]}
      >
        {children}
      </Pressable>
    </Animated.View>
  );
}
