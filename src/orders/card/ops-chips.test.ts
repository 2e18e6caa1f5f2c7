/*
 * Runs a table of follow-up states through the chips and compares text, tone and kind. A fixed
 * clock is added to each case, so wording such as today, tomorrow or minutes late does not depend
 * on when the tests run.
 */
import type { Decision, Followup, Revision } from '@/domain/records/followup';
import type { OrderOps } from './card-inputs';
import { opsChips } from './ops-chips';

const now = Date.parse('2025-03-02T09:00:00Z');
/**
 * 25 minutes before the clock, which is the delay the overdue call must state.
 */
const earlier = '2025-03-02T08:35:00Z';
/**
 * Expected as 2:00 in the afternoon, because the texts use Damascus time, three hours ahead of UTC
 * here.
 */
const later = '2025-03-02T11:00:00Z';

/**
 * The delivery window lies on the next day, 13:00 to 16:00 UTC, and so reads as tomorrow from 4:00
 * to 7:00. The due time passed in decides whether the matter is pressing.
 */
const followup = (kind: Followup['kind'], due_at: string): Followup => ({
  id: kind,
  order_id: 'order-1',
  kind,
  status: 'open',
  version: 1,
  due_at,
  deliver_from: '2025-03-03T13:00:00Z',
  deliver_to: '2025-03-03T16:00:00Z',
});
const decision = (status: string, seen: boolean): Decision => ({
  id: 'decision',
  order_id: 'order-1',
  reason: 'price',
  note: '',
  status,
  seen,
  created_at: earlier,
});
/**
 * Revision 2 with 1 seen counts as new; the case that sets seen to 2 expects no chip.
 */
const revision: Revision = {
  order_id: 'order-1',
  revision: 2,
  seen: 1,
  changes: [{ field: 'total', before: 65_000, after: 60_000 }],
};

const cases: [string, Omit<OrderOps, 'now'>, [text: string, tone: string, kind: string][]][] = [
  [
    'a change nobody has seen',
    { revision },
    [['المطلوب صار 60,000 ل.س بدل 65,000 ل.س', 'warning', 'revision']],
  ],
  ['a change that was seen', { revision: { ...revision, seen: 2 } }, []],
  [
    'an open question',
    { decision: decision('open', false) },
    [['بانتظار قرار الإدارة', 'neutral', 'decision']],
  ],
  [
    'a new answer',
    { decision: decision('answered', false) },
    [['ردّت الإدارة — اعرض الرد', 'info', 'decision']],
  ],
  ['an answer that was read', { decision: decision('answered', true) }, []],
  [
    'a postponement, which hides the call',
    { postpone: { ...followup('postpone', later), confirmed: true }, call: followup('call', earlier) },
    [['مؤجل · غداً، 4:00 م–7:00 م · مؤكد', 'info', 'postpone']],
  ],
  [
    'a postponement to talk about now',
    { postpone: followup('postpone', earlier) },
    [['تواصل الآن · غداً، 4:00 م–7:00 م · مقترح', 'danger', 'outcome']],
  ],
  ['a call to come', { call: followup('call', later) }, [['متابعة اليوم، 2:00 م', 'neutral', 'call']]],
  [
    'a call that is due',
    { call: followup('call', earlier) },
    [['حان الاتصال · متأخر 25 دقيقة', 'danger', 'outcome']],
  ],
];

test.each(cases)('%s', (_, ops, expected) => {
  const chips = opsChips({ ...ops, now }, 'ل.س');
  // Non-breaking spaces become ordinary ones, so the expected texts can be typed plainly.
  const plain = chips.map(({ text, tone, kind }) => [text.replaceAll('\u00a0', ' '), tone, kind]);
  // The whole list is compared, so an extra chip fails too: the overdue call beside a postponement
  // must leave no trace.
  expect(plain).toEqual(expected);
});
