/*
 * Reads stock, movements, transfers and invoices, and sends supply requests, receipts and new
 * invoices. The stock page and the movements may be missing on a server, so they end as undefined
 * when the procedure is absent or the answer has the wrong shape. The supply report throws in both
 * cases.
 */
import type { Calls } from '@/core/backend/calls';
import type {
  StockFilters,
  StockInvoice,
  StockInvoiceDetails,
  StockMovement,
  SupplyReport,
  SupplyRequest,
  WarehouseTransfer,
  WarehouseTransferDetails,
} from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import type { StockInvoicePayload } from '@/domain/stock/stock-invoice';
import { validStockPage } from '@/domain/stock/stock-page';
import type { ItemQuantity } from './orders';
import { trimmed } from './parameters';

/** What arrived of a transfer from another warehouse. */
export interface TransferReceipt {
  items: { product_id: Id; received: number; damaged: number; missing: number; excess: number }[];
  note: string;
}

interface Page<Row> {
  rows: Row[];
  total: number;
}

export const stockOperations = ({ call, optional }: Calls) => ({
  /** Undefined when the server cannot page the stock. */
  async stockPage(filters: StockFilters, offset = 0) {
    // Typed as `unknown` because nothing is known of the answer until `validStockPage` has
    // accepted it.
    const page = await optional<unknown>('captain_stock_page', { p_filters: filters, p_offset: offset });
    return validStockPage(page) ? page : undefined;
  },

  async stockMovements(product: Id, offset = 0) {
    const page = await optional<Page<StockMovement> | null>('captain_stock_movements', {
      p_product: product,
      p_offset: offset,
    });
    // An answer of null or without a list of rows becomes undefined, while a page with an empty
    // list is returned. Callers can tell "not available" from "nothing there".
    return Array.isArray(page?.rows) ? page : undefined;
  },

  async supplyReport() {
    const report = await call<SupplyReport | null>('captain_supply_report');
    // A null report fails here too, since its schema reads as undefined. Schema 2 would be refused
    // even with a proper list of rows.
    if (report?.schema !== 1 || !Array.isArray(report.rows)) {
      // Thrown after `call` has succeeded, so the failure reporter given to `createCalls` does not
      // hear of it.
      throw new Error('تعذّر قراءة تقرير التوريد من الخادم');
    }
    return report;
  },

  supplyRequest: (request: Id, items: ItemQuantity[], note?: string | null) =>
    call<SupplyRequest>('captain_supply_request', {
      p_request: request,
      p_items: items,
      p_note: trimmed(note),
    }),

  stockTransfers: (offset: number) =>
    call<Page<WarehouseTransfer>>('stock_transfer_page', { p_offset: offset }),

  stockTransfer: (id: Id) => call<WarehouseTransferDetails>('stock_transfer_details', { p_id: id }),

  // The action is fixed to 'receive', and the receipt travels whole as the payload, its note as
  // typed.
  receiveStockTransfer: (id: Id, request: Id, revision: number, receipt: TransferReceipt) =>
    call<unknown>('stock_transfer_action', {
      p_id: id,
      p_request: request,
      p_revision: revision,
      p_action: 'receive',
      p_payload: receipt,
    }),

  inventoryInvoiceProducts: (search: string) =>
    call<unknown>('inventory_invoice_products', { p_search: search }),

  stockInvoices: (offset: number) => call<Page<StockInvoice>>('inventory_invoice_page', { p_offset: offset }),

  stockInvoice: (id: Id) => call<StockInvoiceDetails>('inventory_invoice_details', { p_id: id }),

  // The payload's own keys become the names of the procedure's parameters, so renaming a field
  // there changes the request.
  submitStockInvoice: (payload: StockInvoicePayload) =>
    call<unknown>('inventory_submit_invoice', { ...payload }),
});
