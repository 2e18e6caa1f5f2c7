import { twoDecimals } from '@/domain/cents';
import type { CatalogProduct } from '@/domain/records/sale';

export interface CartLine {
  product: CatalogProduct;
  qty: number;
  /** The captain's profit on each piece. */
  profit: number;
}

export interface CartTotals {
  /** What the customer pays. */
  total: number;
  /** What the captain owes the administration. */
  owed: number;
  profit: number;
  pieces: number;
}

/** The largest profit on a piece, cut down to whole cents. */
export function privateMaxProfit(product: Pick<CatalogProduct, 'admin_price' | 'profit_cap'>): number {
  // A percentage of units is a number of cents. 15 digits drop the noise of binary fractions: 2.3 × 100 is just below 230.
  const cents = Number((product.admin_price * (product.profit_cap ?? 0)).toPrecision(15));
  return Math.trunc(cents) / 100;
}

function lineProblem({ product, qty, profit }: CartLine): string | null {
  const { name, available, max_order_qty } = product;
  if (!Number.isInteger(qty) || qty < 1) return `راجع كمية ${name}`;
  if (qty > available) return `المتاح من ${name} ${available} فقط`;
  if (max_order_qty && qty > max_order_qty) return `الحد الأعلى لـ ${name} في الطلب ${max_order_qty}`;
  if (!Number.isFinite(profit) || profit < 0 || twoDecimals(profit) !== profit) return `راجع ربح ${name}`;
  return profit > privateMaxProfit(product) ? `ربحك يتجاوز سقف ${name}` : null;
}

/** Without the private profit every line is sold at the administration's price. */
const priced = (lines: readonly CartLine[], withProfit: boolean): readonly CartLine[] =>
  withProfit ? lines : lines.map((line) => ({ ...line, profit: 0 }));

/** The first problem of the cart, or null. */
export function cartProblem(lines: readonly CartLine[], withProfit: boolean): string | null {
  if (lines.length === 0) return 'أضف منتجًا واحدًا على الأقل';
  for (const line of priced(lines, withProfit)) {
    const problem = lineProblem(line);
    if (problem) return problem;
  }
  return null;
}

export function cartTotals(lines: readonly CartLine[], withProfit: boolean): CartTotals {
  const totals: CartTotals = { total: 0, owed: 0, profit: 0, pieces: 0 };
  for (const { product, qty, profit } of priced(lines, withProfit)) {
    totals.total += (product.admin_price + profit) * qty;
    totals.owed += product.admin_price * qty;
    totals.profit += profit * qty;
    totals.pieces += qty;
  }
  return totals;
}

/** The lines as the server takes them. */
export const cartPayload = (
  lines: readonly CartLine[],
  withProfit: boolean,
): { product_id: string; qty: number; profit: number }[] =>
  priced(lines, withProfit)
    .map(({ product, qty, profit }) => ({ product_id: product.id, qty, profit }))
    .sort((a, b) => Number(a.product_id > b.product_id) - Number(a.product_id < b.product_id));
