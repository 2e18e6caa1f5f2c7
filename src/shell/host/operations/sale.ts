import { Dimensions } from 'react-native';
import type { HostActions } from '@/contract/host';
import type { Rectangle } from '@/contract/requests';
import { type CartLine, cartPayload } from '@/domain/orders/sale-cart';
import type { CatalogProduct } from '@/domain/records/sale';
import type { Id } from '@/domain/records/vocabulary';
import { findSale } from '@/domain/traces';
import { clock } from '@/platform/clock';
import { haptic } from '@/platform/haptics';
import { random } from '@/platform/random';
import { reducedMotion } from '@/platform/reduced-motion';
import type { HostCore } from '@/shell/host/host-core';
import { measure } from '@/shell/host/measure';
import type { Changes } from './changes';
import type { Navigation } from './navigation';

function withOneMore(cart: readonly CartLine[], product: CatalogProduct): CartLine[] {
  const isInCart = cart.some((line) => line.product.id === product.id);
  if (!isInCart) return [...cart, { product, qty: 1, profit: 0 }];
  return cart.map((line) =>
    line.product.id === product.id ? { ...line, qty: Math.min(line.qty + 1, product.available) } : line,
  );
}

const piecesOf = (lines: readonly CartLine[], { product }: CartLine) =>
  lines.find((line) => line.product.id === product.id)?.qty ?? 0;

/** What the captain has put into the cart while the sale was on its way. */
const withoutSold = (cart: readonly CartLine[], sold: readonly CartLine[]): CartLine[] =>
  cart.flatMap((line) => {
    const qty = line.qty - piecesOf(sold, line);
    return qty > 0 ? [{ ...line, qty }] : [];
  });

const movedBy = (place: Rectangle, origin: Pick<Rectangle, 'x' | 'y'>): Rectangle => ({
  ...place,
  x: place.x - origin.x,
  y: place.y - origin.y,
});

/** The captain's private sale. */
export function createSale(
  core: HostCore,
  { answerTeller, failureTeller, late, closeSheet }: Changes,
  { navigate }: Navigation,
) {
  /** Where the cart button will stand when it is not on screen yet. */
  const cartCorner = (): Rectangle => ({
    x: 34,
    y: Dimensions.get('window').height - core.scene().insets.bottom - 150,
    width: 36,
    height: 36,
  });

  const addToCart: HostActions['addToCart'] = async (product, from) => {
    const { motion, haptics } = core.captain().prefs;
    core.set({ cart: withOneMore(core.get().cart, product) });
    if (haptics) haptic('selection');
    if (!from || motion !== 'full' || reducedMotion.isOn()) return;

    const [root, anchor] = await Promise.all([measure(core.refs.root), measure(core.refs.cartAnchor)]);
    const origin = root ?? { x: 0, y: 0 };
    core.set({
      flight: {
        from: movedBy(from, origin),
        to: movedBy(anchor ?? cartCorner(), origin),
        image: product.image,
        label: product.name,
        key: clock.now(),
      },
    });
  };

  /**
   * The same products keep their id, so that a sale whose answer was lost is never recorded twice. The note does not
   * count: the cart forgets it when it closes.
   */
  function requestFor(content: string): string {
    const sent = core.get().saleRequest;
    if (sent?.content === content) return sent.id;
    const id = random.uuid();
    core.set({ saleRequest: { id, content } });
    return id;
  }

  function showOrder(id: Id, from: Rectangle | null) {
    core.set({ landing: { id, from }, search: '' });
    navigate('orders');
    core.refs.ordersList.current?.toTop(false);
  }

  const submitSale: HostActions['submitSale'] = async (typed) => {
    const { screen } = core.scene();
    const { sheet } = core.get();
    const from = await measure(core.refs.cartAnchor);
    const note = typed.trim();
    const tell = answerTeller({ close: false });
    const tellFailure = failureTeller();
    const sold = core.get().cart;
    const items = cartPayload(sold, core.captain().prefs.privateProfit);
    const content = JSON.stringify(items);

    /**
     * What is in the cart for the next customer: nothing is taken out of one that was emptied since, or that was closed
     * and then lost some of the goods.
     */
    const unsold = () => {
      const { cart, saleRequest, sheet: open } = core.get();
      const isOpenStill = sheet !== null && open === sheet;
      const holdsSold = sold.every((line) => piecesOf(cart, line) >= line.qty);
      return saleRequest?.content === content && (isOpenStill || holdsSold) ? withoutSold(cart, sold) : cart;
    };
    const finish = (sale: { order_id: Id; order_no: number }) => {
      const cart = unsold();
      const isDone = cart.length === 0;
      // The captain may have closed the cart and opened it again meanwhile.
      if (isDone && core.get().sheet?.kind === 'cart') closeSheet();
      else if (sheet) closeSheet(sheet);
      core.set({ saleRequest: null, cart, products: null });
      // Whoever has moved on meanwhile, also to the next customer, is busy with something else.
      if (isDone && core.scene().screen === screen) showOrder(sale.order_id, from);
      tell(`أُنشئ الطلب الخاص #${sale.order_no}`);
    };
    try {
      const send = () => core.api.submitSale(requestFor(content), items, note);
      const trace = { find: findSale(items), late: late(finish) };
      finish(await core.captain().mutate(send, undefined, trace));
    } catch (failure) {
      tellFailure(failure);
    }
  };

  const retryCatalog: HostActions['retryCatalog'] = () => core.set({ catalogError: '', products: null });

  return { addToCart, submitSale, retryCatalog };
}
