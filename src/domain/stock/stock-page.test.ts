/*
 * Checks how stock lines become rows, how rows are filtered, sorted and counted into a page, and
 * which received values pass as a page. One warehouse of five lines feeds most cases: names sends
 * it through localStockPage and keeps the row names, while loaded holds its unfiltered rows as
 * input for narrowRows. The tables compare whole lists of names, so a wrong order fails as surely
 * as a wrong filter.
 */
import type { StockFilters, StockLine } from '@/domain/records/stock';
import { categoryKey, localStockPage, narrowRows, rowFromStock, validStockPage } from './stock-page';

const line = (name: string, qty: number | string, more: Partial<StockLine> = {}): StockLine => ({
  product_id: `id-${name}`,
  qty,
  products: { name },
  ...more,
});

const LOW = 3;

/**
 * With LOW at 3 the lines come out as ok, low (2 - 1 = 1), out, ok and out (4 - 4 = 0). The last
 * two lack a category in two ways, a missing field and an empty text, and must land in the same
 * group.
 */
const warehouse = [
  line('شاي 500', 10, { category: 'مشروبات', barcode: '500123' }),
  line('بن', 2, { category: 'مشروبات', reserved: 1 }),
  line('تمر', 0, { category: 'أغذية', barcode: 'AB-77' }),
  line('كيس', 9),
  line('علبة', 4, { category: '', reserved: 4 }),
];

const names = (filters: StockFilters) => localStockPage(warehouse, LOW, filters).rows.map((row) => row.name);

const loaded = localStockPage(warehouse, LOW).rows;

test.each([
  ['no quantity', 'x', 0, { on_hand: 0, available: 0, state: 'out' }],
  ['more reserved than held', 2, 5, { on_hand: 2, available: 0, state: 'out' }],
  ['exactly the low threshold', '3', 0, { available: 3, state: 'low' }],
  ['one above it', 4, undefined, { available: 4, reserved: 0, state: 'ok' }],
])('makes a row of a line with %s', (_case, qty, reserved, expected) => {
  expect(rowFromStock(line('بن', qty, { reserved }), LOW)).toMatchObject(expected);
});

// A category that no line has is dropped, so that case still gets both rows that are out. The
// search '٠١٢' becomes 012 and is found inside 500123, but names are compared without converting
// digits.
test.each<[string, StockFilters, string[]]>([
  ['by state, then name', {}, ['تمر', 'علبة', 'بن', 'شاي 500', 'كيس']],
  ['by category first', { grouped: true }, ['تمر', 'بن', 'شاي 500', 'علبة', 'كيس']],
  ['of one category', { category: 'مشروبات' }, ['بن', 'شاي 500']],
  ['without a category', { category: 'none' }, ['علبة', 'كيس']],
  ['of a category that left', { category: 'ألعاب', state: 'out' }, ['تمر', 'علبة']],
  ['with reserved pieces', { state: 'reserved' }, ['علبة', 'بن']],
  ['with the barcode', { barcode: ' ٥٠٠ ١٢٣ ' }, ['شاي 500']],
  ['searched by code in Arabic digits', { search: '٠١٢' }, ['شاي 500']],
  ['searched by name, digits as they are', { search: 'شاي ٥٠٠' }, []],
  ['searched by code in small letters', { search: 'ab-7' }, ['تمر']],
])('lists the rows %s', (_case, filters, expected) => {
  expect(names(filters)).toEqual(expected);
});

test('counts before the state filter and lists every category', () => {
  // Both lines of the category are counted, though the state filter leaves just بن. The categories
  // ignore the filters; the last one has a null id because كيس, without the field, comes before
  // علبة with its empty text.
  const page = localStockPage(warehouse, LOW, { category: 'مشروبات', state: 'low', grouped: true }, 0, 1);
  expect(page).toEqual({
    schema: 1,
    page_size: 1,
    offset: 0,
    low: LOW,
    total: 1,
    counts: { all: 2, low: 1, out: 0, reserved: 1 },
    categories: [
      { id: 'أغذية', name: 'أغذية', total: 1 },
      { id: 'مشروبات', name: 'مشروبات', total: 2 },
      { id: null, name: null, total: 2 },
    ],
    groups: [{ id: 'مشروبات', name: 'مشروبات', total: 1, attention: 1 }],
    rows: [expect.objectContaining({ name: 'بن' })],
  });
  expect(page.categories.map(categoryKey)).toEqual(['أغذية', 'مشروبات', 'none']);
});

test('names the product of a scanned barcode, whatever the other filters', () => {
  const match = (barcode: string) => localStockPage(warehouse, LOW, { barcode, search: 'بن' });
  // The match is looked up among all rows, so it is named even when the search for بن leaves the
  // list empty.
  expect(match('500123')).toMatchObject({ match: { id: 'id-شاي 500', name: 'شاي 500' }, rows: [] });
  expect(match('999999').match).toBeNull();
  expect(match('  ')).not.toHaveProperty('match');
});

test('an offset beyond the end gives no rows and the same total', () => {
  expect(localStockPage(warehouse, LOW, {}, 50)).toMatchObject({ total: 5, rows: [], groups: null });
});

// Unlike localStockPage, narrowRows gives an empty list for a category that no row has.
test.each<[StockFilters, string[]]>([
  [{ category: 'ألعاب' }, []],
  [{ category: 'none' }, ['علبة', 'كيس']],
  [{ grouped: true, state: 'ok' }, ['شاي 500', 'كيس']],
  [{ grouped: true }, ['تمر', 'بن', 'شاي 500', 'علبة', 'كيس']],
])('narrows loaded rows by %j', (filters, expected) => {
  expect(narrowRows(loaded, filters).map((row) => row.name)).toEqual(expected);
});

test('a chip without a name selects the rows without a category', () => {
  expect(categoryKey({ id: '' })).toBe('none');
});

test('accepts only a whole page from the server', () => {
  const page = localStockPage(warehouse, LOW);
  expect(validStockPage(page)).toBe(true);
  for (const broken of [
    null,
    [],
    { ...page, schema: '1' },
    { ...page, categories: null },
    { ...page, total: '5' },
  ]) {
    expect(validStockPage(broken)).toBe(false);
  }
});
