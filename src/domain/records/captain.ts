import type { Id, Instant, Numeric, Open } from './vocabulary';

export interface Captain {
  id: Id;
  name: string;
  phone: string;
  email: string;
  /** Without a warehouse there is no stock, and nothing is received or supplied. */
  warehouse_id: Id | null;
  active: boolean;
  auth_user_id: Id;
}

export interface CaptainBalance {
  captain_id: Id;
  /** The custody still owed to the administration. */
  balance: Numeric;
  delivered_count: number;
  delivered_total: Numeric;
  paid_total: Numeric;
  fees_total: Numeric;
  peer_net: Numeric;
  /** When present, `paid_total` is free of wallet fees. */
  wallet_fees_total?: Numeric | null;
}

export interface CaptainPayment {
  id: Id;
  captain_id: Id;
  created_at: Instant;
  amount: Numeric;
  note?: string | null;
  /** "wallet_fee" is the delivery fee of a wallet-paid order; anything else is cash paid in. */
  kind?: Open<'wallet_fee'> | null;
}

export interface SettingRow {
  key: string;
  value: string;
}

/** The settings rows as one object. */
export interface ServerSettings {
  currency?: string;
  business_name?: string;
  phone_country?: string;
  low_stock?: string;
  captain_can_edit_price?: string;
  [key: string]: string | undefined;
}

export type NotificationKind = Open<
  | 'new_order'
  | 'order_assigned'
  | 'order_edit'
  | 'order_removed'
  | 'staff_order'
  | 'status'
  | 'admin_note'
  | 'captain_note'
  | 'payment'
  | 'price_request'
  | 'price_decision'
  | 'decision'
  | 'peer_transfer'
  | 'peer_stock_request'
  | 'stock_transfer'
  | 'invoice_added'
  | 'invoice_approved'
  | 'invoice_rejected'
  | `invest_deposit${string}`
>;

export interface Notification {
  id: string;
  kind: NotificationKind;
  level?: Open<'danger' | 'warning' | 'warn' | 'success'> | null;
  title: string;
  body: string;
  created_at: Instant;
  /** Lower-case e-mail addresses. */
  read_by?: string[] | null;
  order_id?: Id | null;
  peer_transfer_id?: Id | null;
  peer_stock_request_id?: Id | null;
  stock_transfer_id?: Id | null;
  inventory_invoice_id?: Id | null;
}
