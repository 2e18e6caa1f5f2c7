/*
 * Checks how a stock invoice draft becomes a payload: what is filled in, what is refused with
 * which message, and which limits still pass. The clock is fixed so that today is the same date on
 * each run.
 */
import { inventoryDate, invoicePayload, type StockInvoiceDraft } from './stock-invoice';

const item = (id: string, quantity: string) => ({ id, name: `منتج ${id}`, quantity });

/**
 * Passes as it stands, with blank headings and no date; the cases below override the fields they
 * are about.
 */
const draft = (change: Partial<StockInvoiceDraft> = {}): StockInvoiceDraft => ({
  id: 'ab12cd34-5678-4abc-8def-000000000000',
  reference: ' ',
  source: '',
  receivedOn: '',
  note: ' وصلت صباحاً ',
  items: [item('1', '007'), item('2', '2147483647')],
  ...change,
});

beforeEach(() => {
  // Already the first of March in Damascus.
  jest.useFakeTimers({ now: Date.parse('2024-02-29T21:30:00Z') });
});

afterEach(() => {
  jest.useRealTimers();
});

test('fills in what the captain left empty', () => {
  expect(inventoryDate()).toBe('2024-03-01');
  // The quantity 007 comes out as 7, and the second quantity is the largest one accepted.
  expect(invoicePayload(draft(), 'w1')).toEqual({
    p_id: 'ab12cd34-5678-4abc-8def-000000000000',
    p_warehouse: 'w1',
    p_reference: 'ذاتية-AB12CD34',
    p_source: 'فاتورة ذاتية من الكابتن',
    p_received_on: '2024-03-01',
    p_note: 'وصلت صباحاً',
    p_items: [
      { product_id: '1', qty: 7 },
      { product_id: '2', qty: 2_147_483_647 },
    ],
  });
});

const headings = 'أدخل مرجع الفاتورة ومصدر البضاعة وتحقق من طول الملاحظة.';
const day = 'أدخل تاريخ استلام صحيحاً بصيغة سنة-شهر-يوم.';
const count = 'أضف من منتج واحد إلى 200 منتج.';

/**
 * The ids differ, so a list of 201 is refused for its size and a list of 200 gets past the check
 * for repeats.
 */
const items = (length: number) => Array.from({ length }, (_, index) => item(String(index), '1'));

// Some rows break two rules at once to fix the order of the checks: a long reference is reported
// before a bad date, a bad date before an empty list, and a repeated product before a bad
// quantity.
test.each<[string, Partial<StockInvoiceDraft>, string]>([
  ['a long reference', { reference: 'x'.repeat(61), receivedOn: 'x' }, headings],
  ['a long source', { source: 'x'.repeat(101) }, headings],
  ['a long note', { note: 'x'.repeat(501) }, headings],
  ['tomorrow', { receivedOn: '2024-03-02', items: [] }, day],
  ['a day that does not exist', { receivedOn: '2023-02-29' }, day],
  ['a day in Arabic digits', { receivedOn: '٢٠٢٤-٠٢-٠١' }, day],
  ['no products', { items: [] }, count],
  ['too many products', { items: items(201) }, count],
  [
    'a repeated product with a bad quantity',
    { items: [item('1', ''), item('1', '1')] },
    'أضف كل منتج مرة واحدة.',
  ],
  ...['', '0', '-1', '1.5', '٣', '2147483648'].map(
    (quantity): [string, Partial<StockInvoiceDraft>, string] => [
      `the quantity "${quantity}"`,
      { items: [item('1', '1'), item('2', quantity)] },
      'أدخل كمية صحيحة للمنتج منتج 2',
    ],
  ),
])('refuses %s', (_case, change, message) => {
  expect(() => invoicePayload(draft(change), 'w1')).toThrow(new Error(message));
});

test('accepts every limit', () => {
  // Each emoji has a length of 2 in JavaScript, so 30 of them make exactly the 60 allowed for a
  // reference. The spaces around the date are trimmed before it is checked.
  const limits = { reference: '😀'.repeat(30), receivedOn: ' 2024-02-29 ', items: items(200) };
  expect(invoicePayload(draft(limits), 'w1')).toMatchObject({ p_received_on: '2024-02-29' });
});
