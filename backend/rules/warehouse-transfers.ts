/*
 * Follows goods from the main warehouse to a captain's warehouse: sent, counted on arrival, and
 * settled where the count was off. dispatchTransfer creates the row and tells the captains,
 * without touching the stock. receiveTransfer may run several times, each time lowering what
 * remains and adding the sound pieces to the stock. It and settleTransfer both end in change,
 * which derives the totals and the status from the items and appends an event.
 */
import { randomUUID } from 'node:crypto';
import type { WarehouseTransferEvent, WarehouseTransferItem } from '@/domain/records/stock';
import type { Id, Instant } from '@/domain/records/vocabulary';
import { refuse } from '../world/refusal';
import type { WarehouseTransferRow } from '../world/rows';
import type { World } from '../world/world';
import { notify } from './notices';
import { moveStock } from './stock';

type Transfer = Readonly<WarehouseTransferRow>;

interface Shipment {
  id?: Id;
  transfer_no?: number;
  items: readonly { product_id: Id; qty: number }[];
  expected_at: Instant;
  note?: string | null;
}

/** What was counted of one product when it arrived. */
interface Count {
  product_id: Id;
  received: number;
  damaged: number;
  missing: number;
  excess: number;
}

const sum = (items: readonly WarehouseTransferItem[], of: (item: WarehouseTransferItem) => number) =>
  items.reduce((total, item) => total + of(item), 0);

/** Pieces that arrived otherwise than they were sent, until the administration settles them. */
const openDifferences = ({ damaged, missing, excess, returned, written_off }: WarehouseTransferItem) =>
  damaged + missing + excess - returned - written_off;

const nextNumber = (world: World) =>
  Math.max(0, ...world.warehouseTransfers.all().map((one) => Number(one.transfer_no))) + 1;

/** The main warehouse sends goods; they count once they are received. */
export function dispatchTransfer(world: World, warehouse: Id, shipment: Shipment): Transfer {
  // The defaults stand in only for values left out, so a caller can fix the id and the number
  // itself.
  const { id = randomUUID(), transfer_no = nextNumber(world), expected_at, note = null } = shipment;
  const items = shipment.items.map(({ product_id, qty }) => ({
    product_id,
    name: world.products.get(product_id)?.name ?? '',
    shipped: qty,
    remaining: qty,
    received: 0,
    damaged: 0,
    missing: 0,
    excess: 0,
    returned: 0,
    written_off: 0,
  }));
  for (const captain of world.captains.where((one) => one.warehouse_id === warehouse))
    notify(world, captain.id, {
      kind: 'stock_transfer',
      title: 'بضاعة في الطريق إلى مستودعك',
      body: `مناقلة #${transfer_no}`,
      stock_transfer_id: id,
    });
  return world.warehouseTransfers.insert({
    id,
    transfer_no,
    status: 'in_transit',
    source_name: 'المستودع الرئيسي',
    destination_name: world.warehouses.get(warehouse)?.name ?? '',
    remaining: sum(items, (item) => item.remaining),
    differences: 0,
    shipping_reference: `MAIN-${transfer_no}`,
    revision: 1,
    dispatched_by: 'أمين المستودع',
    dispatched_at: world.clock.instant(),
    note,
    items,
    events: [],
    warehouse_id: warehouse,
    expected_at,
  });
}

function change(
  world: World,
  transfer: Transfer,
  items: WarehouseTransferItem[],
  event: Pick<WarehouseTransferEvent, 'action' | 'actor' | 'payload'>,
): Transfer {
  // The transfer and its newest event share this number. Dispatch sets 1 without an event, so the
  // first event carries 2.
  const revision = transfer.revision + 1;
  const remaining = sum(items, (item) => item.remaining);
  const differences = sum(items, openDifferences);
  // Completed needs both sums at 0: with all pieces counted but 2 of them damaged, the transfer
  // stays partial until it is settled.
  return world.warehouseTransfers.update(transfer.id, {
    items,
    remaining,
    differences,
    status: remaining + differences > 0 ? 'partial' : 'completed',
    revision,
    events: [...transfer.events, { revision, date: world.clock.instant(), ...event }],
  });
}

function counted(item: WarehouseTransferItem, count: Count, note: string): WarehouseTransferItem {
  const { received, damaged, missing, excess } = count;
  // Excess is left out, as those pieces were never among the shipped ones. Of 10 remaining, 7
  // sound, 1 damaged and 1 missing leave 1.
  const remaining = item.remaining - received - damaged - missing;
  if (remaining < 0) throw refuse(`الكميات تتجاوز المتبقي للمنتج ${item.name}`);
  // The note was trimmed by the caller, so one of blanks alone does not explain a difference.
  if (damaged + missing + excess > 0 && note === '') throw refuse('أدخل سبب فرق الاستلام.');
  return {
    ...item,
    remaining,
    received: item.received + received,
    damaged: item.damaged + damaged,
    missing: item.missing + missing,
    excess: item.excess + excess,
  };
}

/** Books what arrived: only sound pieces enter the stock. */
export function receiveTransfer(
  world: World,
  actor: string,
  transfer: Transfer,
  receipt: { items: readonly Count[]; note: string },
): Transfer {
  if (transfer.status === 'completed') throw refuse('اكتمل استلام هذه المناقلة.');
  // For a repeated product the map keeps only the last count; its smaller size gives the repeat
  // away below.
  const counts = new Map(receipt.items.map((count) => [count.product_id, count]));
  const isKnown = [...counts.keys()].every((id) => transfer.items.some((item) => item.product_id === id));
  if (!isKnown || counts.size < receipt.items.length) throw refuse('راجع منتجات الإيصال.');

  const note = receipt.note.trim();
  // All counts are checked before any stock moves, so a refusal leaves the stock as it was.
  const items = transfer.items.map((item) => {
    const count = counts.get(item.product_id);
    return count ? counted(item, count, note) : item;
  });
  // Damaged, missing and excess pieces stay on the transfer as differences and make no movement.
  for (const { product_id, received } of counts.values()) {
    if (received === 0) continue;
    const movement = { kind: 'transfer_in', qty: received, transfer_no: transfer.transfer_no };
    moveStock(world, transfer.warehouse_id, product_id, movement);
  }
  return change(world, transfer, items, { action: 'receive', actor, payload: { note } });
}

/** The administration writes off what is missing and takes the other differences back. */
export function settleTransfer(world: World, transfer: Transfer, note: string): Transfer {
  // Set from the totals, not added to, so settling twice changes no amounts. With 2 damaged, 1
  // missing and 1 excess, 3 are returned and 1 is written off, which brings the differences to 0.
  const items = transfer.items.map((item) => ({
    ...item,
    returned: item.damaged + item.excess,
    written_off: item.missing,
  }));
  // Pieces not yet counted still remain, so a transfer settled early stays partial and can be
  // received further.
  return change(world, transfer, items, { action: 'settle', actor: 'الإدارة', payload: { note } });
}
