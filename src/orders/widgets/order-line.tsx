import type { Order } from '@/domain/records/order';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface OrderLineProps {
  order: Pick<Order, 'order_no' | 'customer_name'>;
  /** What follows the customer's name. */
  more?: string;
}

/** Which order a sheet is about. */
export function OrderLine({ order, more = '' }: OrderLineProps) {
  return <Text style={useTheme().s.muted}>{`الطلب #${order.order_no} · ${order.customer_name}${more}`}</Text>;
}
