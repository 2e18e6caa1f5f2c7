/*
 * Pins down which colour notations are understood, how opacity is clamped and rounded, and where
 * light fills begin.
 */
import { isLight, withAlpha } from './colors';

test.each([
  ['#abc', 0.5, 'rgba(170,187,204,0.5)'],
  ['#1A2b3c4d', 2, 'rgba(26,43,60,1)'],
  [' rgb(1, 2, 3) ', -1, 'rgba(1,2,3,0)'],
  ['RGBA( 8 ,30,18,0.70)', 0.5, 'rgba(8,30,18,0.5)'],
  ['#0f4a2b', 0.12345, 'rgba(15,74,43,0.123)'],
  [' transparent', 0.3, ' transparent'],
  ['#abcd', 0.3, '#abcd'],
  ['rgb(10%, 2%, 3%)', 0.3, 'rgb(10%, 2%, 3%)'],
])('%s at %d is %s', (color, alpha, expected) => {
  expect(withAlpha(color, alpha)).toBe(expected);
});

// The two greys enclose the threshold of 0.5: channel 188 has a luminance of about 0.503, channel
// 187 about 0.497.
test.each([
  ['#ffffff', true],
  ['#bcbcbc', true],
  ['#bbbbbb', false],
  ['#d4aa5c', false],
  ['rgba(255, 255, 255, 0.1)', true],
  ['transparent', false],
])('%s needs dark ink: %s', (color, light) => {
  expect(isLight(color)).toBe(light);
});
