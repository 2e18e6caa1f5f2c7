/*
 * Reads and changes a captain's orders. Most methods are a single procedure call with trimmed
 * notes; status and deliver choose between procedures, and the price methods validate before they
 * send anything. Reading one order queries the table directly instead of calling a procedure.
 */
import type { Calls } from '@/core/backend/calls';
import { lacksProcedure } from '@/core/backend/failure';
import type { Moment } from '@/domain/damascus';
import { validatePriceRequest } from '@/domain/orders/price-request';
import type { Order, OrderEvent, OrderStatus } from '@/domain/records/order';
import type { Catalog, CatalogProduct } from '@/domain/records/sale';
import type { StockConfirmation } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { instant, orNull, trimmed } from './parameters';

/**
 * Embeds the items of the order and, within each item, the name of its product, so one request is
 * enough.
 */
const ORDER_COLUMNS = '*, order_items(id, product_id, qty, unit_price, list_price, products(name))';

/** Statuses with a procedure of their own. */
const statusProcedures: Partial<Record<OrderStatus, string>> = {
  delivered: 'deliver_order',
  cancelled: 'cancel_order',
  assigned: 'restore_order',
};

export interface ItemPrice {
  item_id: Id;
  unit_price: number;
}

export interface ItemQuantity {
  product_id: Id;
  qty: number;
}

type PricedOrder = Parameters<typeof validatePriceRequest>[0];

/**
 * The finite check rejects NaN and Infinity; 0 is a valid price.
 */
const isPrice = ({ unit_price: price }: ItemPrice) => Number.isFinite(price) && price >= 0;

export const orderOperations = ({ client, ask, call, read, unwrap }: Calls) => ({
  // 'delivered' goes to deliver_order with the order and note alone, while 'no_answer' has no
  // entry and goes to set_order_status with p_status added.
  status(order: Id, status: OrderStatus, note?: string | null): Promise<unknown> {
    const procedure = statusProcedures[status];
    const change = { p_order: order, p_note: trimmed(note) };
    return procedure ? call(procedure, change) : call('set_order_status', { ...change, p_status: status });
  },

  /** With a revision, the order is delivered only if it still has the content that the captain saw. */
  async deliver(
    order: Id,
    expectedRevision: number | null | undefined,
    note?: string | null,
  ): Promise<unknown> {
    const delivery = { p_order: order, p_note: trimmed(note) };
    // The loose comparison catches null and undefined but lets revision 0 through to the checked
    // delivery.
    if (expectedRevision == null) return call('deliver_order', delivery);
    const answer = await ask('captain_deliver_order', { ...delivery, p_expected_revision: expectedRevision });
    // Falls back to the unchecked delivery only when the server lacks the newer procedure. Other
    // errors go to unwrap; retrying on those would deliver an order whose content had changed.
    return answer.error && lacksProcedure(answer.error) ? call('deliver_order', delivery) : unwrap(answer);
  },

  setPlan: (order: Id, note: string | null, eta: Moment | null) =>
    call<{ captain_note: string | null; captain_eta: string | null }>('captain_set_plan', {
      p_order: order,
      p_note: trimmed(note),
      p_eta: eta ? instant(eta) : null,
    }),

  /** The order, or null when this captain holds no such order. */
  order: async (id: Id, captain: Id): Promise<Order | null> =>
    unwrap(
      await read(
        client.from('orders').select(ORDER_COLUMNS).eq('id', id).eq('captain_id', captain).maybeSingle(),
      ),
    ),

  history: (order: Id) => call<OrderEvent[]>('order_history', { p_order: order }),

  // Being async, it turns an error thrown by the validation into a rejected promise.
  requestPrice: async (order: PricedOrder, total: string, reason: string): Promise<unknown> =>
    call('request_price_change', { ...validatePriceRequest(order, total, reason) }),

  async prices(order: Id, prices: ItemPrice[], note: string): Promise<unknown> {
    const reason = note.trim();
    // A blank reason, an empty list or one bad price stops the whole change before any request.
    if (!reason || prices.length === 0 || !prices.every(isPrice)) {
      throw new Error('تحقق من الأسعار واكتب سبب التعديل');
    }
    return call('update_order_prices', { p_order: order, p_prices: prices, p_note: reason });
  },

  editOrder: (order: Id, items: ItemQuantity[], note?: string | null) =>
    call<{ request?: Id | null; changed: boolean }>('captain_edit_order', {
      p_order: order,
      p_items: items,
      p_note: trimmed(note),
    }),

  withdrawEdit: (request: Id) => call<unknown>('captain_withdraw_order_edit', { p_request: request }),

  confirmStock: (order: Id) => call<StockConfirmation>('captain_confirm_stock', { p_order: order }),

  ackRevision: (order: Id, revision: number) =>
    call<unknown>('captain_ack_revision', { p_order: order, p_revision: revision }),

  markRead: (ids: string[]) => call<unknown>('mark_notifications_read', { p_ids: ids }),

  /** What may be sold, or added to the order when one is given. */
  async catalog(order?: Id | null): Promise<CatalogProduct[]> {
    const catalog = await call<Catalog | null>('captain_catalog', { p_order: orNull(order) });
    // Both the version and the list are checked, so a null answer or another schema gives this
    // message instead of a broken list.
    if (catalog?.schema !== 1 || !Array.isArray(catalog.products)) throw new Error('تعذّر تحميل المنتجات');
    return catalog.products;
  },
});
