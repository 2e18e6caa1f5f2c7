/*
 * Works out where each shipped order stands between carrier and captain. Nothing stores that
 * state: baseState derives it from the order and the payments, and carrierOrder puts a mark in its
 * place if there is one. Voiding a payment therefore turns its delivered parcels back to due
 * without any change to the orders.
 */
import type { CarrierOrder, CarrierState } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import type { CarrierPaymentRow, OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { owedAmount } from '../orders/orders';
import { isAtCarrier, isWithCarrier } from '../orders/parcels';

type Order = Readonly<OrderRow>;

/** Days within which a carrier hands over what it collected. */
const TRANSFER_DAYS = 14;

const DAY = 24 * 3_600_000;

export const parcelsOf = (world: World, captainId: Id): Order[] =>
  world.orders
    .where((order) => order.captain_id === captainId && order.fulfillment_type === 'shipping')
    .sort((a, b) => b.order_no - a.order_no);

/** The payment that settled a parcel, unless it was voided. */
const paymentFor = (world: World, order: Order): Readonly<CarrierPaymentRow> | undefined =>
  world.carrierPayments.find(
    ({ voided_at, items }) => !voided_at && items?.some(({ order_id }) => order_id === order.id) === true,
  );

/** Where a parcel stands with its carrier, flags apart. */
export function baseState(world: World, order: Order): CarrierState {
  // The first match wins, so the order matters. After the carrier and closed cases, everything not
  // delivered is awaiting. Prepaid comes before the payment lookup, because such a parcel is never
  // due from the carrier.
  if (isAtCarrier(order)) return 'in_flight';
  if (isWithCarrier(order)) return 'returning';
  if (order.status === 'cancelled' || order.status === 'returned') return 'closed';
  if (order.status !== 'delivered') return 'awaiting';
  if (order.payment_method === 'shamcash_prepaid') return 'prepaid';
  return paymentFor(world, order) ? 'received' : 'due';
}

/**
 * Without a time the answer is 0, so such a parcel never counts as overdue.
 */
const daysSince = (world: World, time: string | null | undefined): number =>
  time ? (world.clock.now() - Date.parse(time)) / DAY : 0;

function trackingAddress(world: World, { shipping_company_id, waybill_no }: Order): string | null {
  const address = world.companies.get(shipping_company_id ?? '')?.tracking_url;
  // A link needs both the carrier's pattern and a waybill number. Encoding keeps a slash or a
  // space in the number from changing the address.
  return address && waybill_no ? address.replace('{waybill}', encodeURIComponent(waybill_no)) : null;
}

/** A parcel as its settlement with the carrier shows it. */
export function carrierOrder(world: World, order: Order): CarrierOrder {
  const flag = world.carrierFlags.get(order.id);
  // A mark hides the derived state, so a marked parcel is neither due nor overdue while it lasts.
  const state = flag?.kind ?? baseState(world, order);
  // Looked up apart from the state, so a marked parcel still shows the payment that settled it.
  // The fee comes from this order's own item, as one payment can cover many parcels.
  const payment = paymentFor(world, order);
  const item = payment?.items?.find(({ order_id }) => order_id === order.id);
  // Overdue means more than 14 days after delivery: exactly 14 is still in time, 14.5 is not.
  // Missing amounts become 0, so the sums over parcels need no special case.
  return {
    id: order.id,
    order_no: order.order_no,
    customer_name: order.customer_name,
    province: order.governorate ?? null,
    area: world.areas.get(order.area_id ?? '')?.name ?? null,
    company_id: order.shipping_company_id ?? '',
    company_name: world.companies.get(order.shipping_company_id ?? '')?.name ?? '',
    waybill_no: order.waybill_no ?? null,
    tracking_url: trackingAddress(world, order),
    cod_amount: Number(order.cod_amount ?? 0),
    expected_fee: Number(order.collection_fee ?? 0),
    owed_amount: owedAmount(order),
    status: order.status,
    state,
    overdue: state === 'due' && daysSince(world, order.delivered_at) > TRANSFER_DAYS,
    flag: flag
      ? { kind: flag.kind, note: flag.note, flagged_at: flag.flagged_at, base_state: flag.base_state }
      : null,
    payment: payment
      ? {
          id: payment.id,
          payment_no: payment.payment_no,
          received_on: payment.received_on,
          fee: Number(item?.fee ?? 0),
        }
      : null,
    handed_at: order.handed_at,
    delivered_at: order.delivered_at ?? null,
    created_at: order.created_at,
  };
}

export const carrierOrdersOf = (world: World, captainId: Id): CarrierOrder[] =>
  parcelsOf(world, captainId).map((order) => carrierOrder(world, order));
