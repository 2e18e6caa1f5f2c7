/*
 * Stacks the private orders, title, status chips, search and view row above the orders. All of
 * them get their data from the same host, so a new search or chip goes into its state and returns
 * to every part with the next drawing.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { SearchField } from '@/ui/fields/search-field';
import { PrivateSection } from '@/wallet/sale/private-section';
import { ChipStrip } from './chip-strip';
import { TitleRow } from './title-row';
import { ViewRow } from './view-row';

/** Everything that chooses which orders show, and how. */
export function ListHeader({ host }: { host: Host }) {
  const { busy, readonly, changingId, changeStatus, openSheet, set } = host;
  // The private section counts as busy while any order's status is changing, not just one of its
  // own. A search of spaces alone is trimmed to nothing and does not set it aside.
  return (
    <View style={{ gap: 12, paddingTop: 4, paddingBottom: 10 }}>
      <PrivateSection
        orders={host.privateOrders}
        currency={host.currency}
        landing={host.landing}
        onLanded={() => set({ landing: null })}
        measure={host.measure}
        busy={busy || readonly || changingId !== null}
        isAside={host.search.trim() !== ''}
        onDeliver={(order) => changeStatus(order, 'delivered')}
        onOpen={(order) => openSheet({ kind: 'details', order })}
      />
      <TitleRow host={host} />
      <ChipStrip host={host} />
      <SearchField
        testID="orders-search"
        label="بحث في الطلبات"
        placeholder="بحث بالاسم أو الموبايل أو الرقم"
        // The letters must never wait for the list of a long day.
        pause={120}
        value={host.search}
        onChange={(search) => set({ search, listLimit: 100 })}
      />
      <ViewRow host={host} />
    </View>
  );
}
