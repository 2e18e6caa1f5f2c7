/*
 * Checks the search by name and code: outer spaces and letter case do not matter, Arabic and
 * Persian digits match ASCII ones, and an empty search keeps all products in order.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import { findProducts } from './find-products';

const product = (name: string, code: string | null = null): CatalogProduct => ({
  id: name,
  name,
  code,
  admin_price: 1,
  available: 0,
});

test.each([
  ['', ['عطر ٥٠ مل', 'Shampoo', 'صابون']],
  [' shamp ', ['Shampoo']],
  ['b۱', ['صابون']],
  ['٥٠', ['عطر ٥٠ مل']],
  ['50', ['عطر ٥٠ مل']],
  ['لا شيء', []],
])('"%s" finds %j', (search, names) => {
  const products = [product('عطر ٥٠ مل'), product('Shampoo', 'H2'), product('صابون', 'B١٢')];
  expect(findProducts(products, search).map(({ name }) => name)).toEqual(names);
});
