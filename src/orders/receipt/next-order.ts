import type { Order, OrderStatus } from '@/domain/records/order';

const turns: readonly OrderStatus[] = ['in_delivery', 'assigned'];

/** The order to go on with: one on its way before a new one, then the oldest. */
export function nextOrder(orders: readonly Order[], delivered: Order): Order | undefined {
  const waiting = orders.filter(({ id, status }) => id !== delivered.id && turns.includes(status));
  const [next] = waiting.sort(
    (one, other) =>
      turns.indexOf(one.status) - turns.indexOf(other.status) ||
      Date.parse(one.created_at) - Date.parse(other.created_at),
  );
  return next;
}
