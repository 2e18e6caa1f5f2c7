/*
 * Draws the sale's tab as a round button with a label, either within the bar or raised above it.
 * `on` decides the icon's turn, the colours, the spoken label and whether the cart's count shows,
 * while `inline` picks one set of sizes for the whole tab. Two animated values work apart from
 * each other: one turns the icon as `on` changes, the other scales the button under the finger.
 */
import { useEffect } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { TabLabel } from '@/ui/text/tab-label';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface PlusTabProps {
  /** The sale screen shows: the plus becomes a cross. */
  on: boolean;
  label: string;
  /** Pieces in the cart. */
  count: number;
  onPress: () => void;
  /** Stands within the bar instead of rising above it. */
  inline?: boolean;
  /** Of the other labels in the bar. */
  labelSize: number;
}

/** Across the button that stands within the bar. */
export const INLINE_PLUS = 36;

/**
 * The raised button is positioned absolutely and takes no room in the tab, so its label is pushed
 * to the bottom; the inline one stands in the flow and is centred with its label. The ring lies
 * within `across`: 64 - 2 × 5 leaves 54 of the button's own colour.
 */
const sizes = {
  inline: {
    across: INLINE_PLUS,
    ring: 0,
    icon: 20,
    tab: { minHeight: 50, gap: 2, justifyContent: 'center' },
  },
  raised: {
    across: 64,
    ring: 5,
    icon: 28,
    tab: { minHeight: 58, paddingBottom: 5, justifyContent: 'flex-end' },
  },
} as const;

/** How far the raised button stands above the bar. */
const RISE = 30;

/** Turns the plus into a cross: from 0 to 1. */
function useTurn(on: boolean) {
  const motion = useMotion();
  // Starts at the end that fits `on`, so a tab mounted on the sale screen shows the cross without
  // turning first.
  const turn = useAnimatedValue(on ? 1 : 0);
  useEffect(() => {
    const toValue = on ? 1 : 0;
    // Without motion the icon jumps to its end, and there is nothing to stop later.
    if (!motion) return turn.setValue(toValue);
    const spring = Animated.spring(turn, { toValue, speed: 16, bounciness: 6, useNativeDriver: native });
    spring.start();
    // Ends a turn still under way when `on` flips back; the next spring goes on from the angle
    // reached.
    return () => spring.stop();
  }, [motion, on, turn]);
  // An eighth of a turn makes a plus a cross. The range isn't clamped, so the spring's swing past
  // the end shows: 1.1 gives 49.5 degrees.
  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
}

/**
 * Shrinks fast and without a swing on press, then returns more slowly with one. Without motion the
 * handlers do nothing and the scale stays at 1.
 */
function usePressScale() {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  const spring = (toValue: number, speed: number, bounciness: number) => {
    if (motion) Animated.spring(scale, { toValue, speed, bounciness, useNativeDriver: native }).start();
  };
  return { scale, touch: { onPressIn: () => spring(0.92, 40, 0), onPressOut: () => spring(1, 20, 10) } };
}

/**
 * Placed inside the scaled button but outside the turning view, so it moves with the press while
 * its number stays upright. It is left out while `on`, when the button leads back.
 */
function CartCount({ count }: { count: number }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        position: 'absolute',
        top: -4,
        right: -4,
        minWidth: 20,
        height: 20,
        paddingHorizontal: 5,
        borderRadius: 10,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.accent,
      }}
    >
      <Text style={{ fontSize: 11, fontWeight: '700', textAlign: 'center', color: colors.onAccent }}>
        {count}
      </Text>
    </View>
  );
}

/** The round button of the bottom bar that opens the private sale and leads back from it. */
export function PlusTab({ on, label, count, onPress, inline = false, labelSize }: PlusTabProps) {
  const { colors } = useTheme();
  // Chosen together so that the button, icon and label layout always belong to the same form.
  const { across, ring, icon, tab } = inline ? sizes.inline : sizes.raised;
  const turn = useTurn(on);
  const { scale, touch } = usePressScale();
  return (
    <Pressable
      {...touch}
      testID="tab-sale"
      role="tab"
      aria-label={on ? 'إغلاق البيع الخاص' : 'بيع خاص: إضافة طلب لصالحك'}
      aria-selected={on}
      onPress={onPress}
      style={[{ flex: 1, alignItems: 'center' }, tab]}
    >
      <Animated.View
        style={[
          {
            width: across,
            height: across,
            borderRadius: across / 2,
            borderWidth: ring,
            borderColor: colors.card,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: on ? colors.navy : colors.action,
            shadowColor: colors.navy,
            shadowOpacity: 0.2,
            shadowOffset: { width: 0, height: 4 },
            shadowRadius: 8,
            elevation: 4,
            transform: [{ scale }],
          },
          !inline && { position: 'absolute', top: -RISE },
        ]}
      >
        <Animated.View style={{ transform: [{ rotate: turn }] }}>
          <Icon name="plus" size={icon} color="#fff" />
        </Animated.View>
        {count > 0 && !on && <CartCount count={count} />}
      </Animated.View>
      <TabLabel color={on ? colors.primary : colors.muted} size={labelSize}>
        {label}
      </TabLabel>
    </Pressable>
  );
}
