/*
 * Compares `jsonText` with `JSON.stringify`.
 */
import { jsonText } from './json-text';

test('writes in pieces what JSON.stringify writes at once', async () => {
  // Undefined and functions vanish from objects but become null in arrays; the date goes through
  // `toJSON`.
  const day = {
    owner: 'سامر "الأول"',
    'a "name"': undefined,
    savedAt: new Date(0),
    orders: [{ id: 1, items: [[], {}], note: undefined }, undefined, null, Number.NaN],
    operations: { followups: [{ id: 'x' }], areas: [], call: () => 1 },
  };
  for (const value of [{ key: 'k', value: day }, day, [], {}, 'text', null, 0]) {
    expect(await jsonText(value)).toBe(JSON.stringify(value));
  }
});
