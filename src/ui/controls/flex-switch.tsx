import { useEffect } from 'react';
import { Animated, Pressable } from 'react-native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface FlexSwitchProps {
  value: boolean;
  onChange: (value: boolean) => void;
  label: string;
  testID?: string;
}

/** A switch whose thumb stretches while it travels; on stands at the left. */
export function FlexSwitch({ value, onChange, label, testID }: FlexSwitchProps) {
  const { colors } = useTheme();
  const motion = useMotion();
  const progress = useAnimatedValue(value ? 1 : 0);
  useEffect(() => {
    if (!motion) {
      progress.setValue(value ? 1 : 0);
      return;
    }
    // Colour and width cannot move on the UI thread.
    const move = Animated.spring(progress, {
      toValue: value ? 1 : 0,
      speed: 14,
      bounciness: 9,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [motion, progress, value]);
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={value}
      testID={testID}
      onPress={() => onChange(!value)}
      hitSlop={8}
      style={{ minWidth: 48, minHeight: 44, justifyContent: 'center' }}
    >
      <Animated.View
        style={{
          width: 54,
          height: 32,
          borderRadius: 16,
          backgroundColor: progress.interpolate({
            inputRange: [0, 1],
            outputRange: [colors.border, colors.action],
            extrapolate: 'clamp',
          }),
        }}
      >
        <Animated.View
          style={{
            position: 'absolute',
            top: 3,
            right: progress.interpolate({ inputRange: [0, 1], outputRange: [3, 25] }),
            width: progress.interpolate({
              inputRange: [0, 0.5, 1],
              outputRange: [26, 34, 26],
              extrapolate: 'clamp',
            }),
            height: 26,
            borderRadius: 13,
            backgroundColor: '#fff',
            boxShadow: '0px 2px 5px rgba(0,0,0,0.22)',
          }}
        />
      </Animated.View>
    </Pressable>
  );
}
