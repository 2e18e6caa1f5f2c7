/*
 * Feeds stored values of many shapes to normalizePreferences and expects a complete record each
 * time. Invalid fields are repaired one by one, so a bad value does not cost the others.
 */
import { defaults, normalizePreferences, type Preferences } from './preferences';

// Unknown keys such as retired are dropped.
test.each([[undefined], [null], [7], ['theme'], [[]], [{ retired: true }]])(
  '%j gives the defaults',
  (stored) => {
    expect(normalizePreferences(stored)).toEqual(defaults);
  },
);

/**
 * 210 ids exceed both list limits, 200 for areas and 20 for statuses.
 */
const ids = Array.from({ length: 210 }, (_, index) => `id-${index}`);

// Options must match exactly: 'Night' and the number 5 both fall back. A numeric basketY is
// clamped to 0 through 1, but text gives the default. The profits tab survives only with
// privateProfit on. Repeated ids stay in collapsedAreas and are removed from areaOrder.
test.each<[{ [Key in keyof Preferences]?: unknown }, Partial<Preferences>]>([
  [
    { theme: 'Night', deliveryHold: 5 },
    { theme: 'cedar', deliveryHold: '3' },
  ],
  [
    { theme: 'night', deliveryHold: '5' },
    { theme: 'night', deliveryHold: '5' },
  ],
  [
    { haptics: 'false', hideBalance: 1, navPlus: false },
    { haptics: true, hideBalance: false, navPlus: false },
  ],
  [{ basketY: 1.7 }, { basketY: 1 }],
  [{ basketY: -3 }, { basketY: 0 }],
  [{ basketY: '0.5' }, { basketY: 1 }],
  [{ navTabs: 'profits,orders' }, { navTabs: 'orders,account,home,stock' }],
  [
    { navTabs: 'profits,orders', privateProfit: true },
    { navTabs: 'profits,orders,account,home', privateProfit: true },
  ],
  [{ collapsedAreas: 'a,,b c,a' }, { collapsedAreas: 'a,a' }],
  [{ collapsedAreas: ids.join() }, { collapsedAreas: ids.slice(0, 200).join() }],
  [{ areaOrder: `id-1,${ids.join()}` }, { areaOrder: ['id-1', 'id-0', ...ids.slice(2, 200)].join() }],
  [{ statusOrder: ids.join() }, { statusOrder: ids.slice(0, 20).join() }],
  [{ manualOrders: 'done=b,a,b;assigned=' }, { manualOrders: 'done=b,a' }],
  [{ pickupReminded: '2025-3-1:a' }, { pickupReminded: '' }],
  [{ pickupReminderTemplate: ' \n ' }, { pickupReminderTemplate: '' }],
  [{ pickupReminderTemplate: ` ${'x'.repeat(700)}` }, { pickupReminderTemplate: 'x'.repeat(600) }],
  // Half of the herb would remain.
  [{ pickupReminderTemplate: `${'x'.repeat(599)}🌿` }, { pickupReminderTemplate: 'x'.repeat(599) }],
])('%j is kept as %j', (stored, kept) => {
  // Each row names only the fields that matter; the rest must equal the defaults.
  expect(normalizePreferences(stored)).toEqual({ ...defaults, ...kept });
});

test('the defaults are their own normal form', () => {
  // Spelling the strings out exposes any change to the default tabs or lenses.
  expect(defaults).toMatchObject({
    navTabs: 'home,orders,stock,account',
    lenses: 'assigned=1.oldest;in_delivery=1.plan;followup=0.overdue;postponed=0.soonest;done=0.newest',
  });
});
