import { addedUnitPrice, type EditLine } from '@/domain/orders/order-edits';
import type { Order } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';

/** Less than one piece takes the line out. */
export const withQuantity = (lines: readonly EditLine[], product: Id, qty: number): EditLine[] =>
  qty > 0
    ? lines.map((line) => (line.product_id === product ? { ...line, qty } : line))
    : lines.filter((line) => line.product_id !== product);

/** One piece more of a product, which need not be in the order yet. */
export function withPiece(
  order: Pick<Order, 'order_source'>,
  lines: readonly EditLine[],
  product: CatalogProduct,
): EditLine[] {
  const line = lines.find(({ product_id }) => product_id === product.id);
  if (line) return withQuantity(lines, product.id, line.qty + 1);
  const { id: product_id, name } = product;
  const unit_price = addedUnitPrice(order, product);
  return [...lines, { product_id, name, qty: 1, unit_price, existing: false }];
}
