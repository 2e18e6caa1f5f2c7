/*
 * Draws one radio option whose selection belongs to the parent: it receives `on`, reports presses
 * and keeps only the animated size of its dot. Frame and colours switch at once with `on`, while
 * the dot springs between 0 and 1 unless motion is to be still.
 */
import { useEffect } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { useStill } from '@/ui/motion/use-still';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';

interface BearerOptionProps {
  on: boolean;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

export function BearerOption({ on, label, disabled, onPress }: BearerOptionProps) {
  const { colors } = useTheme();
  const still = useStill();
  // Starting from the current state shows the dot in full on an option that is already chosen at
  // mount, instead of springing it in.
  const dot = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    const toValue = on ? 1 : 0;
    if (still) return dot.setValue(toValue);
    const spring = Animated.spring(dot, { toValue, speed: 20, bounciness: 10, useNativeDriver: native });
    spring.start();
    // Stops the old spring before the next effect run, so that two never drive the dot together.
    return () => spring.stop();
  }, [dot, on, still]);
  // Padding 9 with border 2 and padding 10 with border 1 both make 11, so choosing an option does
  // not shift its content.
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={{
        ...rtlRow,
        flex: 1,
        gap: 8,
        minHeight: 56,
        padding: on ? 9 : 10,
        borderWidth: on ? 2 : 1,
        borderRadius: 16,
        borderColor: on ? colors.info : colors.border,
        backgroundColor: on ? colors.infoFill : colors.card,
      }}
    >
      <View
        style={{
          width: 22,
          height: 22,
          borderRadius: 11,
          borderWidth: 2,
          alignItems: 'center',
          justifyContent: 'center',
          borderColor: on ? colors.info : colors.field,
        }}
      >
        <Animated.View
          style={{
            width: 10,
            height: 10,
            borderRadius: 5,
            backgroundColor: colors.info,
            transform: [{ scale: dot }],
          }}
        />
      </View>
      <Text style={{ flex: 1, fontSize: 14, lineHeight: 22, fontWeight: '700' }}>{label}</Text>
    </Pressable>
  );
}
