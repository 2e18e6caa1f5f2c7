/*
 * Builds the seeded working day at three times of the same date and checks that it holds whatever
 * the hour: statuses and shipping stages all occur, three orders were delivered since midnight,
 * and each captain's ledger adds up.
 */
import { fromDamascus } from '@/domain/damascus';
import { statuses } from '@/domain/orders/order-status';
import { shippingStages } from '@/domain/shipping/stages';
import { sum } from '../rules/ledger';
import { createWorld } from '../world/world';
import { captains } from './people';
import { workingDay } from './working-day';

afterEach(() => jest.useRealTimers());

test.each([
  ['just after midnight', 0, 0],
  ['at noon', 12, 0],
  ['late in the evening', 23, 59],
])('%s the day is full and its books balance', (_, hour, minute) => {
  const now = fromDamascus(2026, 3, 1, hour, minute);
  jest.useFakeTimers({ now });
  const world = createWorld(workingDay);

  const orders = world.orders.where((order) => order.captain_id === captains.me);
  expect(new Set(orders.map((order) => order.status))).toEqual(new Set(Object.keys(statuses)));
  expect(orders.map((order) => order.shipping_stage)).toEqual(
    expect.arrayContaining(Object.keys(shippingStages)),
  );
  // Taking the hour and minute off now gives midnight. An order without a delivery time parses to
  // NaN and is not counted.
  expect(
    orders.filter(
      (order) => Date.parse(order.delivered_at ?? '') >= now.getTime() - hour * 3_600_000 - minute * 60_000,
    ),
  ).toHaveLength(3);

  for (const { id } of world.captains.all()) {
    const rows = world.ledger.where((row) => row.captain_id === id);
    rows.forEach((row, index) => {
      // Each row must start where the one before it ended, and the first at 0.
      expect(row.before).toBe(rows[index - 1]?.after ?? 0);
      expect(row.after).toBe(sum([row.before, row.amount]));
    });
  }
  // Some count is used up, but none is negative.
  expect(Math.min(...world.stock.all().map((count) => count.qty))).toBe(0);
});
