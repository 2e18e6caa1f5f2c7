/*
 * Checks the pure functions behind the gallery and the cart: filtering and order, categories,
 * quantities and typed profits.
 */
import type { CatalogProduct } from '@/domain/records/sale';
import { typedProfit, withQuantity } from './cart/edited-cart';
import { categoriesOf, visibleProducts } from './gallery/visible-products';

/**
 * The name doubles as the id, so the cart test can name a product by it.
 */
const product = (name: string, more: Partial<CatalogProduct> = {}): CatalogProduct => ({
  id: name,
  name,
  admin_price: 10,
  available: 3,
  ...more,
});

const products = [
  product('ملح', { category: 'مطبخ', code: '77' }),
  product('بن', { available: 0, category: 'مشروبات' }),
  product('شاي', { category: 'مشروبات' }),
];

// The product without stock comes last whatever its name. Spaces and Arabic digits around and in
// the code still find 77, and search and category must both match.
test.each<[string, string | null, string[]]>([
  ['', null, ['شاي', 'ملح', 'بن']],
  [' ٧٧ ', null, ['ملح']],
  ['', 'مشروبات', ['شاي', 'بن']],
  ['شاي', 'مطبخ', []],
])('a search for «%s» in %s', (search, category, expected) => {
  expect(visibleProducts(products, search, category).map(({ name }) => name)).toEqual(expected);
});

test('categories stand as the catalogue names them', () => {
  expect(categoriesOf(products)).toEqual(['مطبخ', 'مشروبات']);
});

test('a cart line follows the stepper within what there is, and leaves at none', () => {
  const cart = [{ product: product('شاي'), qty: 2, profit: 0 }];
  // Asked for 9 with 3 available, the line gets 3.
  expect(withQuantity(cart, 'شاي', 9)).toMatchObject([{ qty: 3 }]);
  expect(withQuantity(cart, 'شاي', 0)).toEqual([]);
});

test.each([
  ['١٬٥٠٠', Number.NaN],
  ['1,500', 1500],
  ['٢٫', Number.NaN],
  ['٢٥', 25],
  ['  ', 0],
])('a profit typed as «%s»', (text, expected) => {
  // `toBe` compares with Object.is, so an expected NaN matches NaN, which `===` would not.
  expect(typedProfit(text)).toBe(expected);
});
