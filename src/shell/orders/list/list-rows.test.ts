/*
 * Checks how orders become area headers and order rows, and how a press changes the stored text of
 * folded areas. The row keys are joined into one line, which shows the order of the areas and the
 * folding at once.
 */
import { testItem, testOrder } from '@/domain/order-fixture';
import { areaGroups, groupedRows, isAreaHeader, rowKey, toggleArea } from './list-rows';

const operations = {
  areas: [
    { id: 'mazzeh', name: 'المزة', province_id: 'd', province: 'دمشق' },
    { id: 'midan', name: 'الميدان', province_id: 'd', province: 'دمشق' },
  ],
  provinces: [],
};
/**
 * Order 3 names an area that `operations` doesn't have, so it ends up under the key `none`.
 */
const orders = [
  testOrder({ id: '1', area_id: 'midan', order_items: [testItem('tea', 2)] }),
  testOrder({ id: '2', area_id: 'mazzeh' }),
  testOrder({ id: '3', area_id: 'gone' }),
  testOrder({ id: '4', area_id: 'midan', order_items: [testItem('tea', 3)] }),
];

test.each([
  ['', '', 'area-mazzeh 2 area-midan 1 4 area-none 3'],
  ['midan,none', '', 'area-midan 1 4 area-none 3 area-mazzeh 2'],
  ['', 'midan,left-long-ago', 'area-mazzeh 2 area-midan area-none 3'],
])('areas in the order "%s", with "%s" folded away', (areaOrder, collapsed, expected) => {
  const rows = groupedRows(areaGroups(orders, operations, areaOrder), collapsed);
  expect(rows.map(rowKey).join(' ')).toBe(expected);
  // Orders 1 and 4 make 2 orders with 2 + 3 = 5 pieces, and the header says so even when the area
  // is folded.
  expect(rows.find((row) => rowKey(row) === 'area-midan')).toMatchObject({ count: 2, pieces: 5 });
});

test('pressing an area folds it away and opens it again', () => {
  // Builds the row anew from the given text, with midan first. The second press needs this: the
  // old row still says open and would fold the area again.
  const midan = (collapsed: string) => {
    const row = groupedRows(areaGroups(orders, operations, 'midan'), collapsed)[0];
    if (!row || !isAreaHeader(row)) throw new Error('The first row is no area.');
    return row;
  };
  const folded = toggleArea('none', midan('none'));
  expect(folded).toBe('none,midan');
  expect(toggleArea(folded, midan(folded))).toBe('none');
});
