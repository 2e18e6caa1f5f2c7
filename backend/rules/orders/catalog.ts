/*
 * Builds the product list a captain picks from, joining each product with its category name and
 * the stock of the captain's warehouse. For an order from the marketer app, each product also
 * carries that marketer's price and saved profit.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import type { CaptainRow, OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { availableIn } from '../stock';

/** Every product, also those the captain's warehouse lacks. For a marketer's order with her prices. */
export function catalog(
  world: World,
  captain: Readonly<CaptainRow>,
  order: Readonly<OrderRow> | null,
  origin: string,
): CatalogProduct[] {
  // Without a warehouse the map is empty, so every product is still listed, with 0 available.
  const available = captain.warehouse_id
    ? availableIn(world, captain.warehouse_id)
    : new Map<string, number>();
  // Null means that this is no marketer's order, and the marketer field is then left out
  // altogether.
  const marketer = order?.order_source === 'marketer_app' ? (order.marketer ?? '') : null;
  return world.products.all().map((product) => ({
    id: product.id,
    name: product.name,
    code: product.code,
    image: product.image && origin + product.image,
    category: (product.category_id && world.categories.get(product.category_id)?.name) || null,
    barcode: product.barcode,
    admin_price: product.admin_price,
    available: available.get(product.id) ?? 0,
    profit_cap: product.profit_cap,
    max_order_qty: product.max_order_qty,
    ...(marketer !== null && { marketer: marketerPrice(world, marketer, product) }),
  }));
}

function marketerPrice(world: World, marketer: string, product: { id: string; admin_price: number }) {
  // The key is the marketer and the product id with a space between. Without a row the admin price
  // applies.
  const own = world.marketerPrices.get(`${marketer} ${product.id}`);
  return { price: own?.price ?? product.admin_price, saved_profit: own?.saved_profit ?? null };
}
