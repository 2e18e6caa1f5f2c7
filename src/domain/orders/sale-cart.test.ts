/*
 * Exercises the cart rules on small carts built from one default product: the profit cap, the
 * order in which problems are reported, the totals and the payload. The switch for private profit
 * is tested both ways, since it changes all of them but the cap.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import { type CartLine, cartPayload, cartProblem, cartTotals, privateMaxProfit } from './sale-cart';

const line = (fields: Partial<CartLine> = {}, product: Partial<CatalogProduct> = {}): CartLine => ({
  qty: 1,
  profit: 0,
  product: { id: 'p', name: 'عطر', admin_price: 100, available: 5, profit_cap: 10, ...product },
  ...fields,
});

// Fractions of a cent are cut, not rounded: 19.99 at 5% is 99.95 cents and gives 0.99. The rows
// 2.3 and 1.15 guard against losing a cent to binary fractions.
test.each([
  [25_000, 10, 2_500],
  [2.3, 100, 2.3],
  [1.15, 100, 1.15],
  [12.345, 10, 1.23],
  [19.99, 5, 0.99],
  [100, null, 0],
])('a product priced %d with a cap of %s allows a profit of %d', (admin_price, profit_cap, profit) => {
  expect(privateMaxProfit({ admin_price, profit_cap })).toBe(profit);
});

// A quantity of 6 breaks both the stock of 5 and the limit of 2, and the stock is reported. A
// max_order_qty of 0 sets no limit.
test.each([
  [[], true, 'أضف منتجًا واحدًا على الأقل'],
  [[line(), line({ qty: 1.5 })], true, 'راجع كمية عطر'],
  [[line({ qty: 6 }, { max_order_qty: 2 })], true, 'المتاح من عطر 5 فقط'],
  [[line({ qty: 3 }, { max_order_qty: 2 })], true, 'الحد الأعلى لـ عطر في الطلب 2'],
  [[line({ qty: 3, profit: 1.1 }, { max_order_qty: 0 })], true, null],
  [[line({ profit: 1.105 })], true, 'راجع ربح عطر'],
  [[line({ profit: Number.NaN })], true, 'راجع ربح عطر'],
  [[line({ profit: 10.01 })], true, 'ربحك يتجاوز سقف عطر'],
  [[line({ profit: 10.01 })], false, null],
])('cart %#', (lines, withProfit, problem) => {
  expect(cartProblem(lines, withProfit)).toBe(problem);
});

test('the profit counts and is sent only while it is switched on', () => {
  const cart = [line({ qty: 2, profit: 10 }, { id: 'b' }), line({ qty: 1, profit: 5 }, { id: 'a' })];
  // Two pieces at 110 and one at 105 make 325, of which 25 is profit.
  expect(cartTotals(cart, true)).toEqual({ total: 325, owed: 300, profit: 25, pieces: 3 });
  expect(cartTotals(cart, false)).toEqual({ total: 300, owed: 300, profit: 0, pieces: 3 });
  expect(cartPayload(cart, true)).toEqual([
    { product_id: 'a', qty: 1, profit: 5 },
    { product_id: 'b', qty: 2, profit: 10 },
  ]);
  expect(cartPayload(cart, false).map(({ profit }) => profit)).toEqual([0, 0]);
});
