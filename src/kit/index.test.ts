/*
 * Pins the kit's public surface: the number of runtime exports, none of them undefined, with
 * certain inner parts held back under their own names.
 */
import { REST } from '@/kit/mark/scenes/track';
import * as kit from './index';

test('the entry offers the kit whole, and keeps its inner parts', () => {
  const offered = Object.entries(kit);
  expect(offered).toHaveLength(147);
  expect(offered.filter(([, value]) => value === undefined)).toEqual([]);
  // REST leaves only under this alias; the list below forbids the bare name.
  expect(kit.PORTAL_REST).toBe(REST);
  const inner = [
    'T',
    'Chevron',
    'rtlRow',
    'Press',
    'REST',
    'drumRoll',
    'slideRelease',
    'bareName',
    'counted',
  ];
  expect(offered.filter(([name]) => inner.includes(name))).toEqual([]);
});
