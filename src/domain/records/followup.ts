import type { NamedQuantity } from './order';
import type { Id, Instant, Open } from './vocabulary';

export type FollowupKind = 'call' | 'postpone';

export type PostponeReason = 'customer_request' | 'not_available' | 'no_answer' | 'unreachable' | 'other';

export type FollowupOutcome = 'agreed' | 'no_answer' | 'call_again' | 'cancel_requested';

export interface Followup {
  id: Id;
  order_id: Id;
  kind: FollowupKind;
  /** Anything but "open" is finished. */
  status: Open<'open'>;
  version: number;
  /** When to call; for a postponement, when to contact the customer. */
  due_at?: Instant | null;
  reason?: PostponeReason | null;
  note?: string | null;
  /** The marketer sees this note. */
  shared_note?: string | null;
  deliver_from?: Instant | null;
  deliver_to?: Instant | null;
  confirmed?: boolean | null;
}

/** The open follow-ups by order id. */
export type FollowupMap = Record<Id, { call?: Followup; postpone?: Followup }>;

export type FollowupMode = 'quiet' | 'balanced' | 'intense';

/** Hours are "HH:MM" in Damascus time. */
export interface FollowupSettings {
  followup_mode?: FollowupMode | null;
  work_start?: string | null;
  work_end?: string | null;
  summary_time?: string | null;
  wa_no_answer?: string | null;
  wa_phone_off?: string | null;
}

export type RevisionField =
  | 'address'
  | 'map_url'
  | 'governorate'
  | 'province'
  | 'area'
  | 'total'
  | 'items_total'
  | 'delivery_fee'
  | 'items';

export type RevisionValue = number | string | NamedQuantity[] | null;

export interface RevisionChange {
  field: Open<RevisionField>;
  before: RevisionValue;
  after: RevisionValue;
}

/** The changes of an order that the captain has not acknowledged yet. */
export interface Revision {
  order_id: Id;
  revision: number;
  seen?: number | null;
  changes: RevisionChange[];
}

export interface OrderRevision {
  revision: number;
  actor_kind: Open<'admin' | 'marketer' | 'captain'>;
  actor_name: string;
  at: Instant;
  reason: string;
  changes: RevisionChange[];
}

export interface OrderRevisions {
  revision: number;
  seen?: number | null;
  /** Newest first. */
  revisions: OrderRevision[];
}

export type DecisionReason = 'price' | 'address' | 'products' | 'refused' | 'damaged' | 'other';

export interface Decision {
  id: Id;
  order_id: Id;
  reason: DecisionReason;
  note: string;
  /** Anything else is closed. */
  status: Open<'open' | 'answered'>;
  seen: boolean;
  created_at: Instant;
  answer?: string | null;
  answered_by?: string | null;
  answered_at?: Instant | null;
}

export interface Area {
  id: Id;
  name: string;
  /** The province's name. */
  province?: string | null;
}

export interface Province {
  id: Id;
  name: string;
}

export interface CaptainOperations {
  followups: Followup[];
  revisions: Revision[];
  /** An order's newest first. */
  decisions: Decision[];
  settings: FollowupSettings;
  areas?: Area[];
  provinces?: Province[];
}
