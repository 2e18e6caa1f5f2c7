import type { ReactNode } from 'react';
import { View } from 'react-native';
import { statuses } from '@/domain/orders/order-status';
import type { Order } from '@/domain/records/order';
import { stageOf } from '@/orders/card/card-rules';
import { createdTime } from '@/orders/card/created-time';
import { Pill } from '@/ui/pills/pill';
import { useTheme } from '@/ui/theme/use-theme';
import { WholeParts } from './whole-parts';

/** A caption with a whole date needs smaller letters to fit beside the buttons. */
const LONG = 16;

/** The order's status and number, and the card's own buttons at the row's end. */
export function HeaderRow({ order, now, children }: { order: Order; now?: number; children: ReactNode }) {
  const { s } = useTheme();
  const { label, icon, tone } = statuses[order.status];
  const time = createdTime(order.created_at, now);
  const fontSize = order.order_no.toString().length + time.length > LONG ? 11 : 13;
  return (
    // The buttons are taller than the row, so that it stays low and they easy to hit.
    <View style={[s.row, { height: 36 }]}>
      {!stageOf(order) && <Pill icon={icon} label={label} tone={tone} />}
      <WholeParts parts={[`#${order.order_no}`, time]} fontSize={fontSize} style={{ flex: 1 }} />
      <View style={[s.row, { gap: 0 }]}>{children}</View>
    </View>
  );
}
