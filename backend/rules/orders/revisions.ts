/*
 * Keeps a history of changes to an order's content and tells which of them the captain hasn't
 * seen. revise compares the content before and after a change, stores the differences as a
 * numbered revision and raises content_revision; seen_revision marks how far the captain has got.
 * unseenRevision folds the revisions between the two numbers into one net change a field. The
 * helpers for totals prepare changes that can be handed to revise.
 */
import { randomUUID } from 'node:crypto';
import type { Revision, RevisionChange, RevisionField, RevisionValue } from '@/domain/records/followup';
import type { OrderItem } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import type { OrderRow, RevisionRow } from '../../world/rows';
import type { World } from '../../world/world';
import { sum } from '../ledger';

type Order = Readonly<OrderRow>;

export interface Author {
  kind: RevisionRow['actor_kind'];
  name: string;
  reason: string;
}

/** The content of an order, which a delivery must not pass over unseen. */
const contents: [RevisionField, (world: World, order: Order) => RevisionValue][] = [
  ['address', (_, order) => order.customer_address ?? null],
  ['map_url', (_, order) => order.map_url ?? null],
  ['governorate', (_, order) => order.governorate ?? null],
  ['province', (world, order) => nameOf(world.provinces, order.province_id)],
  ['area', (world, order) => nameOf(world.areas, order.area_id)],
  [
    'items',
    (_, order) => order.order_items.map(({ qty, products }) => ({ qty, name: products?.name ?? '' })),
  ],
  ['items_total', (_, order) => Number(order.items_total)],
  ['delivery_fee', (_, order) => Number(order.delivery_fee)],
  ['total', (_, order) => Number(order.total)],
];

/**
 * Stores the name rather than the id, so a change can be read without a lookup. No id, an unknown
 * id and an empty name all give null.
 */
function nameOf(table: { get(key: string): { name: string } | undefined }, id: Id | null | undefined) {
  return (id && table.get(id)?.name) || null;
}

/**
 * Compares by text because the items are arrays built anew at each read, which !== would call
 * different even when equal. The order of the lines counts.
 */
const differs = (change: RevisionChange): boolean =>
  JSON.stringify(change.before) !== JSON.stringify(change.after);

/** Replaces the lines of an order and follows through to its totals. */
export function withItems(order: Order, items: OrderItem[]): Partial<OrderRow> {
  const itemsTotal = sum(items.map((item) => Number(item.unit_price) * item.qty));
  return { order_items: items, items_total: itemsTotal, ...withTotal(order, itemsTotal) };
}

/**
 * The collection fee is taken over as it stands, not worked out again for the new amount. Without
 * a third argument the order's present delivery fee is used.
 */
export function withTotal(order: Order, itemsTotal: number, deliveryFee = order.delivery_fee) {
  const total = sum([itemsTotal, deliveryFee, order.collection_fee ?? 0]);
  const prepaid = order.payment_method === 'shamcash_prepaid';
  return order.fulfillment_type === 'shipping' ? { total, cod_amount: prepaid ? 0 : total } : { total };
}

/** Changes an order. It becomes a revision when that alters the content. */
export function revise(world: World, order: Order, changes: Partial<OrderRow>, author: Author): Order {
  const next = { ...order, ...changes };
  const altered = contents
    .map(([field, read]) => ({ field, before: read(world, order), after: read(world, next) }))
    .filter(differs);
  // A change that alters no content, such as a note, is still written, but leaves no revision and
  // no new number.
  if (altered.length === 0) return world.orders.update(order.id, changes);

  const revision = order.content_revision + 1;
  world.revisions.insert({
    id: randomUUID(),
    order_id: order.id,
    revision,
    actor_kind: author.kind,
    actor_name: author.name,
    at: world.clock.instant(),
    reason: author.reason,
    changes: altered,
    own: author.kind === 'captain',
  });
  // The captain's edit counts as seen only if nothing was unseen before it. From content 1 and
  // seen 1 both go to 2; from content 2 and seen 1 the content goes to 3 and seen stays 1, so the
  // earlier change isn't skipped.
  const wasSeen = order.seen_revision === order.content_revision;
  const seen = author.kind === 'captain' && wasSeen ? { seen_revision: revision } : {};
  return world.orders.update(order.id, { ...changes, ...seen, content_revision: revision });
}

/** What changed since the captain last looked: one change a field, from the first value to the last. */
export function unseenRevision(world: World, order: Order): Revision | null {
  if (order.seen_revision >= order.content_revision) return null;
  const changes = new Map<string, RevisionChange>();
  // The rows must come oldest first: the first one met for a field supplies its old value and the
  // last one its new value.
  for (const revision of world.revisions.where((one) => one.order_id === order.id)) {
    if (revision.revision <= order.seen_revision) continue;
    for (const change of revision.changes) {
      const first = changes.get(change.field);
      // The captain knows their own edit, but not what it came on top of.
      if (revision.own && !first) continue;
      // Takes the new value from this revision and the old one from the first: 104_000 to 109_000,
      // then 109_000 to 198_000, becomes 104_000 to 198_000.
      changes.set(change.field, { ...change, before: (first ?? change).before });
    }
  }
  // A field that came back to its first value has dropped out by now, so numbers may differ while
  // there is nothing to show.
  const unseen = [...changes.values()].filter(differs);
  if (unseen.length === 0) return null;
  return { order_id: order.id, revision: order.content_revision, seen: order.seen_revision, changes: unseen };
}
