import type { StockGroup, StockRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { categoryKey } from '@/domain/stock/stock-page';

export const noCategory = 'بدون تصنيف';

export interface GroupRow {
  kind: 'group';
  /** Its first product tells it from another run of the same category. */
  first: Id;
  /** What its folding is remembered by: the copy on the device knows categories by name alone. */
  name: string;
  title: string;
  total: number;
  /** Products that are low or out. */
  attention: number;
  isOpen: boolean;
}

export interface ProductRow {
  kind: 'product';
  row: StockRow;
  /** Among the products drawn, from 0. */
  place: number;
}

export type ListRow = GroupRow | ProductRow;

export const rowKey = (row: ListRow): string =>
  row.kind === 'group' ? `group ${row.first}` : row.row.product_id;

/** Puts a heading before every run of products of one category, and leaves out what is folded. */
export function listRows(
  rows: readonly StockRow[],
  groups: readonly StockGroup[] | null,
  collapsed: readonly string[],
): ListRow[] {
  const result: ListRow[] = [];
  let last: string | undefined;
  let isOpen = true;
  let place = 0;
  for (const row of rows) {
    const key = categoryKey({ id: row.category_id });
    if (groups && key !== last) {
      const group = groups.find((one) => categoryKey(one) === key);
      const name = row.category ?? '';
      last = key;
      isOpen = !collapsed.includes(name);
      result.push({
        kind: 'group',
        first: row.product_id,
        name,
        title: row.category ?? noCategory,
        total: group?.total ?? 0,
        attention: group?.attention ?? 0,
        isOpen,
      });
    }
    if (!isOpen) continue;
    result.push({ kind: 'product', row, place });
    place += 1;
  }
  return result;
}
