/*
 * Fills the place of an empty stock list with an icon, a title and a line of advice. The reason
 * selects all of these from one table, and also whether the emptiness is good news. The icon
 * springs in on mount and again when the reason changes.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { between } from '@/kit/motion/between';
import type { EmptyReason } from '@/stock/list/source/list-facts';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Covers every reason, or it would not compile. `isGood` turns the icon green where an empty list
 * means there is nothing to act on, as with no products running low; the others stay muted.
 */
const hints: Record<EmptyReason, { title: string; text: string; icon: IconName; isGood?: boolean }> = {
  none: { title: 'لا يوجد جرد مسجّل', text: 'عندما تستلم بضاعة تظهر هنا بكمياتها.', icon: 'box' },
  match: { title: 'لا نتائج مطابقة', text: 'جرّب اسماً أقصر أو امسح الفلاتر.', icon: 'search' },
  low: { title: 'لا منتجات منخفضة', text: 'كل منتجاتك فوق حدّ التنبيه.', icon: 'checkc', isGood: true },
  out: { title: 'لا منتجات نفدت', text: 'كل منتج عندك متوفر.', icon: 'checkc', isGood: true },
  reserved: {
    title: 'لا شيء محجوز',
    text: 'لا طلبات في التوصيل تحجز من مستودعك الآن.',
    icon: 'checkc',
    isGood: true,
  },
};

interface Props {
  reason: EmptyReason;
  /** Only where there is something to clear. */
  onClear?: () => void;
}

/**
 * The reason is also the key of `SpringingIn`: a new reason mounts it afresh and replays the
 * spring. Without the key the value would stay at 1 and the icon would just swap.
 */
export function EmptyHint({ reason, onClear }: Props) {
  const { colors, s } = useTheme();
  const { title, text, icon, isGood } = hints[reason];
  return (
    <View aria-live="polite" style={{ alignItems: 'center', gap: 6, paddingTop: 12, paddingBottom: 32 }}>
      <SpringingIn key={reason}>
        <View
          style={{
            width: 64,
            height: 64,
            borderRadius: 32,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: isGood ? colors.successFill : colors.soft,
          }}
        >
          <Icon name={icon} size={30} color={isGood ? colors.green : colors.muted} />
        </View>
      </SpringingIn>
      <Text style={{ fontSize: 17, fontWeight: '700', textAlign: 'center' }}>{title}</Text>
      <Text style={[s.muted, { fontSize: 14, textAlign: 'center' }]}>{text}</Text>
      {onClear && (
        <Button outline label="مسح الفلاتر" icon="refresh" onPress={onClear} style={{ marginTop: 6 }} />
      )}
    </View>
  );
}

/**
 * Grows its children from 0.6 of their size to full size, once for each mount.
 */
function SpringingIn({ children }: { children: ReactNode }) {
  const motion = useMotion();
  // With motion off it starts at the target, so the spring below runs from 1 to 1 and nothing
  // moves.
  const shown = useAnimatedValue(motion ? 0 : 1);
  useEffect(() => {
    // The bounciness can carry the value a little past 1 before it settles, so the icon may
    // briefly be larger than its final size.
    const spring = Animated.spring(shown, { toValue: 1, speed: 14, bounciness: 10, useNativeDriver: native });
    spring.start();
    // Stops a spring still running when the icon is unmounted or replaced.
    return () => spring.stop();
  }, [shown]);
  return <Animated.View style={{ transform: [{ scale: between(shown, 0.6, 1) }] }}>{children}</Animated.View>;
}
