import type { OrderStatus } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import type { World } from '../world/world';
import { thousandOrders } from './thousand-orders';

const DAY = 24 * 3_600_000;

/** Where the parcels stand, in turn, and how many days their carrier has had them. */
const places: readonly [stage: ShippingStage, status: OrderStatus, days: number | null][] = [
  ['awaiting_confirmation', 'assigned', null],
  ['awaiting_handoff', 'assigned', null],
  ['handed_to_carrier', 'in_delivery', 0],
  ['in_transit', 'in_delivery', 2],
  ['arrived', 'in_delivery', 8],
  ['arrived', 'in_delivery', 16],
  ['delivery_failed', 'in_delivery', 3],
];

/** A captain whose 1,000 open orders all go through carriers, to measure the shipping board with. */
export function thousandParcels(world: World) {
  thousandOrders(world);
  const routes = world.shippingAreas.all();
  for (const [index, { id, order_no }] of world.orders.all().entries()) {
    const [shipping_stage, status, days] = places[index % places.length] ?? [];
    const route = routes[(index * 3) % routes.length];
    const isHanded = typeof days === 'number';
    world.orders.update(id, {
      fulfillment_type: 'shipping',
      shipping_stage,
      status,
      shipping_company_id: route?.company_id,
      area_id: route?.area_id,
      province_id: route && world.areas.get(route.area_id)?.province_id,
      waybill_no: isHanded ? `SH-${30_000 + order_no}` : null,
      handed_at: isHanded ? new Date(world.clock.now() - days * DAY).toISOString() : null,
    });
  }
}
