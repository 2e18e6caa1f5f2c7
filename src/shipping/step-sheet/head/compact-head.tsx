/*
 * Sums up a parcel in two rows: glyph, customer and order number above, stage and amount below.
 * Glyph, amounts and the formatted sum arrive ready-made as a ParcelView, so the component only
 * arranges them.
 */
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { ShippingDueRow } from '@/domain/records/shipping';
import { rtlRow } from '@/kit/text/layout';
import { Row } from '@/shipping/widgets/row';
import { Entrance } from '@/ui/motion/entrance';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ParcelView } from './parcel-view';
import { StageLine } from './stage-line';

interface CompactHeadProps extends ParcelView {
  order: Order;
  /**
   * Merely passed on to StageLine, and unused when the order has no shipping stage.
   */
  due: ShippingDueRow | null;
}

/**
 * Shared by name and order number, so that the two texts read as one line.
 */
const bold = { fontSize: 15, fontWeight: '700' } as const;

/** Which parcel a step is about. */
export function CompactHead({ order, due, glyph, amounts, amountText }: CompactHeadProps) {
  const { colors } = useTheme();
  // A long name is cut to one line and gives way, while the order number does not shrink. Without
  // a stage the flexible view in the second row stays, empty, and still holds the amount at the
  // far edge.
  return (
    <Entrance
      distance={0}
      time={160}
      style={{ gap: 6, padding: 12, borderRadius: 18, backgroundColor: colors.soft }}
    >
      <Row>
        <ShippingGlyph name={glyph} size={22} play={false} />
        <View style={{ ...rtlRow, flex: 1 }}>
          <Text numberOfLines={1} style={{ flexShrink: 1, ...bold }}>
            {order.customer_name}
          </Text>
          <Text style={{ flexShrink: 0, ...bold }}>{` · #${order.order_no}`}</Text>
        </View>
      </Row>
      <Row>
        <View style={{ flex: 1 }}>
          {order.shipping_stage && <StageLine brief stage={order.shipping_stage} due={due} />}
        </View>
        <Text
          aria-label={`${amounts.headline} ${amountText}`}
          style={{ flexShrink: 0, fontSize: 14, fontWeight: '700', fontVariant: ['tabular-nums'] }}
        >
          {amountText}
        </Text>
      </Row>
    </Entrance>
  );
}
