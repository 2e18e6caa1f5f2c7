/*
 * Joins a labelled Pressable with an animated view inside it that carries the caller's style. The
 * sinking style comes last, so it wins over the same properties in the caller's style, and so does
 * the fade of a disabled button.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useSinking } from '@/kit/motion/use-sinking';

interface Props {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * The function form is called again when the press begins or ends, for a colour that changes
   * under the finger.
   */
  style?: StyleProp<ViewStyle> | ((pressed: boolean) => StyleProp<ViewStyle>);
  children: ReactNode;
  testID?: string;
}

/** A small button that sinks under the finger. */
export function Press({ label, onPress, disabled = false, style, children, testID }: Props) {
  const sinking = useSinking(0.97);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      {...sinking.touch}
    >
      {({ pressed }) => (
        <Animated.View
          style={[
            typeof style === 'function' ? style(pressed) : style,
            disabled && { opacity: 0.5 },
            sinking.style,
          ]}
        >
          {children}
        </Animated.View>
      )}
    </Pressable>
  );
}
