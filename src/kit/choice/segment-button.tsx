/*
 * Gives an option its radio role, spoken name, state and press handling, while the caller supplies
 * the look through styles and children.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { SegmentOption } from './segment-option';

interface Props {
  option: SegmentOption;
  chosen: boolean;
  disabled: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  /**
   * Spread over the pressed look, so an opacity given here replaces the 0.85; the fade of a
   * disabled option still comes last.
   */
  pressedStyle?: ViewStyle;
  children: ReactNode;
}

export const SegmentButton = ({
  option,
  chosen,
  disabled,
  onPress,
  style,
  pressedStyle,
  children,
}: Props) => (
  <Pressable
    role="radio"
    aria-label={option.accessibilityLabel ?? option.label}
    aria-checked={chosen}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    testID={option.testID}
    style={({ pressed }) => [
      style,
      pressed && { opacity: 0.85, ...pressedStyle },
      disabled && { opacity: 0.45 },
    ]}
  >
    {children}
  </Pressable>
);
