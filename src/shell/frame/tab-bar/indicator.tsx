/*
 * Marks the lit tab with a strip one slot wide that lies behind no touch of its own and is moved
 * sideways by an animated offset. The bar hands in its measured width and the slot,
 * useTabIndicator turns them into the offset, and the style follows it. The classic bar tints the
 * strip, the orb bar hangs a circle with the icon in it, and the compact bar has none.
 */
import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { IconName } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import { useTabIndicator } from '@/shell/host/motion/use-tab-indicator';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  variant: Preferences['navStyle'];
  icon: IconName;
  isHidden: boolean;
  /**
   * The width is that of the whole row and is 0 until the bar has been laid out. With 500 and 5
   * slots the strip is 100 wide.
   */
  place: { width: number; slots: number; slot: number; motion: boolean };
}

/** A circle that rises out of the bar and carries the lit icon. */
function Orb({ icon }: { icon: IconName }) {
  const { colors } = useTheme();
  return (
    <View
      testID="nav-orb-indicator"
      style={{
        position: 'absolute',
        top: -26,
        alignSelf: 'center',
        width: 56,
        height: 56,
        borderRadius: 28,
        borderWidth: 5,
        borderColor: colors.card,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.action,
      }}
    >
      <Icon name={icon} size={22} color="#fff" />
    </View>
  );
}

/** Stands at the lit tab and glides to the next. */
export function Indicator({ variant, icon, isHidden, place: { width, slots, slot, motion } }: Props) {
  const { colors } = useTheme();
  const offset = useTabIndicator(width, slots, slot, motion);
  // Reading the offset inside the animated style lets the strip glide without a render for each
  // step.
  const glide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  // This stays below the hooks: the style can change while the bar is mounted, and hooks must run
  // in the same number each time.
  if (variant === 'compact') return null;
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          top: 0,
          bottom: 0,
          left: 0,
          width: width / slots,
          opacity: isHidden ? 0 : 1,
          pointerEvents: 'none',
        },
        variant === 'classic' && { borderRadius: 14, backgroundColor: colors.soft },
        glide,
      ]}
    >
      {variant === 'orb' && <Orb icon={icon} />}
    </Animated.View>
  );
}
