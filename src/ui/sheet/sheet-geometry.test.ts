/*
 * Checks the sizes and places by hand-worked numbers for a window of 390 by 844.
 */
import { bottomSheetGeometry, popoverGeometry } from './sheet-geometry';

const insets = { top: 30, right: 0, bottom: 20, left: 0 };
const phone = { window: { width: 390, height: 844 }, insets, available: 844 };

test('a bottom sheet leaves room for the insets and the keyboard', () => {
  // The width is 390 - 24 = 366. The insets would leave 844 - 42 - 32 = 770 of height, so the
  // share of 0.88, 742.72, is the smaller limit.
  expect(bottomSheetGeometry(phone)).toMatchObject({ width: 366, maxHeight: 0.88 * 844 });
  expect(bottomSheetGeometry({ ...phone, available: 500 }).maxHeight).toBe(500 - 42 - 32);
  // Only 26 units would remain, so the minimum of 120 holds.
  expect(bottomSheetGeometry({ ...phone, available: 100 }).maxHeight).toBe(120);
  expect(bottomSheetGeometry({ ...phone, window: { width: 1200, height: 844 } }).width).toBe(760);
});

test.each([
  ['under its anchor', { x: 20, y: 60, width: 48, height: 48 }, { top: 116, left: 12 }],
  [
    'higher near the lower edge',
    { x: 340, y: 780, width: 40, height: 40 },
    { top: 844 - 240 - 32, left: 12 },
  ],
])('a popover stands %s', (_, anchor, place) => {
  expect(popoverGeometry(phone, anchor)).toMatchObject(place);
});
