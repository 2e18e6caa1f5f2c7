/*
 * Registers the basket with the host as a sheet with its rows and a layer with the floating
 * bubble. Both take what they show from the host object and keep no state here. The bubble's side,
 * height and seen hint go back to the host's store as preferences.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { Basket } from './basket';
import { BasketBubble } from './basket-bubble';

/**
 * The rows are tested, not what remains, so a fully packed basket keeps its bubble, and its label
 * then says ready instead of a number.
 */
const isBubbleShown = ({ screen, arrange, mode, listTab, basketRows }: Host) =>
  screen === 'orders' &&
  !arrange &&
  mode === 'delivery' &&
  listTab === 'in_delivery' &&
  basketRows.length > 0;

/** What cannot be saved now is shown as it was: the captain may try again. */
const save = ({ store }: Host, change: Parameters<Host['store']['savePreferences']>[0]) => {
  // Without the catch a failed save would become an unhandled promise rejection.
  store.savePreferences(change).catch(() => undefined);
};

/**
 * The dropped height is stored with three decimals: 0.43678 becomes 0.437.
 */
const Bubble = ({ host }: { host: Host }) =>
  isBubbleShown(host) && (
    <BasketBubble
      remaining={host.remaining}
      total={host.preparationTotal}
      side={host.prefs.basketSide}
      y={host.prefs.basketY}
      insets={host.insets}
      label={`سلة المنتجات · ${host.remaining > 0 ? host.remaining : 'جاهزة'}`}
      onOpen={host.openBasket}
      onPlace={(basketSide, y) => save(host, { basketSide, basketY: Math.round(y * 1000) / 1000 })}
      showHint={!host.prefs.basketHintSeen}
      onHintSeen={() => save(host, { basketHintSeen: true })}
    />
  );

export const plug: Plug = {
  sheets: {
    basket: {
      title: () => 'سلة المنتجات',
      Sheet: ({ host }) => (
        <Basket
          rows={host.basketRows}
          ordersCount={host.chipCounts.in_delivery ?? 0}
          remaining={host.remaining}
          total={host.preparationTotal}
          prefs={host.prefs}
          disabled={host.readonly}
          onPick={(key) => void host.pick(key)}
          error={host.basketError}
        />
      ),
    },
  },
  layers: { basket: Bubble },
};
