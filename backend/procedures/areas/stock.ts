import type { HoldLine, StockHold, StockLevel } from '@/domain/records/stock';
import { ownOrder } from '../../rules/orders/orders';
import { holdsIn, reservedIn } from '../../rules/stock';
import { requestSupply, supplyReport } from '../../rules/supply';
import type { OrderRow } from '../../world/rows';
import { id, listOf, note, record, whole } from '../parameters';
import { type Call, onceEach, type Procedures, procedure } from '../procedure';

function stockLevels({ world, captain, origin }: Call): { rows: StockLevel[] } {
  const { warehouse_id } = captain;
  if (!warehouse_id) return { rows: [] };
  const reserved = reservedIn(world, warehouse_id);
  const counts = world.stock.where((count) => count.warehouse_id === warehouse_id);
  return {
    rows: counts.map(({ product_id }) => {
      const product = world.products.get(product_id);
      return {
        product_id,
        reserved: reserved.get(product_id) ?? 0,
        image: product?.image ? origin + product.image : null,
        category: (product?.category_id && world.categories.get(product.category_id)?.name) || null,
        barcode: product?.barcode ?? null,
      };
    }),
  };
}

const lastEta = (lines: readonly HoldLine[]) =>
  lines
    .map((line) => line.eta ?? '')
    .sort()
    .at(-1) || null;

const hold = (order: Readonly<OrderRow>, lines: HoldLine[]): StockHold => ({
  order_id: order.id,
  order_no: order.order_no,
  customer_name: order.customer_name,
  eta: lastEta(lines),
  lines,
});

export const stock: Procedures = {
  captain_stock: procedure({}, stockLevels),

  captain_stock_holds: procedure({}, ({ world, captain }): StockHold[] => {
    if (!captain.warehouse_id) return [];
    const holds = holdsIn(world, captain.warehouse_id);
    return [...holds].flatMap(([orderId, lines]) => {
      const order = world.orders.get(orderId);
      return order?.captain_id === captain.id ? [hold(order, lines)] : [];
    });
  }),

  captain_confirm_stock: procedure({ p_order: id }, ({ world, captain }, { p_order }) => {
    const order = ownOrder(world, captain, p_order);
    const lines = (captain.warehouse_id && holdsIn(world, captain.warehouse_id).get(order.id)) || [];
    return { cleared: lines.length === 0, order_no: order.order_no, lines };
  }),

  captain_supply_report: procedure({}, ({ world, captain }) => supplyReport(world, captain)),

  captain_supply_request: onceEach(
    'p_request',
    { p_request: id, p_items: listOf(record({ product_id: id, qty: whole(1) }), 1), p_note: note },
    ({ world, captain }, { p_request, p_items, p_note }) =>
      requestSupply(world, captain, { id: p_request, items: p_items, note: p_note }),
  ),
};
