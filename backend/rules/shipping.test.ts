/*
 * Tests two rules of shipping against a world seeded for a working day. The first hands a parcel
 * whose delivery failed from one order to another, and checks both orders and the piece counts
 * around the exchange. The second places real orders to see which fee they get while the fee bands
 * of a carrier are changed between them. Each test builds its own world, so the changes of one do
 * not reach the other.
 */
import { captains } from '../seed/people';
import { areaId, carriers } from '../seed/places';
import { productId } from '../seed/products';
import { stableId } from '../seed/stable-id';
import { workingDay } from '../seed/working-day';
import { createWorld, type World } from '../world/world';
import { carrierFees, saveCarrierFees } from './carrier-fees';
import { carrierStock } from './carrier-goods';
import { reassignCandidates, reassignParcel } from './orders/parcel-exchange';
import { placeOrder } from './orders/placing';
import { availableIn } from './stock';

function orderOf(world: World, no: number) {
  const order = world.orders.get(stableId(`order ${no}`));
  if (!order) throw new Error(`Order ${no} is missing.`);
  return order;
}

test('a parcel changes hands where it lies, once', () => {
  const world = createWorld(workingDay);
  // 1043 has the parcel lying at the carrier, and 1042 can take it over; the two calls below see
  // the same pair from either side.
  const [source, target] = [orderOf(world, 1043), orderOf(world, 1042)];
  expect(reassignCandidates(world, source)).toMatchObject({
    role: 'source',
    rows: [{ order_no: 1042, same_area: false }],
  });
  expect(reassignCandidates(world, target)).toMatchObject({
    role: 'target',
    rows: [{ order_no: 1043, stage: 'delivery_failed', waybill_no: 'SH-20418' }],
  });
  expect(reassignCandidates(world, orderOf(world, 1048))).toEqual({ role: 'none', rows: [] });

  // A function, so that the counts are read anew after the exchange: the free pieces of one
  // product, and those at each carrier.
  const pieces = () => ({
    free: availableIn(world, source.fulfillment_warehouse_id ?? '').get(productId('P5')),
    away: carrierStock(world, captains.me, null).companies.map((company) => company.pieces),
  });
  const before = pieces();
  reassignParcel(world, source, target, null);
  expect(orderOf(world, 1043)).toMatchObject({ status: 'cancelled', shipping_stage: 'reassigned' });
  expect(orderOf(world, 1042)).toMatchObject({
    status: 'in_delivery',
    shipping_stage: 'delivery_failed',
    waybill_no: 'SH-20418',
    receipt_update_pending: true,
  });
  // The parcel never came back, so cancelling one order must free no pieces and the other must
  // take none.
  expect(pieces()).toEqual(before);
  // Both orders are read again, so this attempt starts from the state that the first exchange
  // left.
  expect(() => reassignParcel(world, orderOf(world, 1043), orderOf(world, 1042), null)).toThrow('لم تعد');
});

test('new orders pay the carrier by the bands of their area, then by the general ones', () => {
  const world = createWorld(workingDay);
  const homs = areaId('حمص', 'الإنشاءات');
  // Without a fee it saves an empty list of bands; with one, a single band from 0 without an upper
  // end.
  const save = (area: string | null, fee?: number) =>
    saveCarrierFees(world, captains.me, {
      company: carriers.shahba,
      area,
      tiers: fee === undefined ? [] : [{ from: 0, to: null, fee }],
    });
  const soap = world.products.get(productId('S2'));
  if (!soap) throw new Error('The soap is missing.');
  const feeOf = (area_id: string) =>
    placeOrder(
      world,
      {
        captain_id: captains.me,
        customer_name: 'رنا',
        customer_phone: '0900',
        fulfillment_type: 'shipping',
        shipping_company_id: carriers.shahba,
        area_id,
      },
      [{ product: soap, qty: 1 }],
    ).collection_fee;

  save(null, 7_000);
  // The general fee reaches the first area, while the second still has bands of its own and stays
  // at 4,500.
  expect([feeOf(areaId('حلب', 'الفرقان')), feeOf(homs)]).toEqual([7_000, 4_500]);
  // Emptying the bands of the area lets the general 7,000 apply there.
  save(homs);
  expect(feeOf(homs)).toBe(7_000);
  // toMatchObject also compares the lengths of arrays, so `exceptions: []` demands that no area is
  // left with bands of its own.
  expect(carrierFees(world, captains.me)).toMatchObject([
    { company_id: carriers.shahba, exceptions: [], updated_by_admin: false },
    { company_id: carriers.sahel, tiers: [] },
  ]);
  expect(() => save(areaId('اللاذقية', 'الزراعة'), 1)).toThrow('لا تخدمها');
  // The first band ends at 10 and the next starts at 12, which leaves amounts between them without
  // a fee.
  expect(() =>
    saveCarrierFees(world, captains.me, {
      company: carriers.shahba,
      area: null,
      tiers: [
        { from: 0, to: 10, fee: 1 },
        { from: 12, to: null, fee: 2 },
      ],
    }),
  ).toThrow('غير متصلة');
});
