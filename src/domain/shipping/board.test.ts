/*
 * Checks where parcels stand on the shipping board, how each section is sorted and which badge an
 * overdue card gets. The helpers parcel and due build the two inputs that are joined by order id:
 * orders with a stage, and the rows that say what is overdue.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import type { ShippingDueRow, ShippingStage } from '@/domain/records/shipping';
import { dueBadge, dueMapOf, groupShippingOrders, sectionOfOrder } from './board';

const parcel = (id: string, shipping_stage: ShippingStage | null, fields: Partial<Order> = {}) =>
  testOrder({ id, fulfillment_type: 'shipping', shipping_stage, ...fields });

const due = (order_id: string, state: ShippingDueRow['state'], days: number) => ({ order_id, state, days });

// A due row moves a parcel only out of the stages in companyStages. The arrived parcel moves to
// pickup_due, while return_started and delivered_by_carrier keep the section of their stage
// although a pickup row is given.
test.each<[ShippingStage | null, ShippingDueRow['state'] | null, string | null]>([
  ['arrived', null, 'arrived'],
  ['arrived', 'pickup', 'pickup_due'],
  ['delivery_failed', 'return', 'return_due'],
  ['return_started', null, 'return_due'],
  ['return_started', 'pickup', 'return_due'],
  ['delivered_by_carrier', 'pickup', 'delivered'],
  [null, 'pickup', null],
])('a parcel at %s, due for %s, stands in %s', (stage, state, section) => {
  expect(sectionOfOrder({ shipping_stage: stage }, state && due('a', state, 1))).toBe(section);
});

test('the board counts every section, and only parcels that have a stage', () => {
  // The id "constructor" is also the name of a property that plain objects inherit. The due lookup
  // accepts own keys only, so this parcel gets no due row, and its null stage keeps it out of the
  // total.
  const board = groupShippingOrders([parcel('a', 'arrived'), parcel('constructor', null), testOrder()]);
  expect(board.total).toBe(1);
  expect(board.counts).toEqual({
    confirm: 0,
    ready: 0,
    return_due: 0,
    pickup_due: 0,
    at_company: 0,
    arrived: 1,
    failed: 0,
    delivered: 0,
    returned: 0,
    reassigned: 0,
  });
});

test('each section has its own order', () => {
  const [early, late] = ['2025-03-01T08:00:00Z', '2025-03-02T08:00:00Z'];
  // The ids give the expected order within a section. ready2 comes after ready1 because its
  // confirmation time outranks its earlier status_at, and arrived0 comes first because an
  // unreadable time counts as 0. The two arrived parcels with equal times fall back to order_no.
  const board = groupShippingOrders(
    [
      parcel('due4', 'arrived', { status_at: early }),
      parcel('due9', 'arrived', { status_at: late }),
      parcel('arrived2', 'arrived', { status_at: early, order_no: 2 }),
      parcel('arrived1', 'arrived', { status_at: early, order_no: 1 }),
      parcel('arrived0', 'arrived', { status_at: 'unknown', order_no: 3 }),
      parcel('ready2', 'awaiting_handoff', { shipping_confirmed_at: late, status_at: early }),
      parcel('ready1', 'awaiting_handoff', { status_at: early }),
      parcel('done1', 'delivered_by_carrier', { status_at: early }),
      parcel('done2', 'delivered_by_carrier', { status_at: late }),
    ],
    dueMapOf([due('due4', 'pickup', 4), due('due9', 'pickup', 9), due('done1', 'pickup', 9)]),
  );
  // done1 stays in the delivered section despite its 9 days, and they do not lift it above the
  // newer done2.
  const filled = board.sections.filter(({ count }) => count > 0);
  expect(filled.map(({ key, orders }) => [key, orders.map(({ id }) => id).join(' ')])).toEqual([
    ['ready', 'ready1 ready2'],
    ['pickup_due', 'due9 due4'],
    ['arrived', 'arrived0 arrived1 arrived2'],
    ['delivered', 'done2 done1'],
  ]);
});

test('a parcel on its way back wears the return badge, whatever else is due', () => {
  expect(dueBadge(due('a', 'pickup', 3), 'return_started')?.tone).toBe('danger');
  // The due row alone is enough for the return badge, even while the stage is still arrived.
  expect(dueBadge(due('a', 'return', 3), 'arrived')?.tone).toBe('danger');
  expect(dueBadge(due('a', 'pickup', 3), 'arrived')?.tone).toBe('warning');
  expect(dueBadge(null, 'arrived')).toBeNull();
});
