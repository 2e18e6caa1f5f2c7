import type { Plug } from '@/contract/plug';
import { OrdersScreen } from './orders-screen';

export const plug: Plug = {
  screens: { orders: { draw: (host) => <OrdersScreen host={host} /> } },
};
