/*
 * Pins down the order of precedence in `nextOrder`: status first, then age, with the order just
 * delivered left out.
 */
import { testOrder } from '@/domain/order-fixture';
import { nextOrder } from './next-order';

test('the oldest order on its way comes next, then the oldest new one', () => {
  // Still `in_delivery` and older than the other two on their way, so it would win if it were not
  // excluded by id.
  const delivered = testOrder({ id: 'delivered', status: 'in_delivery', created_at: '2025-03-01T08:00:00Z' });
  const orders = [
    delivered,
    testOrder({ id: 'new', status: 'assigned', created_at: '2025-03-01T09:00:00Z' }),
    testOrder({ id: 'later', status: 'in_delivery', created_at: '2025-03-02T10:00:00Z' }),
    testOrder({ id: 'closed', status: 'closed', created_at: '2025-03-01T07:00:00Z' }),
    testOrder({ id: 'sooner', status: 'in_delivery', created_at: '2025-03-02T09:00:00Z' }),
  ];
  // Taking away each winner in turn uncovers the next one, until the closed order alone is left
  // and nothing qualifies.
  const without = (...ids: string[]) => orders.filter(({ id }) => !ids.includes(id));
  expect(nextOrder(orders, delivered)?.id).toBe('sooner');
  expect(nextOrder(without('sooner', 'later'), delivered)?.id).toBe('new');
  expect(nextOrder(without('sooner', 'later', 'new'), delivered)).toBeUndefined();
});
