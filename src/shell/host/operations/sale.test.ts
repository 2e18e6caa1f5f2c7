import { NetworkError } from '@/core/backend/errors';
import { testHost } from '@/shell/host/host.fixture';

const tea = { id: 'tea', name: 'شاي', admin_price: 10, available: 2 };
const salt = { ...tea, id: 'salt', name: 'ملح' };

test('the cart never takes more than there is', async () => {
  const { host, addToCart } = testHost();
  for (const product of [tea, salt, tea, tea]) await addToCart(product);
  expect(host.get().cart.map(({ product, qty }) => [product.id, qty])).toEqual([
    ['tea', 2],
    ['salt', 1],
  ]);
});

test('the same sale keeps its request id until it is recorded, a changed one gets its own', async () => {
  const { host, api, addToCart, submitSale } = testHost({}, 'sale');
  const requests = () => api.submitSale.mock.calls.map(([id]: unknown[]) => id);
  await addToCart(tea);
  api.submitSale.mockRejectedValueOnce(new NetworkError()).mockRejectedValueOnce(new Error('مرفوض'));

  await submitSale('قرب الجامع');
  expect(host.get()).toMatchObject({ cart: [{ qty: 1 }], toast: { error: true } });
  // The cart was closed meanwhile, and its note with it.
  await submitSale('');
  await addToCart(tea);
  await submitSale('قرب الجامع');

  const [first, again, changed] = requests();
  expect(again).toBe(first);
  expect(changed).not.toBe(first);
  expect(host.get()).toMatchObject({
    cart: [],
    products: null,
    landing: { id: 'sale-1', from: null },
    toast: { text: 'أُنشئ الطلب الخاص #900', error: false },
  });
  expect(host.scene().screen).toBe('orders');

  await addToCart(tea);
  await addToCart(tea);
  await submitSale('قرب الجامع');
  expect(new Set(requests()).size).toBe(3);
});

test('a sale that is recorded late moves nobody who has gone on to something else', async () => {
  const { host, api, addToCart, submitSale } = testHost({}, 'sale');
  await addToCart(tea);
  api.submitSale.mockImplementationOnce(async () => {
    host.setScene({ screen: 'stock-invoices' });
    return { order_id: 'sale-1', order_no: 900 };
  });
  await submitSale('');
  expect(host.scene().screen).toBe('stock-invoices');
  expect(host.get()).toMatchObject({ cart: [], toast: { text: 'أُنشئ الطلب الخاص #900' } });
});

test('what joins the cart while a sale is on its way stays there', async () => {
  const { host, api, addToCart, submitSale, openSheet } = testHost({}, 'sale');
  await addToCart(tea);
  api.submitSale.mockImplementationOnce(async () => {
    await addToCart(tea);
    await addToCart(salt);
    openSheet({ kind: 'cart' });
    return { order_id: 'sale-1', order_no: 900 };
  });
  await submitSale('');
  expect(host.get().cart.map(({ product, qty }) => [product.id, qty])).toEqual([
    ['tea', 1],
    ['salt', 1],
  ]);
  // The orders show by now, not the cart over them.
  expect(host.get().sheet).toBeNull();
});
