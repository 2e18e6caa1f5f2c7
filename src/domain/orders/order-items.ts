/*
 * Gives an item's display name, with a generic word when the product or its name is missing, and
 * an order's total pieces, which is 0 without items.
 */
import { numberOr } from '@/domain/received-values';
import type { Order, OrderItem } from '@/domain/records/order';

export const productName = (item: Pick<OrderItem, 'products'>): string => item.products?.name || 'منتج';

export const piecesOf = (order: Partial<Pick<Order, 'order_items'>>): number =>
  order.order_items?.reduce((pieces, item) => pieces + numberOr(item.qty, 0), 0) ?? 0;
