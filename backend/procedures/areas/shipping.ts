/*
 * Answers a captain's shipping calls: settings and fees, the course of a parcel, and the photos of
 * its receipts. A call's parameters are read first; then the captain's own order or slot is looked
 * up, and the shipping rules do the work. Photos tie several calls together: an intent reserves a
 * slot for an order, a confirmation marks it as uploaded, and only then does the handoff accept
 * it. The slot's subject_id holds the order's id and links these steps.
 */
import type { ShippingArea, ShippingReceipt } from '@/domain/records/shipping';
import { carrierFees, saveCarrierFees } from '../../rules/carrier-fees';
import { carrierStock } from '../../rules/carrier-goods';
import { ownOrder } from '../../rules/orders/orders';
import { reassignCandidates, reassignParcel } from '../../rules/orders/parcel-exchange';
import {
  contactCustomer,
  deliverParcel,
  dueParcels,
  handToCarrier,
  receiveReturn,
  reportParcel,
  shippingAreaOf,
  shippingDays,
  startReturn,
} from '../../rules/orders/parcels';
import { confirmFile, reserveFile } from '../../rules/stored-files';
import { refuse } from '../../world/refusal';
import type { SlotRow } from '../../world/rows';
import { amount, flag, id, listOf, note, oneOf, orNull, record, text, whole } from '../parameters';
import { type Call, type Procedures, procedure } from '../procedure';

/**
 * Inclusive bound for p_size: 10,485,760 is accepted, while one more is refused as the parameters
 * are read, before a slot is reserved.
 */
const largestPhoto = 10_485_760;

/**
 * The created_at sent out is the time of confirmation; the slot's own creation time stands in only
 * while confirmed_at is missing.
 */
const receiptView = (slot: Readonly<SlotRow>): ShippingReceipt => ({
  id: slot.id,
  bucket: slot.bucket,
  path: slot.path,
  mime_type: slot.mime_type,
  created_at: slot.confirmed_at ?? slot.created_at,
});

/**
 * A slot that does not exist and one of another captain get the same refusal: for a missing slot
 * the optional chaining yields undefined, which differs from the captain's id.
 */
function ownSlot({ world, captain }: Call, slotId: string) {
  const slot = world.slots.get(slotId);
  if (slot?.captain_id !== captain.id) throw refuse('صورة الإشعار غير موجودة.');
  return slot;
}

/**
 * Joins each of the captain's area rows with its place, province and company. A row whose place or
 * company is missing is still listed, with null for the province or company it lacks. is_default
 * holds only while both day columns are null, so saving days through captain_shipping_settings
 * ends it.
 */
function shippingAreas({ world, captain }: Call): ShippingArea[] {
  return world.shippingAreas
    .where((area) => area.captain_id === captain.id)
    .map((area) => {
      const place = world.areas.get(area.area_id);
      return {
        area_id: area.area_id,
        name: place?.name ?? '',
        province: (place && world.provinces.get(place.province_id)?.name) ?? null,
        company: world.companies.get(area.company_id)?.name ?? null,
        company_id: area.company_id,
        delivery_fee: area.delivery_fee,
        officer_fee: area.officer_fee,
        ...shippingDays(area),
        is_default: area.pickup_days === null && area.return_days === null,
      };
    });
}

const lira = whole(0, 999_999_999_999);
/**
 * Only the upper end may be null. Both ends must be whole, whereas the fee may have a fraction.
 */
const feeBand = record({ from: lira, to: orNull(lira), fee: amount() });
/**
 * Each number is read alone here; the order of the two is compared in captain_shipping_settings.
 * Together the rules leave 1 to 119 for pickup and 2 to 120 for return.
 */
const areaDays = record({ area_id: id, pickup_days: whole(1, 120), return_days: whole(1, 120) });

export const shipping: Procedures = {
  shipping_company_lookup: procedure({}, ({ world }) => world.companies.all()),

  captain_shipping_due: procedure({}, ({ world, captain }) => dueParcels(world, captain.id)),

  captain_shipping_settings: procedure(
    { p_save: orNull(record({ areas: listOf(areaDays) })) },
    (call, { p_save }) => {
      // With p_save null or an empty list the loop does nothing, so the same call also serves to
      // read the settings.
      for (const { area_id, pickup_days, return_days } of p_save?.areas ?? []) {
        const area = shippingAreaOf(call.world, call.captain.id, area_id);
        // The comparison is strict: 7 and 7 are refused, 7 and 8 pass. An area not found for this
        // captain gets the same message.
        if (!area || pickup_days >= return_days)
          throw refuse('أيام الاستلام يجب أن تكون أقل من أيام الاسترداد.');
        call.world.shippingAreas.update(area.id, { pickup_days, return_days });
      }
      // Built after the updates, so the answer already carries the new days.
      return { areas: shippingAreas(call) };
    },
  ),

  shipping_contact: procedure(
    {
      p_order: id,
      p_outcome: oneOf('no_answer', 'closed', 'other', 'confirmed', 'cancel', 'reopen'),
      p_note: note,
      p_info_ok: flag,
      p_amount_ok: flag,
    },
    ({ world, captain }, { p_order, p_outcome, p_note, p_info_ok, p_amount_ok }) => {
      // Both flags must be true for 'confirmed' alone; with another outcome they are not looked at
      // and do not reach the rules.
      if (p_outcome === 'confirmed' && !(p_info_ok && p_amount_ok))
        throw refuse('أكّد مع الزبون المعلومات والمبلغ معاً.');
      return contactCustomer(world, ownOrder(world, captain, p_order), p_outcome, p_note);
    },
  ),

  shipping_handoff: procedure(
    { p_order: id, p_waybill: text(60, 3), p_receipt: id, p_note: note },
    (call, { p_order, p_waybill, p_receipt, p_note }) => {
      const order = ownOrder(call.world, call.captain, p_order);
      const receipt = ownSlot(call, p_receipt);
      // ownSlot proves only that the photo belongs to the captain. This line also ties it to this
      // very order and demands that its upload was confirmed; without it, a photo of another of
      // the captain's orders would do.
      if (receipt.subject_id !== order.id || !receipt.confirmed_at)
        throw refuse('صوّر إشعار الشحن وارفعه قبل تأكيد التسليم.');
      return handToCarrier(call.world, order, p_waybill, p_note);
    },
  ),

  shipping_progress: procedure(
    { p_order: id, p_stage: oneOf('in_transit', 'arrived', 'delivery_failed'), p_note: note },
    ({ world, captain }, { p_order, p_stage, p_note }) =>
      reportParcel(world, ownOrder(world, captain, p_order), p_stage, p_note),
  ),

  shipping_deliver: procedure({ p_order: id, p_note: note }, ({ world, captain }, { p_order, p_note }) =>
    deliverParcel(world, ownOrder(world, captain, p_order), p_note),
  ),

  shipping_start_return: procedure({ p_order: id, p_note: note }, ({ world, captain }, { p_order, p_note }) =>
    startReturn(world, ownOrder(world, captain, p_order), p_note),
  ),

  shipping_receive_return: procedure(
    { p_order: id, p_bearer: oneOf('olvessa', 'captain'), p_loss: amount(), p_note: note },
    ({ world, captain }, { p_order, p_bearer, p_loss, p_note }) =>
      receiveReturn(world, ownOrder(world, captain, p_order), p_bearer, p_loss, p_note),
  ),

  shipping_receipt_intent: procedure(
    {
      p_order: id,
      p_request: id,
      p_name: text(120, 1),
      p_mime: oneOf('image/jpeg', 'image/png'),
      p_size: whole(1, largestPhoto),
      p_kind: oneOf('handoff', 'updated'),
    },
    ({ world, captain }, given) => {
      // The order is looked up before anything is reserved, and its id becomes the slot's
      // subject_id, which the handoff and the receipt list compare later.
      const order = ownOrder(world, captain, given.p_order);
      return reserveFile(world, captain.id, {
        request: given.p_request,
        subject_id: order.id,
        kind: given.p_kind,
        bucket: 'shipping-receipts',
        name: given.p_name,
        mime_type: given.p_mime,
        size: given.p_size,
      });
    },
  ),

  shipping_receipt_confirm: procedure({ p_id: id }, (call, { p_id }) => {
    const { world } = call;
    const slot = ownSlot(call, p_id);
    // A repeated confirmation returns the stored receipt and touches neither the file nor the
    // order again.
    if (slot.confirmed_at) return receiptView(slot);
    const confirmed = confirmFile(world, slot, 'لم تصل الصورة بعد. أعد رفعها.');
    // Only a photo of kind 'updated' settles a pending receipt update. It runs after confirmFile,
    // so a refusal there leaves the order's flag as it was.
    if (slot.kind === 'updated') world.orders.update(slot.subject_id, { receipt_update_pending: false });
    return receiptView(confirmed);
  }),

  shipping_receipt_list: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    const order = ownOrder(world, captain, p_order);
    // Slots that were reserved but not confirmed stay out of the list.
    return world.slots
      .where((slot) => slot.subject_id === order.id && slot.confirmed_at !== null)
      .map(receiptView);
  }),

  shipping_reassign_candidates: procedure({ p_order: id }, ({ world, captain }, { p_order }) =>
    reassignCandidates(world, ownOrder(world, captain, p_order)),
  ),

  shipping_reassign: procedure(
    { p_source: id, p_target: id, p_note: orNull(text(300, 1)) },
    ({ world, captain }, { p_source, p_target, p_note }) =>
      reassignParcel(world, ownOrder(world, captain, p_source), ownOrder(world, captain, p_target), p_note),
  ),

  captain_shipping_stock: procedure({ p_company: orNull(id) }, ({ world, captain }, { p_company }) =>
    carrierStock(world, captain.id, p_company),
  ),

  captain_shipping_fees: procedure({}, ({ world, captain }) => carrierFees(world, captain.id)),

  captain_save_shipping_fees: procedure(
    { p_company: id, p_area: orNull(id), p_tiers: listOf(feeBand) },
    ({ world, captain }, { p_company, p_area, p_tiers }) => {
      // Saved first and then read again, so the answer holds the captain's fees as they stand
      // after the save, not just the tiers sent.
      saveCarrierFees(world, captain.id, { company: p_company, area: p_area, tiers: p_tiers });
      return carrierFees(world, captain.id);
    },
  ),
};
