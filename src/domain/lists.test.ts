/*
 * Covers taking unseen items from a list and choosing what follows an item that leaves it. The
 * last element falls back to the one before it, and an unknown item has no successor.
 */
import { pendingNew, successor } from './lists';

test('new items are taken once, and only those that are accepted', () => {
  const items = [{ id: 'known' }, { id: 'a' }, { id: 'refused' }, { id: 'a' }, { id: 'b' }];
  const taken = pendingNew(new Set(['known']), items, ({ id }) => id !== 'refused');
  expect(taken).toEqual([{ id: 'a' }, { id: 'b' }]);
});

test.each([
  ['a', 'b'],
  ['c', 'b'],
  ['x', null],
])('after %s comes %s', (item, next) => {
  expect(successor(['a', 'b', 'c'], item)).toBe(next);
});
