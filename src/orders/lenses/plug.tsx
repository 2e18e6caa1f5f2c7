/*
 * Adds two layers to the host: the sheet that sorts the current list and the hint about arranging.
 * Both read their state from the host. Applying a lens closes the sheet first and then reports the
 * outcome of the save as a message from the host.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { lensLabels } from '@/domain/lenses/lenses';
import { filterOrders } from '@/domain/orders/order-list';
import { isShipping } from '@/domain/shipping/stages';
import { ArrangeHint } from '@/orders/arranging/arrange-hint';
import { LensSheet } from './lens-sheet';

/** The list as it stands, whatever is searched for. */
const ordersOf = ({ listTab, postponedOrders, activeOrders, shippingOn }: Host) => {
  // Postponed orders come as a list of their own and skip the tab and shipping filters below.
  if (listTab === 'postponed') return postponedOrders;
  const orders = filterOrders(activeOrders, listTab, '', 'newest');
  // With shipping on, orders that are being shipped are left out, so the preview does not count
  // them.
  return shippingOn ? orders.filter((order) => !isShipping(order)) : orders;
};

function LensLayer({ host }: { host: Host }) {
  const { lensOpen, screen, mode, lensKey, lens, lensContext } = host;
  // The flag alone is not enough: on another screen or in another mode the sheet is not drawn,
  // even while `lensOpen` is still true.
  if (!lensOpen || screen !== 'orders' || mode !== 'delivery') return null;
  const close = () => host.set({ lensOpen: false });
  return (
    <LensSheet
      key={lensKey}
      lensKey={lensKey}
      lens={lens}
      orders={ordersOf(host)}
      ctx={lensContext}
      onClose={close}
      onApply={(next) => {
        close();
        host.saveLens(next).then(
          () => host.show(`طُبّق الترتيب على «${lensLabels[lensKey]}»`),
          (failure: Error) => host.show(failure.message, true),
        );
      }}
      onArrange={() => {
        close();
        host.startArrange('orders');
      }}
    />
  );
}

/**
 * Stands 150 above the bottom inset, so an inset of 34 puts it at 184.
 */
const Hint = ({ host: { screen, arrangeHint, insets } }: { host: Host }) =>
  screen === 'orders' && (
    <ArrangeHint kind={arrangeHint.kind} at={arrangeHint.at} bottom={insets.bottom + 150} />
  );

export const plug: Plug = { layers: { lens: LensLayer, hint: Hint } };
