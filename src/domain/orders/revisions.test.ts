/*
 * Pins which of several changes wins the summary line and when a revision counts as unseen.
 */
import { money } from '@/domain/money';
import type { RevisionChange } from '@/domain/records/followup';
import { changeSummary, unseen } from './revisions';

/**
 * With only a field given, both sides are 'a', so a total built that way is not numeric and cannot
 * produce the amount line.
 */
const change = (field: string, before: RevisionChange['before'] = 'a', after = before): RevisionChange => ({
  field,
  before,
  after,
});

// In the first row the total wins although items comes earlier in the list.
test.each([
  [[change('items'), change('total', 1500, 2000)], 'المطلوب صار 2,000 بدل 1,500'],
  [[change('total', null), change('items'), change('province')], 'تغيّر العنوان — اعرض الجديد'],
  [[change('delivery_fee'), change('items')], 'تغيّرت المنتجات — اعرض التفاصيل'],
  [[change('delivery_fee')], 'تغيّرت الأجرة — اعرض التفاصيل'],
  [[change('governorate')], 'تغيّر الطلب — اعرض التفاصيل'],
])('the changes %j in one line', (changes, summary) => {
  expect(changeSummary(changes, '', money)).toBe(summary);
});

test('a revision is unseen while it is newer and changes something', () => {
  const revision = { order_id: 'order', revision: 1, changes: [change('total')] };
  // A missing seen counts as 0, so revision 1 is newer.
  expect(unseen(revision)).toBe(true);
  expect(unseen({ ...revision, seen: 1 })).toBe(false);
  expect(unseen({ ...revision, changes: [] })).toBe(false);
});
