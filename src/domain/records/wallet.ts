import type { Id, Instant, Numeric, Open } from './vocabulary';

export type DepositStatus = 'pending' | 'confirmed' | 'declined' | 'cancelled';

/** A deposit into a customer's wallet that the captain collects in cash. */
export interface InvestDeposit {
  id: Id;
  deposit_no: Numeric;
  reference?: string | null;
  name: string;
  phone: string;
  area: string;
  note?: string | null;
  amount: Numeric;
  currency: string;
  status: Open<DepositStatus>;
  status_label?: string | null;
  revision: number;
  created_at: Instant;
  received?: Numeric | null;
  difference_reason?: string | null;
  custody_before?: Numeric | null;
  custody_after?: Numeric | null;
  confirmed_at?: Instant | null;
  /** The administration reversed it after its confirmation. */
  reversed?: boolean | null;
  decline_reason?: string | null;
}

export interface InvestDepositPage {
  custody: number;
  currency: string;
  counts: { open: number; done: number };
  total: number;
  offset: number;
  rows: InvestDeposit[];
}

export interface DepositReceipt {
  id: Id;
  deposit_no: Numeric;
  reference?: string | null;
  name: string;
  requested: Numeric;
  received: Numeric;
  difference: Numeric;
  difference_reason?: string | null;
  currency: string;
  custody_before: Numeric;
  custody_after: Numeric;
  confirmed_at: Instant;
  /** Only in receipts made from a row. */
  reversed?: boolean;
}

export type WithdrawalStage = 'in_progress' | 'no_answer' | 'closed' | 'other';

export type WithdrawalState = 'new' | 'cancelled' | 'delivered' | WithdrawalStage;

/** A marketer's request to be paid out in cash. */
export interface Withdrawal {
  id: Id;
  request_no: Numeric;
  name: string;
  phone: string;
  area: string;
  /** The custody falls by this amount. */
  amount: Numeric;
  /** What the marketer gets. */
  net: Numeric;
  /** What the captain keeps. */
  fee: Numeric;
  stage?: WithdrawalStage | null;
  stage_note?: string | null;
  state: WithdrawalState;
  requested_at: Instant;
  decided_at?: Instant | null;
  delivered_at?: Instant | null;
  handoff_from?: string | null;
  handoff_note?: string | null;
  custody_before?: Numeric | null;
  custody_after?: Numeric | null;
  revision: number;
}

export interface WithdrawalBook {
  open: Withdrawal[];
  /** The delivered ones. */
  done: Withdrawal[];
  custody?: Numeric | null;
}

export interface WithdrawalPage {
  rows: Withdrawal[];
  /** Over all states, whatever was asked for. */
  counts: Partial<Record<WithdrawalState, number>>;
  custody?: Numeric | null;
}

export type ClubStage = 'pending' | 'preparing' | 'with_captain' | 'fulfilled' | 'rejected';

export interface ClubClaim {
  claim_id: Id;
  revision: number;
  request_no: number;
  stage: ClubStage;
  updated_at: Instant;
  reward_name: string;
  description?: string | null;
  terms?: string | null;
  image_url?: string | null;
  product_id?: Id | null;
  cash?: Numeric | null;
  recipient_name: string;
  phone: string;
  address: string;
  delivery_method: string;
  events: { stage: ClubStage; at: Instant }[];
}
