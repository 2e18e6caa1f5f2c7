/*
 * Joins the order's items into one muted text, each as its quantity and product name, cut after
 * the given number of lines.
 */
import { productName } from '@/domain/orders/order-items';
import type { Order } from '@/domain/records/order';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export function ItemsLine({ order, lines }: { order: Order; lines: number }) {
  const { s } = useTheme();
  return (
    <Text numberOfLines={lines} style={s.muted}>
      {order.order_items.map((item) => `${item.qty}× ${productName(item)}`).join('، ')}
    </Text>
  );
}
