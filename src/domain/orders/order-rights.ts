import type { Order, OrderSource } from '@/domain/records/order';
import { newestFirst } from './order-list';
import { walletPaid } from './order-payment';
import { isFinal, isOpen } from './order-status';

/** The source of the captain's own private sale. */
export const PRIVATE_SOURCE = 'captain_sale' satisfies OrderSource;

export const isPrivate = (order: Pick<Order, 'order_source'>): boolean =>
  order.order_source === PRIVATE_SOURCE;

/** Whether the order is back from its cancellation and not yet on its way again. */
export const isRestored = (order: Pick<Order, 'restored_at' | 'status'>): boolean =>
  Boolean(order.restored_at) && (order.status === 'assigned' || order.status === 'new');

/** The private sales that are not finished, newest first. */
export const privateOpen = <Item extends Pick<Order, 'order_source' | 'status' | 'created_at'>>(
  orders: readonly Item[],
): Item[] => newestFirst(orders.filter((order) => isPrivate(order) && !isFinal(order)));

type OwnedOrder = Pick<Order, 'order_source' | 'status'>;

/** Sales paid from a wallet and private sales stay as they are, with the captain who has them. */
const isFixed = (order: OwnedOrder): boolean => walletPaid(order) || isPrivate(order);

export const canHandOff = (order: OwnedOrder): boolean => !isFixed(order) && isOpen(order);

export const canEditItems = canHandOff;

export const canRestore = (order: OwnedOrder): boolean => !isFixed(order) && order.status === 'cancelled';
