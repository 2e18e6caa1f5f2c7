import type { ReactNode } from 'react';
import { View } from 'react-native';
import { statuses } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import { stageOf } from '@/orders/card/card-rules';
import { createdTime } from '@/orders/card/created-time';
import { Pill } from '@/orders/widgets/pill';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** A caption with a whole date needs smaller letters to fit beside the buttons. */
const LONG = 20;

/** The order's status and number, and the card's own buttons at the row's end. */
export function HeaderRow({ order, now, children }: { order: Order; now?: number; children: ReactNode }) {
  const { s } = useTheme();
  const { label, icon, tone } = statuses[order.status];
  const caption = `#${order.order_no} · ${createdTime(order.created_at, now)}`;
  return (
    // The buttons are taller than the row, so that it stays low and they easy to hit.
    <View style={[s.row, { height: 36 }]}>
      {!stageOf(order) && <Pill icon={icon} label={label} tone={tone} />}
      <Text numberOfLines={1} style={[s.muted, { flex: 1, fontSize: caption.length > LONG ? 11 : 13 }]}>
        {caption}
      </Text>
      <View style={[s.row, { gap: 0 }]}>{children}</View>
    </View>
  );
}
