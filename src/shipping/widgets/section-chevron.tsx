import { Animated } from 'react-native';
import { between } from '@/kit/motion/between';
import { Icon } from '@/ui/icons/icon';
import { useFollower } from '@/ui/motion/use-follower';
import { useTheme } from '@/ui/theme/use-theme';

const CLOSED = '90deg';
const OPEN = '-90deg';

/** Points at what is folded away, and turns over when it opens. */
export function SectionChevron({ isOpen }: { isOpen: boolean }) {
  const turn = useFollower(isOpen ? 1 : 0, { duration: 200 });
  const rotate = turn ? between(turn, CLOSED, OPEN) : isOpen ? OPEN : CLOSED;
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="chev" size={14} color={useTheme().colors.muted} />
    </Animated.View>
  );
}
