import type { Order } from '@/domain/records/order';
import type { ShippingDueRow } from '@/domain/records/shipping';
import { Row } from '@/shipping/widgets/row';
import { Entrance } from '@/ui/motion/entrance';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ParcelView } from './parcel-view';
import { StageLine } from './stage-line';

interface CompactHeadProps extends ParcelView {
  order: Order;
  due: ShippingDueRow | null;
}

/** Which parcel a step is about. */
export function CompactHead({ order, due, heading, glyph, amounts, amountText }: CompactHeadProps) {
  const { colors } = useTheme();
  return (
    <Entrance
      distance={0}
      time={160}
      style={{ gap: 6, padding: 12, borderRadius: 18, backgroundColor: colors.soft }}
    >
      <Row>
        <ShippingGlyph name={glyph} size={22} play={false} />
        <Text numberOfLines={1} style={{ flex: 1, fontSize: 15, fontWeight: '700' }}>
          {heading}
        </Text>
        <Text
          aria-label={`${amounts.headline} ${amountText}`}
          style={{ flexShrink: 0, fontSize: 14, fontWeight: '700', fontVariant: ['tabular-nums'] }}
        >
          {amountText}
        </Text>
      </Row>
      {order.shipping_stage && <StageLine brief stage={order.shipping_stage} due={due} />}
    </Entrance>
  );
}
