/*
 * Records what captains sell from their own stock and sums up what came of it. sellPrivately
 * checks the cart against the captain's catalog and then places an order marked as captain_sale.
 * salesSummary finds orders by that mark and turns the delivered ones back into carts, so that
 * cartTotals supplies the figures for them.
 */
import { damascusDay } from '@/domain/damascus';
import { cartProblem, cartTotals } from '@/domain/orders/sale-cart';
import type { SalesSummary } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import { refuse } from '../world/refusal';
import type { CaptainRow, OrderRow } from '../world/rows';
import type { World } from '../world/world';
import { sum } from './ledger';
import { catalog } from './orders/catalog';
import { placeOrder } from './orders/placing';

const DAY = 86_400_000;

interface SoldItem {
  product_id: Id;
  qty: number;
  profit: number;
}

/** The captain sells from their own stock, in their own name. */
export function sellPrivately(
  world: World,
  captain: Readonly<CaptainRow>,
  items: readonly SoldItem[],
  note: string | null,
) {
  // Looking products up in this captain's catalog means that whatever the catalog leaves out is
  // refused, even if the product exists.
  const products = new Map(catalog(world, captain, null, '').map((product) => [product.id, product]));
  const lines = items.map(({ product_id, qty, profit }) => {
    const product = products.get(product_id);
    if (!product) throw refuse('المنتج لم يعد متاحًا للبيع.');
    return { product, qty, profit };
  });
  const problem = cartProblem(lines, true);
  if (problem) throw refuse(problem);

  // The cart check works on catalog products, but the order takes the world's own product rows, so
  // the lines are put together a second time.
  const ordered = items.flatMap(({ product_id, qty, profit }) => {
    const product = world.products.get(product_id);
    return product ? [{ product, qty, profit }] : [];
  });
  const { id, order_no } = placeOrder(
    world,
    {
      captain_id: captain.id,
      customer_name: captain.name,
      customer_phone: captain.phone ?? '',
      order_source: 'captain_sale',
      note,
    },
    ordered,
  );
  return { order_id: id, order_no };
}

/**
 * Rebuilds the cart of a stored order. Profit per piece is the price paid less the list price: 120
 * against 100 gives 20. The quantity sold also stands as the quantity available, so today's stock
 * plays no part.
 */
const soldIn = ({ order_items }: Readonly<OrderRow>) =>
  cartTotals(
    order_items.map(({ product_id, qty, unit_price, list_price }) => ({
      product: { id: product_id, name: '', admin_price: Number(list_price), available: qty },
      qty,
      profit: sum([unit_price, -Number(list_price)]),
    })),
    true,
  );

/** What the delivered private sales of the last days came to. */
export function salesSummary(world: World, captain: Readonly<CaptainRow>, days: number): SalesSummary {
  const own = world.orders.where(
    (order) => order.captain_id === captain.id && order.order_source === 'captain_sale',
  );
  // The window is counted back from this moment in spans of 24 hours, not from midnight, so 7 days
  // can touch 8 calendar days.
  const since = world.clock.now() - days * DAY;
  const delivered = own.filter(
    ({ status, delivered_at }) => status === 'delivered' && delivered_at && Date.parse(delivered_at) >= since,
  );
  const totals = delivered.map(soldIn);
  const total = (figure: 'total' | 'owed' | 'profit' | 'pieces') => sum(totals.map((one) => one[figure]));

  const byDay = new Map<string, number>();
  const products = new Map<Id, SalesSummary['products'][number]>();
  for (const order of delivered) {
    // Grouped by the day of delivery in Damascus; two deliveries on one day add up in one entry.
    const day = damascusDay(order.delivered_at ?? order.created_at);
    byDay.set(day, sum([byDay.get(day) ?? 0, soldIn(order).profit]));
    for (const item of order.order_items) {
      const known = products.get(item.product_id);
      // Running soldIn on the order with a single item gives the profit of that item alone. A
      // product sold as 2 in one order and 3 in another ends with a quantity of 5.
      products.set(item.product_id, {
        product_id: item.product_id,
        name: item.products?.name ?? '',
        qty: Number(known?.qty ?? 0) + item.qty,
        profit: sum([known?.profit ?? 0, soldIn({ ...order, order_items: [item] }).profit]),
      });
    }
  }
  // The open count looks at all private sales, however old, while the other figures cover
  // delivered ones in the window. A day without deliveries has no entry, and the products with the
  // highest profit come first.
  return {
    profit: total('profit'),
    orders: delivered.length,
    pieces: total('pieces'),
    revenue: total('total'),
    owed: total('owed'),
    open: own.filter(({ status }) => !['delivered', 'cancelled', 'returned'].includes(status)).length,
    by_day: [...byDay].sort().map(([day, profit]) => ({ day, profit })),
    products: [...products.values()].sort((one, other) => Number(other.profit) - Number(one.profit)),
  };
}
