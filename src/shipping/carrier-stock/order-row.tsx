/*
 * Draws one pressable order: customer and pieces on top, then stage, order number, waiting time
 * and waybill. The waiting words are worked out once and used in both the visible line and the
 * spoken label, while the stage is looked up separately for each. A press hands the order's id to
 * the parent.
 */
import { Pressable } from 'react-native';
import { isolated } from '@/domain/isolated';
import type { Id } from '@/domain/records/vocabulary';
import { shippingStages, stageLook } from '@/domain/shipping/stages';
import { unbroken } from '@/domain/unbroken';
import { Row } from '@/shipping/widgets/row';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { OrderOfProduct } from './stock-lines';

interface OrderRowProps {
  /**
   * Its `qty` counts the pieces of the one product above, not of the whole parcel, because
   * ordersOfProduct adds it for that product alone.
   */
  o: OrderOfProduct;
  onOpen: (id: Id) => void;
}

/**
 * Zero and anything below it read as today, 1 has its own singular wording, and any larger number
 * is put into the plural phrase, so 4 gives "منذ 4 أيام".
 */
function sinceWords(days: number): string {
  if (days <= 0) return 'اليوم';
  return days === 1 ? 'منذ يوم' : `منذ ${days} أيام`;
}

/** An order whose parcel holds pieces of the product above. */
export function OrderRow({ o, onOpen }: OrderRowProps) {
  const { colors, s } = useTheme();
  const since = sinceWords(o.days);
  const { label, tone } = stageLook(o.stage);
  // A stage that only a newer server knows is shown as it stands, but not read out.
  const spokenStage = shippingStages[o.stage]?.label ?? '';
  return (
    <Pressable
      testID={`stock-order-${o.order_id}`}
      role="button"
      aria-label={`الطلب ${o.order_no}، ${o.customer_name}، ${spokenStage}، ${since}، ${o.qty} قطعة`}
      onPress={() => onOpen(o.order_id)}
      style={({ pressed }) => ({
        gap: 4,
        padding: 12,
        borderWidth: 1,
        borderRadius: 14,
        borderColor: colors.border,
        backgroundColor: pressed ? colors.soft : colors.bg,
      })}
    >
      <Row>
        <Text numberOfLines={1} style={{ flex: 1, fontWeight: '700' }}>
          {o.customer_name}
        </Text>
        <Text style={{ flexShrink: 0, fontSize: 14, fontWeight: '700' }}>{`${o.qty} قطعة`}</Text>
      </Row>
      <Row wrap>
        <StatusBadge label={label} tone={tone} />
        <Text
          style={s.muted}
        >{`#${o.order_no} · ${since}${o.waybill_no ? ` · ${isolated(unbroken(o.waybill_no))}` : ''}`}</Text>
      </Row>
    </Pressable>
  );
}
