import { amount } from '@/domain/money';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';

/** What the captain typed. */
export interface PriceEdit {
  total: string;
  reason: string;
  /** The prices that were changed; NaN for one that can't be read. */
  prices: { item_id: Id; unit_price: number }[];
}

/** The typed prices by item. */
export type PriceTexts = Readonly<Record<Id, string>>;

export const storedPrices = (order: Order): PriceTexts =>
  Object.fromEntries(order.order_items.map(({ id, unit_price }) => [id, String(unit_price)]));

export const changedPrices = (order: Order, texts: PriceTexts): PriceEdit['prices'] =>
  order.order_items.flatMap(({ id, unit_price }) => {
    const text = texts[id] ?? '';
    return text === String(unit_price) ? [] : [{ item_id: id, unit_price: amount(text) ?? Number.NaN }];
  });

export const productsTotal = (order: Order, texts: PriceTexts): number =>
  order.order_items.reduce((sum, { id, qty }) => sum + (amount(texts[id]) ?? 0) * qty, 0);
