/*
 * Checks which typed prices count as changes and what the products then add up to.
 */
import type { Order } from '@/domain/records/order';
import { changedPrices, productsTotal, storedPrices } from './price-edit';

const item = (id: string, unit_price: number | string, qty: number) => ({ id, unit_price, qty });

test('only what was typed anew counts, also in Arabic digits', () => {
  const order = { order_items: [item('a', 1500, 2), item('b', '700', 1), item('c', 90, 1)] } as Order;
  const texts = { ...storedPrices(order), a: '١٥٠٠', c: '' };
  expect(changedPrices(order, texts)).toEqual([
    { item_id: 'a', unit_price: 1500 },
    { item_id: 'c', unit_price: Number.NaN },
  ]);
  // 1500 × 2 + 700 × 1 + 0 × 1: the emptied price of c adds nothing.
  expect(productsTotal(order, texts)).toBe(3700);
});
