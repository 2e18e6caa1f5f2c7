import type { StockCategory } from '@/domain/records/stock';
import { categoryKey } from '@/domain/stock/stock-page';

/**
 * The category that the captain looks at. The server goes by ids, the copy on the device by names: the name finds
 * it again where the other one serves.
 */
export interface ChosenCategory {
  /** Null for products without a category. */
  name: string | null;
  /** Unknown while it was only chosen from the device's copy. */
  id?: string | null;
}

export type StockSource = 'probe' | 'server' | 'local';

/** Remembers a category of a page that came from `source`. */
export const chosenFrom = (source: StockSource, { id, name }: StockCategory): ChosenCategory =>
  source === 'local' ? { name } : { name, id };

/** The key by which a source knows the category; undefined when it has none of that name. */
export function keyFor(
  source: StockSource,
  chosen: ChosenCategory | null,
  /** The server's categories, as far as they are known. */
  categories: readonly StockCategory[] = [],
): string | undefined {
  if (!chosen) return undefined;
  if (source === 'local') return categoryKey({ id: chosen.name });
  if (chosen.id || !chosen.name) return categoryKey(chosen);
  return categories.find(({ name }) => name === chosen.name)?.id ?? undefined;
}
