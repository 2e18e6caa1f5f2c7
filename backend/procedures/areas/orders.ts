/*
 * Carries a captain's work on orders: listing them, moving them through delivery, planning,
 * pricing, editing and following their revisions. A call naming an order resolves it through
 * ownOrder first and passes the result on, so the rule functions receive an order and not an id.
 * Changes of content are counted in content_revision, while seen_revision records how far the
 * captain has acknowledged them; captain_deliver_order compares the first with what the caller
 * expects.
 */
import { randomUUID } from 'node:crypto';
import { newestFirst } from '@/domain/orders/order-list';
import { isOpen } from '@/domain/orders/order-status';
import { sum } from '../../rules/ledger';
import { catalog } from '../../rules/orders/catalog';
import { editItems } from '../../rules/orders/order-edits';
import {
  cancel,
  captainNote,
  deliver,
  ownOrder,
  reportVisit,
  restore,
  startDelivery,
} from '../../rules/orders/orders';
import { revise, withItems } from '../../rules/orders/revisions';
import { conflict, forbidden, refuse } from '../../world/refusal';
import { amount, id, instant, listOf, note, oneOf, orNull, record, text, whole } from '../parameters';
import { type Procedures, procedure } from '../procedure';

const longNote = orNull(text(10_000, 1));

export const orders: Procedures = {
  working_orders: procedure(
    { p_history_limit: whole(), p_captain: id },
    ({ world, captain }, { p_history_limit, p_captain }) => {
      // The captain is named in the parameters as well, but the rows come from the session's
      // captain; a mismatch is refused rather than answered with someone else's list.
      if (p_captain !== captain.id) throw forbidden('working_orders');
      const own = newestFirst(world.orders.where((order) => order.captain_id === captain.id));
      // The limit cuts finished orders only. With 3 open and 40 finished orders and a limit of 10,
      // the answer holds 13 rows, open ones first, and a limit of 0 still returns the 3 open ones.
      const finished = own.filter((order) => !isOpen(order)).slice(0, p_history_limit);
      return [...own.filter(isOpen), ...finished];
    },
  ),

  order_history: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    const order = ownOrder(world, captain, p_order);
    return world.orderEvents.where((event) => event.order_id === order.id);
  }),

  set_order_status: procedure(
    { p_order: id, p_note: longNote, p_status: oneOf('in_delivery', 'no_answer', 'closed', 'other') },
    ({ world, captain }, { p_order, p_note, p_status }) => {
      const order = ownOrder(world, captain, p_order);
      // Leaving for delivery has its own rule; the other three statuses are outcomes of a visit
      // and share reportVisit.
      return p_status === 'in_delivery'
        ? startDelivery(world, order, p_note)
        : reportVisit(world, order, p_status, p_note);
    },
  ),

  deliver_order: procedure({ p_order: id, p_note: longNote }, ({ world, captain }, { p_order, p_note }) =>
    deliver(world, ownOrder(world, captain, p_order), p_note),
  ),

  captain_deliver_order: procedure(
    { p_order: id, p_expected_revision: whole(), p_note: longNote },
    ({ world, captain }, { p_order, p_expected_revision, p_note }) => {
      const order = ownOrder(world, captain, p_order);
      // The caller states which revision it has on screen. If the order has since moved from 4 to
      // 5, delivery stops with a conflict carrying 5, so the captain can look at the new content
      // before trying again.
      if (order.content_revision !== p_expected_revision)
        throw conflict('revision_changed', 'تغيّر محتوى الطلب. راجع التغييرات ثم أعد التسليم.', {
          revision: order.content_revision,
        });
      return deliver(world, order, p_note);
    },
  ),

  cancel_order: procedure({ p_order: id, p_note: longNote }, ({ world, captain }, { p_order, p_note }) =>
    cancel(world, ownOrder(world, captain, p_order), p_note),
  ),

  restore_order: procedure({ p_order: id, p_note: longNote }, ({ world, captain }, { p_order, p_note }) =>
    restore(world, ownOrder(world, captain, p_order), p_note),
  ),

  captain_set_plan: procedure(
    { p_order: id, p_note: longNote, p_eta: orNull(instant) },
    ({ world, captain }, { p_order, p_note, p_eta }) => {
      const order = ownOrder(world, captain, p_order);
      // The check must precede the update, since a finished order takes no plan.
      if (!isOpen(order)) throw refuse('لا تُكتب خطة لطلب منتهٍ.');
      const planned = world.orders.update(order.id, { ...captainNote(world, p_note), captain_eta: p_eta });
      return { captain_note: planned.captain_note, captain_eta: planned.captain_eta };
    },
  ),

  request_price_change: procedure(
    { p_order: id, p_new_total: amount(), p_reason: text(10_000, 1) },
    ({ world, captain }, { p_order, p_new_total, p_reason }) => {
      const order = ownOrder(world, captain, p_order);
      // One pending request per order: a second must wait until the first has left 'pending'.
      // Requests already answered do not block a new one.
      if (world.priceRequests.find((one) => one.order_id === order.id && one.status === 'pending'))
        throw refuse('طلب تعديل السعر السابق ما زال ينتظر رد الإدارة.');
      return world.priceRequests.insert({
        id: randomUUID(),
        captain_id: captain.id,
        order_id: order.id,
        status: 'pending',
        old_total: order.total,
        new_total: p_new_total,
        reason: p_reason,
        admin_note: null,
        created_at: world.clock.instant(),
      });
    },
  ),

  update_order_prices: procedure(
    {
      p_order: id,
      p_prices: listOf(record({ item_id: id, unit_price: amount() }), 1),
      p_note: text(10_000, 1),
    },
    ({ world, captain }, { p_order, p_prices, p_note }) => {
      const order = ownOrder(world, captain, p_order);
      // The setting is stored as text, so only the exact value 'true' opens price editing; a
      // missing setting refuses it.
      if (world.settings.get('captain_can_edit_price')?.value !== 'true' || !isOpen(order))
        throw refuse('تعديل الأسعار غير متاح لهذا الطلب.');
      // Keyed by item, so if an item is listed twice the later price wins.
      const prices = new Map(p_prices.map((price) => [price.item_id, sum([price.unit_price])]));
      // All items are checked before anything is revised: one unknown item refuses the whole
      // change.
      if (![...prices.keys()].every((item) => order.order_items.some((one) => one.id === item)))
        throw refuse('أحد المنتجات لم يعد في الطلب.');
      // Items without a new price keep their old one. The ?? matters, because a price of 0 must
      // count as given.
      const items = order.order_items.map((item) => ({
        ...item,
        unit_price: prices.get(item.id) ?? item.unit_price,
      }));
      return revise(world, order, withItems(order, items), {
        kind: 'captain',
        name: captain.name,
        reason: p_note,
      });
    },
  ),

  captain_edit_order: procedure(
    {
      p_order: id,
      p_items: listOf(record({ product_id: id, qty: whole(1, 10_000) }), 1),
      p_note: note,
    },
    ({ world, captain }, { p_order, p_items, p_note }) =>
      editItems(world, captain, ownOrder(world, captain, p_order), p_items, p_note),
  ),

  captain_withdraw_order_edit: procedure({ p_request: id }, ({ world, captain }, { p_request }) => {
    const edit = world.pendingEdits.get(p_request);
    // The request names no order, so ownership is checked through the edit's order. The returned
    // order is not needed, but the call must come before the removal.
    if (edit) ownOrder(world, captain, edit.order_id);
    world.pendingEdits.remove(p_request);
    return null;
  }),

  captain_catalog: procedure({ p_order: orNull(id) }, ({ world, captain, origin }, { p_order }) => ({
    schema: 1,
    products: catalog(world, captain, p_order === null ? null : ownOrder(world, captain, p_order), origin),
  })),

  captain_order_revisions: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    const order = ownOrder(world, captain, p_order);
    const revisions = world.revisions.where((one) => one.order_id === order.id).reverse();
    // The stored id, order_id and own are taken off each revision before it is sent.
    return {
      revision: order.content_revision,
      seen: order.seen_revision,
      revisions: revisions.map(({ id: _, order_id, own, ...revision }) => revision),
    };
  }),

  captain_ack_revision: procedure(
    { p_order: id, p_revision: whole() },
    ({ world, captain }, { p_order, p_revision }) => {
      const order = ownOrder(world, captain, p_order);
      // The mark never moves back and never passes the current content. With content at 5 and seen
      // at 3, acknowledging 2 leaves 3, 4 gives 4, and 9 is held to 5.
      const seen = Math.min(order.content_revision, Math.max(order.seen_revision, p_revision));
      world.orders.update(order.id, { seen_revision: seen });
      return null;
    },
  ),
};
