/*
 * Provides the home screen: it feeds the dashboard from the host's snapshot and counters and turns
 * its callbacks into navigation, state changes and sheets. Above the day's sections it places
 * cards for other things that wait. Those cards appear when their count is above 0, and the list
 * of offered orders hides itself when it is empty.
 */
import type { Host } from '@/contract/host';
import type { StatusChip } from '@/contract/host-state';
import type { Plug } from '@/contract/plug';
import { OfferedOrders } from '@/orders/handoff/offered-orders';
import { MenuCard } from '@/ui/controls/menu-card';
import { Dashboard } from './dashboard';

/** What waits for the captain besides orders. */
function TopCards({ host }: { host: Host }) {
  // openPeer is called without arguments from its card, so the press event is not passed on to it.
  const { snapshot, depositEntry, navigate, openPeer } = host;
  // A snapshot without withdrawals counts as none open, and the card stays away.
  const withdrawals = snapshot.withdrawals?.open.length ?? 0;
  return (
    <>
      {snapshot.peerAttention > 0 && (
        <MenuCard
          label={`عمليات بانتظارك (${snapshot.peerAttention})`}
          icon="inbox"
          onPress={() => openPeer()}
        />
      )}
      <OfferedOrders host={host} />
      {withdrawals > 0 && (
        <MenuCard
          label={`طلبات القبض معك (${withdrawals})`}
          icon="cash"
          onPress={() => navigate('withdrawals')}
        />
      )}
      {depositEntry.open > 0 && (
        <MenuCard
          testID="home-invest-deposits"
          label={`إيداعات محفظة بانتظار استلامك (${depositEntry.open})`}
          icon="walletin"
          onPress={() => navigate('invest-deposits')}
        />
      )}
    </>
  );
}

export const plug: Plug = {
  screens: {
    home: {
      Screen: ({ host }) => {
        // Serves both the order tabs and the follow-up row. The search is cleared and the limit
        // put back to 100 along with the tab, since a search left from an earlier visit would go
        // on narrowing the list that now opens.
        const openList = (listTab: StatusChip) => {
          host.set({ search: '', listTab, listLimit: 100 });
          host.navigate('orders');
        };
        // changeStatus is passed straight through, so its parameters have to match the order and
        // status with which the dashboard calls onAction.
        return (
          <Dashboard
            data={host.snapshot}
            remaining={host.remaining}
            preparationTotal={host.preparationTotal}
            hideBalance={host.prefs.hideBalance}
            followups={host.followupCounts}
            refresh={host.refresh}
            top={<TopCards host={host} />}
            onOrders={openList}
            onFollowups={openList}
            onAccount={() => host.navigate('account')}
            onStock={(stockFilter) => {
              host.navigate('stock');
              host.set({ stockFilter });
            }}
            onBasket={host.openBasket}
            onOrder={(order) => host.openSheet({ kind: 'details', order })}
            onAction={host.changeStatus}
          />
        );
      },
    },
  },
};
