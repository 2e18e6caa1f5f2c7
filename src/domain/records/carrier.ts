/*
 * Describes the settlement between carriers and the administration: what shipped orders owe, what
 * has been paid, and what is flagged as lost or disputed. Orders and payments both point to their
 * company through `company_id`, and a payment's items point back to orders through `order_id`.
 * These are types only, so they check nothing at run time, and an amount typed `Numeric` may be
 * text that has to be converted before arithmetic.
 */
import type { OrderStatus } from './order';
import type { Day, Id, Instant, Numeric, Open } from './vocabulary';

export type CarrierFlagKind = 'lost' | 'disputed';

/**
 * Contains both flag kinds, so a flagged order can read "lost" or "disputed" here while its flag's
 * `base_state` keeps the earlier state.
 */
export type CarrierState =
  | 'due'
  | 'received'
  | 'in_flight'
  | 'returning'
  | 'awaiting'
  | 'prepaid'
  | 'settled_by_admin'
  | 'written_off'
  | 'closed'
  | CarrierFlagKind;

export interface Tally {
  count: number;
  total: number;
}

export interface FlaggedTally extends Tally {
  lost: number;
  disputed: number;
}

export interface CarrierCompany {
  id: Id;
  name: string;
  /**
   * Fees are optional per company but required in the overview's totals; a sum over companies must
   * handle a missing value, or adding undefined gives NaN.
   */
  due: Tally & { net: number; fees?: number; overdue?: number };
  in_flight: Tally;
  received: Tally & { payments?: number };
  flagged?: FlaggedTally;
}

export interface CarrierOverview {
  /** The price of delivered shipping orders, owed to the administration. */
  owed_to_company: number;
  currency: string;
  totals: {
    due: Tally & { fees: number; net: number; overdue?: number };
    in_flight: Tally;
    received: Tally & { payments?: number };
    flagged?: FlaggedTally;
  };
  companies: CarrierCompany[];
}

export interface CarrierFlag {
  kind: CarrierFlagKind;
  note: string;
  flagged_at: Instant;
  /** The state before the flag. */
  base_state: Open<CarrierState>;
}

/** One shipped order in the settlement with its carrier. */
export interface CarrierOrder {
  id: Id;
  order_no: number;
  customer_name: string;
  province: string | null;
  area: string | null;
  company_id: Id;
  company_name: string;
  waybill_no?: string | null;
  tracking_url?: string | null;
  cod_amount: Numeric;
  expected_fee?: number | null;
  owed_amount: Numeric;
  status: OrderStatus;
  state: Open<CarrierState>;
  overdue: boolean;
  flag: CarrierFlag | null;
  /**
   * Null is an ordinary value here, so test it before reading the fee.
   */
  payment: { id: Id; payment_no: number; received_on: Day; fee: number } | null;
  handed_at?: Day | Instant | null;
  delivered_at?: Day | Instant | null;
  created_at: Day | Instant;
}

export interface CarrierOrderPage {
  total: number;
  rows: CarrierOrder[];
}

export interface CarrierPaymentItem {
  order_id: Id;
  order_no: number;
  customer_name: string;
  cod_amount: Numeric;
  fee: Numeric;
  net: Numeric;
}

export interface CarrierPayment {
  id: Id;
  payment_no: number;
  company_id: Id;
  company_name: string;
  received_on: Day;
  gross_amount: Numeric;
  fees_total: Numeric;
  /**
   * With 95 expected and 90 received, `difference` is -5: a shortfall is negative.
   */
  expected_net: Numeric;
  received_amount: Numeric;
  /** Received less expected. */
  difference: Numeric;
  note?: string | null;
  orders?: number | null;
  /** With the details only. */
  items?: CarrierPaymentItem[];
  voided_at?: Instant | null;
  void_reason?: string | null;
}

export interface CarrierPaymentPage {
  total: number | null;
  rows: CarrierPayment[];
}
