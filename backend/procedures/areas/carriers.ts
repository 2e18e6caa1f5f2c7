/*
 * Answers a captain's calls about parcels sent through carriers and the payments that settle them.
 * Lists are filtered and cut into pages here, while payments, voids and flags are handed to the
 * settlement rules. Before a parcel or payment is changed by its id, it is looked up under the
 * calling captain. Recording a payment is keyed by p_request, so a repeated send returns the
 * payment already made.
 */
import type { CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { clearFlag, flagParcel } from '../../rules/settlement/flags';
import { carrierOverview, passes } from '../../rules/settlement/overview';
import { carrierOrdersOf, parcelsOf } from '../../rules/settlement/parcels';
import {
  paymentOf,
  paymentsOf,
  paymentView,
  recordPayment,
  voidPayment,
} from '../../rules/settlement/payments';
import { refuse } from '../../world/refusal';
import type { World } from '../../world/world';
import { pageOf } from '../page';
import { amount, day, id, listOf, note, oneOf, optional, orNull, record, text, whole } from '../parameters';
import { onceEach, type Procedures, procedure } from '../procedure';

/**
 * Rows on one page of the parcel list; the caller moves on by raising the offset.
 */
const PARCELS = 30;

/**
 * Searches the captain's own parcels alone, so an unknown id and the id of someone else's parcel
 * end in the same refusal. Flagging and clearing both pass through here before they change
 * anything.
 */
function parcelOf(world: World, captainId: Id, orderId: Id) {
  const order = parcelsOf(world, captainId).find((one) => one.id === orderId);
  if (!order) throw refuse('هذا الطرد ليس من طلباتك.');
  return order;
}

/**
 * Finds the search text anywhere in the order number, waybill, customer name or phone, ignoring
 * case: "sh-204" finds "SH-20400". A part that is missing simply does not match.
 */
function matches(world: World, parcel: CarrierOrder, search: string): boolean {
  // The phone is read from the order itself, which shares its id with the parcel.
  const phone = world.orders.get(parcel.id)?.customer_phone;
  return [String(parcel.order_no), parcel.waybill_no, parcel.customer_name, phone].some((part) =>
    part?.toLowerCase().includes(search.toLowerCase()),
  );
}

export const carriers: Procedures = {
  captain_carrier_overview: procedure({}, ({ world, captain }) => carrierOverview(world, captain.id)),

  captain_carrier_orders: procedure(
    {
      p_filters: record({
        state: oneOf('all', 'due', 'in_flight', 'flagged', 'received'),
        company: text(36),
        search: text(60),
        offset: whole(),
      }),
    },
    ({ world, captain }, { p_filters: { state, company, search, offset } }) => {
      // An empty company or search text means no restriction. The conditions are joined, so a
      // parcel must meet each one that is set. The search comes last because it is the costliest,
      // with a lookup of the order for each parcel.
      const parcels = carrierOrdersOf(world, captain.id).filter(
        (parcel) =>
          passes(parcel, state) &&
          (company === '' || parcel.company_id === company) &&
          (search === '' || matches(world, parcel, search)),
      );
      // Paging follows the filters, so the offset counts matching parcels and not all of the
      // captain's.
      return pageOf(parcels, offset, PARCELS);
    },
  ),

  captain_carrier_payments: procedure(
    { p_company: orNull(id), p_offset: whole() },
    ({ world, captain }, { p_company, p_offset }) => {
      const { rows, total } = pageOf(paymentsOf(world, captain.id, p_company), p_offset);
      // The list leaves out the parcels of each payment; captain_carrier_payment gives them for
      // one payment. JSON drops a property whose value is undefined.
      return { total, rows: rows.map((row) => ({ ...paymentView(row), items: undefined })) };
    },
  ),

  captain_carrier_payment: procedure({ p_id: id }, ({ world, captain }, { p_id }) =>
    paymentView(paymentOf(world, captain.id, p_id)),
  ),

  captain_record_carrier_payment: onceEach(
    'p_request',
    {
      p_request: id,
      p_company: id,
      p_received_on: day,
      p_received: amount(),
      p_items: listOf(record({ order_id: id, fee: optional(amount()) }), 1, 500),
      p_note: note,
    },
    ({ world, captain }, { p_company, p_received_on, p_received, p_items, p_note }) =>
      recordPayment(world, captain.id, {
        company: p_company,
        receivedOn: p_received_on,
        received: p_received,
        items: p_items,
        note: p_note,
      }),
  ),

  captain_void_carrier_payment: procedure(
    { p_id: id, p_reason: text(300, 1) },
    ({ world, captain }, { p_id, p_reason }) =>
      voidPayment(world, paymentOf(world, captain.id, p_id), p_reason),
  ),

  captain_flag_carrier_order: procedure(
    { p_order: id, p_kind: oneOf('lost', 'disputed'), p_note: text(300, 1) },
    ({ world, captain }, { p_order, p_kind, p_note }) =>
      flagParcel(world, parcelOf(world, captain.id, p_order), p_kind, p_note),
  ),

  captain_clear_carrier_flag: procedure(
    { p_order: id, p_note: orNull(text(300, 1)) },
    ({ world, captain }, { p_order, p_note }) =>
      clearFlag(world, parcelOf(world, captain.id, p_order), p_note),
  ),
};
