import type { Id, Numeric } from './vocabulary';

/** A product that the captain may sell or add to an order. */
export interface CatalogProduct {
  id: Id;
  name: string;
  code?: string | null;
  image?: string | null;
  category?: string | null;
  barcode?: string | null;
  admin_price: number;
  /** Pieces the captain may sell now. */
  available: number;
  /** Percent of the administration's price; without one no profit is allowed. */
  profit_cap?: number | null;
  /** 0 means no limit. */
  max_order_qty?: number | null;
  /** For a marketer's order; her profit is null while she has not priced the product, 0 is a price. */
  marketer?: { price: number; saved_profit: number | null } | null;
}

export interface Catalog {
  schema: 1;
  products: CatalogProduct[];
}

/** Private sales; only delivered ones count, except in `open`. */
export interface SalesSummary {
  profit: Numeric;
  orders: Numeric;
  pieces: Numeric;
  revenue: Numeric;
  owed: Numeric;
  open: Numeric;
  /** Oldest first. */
  by_day: { day: string; profit: Numeric }[];
  products: { product_id: Id; name: string; qty: Numeric; profit: Numeric }[];
}
