/*
 * Checks which orders can be handed off or restored, when an order counts as restored, and which
 * private sales are listed as open.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import { canHandOff, canRestore, isRestored, privateOpen } from './order-rights';

// Status and source both decide. The last two rows have a status that would allow the action, but
// their source forbids it.
test.each<[Partial<Order>, boolean, boolean]>([
  [{ status: 'in_delivery' }, true, false],
  [{ status: 'new' }, false, false],
  [{ status: 'cancelled' }, false, true],
  [{ status: 'in_delivery', order_source: 'captain_sale' }, false, false],
  [{ status: 'cancelled', order_source: 'personal_wallet' }, false, false],
])('%j can be handed off (%s) or restored (%s)', (fields, handOff, restore) => {
  const order = testOrder(fields);
  expect([canHandOff(order), canRestore(order)]).toEqual([handOff, restore]);
});

test('a restored order counts as such until it is on its way again', () => {
  const restored = testOrder({ restored_at: '2026-03-07T09:00:00Z' });
  expect(isRestored(restored)).toBe(true);
  // The restore time is still set here; the status alone ends the restored state.
  expect(isRestored({ ...restored, status: 'in_delivery' })).toBe(false);
});

test('open private sales stand newest first', () => {
  const sale = (id: string, created_at: string, status: Order['status'] = 'new') =>
    testOrder({ id, created_at, status, order_source: 'captain_sale' });
  // The delivered sale has the latest date, so it would come first if finished sales were not left
  // out. The plain order at the end is no private sale and must be missing too.
  const orders = [
    sale('older', '2026-03-06T09:00:00Z'),
    sale('finished', '2026-03-08T09:00:00Z', 'delivered'),
    sale('newer', '2026-03-07T09:00:00Z'),
    testOrder(),
  ];
  expect(privateOpen(orders).map(({ id }) => id)).toEqual(['newer', 'older']);
});
