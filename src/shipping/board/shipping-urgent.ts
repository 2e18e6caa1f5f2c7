import type { Order } from '@/domain/records/order';
import { type DueMap, type ShippingSectionKey, sectionOfOrder } from '@/domain/shipping/board';
import { isShipping } from '@/domain/shipping/stages';

const urgent: readonly (ShippingSectionKey | null)[] = ['return_due', 'pickup_due', 'failed'];

/** How many parcels need the captain now: overdue at the carrier or at the customer, or not delivered. */
export const shippingUrgent = (orders: readonly Order[], due: DueMap): number =>
  orders.filter((order) => isShipping(order) && urgent.includes(sectionOfOrder(order, due[order.id]))).length;
