/*
 * Matches a typed search against one parcel by folding both sides to ASCII digits and lower case.
 */
import { ascii } from '@/domain/digits';
import type { Order } from '@/domain/records/order';

/** Whether every word of a search occurs in what identifies the parcel. */
export function shippingSearchMatches(
  order: Pick<Order, 'order_no' | 'customer_name' | 'customer_phone' | 'waybill_no'>,
  query: string,
  company?: string | null,
): boolean {
  const words = ascii(query).toLowerCase().split(/\s+/).filter(Boolean);
  if (words.length === 0) return true;
  const phone = ascii(order.customer_phone ?? '');
  const fields = [order.customer_name, phone, `#${order.order_no}`, order.waybill_no, company];
  // The phone's bare digits are added at the end so that 0944123456 finds a number stored with
  // spaces.
  const text = `${ascii(fields.filter(Boolean).join(' ')).toLowerCase()} ${phone.replace(/\D/g, '')}`;
  return words.every((word) => text.includes(word));
}
