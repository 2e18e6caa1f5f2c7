import { useState } from 'react';
import type { Id } from '@/domain/records/vocabulary';
import { STOCK_PAGE } from '@/domain/stock/stock-page';
import { rememberStock, stockMemory } from './stock-memory';
import type { StateFilter, StockView } from './use-stock';

/** What the captain has chosen to see. Categories and their groups are found again when the screen returns. */
export function useStockView(owner: Id, initialState: StateFilter) {
  const [chosen, setChosen] = useState(() => {
    const { category, grouped, collapsed } = stockMemory(owner);
    return { search: '', state: initialState, category, grouped, collapsed, limit: STOCK_PAGE };
  });
  const { search, state, category, grouped, collapsed, limit } = chosen;
  const view: StockView = { search: search.trim(), state, category, grouped };

  return {
    view,
    /** The search with its spaces. */
    typed: search,
    collapsed,
    /** Rows wanted of the copy on the device. */
    limit,
    /** Another choice begins at the first rows again. */
    choose(change: Partial<StockView>) {
      const next = { ...chosen, ...change, limit: STOCK_PAGE };
      setChosen(next);
      rememberStock(owner, { category: next.category, grouped: next.grouped });
    },
    fold(name: string) {
      const folded = collapsed.includes(name)
        ? collapsed.filter((one) => one !== name)
        : [...collapsed, name];
      setChosen({ ...chosen, collapsed: folded });
      rememberStock(owner, { collapsed: folded });
    },
    showMore: () => setChosen({ ...chosen, limit: limit + STOCK_PAGE }),
  };
}
