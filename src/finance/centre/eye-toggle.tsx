/*
 * Shows a switch whose eye turns and fades in when the hidden flag changes. The parent owns the
 * flag; a ref here remembers the one last drawn, so neither the first render nor a change of the
 * motion setting starts a turn by itself.
 */
import { useEffect, useRef } from 'react';
import { Animated, Pressable } from 'react-native';
import { settle } from '@/finance/widgets/settle';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Icon } from '@/ui/icons/icon';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/** Hides every amount from those who look over the captain's shoulder. */
export function EyeToggle({ hidden, onPress }: { hidden: boolean; onPress: () => void }) {
  const { colors, s } = useTheme();
  const motion = useMotion();
  const shown = useAnimatedValue(1);
  const drawn = useRef(hidden);

  useEffect(() => {
    if (drawn.current === hidden) return;
    drawn.current = hidden;
    // Comes after the ref is updated: a change made without motion counts as drawn, and isn't
    // played later when motion is turned on.
    if (!motion) return;
    shown.setValue(0);
    const turn = glide(shown, 1, 220, settle);
    turn.start();
    // A second press during a turn stops the running one before the next starts from 0.
    return () => turn.stop();
  }, [hidden, motion, shown]);

  const rotate = shown.interpolate({ inputRange: [0, 1], outputRange: ['-35deg', '0deg'] });
  return (
    <Pressable
      role="switch"
      aria-checked={hidden}
      aria-label={hidden ? 'إظهار المبالغ' : 'إخفاء المبالغ'}
      onPress={onPress}
      style={s.iconButton}
    >
      <Animated.View style={{ opacity: shown, transform: [{ rotate }, { scale: between(shown, 0.8, 1) }] }}>
        <Icon name={hidden ? 'eyeoff' : 'eye'} size={22} color={colors.text} />
      </Animated.View>
    </Pressable>
  );
}
