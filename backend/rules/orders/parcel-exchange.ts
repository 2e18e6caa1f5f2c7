/*
 * Moves a parcel that is already with the carrier from one order of a captain to another. The
 * listing side gives an order its role and its possible partners, and the exchange repeats both
 * checks before it writes, so a choice from a stale list is refused. The source is closed first,
 * then the target takes over its parcel data and goes into delivery.
 */
import type { ReassignCandidate, ReassignCandidates } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { findReassignMatches } from '@/domain/shipping/reassign';
import { isShipping } from '@/domain/shipping/stages';
import { refuse } from '../../world/refusal';
import type { OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { finishFollowups } from './followups';
import { moveOrder } from './orders';
import { daysAtCarrier, isWithCarrier } from './parcels';

type Order = Readonly<OrderRow>;

/**
 * Matches are worked out over all orders of the captain at once; an order without an entry in the
 * result has no partners.
 */
const partnersOf = (world: World, order: Order): readonly Id[] =>
  findReassignMatches(world.orders.where((one) => one.captain_id === order.captain_id))[order.id] ?? [];

function roleOf(order: Order): ReassignCandidates['role'] {
  if (isWithCarrier(order)) return 'source';
  const isWaiting = isShipping(order) && order.status === 'assigned';
  return isWaiting && order.shipping_stage === 'awaiting_handoff' ? 'target' : 'none';
}

/** The orders that could take this one's parcel, or the parcels that it could take; the nearest first. */
export function reassignCandidates(world: World, order: Order): ReassignCandidates {
  const role = roleOf(order);
  const rows = partnersOf(world, order).flatMap((id): ReassignCandidate[] => {
    const other = world.orders.get(id);
    if (!other) return [];
    return [
      {
        id,
        order_no: other.order_no,
        customer_name: other.customer_name,
        area: (other.area_id && world.areas.get(other.area_id)?.name) || null,
        same_area: other.area_id === order.area_id,
        total: other.total,
        ...(role === 'target' && {
          stage: other.shipping_stage,
          days: daysAtCarrier(world, other),
          waybill_no: other.waybill_no,
        }),
      },
    ];
  });
  // The same area outranks waiting time: a parcel there with 2 days comes before one elsewhere
  // with 9. Then the longer stay wins, then the lower order number. Rows shown to a source carry
  // no days, so that step ties at 0.
  return {
    role,
    rows: rows.sort(
      (a, b) =>
        Number(b.same_area) - Number(a.same_area) || (b.days ?? 0) - (a.days ?? 0) || a.order_no - b.order_no,
    ),
  };
}

/** The parcel stays with the carrier and goes to another order; the order that gives it up ends here. */
export function reassignParcel(world: World, source: Order, target: Order, note: string | null): Order {
  if (roleOf(source) !== 'source' || !partnersOf(world, source).includes(target.id))
    throw refuse('لم تعد هذه الشحنة تطابق الطلب. حدّث القائمة واختر من جديد.');
  finishFollowups(world, source.id, 'call', 'postpone');
  moveOrder(world, source, 'cancelled', { shipping_stage: 'reassigned' }, note);
  // With handed_at carried over, a parcel 5 days at the carrier still counts 5 days. The source
  // object must keep its values from before the cancel, or the stage copied here would be
  // 'reassigned'.
  return moveOrder(
    world,
    target,
    'in_delivery',
    {
      shipping_stage: source.shipping_stage,
      waybill_no: source.waybill_no,
      handed_at: source.handed_at,
      fulfillment_warehouse_id: source.fulfillment_warehouse_id,
      receipt_update_pending: true,
    },
    note,
  );
}
