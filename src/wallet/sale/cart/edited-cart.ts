import { amount } from '@/domain/money';
import type { CartLine } from '@/domain/orders/sale-cart';
import type { Id } from '@/domain/records/vocabulary';

/** The cart with another quantity of a product: never more than there is, and without the line at none. */
export const withQuantity = (lines: readonly CartLine[], product: Id, qty: number): CartLine[] =>
  lines
    .map((line) =>
      line.product.id === product ? { ...line, qty: Math.min(qty, line.product.available) } : line,
    )
    .filter((line) => line.qty > 0);

/** A profit that can't be read is no number: the cart then says which one to look at. */
export const typedProfit = (text: string): number => (text.trim() === '' ? 0 : (amount(text) ?? Number.NaN));

export const withProfitOf = (lines: readonly CartLine[], product: Id, profit: number): CartLine[] =>
  lines.map((line) => (line.product.id === product ? { ...line, profit } : line));

export const isUnreadable = ({ profit }: CartLine) => Number.isNaN(profit);

/** For a cart whose sheet has closed: what was typed there is gone, and with it what could not be read. */
export const withReadableProfits = (lines: readonly CartLine[]): CartLine[] =>
  lines.map((line) => (isUnreadable(line) ? { ...line, profit: 0 } : line));
