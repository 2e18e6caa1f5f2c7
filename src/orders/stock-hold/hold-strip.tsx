/*
 * Renders the pressable strip that marks an order as waiting for stock. The texts come from the
 * hold through the shared wording helpers, and the same summary and arrival estimate feed both the
 * visible line and the spoken label. A small box icon shakes when it mounts, driven by one
 * animated value that runs through a fixed table of swings.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, View } from 'react-native';
import type { StockHold } from '@/domain/records/stock';
import { etaLabel, holdSummary, holdTag } from '@/domain/stock/hold-texts';
import { glide } from '@/kit/motion/glide';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  hold: StockHold;
  /** Lower, for the densest cards. */
  dense?: boolean;
  onPress: () => void;
}

/** Says that an order waits for missing stock, and leads to what can be done about it. */
export function HoldStrip({ hold, dense = false, onPress }: Props) {
  const { s, colors } = useTheme();
  const summary = holdSummary(hold);
  // Computed once, so that what is read aloud and what is drawn cannot differ.
  const eta = etaLabel(hold.eta);
  return (
    <Pressable
      role="button"
      aria-label={`${holdTag}: ${summary}، ${eta}`}
      accessibilityHint="يفتح إجراءات توفر المخزون"
      testID={`hold-${hold.order_id}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          minHeight: touch,
          paddingHorizontal: 10,
          paddingVertical: dense ? 4 : 6,
          borderRadius: 12,
          borderWidth: 1,
          borderColor: `${colors.warning}40`,
          backgroundColor: colors.warningFill,
          opacity: pressed ? 0.75 : 1,
        },
      ]}
    >
      <WigglingBox key={`${hold.order_id} ${hold.lines.length}`} color={colors.warning} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 13, fontWeight: '700', color: colors.warning }}>{holdTag}</Text>
        <Text numberOfLines={1} style={{ fontSize: 12.5 }}>{`${summary} · ${eta}`}</Text>
      </View>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={14} color={colors.warning} />
      </View>
    </Pressable>
  );
}

/** Where the box swings to, and in how many milliseconds. */
const swings = [
  [1, 110],
  [-0.7, 130],
  [0.4, 120],
  [0, 140],
] as const;

/** A box that shakes once when it appears. */
function WigglingBox({ color }: { color: string }) {
  // The strip keys this component by order id and number of lines, so a change in either mounts a
  // new box and the shake plays again.
  const motion = useMotion();
  const [swing] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Puts the box upright first, since a run that was stopped midway leaves it tilted.
    swing.setValue(0);
    if (!motion) return;
    // With the 240 ms delay before them, the four swings end after 240 + 110 + 130 + 120 + 140 =
    // 740 ms. The last one goes to 0, so the box comes to rest upright.
    const steps = swings.map(([to, ms]) => glide(swing, to, ms, Easing.out(Easing.quad)));
    const wiggle = Animated.sequence([Animated.delay(240), ...steps]);
    wiggle.start();
    return () => wiggle.stop();
  }, [motion, swing]);

  // A swing of 1 is 14 degrees, so -0.7 turns the box to -9.8 and 0.4 to 5.6 degrees.
  const rotate = swing.interpolate({ inputRange: [-1, 1], outputRange: ['-14deg', '14deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="box" size={20} color={color} />
    </Animated.View>
  );
}
