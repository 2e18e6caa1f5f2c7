/*
 * Checks the review of edited preferences: which rows a change produces, how one row is taken
 * back, and what the defaults replace.
 */
import { defaults, type Preferences } from '@/domain/preferences';
import { changesOf, defaultEdits, openDraft, undo } from './draft-record';
import { sectionOf } from './pref-fields';

/**
 * Rewrites only the named entries of the default `lenses` text and keeps the rest, so a test
 * changes one list without spelling out all of them.
 */
const lenses = (change: Record<string, string>) =>
  defaults.lenses.replace(/(\w+)=([^;]+)/g, (entry, key) => (change[key] ? `${key}=${change[key]}` : entry));

// Each case is a change to the defaults and the rows expected from it. The last case changes only
// properties that have no field, so the review stays empty.
test.each<[Partial<Preferences>, string[]]>([
  [{ theme: 'night' }, ['الثيم: أخضر Olvessa ← ليل عميق']],
  [
    { haptics: false, cardItems: true },
    ['الاهتزاز عند التفاعل: مفعّل ← متوقف', 'أسماء المنتجات على البطاقة: مخفي ← ظاهر'],
  ],
  [
    { navTabs: 'orders,profits,home,account', privateProfit: true },
    [
      'خانات القائمة: اليوم، الطلبات، المخزون، حسابي ← الطلبات، أرباحي، اليوم، حسابي',
      'إضافة ربحي على البيع الخاص: متوقف ← مفعّل',
    ],
  ],
  [
    { lenses: lenses({ in_delivery: '0.plan', done: '0.amount' }) },
    [
      'ترتيب «قيد التوصيل»: وقتك المخطط، حسب المنطقة ← وقتك المخطط',
      'ترتيب «المنتهية»: الأحدث ← الأعلى مبلغاً',
    ],
  ],
  [{ lenses: '' }, []],
  [{ areaOrder: 'mazzeh' }, ['ترتيب مجموعات المناطق: الافتراضي ← مخصّص']],
  [{ sort: 'oldest', collapsedAreas: 'mazzeh', ordersMode: 'shipping', pickupReminderTemplate: 'مرحباً' }, []],
])('the review of %j', (change, rows) => {
  // The whole record is compared, so a row that nobody asked for fails the test too.
  const changes = changesOf(defaults, { ...defaults, ...change });
  expect(changes.map(({ label, before, after }) => `${label}: ${before} ← ${after}`)).toEqual(rows);
  for (const { key } of changes) expect(sectionOf(key)).toBeDefined();
});

test('taking one list back leaves the others as they were edited', () => {
  const draft = { ...defaults, lenses: lenses({ assigned: '0.amount', done: '0.amount' }) };
  // Both lists live in the single property `lenses`; undoing 'lens:assigned' must rewrite its own
  // part and keep the edit of 'done'.
  const record = undo({ ...openDraft(defaults), draft }, defaults, 'lens:assigned');
  expect(changesOf(defaults, record.draft).map(({ key }) => key)).toEqual(['lens:done']);
});

test('the defaults replace every edited choice, and nothing else', () => {
  const own: Preferences = {
    ...defaults,
    theme: 'night',
    manualOrders: 'done=a',
    lenses: lenses({ done: '1.amount' }),
  };
  // Properties that the editor does not own; they must survive although `defaultEdits` is spread
  // last.
  const elsewhere = { ordersMode: 'shipping', basketY: 0.2, collapsedAreas: 'mazzeh' } as const;
  expect({ ...own, ...elsewhere, ...defaultEdits }).toEqual({ ...defaults, ...elsewhere });
});
