/*
 * Offers the orders page to the host under the screen name `orders`.
 */
import type { Plug } from '@/contract/plug';
import { OrdersScreen } from './orders-screen';

export const plug: Plug = {
  screens: { orders: { Screen: ({ host }) => <OrdersScreen host={host} /> } },
};
