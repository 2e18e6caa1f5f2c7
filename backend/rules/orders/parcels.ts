/*
 * Takes a shipping order from the first contact with the customer through the carrier to delivery
 * or return. Status and shipping_stage move together: contact steps need an unsent order, handing
 * over sets 'in_delivery' and handed_at, and the later steps need a parcel at the carrier. The
 * days since handed_at drive both the automatic stage changes and the list of overdue parcels.
 * Each step checks the stage before it changes anything and throws a refusal when it doesn't fit.
 */
import type { LossBearer, ShippingDueRow, ShippingStage } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { atCompanyStages, companyStages } from '@/domain/shipping/stages';
import { refuse } from '../../world/refusal';
import type { OrderRow, ShippingAreaRow } from '../../world/rows';
import type { World } from '../../world/world';
import { book } from '../ledger';
import { finishFollowups } from './followups';
import { captainNote, completeDelivery, moveOrder, reserve } from './orders';

type Order = Readonly<OrderRow>;

const DAY = 24 * 3_600_000;
const usualDays = { pickup_days: 7, return_days: 14 };

/**
 * Each limit falls back on its own: an area with only pickup_days 5 gets 5 and 14. A limit of 0 is
 * kept, since only null and undefined fall back.
 */
export function shippingDays(area: Readonly<ShippingAreaRow> | undefined) {
  return {
    pickup_days: area?.pickup_days ?? usualDays.pickup_days,
    return_days: area?.return_days ?? usualDays.return_days,
  };
}

export const shippingAreaOf = (world: World, captainId: Id, areaId: Id | null | undefined) =>
  world.shippingAreas.find((area) => area.captain_id === captainId && area.area_id === areaId);

/**
 * Orders that aren't shipped fail here whatever their stage says, so the checks built on this one
 * need no test of their own for it.
 */
const isAt = (order: Order, stages: readonly (ShippingStage | null | undefined)[]): boolean =>
  order.fulfillment_type === 'shipping' && stages.includes(order.shipping_stage);

export const isAtCarrier = (order: Order): boolean =>
  order.status === 'in_delivery' && isAt(order, companyStages);

/** Also on its way back. */
export const isWithCarrier = (order: Order): boolean =>
  order.status === 'in_delivery' && isAt(order, atCompanyStages);

/**
 * Counts full 24-hour spans, not calendar days: 47 hours after the handover is still 1. An order
 * that was never handed over counts 0.
 */
export const daysAtCarrier = (world: World, order: Order): number =>
  order.handed_at ? Math.floor((world.clock.now() - Date.parse(order.handed_at)) / DAY) : 0;

const daysOf = (world: World, order: Order) =>
  shippingDays(shippingAreaOf(world, order.captain_id, order.area_id));

/** Parcels travel by themselves: after a day they are on their way, after some more they have arrived. */
export function moveParcels(world: World) {
  for (const order of world.orders.all()) {
    // Only these two stages follow the clock. A parcel reported as arrived or failed keeps that
    // stage, however many days pass.
    if (!isAtCarrier(order) || !isAt(order, ['handed_to_carrier', 'in_transit'])) continue;
    const days = daysAtCarrier(world, order);
    // With the usual 7 days, day 0 changes nothing, days 1 to 6 give 'in_transit' and day 7 gives
    // 'arrived'. The longer limit is tested first because day 7 also passes the test for 1.
    const stage = days >= daysOf(world, order).pickup_days ? 'arrived' : days >= 1 ? 'in_transit' : null;
    if (stage && stage !== order.shipping_stage) world.orders.update(order.id, { shipping_stage: stage });
  }
}

/** Parcels that wait too long at the carrier: first for the customer, then for their way back. */
export function dueParcels(world: World, captainId: Id): ShippingDueRow[] {
  return world.orders
    .where((order) => order.captain_id === captainId && isAtCarrier(order))
    .flatMap((order): ShippingDueRow[] => {
      const days = daysAtCarrier(world, order);
      const limits = daysOf(world, order);
      // The return limit has to come first, since a parcel past it is normally past the pickup
      // limit too. With 7 and 14 days, day 5 gives no row, day 10 gives 'pickup' and day 15 gives
      // 'return'.
      if (days >= limits.return_days) return [{ order_id: order.id, state: 'return', days }];
      return days >= limits.pickup_days ? [{ order_id: order.id, state: 'pickup', days }] : [];
    });
}

const wrongStage = () => refuse('مرحلة الشحنة الآن لا تسمح بهذه الخطوة.');

/**
 * Both halves must hold: a status from before the handover and one of the given stages. The failed
 * contact statuses count as waiting, so the customer can be tried again after 'no_answer'.
 */
function assertUnsent(order: Order, ...stages: ShippingStage[]) {
  const waits = ['assigned', 'no_answer', 'closed', 'other'].includes(order.status);
  if (!waits || !isAt(order, stages)) throw wrongStage();
}

export type Contact = 'no_answer' | 'closed' | 'other' | 'confirmed' | 'reopen' | 'cancel';

export function contactCustomer(world: World, order: Order, outcome: Contact, note: string | null): Order {
  // A null note adds no note fields, so the change itself doesn't overwrite an earlier captain
  // note.
  const noted = note === null ? {} : captainNote(world, note);
  switch (outcome) {
    case 'confirmed':
      assertUnsent(order, 'awaiting_confirmation');
      // Confirming opens the way to handToCarrier, which accepts no other stage, and clears the
      // outcome of an earlier failed contact.
      return moveOrder(
        world,
        order,
        'assigned',
        {
          ...noted,
          shipping_stage: 'awaiting_handoff',
          shipping_confirmed_at: world.clock.instant(),
          shipping_contact: null,
        },
        note,
      );
    case 'reopen':
      assertUnsent(order, 'awaiting_handoff');
      return moveOrder(
        world,
        order,
        'assigned',
        { ...noted, shipping_stage: 'awaiting_confirmation', shipping_confirmed_at: null },
        note,
      );
    case 'cancel':
      assertUnsent(order, 'awaiting_confirmation', 'awaiting_handoff');
      finishFollowups(world, order.id, 'call', 'postpone');
      return moveOrder(world, order, 'cancelled', noted, note);
    case 'no_answer':
    case 'closed':
    case 'other':
      assertUnsent(order, 'awaiting_confirmation');
      // The outcome doubles as the new status and as shipping_contact. The stage stays
      // 'awaiting_confirmation', so a later 'confirmed' still passes its check.
      return moveOrder(world, order, outcome, { ...noted, shipping_contact: outcome }, note);
  }
}

export function handToCarrier(world: World, order: Order, waybill: string, note: string | null): Order {
  assertUnsent(order, 'awaiting_handoff');
  // The fields from reserve are spread first, so the stage, waybill and time set here win over
  // them. handed_at starts the count in daysAtCarrier.
  const changes: Partial<OrderRow> = {
    ...reserve(world, order),
    shipping_stage: 'handed_to_carrier',
    waybill_no: waybill,
    handed_at: world.clock.instant(),
  };
  return moveOrder(world, order, 'in_delivery', changes, note);
}

export function reportParcel(
  world: World,
  order: Order,
  stage: 'in_transit' | 'arrived' | 'delivery_failed',
  note: string | null,
): Order {
  // Any of the three stages may follow any stage that passes this check. The status stays
  // 'in_delivery', because a failed attempt leaves the parcel with the carrier.
  if (!isAtCarrier(order)) throw wrongStage();
  return moveOrder(world, order, 'in_delivery', { shipping_stage: stage }, note);
}

export function deliverParcel(world: World, order: Order, note: string | null): Order {
  if (!isAtCarrier(order)) throw wrongStage();
  return completeDelivery(world, order, note, { shipping_stage: 'delivered_by_carrier' });
}

export function startReturn(world: World, order: Order, note: string | null): Order {
  if (!isAtCarrier(order)) throw wrongStage();
  // The order stays 'in_delivery' while the parcel travels back; receiveReturn is what ends it as
  // 'returned'.
  return moveOrder(world, order, 'in_delivery', { shipping_stage: 'return_started' }, note);
}

export function receiveReturn(
  world: World,
  order: Order,
  bearer: LossBearer,
  loss: number,
  note: string | null,
): Order {
  // The wider check is needed here: isAtCarrier would refuse a parcel that is already on its way
  // back.
  if (!isWithCarrier(order)) throw wrongStage();
  // Only this bearer with a loss above zero makes a ledger entry for the captain: a loss of 5_000
  // is booked as -5_000. In other cases the order is returned without a booking.
  if (bearer === 'olvessa' && loss > 0)
    book(world, order.captain_id, {
      kind: 'adjustment',
      amount: -loss,
      why: `خسارة إرجاع الطلب #${order.order_no}`,
      scope: 'shipping',
      order_id: order.id,
      order_no: order.order_no,
    });
  finishFollowups(world, order.id, 'call', 'postpone');
  return moveOrder(world, order, 'returned', { shipping_stage: 'return_received' }, note);
}
