/*
 * Builds a due, delivered order for tests; change is spread last, so its fields win over the
 * defaults, even when they are undefined.
 */
import type { CarrierOrder } from '@/domain/records/carrier';

export const carrierOrder = (change: Partial<CarrierOrder> = {}): CarrierOrder => ({
  id: 'o1',
  order_no: 100,
  customer_name: 'ليلى',
  province: 'حمص',
  area: null,
  company_id: 'c1',
  company_name: 'النقل',
  cod_amount: 1000,
  owed_amount: 900,
  status: 'delivered',
  state: 'due',
  overdue: false,
  flag: null,
  payment: null,
  created_at: '2024-04-30',
  ...change,
});
