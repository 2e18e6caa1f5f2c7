/*
 * Checks both barcode functions on the same text, since a code can be valid without looking like
 * one, and the reverse.
 */
import { looksLikeBarcode, validBarcode } from './barcode';

test.each([
  ['123', false, false],
  [' ١٢ ٣٤\u00a0', true, true],
  ['12.4', true, true],
  ['AB-12/3', true, false],
  ['12,34', false, false],
  ['1'.repeat(64), true, true],
  ['1'.repeat(65), false, true],
  ['كود1234', false, false],
])('tells whether %s is a barcode and looks like one', (text, valid, likely) => {
  expect([validBarcode(text), looksLikeBarcode(text)]).toEqual([valid, likely]);
});
