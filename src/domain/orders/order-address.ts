import { addresses } from '@/domain/addresses';
import type { DoorAddress, Order } from '@/domain/records/order';

/** The address at the door in one line. */
export function doorLine(address: DoorAddress | null | undefined): string {
  if (!address) return '';
  const { street, building, floor, apartment, landmark } = address;
  const parts = [
    street,
    building && `بناء ${building}`,
    floor && `الطابق ${floor}`,
    apartment && `شقة ${apartment}`,
  ];
  return parts.filter(Boolean).join('، ') + (landmark ? ` — ${landmark}` : '');
}

const searchLink = (address: string): string =>
  `${addresses.mapSearch}/maps/search/?api=1&query=${encodeURIComponent(address)}`;

/** A link that opens a map, or null when the order's own link is no web address. */
export function mapLink(order: Pick<Order, 'map_url' | 'customer_address'>): string | null {
  try {
    const link = new URL(order.map_url || searchLink(order.customer_address ?? ''));
    return link.protocol === 'https:' || link.protocol === 'http:' ? link.href : null;
  } catch {
    return null;
  }
}
