/*
 * Checks which follow-ups are announced as time passes, and which order id is read from a link.
 * The first test keeps one host throughout, since the memory of what was told lives in it.
 */
import { testOrder } from '@/domain/order-fixture';
import type { Followup } from '@/domain/records/followup';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { testHost } from '@/shell/host/host.fixture';
import { orderOfLink } from './links';

const due = (id: string, fields: Partial<Followup> = {}): Followup => ({
  id,
  order_id: 'order-1',
  kind: 'call',
  status: 'open',
  version: 1,
  due_at: '2025-03-02T10:00:00Z',
  ...fields,
});

const withFollowups = (...followups: Followup[]) => ({
  snapshot: testSnapshot({
    orders: [testOrder({ order_no: 7 }), testOrder({ id: 'order-2', order_no: 8 })],
    operations: { followups, revisions: [], decisions: [], settings: {} },
  }),
});

test('each version of a follow-up is told once, the last of several stays', () => {
  const { host, publish } = testHost(withFollowups(due('call')));
  // Clearing the toast first makes undefined mean that this very call announced nothing.
  const told = (time: string) => {
    host.set({ toast: null });
    host.announceDue(Date.parse(time));
    return host.get().toast?.text;
  };
  // One second early says nothing, the exact due time speaks, and thirty seconds later the same
  // version stays silent.
  expect(told('2025-03-02T09:59:59Z')).toBeUndefined();
  expect(told('2025-03-02T10:00:00Z')).toBe('حان الاتصال بالطلب #7');
  expect(told('2025-03-02T10:00:30Z')).toBeUndefined();

  // Both are due at once: version 2 of the call is told first, then the postponement replaces its
  // toast.
  publish(
    withFollowups(due('call', { version: 2 }), due('later', { kind: 'postpone', order_id: 'order-2' })),
  );
  expect(told('2025-03-02T10:01:00Z')).toBe('الطلب المؤجل #8 يحتاج إجراءك');

  // Due, but its order is not in the snapshot, so there is no number to tell.
  publish(withFollowups(due('foreign', { order_id: 'gone' })));
  expect(told('2025-03-02T10:02:00Z')).toBeUndefined();
});

/**
 * Mixed case on purpose: the id has to come back exactly as it was written.
 */
const id = '0b9d2c1e-5f4a-4b7c-9d8e-AB12CD34EF56';

// The rejected links have one digit too many, a letter outside hexadecimal, or the query inside
// the fragment.
test.each([
  [`https://captain.example/?order=${id}`, id],
  [`captain:///orders?from=push&order=${id}#top`, id],
  [`https://captain.example/?order=${id}0`, null],
  [`https://captain.example/?order=${id.replace('e', 'g')}`, null],
  [`https://captain.example/#?order=${id}`, null],
  ['not a link', null],
])('the order of %s', (link, order) => {
  expect(orderOfLink(link)).toBe(order);
});
