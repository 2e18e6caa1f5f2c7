import type { Id, Instant, Numeric, Open } from './vocabulary';

export type ShippingStage =
  | 'awaiting_confirmation'
  | 'awaiting_handoff'
  | 'handed_to_carrier'
  | 'in_transit'
  | 'arrived'
  | 'delivery_failed'
  | 'delivered_by_carrier'
  | 'return_started'
  | 'return_received'
  | 'reassigned';

/** Who bears the loss of a returned parcel: the business or the captain. */
export type LossBearer = 'olvessa' | 'captain';

export interface ShippingCompany {
  id: Id;
  name: string;
  /** Holds "{waybill}", or is empty. */
  tracking_url: string;
  return_loss_bearer?: LossBearer | null;
}

export interface ShippingDueRow {
  order_id: Id;
  state: 'pickup' | 'return';
  days: Numeric;
}

export interface ShippingReceipt {
  id: Id;
  bucket: string;
  path: string;
  mime_type: string;
  created_at: Instant;
}

/** The place that the server names for a photo or a proof file. */
export interface Slot {
  id: Id;
  bucket: string;
  path: string;
  /** True once the file arrived and was confirmed: nothing is left to upload. */
  confirmed: boolean;
}

export interface ShippingArea {
  area_id: Id;
  name: string;
  province?: string | null;
  company?: string | null;
  company_id?: Id | null;
  delivery_fee?: Numeric | null;
  officer_fee?: Numeric | null;
  pickup_days: number;
  return_days: number;
  is_default: boolean;
}

export interface FeeBand {
  from: number;
  /** Null only in an open last band. */
  to: number | null;
  fee: number;
}

export interface FeeArea {
  area_id: Id;
  name: string;
  province?: string | null;
}

export interface FeeException extends FeeArea {
  tiers: FeeBand[];
  updated_at?: Instant | null;
}

export interface CompanyFeeSet {
  company_id: Id;
  company: string;
  /** Empty while not set. */
  tiers: FeeBand[];
  exceptions: FeeException[];
  areas?: FeeArea[] | null;
  updated_at?: Instant | null;
  updated_by_admin: boolean;
}

export interface ReassignCandidate {
  id: Id;
  order_no: number;
  customer_name: string;
  area?: string | null;
  same_area: boolean;
  total: Numeric;
  stage?: ShippingStage | null;
  days?: number | null;
  waybill_no?: string | null;
}

export interface ReassignCandidates {
  /** "source": the order's parcel is at the carrier; "target": the order could take one. */
  role: Open<'source' | 'target'>;
  rows: ReassignCandidate[];
}

export interface CarrierStockCompany {
  id: Id;
  name: string;
  pieces: number;
  orders: number;
  products: { product_id: Id; name: string; qty: number; orders: number }[];
}

export interface CarrierStockProduct {
  product_id: Id;
  name: string;
  qty: number;
  companies: { id: Id; name: string; qty: number }[];
  orders?: number | null;
}

export interface CarrierStockOrder {
  order_id: Id;
  order_no: number;
  customer_name: string;
  stage: ShippingStage;
  days: number;
  waybill_no: string | null;
  company_id: Id;
  items: { product_id: Id; qty: number }[];
}

/** Pieces handed to carriers and neither delivered nor returned. */
export interface CarrierStock {
  companies: CarrierStockCompany[];
  by_product: CarrierStockProduct[];
  orders: CarrierStockOrder[];
}
