import { useState } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { STOCK_PAGE } from '@/domain/stock/stock-page';
import { rememberStock, stockMemory } from './stock-memory';
import type { StockView } from './use-stock';

/** What the captain has chosen to see. Categories and their groups are found again when the screen returns. */
export function useStockView(owner: Id, initialState: StockView['state']) {
  const [view, setView] = useState(() => {
    const { category, grouped, collapsed } = stockMemory(owner);
    const fresh: StockView = { search: '', state: initialState, category, grouped };
    return { ...fresh, collapsed, limit: STOCK_PAGE };
  });

  return {
    ...view,
    /** Another choice begins at the first rows again. */
    choose(change: Partial<StockView>) {
      const next = { ...view, ...change, limit: STOCK_PAGE };
      setView(next);
      rememberStock(owner, { category: next.category, grouped: next.grouped });
    },
    fold(name: string) {
      const collapsed = view.collapsed.includes(name)
        ? view.collapsed.filter((one) => one !== name)
        : [...view.collapsed, name];
      setView({ ...view, collapsed });
      rememberStock(owner, { collapsed });
    },
    showMore: () => setView({ ...view, limit: view.limit + STOCK_PAGE }),
  };
}
