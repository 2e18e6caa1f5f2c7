/*
 * Checks stockLines and ordersOfProduct against one small stock. Its figures are chosen so that
 * the rules show: ties in pieces and in days, a missing order count, and a product that stands
 * twice in one order.
 */
import type { CarrierStock, CarrierStockOrder } from '@/domain/records/shipping';
import { ordersOfProduct, stockLines } from './stock-lines';

/**
 * Takes the items as pairs of product and quantity. Customer, stage and waybill are the same for
 * each order, because the functions under test don't read them.
 */
const order = (order_no: number, days: number, company_id: string, ...items: [string, number][]) =>
  ({
    order_id: String(order_no),
    order_no,
    customer_name: 'رنا',
    stage: 'arrived',
    days,
    waybill_no: null,
    company_id,
    items: items.map(([product_id, qty]) => ({ product_id, qty })),
  }) satisfies CarrierStockOrder;

/**
 * Soap brings its own count of 9, which must win although no order holds soap. Cup and tea bring
 * none, so theirs are counted from the orders: 0 and 3.
 */
const stock: CarrierStock = {
  companies: [
    {
      id: 'c',
      name: 'الشهباء',
      pieces: 3,
      orders: 1,
      products: [{ product_id: 'tea', name: 'شاي 500 غ', qty: 3, orders: 1 }],
    },
  ],
  by_product: [
    { product_id: 'soap', name: 'صابون', qty: 4, companies: [], orders: 9 },
    { product_id: 'tea', name: 'شاي 500 غ', qty: 4, companies: [{ id: 'c', name: 'الشهباء', qty: 3 }] },
    { product_id: 'cup', name: 'Cup', qty: 7, companies: [] },
  ],
  orders: [
    order(3, 2, 'c', ['tea', 1], ['tea', 2]),
    order(2, 5, 'd', ['tea', 1]),
    order(1, 5, 'd', ['tea', 1]),
  ],
};

// Cup leads with 7 pieces; tea and soap tie at 4, so the name decides. The Arabic digits of the
// second search are folded to 500 and its spaces trimmed. Inside "c", tea has the company's own
// count of 1, and an unknown company gives no lines.
test.each([
  [null, '', 'cup 0, tea 3, soap 9'],
  [null, ' ٥٠٠ ', 'tea 3'],
  [null, 'CUP', 'cup 0'],
  ['c', '', 'tea 1'],
  ['gone', '', ''],
])('products at %s, searched for "%s"', (company, search, expected) => {
  expect(
    stockLines(stock, company, search)
      .map(({ id, orders }) => `${id} ${orders}`)
      .join(', '),
  ).toBe(expected);
});

test('the orders of a product, those longest at the carrier first', () => {
  const found = (company: string | null) =>
    ordersOfProduct(stock, 'tea', company).map(({ order_no, qty }) => [order_no, qty]);
  // Orders 1 and 2 have both waited 5 days, so the lower number goes first; order 3 follows with 2
  // days. Its two tea items add up to 1 + 2 = 3 pieces in a single row.
  expect(found(null)).toEqual([
    [1, 1],
    [2, 1],
    [3, 3],
  ]);
  expect(found('c')).toEqual([[3, 3]]);
});
