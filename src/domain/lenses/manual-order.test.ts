/*
 * These tests cover the captain's hand-made order: reading it from text, writing it back, applying
 * it to items and moving one item. Malformed or excess ids are dropped quietly, and operations
 * that change nothing must return the very array they were given.
 */
import { moveItem, orderBy, parseIdList, parseManual, serializeManual } from './manual-order';

test('a stored manual order keeps the valid ids of the known lists', () => {
  // "c d" fails for its space, the repeated a is dropped, and only what stands between the first
  // two equals signs is read for `done`. A list without ids becomes empty and is then left out of
  // the written text.
  const manual = parseManual('assigned=a,b,a,c d;done=x=y;followup;zzz=q');
  expect(manual).toEqual({ assigned: ['a', 'b'], done: ['x'], followup: [] });
  expect(serializeManual(manual)).toBe('assigned=a,b;done=x');
  expect(parseManual(7)).toEqual({});
});

test('a manual order holds at most 80 orders', () => {
  const ids = Array.from({ length: 90 }, (_, index) => `id-${index}`);
  expect(parseManual(`done=${ids.join()}`).done).toEqual(ids.slice(0, 80));
  expect(serializeManual({ done: ids })).toBe(`done=${ids.slice(0, 80).join()}`);
});

test('an id list holds valid ids once, up to its limit', () => {
  expect(parseIdList(`a,b,a,,é,${'x'.repeat(41)}`)).toEqual(['a', 'b']);
  expect(parseIdList('a,b', 1)).toEqual(['a']);
  expect(parseIdList(['a'])).toEqual([]);
});

test('saved items come first in saved order, the others stay as they were', () => {
  const items = ['w', 'a', 'x', 'b'];
  const key = (item: string) => item;
  expect(orderBy(items, key, ['b', 'gone', 'a'])).toEqual(['b', 'a', 'w', 'x']);
  // A repeated id keeps its first place. If the last one counted, b would fall behind a.
  expect(orderBy(items, key, ['b', 'a', 'b'])).toEqual(['b', 'a', 'w', 'x']);
  expect(orderBy(items, key, [])).toBe(items);
});

// The target counts in the list after removal: taking a from "abc" leaves "bc", and position 1
// gives "bac". Targets beyond either end are held to that end.
test.each([
  [0, 5, 'bca'],
  [0, 1, 'bac'],
  [2, 0, 'cab'],
  [2, -3, 'cab'],
])('an item moves from %i to %i', (from, to, moved) => {
  expect(moveItem(['a', 'b', 'c'], from, to).join('')).toBe(moved);
});

test.each([
  [1, 1],
  [3, 0],
  [-1, 0],
])('moving from %i to %i changes nothing', (from, to) => {
  const list = ['a', 'b', 'c'];
  expect(moveItem(list, from, to)).toBe(list);
});
