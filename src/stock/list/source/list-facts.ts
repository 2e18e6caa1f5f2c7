import type { StockPage } from '@/domain/records/stock';
import { categoryKey } from '@/domain/stock/stock-page';
import { keyFor } from './chosen-category';
import type { StateFilter, StockList, StockView } from './use-stock';

/** Why no product shows: there is none, none matches, or none is in the state asked for. */
export type EmptyReason = 'none' | 'match' | Exclude<StateFilter, 'all'>;

const nothing: Pick<StockPage, 'counts' | 'categories' | 'total'> = {
  counts: { all: 0, low: 0, out: 0, reserved: 0 },
  categories: [],
  total: 0,
};

/** What the list says about itself. */
export function listFacts({ source, page }: StockList, { search, state, category, grouped }: StockView) {
  const { counts, categories, total } = page ?? nothing;
  const key = keyFor(source, category, categories);
  /** A category that the page no longer lists counts as none. */
  const chosen = !page || categories.some((one) => categoryKey(one) === key) ? key : undefined;
  const isEmpty = categories.every((one) => one.total === 0);
  const reason: EmptyReason = isEmpty ? 'none' : search || chosen || state === 'all' ? 'match' : state;
  return {
    counts,
    categories,
    total,
    /** The key of the category that the list holds to. */
    chosen,
    isGrouped: grouped && chosen === undefined,
    isFiltered: state !== 'all' || chosen !== undefined || search !== '',
    isEmpty,
    reason,
  };
}

export type ListFacts = ReturnType<typeof listFacts>;
