/*
 * Checks how shown entries merge with newly given orders, and how an order's profit adds up.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import { mergeEntries, openEntries, profitOf } from './private-entries';

/**
 * Padding keeps the hour at two digits, as the time format needs: 8 becomes 08.
 */
const sale = (id: string, hour: number) =>
  testOrder({ id, created_at: `2025-03-02T${String(hour).padStart(2, '0')}:00:00Z` });

test('an order that leaves keeps its place among those that come until it is gone', () => {
  const [early, noon, late] = [sale('early', 8), sale('noon', 12), sale('late', 16)];
  const shown = mergeEntries(openEntries([noon, early]), [late, early]);
  expect(shown.map(({ order, isLeaving }) => [order.id, isLeaving])).toEqual([
    ['late', false],
    ['noon', true],
    ['early', false],
  ]);
  // Noon is given again and stops leaving, while late is now missing and starts to.
  expect(mergeEntries(shown, [noon, early]).filter(({ isLeaving }) => isLeaving)).toEqual([
    { order: late, isLeaving: true },
  ]);
});

test('the profit is what was asked above the list prices', () => {
  const line = (unit_price: number, list_price: number, qty: number) => ({
    ...testItem('tea', qty),
    unit_price,
    list_price,
  });
  // (1200 - 1000) × 3 + (500 - 500) × 2 = 600.
  expect(profitOf(testOrder({ order_items: [line(1200, 1000, 3), line(500, 500, 2)] }))).toBe(600);
});
