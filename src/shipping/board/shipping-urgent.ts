import type { Order } from '@/domain/records/order';
import { type DueMap, groupShippingOrders } from '@/domain/shipping/board';

/** How many parcels need the captain now: overdue at the carrier or at the customer, or not delivered. */
export function shippingUrgent(orders: readonly Order[], due: DueMap): number {
  const { counts } = groupShippingOrders(orders, due);
  return counts.return_due + counts.pickup_due + counts.failed;
}
