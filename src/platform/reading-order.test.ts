/*
 * Checks where inReadingOrder puts its invisible marks, by swapping each for a visible letter
 * before comparing.
 */
import { inReadingOrder } from './reading-order';

/** The marks as letters that can be seen. */
const seen = (text: string) =>
  inReadingOrder(text).replaceAll('\u2066', '<').replaceAll('\u2069', '>').replaceAll('\u200f', '|');

test.each([
  ['الطلب #102 · سمر', 'الطلب <#102> · سمر'],
  ['الفرق −5,000.5 ل.س', 'الفرق <−5,000.5> ل.س'],
  ['الرقم 0944 123 456 للاتصال', 'الرقم <0944 123 456> للاتصال'],
  ['إلى +963 944 123 456', 'إلى <+963 944 123 456>'],
  ['وصلت 2026-12-05', 'وصلت <2026-12-05>'],
  ['المرجع OV-DEP-57 من 10-12 قطعة، 3.5 كغ', 'المرجع OV-DEP-57 من 10-12 قطعة، 3.5 كغ'],
  ['إلى \u2068#102\u2069', 'إلى \u2068#102>'],
  ['Al Hamra، بناء 4', '|Al Hamra، بناء 4'],
  ['#102 · 185,000', '|<#102> · 185,000'],
  ['185,000', '185,000'],
  ['Al Hamra 4', 'Al Hamra 4'],
])('%s', (text, drawn) => {
  expect(seen(text)).toBe(drawn);
});
