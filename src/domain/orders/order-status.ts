/*
 * Holds the look of each order status, the status lists behind filters and forms, and the rules
 * for moving between statuses. The lists are the shared basis: isOpen and isFinal only look a
 * status up in them, so editing a list changes each rule built on it. The two functions for moves
 * split the work, as primaryAction proposes a step from the status alone and orderActionAllowed
 * judges a step by the order's source.
 */
import type { StatusLook } from '@/domain/looks';
import type { Order, OrderStatus } from '@/domain/records/order';

/**
 * The statuses "new" and "assigned" look the same to the user, though the rules below treat them
 * differently.
 */
export const statuses: Record<OrderStatus, StatusLook> = {
  new: { label: 'جديد', tone: 'info', icon: 'inbox' },
  assigned: { label: 'جديد', tone: 'info', icon: 'inbox' },
  in_delivery: { label: 'قيد التوصيل', tone: 'info', icon: 'truck' },
  no_answer: { label: 'لم يتم الرد', tone: 'warning', icon: 'phoneoff' },
  closed: { label: 'مغلق', tone: 'warning', icon: 'lock' },
  other: { label: 'ملاحظة', tone: 'warning', icon: 'note' },
  delivered: { label: 'مُسلَّم', tone: 'success', icon: 'checkc' },
  cancelled: { label: 'ملغى', tone: 'danger', icon: 'xc' },
  returned: { label: 'مرتجع', tone: 'danger', icon: 'undo' },
};

/** The status filters of the order list, in their order. */
export const statusFilters: readonly OrderStatus[] = [
  'assigned',
  'in_delivery',
  'no_answer',
  'closed',
  'other',
  'delivered',
  'cancelled',
  'returned',
];

/**
 * A subset of openStatuses: these orders need another attempt but are not finished.
 */
export const followupStatuses: readonly OrderStatus[] = ['no_answer', 'closed', 'other'];

/** Orders still in the captain's hands. */
export const openStatuses: readonly OrderStatus[] = [
  'assigned',
  'in_delivery',
  'no_answer',
  'closed',
  'other',
];

/** What the status form offers, in its order. */
export const statusActions: readonly OrderStatus[] = [
  'in_delivery',
  'delivered',
  'no_answer',
  'closed',
  'other',
  'cancelled',
];

const finalStatuses: readonly OrderStatus[] = ['delivered', 'cancelled', 'returned'];

/**
 * Not the opposite of isFinal: "new" is in neither list, so both return false for it.
 */
export const isOpen = (order: Pick<Order, 'status'>): boolean => openStatuses.includes(order.status);

export const isFinal = (order: Pick<Order, 'status'>): boolean => finalStatuses.includes(order.status);

/** Whether the order's source lets the captain move it to this status. */
export function orderActionAllowed(
  order: Pick<Order, 'order_source' | 'fulfillment_warehouse_id'>,
  status: OrderStatus,
): boolean {
  const source = order.order_source;
  // Moving to "assigned" depends on the source alone, so the warehouse is not looked at.
  if (status === 'assigned') return source !== 'captain_sale' && source !== 'personal_wallet';
  const takenFromWarehouse = source === 'marketer_app' || source === 'personal_wallet';
  // Only "delivered" can be refused here, and only for the two sources above without a warehouse.
  // A marketer order needs its warehouse id first, while an order without a source can be
  // delivered directly.
  return status !== 'delivered' || !takenFromWarehouse || Boolean(order.fulfillment_warehouse_id);
}

/** The next status that an order card offers. */
export function primaryAction(status: OrderStatus): OrderStatus | null {
  // Open orders lead to delivery and then to "delivered", and a cancelled one goes back to
  // "assigned". The rest, "new", "delivered" and "returned", offer no step. The source is not
  // known here, so a proposed step can still be one that orderActionAllowed refuses.
  switch (status) {
    case 'assigned':
    case 'no_answer':
    case 'closed':
    case 'other':
      return 'in_delivery';
    case 'in_delivery':
      return 'delivered';
    case 'cancelled':
      return 'assigned';
    default:
      return null;
  }
}

export const statusNoteRequired = (status: OrderStatus): boolean =>
  status === 'other' || status === 'cancelled';
