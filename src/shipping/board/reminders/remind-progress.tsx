/*
 * Shows how far a queue has come, as a bar that fills from the right and a line of text below it.
 * Both follow from position and count alone, and both switch to their closing form when the
 * position reaches the count.
 */
import { Animated, View } from 'react-native';
import { useFollower } from '@/ui/motion/use-follower';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface RemindProgressProps {
  /** How many customers are behind; all of them when the flow is over. */
  position: number;
  count: number;
}

export function RemindProgress({ position, count }: RemindProgressProps) {
  const { colors, s } = useTheme();
  // An empty queue counts as full, which also avoids dividing by zero. Position 1 of 4 fills a
  // quarter.
  const fraction = count === 0 ? 1 : Math.min(1, position / count);
  const filled = useFollower(fraction, { duration: 300 });
  const isOver = position >= count;
  // Position counts those already behind, so the current customer is one further: position 1 of 4
  // reads as customer 2.
  const counting = `الزبون ${position + 1} من ${count}`;
  return (
    <View style={{ gap: 4 }}>
      <View
        role="progressbar"
        aria-label={isOver ? 'انتهت التذكيرات' : counting}
        aria-valuemin={0}
        aria-valuemax={count}
        aria-valuenow={position}
        style={{ height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.soft }}
      >
        <Animated.View
          style={{
            flex: 1,
            borderRadius: 3,
            backgroundColor: colors.action,
            transformOrigin: 'right',
            transform: [{ scaleX: filled ?? fraction }],
          }}
        />
      </View>
      <Text style={s.muted}>{isOver ? 'انتهت القائمة' : counting}</Text>
    </View>
  );
}
