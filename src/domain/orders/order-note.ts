import type { Order } from '@/domain/records/order';

const advertisement = /\bADS-[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}\b/gi;

/** The order's note without the advertisement references of a marketer's application. */
export const fulfillmentNote = (order: Pick<Order, 'order_source' | 'note'>): string | null | undefined =>
  order.order_source === 'marketer_app' && order.note
    ? order.note.replace(advertisement, '').trim()
    : order.note;
