import type { SnapshotPatch } from '@/core/store/captain-store';
import type { CaptainOperations } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';

/** Changes to one order of the snapshot. */
export const orderPatch =
  (id: Id, change: (order: Order) => Partial<Order>): SnapshotPatch =>
  (snapshot) => ({
    ...snapshot,
    orders: snapshot.orders.map((order) => (order.id === id ? { ...order, ...change(order) } : order)),
  });

/** Changes to the follow-ups; a server without them has nothing to change. */
export const operationsPatch =
  (update: (operations: CaptainOperations) => CaptainOperations): SnapshotPatch =>
  (snapshot) =>
    snapshot.operations ? { ...snapshot, operations: update(snapshot.operations) } : snapshot;
