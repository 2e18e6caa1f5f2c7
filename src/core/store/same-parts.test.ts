/*
 * Checks that unchanged parts of a new day keep their old identity, and that values which only
 * look alike are not taken for the same.
 */
import { withSameParts, withSameRecords } from './same-parts';

const order = (id: string, total: number) => ({ id, total, items: [{ id: `${id}-item`, qty: 1 }] });
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

test('what did not change stays the same object, also behind a new neighbour', async () => {
  const before = { orders: [order('a', 1), order('b', 2)], notes: ['x', 'y'], savedAt: 1 };
  const after = copy({ ...before, orders: [order('new', 9), ...before.orders], savedAt: 2 });
  after.orders[2] = order('b', 3);

  // Gets its own copy, because sharing writes the earlier parts into the object it is given.
  const inPieces = await withSameRecords(before, copy(after));
  expect(inPieces).toEqual(after);
  // Order a moved from place 0 to 1, so it is found by its id.
  expect(inPieces.orders[1]).toBe(before.orders[0]);

  const shared = withSameParts(before, after);
  expect(shared).toEqual(after);
  expect(shared.notes).toBe(before.notes);
  expect(shared.orders[1]).toBe(before.orders[0]);
  expect(shared.orders[2]).not.toBe(before.orders[1]);
  expect(shared.orders[2]?.items).toBe(before.orders[1]?.items);
  expect(withSameParts(before, copy(before))).toBe(before);
});

test.each([
  [{ a: undefined }, {}],
  [{}, { a: undefined }],
  [[1, 2], [1]],
  [{ 0: 1 }, [1]],
  [null, { a: 1 }],
  [{ a: 1 }, null],
])('%j is not %j', (before, after) => {
  // Strict, since `toEqual` takes a missing key and an undefined one for equal.
  expect(withSameParts(before, after)).toStrictEqual(after);
});
