/*
 * Follows one product that customers wait for from the supply report into a request, and back into
 * the report's list of requests.
 */
import { captains } from '../seed/people';
import { productId } from '../seed/products';
import { workingDay } from '../seed/working-day';
import { createWorld } from '../world/world';
import { requestSupply, supplyReport } from './supply';

test('what customers wait for heads the report, and a request keeps what was missing', () => {
  const world = createWorld(workingDay);
  const captain = world.captains.get(captains.me);
  if (!captain) throw new Error('The captain is missing.');
  const blanket = productId('T5');
  const { rows, counts } = supplyReport(world, captain);
  // Nothing is left and one piece is lacking, but the suggestion fills up to the low level: the
  // larger of 1 and 3 - 0.
  expect(rows[0]).toMatchObject({ product_id: blanket, state: 'out', urgent: true, short: 1, suggested: 3 });
  expect(counts).toMatchObject({ urgent: 1, held_orders: 1 });
  expect(rows.every((row) => row.urgent || row.available <= 3)).toBe(true);

  const items = [
    { product_id: blanket, qty: 4 },
    { product_id: productId('S1'), qty: 2 },
  ];
  const request = requestSupply(world, captain, { id: 'request', items, note: null });
  // `urgent` counts products, not pieces: only the blanket has an order waiting.
  expect(request).toMatchObject({
    status: 'open',
    urgent: 1,
    items: [{ short: 1, held_orders: 1 }, { short: 0 }],
  });
  // In the report `items` is the number of lines, no longer the lines themselves.
  expect(supplyReport(world, captain).requests).toMatchObject([{ id: 'request', items: 2, urgent: 1 }]);
});
