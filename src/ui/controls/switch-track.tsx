/*
 * Draws a switch from one animated number, 0 for off and 1 for on, from which the colour of the
 * track and the place and width of the thumb are all derived.
 */
import { useEffect } from 'react';
import { Animated } from 'react-native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** How a switch stands; what is pressed lies around it. Its thumb stretches while it travels; on is at the left. */
export function SwitchTrack({ on }: { on: boolean }) {
  const { colors } = useTheme();
  const motion = useMotion();
  const progress = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    // Without motion the number jumps to its end, and no spring is started.
    if (!motion) {
      progress.setValue(on ? 1 : 0);
      return;
    }
    // Colour and width cannot move on the UI thread.
    const move = Animated.spring(progress, {
      toValue: on ? 1 : 0,
      speed: 14,
      bounciness: 9,
      useNativeDriver: false,
    });
    move.start();
    // A change midway stops the old spring before the next one starts.
    return () => move.stop();
  }, [motion, progress, on]);
  // Off, the thumb lies 3 from the right; on, 54 - 25 - 26 = 3 from the left. `right` is not
  // clamped, so the bounce shows in the place of the thumb, while colour and width hold at their
  // ends.
  return (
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
  );
}
