import { useState } from 'react';
import { Animated, View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import { useSliding } from '@/ui/controls/use-sliding';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { Segment } from './segment';

type Mode = Preferences['ordersMode'];

interface ShippingSwitcherProps {
  mode: Mode;
  onChange: (mode: Mode) => void;
  deliveryCount: number;
  shippingCount: number;
  /** Parcels that need the captain now. */
  shippingUrgent?: number;
}

const MARGIN = 4;

function Pill({ half, mode }: { half: number; mode: Mode }) {
  const { colors } = useTheme();
  // From the left edge: delivery is the right half.
  const position = useSliding(mode === 'delivery' ? half : 0);
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: MARGIN,
        top: MARGIN,
        bottom: MARGIN,
        width: half,
        borderRadius: 14,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor: colors.card,
        transform: [{ translateX: position }],
        pointerEvents: 'none',
      }}
    />
  );
}

/** Chooses between the orders that the captain delivers and those that a carrier takes. */
export function ShippingSwitcher({
  mode,
  onChange,
  deliveryCount,
  shippingCount,
  shippingUrgent = 0,
}: ShippingSwitcherProps) {
  const { colors } = useTheme();
  const tick = useHaptic();
  const [half, setHalf] = useState(0);
  const choose = (next: Mode) => () => {
    if (next === mode) return;
    tick();
    onChange(next);
  };
  return (
    <View
      testID="orders-switcher"
      role="tablist"
      aria-label="نوع الطلبات: توصيل أو شحن"
      onLayout={({ nativeEvent }) => setHalf((nativeEvent.layout.width - 2 * MARGIN) / 2)}
      style={{
        flexDirection: 'row-reverse',
        padding: MARGIN,
        borderRadius: 18,
        backgroundColor: colors.soft,
      }}
    >
      {half > 0 && <Pill half={half} mode={mode} />}
      <Segment
        testID="switch-delivery"
        label="طلبات التوصيل"
        icon="truck"
        count={deliveryCount}
        on={mode === 'delivery'}
        onPress={choose('delivery')}
      />
      <Segment
        testID="switch-shipping"
        label="طلبات الشحن"
        icon="box"
        count={shippingCount}
        urgent={shippingUrgent}
        on={mode === 'shipping'}
        onPress={choose('shipping')}
      />
    </View>
  );
}
