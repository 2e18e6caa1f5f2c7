/*
 * Puts a carrier's lost or disputed mark on a parcel and takes it off again. An order has one mark
 * at most, stored under its id apart from the order itself. Both functions build their answer
 * after the write, so it already shows the new state.
 */
import { carrierStateLook, flaggable } from '@/domain/carriers/carrier-state';
import type { CarrierFlagKind, CarrierOrder } from '@/domain/records/carrier';
import { refuse } from '../../world/refusal';
import type { OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { addEvent } from '../orders/orders';
import { baseState, carrierOrder } from './parcels';

type Order = Readonly<OrderRow>;

/** Marks a parcel that the carrier lost or argues about; a second time changes the mark. */
export function flagParcel(world: World, order: Order, kind: CarrierFlagKind, note: string): CarrierOrder {
  const flag = world.carrierFlags.get(order.id);
  if (flag) {
    // The same mark again writes nothing. A changed one keeps its first time and base state, and
    // flaggable is not asked again.
    if (flag.kind !== kind || flag.note !== note) world.carrierFlags.update(order.id, { kind, note });
  } else {
    if (!flaggable(carrierOrder(world, order))) throw refuse('حالة الطرد الآن لا تسمح بتعليمه.');
    // The base state is kept as it was when the mark was set, since the mark hides it from then
    // on.
    world.carrierFlags.insert({
      order_id: order.id,
      kind,
      note,
      flagged_at: world.clock.instant(),
      base_state: baseState(world, order),
    });
  }
  return carrierOrder(world, order);
}

/** The order's history keeps the mark, and how the matter ended. */
export function clearFlag(world: World, order: Order, note: string | null): CarrierOrder {
  const flag = world.carrierFlags.get(order.id);
  // Without a mark nothing happens, and the given note is not written down either.
  if (flag) {
    world.carrierFlags.remove(order.id);
    const mark = `أُزيلت علامة «${carrierStateLook(flag.kind).label}»: ${flag.note}`;
    // The status stays as it is; the event only adds text. A missing note is filtered out, so no
    // separator is left hanging.
    addEvent(world, order, order.status, [mark, note].filter(Boolean).join(' · '));
  }
  return carrierOrder(world, order);
}
