/*
 * Pins down how typed amounts become numbers, how draft rows become bands and back, which fault is
 * reported for which input, which band an order falls in, and how bands are summed up in words.
 */
import {
  addRow,
  type BandDraft,
  draftFromTiers,
  feeFor,
  parseAmount,
  removeRow,
  tierSummary,
  tiersFromDraft,
} from './fee-bands';

/**
 * Positions will do as keys here, since tiersFromDraft doesn't read them and removeRow goes by
 * index.
 */
const rows = (...typed: [to: string, fee: string][]): BandDraft[] =>
  typed.map(([to, fee], index) => ({ key: String(index), to, fee }));

/**
 * Each start is one above the end before it, just as rowFrom works it out from the typed ends.
 */
const bands = [
  { from: 0, to: 100_000, fee: 1500 },
  { from: 100_001, to: 250_000, fee: 2500 },
  { from: 250_001, to: null, fee: 4000 },
];

// 12.345 fails on its third decimal, and the last case on its thirteenth digit.
test.each([
  ['1,500', 1500],
  ['١٬٥٠٠', 1500],
  ['1 500', 1500],
  ['1500٫5', 1500.5],
  ['0', 0],
  ['12.345', Number.NaN],
  ['-5', Number.NaN],
  ['', Number.NaN],
  ['1234567890123', Number.NaN],
])('"%s" reads %d', (text, expected) => {
  expect(parseAmount(text)).toBe(expected);
});

// The lone space counts as a blank end, so the third band gets null.
test('typed bands follow one another, and come back as they were written', () => {
  const typed = rows(['100,000', '1,500'], ['250,000', '2,500'], [' ', '4,000']);
  expect(tiersFromDraft(typed)).toEqual({ tiers: bands, issues: [] });
  expect(tiersFromDraft(draftFromTiers(bands)).tiers).toEqual(bands);
});

// Each draft has exactly one fault. In the third, the second band starts at 100,000 + 1, so an end
// of 5 lies below it.
test.each<[BandDraft[], string]>([
  [rows(['', '1'], ['', '1']), 'اكتب نهاية هذه الشريحة؛ الأخيرة وحدها تبقى «وما فوق»'],
  [rows(['100.5', '1']), 'اكتب النهاية مبلغاً صحيحاً بالليرة'],
  [rows(['100,000', '1'], ['5', '1']), 'النهاية يجب ألا تقل عن البداية (100,001 ل.س)'],
  [rows(['5', 'x']), 'اكتب رسوم التحصيل بالليرة'],
])('a fault is named where it is: %#', (typed, message) => {
  expect(tiersFromDraft(typed).issues.map((issue) => issue.message)).toEqual([message]);
});

// 100,000.5 is still under 100,000 + 1 and so stays in the first band.
test.each([
  [100_000, 1500],
  [100_000.5, 1500],
  [100_001, 2500],
  [9_000_000, 4000],
])('an order of %d costs %d', (amount, fee) => {
  expect(feeFor(bands, amount)).toBe(fee);
  expect(feeFor(bands.slice(0, 2), 250_001)).toBeUndefined();
});

// Removing the third row hands its blank end to the second, whose 20 is lost.
test('the last band stays open when the open one is removed, and new bands have keys of their own', () => {
  const open = removeRow(rows(['10', '1'], ['20', '2'], ['', '3']), 2);
  expect(open.map(({ to }) => to)).toEqual(['10', '']);
  expect(removeRow(open, 0)).toHaveLength(1);
  const grown = addRow(addRow([]));
  expect(new Set(grown.map(({ key }) => key)).size).toBe(2);
});

test.each([
  [bands.slice(0, 1), 'شريحة واحدة · 1,500\u00a0ل.س لكل طلب'],
  [bands, '3 شرائح · من 1,500 إلى 4,000\u00a0ل.س'],
  [Array.from({ length: 11 }, () => ({ from: 0, to: 1, fee: 2 })), '11 شريحة · 2\u00a0ل.س لكل طلب'],
  [[], 'لم تُحدَّد بعد'],
])('bands in a few words: %#', (tiers, words) => {
  expect(tierSummary(tiers)).toBe(words);
});
