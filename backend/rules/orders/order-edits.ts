/*
 * Replaces the items of an order with the lines a captain sends. The lines are checked for
 * duplicates, differences and stock, then priced from the catalogue. If every line has a price,
 * the order is revised at once; otherwise the whole edit is stored as a pending request and the
 * order stays as it is.
 */
import { randomUUID } from 'node:crypto';
import { addedUnitPrice } from '@/domain/orders/order-edits';
import { canEditItems } from '@/domain/orders/order-rights';
import type { OrderItem } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import { refuse } from '../../world/refusal';
import type { CaptainRow, OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { availableIn, quantities } from '../stock';
import { catalog } from './catalog';
import { isAtCarrier } from './parcels';
import { revise, withItems } from './revisions';

type Order = Readonly<OrderRow>;

interface Line {
  product_id: Id;
  qty: number;
}

/**
 * Three results are possible: a request id when the edit waits for a price, changed when it was
 * applied, and neither when the lines matched the order already.
 */
interface EditResult {
  request: Id | null;
  changed: boolean;
}

/** Lines that stay keep their price; added ones take the catalogue's, or none while the marketer sets it. */
function editedItem(order: Order, line: Line, product: CatalogProduct): OrderItem | null {
  const existing = order.order_items.find((item) => item.product_id === line.product_id);
  // Keeps the item's id and prices too, so a later change in the catalogue doesn't reprice what
  // was already ordered.
  if (existing) return { ...existing, qty: line.qty };
  const price = addedUnitPrice(order, product);
  if (price === null) return null;
  return {
    id: randomUUID(),
    product_id: product.id,
    qty: line.qty,
    unit_price: price,
    list_price: product.admin_price,
    products: { name: product.name },
  };
}

/** A started order already holds its pieces: only what is added must be there. */
function assertAdditionsCovered(world: World, order: Order, lines: readonly Line[]) {
  // Without a warehouse nothing is held yet, and the stock is checked when delivery starts.
  if (!order.fulfillment_warehouse_id) return;
  const available = availableIn(world, order.fulfillment_warehouse_id);
  // Going from 2 pieces to 5 needs 3 available. Going from 5 to 2 gives -3, which passes even with
  // nothing in stock.
  const before = quantities(order.order_items);
  for (const [product, qty] of quantities(lines))
    if (qty - (before.get(product) ?? 0) > (available.get(product) ?? 0))
      throw refuse(`المخزون لا يكفي: ${world.products.get(product)?.name ?? ''}`);
}

export function editItems(
  world: World,
  captain: Readonly<CaptainRow>,
  order: Order,
  lines: readonly Line[],
  note: string | null,
): EditResult {
  if (!canEditItems(order) || isAtCarrier(order)) throw refuse('لا يمكن تعديل منتجات هذا الطلب الآن.');
  const before = quantities(order.order_items);
  const after = quantities(lines);
  // Repeated products fall together under one key, so the map is then smaller than the list.
  if (after.size !== lines.length) throw refuse('كل منتج يُذكر مرة واحدة.');
  // The order of the lines doesn't matter. Swapping one product for another keeps the size, but
  // the new one has no quantity in before and so counts as a change.
  if (before.size === after.size && [...after].every(([product, qty]) => before.get(product) === qty))
    return { request: null, changed: false };
  assertAdditionsCovered(world, order, lines);

  // The order is passed along so that a marketer's prices are included. The origin only serves
  // image addresses, which aren't used here.
  const products = new Map(catalog(world, captain, order, '').map((product) => [product.id, product]));
  const edited = lines.map((line) => {
    const product = products.get(line.product_id);
    if (!product) throw refuse('أحد المنتجات لم يعد في القائمة.');
    return { name: product.name, line, item: editedItem(order, line, product) };
  });

  // A newer edit replaces the one still waiting, also when the newer one can be applied at once.
  for (const edit of world.pendingEdits.where((one) => one.order_id === order.id))
    world.pendingEdits.remove(edit.id);
  const items = edited.flatMap(({ item }) => item ?? []);
  // A single line without a price holds back the whole edit, so the order never takes on half of
  // it.
  if (items.length < edited.length) {
    const names = edited.map(({ name, line }) => ({ ...line, name }));
    return {
      request: world.pendingEdits.insert({ id: randomUUID(), order_id: order.id, items: names }).id,
      changed: false,
    };
  }
  const author = { kind: 'captain', name: captain.name, reason: note ?? 'تعديل المنتجات' };
  revise(world, order, withItems(order, items), author);
  return { request: null, changed: true };
}
