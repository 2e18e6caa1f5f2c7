/*
 * Pins the names of an empty route, a dashed segment and a bracketed one.
 */
import { routeName } from './route-name';

test.each([
  [[], 'screen_index'],
  [['stock-invoices'], 'screen_stock_invoices'],
  [['orders', '[order-id]'], 'screen_orders_$orderid'],
])('%j is called %s', (segments, name) => {
  expect(routeName(segments)).toBe(name);
});
