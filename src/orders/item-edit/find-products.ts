import { ascii } from '@/domain/digits';
import type { CatalogProduct } from '@/domain/records/sale';

const MOST = 40;

const folded = (text: string): string => ascii(text).toLowerCase();

/** The first products whose name or code holds what is searched for. */
export function findProducts(products: readonly CatalogProduct[], search: string): CatalogProduct[] {
  const query = folded(search.trim());
  return products
    .filter(({ name, code }) => folded(name).includes(query) || folded(code ?? '').includes(query))
    .slice(0, MOST);
}
