/*
 * Describes a captain's stock from several sides: what is on hand, how it moved, which orders wait
 * for it, and how it is refilled by warehouse transfers, invoices and supply requests.
 * `product_id` is the key that joins the lines, levels, holds and request items. Records of the
 * same subject come in a short form for lists and a details form that extends it with items.
 */
import type { Day, Id, Instant, Numeric, Open } from './vocabulary';

export type StockState = 'out' | 'low' | 'ok';

/** A line of the snapshot's stock. The server's levels add the last four fields. */
export interface StockLine {
  product_id: Id;
  qty: Numeric;
  products: { name: string } | null;
  reserved?: number;
  image?: string | null;
  category?: string | null;
  barcode?: string | null;
}

export interface StockLevel {
  product_id: Id;
  /**
   * `Numeric` here but a plain number in `StockLine`, so convert it when copying a level onto the
   * line with the same `product_id`.
   */
  reserved: Numeric;
  image?: string | null;
  category?: string | null;
  barcode?: string | null;
}

export interface StockRow {
  product_id: Id;
  name: string;
  barcode: string | null;
  category_id: string | null;
  category: string | null;
  on_hand: number;
  reserved: number;
  available: number;
  state: StockState;
  image: string | null;
}

export interface StockFilters {
  search?: string;
  /** A category's key, or "none" for products without one. */
  category?: string;
  /**
   * "reserved" is a filter and not a `StockState`: a row's `state` does not hold it, and such rows
   * are recognised by their reserved quantity.
   */
  state?: 'all' | 'reserved' | StockState;
  grouped?: boolean;
  barcode?: string;
}

export interface StockCategory {
  /**
   * Null stands for products without a category, but the filter expects "none" for them, so
   * translate null before using this as `StockFilters.category`.
   */
  id: string | null;
  name: string | null;
  total: number;
}

export interface StockGroup extends StockCategory {
  /** Rows that are low or out. */
  attention: number;
}

export interface StockPage {
  /**
   * The literal type is erased at run time; a response in another schema is noticed only if code
   * compares this value.
   */
  schema: 1;
  page_size: number;
  offset: number;
  /**
   * Separate from `counts.low`. Both are numbers, so the compiler does not notice if one is used
   * for the other.
   */
  low: number;
  total: number;
  counts: { all: number; low: number; out: number; reserved: number };
  categories: StockCategory[];
  /**
   * Null is a different case from an empty list, so test it before iterating.
   */
  groups: StockGroup[] | null;
  /** The product that carries the barcode asked for; absent without one. */
  match?: { id: Id; name: string } | null;
  rows: StockRow[];
}

export interface StockMovement {
  id: Id;
  kind: Open<'invoice' | 'sale' | 'return' | 'adjust' | 'transfer_in' | 'transfer_out'>;
  /** Positive adds to the stock. */
  qty: number;
  /**
   * With 10 before and a `qty` of -3, `qty_after` is 7. Both ends may be absent, so a display must
   * not depend on them.
   */
  qty_before?: number | null;
  qty_after?: number | null;
  created_at: Instant;
  note?: string | null;
  order_no?: number | null;
  invoice_no?: Numeric | null;
  transfer_no?: Numeric | null;
  peer_no?: Numeric | null;
  peer_name?: string | null;
}

export interface HoldLine {
  product_id: Id;
  name: string;
  /** Anything but "out" means: not enough for this order. */
  state: Open<'out'>;
  short: number;
  needed: number;
  incoming: number;
  eta?: Instant | null;
  eta_basis: Open<'transit'>;
  /**
   * Null is possible even where `incoming` or `eta` is present as far as the type tells, so check
   * it before linking to a transfer.
   */
  transfer: { id: Id; transfer_no: Numeric; remaining?: number | null } | null;
}

/** An order that waits for missing stock. */
export interface StockHold {
  order_id: Id;
  order_no: number;
  customer_name?: string | null;
  eta?: Instant | null;
  lines: HoldLine[];
}

export interface StockConfirmation {
  /**
   * Read this and not the length of `lines` to learn the outcome, since the type allows lines in
   * either case.
   */
  cleared: boolean;
  order_no: number;
  lines: HoldLine[];
}

export interface WarehouseTransfer {
  id: Id;
  transfer_no: Numeric;
  status: 'in_transit' | 'partial' | 'completed';
  source_name: string;
  destination_name: string;
  remaining: number;
  differences: number;
  shipping_reference: string | null;
}

/**
 * The quantities arrive as separate numbers, and the type does not enforce that they add up; code
 * that edits one must keep the others consistent itself.
 */
export interface WarehouseTransferItem {
  product_id: Id;
  name: string;
  shipped: number;
  received: number;
  remaining: number;
  damaged: number;
  missing: number;
  excess: number;
  returned: number;
  written_off: number;
}

export interface WarehouseTransferEvent {
  revision: number;
  action: Open<'receive' | 'settle'>;
  actor: string;
  date: Instant;
  payload: { note?: string | null };
}

export interface WarehouseTransferDetails extends WarehouseTransfer {
  revision: number;
  dispatched_by: string;
  dispatched_at: Instant;
  note?: string | null;
  items: WarehouseTransferItem[];
  events: WarehouseTransferEvent[];
}

export interface StockInvoice {
  id: Id;
  invoice_no?: Numeric | null;
  reference: string;
  status: 'pending' | 'approved' | 'rejected';
  submitted_by_admin: boolean;
  warehouse_name: string;
  /**
   * A number here, whereas `lines` in `StockHold` and `StockConfirmation` is an array; the
   * products themselves are in the details' `items`.
   */
  lines: number;
  source: string;
  received_on: Day;
  decision_note?: string | null;
}

export interface StockInvoiceDetails extends StockInvoice {
  items: { product_id: Id; name: string; qty: number }[];
  note?: string | null;
}

export interface SupplyRow {
  product_id: Id;
  name: string;
  /**
   * Leaves out "ok", so a sufficiently stocked product has no valid row in this report.
   */
  state: 'out' | 'low';
  /** Customers' orders wait for it. */
  urgent: boolean;
  available: number;
  reserved: number;
  pending_orders: number;
  pending_qty: number;
  short: number;
  eta?: Instant | null;
  suggested: number;
  incoming: number;
  transfer?: { id: Id; transfer_no: Numeric } | null;
}

export type SupplyRequestStatus = 'open' | 'seen' | 'fulfilled' | 'cancelled';

export interface SupplyReport {
  schema: 1;
  warehouse: string;
  low: number;
  counts: { urgent: number; out: number; low: number; held_orders: number };
  rows: SupplyRow[];
  /**
   * Here `items` and `urgent` are numbers, while the full request has a list of items, each with a
   * true or false `urgent`. Showing the contents therefore needs the `SupplyRequest` itself.
   */
  requests: { id: Id; request_no: Numeric; items: number; urgent: number; status: SupplyRequestStatus }[];
}

/**
 * Holds the stock figures next to the requested `qty`, so a request can be read without the supply
 * report.
 */
export interface SupplyRequestItem {
  product_id: Id;
  name: string;
  qty: number;
  urgent: boolean;
  available: number;
  pending_orders: number;
  pending_qty: number;
  short: number;
  incoming: number;
  held_orders: number;
}

export interface SupplyRequest {
  id: Id;
  request_no: Numeric;
  created_at: Instant;
  status: SupplyRequestStatus;
  urgent: number;
  note?: string | null;
  captain_name: string;
  warehouse_name: string;
  items: SupplyRequestItem[];
}
