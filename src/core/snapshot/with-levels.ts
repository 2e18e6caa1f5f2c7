/*
 * Joins stock lines with server rows by product id, giving copies and leaving the input untouched;
 * without a `rows` array the given lines come back.
 */
import type { StockLevel, StockLine } from '@/domain/records/stock';

function withLevel(line: StockLine, level: StockLevel | undefined): StockLine {
  if (!level) return { ...line, reserved: 0 };
  // A reserved count that is negative or no number becomes 0.
  return {
    ...line,
    reserved: Math.max(0, Number(level.reserved) || 0),
    image: level.image,
    category: level.category ?? null,
    barcode: level.barcode ?? null,
  };
}

/** The stock lines with what the server knows about their products, where it offers that. */
export function withLevels(
  lines: StockLine[],
  levels: { rows?: StockLevel[] } | null | undefined,
): StockLine[] {
  if (!Array.isArray(levels?.rows)) return lines;
  // Of two rows for one product the later wins.
  const byProduct = new Map(levels.rows.map((level) => [level.product_id, level]));
  return lines.map((line) => withLevel(line, line.product_id ? byProduct.get(line.product_id) : undefined));
}
