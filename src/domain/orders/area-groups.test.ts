/*
 * Runs groupByArea on six orders and three areas, two of which share a name across provinces, and
 * compares the complete group list. Each group's order array is reduced to its length first, so
 * the expectation covers sequence, labels and sums rather than the orders themselves.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import { groupByArea } from './area-groups';

test('orders are grouped by area, those without a known one last', () => {
  const areas = [
    { id: 'a1', name: 'المزة', province: 'دمشق' },
    { id: 'a2', name: 'الميدان', province: 'حلب' },
    { id: 'a3', name: 'الميدان', province: 'دمشق' },
  ];
  // The first order's area id is not in the list and the last has no known area, so both land in
  // "none". That group keeps the province of its first order, found through p1, not the
  // governorate of the later one.
  const orders = [
    testOrder({ area_id: 'unknown', province_id: 'p1', order_items: [testItem('x', 2)] }),
    testOrder({ area_id: 'a3', order_items: [testItem('x', 2), testItem('y', 3)] }),
    testOrder({ area_id: 'a1' }),
    testOrder({ area_id: 'a3', order_items: [testItem('x', 1)] }),
    testOrder({ area_id: 'a2' }),
    testOrder({ governorate: 'حمص' }),
  ];
  const groups = groupByArea(orders, areas, [{ id: 'p1', name: 'إدلب' }]);
  expect(groups.map((group) => ({ ...group, orders: group.orders.length }))).toEqual([
    { key: 'a2', area: 'الميدان', province: 'حلب', showProvince: true, orders: 1, pieces: 0 },
    { key: 'a1', area: 'المزة', province: 'دمشق', showProvince: false, orders: 1, pieces: 0 },
    { key: 'a3', area: 'الميدان', province: 'دمشق', showProvince: true, orders: 2, pieces: 6 },
    { key: 'none', area: 'منطقة غير محددة', province: 'إدلب', showProvince: false, orders: 2, pieces: 2 },
  ]);
});
