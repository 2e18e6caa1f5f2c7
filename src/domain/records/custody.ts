/*
 * Describes the cash a captain holds and the ways it is reported: single ledger movements, a
 * filtered log, an account overview, issued statements and closing rounds. `CustodyRow` is the
 * common unit, reused by the log, the overview's recent list and the issued statement, so a change
 * to it reaches all three. Amounts are mostly `Numeric` and may arrive as text, where `+` would
 * join digits instead of adding them.
 */
import type { CaptainBalance, CaptainPayment } from './captain';
import type { OrderStatus } from './order';
import type { Day, Id, Instant, Numeric, Open } from './vocabulary';

export type LedgerKind =
  | 'collection'
  | 'pickup_payout'
  | 'admin_payment'
  | 'wallet_delivery_fee'
  | 'adjustment'
  | 'peer_in'
  | 'peer_out'
  | 'invest_deposit'
  | 'invest_deposit_reversal';

/** One movement of the captain's cash custody. */
export interface CustodyRow {
  seq: number;
  at: Instant;
  /**
   * Open to kinds outside the list, so code that switches on it needs a default branch; the
   * compiler cannot prove the cases complete.
   */
  kind: Open<LedgerKind>;
  title: string;
  /** Signed. */
  amount: Numeric;
  /**
   * A movement that lowers the custody from 100 to 70 has 100 here, 70 in `after` and -30 in
   * `amount`.
   */
  before: Numeric;
  after: Numeric;
  party?: string | null;
  order_no?: number | null;
  request_no?: Numeric | null;
  deposit_no?: Numeric | null;
  peer_reference?: string | null;
  scope?: Open<'shipping'> | null;
  /** "backfill" was carried over from the earlier ledger. */
  source?: Open<'backfill'> | null;
}

/**
 * Extends the row, so a full entry can be passed wherever a `CustodyRow` is expected; the reverse
 * does not compile.
 */
export interface CustodyEntry extends CustodyRow {
  why: string;
  reference?: string | null;
  backfilled: boolean;
  order_id?: Id | null;
  peer_transfer_id?: Id | null;
  net?: Numeric | null;
  fee?: Numeric | null;
}

/**
 * Carries two sets of sums. With a filter on, `filtered` can cover fewer movements than `day`, so
 * a total shown under filtered rows has to come from `filtered`.
 */
export interface CustodyLogPage {
  rows: CustodyRow[];
  opening: Numeric;
  closing: Numeric;
  /** Over all movements of the period. */
  day: { in: Numeric; out: Numeric; net: Numeric; count: number };
  /** Over the movements that match the filters. */
  filtered: { count: number; in: Numeric; out: Numeric };
  /** The period reaches now. */
  current: boolean;
  as_of: Instant;
}

export interface AccountOverview {
  balance: Numeric;
  opening: Numeric;
  closing: Numeric;
  peer_available?: Numeric | null;
  peer_reserved?: Numeric | null;
  flow: { in: Numeric; out: Numeric; net: Numeric };
  orders: { collected: Numeric; value: Numeric; count: number };
  pickups: { deducted: Numeric; count: number; net: Numeric; fees: Numeric };
  payments: { total: Numeric; count: number };
  adjustments: { total: Numeric; count: number };
  wages: { delivery: Numeric; pickup: Numeric };
  invest_deposits?: { count: number; total: Numeric } | null;
  wallet_fees?: Numeric | null;
  days: { day: Day; delivered: Numeric }[];
  scopes?: { delivery: number; shipping: number; shipping_officer: boolean } | null;
  as_of: Instant;
  backfilled_until?: Instant | null;
  recent: CustodyRow[];
}

export interface PaymentBreakdown {
  totals: {
    received: Numeric;
    cash: Numeric;
    shamcash: Numeric;
    orders: number;
    door_orders: number;
    door_fees: Numeric;
  };
  /** Open prepaid orders that are not paid yet. */
  awaiting: number;
  methods: {
    /**
     * Plain text with its own label, so a list can show a method that `PaymentMethod` does not
     * name.
     */
    method: string;
    label: string;
    orders: number;
    received: Numeric;
    company: Numeric;
    wages: Numeric;
    door_fees: Numeric;
  }[];
}

export type StatementKind = 'all' | 'pickups' | 'payments' | 'wages';

/**
 * Repeats the captain, period and currency beside the rows, so a statement can be rendered without
 * loading another record.
 */
export interface IssuedStatement {
  kind: StatementKind;
  reference: string;
  captain: string;
  captain_code: string;
  from: Day;
  to: Day;
  currency: string;
  issued_at: Instant;
  opening: Numeric;
  total_in: Numeric;
  total_out: Numeric;
  closing: Numeric;
  rows: CustodyRow[];
}

export interface StatementOrder {
  id: Id;
  order_no: number;
  customer_name: string;
  delivered_at: Instant | null;
  status_at: Instant | null;
  created_at: Instant;
  delivery_fee: Numeric;
  owed_amount: Numeric;
  items_total: Numeric;
  note: string | null;
}

export interface FullStatement {
  balance: CaptainBalance;
  orders: StatementOrder[];
  payments: CaptainPayment[];
}

/** `closing` is the sum of the signed rows. */
export interface RoundMoney {
  /**
   * Each outflow already carries its minus sign, so add the rows and do not subtract: opening 100,
   * collections 250, pickups -40, payments -200 and adjustments 0 close at 110. An absent or null
   * optional row has to count as 0 in that sum.
   */
  opening: Numeric;
  collections: Numeric;
  invest_deposits?: Numeric | null;
  peer_in?: Numeric | null;
  peer_out?: Numeric | null;
  pickups: Numeric;
  payments: Numeric;
  wallet_fees?: Numeric | null;
  adjustments: Numeric;
  closing: Numeric;
}

export interface RoundPreview {
  captain: string;
  from: Instant;
  to: Instant;
  currency: string;
  last_seq: number;
  previous?: { round_no: number; status: Open<'acknowledged'> } | null;
  /**
   * The elements are `unknown`: the list's length can be used directly, but a field of an element
   * only after narrowing it.
   */
  pendingPeer?: unknown[] | null;
  delivered: { order_id: Id; order_no: number; customer: string; at: Instant; amount: Numeric }[];
  postponed: {
    order_id: Id;
    order_no: number;
    customer: string;
    deliver_from: Instant;
    deliver_to: Instant;
    confirmed: boolean;
  }[];
  returns: { order_id: Id; order_no: number; customer: string; pieces: number; status: OrderStatus }[];
  money: RoundMoney;
}

export interface ClosedRound {
  round_no: number;
  period_from: Instant;
  period_to: Instant;
  /**
   * Only the closing amount of the snapshot is typed; reading another part of it means extending
   * this type first.
   */
  snapshot: { money: { closing: Numeric } };
}

export interface Round {
  round_no: number;
  /** "acknowledged" was reviewed; anything else waits. */
  status: Open<'acknowledged'>;
}
