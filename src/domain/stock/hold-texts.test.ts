/*
 * Checks the wording for missing stock: the shortage summary and the expected day, counted in
 * Damascus days.
 */
import type { HoldLine } from '@/domain/records/stock';
import { etaLabel, holdSummary } from './hold-texts';

/**
 * Each line is short by 2, hence the ×2 after each named product.
 */
const line = (name: string): HoldLine => ({
  product_id: name,
  name,
  state: 'out',
  short: 2,
  needed: 3,
  incoming: 0,
  eta_basis: 'transit',
  transfer: null,
});

test.each([
  [['صابون'], 'ينقص صابون ×2'],
  [['صابون', 'زيت'], 'ينقص صابون ×2، زيت ×2'],
  [['صابون', 'زيت', 'عطر', 'كريم', 'شامبو'], 'ينقص صابون ×2، زيت ×2 و3 غيرها'],
])('names two missing products and counts the others: %j', (names, summary) => {
  expect(holdSummary({ lines: names.map(line) })).toBe(summary);
});

// 22:00 of the second of March in Damascus.
const now = Date.parse('2025-03-02T19:00:00Z');

// At 21:00 UTC Damascus is already on the next day, so one minute separates today from tomorrow,
// and ten days from a plain date.
test.each([
  [null, 'غير محدد'],
  ['soon', 'غير محدد'],
  ['2025-03-02T19:00:00Z', 'متوقع الآن'],
  ['2025-03-02T20:59:00Z', 'متوقع اليوم'],
  ['2025-03-02T21:00:00Z', 'متوقع غداً'],
  ['2025-03-04T08:00:00Z', 'متوقع خلال يومين'],
  ['2025-03-12T20:59:00Z', 'متوقع خلال 10 أيام'],
  ['2025-03-12T21:00:00Z', 'متوقع 13/3'],
])('stock expected at %s: %s', (eta, label) => expect(etaLabel(eta, now)).toBe(label));
