import { arabicOrder } from '@/domain/collation';
import { ascii } from '@/domain/digits';
import type { CatalogProduct } from '@/domain/records/sale';

/** In the order in which the catalogue names them. */
export const categoriesOf = (products: readonly CatalogProduct[]): string[] => [
  ...new Set(products.flatMap(({ category }) => category || [])),
];

/** What the captain looks for; what can be sold comes first. */
export function visibleProducts(
  products: readonly CatalogProduct[],
  search: string,
  category: string | null,
): CatalogProduct[] {
  const query = ascii(search.trim()).toLowerCase();
  return products
    .filter(
      (product) =>
        (category === null || product.category === category) &&
        (product.name.toLowerCase().includes(query) || (product.code ?? '').includes(query)),
    )
    .sort(
      (one, other) =>
        Number(other.available > 0) - Number(one.available > 0) || arabicOrder(one.name, other.name),
    );
}
