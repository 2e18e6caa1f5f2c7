/*
 * Checks that a quantity of 0 drops a line and that adding the product again starts a new one at
 * the catalogue price of 900, not the former 700. A line still present only gains a piece.
 */
import type { EditLine } from '@/domain/orders/order-edits';
import type { CatalogProduct } from '@/domain/records/sale';
import { withPiece, withQuantity } from './edited-lines';

const soap: CatalogProduct = { id: 'soap', name: 'صابون', admin_price: 900, available: 0 };
const line: EditLine = { product_id: 'soap', name: 'صابون', qty: 1, unit_price: 700, existing: true };

test('a product taken out and found again comes back as an added piece', () => {
  const removed = withQuantity([line], 'soap', 0);
  expect(removed).toEqual([]);
  expect(withPiece({}, removed, soap)).toEqual([{ ...line, unit_price: 900, existing: false }]);
  expect(withPiece({}, [line], soap)).toEqual([{ ...line, qty: 2 }]);
});
