import type { Order } from '@/domain/records/order';

/** Province, area and address in one text, without a part that an earlier one already says. */
export function fullAddress(
  order: Pick<Order, 'governorate' | 'customer_address'>,
  area?: string | null,
  province?: string | null,
): string {
  const kept: string[] = [];
  for (const value of [province || order.governorate, area, order.customer_address]) {
    const part = value?.trim();
    if (part && !kept.some((earlier) => earlier.includes(part))) kept.push(part);
  }
  return kept.join('، ');
}
