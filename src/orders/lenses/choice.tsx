/*
 * Draws one sort option as a radio row with an icon, a label, a hint and a check mark that springs
 * in when the option is chosen. The parent decides which option is on; the row only reports
 * presses. `useMark` turns that flag into an animated number from 0 to 1, which drives both the
 * opacity and the scale of the check mark.
 */
import { useEffect } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { SortChoice } from '@/domain/lenses/lenses';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface ChoiceProps {
  choice: SortChoice;
  on: boolean;
  onPress: () => void;
}

function useMark(on: boolean) {
  const motion = useMotion();
  // Starts at its resting value, so an option that is already chosen when the sheet opens shows
  // its mark without an entrance.
  const mark = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    const toValue = on ? 1 : 0;
    // With motion off the value jumps to its end, and no spring is left to clean up.
    if (!motion) {
      mark.setValue(toValue);
      return;
    }
    // The bounce is for arriving only. An overshoot to 1.1 scales the mark to 0.6 + 0.4 × 1.1 =
    // 1.04 before it settles, while leaving runs to 0 without a bounce.
    const spring = Animated.spring(mark, {
      toValue,
      speed: 20,
      bounciness: on ? 10 : 0,
      useNativeDriver: native,
    });
    spring.start();
    // Stops the old spring when the option is switched again midway or the row goes away, so that
    // two springs never pull at one value.
    return () => spring.stop();
  }, [mark, motion, on]);
  return mark;
}

/** One way to sort the list. */
export function Choice({ choice: { key, label, hint, icon }, on, onPress }: ChoiceProps) {
  const { colors, s } = useTheme();
  const mark = useMark(on);
  // Padding and border add up to 12 in both states, 10 + 2 when on and 11 + 1 when off, so the
  // content does not shift when the border thickens.
  return (
    <Pressable
      testID={`lens-sort-${key}`}
      role="radio"
      aria-checked={on}
      aria-label={`${label}، ${hint}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 12,
          minHeight: 56,
          padding: on ? 10 : 11,
          borderRadius: 16,
          borderWidth: on ? 2 : 1,
          borderColor: on ? colors.action : colors.border,
          backgroundColor: pressed ? colors.soft : colors.card,
        },
      ]}
    >
      <View
        style={{
          width: 34,
          height: 34,
          borderRadius: 11,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: on ? colors.action : colors.soft,
        }}
      >
        <Icon name={icon} size={17} color={on ? '#fff' : colors.primary} />
      </View>
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{label}</Text>
        <Text numberOfLines={2} style={s.muted}>
          {hint}
        </Text>
      </View>
      <Animated.View
        style={{
          opacity: mark,
          transform: [{ scale: mark.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1] }) }],
        }}
      >
        <Icon name="checkc" size={20} color={colors.action} />
      </Animated.View>
    </Pressable>
  );
}
