/*
 * Checks the picking list: order lines are gathered into one row a product, marks record how much
 * of a line is prepared, and stale marks are dropped. The marks are keyed by the id of the order
 * line and also name its product.
 */
import type { Order, OrderItem } from '@/domain/records/order';
import { markPrepared, type PreparedMap, pickingCount, pickingRows, reconcilePrepared } from './picking';

const item = (id: string, product: string, qty: number, name = product): OrderItem => ({
  id,
  product_id: product,
  qty,
  unit_price: 0,
  list_price: 0,
  products: { name },
});

const order = (status: Order['status'], ...order_items: OrderItem[]) => ({ status, order_items }) as Order;

const orders = [
  order('in_delivery', item('a', 'tea', 3, 'شاي'), item('b', 'soap', 1, 'صابون')),
  order('in_delivery', item('c', 'tea', 2, 'شاي'), item('d', '', 1, 'بن')),
  order('assigned', item('e', 'soap', 9, 'صابون')),
];

test('one row a product, over the orders that are out for delivery', () => {
  const rows = pickingRows(orders, {
    a: { product: 'tea', quantity: 9 },
    b: { product: 'soap', quantity: 1 },
  });
  // The mark of 9 on line `a` counts as its 3, and `c` has none, so tea has 5 wanted, 3 prepared
  // and 2 remaining. The 9 soaps of the assigned order are left out.
  expect(rows).toMatchObject([
    { key: 'name:بن', remaining: 1 },
    {
      key: 'tea',
      quantity: 5,
      prepared: 3,
      remaining: 2,
      lines: [
        { id: 'a', qty: 3 },
        { id: 'c', qty: 2 },
      ],
    },
    { key: 'soap', remaining: 0 },
  ]);
  // Two rows still have something remaining, with 1 + 2 = 3 units between them.
  expect([pickingCount(rows, 'kinds'), pickingCount(rows, 'units')]).toEqual([2, 3]);
});

test('a whole row is marked and cleared', () => {
  const [, tea] = pickingRows(orders, {});
  if (!tea) throw new Error('no row');
  const marked = markPrepared(tea, {}, true);
  expect(marked).toEqual({ a: { product: 'tea', quantity: 3 }, c: { product: 'tea', quantity: 2 } });
  expect(markPrepared(tea, marked, false)).toEqual({});
});

test('only marks that still fit stay', () => {
  const map: PreparedMap = {
    a: { product: 'tea', quantity: 7 },
    b: { product: 'tea', quantity: 1 },
    c: { product: 'tea', quantity: Number.NaN },
    e: { product: 'soap', quantity: 2 },
    gone: { product: 'tea', quantity: 1 },
  };
  // The 7 on `a` is cut to the line's 3. The others go: `b` names another product than its line,
  // `c` has no usable number, `e` belongs to an order not out for delivery, and `gone` matches no
  // line.
  expect(reconcilePrepared(orders, map)).toEqual({ a: { product: 'tea', quantity: 3 } });
});
