import type { Followup, FollowupKind } from './records/followup';
import type { Order, OrderStatus, PaymentResult } from './records/order';
import type { CaptainSnapshot } from './records/snapshot';
import type { Id } from './records/vocabulary';
import type { ShippingOp } from './shipping/steps';

/**
 * Looks for a change whose answer was lost in the refreshed day: gives what the answer would have given, and nothing
 * while the change isn't there.
 */
export type Finding<Result> = (after: CaptainSnapshot, before: CaptainSnapshot) => Result | false | undefined;

type Listed = { id: Id; version?: number };

/** A record that the day before did not have, or had in an older version. */
export const findNew =
  <Row extends Listed>(
    listOf: (day: CaptainSnapshot) => readonly Row[] | undefined,
    isIt: (row: Row) => boolean,
  ): Finding<Row> =>
  (after, before) => {
    const known = listOf(before) ?? [];
    const isKnown = (row: Row) => known.some(({ id, version }) => id === row.id && version === row.version);
    return listOf(after)?.find((row) => isIt(row) && !isKnown(row));
  };

const orderIn = ({ orders }: CaptainSnapshot, id: Id) => orders.find((order) => order.id === id);

/** The same status can be recorded again: only its time tells. */
export const findStatus =
  (id: Id, status: OrderStatus): Finding<unknown> =>
  (after, before) => {
    const order = orderIn(after, id);
    return order?.status === status && order.status_at !== orderIn(before, id)?.status_at;
  };

/** A customer who was called, or a parcel that moved on or back; every other step can be made only once. */
export const findParcelStep =
  (id: Id, op: ShippingOp): Finding<unknown> =>
  (after, before) => {
    const parcel = orderIn(after, id);
    if (!parcel || parcel.status_at === orderIn(before, id)?.status_at) return false;
    return parcel.shipping_stage === op || `contact_${parcel.shipping_contact}` === op;
  };

export const findPayment =
  (id: Id, isMade: (order: Order) => boolean): Finding<PaymentResult> =>
  (after) => {
    const order = orderIn(after, id);
    if (!order || !isMade(order)) return undefined;
    return {
      method: order.payment_method ?? 'cash',
      status: order.payment_status ?? '',
      paid_at: order.paid_at,
      fulfillment: order.fulfillment_type ?? '',
      collection_fee: order.collection_fee,
      changed: true,
    };
  };

export const findDecision = (order: Id) =>
  findNew(
    ({ operations }) => operations?.decisions,
    ({ order_id }) => order_id === order,
  );

export const findFollowup = (order: Id, kind: FollowupKind) =>
  findNew(
    ({ operations }) => operations?.followups,
    (followup) => followup.order_id === order && followup.kind === kind,
  );

/** What became of a known follow-up: null when nothing is left of it. */
export const findChangedFollowup =
  ({ id, version }: Followup): Finding<Followup | null> =>
  ({ operations }) => {
    const now = operations?.followups.find((followup) => followup.id === id);
    return operations && now?.version !== version && (now ?? null);
  };

type Goods = readonly { product_id: Id; qty: number }[];

const goodsOf = (lines: Goods) =>
  lines
    .map(({ product_id, qty }) => `${product_id} ${qty}`)
    .sort()
    .join();

export const hasSameGoods = (one: Goods, other: Goods) => goodsOf(one) === goodsOf(other);

export const findSale =
  (goods: Goods): Finding<{ order_id: Id; order_no: number }> =>
  (after, before) => {
    const sale = findNew(
      ({ orders }) => orders,
      (order) => order.order_source === 'captain_sale' && hasSameGoods(order.order_items, goods),
    )(after, before);
    return sale && { order_id: sale.id, order_no: sale.order_no };
  };

/** An edit shows in the order, or waits until its new products have a price. */
export const findEdit =
  (id: Id, goods: Goods): Finding<{ request?: Id | null; changed: boolean }> =>
  (after, before) => {
    const pending = findNew(
      ({ workbench }) => workbench?.edits,
      ({ order_id }) => order_id === id,
    )(after, before);
    if (pending) return { request: pending.id, changed: false };
    const order = orderIn(after, id);
    return order && hasSameGoods(order.order_items, goods) && { changed: true };
  };
