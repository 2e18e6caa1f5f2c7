/*
 * Follows a private sale from the cart to its recorded order, mostly where the answer fails, is
 * late or never comes. The tests change the host while a request is under way, then check the
 * cart, the screen and the toast. What was sold has to leave the cart once, and goods meant for
 * the next customer have to stay.
 */
import { NetworkError } from '@/core/backend/errors';
import { testItem, testOrder } from '@/domain/order-fixture';
import { testHost } from '@/shell/host/host.fixture';

const tea = { id: 'tea', name: 'شاي', admin_price: 10, available: 2 };
const salt = { ...tea, id: 'salt', name: 'ملح' };

test('the cart never takes more than there is', async () => {
  const { host, addToCart } = testHost();
  // Tea is added three times but two are available, so its line stops at 2.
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
  // The first two attempts fail, one without an answer and one refused; the third gets the
  // fixture's usual answer.
  api.submitSale.mockRejectedValueOnce(new NetworkError()).mockRejectedValueOnce(new Error('مرفوض'));

  await submitSale('قرب الجامع');
  expect(host.get()).toMatchObject({ cart: [{ qty: 1 }], toast: { error: true } });
  // The cart was closed meanwhile, and its note with it.
  await submitSale('');
  // A second tea changes the quantity and so the content, which calls for a new request id.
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
  // Four requests, three ids: the last sale has the same two teas as the one before, but success
  // had cleared the remembered request.
  expect(new Set(requests()).size).toBe(3);
});

test('a sale that is recorded late moves nobody who has gone on to something else', async () => {
  const { host, api, addToCart, submitSale } = testHost({}, 'sale');
  await addToCart(tea);
  // The captain changes screen before the answer arrives, so the cart is emptied and the toast
  // shown without a move to the orders.
  api.submitSale.mockImplementationOnce(async () => {
    host.setScene({ screen: 'stock-invoices' });
    return { order_id: 'sale-1', order_no: 900 };
  });
  await submitSale('');
  expect(host.scene().screen).toBe('stock-invoices');
  expect(host.get()).toMatchObject({ cart: [], toast: { text: 'أُنشئ الطلب الخاص #900' } });
});

const goodsIn = ({ host }: ReturnType<typeof testHost>) =>
  host.get().cart.map(({ product, qty }) => [product.id, qty]);

test('what joins the cart while a sale is on its way stays there, and the captain with it', async () => {
  const sale = testHost({}, 'sale');
  const { host, api, addToCart, submitSale, openSheet } = sale;
  await addToCart(tea);
  openSheet({ kind: 'cart' });
  // The cart holds two teas and one salt when the answer comes. Taking out the one tea sold leaves
  // one of each, and a cart that is not empty keeps the captain on the sale screen.
  api.submitSale.mockImplementationOnce(async () => {
    await addToCart(tea);
    await addToCart(salt);
    return { order_id: 'sale-1', order_no: 900 };
  });
  await submitSale('');
  expect(goodsIn(sale)).toEqual([
    ['tea', 1],
    ['salt', 1],
  ]);
  expect(host.get()).toMatchObject({ sheet: null, toast: { text: 'أُنشئ الطلب الخاص #900' } });
  expect(host.scene().screen).toBe('sale');
});

type Sale = ReturnType<typeof testHost>;
const line = (product: typeof tea, qty: number) => ({ product, qty, profit: 0 });

// Each row gives what happens after two teas were sent, the goods that must remain and the final
// screen. With the same cart sheet open, a cart corrected to one tea still ends empty, as 1 - 2
// leaves nothing.
test.each<[string, (sale: Sale) => unknown, [string, number][], string]>([
  ['nothing else was done', () => undefined, [], 'orders'],
  ['its cart was corrected', ({ host }) => host.set({ cart: [line(tea, 1)] }), [], 'orders'],
  ['more was added', ({ addToCart }) => addToCart(salt), [['salt', 1]], 'sale'],
  [
    'the next customer wants the same',
    async ({ host, addToCart, openSheet }) => {
      // With the request forgotten, the two new teas belong to another sale although they equal
      // the lost one.
      host.set({ cart: [], saleRequest: null, sheet: null });
      await addToCart(tea);
      await addToCart(tea);
      openSheet({ kind: 'cart' });
    },
    [['tea', 2]],
    'sale',
  ],
  [
    'the next customer wants less of it',
    ({ host }) => host.set({ cart: [line(tea, 1)], sheet: { kind: 'cart' } }),
    [['tea', 1]],
    'sale',
  ],
])('a lost sale comes to light after %s', async (_, goOn, left, screen) => {
  const sale = testHost({}, 'sale');
  const { host, api, addToCart, openSheet, submitSale, learn } = sale;
  await addToCart(tea);
  await addToCart(tea);
  openSheet({ kind: 'cart' });
  // The failure keeps both the cart and the remembered request, which the late finish compares
  // with.
  api.submitSale.mockRejectedValueOnce(new NetworkError());
  await submitSale('');
  await goOn(sale);

  const order_items = [testItem('tea', 2)];
  // The order turns up in the captain's data with the same goods as the sale, which stands in for
  // the answer that was lost.
  learn({ orders: [testOrder({ id: 'sale-1', order_no: 900, order_source: 'captain_sale', order_items })] });
  expect(host.get().toast).toEqual({ text: 'أُنشئ الطلب الخاص #900', error: false, isOverSheets: true });
  expect(goodsIn(sale)).toEqual(left);
  expect(host.scene().screen).toBe(screen);
});
