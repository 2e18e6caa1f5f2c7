/*
 * Pins down the pure line helpers and the scanner's answer without rendering anything. `product`
 * and `line` build the least that the helpers read, with quantities as strings, as a typed field
 * holds them. The first two tests follow lines through adding, counting and the limits; the last
 * runs the catalogue search.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import type { StockInvoiceItem } from '@/domain/stock/stock-invoice';
import { changedBy, matching, totalPieces, typedQuantity, withPiece } from './invoice-lines';
import { scanProduct } from './scan-product';

const product = (id: string, more: Partial<CatalogProduct> = {}): CatalogProduct => ({
  id,
  name: `منتج ${id}`,
  admin_price: 0,
  available: 0,
  ...more,
});
const line = (id: string, quantity: string): StockInvoiceItem => ({ id, name: id, quantity });

// An empty quantity counts as 0, so one more piece makes '1'. Taking a piece from '1' leaves 0,
// which removes the line, while the empty line beside it stays. At 2147483647 a further piece
// changes nothing.
test('pieces are counted from what stands there, and a line ends with its last one', () => {
  const twice = withPiece(withPiece([], product('a')), product('a'));
  expect(twice).toEqual([{ id: 'a', name: 'منتج a', code: '', image: null, category: null, quantity: '2' }]);
  expect(changedBy([line('a', '')], 'a', 1)).toEqual([line('a', '1')]);
  expect(changedBy([line('a', '1'), line('b', '')], 'a', -1)).toEqual([line('b', '')]);
  expect(changedBy([line('a', '2147483647')], 'a', 1)).toEqual([line('a', '2147483647')]);
  expect(totalPieces([line('a', '2'), line('b', '')])).toBe(2);
  expect(typedQuantity('۱٢ x3456789012')).toBe('123456789');
});

test('a full invoice takes pieces of its own products only, also from the scanner', () => {
  // The ids run from '0' to '199', so product '7' has a line to grow and 'new' would need a 201st.
  const full = Array.from({ length: 200 }, (_, index) => line(String(index), '1'));
  const products = [product('7', { barcode: '1007' }), product('new', { barcode: '1008' })];
  expect(withPiece(full, product('new'))).toEqual(full);
  expect(withPiece(full, product('7'))[7]?.quantity).toBe('2');
  const scan = (code: string) => scanProduct(code, { products, error: '', lines: full });
  expect(scan('1008').answer).toMatchObject({ kind: 'missing', title: 'الفاتورة ممتلئة' });
  expect(scan('1007')).toMatchObject({ product: { id: '7' }, answer: { kind: 'added' } });
});

test.each([
  [' AB-7 ', null, ['1']],
  ['٦٢٩ ١٠', null, ['2']],
  ['منتج', 'عطور', ['2']],
  ['منتج ٣', null, ['3']],
  ['x', null, []],
])('the search "%s" in the category %s finds %j', (search, category, found) => {
  // '629 10' matches 0629109 as a part, though typed with a space and other digits.
  const products = [
    product('1', { code: 'ab-77' }),
    product('2', { barcode: '0629109', category: 'عطور' }),
    product('3'),
  ];
  expect(matching(products, search, category).map(({ id }) => id)).toEqual(found);
});
