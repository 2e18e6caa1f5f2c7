/*
 * Draws a tick box that fills and empties with a spring, or at once where motion is off. One
 * animated value between 0 and 1 drives both the opacity and the scale of the filling. It takes no
 * presses and has no role of its own.
 */
import { useEffect } from 'react';
import { Animated, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** The mark of a row that is picked; the row itself is the checkbox. */
export function Check({ on }: { on: boolean }) {
  const { colors } = useTheme();
  const motion = useMotion();
  // Starts at its final value, so a row that is already picked appears filled without an
  // animation.
  const shown = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    if (!motion) {
      shown.setValue(on ? 1 : 0);
      return;
    }
    // The bounce is for picking; on the way out the mark shrinks without one.
    const spring = Animated.spring(shown, {
      toValue: on ? 1 : 0,
      speed: 26,
      bounciness: on ? 12 : 0,
      useNativeDriver: native,
    });
    spring.start();
    // Stops the running spring before the next effect, so that two quick presses don't leave two
    // springs pulling at one value.
    return () => spring.stop();
  }, [motion, on, shown]);
  return (
    <View
      style={{
        width: 26,
        height: 26,
        borderRadius: 8,
        borderWidth: 2,
        borderColor: on ? colors.action : colors.field,
        overflow: 'hidden',
      }}
    >
      <Animated.View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.action,
          opacity: shown,
          transform: [{ scale: shown }],
        }}
      >
        <Icon name="check" size={16} color="#FFFFFF" />
      </Animated.View>
    </View>
  );
}
