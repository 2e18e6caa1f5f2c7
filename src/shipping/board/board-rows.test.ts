/*
 * Tests the board rows and the filter options on orders that pass through the real grouping.
 * `parcels` builds the orders, `rowsOf` groups them and makes rows, and `kinds` flattens the rows
 * into one string, so an expectation checks order, places and hidden counts at once. All tests
 * share one context with a fixed clock, which keeps the results independent of the day they run.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import { groupShippingOrders } from '@/domain/shipping/board';
import { boardRows, type SectionViews } from './board-rows';
import { type SectionFilterContext, sectionFilterOptions } from './section-filters';

/**
 * The ids follow the `name-index` pattern of `parcels`, so `ready-0` is the first parcel made
 * under the name `ready`. `now` is 01:30 on 11 March in Damascus, while the UTC date is still the
 * 10th.
 */
const context: SectionFilterContext = {
  due: {},
  reminded: new Set(['late-1']),
  matches: { 'ready-0': ['x'] },
  areas: [
    { id: 'a', name: 'الفرقان', province: 'حلب' },
    { id: 'b', name: 'الزراعة', province: 'اللاذقية' },
  ],
  provinces: [],
  now: Date.parse('2026-03-10T22:30:00Z'),
  companies: { c: 'الشهباء' },
};

/**
 * `more` is spread last, so it can override the defaults, such as the area.
 */
const parcels = (name: string, count: number, shipping_stage: ShippingStage, more: Partial<Order> = {}) =>
  Array.from({ length: count }, (_, index) =>
    testOrder({
      id: `${name}-${index}`,
      order_no: index,
      fulfillment_type: 'shipping',
      shipping_stage,
      area_id: 'a',
      ...more,
    }),
  );

const rowsOf = (orders: Order[], views: SectionViews = {}, isSearching = false) =>
  boardRows(groupShippingOrders(orders), views, context, isSearching);

/**
 * An order becomes its place, a "more" row becomes `+` and its hidden count, and any other row its
 * kind.
 */
const kinds = (rows: ReturnType<typeof rowsOf>) =>
  rows
    .map((row) => (row.kind === 'order' ? row.place : row.kind === 'more' ? `+${row.hidden}` : row.kind))
    .join(' ');

test('cards are counted through the open sections, and a long section shows thirty at first', () => {
  const confirm = parcels('confirm', 2, 'awaiting_confirmation');
  const ready = parcels('ready', 2, 'awaiting_handoff');
  const done = parcels('done', 1, 'delivered_by_carrier');
  // The delivered section starts closed and gives only its heading. Places run on: the first
  // section draws 0 and 1, the next 2 and 3.
  expect(kinds(rowsOf([...confirm, ...ready, ...done]))).toBe(
    'section area 0 1 section filters area 2 3 section',
  );
  // A closed section draws no cards and uses up no places, so the next one starts at 0.
  expect(kinds(rowsOf([...confirm, ...ready], { confirm: { isOpen: false } }))).toBe(
    'section section filters area 0 1',
  );
  // A search opens both the section closed by choice and the one closed from the start.
  expect(kinds(rowsOf([...confirm, ...done], { confirm: { isOpen: false } }, true))).toBe(
    'section area 0 1 section area 2',
  );

  // 31 orders at the first limit of 30 give places 0 to 29 and one hidden.
  const long = rowsOf(parcels('long', 31, 'awaiting_confirmation'));
  expect(kinds(long)).toMatch(/ 29 \+1$/);
  // A limit of 60 takes in all 31, so the last row is place 30 and no "more" row follows.
  expect(kinds(rowsOf(parcels('long', 31, 'awaiting_confirmation'), { confirm: { limit: 60 } }))).toMatch(
    / 30$/,
  );
});

test('a filter counts over the whole section, and one whose company has left lets everything through', () => {
  const orders = [
    ...parcels('one', 2, 'awaiting_confirmation', { area_id: 'b' }),
    ...parcels('two', 1, 'awaiting_confirmation', { shipping_contact: 'closed', shipping_company_id: 'c' }),
  ];
  expect(sectionFilterOptions('confirm', orders, context)).toEqual({
    chips: [
      { key: 'fresh', label: 'لم يُتصل بعد', count: 2 },
      { key: 'closed', label: 'مغلق', count: 1 },
    ],
    areas: [
      { key: 'b', label: 'الزراعة', count: 2 },
      { key: 'a', label: 'الفرقان', count: 1 },
    ],
    companies: [],
  });
  const shown = (filter: object) => kinds(rowsOf(orders, { confirm: { filter } }));
  expect(shown({ chip: 'closed' })).toBe('section filters area 0');
  // No order has the company `gone`, so that part is ignored while area `b` still applies and
  // leaves two cards.
  expect(shown({ company: 'gone', area: 'b' })).toBe('section filters area 0 1');
  // The only closed parcel lies in area `a`, so the two parts together leave nothing.
  expect(shown({ chip: 'closed', area: 'b' })).toBe('section filters nothing');
});

test('a parcel delivered half past one at night in Damascus was delivered that day', () => {
  const at = (delivered_at: string) => parcels(delivered_at, 1, 'delivered_by_carrier', { delivered_at });
  // In Damascus, at UTC+3, these are 00:00 on 11 March, 23:59 on 10 March and 01:29 on 4 March.
  // Only the first shares its local day with `now`; by UTC date the second would too.
  const orders = ['2026-03-10T21:00:00Z', '2026-03-10T20:59:00Z', '2026-03-03T22:29:00Z'].flatMap(at);
  const { chips } = sectionFilterOptions('delivered', orders, context);
  expect(chips.map(({ count }) => count)).toEqual([1, 2]);
});
