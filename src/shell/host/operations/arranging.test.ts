/*
 * Checks an arranging draft from its start to its save: what startArrange puts into the state,
 * which preferences saveArrange writes, and when the draft goes away. The tests share three orders
 * and two areas, and mostly begin with arranged, which starts on the areas and hands back the
 * draft.
 */
import { parseLenses } from '@/domain/lenses/lenses';
import { testOrder } from '@/domain/order-fixture';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { testHost } from '@/shell/host/host.fixture';

/**
 * The dates rise with the ids, from 2025-03-01 for a to 2025-03-03 for c, so oldest first reads a,
 * b, c.
 */
const orders = ['a', 'b', 'c'].map((id, day) =>
  testOrder({ id, created_at: `2025-03-0${day + 1}T08:00:00Z` }),
);
const areas = [
  { id: 'north', name: 'الشمال' },
  { id: 'south', name: 'الجنوب' },
];
const operations = { followups: [], revisions: [], decisions: [], settings: {}, areas };

const arranged = (snapshot = testSnapshot({ orders, operations })) => {
  const test = testHost({ snapshot });
  test.startArrange('areas');
  const { arrange } = test.host.get();
  if (!arrange) throw new Error('Nothing is being arranged.');
  return { ...test, arrange };
};

test('arranging takes the whole list of the chip, also from a search', () => {
  const { host, startArrange } = testHost({ snapshot: testSnapshot({ orders, operations }) });
  host.set({ search: 'سلمى' });
  startArrange('areas');
  expect(host.get()).toMatchObject({
    search: '',
    // All orders are in one area: there is nothing to arrange there.
    arrange: { tab: 'orders', lensKey: 'assigned', orders: ['a', 'b', 'c'], areas: ['none'] },
  });
});

test('moved orders switch their list to the manual order, moved areas do not', async () => {
  const moved = arranged();
  // The spread keeps initial as it was, so the save can tell c, a, b from a, b, c.
  moved.host.set({ arrange: { ...moved.arrange, orders: ['c', 'a', 'b'] } });
  await moved.saveArrange();
  expect(parseLenses(moved.host.captain().prefs.lenses).assigned.sort).toBe('manual');
  expect(moved.host.lists().listOrders.map(({ id }) => id)).toEqual(['c', 'a', 'b']);
  expect(moved.host.get()).toMatchObject({ arrange: null, toast: { text: 'حُفظ ترتيبك' } });

  // Index 2 has no area, so a goes to north, b to south and c to none: three groups, enough to
  // stay on the areas tab.
  const spread = orders.map((order, index) => ({ ...order, area_id: areas[index]?.id }));
  const grouped = arranged(testSnapshot({ orders: spread, operations }));
  expect(grouped.arrange).toMatchObject({ tab: 'areas', areas: ['south', 'north', 'none'] });
  grouped.host.set({ arrange: { ...grouped.arrange, areas: ['north', 'south', 'none'] } });
  await grouped.saveArrange();
  const { lenses, areaOrder } = grouped.host.captain().prefs;
  expect(parseLenses(lenses).assigned.sort).toBe('oldest');
  expect(areaOrder).toBe('north,south,none');
});

test('a draft ends with its list, and outlives a save that failed', async () => {
  const { host, arrange, publish, saveArrange } = arranged();
  publish({ savePreferences: async () => Promise.reject(new Error('ممتلئ')) });
  await expect(saveArrange()).rejects.toThrow('ممتلئ');
  // The same object, not a copy: a rejected save never reaches the step that clears the draft.
  expect(host.get().arrange).toBe(arrange);
  host.set({ listTab: 'closed' });
  expect(host.get().arrange).toBeNull();
});
