/*
 * Tests the lists through a whole host instead of calling the single functions: listsOf puts a
 * snapshot into a test host, fixes now and reads host.lists(). Small builders make orders and
 * follow-ups, so a case names just the fields it is about. The cases cover what a chip or a search
 * shows, the counts, orders that arrive while a list is open, and results that must keep their
 * identity.
 */
import type { HostState } from '@/contract/host-state';
import { testItem, testOrder } from '@/domain/order-fixture';
import type { Followup } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { testHost } from '@/shell/host/host.fixture';

const now = Date.parse('2025-03-02T09:00:00Z');

const postponement = (order_id: string, deliver_from: string, fields: Partial<Followup> = {}): Followup => ({
  id: `postponed-${order_id}`,
  order_id,
  kind: 'postpone',
  status: 'open',
  version: 1,
  deliver_from,
  ...fields,
});

const call = (order_id: string, due_at: string): Followup => ({
  id: `call-${order_id}`,
  order_id,
  kind: 'call',
  status: 'open',
  version: 1,
  due_at,
});

const withFollowups = (followups: Followup[]): Partial<CaptainSnapshot> => ({
  operations: { followups, revisions: [], decisions: [], settings: {} },
});

/**
 * For ids of up to nine letters the length is the hour of creation, so a longer id is a newer
 * order: 'a' is from 01:00 and 'later' from 05:00.
 */
const order = (id: string, fields: Partial<Order> = {}) =>
  testOrder({ id, created_at: `2025-03-01T0${id.length}:00:00Z`, customer_name: id, ...fields });

function listsOf(snapshot: Partial<CaptainSnapshot>, state: Partial<HostState> = {}) {
  const { host } = testHost({ snapshot: testSnapshot(snapshot) });
  host.set({ now, ...state });
  return host.lists();
}

const ids = (orders: readonly Order[]) => orders.map(({ id }) => id);

describe('the orders of a list', () => {
  const orders = [
    order('a'),
    order('bb', { status: 'no_answer' }),
    order('ccc', { status: 'delivered' }),
    order('later', { status: 'assigned' }),
    order('parcel', { fulfillment_type: 'shipping', shipping_stage: 'in_transit' }),
    order('private', { order_source: 'captain_sale' }),
  ];
  const snapshot = { orders, ...withFollowups([postponement('later', '2025-03-03T09:00:00Z')]) };

  // The third case moves now by 25 hours, to 10:00 on 3 March, one hour past the start agreed for
  // 'later'. The search finds delivered and postponed orders too, but neither the parcel nor the
  // private order.
  test.each<[string, Partial<HostState>, string[]]>([
    ['a status without what is postponed, sent or private', { listTab: 'assigned' }, ['a']],
    ['the postponed orders', { listTab: 'postponed' }, ['later']],
    ['a postponed order once its time has come', { now: now + 90_000_000 }, ['a', 'later']],
    ['the three statuses to follow up', { listTab: 'followup' }, ['bb']],
    ['a search in every status, newest first', { search: ' 0944 ' }, ['later', 'ccc', 'bb', 'a']],
  ])('%s', (_, state, expected) => {
    expect(ids(listsOf(snapshot, state).listOrders)).toEqual(expected);
  });

  test('the counts say the same', () => {
    // Open are 'a', 'bb' and the private order, which makes 3; the same three are the deliveries.
    // The parcel counts as shipping alone, and 'later' as postponed alone.
    expect(listsOf(snapshot)).toMatchObject({
      chipCounts: { assigned: 1, no_answer: 1, followup: 1, delivered: 1, postponed: 1 },
      openCount: 3,
      deliveryCount: 3,
      shippingCount: 1,
    });
  });
});

test('new orders wait until they are asked for; another list takes them in', () => {
  jest.useFakeTimers();
  const { host, publish, showFresh } = testHost({ snapshot: testSnapshot({ orders: [order('a')] }) });
  // The known ids apply only under the key of the list on show; with any other key nothing would
  // be held back.
  host.set({ seenOrders: { key: host.lists().listKey, known: new Set(['a']) } });
  publish({ snapshot: testSnapshot({ orders: [order('a'), order('bb')] }) });

  expect(ids(host.lists().shownOrders)).toEqual(['a']);
  expect(ids(host.lists().freshOrders)).toEqual(['bb']);

  // A search changes the key, so the known ids no longer apply and the new order shows at once.
  host.set({ search: 'bb' });
  expect(ids(host.lists().shownOrders)).toEqual(['bb']);

  // Clearing the search brings the old key back, and 'bb' would wait again without showFresh. The
  // limit must grow with the order taken in, from 1 to 2.
  host.set({ search: '', listLimit: 1 });
  showFresh();
  expect(ids(host.lists().shownOrders)).toEqual(['a', 'bb']);
  expect(host.get()).toMatchObject({ flashId: 'bb', listLimit: 2 });
});

test('orders that need the captain count once in the total', () => {
  const orders = ['call', 'late', 'today', 'tomorrow', 'unreadable'].map((id) => order(id));
  const followups = [
    call('call', '2025-03-02T09:00:00Z'),
    postponement('late', '2025-03-02T08:00:00Z', { due_at: '2025-03-02T07:00:00Z' }),
    postponement('today', '2025-03-02T20:59:00Z'),
    // Damascus is three hours ahead: this is the next day there.
    postponement('tomorrow', '2025-03-02T21:00:00Z'),
    postponement('unreadable', 'soon'),
  ];
  // Due are 'call', at exactly now, and 'late', whose due_at has passed. 'late' also counts as
  // late, yet adds one to the total: 'call', 'late' and 'today' make 3.
  expect(listsOf({ orders, ...withFollowups(followups) }).followupCounts).toEqual({
    due: 2,
    late: 1,
    today: 1,
    total: 3,
  });
});

test('of several decisions the newest counts, of several revisions the last', () => {
  const decision = { order_id: 'a', reason: 'price', note: '', status: 'open', seen: true } as const;
  // Both decisions carry the same time, so just their place can tell them apart: the first one
  // must win, while among revisions it is the last.
  const lists = listsOf({
    operations: {
      followups: [],
      settings: {},
      revisions: [1, 2].map((revision) => ({ order_id: 'a', revision, changes: [] })),
      decisions: ['new', 'old'].map((id) => ({ ...decision, id, created_at: '2025-03-01T00:00:00Z' })),
    },
  });
  expect(lists.decisionMap.get('a')?.id).toBe('new');
  expect(lists.revisionMap.get('a')?.revision).toBe(2);
});

test('the basket counts kinds or pieces', () => {
  const orders = [
    order('a', { status: 'in_delivery', order_items: [testItem('tea', 3), testItem('salt', 1)] }),
  ];
  const { host, publish } = testHost({ snapshot: testSnapshot({ orders }) });
  expect(host.lists()).toMatchObject({ remaining: 2, preparationTotal: 2 });
  // Only the preference changes, not the orders, and both numbers must still follow: two kinds
  // become 3 + 1 = 4 pieces.
  publish({ prefs: { ...host.captain().prefs, basketCount: 'units' } });
  expect(host.lists()).toMatchObject({ remaining: 4, preparationTotal: 4 });
});

test('nothing is derived again for a change that does not concern it', () => {
  const { host } = testHost();
  const before = host.lists();
  expect(host.lists()).toBe(before);
  // A message changes the host's state, so the whole is put together again, but the parts that do
  // not depend on it must be the same objects.
  host.actions.show('تم');
  expect(host.lists().listOrders).toBe(before.listOrders);
  expect(host.lists().lensContext).toBe(before.lensContext);
});
