import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { StockLine, StockPage } from '@/domain/records/stock';
import { localStockPage } from '@/domain/stock/stock-page';

/** Looks a code up on the server; where it cannot serve, in the copy on the device. */
export async function findByCode(
  barcode: string,
  { isLocal, stock, low }: { isLocal: boolean; stock: StockLine[]; low: number },
): Promise<Pick<StockPage, 'rows' | 'match'>> {
  if (!isLocal) {
    try {
      const page = await api.stockPage({ barcode });
      if (page) return page;
    } catch (failure) {
      if (!(failure instanceof NetworkError)) throw failure;
    }
  }
  // The copy holds the warehouse alone: it names nothing that is not in there.
  return { rows: localStockPage(stock, low, { barcode }, 0, 1).rows };
}
