/*
 * Checks which saved texts become a place on the map and which give null.
 */
import { destination } from './destination';

/**
 * Spells out both links for a pair, so a change in either format fails here.
 */
const at = (lat: number, lng: number) => ({
  kind: 'coords',
  lat,
  lng,
  url: `geo:${lat},${lng}?q=${lat},${lng}`,
  fallback: `https://www.google.com/maps/search/?api=1&query=${lat},${lng}`,
});

// Pairs out of range are passed over, not fatal: in `q=95,36 33.51,36.27` the latitude 95 exceeds
// 90 and the second pair wins. Likewise `q=133.5,36.2` yields to `ll`. A known map link without a
// pair stays a link.
test.each([
  ['33.5138, 36.2765', at(33.5138, 36.2765)],
  ['-33.5,36', at(-33.5, 36)],
  ['geo:33.5138, 36.2765', at(33.5138, 36.2765)],
  ['GEO:33.5,36.25;crs=wgs84?z=14', at(33.5, 36.25)],
  ['geo:0,0?q=33.51,36.27(%D8%A8%D9%8A%D8%AA)', at(33.51, 36.27)],
  ['geo:0,0?q=95,36%2033.51%2C36.27', at(33.51, 36.27)],
  ['geo:0,0?q=المزة', null],
  ['geo:91,36', null],
  ['33.5,181', null],
  ['المزة 33.5138,36.2765', null],
  ['https://www.google.com/maps?q=133.5,36.2&ll=33.5,36.2', at(33.5, 36.2)],
  ['https://maps.google.com.sy/maps/place/x/@33.5,36.2,15z', at(33.5, 36.2)],
  ['https://maps.app.goo.gl/AbC', { kind: 'link', url: 'https://maps.app.goo.gl/AbC' }],
  ['HTTPS://WAZE.com/ul?navigate=yes', { kind: 'link', url: 'https://waze.com/ul?navigate=yes' }],
  ['https://google.com.attacker.test/maps?q=33.5,36.2', null],
  ['https://maps.test/?q=33.5,36.2', null],
  ['ftp://google.com/?q=33.5,36.2', null],
  ['  ', null],
  [null, null],
])('%s', (value, place) => expect(destination(value)).toEqual(place));

test('a pair given in numbers comes first, unless it lies nowhere on earth', () => {
  // Valid numbers win over the text. Below, latitude 134.5 is beyond 90, so the text is used.
  expect(destination('33,36', 34.5, 35.5)).toEqual(at(34.5, 35.5));
  expect(destination('33,36', 134.5, 35.5)).toEqual(at(33, 36));
});
