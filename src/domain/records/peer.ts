/*
 * Describes how captains pass cash or stock to each other and ask one another for stock. A context
 * record supplies the people, products and limits to choose from, a page lists short records, and
 * a details record adds items, revision and permitted actions or history. A stock request can
 * point to a transfer through `transfer_id`, which ties the two flows together.
 */
import type { Id, Instant, Numeric, Open } from './vocabulary';

export type PeerTransferKind = 'cash' | 'stock';

export type PeerTransferStatus = 'pending' | 'disputed' | 'accepted' | 'rejected' | 'cancelled' | 'reversed';

/**
 * Names what a captain can do, while `PeerTransferStatus` names where a transfer stands; the
 * spellings differ, as in "accept" and "accepted", so one cannot be compared with the other.
 */
export type PeerTransferAction = 'accept' | 'handover' | 'dispute' | 'reject' | 'cancel' | 'correct';

export interface PeerItem {
  product_id: Id;
  name: string;
  image?: string | null;
  qty: number;
}

/** A transfer of cash or stock between two captains, as the signed-in one sees it. */
export interface PeerTransfer {
  id: Id;
  reference: string;
  kind: PeerTransferKind;
  status: PeerTransferStatus;
  is_sender: boolean;
  sender_name: string;
  receiver_name: string;
  receiver_id: Id;
  amount: Numeric;
  currency: string;
  /**
   * This and `item_count` let a list show the size of a transfer without its items, which only the
   * details carry.
   */
  units: number;
  item_count: number;
  created_at: Instant;
  handed_over: boolean;
  /** What this captain may do now. */
  actions: PeerTransferAction[];
}

export interface PeerTransferEvent {
  revision: number;
  /**
   * Wider than the captain's own actions: a history also holds steps such as "remind" or
   * "admin_return" that do not occur in `actions`, and it may hold unknown ones.
   */
  action: Open<
    PeerTransferAction | 'send' | 'admin_return' | 'admin_accept' | 'reverse' | 'remind' | 'escalate'
  >;
  actor: string;
  date: Instant;
  note?: string | null;
  /** What the receiver found, in a dispute. */
  payload?: {
    /**
     * Both parts are optional, since a dispute can concern cash or stock; check for null, because
     * an amount of 0 is a real finding.
     */
    actual_amount?: Numeric | null;
    items?: { product_id: Id; qty: number; name?: string }[] | null;
  } | null;
}

export interface PeerTransferDetails extends PeerTransfer {
  revision: number;
  source_name: string | null;
  destination_name: string | null;
  items: PeerItem[];
  note?: string | null;
  updated_at: Instant;
  own_balance_before?: Numeric | null;
  own_balance_after?: Numeric | null;
  events: PeerTransferEvent[];
}

export interface PeerTransferPage {
  rows: PeerTransfer[];
  total: number;
  incoming_count: number;
  /** Incoming transfers that this captain must act on. */
  attention: number;
}

export interface PeerCaptain {
  id: Id;
  name: string;
  warehouse_name: string | null;
  favorite: boolean;
}

export interface PeerProduct {
  id: Id;
  name: string;
  image?: string | null;
  on_hand: number;
  reserved: number;
  available: number;
}

export interface PeerContext {
  enabled: boolean;
  warning?: string | null;
  me: { id: Id };
  captains: PeerCaptain[];
  products: PeerProduct[];
  products_total: number;
  /**
   * Compare a new amount with `available` and not with `balance`, which is listed apart from the
   * held part. All three may be text, and comparing two texts goes by character, so "90" ranks
   * above "100".
   */
  cash: { balance: Numeric; held: Numeric; available: Numeric };
  currency?: string | null;
  max_amount?: Numeric | null;
  /**
   * Do not default a missing limit to 0: that would turn "no limit" into "nothing allowed".
   */
  daily_limit?: Numeric | null;
  /** Without one there is no limit. */
  daily_remaining?: Numeric | null;
  currency_mismatch: boolean;
}

export type PeerStockRequestAction = 'fulfill' | 'reject' | 'cancel';

export interface PeerStockRequest {
  id: Id;
  reference: string;
  status: 'requested' | 'fulfilled' | 'rejected' | 'cancelled';
  me_role: Open<'provider' | 'requester'>;
  requester_name: string;
  provider_name: string;
  created_at: Instant;
  units: number;
  item_count: number;
}

export interface PeerStockRequestDetails extends PeerStockRequest {
  revision: number;
  /** `available` is the provider's, and told to the provider only. */
  items: { product_id: Id; name: string; qty: number; available?: number | null }[];
  note?: string | null;
  /**
   * Comes with the details only, so a list row alone cannot tell which buttons to offer.
   */
  actions: PeerStockRequestAction[];
  transfer_id?: Id | null;
}

export interface PeerStockRequestPage {
  rows: PeerStockRequest[];
  total: number;
  /** Requests that wait for this captain to supply, whatever was asked for. */
  incoming_count: number;
}

export interface PeerStockRequestContext {
  enabled: boolean;
  me: { id: Id };
  providers: PeerCaptain[];
  products: { id: Id; name: string; image?: string | null }[];
  products_total: number;
}

export interface ProofFile {
  id: Id;
  name: string;
  size_bytes: number;
  /**
   * The bucket and path together locate the file in storage; `name` does not.
   */
  bucket: string;
  path: string;
}
