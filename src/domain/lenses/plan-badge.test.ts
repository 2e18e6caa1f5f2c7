/*
 * Checks the short text shown for the captain's note and planned time, and the wording for a plan
 * that is late. A fixed `now` makes both independent of the machine's clock.
 */
import { planBadge } from './plan-badge';

const now = Date.parse('2025-01-15T10:00:00Z');
const minutesAgo = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

test('the badge joins the note and the planned Damascus time', () => {
  const order = { captain_note: ' اتصل قبل الوصول ', captain_eta: '2025-01-15T11:05:00Z' };
  expect(planBadge(order, now)).toEqual({ text: 'اتصل قبل الوصول · ٢:٠٥ م', late: '' });
  expect(planBadge({ captain_note: ' ', captain_eta: 'soon' }, now)).toBeNull();
});

// The ellipsis counts towards the 24 places. The leaf takes two code units, at places 23 and 24,
// so a cut after 23 would split it; it is dropped whole.
test.each([
  ['n'.repeat(24), 'n'.repeat(24)],
  ['n'.repeat(30), `${'n'.repeat(23)}…`],
  [`${'n'.repeat(22)}🌿${'n'.repeat(8)}`, `${'n'.repeat(22)}…`],
])('the note %s is shown as %s', (note, text) => {
  expect(planBadge({ captain_note: note }, now)?.text).toBe(text);
});

// Minutes are rounded before the unit is chosen: 59.6 becomes 60 and reads as one hour, while 90
// minutes are cut down to one full hour.
test.each([
  [90, 'متأخر ١ س'],
  [59.6, 'متأخر ١ س'],
  [59.4, 'متأخر ٥٩ د'],
  [0.5, 'متأخر ١ د'],
  [0.4, ''],
  [-30, ''],
])('a plan %d minutes ago reads "%s"', (minutes, late) => {
  expect(planBadge({ captain_eta: minutesAgo(minutes) }, now)?.late).toBe(late);
});
