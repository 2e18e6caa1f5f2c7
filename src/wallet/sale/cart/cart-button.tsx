/*
 * Floats a bar with the number of pieces and the amount over the screen, and draws nothing while
 * the cart is empty. The count also drives the rest: it tells `useFoot` whether the bar is there
 * and makes the circle pop when it grows. The circle sits in a wrapper that carries the caller's
 * `anchor`, and the pop is delayed to meet the product's picture arriving there.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { Animated, Easing, Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import { useFoot } from '@/ui/controls/foot';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

const CIRCLE = 36;
/** The product's picture arrives then. */
const ARRIVAL = 480;

/** The circle takes the product in as it lands. */
function usePop(count: number) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  // Starts at the current count, so a cart that already holds pieces does not pop on mount.
  const seen = useRef(count);
  useEffect(() => {
    // Going from 2 to 3 pops, and going back to 2 does not; it lowers the mark, though, so the
    // next 3 pops again.
    const hasGrown = count > seen.current;
    // Stored before the early return, or pieces added while motion is off would pop later when it
    // is turned on.
    seen.current = count;
    if (!hasGrown || !motion) return;
    // The circle waits 480 ms, swells for 120 ms and so peaks 600 ms after the count grew, then
    // springs back to 1.
    Animated.sequence([
      Animated.timing(scale, {
        toValue: 1.18,
        delay: ARRIVAL,
        duration: 120,
        easing: Easing.out(Easing.quad),
        useNativeDriver: native,
      }),
      Animated.spring(scale, { toValue: 1, speed: 18, bounciness: 10, useNativeDriver: native }),
    ]).start();
  }, [count, motion, scale]);
  return scale;
}

interface CartButtonProps {
  /** Pieces in the cart. */
  count: number;
  total: number;
  currency: string;
  onPress: () => void;
  /** Where products fly to. */
  anchor: RefObject<View | null>;
  bottom?: number;
}

/** The cart over the sale screen: what is in it, and what the customer pays. */
export function CartButton({ count, total, currency, onPress, anchor, bottom = 92 }: CartButtonProps) {
  const { colors } = useTheme();
  const scale = usePop(count);
  // Hooks have to run in every render, so the empty cart may return only after this one, which is
  // then told false.
  useFoot(count > 0);
  if (count === 0) return null;
  const amount = money(total, currency);
  return (
    <Pressable
      testID="cart-button"
      role="button"
      aria-label={`السلة، ${count} قطعة، ${amount}`}
      onPress={onPress}
      style={({ pressed }) => ({
        position: 'absolute',
        left: 16,
        right: 16,
        bottom,
        minHeight: 56,
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 14,
        borderRadius: 28,
        borderWidth: colors.dark ? 1 : 0,
        borderColor: colors.border,
        backgroundColor: colors.navy,
        opacity: pressed ? 0.85 : 1,
        boxShadow: '0 8px 24px rgba(8, 32, 26, 0.28)',
      })}
    >
      <View ref={anchor} collapsable={false}>
        <Animated.View
          style={{
            width: CIRCLE,
            height: CIRCLE,
            borderRadius: CIRCLE / 2,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.accent,
            transform: [{ scale }],
          }}
        >
          <Icon name="cart" size={20} color={colors.onAccent} />
        </Animated.View>
      </View>
      <Text style={{ flex: 1, fontWeight: '700', color: '#fff' }}>{`السلة · ${count} قطعة`}</Text>
      <Text style={{ flexShrink: 0, fontWeight: '700', color: '#fff', fontVariant: ['tabular-nums'] }}>
        {amount}
      </Text>
    </Pressable>
  );
}
