/*
 * Checks that routeName gives known paths underscored names and hides an unknown path's text.
 */
import { routeName } from './screens';

test.each([
  ['/', 'screen_index'],
  ['/stock-invoices', 'screen_stock_invoices'],
  ['/captain', 'screen_captain'],
  ['/0991234567', 'screen__not_found'],
])('%j is called %s', (path, name) => {
  expect(routeName(path)).toBe(name);
});
