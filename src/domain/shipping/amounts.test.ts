/*
 * Checks how an order's money fields become the amounts on its card: the sum that stands in for a
 * missing total, what is still due under each payment method, and the fee line that follows that
 * method.
 */
import { collectionLine, shippingAmounts } from './amounts';

const order = { items_total: '20000', delivery_fee: 5000 };

test('without a total the parts are added up', () => {
  expect(shippingAmounts(order)).toMatchObject({ collection: null, total: 25_000, due: 25_000 });
  expect(shippingAmounts({ ...order, collection_fee: 500 })).toMatchObject({
    collection: 500,
    total: 25_500,
  });
  // A stored total of 0 stays 0, because only null or undefined leads to the sum of the parts,
  // here 25,000.
  expect(shippingAmounts({ ...order, total: 0 })).toMatchObject({ total: 0 });
});

test.each([
  ['cash', 'paid', 25_000, 'يدفعه الزبون للشركة'],
  ['shamcash_prepaid', 'paid', 0, 'دفعه الزبون مسبقاً بشام كاش'],
  ['shamcash_prepaid', null, 0, 'بانتظار دفع الزبون المسبق بشام كاش'],
] as const)('%s, %s: the customer owes the carrier %i', (payment_method, payment_status, due, headline) => {
  expect(shippingAmounts({ ...order, payment_method, payment_status })).toMatchObject({ due, headline });
});

test('a prepaid order has no collection fee, whatever its record says', () => {
  // The stored fee of 500 is ignored here, since the prepaid branch returns before the fee is
  // read.
  expect(collectionLine({ payment_method: 'shamcash_prepaid', collection_fee: 500 })?.amount).toBe(0);
  expect(collectionLine({ payment_method: 'cash', collection_fee: '500' })?.amount).toBe(500);
  expect(collectionLine({ payment_method: 'cash', collection_fee: null })).toBeNull();
});
