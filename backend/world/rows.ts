import type { Captain, CaptainPayment, Notification } from '@/domain/records/captain';
import type { CarrierFlag, CarrierPayment } from '@/domain/records/carrier';
import type { CustodyEntry, Round, RoundPreview } from '@/domain/records/custody';
import type { Decision, Followup, FollowupSettings, OrderRevision } from '@/domain/records/followup';
import type { NamedQuantity, Order, OrderEvent, PaymentAccount, PriceRequest } from '@/domain/records/order';
import type {
  PeerStockRequest,
  PeerTransferEvent,
  PeerTransferKind,
  PeerTransferStatus,
} from '@/domain/records/peer';
import type { FeeBand } from '@/domain/records/shipping';
import type {
  StockInvoiceDetails,
  StockMovement,
  SupplyRequest,
  WarehouseTransferDetails,
} from '@/domain/records/stock';
import type { Id, Instant } from '@/domain/records/vocabulary';
import type { ClubClaim, InvestDeposit, Withdrawal } from '@/domain/records/wallet';

// What the backend keeps: the records that the application sees, with what only the backend knows.

/** Belongs to one captain, who alone sees it. */
export interface Owned {
  captain_id: Id;
}

export interface User {
  id: Id;
  email: string;
  password: string;
}

export interface CaptainRow extends Captain {
  province_id: Id;
  /** The areas they deliver to. */
  area_ids: Id[];
  payment_account: PaymentAccount | null;
  /** Wallet deposits are offered to this captain. */
  takes_deposits: boolean;
}

export interface Named {
  id: Id;
  name: string;
}

export interface AreaRow extends Named {
  province_id: Id;
}

/** An area in which a captain ships through a carrier. */
export interface ShippingAreaRow extends Owned {
  id: Id;
  area_id: Id;
  company_id: Id;
  delivery_fee: number;
  officer_fee: number;
  /** Null while the usual days apply. */
  pickup_days: number | null;
  return_days: number | null;
}

/** A carrier's fees for one captain; without an area the general ones. */
export interface FeeBandsRow extends Owned {
  id: Id;
  company_id: Id;
  area_id: Id | null;
  tiers: FeeBand[];
  updated_at: Instant;
  updated_by_admin: boolean;
}

export interface Product extends Named {
  code: string;
  category_id: Id | null;
  barcode: string | null;
  /** A path on this backend. */
  image: string | null;
  admin_price: number;
  profit_cap: number | null;
  max_order_qty: number;
}

export interface StockCount {
  warehouse_id: Id;
  product_id: Id;
  qty: number;
}

export interface MovementRow extends StockMovement {
  warehouse_id: Id;
  product_id: Id;
}

export interface OrderRow extends Order {
  /** Who placed a marketer's order. */
  marketer: string | null;
  /** When the carrier took the parcel. */
  handed_at: Instant | null;
  /** The last revision that the captain acknowledged. */
  seen_revision: number;
}

export interface OrderEventRow extends OrderEvent {
  order_id: Id;
}

export interface RevisionRow extends OrderRevision {
  id: Id;
  order_id: Id;
  /** The captain's own change needs no acknowledgement. */
  own: boolean;
}

export interface PriceRequestRow extends PriceRequest, Owned {}

export interface HandoffRow {
  id: Id;
  order_id: Id;
  from_id: Id;
  to_id: Id;
  status: 'pending' | 'accepted' | 'refused' | 'withdrawn';
  note: string | null;
}

export interface PendingEditRow {
  id: Id;
  order_id: Id;
  items: (NamedQuantity & { product_id: Id })[];
}

/** What a marketer charges for a product. */
export interface MarketerPrice {
  marketer: string;
  product_id: Id;
  price: number;
  /** Null while she has not priced it. */
  saved_profit: number | null;
}

export interface LedgerRow extends CustodyEntry, Owned {
  amount: number;
  before: number;
  after: number;
}

export interface PaymentRow extends CaptainPayment {
  amount: number;
}

export interface NoticeRow extends Notification, Owned {
  read_by: string[];
}

export interface WithdrawalRow extends Withdrawal, Owned {
  amount: number;
}

export interface DepositRow extends InvestDeposit, Owned {}

export interface ClaimRow extends ClubClaim, Owned {}

export interface PeerTransferRow {
  id: Id;
  reference: string;
  kind: PeerTransferKind;
  status: PeerTransferStatus;
  sender_id: Id;
  receiver_id: Id;
  amount: number;
  items: { product_id: Id; qty: number }[];
  created_at: Instant;
  updated_at: Instant;
  handed_over: boolean;
  revision: number;
  note: string | null;
  events: PeerTransferEvent[];
}

export interface StockRequestRow {
  id: Id;
  reference: string;
  status: PeerStockRequest['status'];
  requester_id: Id;
  provider_id: Id;
  items: { product_id: Id; qty: number }[];
  created_at: Instant;
  revision: number;
  note: string | null;
  transfer_id: Id | null;
}

/** A colleague whom a captain marked with a star. */
export interface PeerFavoriteRow extends Owned {
  favorite_id: Id;
}

export interface WarehouseTransferRow extends WarehouseTransferDetails {
  warehouse_id: Id;
  expected_at: Instant;
}

export interface InvoiceRow
  extends Omit<StockInvoiceDetails, 'submitted_by_admin' | 'warehouse_name' | 'lines'> {
  warehouse_id: Id;
  /** Null when the administration entered it. */
  captain_id: Id | null;
}

export interface SupplyRequestRow extends SupplyRequest, Owned {}

export interface CarrierPaymentRow extends CarrierPayment, Owned {}

export interface CarrierFlagRow extends CarrierFlag {
  order_id: Id;
}

export interface RoundRow extends Round, Owned {
  id: Id;
  snapshot: RoundPreview;
}

/** The place of a photo or a proof file; the file itself lies in the object storage. */
export interface SlotRow extends Owned {
  id: Id;
  /** Asking again with the same request gives the same place. */
  request: Id;
  /** The order or the transfer that the file belongs to. */
  subject_id: Id;
  kind: 'handoff' | 'updated' | 'proof';
  bucket: string;
  path: string;
  name: string;
  mime_type: string;
  size: number;
  created_at: Instant;
  confirmed_at: Instant | null;
}

export interface StoredObject {
  bucket: string;
  path: string;
  type: string;
  bytes: Buffer;
}

export interface FollowupRow extends Followup {}

export interface DecisionRow extends Decision {}

export interface FollowupSettingsRow extends Owned {
  settings: FollowupSettings;
}

export interface DeviceRow {
  id: Id;
  installation_id: string;
  secret: string;
  user_id: Id;
  fcm_token: string;
}

/** A push message as the device receives it. */
export interface PushRow {
  id: Id;
  app_scope: 'captain';
  binding_id: Id;
  url: string;
}

/** The version that an installation reported last. */
export interface InstallationRow {
  device: string;
  user_id: Id;
  version: string;
  code: number;
  channel: string;
  platform: string;
  os: string;
  model: string | null;
  reported_at: Instant;
}

/** A build of the application that the release feeds offer. */
export interface ReleaseRow {
  packageName: string;
  versionName: string;
  versionCode: number;
  minSdk: number;
  size: number;
  sha256: string;
  notes: string;
  url: string;
}

/** A failure that an installation reported. */
export interface DiagnosticRow {
  event_id: string;
  user_id: Id | null;
  record: Record<string, unknown>;
}
