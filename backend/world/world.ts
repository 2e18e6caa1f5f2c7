/*
 * Builds the in-memory state that the backend works on: one set of tables, all writing to a single
 * journal, beside a clock and the answers already given. A seed fills the world as soon as it is
 * assembled, and `reset` empties the same object and seeds it again, so whoever holds the world
 * keeps a valid reference. The rules and the tests read and change these tables directly.
 */
import type { SettingRow } from '@/domain/records/captain';
import type { Province } from '@/domain/records/followup';
import type { ShippingCompany } from '@/domain/records/shipping';
import { type Clock, createClock } from './clock';
import { createJournal, type Journal } from './journal';
import type * as rows from './rows';
import { createTable, type Table } from './table';

/**
 * The type `World` is inferred from what this returns, and `reset` walks over the same object. A
 * table added here is therefore part of the world and is emptied with the others.
 */
function createTables(journal: Journal) {
  const table = <Row extends object>(name: string, keyOf: (row: Readonly<Row>) => string): Table<Row> =>
    createTable(journal, name, keyOf);
  const byId = <Row extends { id: string }>(name: string) => table<Row>(name, (row) => row.id);

  // Rows without an id of their own are keyed by the field, or the pair of fields, that must be
  // unique. A stock count for warehouse `w1` and product `p1` lies under `w1 p1`, so inserting
  // that pair a second time throws.
  return {
    users: byId<rows.User>('users'),
    captains: byId<rows.CaptainRow>('captains'),
    settings: table<SettingRow>('settings', (row) => row.key),
    provinces: byId<Province>('provinces'),
    areas: byId<rows.AreaRow>('areas'),
    warehouses: byId<rows.Named>('warehouses'),
    categories: byId<rows.Named>('categories'),
    products: byId<rows.Product>('products'),
    marketerPrices: table<rows.MarketerPrice>(
      'marketer_prices',
      (row) => `${row.marketer} ${row.product_id}`,
    ),

    orders: byId<rows.OrderRow>('orders'),
    orderEvents: byId<rows.OrderEventRow>('order_events'),
    revisions: byId<rows.RevisionRow>('order_revisions'),
    priceRequests: byId<rows.PriceRequestRow>('price_requests'),
    handoffs: byId<rows.HandoffRow>('handoffs'),
    pendingEdits: byId<rows.PendingEditRow>('pending_edits'),
    followups: byId<rows.FollowupRow>('followups'),
    decisions: byId<rows.DecisionRow>('decisions'),
    followupSettings: table<rows.FollowupSettingsRow>('followup_settings', (row) => row.captain_id),

    companies: byId<ShippingCompany>('shipping_companies'),
    shippingAreas: byId<rows.ShippingAreaRow>('shipping_areas'),
    feeBands: byId<rows.FeeBandsRow>('fee_bands'),
    carrierPayments: byId<rows.CarrierPaymentRow>('carrier_payments'),
    carrierFlags: table<rows.CarrierFlagRow>('carrier_flags', (row) => row.order_id),

    stock: table<rows.StockCount>('stock', (row) => `${row.warehouse_id} ${row.product_id}`),
    movements: byId<rows.MovementRow>('stock_movements'),
    warehouseTransfers: byId<rows.WarehouseTransferRow>('warehouse_transfers'),
    invoices: byId<rows.InvoiceRow>('stock_invoices'),
    supplyRequests: byId<rows.SupplyRequestRow>('supply_requests'),

    ledger: table<rows.LedgerRow>('custody_ledger', (row) => String(row.seq)),
    payments: byId<rows.PaymentRow>('captain_payments'),
    rounds: byId<rows.RoundRow>('rounds'),
    withdrawals: byId<rows.WithdrawalRow>('withdrawals'),
    deposits: byId<rows.DepositRow>('invest_deposits'),
    claims: table<rows.ClaimRow>('club_claims', (row) => row.claim_id),

    peerTransfers: byId<rows.PeerTransferRow>('peer_transfers'),
    stockRequests: byId<rows.StockRequestRow>('peer_stock_requests'),
    peerFavorites: table<rows.PeerFavoriteRow>(
      'peer_favorites',
      (row) => `${row.captain_id} ${row.favorite_id}`,
    ),

    notices: byId<rows.NoticeRow>('notifications'),
    slots: byId<rows.SlotRow>('upload_slots'),
    objects: table<rows.StoredObject>('objects', (row) => `${row.bucket}/${row.path}`),
    devices: table<rows.DeviceRow>('devices', (row) => row.installation_id),
    pushes: byId<rows.PushRow>('pushes'),
    installations: table<rows.InstallationRow>('installations', (row) => `${row.user_id} ${row.device}`),
    diagnostics: table<rows.DiagnosticRow>('diagnostics', (row) => row.event_id),
    releases: table<rows.ReleaseRow>('releases', (row) => String(row.versionCode)),
  };
}

/** A small consistent business: its records, its clock and its memory of answered requests. */
export type World = ReturnType<typeof createTables> & {
  clock: Clock;
  journal: Journal;
  /** First successful answers by captain, procedure and request id. */
  answered: Map<string, unknown>;
  /** Back to the first state, as if time had not passed. */
  reset(): void;
};

/**
 * Runs against empty tables, at creation and again at each reset, so it must insert everything it
 * relies on itself.
 */
export type Seed = (world: World) => void;

export function createWorld(seed: Seed): World {
  const journal = createJournal();
  const tables = createTables(journal);
  const clock = createClock();
  const answered = new Map<string, unknown>();
  const world: World = {
    ...tables,
    clock,
    journal,
    answered,
    reset() {
      // The tables have to be empty before the seed runs, because inserting a key that is still
      // present throws.
      for (const table of Object.values(tables)) table.clear();
      answered.clear();
      // Moved before seeding, so that times which a seed takes from the clock start from the
      // present.
      clock.moveTo(Date.now());
      seed(world);
    },
  };
  seed(world);
  return world;
}
