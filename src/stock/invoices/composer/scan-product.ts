/*
 * Answers a scanned code against the loaded catalogue and the present lines, and changes neither.
 * The checks run from catalogue to barcode to room for another line, and the first that fails
 * gives a `missing` answer without a product. Otherwise the product comes back for the caller to
 * add.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import type { StockInvoiceItem } from '@/domain/stock/stock-invoice';
import type { ScanAnswer } from '@/stock/scanner/scan-phase';
import { isFullFor, piecesOf } from './invoice-lines';

interface Gallery {
  products: readonly CatalogProduct[] | undefined;
  /** Why there are no products yet. */
  error: string;
  lines: readonly StockInvoiceItem[];
}

/** What a scanned code means for the invoice, and the product to add. */
export function scanProduct(
  code: string,
  { products, error, lines }: Gallery,
): { answer: ScanAnswer; product?: CatalogProduct } {
  const missing = (title: string, detail: string) => ({
    answer: { kind: 'missing', title, detail } as const,
  });
  if (!products) return missing('المعرض لم يُحمَّل بعد', error || 'انتظر لحظة ثم امسح مرة أخرى.');
  // Whole codes are compared, unlike the search, which accepts a part.
  const product = products.find(({ barcode }) => barcode === code);
  if (!product) return missing('لا منتج بهذا الباركود', 'تأكد من الرقم أو اختر المنتج من المعرض.');
  if (isFullFor(lines, product.id)) return missing('الفاتورة ممتلئة', 'الحد 200 صنف في الفاتورة الواحدة.');
  // `lines` does not hold this piece yet: a line of 2 announces 3, an absent one 1.
  const pieces = piecesOf(lines.find(({ id }) => id === product.id)) + 1;
  return {
    product,
    answer: {
      kind: 'added',
      title: `أُضيف ${product.name}`,
      detail: `المختار الآن ${pieces} · امسح المنتج التالي`,
    },
  };
}
