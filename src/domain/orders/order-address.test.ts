/*
 * Checks the door address line, the map link and the order note, each against literal results. The
 * address and link cases are tables of partial inputs, including null, empty and unusable values.
 */
import { testOrder } from '@/domain/order-fixture';
import { doorLine, mapLink } from './order-address';
import { fulfillmentNote } from './order-note';

test.each([
  [null, ''],
  [{ street: 'الثورة', building: '4', floor: '2', apartment: '7' }, 'الثورة، بناء 4، الطابق 2، شقة 7'],
  [{ street: '', building: '4', landmark: 'جانب الفرن' }, 'بناء 4 — جانب الفرن'],
  [{ landmark: 'جانب الفرن' }, ' — جانب الفرن'],
])('the door address %j', (address, line) => {
  expect(doorLine(address)).toBe(line);
});

// URL parsing lowercases the scheme and host and encodes the space. The geo and javascript links
// parse but have the wrong protocol, while the bare coordinates do not parse at all; each gives
// null. Only an empty or missing map_url leads to the address search.
test.each([
  [{ map_url: 'HTTPS://Maps.Example/a b' }, 'https://maps.example/a%20b'],
  [{ map_url: 'geo:33.5,36.3', customer_address: 'دمشق' }, null],
  [{ map_url: 'javascript:alert(1)' }, null],
  [{ map_url: '33.5, 36.3' }, null],
  [{ map_url: '', customer_address: 'a&b' }, 'https://www.google.com/maps/search/?api=1&query=a%26b'],
  [{}, 'https://www.google.com/maps/search/?api=1&query='],
])('the map link of %j', (fields, link) => {
  expect(mapLink(testOrder(fields))).toBe(link);
});

test('a marketer order hides its advertisement references', () => {
  const reference = 'ADS-0f8fad5b-d9cb-469f-a165-70867728950e';
  const note = (order_source: 'marketer_app' | undefined, text?: string) =>
    fulfillmentNote(testOrder({ order_source, note: text }));
  expect(note('marketer_app', reference)).toBe('');
  expect(note('marketer_app', `${reference.toLowerCase()} اتصل قبل الوصول ${reference}`)).toBe(
    'اتصل قبل الوصول',
  );
  // One more digit after the reference removes the word boundary that the pattern needs, so the
  // text stays whole.
  expect(note('marketer_app', `${reference}0`)).toBe(`${reference}0`);
  expect(note(undefined, reference)).toBe(reference);
  expect(note('marketer_app')).toBeUndefined();
});
