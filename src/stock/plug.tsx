/*
 * Connects four stock screens to the host. Each entry pairs a key computed from the host with a
 * component that turns the host's snapshot and actions into props for its screen. Data comes down
 * from host.snapshot, and changes go back through host.navigate, host.set and host.store. Invoices
 * and supply both keep drafts in that store under the owner and a name, so the two names must stay
 * distinct.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { tellThem } from '@/core/store/is-still-theirs';
import { StockTransfers } from './incoming/stock-transfers';
import { StockInvoices } from './invoices/stock-invoices';
import type { StateFilter } from './list/source/use-stock';
import { StockScreen } from './list/stock-screen';
import { StockHeader } from './stock-header';
import { SupplyScreen } from './supply/supply-screen';

const filters: readonly StateFilter[] = ['all', 'low', 'out', 'reserved'];

/**
 * A stockFilter that is not in the list falls back to 'all', so the screen gets a filter it knows.
 */
const filterOf = ({ stockFilter }: Host): StateFilter => filters.find((one) => one === stockFilter) ?? 'all';

const warehouseOf = ({ snapshot }: Host): string => snapshot.captain.warehouse_id ?? '';

/** Another captain and another warehouse begin afresh. */
const placeOf = (host: Host): string => `${host.snapshot.owner} ${warehouseOf(host)}`;

export const plug: Plug = {
  screens: {
    stock: {
      // The filter is part of the key, so going from 'all' to 'low' changes the key and not just
      // initialFilter.
      key: (host) => `${host.snapshot.owner} ${host.stockFilter}`,
      Screen: ({ host }) => (
        <StockScreen
          data={host.snapshot}
          header={<StockHeader host={host} />}
          refresh={host.refresh}
          readonly={host.readonly}
          initialFilter={filterOf(host)}
          onRestock={() => host.navigate('stock-invoices')}
        />
      ),
    },
    'stock-invoices': {
      key: placeOf,
      Screen: ({ host }) => {
        const { owner, savedAt } = host.snapshot;
        // Both are called without the store in front, so they must not depend on `this`.
        const { readDraft, saveDraft } = host.store;
        const warehouse = warehouseOf(host);
        // One draft per warehouse: 'w1' gives 'stock-invoice:w1', and a captain without a
        // warehouse gets the bare prefix.
        const name = `stock-invoice:${warehouse}`;
        return (
          <StockInvoices
            warehouse={warehouse}
            readonly={host.readonly}
            header={<StockHeader host={host} />}
            stamp={savedAt}
            drafts={{ read: () => readDraft(owner, name), save: (draft) => saveDraft(owner, name, draft) }}
            tellLate={tellThem(host)}
          />
        );
      },
    },
    'stock-transfers': {
      key: (host) => `${placeOf(host)} ${host.transferId ?? ''}`,
      Screen: ({ host }) => (
        <StockTransfers
          initialId={host.transferId}
          readonly={host.readonly}
          header={<StockHeader host={host} />}
          stamp={host.snapshot.savedAt}
          onStockChanged={() => void host.store.refreshAfterChange().catch(() => undefined)}
          tellLate={tellThem(host)}
        />
      ),
    },
    supply: {
      key: ({ snapshot }) => snapshot.owner,
      Screen: ({ host }) => {
        const { owner } = host.snapshot;
        const { readDraft, saveDraft } = host.store;
        // Holds no warehouse, so an owner has one supply attempt across warehouses.
        const name = 'supply-attempt';
        return (
          <SupplyScreen
            readonly={host.readonly}
            onBack={() => host.navigate(host.supplyFrom)}
            onTransfer={(transferId) => {
              host.closeSheet();
              // Set before navigating, so the transfers screen finds the id in both its key and
              // its initialId.
              host.set({ transferId });
              host.navigate('stock-transfers');
            }}
            attempts={{
              read: () => readDraft(owner, name),
              save: (attempt) => saveDraft(owner, name, attempt),
            }}
            tellLate={tellThem(host)}
          />
        );
      },
    },
  },
};
