/*
 * Builds the stock page of a warehouse from the world's tables. stockLines joins each count with
 * its product, its category and the reserved pieces; stockPage hands such lines to localStockPage
 * for filtering and paging, then adds the ids that the lines lack. A barcode filter is also looked
 * up in the whole catalogue, beyond the lines given.
 */
import type { StockCategory, StockFilters, StockLevel, StockLine, StockPage } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { normalizeBarcode } from '@/domain/stock/barcode';
import { localStockPage } from '@/domain/stock/stock-page';
import type { World } from '../world/world';
import { lowStock, reservedIn } from './stock';

/** Every product that a warehouse keeps, also those that ran out. `origin` stands before their pictures. */
export function stockLines(world: World, warehouse: Id, origin: string): (StockLine & StockLevel)[] {
  const reserved = reservedIn(world, warehouse);
  return world.stock
    .where((count) => count.warehouse_id === warehouse)
    .map(({ product_id, qty }) => {
      // A count whose product is gone still gives a line, with an empty name and no picture.
      const product = world.products.get(product_id);
      return {
        product_id,
        qty,
        products: { name: product?.name ?? '' },
        reserved: reserved.get(product_id) ?? 0,
        image: product?.image ? origin + product.image : null,
        category: (product?.category_id && world.categories.get(product.category_id)?.name) || null,
        barcode: product?.barcode ?? null,
      };
    });
}

function catalogMatch(world: World, barcode: string | undefined): Pick<StockPage, 'match'> {
  const code = normalizeBarcode(barcode);
  // Without a code there is no `match` at all; null says that a code was given but no product has
  // it.
  if (!code) return {};
  const product = world.products.find((one) => one.barcode === code);
  return { match: product ? { id: product.id, name: product.name } : null };
}

/** The page that the application builds of its own copy, but categories go by their ids. */
export function stockPage(
  world: World,
  lines: StockLine[],
  filters: StockFilters,
  offset: number,
): StockPage {
  // Lines know categories by name only, so the id is found back by name, and the first category of
  // that name wins.
  const idOf = (category: string | null) => world.categories.find((one) => one.name === category)?.id ?? null;
  const withId = <Entry extends StockCategory>(entry: Entry): Entry => ({ ...entry, id: idOf(entry.name) });

  // The filter arrives as an id, but the lines hold names. A value that is no known id passes
  // through as it is.
  const category = world.categories.get(filters.category ?? '')?.name ?? filters.category;
  const page = localStockPage(lines, lowStock(world), { ...filters, category }, offset);
  return {
    ...page,
    categories: page.categories.map(withId),
    groups: page.groups?.map(withId) ?? null,
    ...catalogMatch(world, filters.barcode),
    rows: page.rows.map((row) => ({ ...row, category_id: idOf(row.category) })),
  };
}
