/*
 * Checks that the scheme, query and fragment are dropped and a single leading slash remains, while
 * an empty link stays empty.
 */
import { pathOfLink } from './address';

test.each([
  ['', ''],
  ['tavrel://', '/'],
  ['tavrel://orders', '/orders'],
  ['tavrel:///orders?order=5#top', '/orders'],
  ['tavrel://?order=5', '/'],
])('%j leads to %j', (link, path) => {
  expect(pathOfLink(link)).toBe(path);
});
