import type { StockHold } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';

/** The holds by order; of two holds of one order the later wins. */
export const holdsByOrder = (holds: readonly StockHold[] = []): ReadonlyMap<Id, StockHold> =>
  new Map(holds.map((hold) => [hold.order_id, hold]));
