import { testOrder } from './order-fixture';
import type { CaptainSnapshot } from './records/snapshot';

/** For tests: the day of a captain with one order, with what the test is about on top. */
export const testSnapshot = (fields: Partial<CaptainSnapshot> = {}): CaptainSnapshot => ({
  owner: 'salma',
  captain: {
    id: 'captain-1',
    name: 'سلمى',
    phone: '0900000100',
    email: 'salma@example.com',
    warehouse_id: 'warehouse-1',
    active: true,
    auth_user_id: 'salma',
  },
  orders: [testOrder()],
  stock: [],
  payments: [],
  balance: null,
  settings: {},
  prices: [],
  notifications: [],
  peerAttention: 0,
  peerAvailable: true,
  savedAt: 0,
  tokenUntil: 0,
  ...fields,
});
