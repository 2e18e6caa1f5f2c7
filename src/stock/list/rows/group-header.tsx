/*
 * Draws the pressable heading of a category, with its title, its number of products and a badge
 * for those that need attention. Whether the group is open belongs to the caller; a press only
 * reports, and the chevron turns once `isOpen` changes.
 */
import { useEffect } from 'react';
import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Tap } from '@/stock/widgets/tap';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import type { GroupRow } from './list-rows';

/** Stands over the products of a category, and folds them away. */
export function GroupHeader({ group, onPress }: { group: GroupRow; onPress: () => void }) {
  const { colors, s } = useTheme();
  const motion = useMotion();
  const { title, total, attention, isOpen } = group;
  // 0 is open and 1 is folded, mapped to 0 and 90 degrees. Starting from the current state means a
  // heading that mounts folded does not turn first.
  const folded = useAnimatedValue(isOpen ? 0 : 1);
  useEffect(() => {
    // Without motion the duration is 0, so the chevron goes straight to its new angle.
    const turn = glide(folded, isOpen ? 0 : 1, motion ? 200 : 0);
    turn.start();
    // A second press during the 200 ms stops the running turn before the next one starts.
    return () => turn.stop();
  }, [folded, isOpen, motion]);

  return (
    <Tap
      role="button"
      depth={0.98}
      aria-label={`${title}، ${total} منتج، ${isOpen ? 'اضغط للطي' : 'اضغط للفتح'}`}
      aria-expanded={isOpen}
      onPress={onPress}
      style={[s.row, { minHeight: 48, gap: 10, paddingHorizontal: 4 }]}
    >
      <Animated.View style={{ transform: [{ rotate: between(folded, '0deg', '90deg') }] }}>
        <Icon name="chev" size={16} color={colors.muted} />
      </Animated.View>
      <Text numberOfLines={1} style={{ fontSize: 16, fontWeight: '700' }}>
        {title}
      </Text>
      <Text style={[s.muted, { flex: 1 }]}>{total}</Text>
      {attention > 0 && (
        <View>
          <StatusBadge tone="warning" label={`${attention} يحتاج انتباه`} />
        </View>
      )}
    </Tap>
  );
}
