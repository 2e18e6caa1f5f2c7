/*
 * Checks how the parts are joined: a part is dropped when an earlier one contains it, but a
 * longer, later part stays whole.
 */
import { fullAddress } from './full-address';

test.each([
  ['دمشق', 'دمشق', 'المزة، شارع 3', 'دمشق، المزة، شارع 3'],
  [undefined, 'المزة', 'بناء 4', 'حلب، المزة، بناء 4'],
  ['دمشق', ' ', 'دمشق، المزة', 'دمشق، دمشق، المزة'],
  ['ريف دمشق', 'دمشق', null, 'ريف دمشق'],
])('province %s, area %s, address %s', (province, area, customer_address, whole) => {
  expect(fullAddress({ governorate: 'حلب', customer_address }, area, province)).toBe(whole);
});
