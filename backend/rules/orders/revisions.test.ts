/*
 * Checks how edits of an order pile up into what the captain still has to see. Each test opens a
 * fresh world and mostly works on order 1018, whose seeded total is 104_000 with a delivery fee of
 * 15_000. Edits through the steering acts count as someone else's and stay unseen, while those
 * through editItems are the captain's own.
 */
import { captains } from '../../seed/people';
import { workingDay } from '../../seed/working-day';
import { createActs } from '../../steering/acts';
import type { OrderRow } from '../../world/rows';
import { createWorld } from '../../world/world';
import { editItems } from './order-edits';
import { revise, unseenRevision } from './revisions';

function openWorld(number: number) {
  const world = createWorld(workingDay);
  // A function rather than a value: each call looks the order up again, so the expectations see
  // the row after the latest edit.
  const order = (): Readonly<OrderRow> => {
    const found = world.orders.find((one) => one.order_no === number);
    if (!found) throw new Error('The order is missing.');
    return found;
  };
  return { world, act: createActs(world), order };
}

test('unseen changes add up to one a field, and vanish when they cancel out', () => {
  const { world, act, order } = openWorld(1018);
  const address = order().customer_address ?? '';
  act.change_order({ order: 1018, address: 'عنوان أول' });
  act.change_order({ order: 1018, address: 'عنوان ثان', delivery_fee: 20_000 });
  // Two edits raise the revision from 1 to 3. The address keeps its value from before the first
  // edit and skips the one in between; the total grows by the 5_000 added to the fee.
  expect(unseenRevision(world, order())).toEqual({
    order_id: order().id,
    revision: 3,
    seen: 1,
    changes: [
      { field: 'address', before: address, after: 'عنوان ثان' },
      { field: 'delivery_fee', before: 15_000, after: 20_000 },
      { field: 'total', before: 104_000, after: 109_000 },
    ],
  });
  // Going back to the first values is a revision too, hence 4, but no field differs from what was
  // last seen, so nothing is left to show.
  act.change_order({ order: 1018, address, delivery_fee: 15_000 });
  expect(unseenRevision(world, order())).toBeNull();
  expect(order().content_revision).toBe(4);
});

test("the captain's own edit is a revision that needs no acknowledgement", () => {
  const { world, order } = openWorld(1018);
  const captain = world.captains.get(captains.me);
  const [item] = order().order_items;
  if (!captain || !item) throw new Error('The order is empty.');
  // The second call asks for the same quantity, so it reports no change and the revision stays at
  // 2. The total is 178_000 for the items plus 15_000 for delivery.
  const edit = () => editItems(world, captain, order(), [{ product_id: item.product_id, qty: 2 }], null);
  expect(edit()).toEqual({ request: null, changed: true });
  expect(edit()).toEqual({ request: null, changed: false });
  expect(order()).toMatchObject({ content_revision: 2, total: 193_000, items_total: 178_000 });
  expect(unseenRevision(world, order())).toBeNull();
});

test('an edit of the captain on top of unseen changes tells the present amount', () => {
  const { world, act, order } = openWorld(1018);
  const captain = world.captains.get(captains.me);
  const [item] = order().order_items;
  if (!captain || !item) throw new Error('The order is empty.');
  act.change_order({ order: 1018, delivery_fee: 20_000 });
  editItems(world, captain, order(), [{ product_id: item.product_id, qty: 2 }], null);
  // The fee edit had already put the total on the unseen list, so the captain's own edit moves its
  // last value while the first stays 104_000.
  expect(unseenRevision(world, order())?.changes).toContainEqual({
    field: 'total',
    before: 104_000,
    after: Number(order().total),
  });
});

test('notes and plans are no content', () => {
  const { world, order } = openWorld(1018);
  const author = { kind: 'admin', name: '', reason: '' };
  const changes = { note: 'جديد', captain_note: 'خطة' };
  // The author isn't the captain, so it is the kind of field, not who wrote it, that keeps the
  // revision at 1.
  expect(revise(world, order(), changes, author)).toMatchObject({ ...changes, content_revision: 1 });
});
