import type { DraftChange } from '@/domain/draft-changes';
import type { Order } from '@/domain/records/order';
import type { CatalogProduct } from '@/domain/records/sale';
import { productName } from './order-items';

/** One product line of an order under edit. */
export interface EditLine {
  product_id: string;
  name: string;
  qty: number;
  /** Null while the marketer has not priced a product added to her order. */
  unit_price: number | null;
  /** The order had this line before the edit. */
  existing: boolean;
}

export interface EditSummary {
  changes: string[];
  /** Added lines without a price. */
  pending: number;
  itemsTotal: number;
  total: number;
}

type OrderLines = Pick<Order, 'order_items'>;

const MAX_QUANTITY = 10_000;
const KEY = 'line:';

const byProduct = (lines: readonly EditLine[]): Map<string, EditLine> =>
  new Map(lines.map((line) => [line.product_id, line]));

/** The order's items, one line a product. */
export function editLines(order: OrderLines): EditLine[] {
  const lines = new Map<string, EditLine>();
  for (const item of order.order_items) {
    const product_id = item.product_id || item.id;
    const line = lines.get(product_id);
    if (line) line.qty += Number(item.qty);
    else {
      lines.set(product_id, {
        product_id,
        name: productName(item),
        qty: Number(item.qty),
        unit_price: Number(item.unit_price),
        existing: true,
      });
    }
  }
  return [...lines.values()];
}

export function editSummary(
  order: OrderLines & Pick<Order, 'delivery_fee'>,
  lines: readonly EditLine[],
): EditSummary {
  const saved = byProduct(editLines(order));
  const kept = byProduct(lines);
  const changes: string[] = [];
  let pending = 0;
  for (const { product_id, name, qty, unit_price } of lines) {
    const before = saved.get(product_id);
    if (!before) {
      changes.push(`+ ${name} ×${qty}`);
      if (unit_price == null) pending += 1;
    } else if (before.qty !== qty) changes.push(`${name} ${before.qty}←${qty}`);
  }
  for (const { product_id, name, qty } of saved.values()) {
    if (!kept.has(product_id)) changes.push(`− ${name} ×${qty}`);
  }
  const itemsTotal = lines.reduce((sum, line) => sum + (line.unit_price ?? 0) * line.qty, 0);
  return { changes, pending, itemsTotal, total: itemsTotal + Number(order.delivery_fee ?? 0) };
}

/** The rows that the captain reviews before sending the edit. */
export function editChangeList(order: OrderLines, lines: readonly EditLine[]): DraftChange[] {
  const savedLines = editLines(order);
  const saved = byProduct(savedLines);
  const edited = byProduct(lines);
  const changed = savedLines.flatMap(({ product_id, name, qty }) => {
    const after = edited.get(product_id);
    if (after?.qty === qty) return [];
    const row = { key: KEY + product_id, label: name, before: `× ${qty}` };
    return [{ ...row, after: after ? `× ${after.qty}` : 'أُزيل' }];
  });
  const added = lines
    .filter(({ product_id }) => !saved.has(product_id))
    .map(({ product_id, name, qty }) => ({
      key: KEY + product_id,
      label: name,
      before: 'غير موجود',
      after: `جديد × ${qty}`,
    }));
  return [...changed, ...added];
}

/** The edited lines with one row of the review undone. */
export function undoEditLine(order: OrderLines, lines: readonly EditLine[], key: string): EditLine[] {
  const productId = key.startsWith(KEY) ? key.slice(KEY.length) : key;
  const saved = byProduct(editLines(order)).get(productId);
  if (!saved) return lines.filter((line) => line.product_id !== productId);
  if (!lines.some((line) => line.product_id === productId)) return [...lines, saved];
  return lines.map((line) => (line.product_id === productId ? { ...line, qty: saved.qty } : line));
}

/** What forbids sending the edit, or null. */
export function editProblem(lines: readonly Pick<EditLine, 'qty'>[]): string | null {
  if (lines.length === 0) return 'لإزالة كل المنتجات استخدم إلغاء الطلب';
  const valid = lines.every(({ qty }) => Number.isInteger(qty) && qty >= 1 && qty <= MAX_QUANTITY);
  return valid ? null : 'الكمية يجب أن تكون عددًا صحيحًا';
}

/** The price of a product added to the order; null while the marketer has to set hers. */
export function addedUnitPrice(
  order: Pick<Order, 'order_source'>,
  product: Pick<CatalogProduct, 'admin_price' | 'marketer'>,
): number | null {
  if (order.order_source !== 'marketer_app') return Number(product.admin_price);
  const { price, saved_profit } = product.marketer ?? {};
  return saved_profit == null ? null : Number(price) + Number(saved_profit);
}
