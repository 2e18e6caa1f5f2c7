import type { Moment } from './damascus';
import { amount } from './money';
import type { DecisionReason, Followup, FollowupKind } from './records/followup';
import type { Order, OrderStatus, PaymentResult } from './records/order';
import type { ShippingStage } from './records/shipping';
import type { CaptainSnapshot } from './records/snapshot';
import type { Id, Instant } from './records/vocabulary';
import type { Withdrawal, WithdrawalStage } from './records/wallet';
import type { ShippingOp } from './shipping/steps';
import { timeValue } from './time-value';

/**
 * Looks for a change whose answer was lost in the refreshed day: gives what the answer would have given, and nothing
 * while the change isn't there. Something alike that somebody else has made, or the captain before, is not the change.
 */
export type Finding<Result> = (after: CaptainSnapshot, before: CaptainSnapshot) => Result | false | undefined;

type Listed = { id: Id; version?: number };

type ListOf<Row> = (day: CaptainSnapshot) => readonly Row[] | undefined;

/** A record that the day before did not have, or had in an older version. */
const findNew =
  <Row extends Listed>(listOf: ListOf<Row>, isIt: (row: Row) => boolean): Finding<Row> =>
  (after, before) => {
    const known = listOf(before) ?? [];
    const isKnown = (row: Row) => known.some(({ id, version }) => id === row.id && version === row.version);
    return listOf(after)?.find((row) => isIt(row) && !isKnown(row));
  };

/** What the captain took back or declined: nothing is left of it. */
const findGone =
  (listOf: ListOf<Listed>, gone: Id): Finding<null> =>
  (after) => {
    const list = listOf(after);
    return list !== undefined && !list.some(({ id }) => id === gone) && null;
  };

const orderIn = ({ orders }: CaptainSnapshot, id: Id) => orders.find((order) => order.id === id);

type Mark = (order: Order) => boolean;

/** Whether an order has come to bear a mark. What can be recorded again has left it before: then only its time tells. */
const isNewlyMarked = (isMarked: Mark, now?: Order, then?: Order) =>
  now !== undefined && isMarked(now) && (!then || !isMarked(then) || now.status_at !== then.status_at);

const findMarked =
  (id: Id, isMarked: Mark): Finding<unknown> =>
  (after, before) =>
    isNewlyMarked(isMarked, orderIn(after, id), orderIn(before, id));

/** The server writes times and empty texts in its own way. */
const isAt = (time: Instant | null | undefined, moment: Moment | null) =>
  moment ? timeValue(time) === new Date(moment).getTime() : !time;

const isSameText = (one: string | null | undefined, other: string | null) =>
  (one ?? '').trim() === (other ?? '').trim();

// What each change leaves behind.

export const findStatus = (id: Id, status: OrderStatus, note: string | null) =>
  findMarked(id, (order) => order.status === status && (!note || isSameText(order.captain_note, note)));

interface Plan {
  captain_note: string | null;
  captain_eta: Instant | null;
}

export const findPlan =
  (id: Id, note: string | null, eta: Instant | null): Finding<Plan> =>
  (after) => {
    const order = orderIn(after, id);
    if (!order || !isSameText(order.captain_note, note) || !isAt(order.captain_eta, eta)) return false;
    return { captain_note: order.captain_note || null, captain_eta: order.captain_eta ?? null };
  };

const isInStage =
  (stage: ShippingStage): Mark =>
  (parcel) =>
    parcel.shipping_stage === stage;

const isContacted =
  (outcome: Order['shipping_contact']): Mark =>
  (parcel) =>
    parcel.shipping_contact === outcome;

const stepMarks: Record<ShippingOp, Mark> = {
  contact_no_answer: isContacted('no_answer'),
  contact_closed: isContacted('closed'),
  contact_other: isContacted('other'),
  confirm: isInStage('awaiting_handoff'),
  cancel_by_customer: ({ status }) => status === 'cancelled',
  reopen: isInStage('awaiting_confirmation'),
  handoff: isInStage('handed_to_carrier'),
  in_transit: isInStage('in_transit'),
  arrived: isInStage('arrived'),
  delivery_failed: isInStage('delivery_failed'),
  deliver: isInStage('delivered_by_carrier'),
  start_return: isInStage('return_started'),
  receive_return: isInStage('return_received'),
  reassign: isInStage('reassigned'),
};

export const findParcelStep = (id: Id, op: ShippingOp) => findMarked(id, stepMarks[op]);

/** Whether the parcel has come to show a step since then. */
export const hasComeToShow = (op: ShippingOp, then: Order, now: Order): boolean =>
  isNewlyMarked(stepMarks[op], now, then);

/** The parcel may also have gone to a third order. */
export const findReassignment =
  (source: Id, target: Id): Finding<unknown> =>
  (after, before) => {
    const waybill = orderIn(before, source)?.waybill_no;
    return (
      orderIn(after, source)?.shipping_stage === 'reassigned' &&
      orderIn(after, target)?.waybill_no === waybill
    );
  };

export const findPayment =
  (id: Id, isMade: (order: Order) => boolean): Finding<PaymentResult> =>
  (after, before) => {
    const order = orderIn(after, id);
    if (!order || !isMade(order)) return undefined;
    const then = orderIn(before, id);
    return {
      method: order.payment_method ?? 'cash',
      status: order.payment_status ?? '',
      paid_at: order.paid_at,
      fulfillment: order.fulfillment_type ?? '',
      collection_fee: order.collection_fee,
      changed: !then || !isMade(then),
    };
  };

/** A wish for another total, whatever the administration has made of it by now. */
export const findPriceRequest = (order: Id, total: string) =>
  findNew(
    ({ prices }) => prices,
    ({ order_id, new_total }) => order_id === order && Number(new_total) === amount(total),
  );

export const findPrices =
  (id: Id, prices: readonly { item_id: Id; unit_price: number }[]): Finding<unknown> =>
  (after) => {
    const items = orderIn(after, id)?.order_items ?? [];
    return prices.every(({ item_id, unit_price }) =>
      items.some((item) => item.id === item_id && Number(item.unit_price) === unit_price),
    );
  };

export const findDecision = (order: Id, reason: DecisionReason, note: string) =>
  findNew(
    ({ operations }) => operations?.decisions,
    (decision) =>
      decision.order_id === order && decision.reason === reason && isSameText(decision.note, note),
  );

// A server may go on listing what is finished.
const openFollowups: ListOf<Followup> = ({ operations }) =>
  operations?.followups.filter(({ status }) => status === 'open');
const waitingOffers: ListOf<Listed> = ({ workbench }) =>
  workbench?.outgoing.filter(({ status }) => status === 'pending');

export const findFollowup = (order: Id, kind: FollowupKind, due: Moment) =>
  findNew(
    openFollowups,
    (followup) => followup.order_id === order && followup.kind === kind && isAt(followup.due_at, due),
  );

export const findEndedFollowup = (id: Id) => findGone(openFollowups, id);

/** What became of a known follow-up: null when it has ended. `due` is when it comes up again, if known. */
export const findChangedFollowup =
  ({ id, version }: Followup, due?: Moment | null): Finding<Followup | null> =>
  (after) => {
    const open = openFollowups(after);
    const now = open?.find((followup) => followup.id === id);
    if (!now) return open && null;
    return now.version !== version && (!due || isAt(now.due_at, due)) && now;
  };

export const findOfferedHandoff = (order: Id, colleague: string) =>
  findNew(
    ({ workbench }) => workbench?.outgoing,
    (offer) => offer.order_id === order && offer.to === colleague,
  );

export const findAcceptedHandoff = (orderNo: number) =>
  findNew(
    ({ orders }) => orders,
    ({ order_no }) => order_no === orderNo,
  );

export const findRefusedHandoff = (offer: Id) => findGone(({ workbench }) => workbench?.incoming, offer);

/** An offer that the colleague has accepted is gone too, and the order with it. */
export const findWithdrawnHandoff =
  (offer: Id, order: Id): Finding<unknown> =>
  (after, before) =>
    orderIn(after, order) !== undefined && findGone(waitingOffers, offer)(after, before);

/** An edit that was priced is gone too, and its products are in the order. */
export const findWithdrawnEdit =
  (edit: Id, order: Id): Finding<unknown> =>
  (after, before) =>
    orderIn(after, order)?.content_revision === orderIn(before, order)?.content_revision &&
    findGone(({ workbench }) => workbench?.edits, edit)(after, before);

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

export const findWithdrawalStage =
  (id: Id, stage: WithdrawalStage, note: string): Finding<unknown> =>
  (after, before) => {
    const inStage = ({ withdrawals }: CaptainSnapshot) =>
      withdrawals?.open.find(
        (one) => one.id === id && one.stage === stage && isSameText(one.stage_note, note),
      );
    const now = inStage(after);
    const then = inStage(before);
    // The same visit can be recorded again: then only the revision tells.
    return now !== undefined && (!then || now.revision !== then.revision);
  };

const allWithdrawals: ListOf<Listed> = ({ withdrawals }) =>
  withdrawals && [...withdrawals.open, ...withdrawals.done];

/** On a bad line a minute passes until an answer counts as lost, and another for each of the two days to load. */
const SOON = 180_000;

/** Cancelled, or passed on to a colleague: neither waiting nor paid out. Later others may have done it. */
export const findLeftWithdrawal =
  (id: Id): Finding<null> =>
  (after, before) =>
    after.savedAt - before.savedAt < SOON && findGone(allWithdrawals, id)(after, before);

export const findPayout =
  (id: Id): Finding<Withdrawal> =>
  ({ withdrawals }) =>
    withdrawals?.done.find((paid) => paid.id === id);
