import type { ShippingStage } from './shipping';
import type { Id, Instant, Numeric, Open } from './vocabulary';

export type OrderStatus =
  | 'new'
  | 'assigned'
  | 'in_delivery'
  | 'no_answer'
  | 'closed'
  | 'other'
  | 'delivered'
  | 'cancelled'
  | 'returned';

/** Any other source is an ordinary order. */
export type OrderSource = 'marketer_app' | 'personal_wallet' | 'captain_sale';

export type PaymentMethod = 'cash' | 'shamcash_cod' | 'shamcash_prepaid';

export interface DoorAddress {
  street?: string | null;
  building?: string | null;
  floor?: string | null;
  apartment?: string | null;
  landmark?: string | null;
}

export interface OrderItem {
  id: Id;
  /** May be empty; then the line's own id stands in for it. */
  product_id: Id;
  qty: number;
  unit_price: Numeric;
  /** In a private sale the administration's price, without the captain's profit. */
  list_price: Numeric;
  products: { name: string } | null;
}

export interface Order {
  id: Id;
  order_no: number;
  captain_id: Id;
  status: OrderStatus;
  status_at?: Instant | null;
  created_at: Instant;
  delivered_at?: Instant | null;
  restored_at?: Instant | null;

  customer_name: string;
  customer_phone: string;
  customer_address?: string | null;
  delivery_mode?: Open<'door'> | null;
  door_address?: DoorAddress | null;
  map_url?: string | null;
  governorate?: string | null;
  area_id?: Id | null;
  province_id?: Id | null;

  total: Numeric;
  items_total: Numeric;
  /** The captain's wage, inside the total. */
  delivery_fee: Numeric;
  door_fee?: Numeric | null;
  /** The carrier's fee. */
  collection_fee?: Numeric | null;

  order_source?: Open<OrderSource> | null;
  payment_method?: PaymentMethod | null;
  payment_status?: Open<'paid'> | null;
  paid_at?: Instant | null;

  fulfillment_type?: Open<'shipping'> | null;
  fulfillment_warehouse_id?: Id | null;
  shipping_stage?: ShippingStage | null;
  shipping_company_id?: Id | null;
  shipping_confirmed_at?: Instant | null;
  /** How the last attempt to reach the customer ended, while unconfirmed. */
  shipping_contact?: Open<'no_answer' | 'closed' | 'other'> | null;
  waybill_no?: string | null;
  /** What the carrier collects. */
  cod_amount?: Numeric | null;
  /** True after a reassignment, until the amended notice is confirmed. */
  receipt_update_pending?: boolean | null;

  /** Guards a delivery against changes that the captain has not seen. */
  content_revision: number;
  note?: string | null;
  captain_note?: string | null;
  captain_note_at?: Instant | null;
  captain_eta?: Instant | null;
  order_items: OrderItem[];
}

export interface OrderEvent {
  id: Id;
  status: OrderStatus;
  created_at: Instant;
  note?: string | null;
}

export interface PriceRequest {
  id: Id;
  order_id: Id;
  status: 'pending' | 'approved' | 'rejected';
  old_total: Numeric;
  new_total: Numeric;
  reason: string;
  admin_note?: string | null;
  created_at: Instant;
}

export interface PaymentAccount {
  code: string;
  account_name?: string | null;
}

export interface PaymentMethodQuote {
  collection_before: Numeric;
  collection_after: Numeric;
  total_before: Numeric;
  total_after: Numeric;
  /** The order goes back to confirmation with the customer. */
  reconfirm: boolean;
}

export interface PaymentResult {
  method: PaymentMethod;
  status: Open<'paid'>;
  paid_at?: Instant | null;
  fulfillment: Open<'shipping'>;
  collection_fee?: Numeric | null;
  changed: boolean;
}

export interface NamedQuantity {
  name: string;
  qty: number;
}

/** An order that another captain offers to this one. */
export interface IncomingHandoff {
  id: Id;
  order_no: number;
  from: string;
  from_phone?: string | null;
  total: Numeric;
  governorate?: string | null;
  area?: string | null;
  address?: string | null;
  pieces: number;
  items: NamedQuantity[];
  note?: string | null;
}

export interface OutgoingHandoff {
  id: Id;
  order_id: Id;
  status: Open<'pending'>;
  to: string;
  note?: string | null;
}

/** An edit of an order that waits until the marketer has priced a new product. */
export interface PendingEdit {
  id: Id;
  order_id: Id;
  items: NamedQuantity[];
}

export interface Workbench {
  incoming: IncomingHandoff[];
  outgoing: OutgoingHandoff[];
  edits: PendingEdit[];
}

export interface HandoffCandidate {
  id: Id;
  name: string;
  phone?: string | null;
  covers_area: boolean;
  same_warehouse: boolean;
  open_orders: number;
  warehouse?: string | null;
}
