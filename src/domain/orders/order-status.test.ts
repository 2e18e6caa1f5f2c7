/*
 * Checks how an order's source and warehouse limit the statuses it may move to.
 */
import { testOrder } from '@/domain/order-fixture';
import type { OrderSource, OrderStatus } from '@/domain/records/order';
import { orderActionAllowed } from './order-status';

// A warehouse unlocks delivery for marketer and wallet orders, but it does not let a wallet order
// go back to "assigned". Other statuses, such as "closed", are not limited by the source.
test.each<[OrderSource | undefined, OrderStatus, string | undefined, boolean]>([
  ['marketer_app', 'delivered', undefined, false],
  ['personal_wallet', 'delivered', undefined, false],
  ['marketer_app', 'delivered', 'warehouse', true],
  [undefined, 'delivered', undefined, true],
  ['captain_sale', 'delivered', undefined, true],
  ['captain_sale', 'assigned', undefined, false],
  ['personal_wallet', 'assigned', 'warehouse', false],
  ['marketer_app', 'assigned', undefined, true],
  ['personal_wallet', 'closed', undefined, true],
])('a %s order may become %s from the warehouse %s: %s', (order_source, status, warehouse, allowed) => {
  const order = testOrder({ order_source, fulfillment_warehouse_id: warehouse });
  expect(orderActionAllowed(order, status)).toBe(allowed);
});
