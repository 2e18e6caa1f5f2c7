import type { CatalogProduct } from '@/domain/records/sale';
import { normalizeBarcode } from '@/domain/stock/barcode';
import { digits, type StockInvoiceItem } from '@/domain/stock/stock-invoice';

export const MOST_LINES = 200;
export const MOST_TILES = 60;

const MOST_PIECES = 2_147_483_647;
const LONGEST_TYPED = 9;

/** A quantity that is still being typed may be empty. */
export const piecesOf = (line: StockInvoiceItem | undefined): number => Number(line?.quantity) || 0;

export const totalPieces = (lines: readonly StockInvoiceItem[]): number =>
  lines.reduce((sum, line) => sum + piecesOf(line), 0);

export const typedQuantity = (text: string): string =>
  digits(text).replace(/\D/g, '').slice(0, LONGEST_TYPED);

export const withQuantity = (
  lines: readonly StockInvoiceItem[],
  id: string,
  quantity: string,
): StockInvoiceItem[] => lines.map((line) => (line.id === id ? { ...line, quantity } : line));

/** Changes a line by so many pieces; one that falls below a piece goes. */
export function changedBy(
  lines: readonly StockInvoiceItem[],
  id: string,
  pieces: number,
): StockInvoiceItem[] {
  const quantity = Math.min(MOST_PIECES, piecesOf(lines.find((line) => line.id === id)) + pieces);
  return quantity < 1 ? lines.filter((line) => line.id !== id) : withQuantity(lines, id, String(quantity));
}

/** What the lines hold beyond goods that are recorded already. */
export const linesBeyond = (
  lines: readonly StockInvoiceItem[],
  recorded: readonly { product_id: string; qty: number }[],
): StockInvoiceItem[] =>
  lines.flatMap((line) => {
    const held = recorded.find(({ product_id }) => product_id === line.id);
    if (!held) return line;
    const left = piecesOf(line) - held.qty;
    return left > 0 ? { ...line, quantity: String(left) } : [];
  });

export const isFullFor = (lines: readonly StockInvoiceItem[], id: string): boolean =>
  lines.length >= MOST_LINES && !lines.some((line) => line.id === id);

/** One more piece of a product; a full invoice stays as it is. */
export function withPiece(lines: readonly StockInvoiceItem[], product: CatalogProduct): StockInvoiceItem[] {
  const { id, name, code, image, category } = product;
  if (lines.some((line) => line.id === id)) return changedBy(lines, id, 1);
  if (isFullFor(lines, id)) return [...lines];
  const added = {
    id,
    name,
    code: code ?? '',
    image: image ?? null,
    category: category ?? null,
    quantity: '1',
  };
  return [...lines, added];
}

/** Every product that fits, in the order of the catalogue. Codes are also found when typed with spaces. */
export function matching(
  products: readonly CatalogProduct[],
  search: string,
  category: string | null,
): CatalogProduct[] {
  const text = digits(search.trim()).toLowerCase();
  const barcode = normalizeBarcode(text);
  const holds = (value: string | null | undefined, part: string) =>
    (value ?? '').toLowerCase().includes(part);
  return products.filter(
    (product) =>
      (category === null || product.category === category) &&
      (text === '' ||
        holds(product.name, text) ||
        holds(product.code, text) ||
        (barcode !== '' && holds(product.barcode, barcode))),
  );
}

/** In the order of their first products. */
export const categoriesOf = (products: readonly CatalogProduct[]): string[] => [
  ...new Set(products.flatMap(({ category }) => category || [])),
];
