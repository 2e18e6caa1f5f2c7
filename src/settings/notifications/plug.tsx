/*
 * Offers the notifications panel as a sheet and ties its callbacks to the host. Marking goes
 * through the store's `mutate`, while the roads either open something by id or move to another
 * screen.
 */
import type { Plug } from '@/contract/plug';
import { NotificationsPanel } from './notifications-panel';

export const notificationSheets: Plug['sheets'] = {
  notifications: {
    title: () => 'الإشعارات',
    Sheet: ({ host, request }) => {
      const { snapshot, readonly, busy, store, api, depositEntry, openPeer } = host;
      // Returns a handler instead of acting at once; the sheet is closed before the screen
      // changes.
      const go = (screen: Parameters<typeof host.navigate>[0]) => () => {
        host.closeSheet(request);
        host.navigate(screen);
      };
      return (
        <NotificationsPanel
          data={snapshot}
          readonly={readonly}
          busy={busy}
          onRead={(ids) => store.mutate(() => api.markRead(ids))}
          onEnable={() => host.enablePush(false)}
          onOrder={host.openOrder}
          onPeer={(transfer) => openPeer('cash', transfer)}
          onStockRequest={(id) => openPeer('stock', undefined, id)}
          onTransfer={go('stock-transfers')}
          onInvoice={go('stock-invoices')}
          onInvestDeposits={depositEntry.visible ? go('invest-deposits') : undefined}
        />
      );
    },
  },
};
