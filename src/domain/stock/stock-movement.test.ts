/*
 * Checks the title, icon, reference, sign and tone given to stock movements.
 */
import type { StockMovement } from '@/domain/records/stock';
import { movementIcon, movementReference, movementTitle, movementTone, signedQty } from './stock-movement';

const movement = (change: Partial<StockMovement>): StockMovement => ({
  id: 'm1',
  kind: 'sale',
  qty: -2,
  created_at: '2024-05-01T10:00:00Z',
  ...change,
});

// The first row has an order and an invoice number, and the order wins. Likewise peer number 9
// wins over transfer number 7, and an empty peer name adds nothing. The kind constructor is also
// the name of an inherited object property, and still has to get the default words.
test.each<[Partial<StockMovement>, string, string, string | null]>([
  [{ kind: 'sale', order_no: 12, invoice_no: 3 }, 'تسليم طلب', 'cart', 'طلب #12'],
  [{ kind: 'sale', qty: 2 }, 'إلغاء تسليم', 'cart', null],
  [{ kind: 'invoice', qty: 5, invoice_no: 3 }, 'فاتورة منتجات', 'receipt', 'فاتورة #3'],
  [{ kind: 'transfer_in', transfer_no: 7 }, 'مناقلة واردة', 'truck', 'مناقلة #7'],
  [
    { kind: 'transfer_in', transfer_no: 7, peer_no: 9, peer_name: '' },
    'استلام من كابتن',
    'user',
    'مناقلة #9',
  ],
  [{ kind: 'transfer_out', peer_no: 9, peer_name: 'سامر' }, 'تسليم إلى كابتن', 'user', 'مناقلة #9 · سامر'],
  [{ kind: 'transfer_back', qty: 0 }, 'إضافة', 'truck', null],
  [{ kind: 'constructor' }, 'خصم', 'box', null],
])('words the movement %j', (change, title, icon, reference) => {
  const row = movement(change);
  expect([movementTitle(row), movementIcon(row), movementReference(row)]).toEqual([title, icon, reference]);
});

// The expected text uses the minus sign U+2212, so a plain hyphen before 2.5 would fail.
test.each([
  [3, '+3', 'in'],
  [-2.5, '\u22122.5', 'out'],
  [0, '0', 'neutral'],
])('signs the quantity %d', (qty, text, tone) => {
  expect([signedQty(qty), movementTone(movement({ qty }))]).toEqual([text, tone]);
});
