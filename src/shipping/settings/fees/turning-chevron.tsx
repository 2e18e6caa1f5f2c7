/*
 * Draws the chevron of a folding row and turns it by half a circle as the row opens.
 */
import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { duration, ease } from '@/kit/motion/timing';
import { Icon } from '@/ui/icons/icon';
import { useFollower } from '@/ui/motion/use-follower';
import { useTheme } from '@/ui/theme/use-theme';

/** Points down at what can open, and up at what can close. */
export function TurningChevron({ isOpen }: { isOpen: boolean }) {
  const turn = useFollower(isOpen ? 1 : 0, { duration: duration.feedback, easing: ease.inOut });
  // Without an animated value to follow, the icon takes one of the two end angles directly.
  const rotate = turn ? between(turn, '0deg', '180deg') : isOpen ? '180deg' : '0deg';
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="chev" size={18} color={useTheme().colors.muted} />
    </Animated.View>
  );
}
