/*
 * Joins the barcode camera to the search for a product by its code. A code that leads to a row of
 * the stock hands that row to the caller and answers `close`; otherwise the answer is a message
 * that tells a product known to the catalogue from an unknown code.
 */
import { useNewestOnly } from '@/core/answers/use-newest-only';
import type { StockLine, StockRow } from '@/domain/records/stock';
import { BarcodeScanner } from '@/stock/scanner/barcode-scanner';
import type { ScanAnswer } from '@/stock/scanner/scan-phase';
import { findByCode } from './find-by-code';

interface Props {
  /** Whether the server serves the stock. */
  isLocal: boolean;
  stock: StockLine[];
  low: number;
  onFound: (row: StockRow) => void;
  onClose: () => void;
}

/** Opens the product whose barcode is held before the camera. */
export function StockScanner({ isLocal, stock, low, onFound, onClose }: Props) {
  const begin = useNewestOnly();

  async function find(code: string): Promise<ScanAnswer> {
    // Taken before the wait, so that it can tell afterwards whether a later code has begun.
    const isWanted = begin();
    const { rows, match } = await findByCode(code, { isLocal, stock, low });
    const [row] = rows;
    if (row) {
      // An overtaken search still answers `close`, but must not open its product over that of the
      // newer one.
      if (isWanted()) onFound(row);
      return { kind: 'close' };
    }
    return match
      ? {
          kind: 'missing',
          title: `«${match.name}» ليس في مستودعك`,
          detail: 'المنتج في الكتالوج، لكن لا كمية منه عندك.',
        }
      : {
          kind: 'missing',
          title: 'لا منتج بهذا الباركود',
          detail: 'تأكد من الرقم، أو اطلب من الإدارة تسجيل الباركود على المنتج.',
        };
  }

  return (
    <BarcodeScanner
      title="البحث بالباركود"
      hint="امسح باركود المنتج لتفتح بطاقته وحركته."
      onCode={find}
      onClose={onClose}
    />
  );
}
