/*
 * Shows a clear button that scales in when needed and out when not. `isNeeded` is what the owner
 * wants, while `isDrawn` keeps the button mounted until its way out is over.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable } from 'react-native';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** Empties a search. It springs in with the first letter, and out with the last. */
export function ClearButton({ isNeeded, onPress }: { isNeeded: boolean; onPress: () => void }) {
  const { muted } = useTheme().colors;
  const motion = useMotion();
  const scale = useAnimatedValue(isNeeded ? 1 : 0);
  const [isDrawn, setDrawn] = useState(isNeeded);
  // Set while rendering, so the button is there before the effect starts to scale it. With motion,
  // leaving is left to the end of the spring.
  if (isNeeded !== isDrawn && (isNeeded || !motion)) setDrawn(isNeeded);

  useEffect(() => {
    const toValue = isNeeded ? 1 : 0;
    if (!motion) return scale.setValue(toValue);
    // No bounce on the way out, where it would swing past 0.
    const bounciness = isNeeded ? 10 : 0;
    const spring = Animated.spring(scale, { toValue, speed: 30, bounciness, useNativeDriver: native });
    // A stopped spring reports `finished` as false, so a way out that was interrupted doesn't
    // remove the button.
    spring.start(({ finished }) => finished && setDrawn(isNeeded));
    return () => spring.stop();
  }, [isNeeded, motion, scale]);

  if (!isDrawn) return null;
  return (
    <Animated.View aria-hidden={!isNeeded} style={{ transform: [{ scale }] }}>
      <Pressable
        role="button"
        aria-label="مسح البحث"
        disabled={!isNeeded}
        onPress={onPress}
        style={{ width: touch, height: touch, alignItems: 'center', justifyContent: 'center' }}
      >
        <Icon name="x" size={18} color={muted} />
      </Pressable>
    </Animated.View>
  );
}
