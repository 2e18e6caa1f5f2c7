/*
 * Lets a test or a person play the others around the captain, by changing the world directly and
 * not through the captain's procedures. Each act declares the shape of its input, finds its
 * records by order number, changes them through the shared rules, and in most cases leaves the
 * captain a notice. An act runs as one attempt, so an error thrown late, such as for an unknown
 * product, does not leave its earlier changes behind. Acts for further areas are built from the
 * same tools and merged into the same object.
 */
import { randomUUID } from 'node:crypto';
import { amount, flag, listOf, optional, record, text, whole } from '../procedures/parameters';
import { book } from '../rules/ledger';
import { notify } from '../rules/notices';
import { decideHandoff, offerHandoff } from '../rules/orders/handoffs';
import { addEvent, captainNote } from '../rules/orders/orders';
import { type Author, revise, withItems, withTotal } from '../rules/orders/revisions';
import type { OrderRow } from '../world/rows';
import type { World } from '../world/world';
import { createActTools, found } from './act-tools';
import { carrierActs } from './areas/carriers';
import { peerActs } from './areas/peers';
import { shippingActs } from './areas/shipping';
import { stockActs } from './areas/stock';
import { walletActs } from './areas/wallet';

type Order = Readonly<OrderRow>;

/**
 * Signs the revisions made by the administration; its name is also put on answered decisions.
 */
const administration: Author = { kind: 'admin', name: 'الإدارة', reason: 'تعديل من الإدارة' };

const orderNo = whole(1);
const items = listOf(record({ code: text(), qty: whole(1) }), 1);

/** What others do while the captain works: the administration, a marketer, a colleague. */
export function createActs(world: World) {
  const tools = createActTools(world);
  const { act, me, colleague, orderOf, tell } = tools;

  // Builds the order's new lines from product codes. A product already on the order keeps its line
  // id and prices, because the existing line is spread over the defaults, and only the quantity is
  // replaced. A line of 2 at 40,000 asked for as 5 stays at 40,000 with quantity 5. A new product
  // gets a fresh id and its admin price.
  const itemsOf = (order: Order, lines: { code: string; qty: number }[]) =>
    withItems(
      order,
      lines.map(({ code, qty }) => {
        const product = found(
          world.products.find((one) => one.code === code),
          `product ${code}`,
        );
        const existing = order.order_items.find((item) => item.product_id === product.id);
        return {
          id: randomUUID(),
          product_id: product.id,
          unit_price: product.admin_price,
          list_price: product.admin_price,
          products: { name: product.name },
          ...existing,
          qty,
        };
      }),
    );

  return {
    /** Gives an order of somebody else to the captain. */
    assign_order: act({ order: orderNo }, ({ order: number }) => {
      // Goes on with the row that update returns, because tell addresses the order's captain_id
      // and that must now be the new one.
      const order = world.orders.update(orderOf(number).id, {
        captain_id: me().id,
        status: 'assigned',
        ...captainNote(world, null),
      });
      addEvent(world, order, 'assigned');
      tell(order, 'order_assigned', 'طلب جديد بعهدتك');
    }),
    /** Gives one of the captain's orders to a colleague. */
    remove_order: act({ order: orderNo }, ({ order: number }) => {
      const order = orderOf(number);
      world.orders.update(order.id, { captain_id: colleague().id });
      // Written out here and not sent through tell, which would add the order's id; this notice
      // names the order only in its text.
      notify(world, order.captain_id, {
        kind: 'order_removed',
        title: 'سُحب طلب من عهدتك',
        body: `الطلب #${number}`,
      });
    }),
    change_order: act(
      {
        order: orderNo,
        address: optional(text()),
        map_url: optional(text()),
        area: optional(text()),
        items: optional(items),
        delivery_fee: optional(amount()),
        total: optional(amount()),
      },
      ({ order: number, address, map_url, area, items: lines, delivery_fee, total }) => {
        const order = orderOf(number);
        // Holds only the fields that were given, since spreading false or undefined adds nothing.
        // Later entries win, so a total given by hand stands over one worked out from the items or
        // the delivery fee.
        const changes: Partial<OrderRow> = {
          ...(address !== undefined && { customer_address: address }),
          ...(map_url !== undefined && { map_url }),
          ...(area !== undefined && { area_id: world.areas.find((one) => one.name === area)?.id }),
          ...(lines && itemsOf(order, lines)),
          ...(delivery_fee !== undefined && {
            delivery_fee,
            ...withTotal(order, Number(order.items_total), delivery_fee),
          }),
          ...(total !== undefined && { total }),
        };
        revise(world, order, changes, administration);
        tell(order, 'order_edit', 'تعدّل طلب بعهدتك');
      },
    ),
    answer_price_request: act(
      { order: orderNo, approve: flag, note: optional(text()) },
      ({ order: number, approve, note = null }) => {
        const order = orderOf(number);
        // Only a pending request can be answered, so a second answer throws unless a new request
        // has been made.
        const request = found(
          world.priceRequests.find((one) => one.order_id === order.id && one.status === 'pending'),
          `price request for ${number}`,
        );
        world.priceRequests.update(request.id, {
          status: approve ? 'approved' : 'rejected',
          admin_note: note,
        });
        // Approval puts the requested total on the order; a refusal leaves the order unchanged and
        // only closes the request.
        if (approve) revise(world, order, { total: request.new_total }, administration);
        tell(order, 'price_decision', approve ? 'قُبل تعديل السعر' : 'رُفض تعديل السعر');
      },
    ),
    /** The marketer sets the price of what the captain added, or refuses it when no price is given. */
    answer_edit: act({ order: orderNo, price: optional(amount()) }, ({ order: number, price }) => {
      const order = orderOf(number);
      const edit = found(
        world.pendingEdits.find((one) => one.order_id === order.id),
        `edit of ${number}`,
      );
      // The edit is gone after either answer. Without a price nothing else happens to the order,
      // so its lines stay as they were.
      world.pendingEdits.remove(edit.id);
      if (price !== undefined) {
        // The given price applies only to products that are new to the order. With a price of
        // 60,000 and an admin price of 45,000, a new line gets 60,000 as unit price and 45,000 as
        // list price, while a line already there at 50,000 keeps it and takes over the quantity
        // from the edit.
        const lines = edit.items.map(({ product_id, name, qty }) => {
          const product = found(world.products.get(product_id), name);
          const existing = order.order_items.find((item) => item.product_id === product_id);
          return {
            id: randomUUID(),
            product_id,
            unit_price: price,
            list_price: product.admin_price,
            products: { name },
            ...existing,
            qty,
          };
        });
        const marketer: Author = {
          kind: 'marketer',
          name: order.marketer ?? '',
          reason: 'تسعير منتج مضاف',
        };
        revise(world, order, withItems(order, lines), marketer);
      }
      tell(order, 'order_edit', price === undefined ? 'رُفض تعديل المنتجات' : 'سُعّر المنتج المضاف');
    }),
    answer_decision: act({ order: orderNo, answer: text(500, 1) }, ({ order: number, answer }) => {
      const order = orderOf(number);
      // An answered decision is no longer open, so answering twice throws.
      const decision = found(
        world.decisions.find((one) => one.order_id === order.id && one.status === 'open'),
        `open decision on ${number}`,
      );
      // Marked as unseen again, because the answer is news to the captain.
      world.decisions.update(decision.id, {
        status: 'answered',
        seen: false,
        answer,
        answered_by: administration.name,
        answered_at: world.clock.instant(),
      });
      tell(order, 'decision', 'وصل قرار الإدارة');
    }),
    write_note: act({ order: orderNo, note: text(500, 1) }, ({ order: number, note }) => {
      const order = world.orders.update(orderOf(number).id, { note });
      // The event repeats the current status, so the note enters the order's history without
      // moving the order.
      addEvent(world, order, order.status, `ملاحظة من الإداري: ${note}`);
      tell(order, 'admin_note', 'ملاحظة من الإدارة');
    }),
    /** A colleague offers the captain one of their orders. */
    offer_order: act({ order: orderNo, note: optional(text()) }, ({ order: number, note = null }) => {
      // The offer comes from whoever holds the order now, and an order without a known captain
      // throws.
      const order = orderOf(number);
      const owner = found(world.captains.get(order.captain_id), 'owner');
      offerHandoff(world, owner, order, { id: randomUUID(), to: me().id, note });
    }),
    /** The colleague answers an offer of the captain. */
    answer_offer: act({ order: orderNo, accept: flag }, ({ order: number, accept }) => {
      const order = orderOf(number);
      // Takes the order's pending offer; one that has been decided is not found, and the act
      // throws.
      const offer = world.handoffs.find((one) => one.order_id === order.id && one.status === 'pending');
      decideHandoff(world, found(offer, `offer of ${number}`), accept);
    }),
    /** The captain's cash arrives at the administration. */
    book_payment: act({ amount: amount(0.01), note: optional(text()) }, ({ amount: paid, note = null }) => {
      const { id } = me();
      // The ledger takes the payment as a minus, since it lowers the captain's custody, while the
      // payment record keeps it positive: 50,000 paid is booked as -50,000. Without a note the
      // ledger gets a standard reason, the payment keeps null and the notice has no text.
      book(world, id, { kind: 'admin_payment', amount: -paid, why: note ?? 'تسديد نقدي للإدارة' });
      world.payments.insert({
        id: randomUUID(),
        captain_id: id,
        created_at: world.clock.instant(),
        amount: paid,
        note,
        kind: 'cash',
      });
      notify(world, id, { kind: 'payment', level: 'success', title: 'سُجّل تسديدك', body: note ?? '' });
    }),
    book_adjustment: act({ amount: amount(-1e12), why: text(500, 1) }, ({ amount: change, why }) => {
      // The amount goes in with its own sign, so an adjustment can raise or lower the custody.
      // Unlike a payment it sends no notice from here.
      book(world, me().id, { kind: 'adjustment', amount: change, why });
    }),
    ...shippingActs(tools),
    ...stockActs(tools),
    ...peerActs(tools),
    ...carrierActs(tools),
    ...walletActs(tools),
  };
}

export type Acts = ReturnType<typeof createActs>;
