/*
 * Submits a sale and reads a summary over a number of days. The items must have the form that
 * `cartPayload` returns, and a blank note is sent as null.
 */
import type { Calls } from '@/core/backend/calls';
import type { cartPayload } from '@/domain/orders/sale-cart';
import type { SalesSummary } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import { trimmed } from './parameters';

export const saleOperations = ({ call }: Calls) => ({
  submitSale: (request: Id, items: ReturnType<typeof cartPayload>, note?: string | null) =>
    call<{ order_id: Id; order_no: number }>('captain_sale_submit', {
      p_request: request,
      p_items: items,
      p_note: trimmed(note),
    }),

  salesSummary: (days: number) => call<SalesSummary>('captain_sales_summary', { p_days: days }),
});
