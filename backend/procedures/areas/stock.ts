/*
 * Answers a captain's calls about stock, holds, transfers, supply and invoices. What a captain may
 * see or change follows from the warehouse_id on the captain's record: rows are filtered by it,
 * and single transfers or invoices are compared with it before use. The views here strip internal
 * columns and cut lists into pages, while the rules modules do the changes. Receiving a transfer
 * and requesting supply go through onceEach, keyed by p_request, so a resent request needs the
 * same id.
 */
import { damascusDay } from '@/domain/damascus';
import { newestFirst } from '@/domain/orders/order-list';
import type {
  HoldLine,
  StockHold,
  StockLevel,
  StockMovement,
  WarehouseTransfer,
  WarehouseTransferDetails,
} from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { ownOrder } from '../../rules/orders/orders';
import { holdsIn } from '../../rules/stock';
import { invoiceDetails, invoiceView, submitInvoice } from '../../rules/stock-invoices';
import { stockLines, stockPage } from '../../rules/stock-page';
import { requestSupply, supplyReport } from '../../rules/supply';
import { receiveTransfer } from '../../rules/warehouse-transfers';
import { refuse, stale } from '../../world/refusal';
import type { OrderRow, WarehouseTransferRow } from '../../world/rows';
import { pageOf } from '../page';
import { day, flag, id, listOf, note, oneOf, optional, record, text, whole } from '../parameters';
import { type Call, onceEach, type Procedures, procedure } from '../procedure';

/**
 * Each member may be left out, yet a misspelt one is refused by record. The limit of 36 is the
 * length of a UUID, so a category id just fits.
 */
const stockFilters = {
  search: optional(text(200)),
  /** A category's id, or "none". */
  category: optional(text(36)),
  state: optional(oneOf('all', 'reserved', 'out', 'low', 'ok')),
  grouped: optional(flag),
  barcode: optional(text(100)),
};

/**
 * The four counts must be present, though each may be 0. How they add up against what is on its
 * way is left to receiveTransfer.
 */
const count = { product_id: id, received: whole(), damaged: whole(), missing: whole(), excess: whole() };

/**
 * An unknown transfer and one bound for another warehouse get the same refusal, so the answer does
 * not tell which it was.
 */
function ownTransfer({ world, captain }: Call, transferId: Id) {
  const transfer = world.warehouseTransfers.get(transferId);
  if (!transfer || transfer.warehouse_id !== captain.warehouse_id)
    throw refuse('هذه المناقلة ليست إلى مستودعك.');
  return transfer;
}

/**
 * Takes out two columns by destructuring and sends the rest. A column added to the row later will
 * therefore reach the client unless it is named here too.
 */
function transferDetails(transfer: Readonly<WarehouseTransferRow>): WarehouseTransferDetails {
  const { warehouse_id, expected_at, ...details } = transfer;
  return details;
}

/**
 * Starts from transferDetails, so what is held back there is missing here as well. The list then
 * also drops items, events and other details that stock_transfer_details gives.
 */
function transferView(transfer: Readonly<WarehouseTransferRow>): WarehouseTransfer {
  const { items, events, note, revision, dispatched_at, dispatched_by, ...view } = transferDetails(transfer);
  return view;
}

/**
 * For calls that cannot go on without a warehouse; captain_stock_holds answers with an empty list
 * instead.
 */
function ownWarehouse({ captain }: Call): Id {
  if (!captain.warehouse_id) throw refuse('يلزم ربط مستودع بحسابك.');
  return captain.warehouse_id;
}

/**
 * Sorts the lines' etas as text and takes the greatest: of 2024-05-02 and 2024-05-01 the first
 * wins, since an order is complete only when its last line arrives. An empty list gives undefined
 * from at(-1), which becomes null.
 */
const lastEta = (lines: readonly HoldLine[]) =>
  lines
    .map((line) => line.eta ?? '')
    .sort()
    .at(-1) || null;

const hold = (order: Readonly<OrderRow>, lines: HoldLine[]): StockHold => ({
  order_id: order.id,
  order_no: order.order_no,
  customer_name: order.customer_name,
  eta: lastEta(lines),
  lines,
});

export const stock: Procedures = {
  captain_stock: procedure({}, ({ world, captain, origin }): { rows: StockLevel[] } => ({
    rows: stockLines(world, captain.warehouse_id ?? '', origin).map(
      ({ qty, products, ...level }): StockLevel => level,
    ),
  })),

  captain_stock_page: procedure(
    { p_filters: record(stockFilters), p_offset: whole() },
    ({ world, captain, origin }, { p_filters, p_offset }) =>
      stockPage(world, stockLines(world, captain.warehouse_id ?? '', origin), p_filters, p_offset),
  ),

  captain_stock_movements: procedure(
    { p_product: id, p_offset: whole() },
    ({ world, captain }, { p_product, p_offset }) => {
      const moved = world.movements
        .where((one) => one.warehouse_id === captain.warehouse_id && one.product_id === p_product)
        .reverse();
      // Warehouse and product are the same on each of these rows after the filter, so both are
      // left out. The list is ordered before it is cut, otherwise a page could miss newer
      // movements.
      return pageOf(
        newestFirst(moved).map(({ warehouse_id, product_id, ...movement }): StockMovement => movement),
        p_offset,
      );
    },
  ),

  captain_stock_holds: procedure({}, ({ world, captain }): StockHold[] => {
    if (!captain.warehouse_id) return [];
    const holds = holdsIn(world, captain.warehouse_id);
    // Holds are gathered for the whole warehouse, so the owner is checked here: an order of
    // another captain, or an id without an order, yields an empty array, which flatMap drops.
    return [...holds].flatMap(([orderId, lines]) => {
      const order = world.orders.get(orderId);
      return order?.captain_id === captain.id ? [hold(order, lines)] : [];
    });
  }),

  captain_confirm_stock: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    const order = ownOrder(world, captain, p_order);
    // A captain without a warehouse and an order without holds both end up with the empty list,
    // and cleared is then true.
    const lines = (captain.warehouse_id && holdsIn(world, captain.warehouse_id).get(order.id)) || [];
    return { cleared: lines.length === 0, order_no: order.order_no, lines };
  }),

  captain_supply_report: procedure({}, ({ world, captain }) => supplyReport(world, captain)),

  captain_supply_request: onceEach(
    'p_request',
    { p_request: id, p_items: listOf(record({ product_id: id, qty: whole(1) }), 1), p_note: note },
    ({ world, captain }, { p_request, p_items, p_note }) =>
      requestSupply(world, captain, { id: p_request, items: p_items, note: p_note }),
  ),

  stock_transfer_page: procedure({ p_offset: whole() }, ({ world, captain }, { p_offset }) => {
    // Reversed, so the rows added to the table last come on the first page.
    const own = world.warehouseTransfers.where((one) => one.warehouse_id === captain.warehouse_id);
    return pageOf(own.reverse().map(transferView), p_offset);
  }),

  stock_transfer_details: procedure({ p_id: id }, (call, { p_id }) =>
    transferDetails(ownTransfer(call, p_id)),
  ),

  stock_transfer_action: onceEach(
    'p_request',
    {
      p_id: id,
      p_request: id,
      p_revision: whole(1),
      p_action: oneOf('receive'),
      p_payload: record({ items: listOf(record(count), 1), note: text(500) }),
    },
    (call, { p_id, p_revision, p_payload }) => {
      const transfer = ownTransfer(call, p_id);
      // The client sends the revision it had on screen. If another receipt has raised 1 to 2
      // meanwhile, a request with 1 is refused as stale, so nobody books quantities against an
      // outdated remainder. Ownership is checked first, so another warehouse's transfer does not
      // reveal its revision.
      if (transfer.revision !== p_revision) throw stale('تغيّرت المناقلة منذ فتحتها. حدّث تفاصيلها.');
      return transferDetails(receiveTransfer(call.world, call.captain.name, transfer, p_payload));
    },
  ),

  inventory_invoice_page: procedure({ p_offset: whole() }, ({ world, captain }, { p_offset }) => {
    const own = world.invoices.where((one) => one.warehouse_id === captain.warehouse_id);
    return pageOf(
      own.reverse().map((invoice) => invoiceView(world, invoice)),
      p_offset,
    );
  }),

  inventory_invoice_details: procedure({ p_id: id }, ({ world, captain }, { p_id }) => {
    const invoice = world.invoices.get(p_id);
    // As with transfers, a missing invoice and a foreign one are refused alike.
    if (!invoice || invoice.warehouse_id !== captain.warehouse_id)
      throw refuse('هذه الفاتورة ليست لمستودعك.');
    return invoiceDetails(world, invoice);
  }),

  inventory_submit_invoice: procedure(
    {
      p_id: id,
      p_warehouse: id,
      p_reference: text(60, 1),
      p_source: text(100, 1),
      p_received_on: day,
      p_note: text(500),
      p_items: listOf(record({ product_id: id, qty: whole(1) }), 1, 200),
    },
    (call, { p_id, p_warehouse, p_reference, p_source, p_received_on, p_note, p_items }) => {
      const { world, captain } = call;
      // The client names the warehouse its form was filled in for. If the captain was moved since,
      // the invoice is refused instead of landing in the new warehouse.
      if (p_warehouse !== ownWarehouse(call)) throw refuse('تغيّر مستودعك. حدّث ثم أعد المحاولة.');
      // Both are day strings and are compared as text. The current day in Damascus, by the world's
      // clock, still passes; only a later one is refused.
      if (p_received_on > damascusDay(world.clock.now())) throw refuse('تاريخ الاستلام لم يأتِ بعد.');
      // The id comes from the client, so sending the same id again addresses the same invoice. The
      // captain's id comes from the call and cannot be chosen by parameter.
      const invoice = submitInvoice(world, {
        id: p_id,
        warehouse_id: p_warehouse,
        captain_id: captain.id,
        reference: p_reference,
        source: p_source,
        received_on: p_received_on,
        note: p_note,
        items: p_items,
      });
      return invoiceDetails(world, invoice);
    },
  ),

  inventory_invoice_products: procedure({ p_search: text(200) }, ({ world }, { p_search }) =>
    world.products
      .where(({ name, code }) => [name, code].some((one) => one.includes(p_search.trim())))
      .slice(0, 50)
      .map(({ id: productId, name, code }) => ({ id: productId, name, code })),
  ),
};
