/*
 * Follows one order through the edit functions: its items become lines, the lines are changed, and
 * the summary, the review rows and the undo results are compared. The last two tables check the
 * quantity limits and the price of an added product separately, without that order.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import {
  addedUnitPrice,
  editChangeList,
  editLines,
  editProblem,
  editSummary,
  undoEditLine,
} from './order-edits';

/**
 * The two soap items merge into 2 + 3 = 5 pieces at the first item's price, so 900 is dropped. The
 * last item has no product and is keyed by its own id instead.
 */
const order = testOrder({
  delivery_fee: '500',
  order_items: [
    testItem('soap', 2),
    { ...testItem('soap', 3), unit_price: 900 },
    testItem('cream', 1),
    { ...testItem('', 4), id: 'loose', products: null },
  ],
});
const [soap, cream, loose] = editLines(order);
// Besides failing early, this narrows the three lines from possibly undefined for the tests below.
if (!soap || !cream || !loose) throw new Error('The order has three lines.');
const added = { product_id: 'oil', name: 'زيت', qty: 2, unit_price: null, existing: false };

test('items of one product become one line, priced like the first', () => {
  expect([soap, loose]).toEqual([
    { product_id: 'soap', name: 'soap', qty: 5, unit_price: 1_000, existing: true },
    { product_id: 'loose', name: 'منتج', qty: 4, unit_price: 1_000, existing: true },
  ]);
});

test('an edit is summed up, reviewed and undone row by row', () => {
  // The edit adds oil, raises soap from 5 to 6 and leaves cream out. Oil has no price and counts
  // as 0, so the items come to 6 × 1,000 + 4 × 1,000 = 10,000, and the delivery fee of 500 makes
  // 10,500.
  const edited = [added, { ...soap, qty: 6 }, loose];
  expect(editSummary(order, edited)).toEqual({
    changes: ['+ زيت ×2', 'soap 5←6', '− cream ×1'],
    pending: 1,
    itemsTotal: 10_000,
    total: 10_500,
  });
  expect(editChangeList(order, edited)).toEqual([
    { key: 'line:soap', label: 'soap', before: '× 5', after: '× 6' },
    { key: 'line:cream', label: 'cream', before: '× 1', after: 'أُزيل' },
    { key: 'line:oil', label: 'زيت', before: 'غير موجود', after: 'جديد × 2' },
  ]);
  expect(undoEditLine(order, edited, 'line:soap')).toEqual([added, soap, loose]);
  // A removed line comes back at the end of the list, not at its former place.
  expect(undoEditLine(order, edited, 'line:cream')).toEqual([...edited, cream]);
  expect(undoEditLine(order, edited, 'line:oil')).toEqual([{ ...soap, qty: 6 }, loose]);
  expect(editChangeList(order, editLines(order))).toEqual([]);
});

// Both limits, 1 and 10,000, are allowed; one bad quantity rejects the whole edit.
test.each([
  [[], 'لإزالة كل المنتجات استخدم إلغاء الطلب'],
  [[10_000, 1], null],
  [[1, 10_001], 'الكمية يجب أن تكون عددًا صحيحًا'],
  [[1.5], 'الكمية يجب أن تكون عددًا صحيحًا'],
  [[0], 'الكمية يجب أن تكون عددًا صحيحًا'],
])('the quantities %j', (quantities, problem) => {
  expect(editProblem(quantities.map((qty) => ({ qty })))).toBe(problem);
});

// A saved profit of 0 is a set price and gives 1,200, whereas null means that no price is set yet.
test.each([
  [undefined, { price: 1_200, saved_profit: 300 }, 1_000],
  ['marketer_app', { price: 1_200, saved_profit: 300 }, 1_500],
  ['marketer_app', { price: 1_200, saved_profit: 0 }, 1_200],
  ['marketer_app', { price: 1_200, saved_profit: null }, null],
  ['marketer_app', undefined, null],
])('a product added to a %s order with the terms %j', (order_source, marketer, price) => {
  expect(addedUnitPrice({ order_source }, { admin_price: 1_000, marketer })).toBe(price);
});
