/*
 * Checks the rules behind the club rewards without drawing anything: order and counts, the kind of
 * a reward, its timeline, the reading of server messages, and the next step. Full claims come from
 * one builder, so a case states just the fields that matter to it.
 */
import type { ClubClaim, ClubStage } from '@/domain/records/wallet';
import { clubRefusal, deliveryOutcome } from './club-refusal';
import { clubChanges, clubCounts, clubRows, clubTimeline, rewardKind } from './club-rules';
import { nextStepOf } from './next-step';

/**
 * The default time is the same for all, which leaves request_no to break ties. The id joins stage
 * and number, so two claims of one stage need different numbers.
 */
const claim = (stage: ClubStage, more: Partial<ClubClaim> = {}): ClubClaim => ({
  claim_id: `${stage} ${more.request_no ?? 1}`,
  revision: 1,
  request_no: 1,
  stage,
  updated_at: '2025-03-02T08:00:00Z',
  reward_name: 'ساعة',
  recipient_name: 'نور',
  phone: '0944123456',
  address: 'المزة',
  delivery_method: 'تسليم باليد',
  events: [],
  ...more,
});

test('what can be handed over stands first, then the newest', () => {
  const claims = [
    claim('preparing', { request_no: 4, updated_at: '2025-03-05T08:00:00Z' }),
    claim('with_captain', { request_no: 1 }),
    claim('with_captain', { request_no: 2 }),
    claim('preparing', { request_no: 5, updated_at: '' }),
    claim('pending'),
    claim('rejected'),
  ];
  // 2 precedes 1 because stage and time are equal and the larger number wins. 4 precedes 5 because
  // an empty time counts as 0, the oldest.
  expect(clubRows(claims, 'waiting').map(({ request_no }) => request_no)).toEqual([2, 1, 4, 5]);
  // The pending claim enters no count.
  expect(clubCounts(claims)).toEqual({ ready: 2, preparing: 2, waiting: 4, delivered: 0, cancelled: 1 });
});

// A product id wins over cash, and the text '0' is read as a number, so it makes a gift.
test.each([
  [{ product_id: 'p', cash: 5 }, 'product'],
  [{ cash: '12.5' }, 'cash'],
  [{ cash: '0' }, 'gift'],
  [{}, 'gift'],
])('the kind of %j is %s', (fields, kind) => {
  expect(rewardKind(fields)).toBe(kind);
});

test('the way of a reward ends where it is now', () => {
  const way = clubTimeline(claim('with_captain'));
  expect(way.map(({ done }) => done)).toEqual([true, true, true, false]);
  // There are no events, so the time comes from updated_at.
  expect(way[2]).toMatchObject({ current: true, at: '2025-03-02T08:00:00Z' });
  expect(clubTimeline(claim('rejected')).some(({ done }) => done)).toBe(false);
});

// The flag beats the words in the first row. The third fits two patterns, and the earlier one
// decides.
test.each([
  ['مخزون', true, 'network', 'resend'],
  ['تعذّر الاتصال بالخادم', false, 'network', 'resend'],
  ['الطلب ليس معك في مخزون', false, 'reassigned', 'refresh'],
  ['تغير طلب الجائزة', false, 'stale', 'review'],
  ['انتهت صلاحية الوصول؛ أعد تسجيل الدخول', false, 'access', undefined],
  ['', false, 'other', 'resend'],
])('«%s» (lost: %s) reads as %s', (message, isNetwork, kind, retry) => {
  const refusal = clubRefusal(message, isNetwork);
  expect([refusal.kind, refusal.retry]).toEqual([kind, retry]);
});

test('only a fulfilled claim counts as delivered', () => {
  expect(deliveryOutcome(claim('fulfilled'))).toBe('delivered');
  expect(deliveryOutcome(claim('rejected'))).toMatchObject({ kind: 'cancelled' });
  expect(deliveryOutcome(claim('with_captain'))).toMatchObject({ kind: 'state', retry: 'refresh' });
});

test('after a change the captain looks first, and confirms then', () => {
  const before = claim('with_captain');
  const changed = clubChanges(before, { ...before, phone: '0900', address: 'كفرسوسة', terms: 'جديد' });
  // terms differs as well, but is not a compared field.
  expect(changed).toEqual(['phone', 'address']);
  const open = { stage: 'with_captain', mine: true, refusal: clubRefusal('تغيّر طلب الجائزة') } as const;
  expect(nextStepOf({ ...open, reviewed: false })).toBe('review');
  expect(nextStepOf({ ...open, reviewed: true })).toBe('confirm');
  // Not being the holder outweighs the review.
  expect(nextStepOf({ ...open, mine: false, reviewed: false })).toBe('leave');
});
