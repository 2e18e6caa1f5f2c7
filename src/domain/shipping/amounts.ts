import { numberOr } from '@/domain/received-values';
import type { Order } from '@/domain/records/order';

/** The money of a shipping order, as its card shows it. */
export interface ShippingAmounts {
  products: number;
  shipping: number;
  /** The carrier's fee for collecting the money; null when the order has none. */
  collection: number | null;
  total: number;
  /** What the customer pays the carrier. */
  due: number;
  prepaid: boolean;
  paid: boolean;
  method: string;
  headline: string;
}

type PricedOrder = Pick<Order, 'items_total' | 'delivery_fee' | 'collection_fee' | 'payment_method'> &
  Partial<Pick<Order, 'total' | 'payment_status'>>;

function headline(prepaid: boolean, paid: boolean): string {
  if (!prepaid) return 'يدفعه الزبون للشركة';
  return paid ? 'دفعه الزبون مسبقاً بشام كاش' : 'بانتظار دفع الزبون المسبق بشام كاش';
}

export function shippingAmounts(order: PricedOrder): ShippingAmounts {
  const products = numberOr(order.items_total, 0);
  const shipping = numberOr(order.delivery_fee, 0);
  const collection = order.collection_fee == null ? null : numberOr(order.collection_fee, 0);
  const total = order.total == null ? products + shipping + (collection ?? 0) : numberOr(order.total, 0);
  const prepaid = order.payment_method === 'shamcash_prepaid';
  const paid = order.payment_status === 'paid';
  return {
    products,
    shipping,
    collection,
    total,
    due: prepaid ? 0 : total,
    prepaid,
    paid,
    method: prepaid ? 'شام كاش مسبقاً · تؤكده الإدارة' : 'نقداً لشركة الشحن عند الاستلام',
    headline: headline(prepaid, paid),
  };
}

/** The line of the collection fee; null when there is nothing to say about it. */
export function collectionLine(
  order: Pick<Order, 'payment_method' | 'collection_fee'>,
): { amount: number; note: string } | null {
  if (order.payment_method === 'shamcash_prepaid') {
    return { amount: 0, note: 'لا رسوم تحصيل مع الدفع المسبق بشام كاش' };
  }
  if (order.collection_fee == null) return null;
  return { amount: numberOr(order.collection_fee, 0), note: 'على قيمة المنتجات وأجرة الشحن معاً' };
}
