/*
 * Ties the sale to the host: a screen with the gallery, a sheet with the cart, and two layers for
 * the cart button and the flying picture. The components here keep no state of their own; they
 * read the host and answer events by calling or setting it.
 */
import { useEffect } from 'react';
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { CartButton } from './cart/cart-button';
import { CartForm } from './cart/cart-form';
import { isUnreadable, withReadableProfits } from './cart/edited-cart';
import { Flight } from './cart/flight';
import { SaleGallery } from './gallery/sale-gallery';

const OFFLINE = 'قائمة المنتجات تحتاج اتصالًا بالخادم';

/**
 * The offline text replaces the catalogue's error only while the host is readonly and has no
 * products.
 */
function Sale({ host }: { host: Host }) {
  const { products, catalogError, readonly, prefs, currency, cart, measure, addToCart, retryCatalog } = host;
  return (
    <SaleGallery
      products={products}
      error={readonly && !products ? OFFLINE : catalogError}
      withProfit={prefs.privateProfit}
      {...{ currency, cart, measure }}
      onAdd={addToCart}
      onRetry={retryCatalog}
    />
  );
}

const Cart = ({ host }: { host: Host }) => (
  <CartForm
    lines={host.cart}
    withProfit={host.prefs.privateProfit}
    currency={host.currency}
    readonly={host.readonly}
    // The same goods for the next customer are another sale.
    onChange={(cart) => host.set({ cart, ...(cart.length === 0 && { saleRequest: null }) })}
    onSubmit={host.submitSale}
  />
);

function CartLayer({ host }: { host: Host }) {
  const { cart, sheet, set: changeHost } = host;
  // Once the repaired cart is set, no line is unreadable, so this turns false and the effect
  // rests.
  const hasLostText = sheet?.kind !== 'cart' && cart.some(isUnreadable);
  useEffect(() => {
    if (hasLostText) changeHost({ cart: withReadableProfits(cart) });
  }, [hasLostText, cart, changeHost]);

  // Stands after the effect, so profits are repaired on other screens too; only the button is
  // bound to this one.
  if (host.screen !== 'sale') return null;
  return (
    <CartButton
      count={host.cartTotals.pieces}
      total={host.cartTotals.total}
      currency={host.currency}
      anchor={host.refs.cartAnchor}
      bottom={host.insets.bottom + 92}
      onPress={() => host.openSheet({ kind: 'cart' })}
    />
  );
}

/**
 * A new key mounts a new flight, which starts from the beginning even if the last one hasn't
 * ended.
 */
const FlightLayer = ({ host: { flight, set } }: { host: Host }) =>
  flight && (
    <Flight
      key={flight.key}
      from={flight.from}
      to={flight.to}
      image={flight.image}
      label={flight.label}
      onEnd={() => set({ flight: null })}
    />
  );

export const sale: Plug = {
  screens: { sale: { Screen: Sale } },
  sheets: { cart: { title: () => 'سلة البيع الخاص', Sheet: Cart } },
  layers: { cart: CartLayer, flight: FlightLayer },
};
