/*
 * Works out what a captain's warehouse runs short of, and stores requests for more. needs joins
 * the free pieces, the held orders and the transfers on their way into one row per product;
 * supplyReport sorts and counts those rows, and requestSupply copies their figures into the
 * request. All of it is computed from the current tables at each call, while a stored request
 * keeps the figures of its moment.
 */
import { arabicOrder } from '@/domain/collation';
import type { HoldLine, SupplyReport, SupplyRequestItem, SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { stockState } from '@/domain/stock/stock-page';
import type { CaptainRow, SupplyRequestRow } from '../world/rows';
import type { World } from '../world/world';
import { availableIn, holdsIn, incoming, lowStock, reservedIn } from './stock';

/** How many earlier requests the report tells of. */
const RECENT = 10;

const sum = (lines: readonly HoldLine[], field: 'needed' | 'short') =>
  lines.reduce((total, line) => total + line[field], 0);

/** What a warehouse has of each of its products, and which orders wait for it. */
function needs(world: World, warehouse: Id): SupplyRow[] {
  const low = lowStock(world);
  const reserved = reservedIn(world, warehouse);
  // Each held order gives one line per product it lacks, so the number of lines for a product is
  // the number of orders waiting for it.
  const missing = [...holdsIn(world, warehouse).values()].flat();
  const available = availableIn(world, warehouse);
  // A product that the warehouse never kept has no count. Without this entry, orders waiting for
  // it would not show up in the rows.
  for (const { product_id } of missing) if (!available.has(product_id)) available.set(product_id, 0);

  return [...available].flatMap(([product, pieces]) => {
    const lines = missing.filter((line) => line.product_id === product);
    const state = stockState(pieces, low);
    // Well stocked products are left out unless an order waits: 5 free pieces do not cover an
    // order of 10. Such a row is then shown as low.
    if (state === 'ok' && lines.length === 0) return [];
    const coming = incoming(world, warehouse, product);
    // The suggestion below is the larger of this and the gap to the low level. With a level of 3,
    // 5 pieces and 5 short suggest 5, while 1 piece and nothing short suggest 2.
    const short = sum(lines, 'short');
    return {
      product_id: product,
      name: world.products.get(product)?.name ?? '',
      state: state === 'out' ? 'out' : 'low',
      urgent: lines.length > 0,
      available: pieces,
      reserved: reserved.get(product) ?? 0,
      pending_orders: lines.length,
      pending_qty: sum(lines, 'needed'),
      short,
      eta: lines[0]?.eta ?? coming?.transfer.expected_at ?? null,
      suggested: Math.max(short, low - pieces),
      incoming: coming?.remaining ?? 0,
      transfer: coming ? { id: coming.transfer.id, transfer_no: coming.transfer.transfer_no } : null,
    };
  });
}

/**
 * Each comparison decides only when the one before gives 0: urgent rows first, then the fewest
 * free pieces, then the name.
 */
const byNeed = (a: SupplyRow, b: SupplyRow) =>
  Number(b.urgent) - Number(a.urgent) || a.available - b.available || arabicOrder(a.name, b.name);

export function supplyReport(world: World, captain: Readonly<CaptainRow>): SupplyReport {
  const warehouse = captain.warehouse_id ?? '';
  const rows = needs(world, warehouse).sort(byNeed);
  // Counts products. Held orders are counted apart, because one order that lacks two products
  // makes two rows but is one order.
  const count = (test: (row: SupplyRow) => boolean) => rows.filter(test).length;
  return {
    schema: 1,
    warehouse: world.warehouses.get(warehouse)?.name ?? '',
    low: lowStock(world),
    counts: {
      urgent: count((row) => row.urgent),
      out: count((row) => row.state === 'out'),
      low: count((row) => row.state === 'low'),
      held_orders: holdsIn(world, warehouse).size,
    },
    rows,
    requests: world.supplyRequests
      .where((request) => request.captain_id === captain.id)
      .sort((a, b) => Number(b.request_no) - Number(a.request_no))
      .slice(0, RECENT)
      .map(({ id, request_no, items, urgent, status }) => ({
        id,
        request_no,
        items: items.length,
        urgent,
        status,
      })),
  };
}

/**
 * The 0 makes the first number 1; Math.max of an empty list would be -Infinity.
 */
const nextNumber = (world: World) =>
  Math.max(0, ...world.supplyRequests.all().map((request) => Number(request.request_no))) + 1;

/** Tells the administration what the captain's warehouse needs; no stock moves yet. */
export function requestSupply(
  world: World,
  captain: Readonly<CaptainRow>,
  request: { id: Id; items: readonly { product_id: Id; qty: number }[]; note: string | null },
): Readonly<SupplyRequestRow> {
  const warehouse = captain.warehouse_id ?? '';
  // Holds only products in need; any other product in the request gets zeros and is not urgent.
  const known = new Map(needs(world, warehouse).map((row) => [row.product_id, row]));
  // Read apart from the rows above, since a well stocked product has no row there but does have
  // pieces to report.
  const available = availableIn(world, warehouse);
  const items = request.items.map(({ product_id, qty }): SupplyRequestItem => {
    const row = known.get(product_id);
    return {
      product_id,
      name: world.products.get(product_id)?.name ?? '',
      qty,
      urgent: row?.urgent ?? false,
      available: available.get(product_id) ?? 0,
      pending_orders: row?.pending_orders ?? 0,
      pending_qty: row?.pending_qty ?? 0,
      short: row?.short ?? 0,
      incoming: incoming(world, warehouse, product_id)?.remaining ?? 0,
      held_orders: row?.pending_orders ?? 0,
    };
  });
  return world.supplyRequests.insert({
    id: request.id,
    captain_id: captain.id,
    request_no: nextNumber(world),
    created_at: world.clock.instant(),
    status: 'open',
    urgent: items.filter((item) => item.urgent).length,
    note: request.note,
    captain_name: captain.name,
    warehouse_name: world.warehouses.get(warehouse)?.name ?? '',
    items,
  });
}
