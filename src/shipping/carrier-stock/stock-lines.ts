import { arabicOrder } from '@/domain/collation';
import { ascii } from '@/domain/digits';
import type { CarrierStock, CarrierStockOrder } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';

/** One product at the carriers, or at the chosen one. */
export interface CarrierStockLine {
  id: Id;
  name: string;
  /** Pieces. */
  qty: number;
  /** How many orders carry it. */
  orders: number;
  /** Where the pieces lie; empty inside one company. */
  companies: { id: Id; name: string; qty: number }[];
}

export type OrderOfProduct = CarrierStockOrder & { qty: number };

const folded = (text: string) => ascii(text).toLowerCase().trim();

const piecesIn = ({ items }: CarrierStockOrder, product: Id): number =>
  items.reduce((sum, item) => (item.product_id === product ? sum + item.qty : sum), 0);

const carries = (order: CarrierStockOrder, product: Id) =>
  order.items.some((item) => item.product_id === product);

function linesOf(stock: CarrierStock, company: Id | null): CarrierStockLine[] {
  if (company !== null) {
    const products = stock.companies.find(({ id }) => id === company)?.products ?? [];
    return products.map(({ product_id, ...line }) => ({ ...line, id: product_id, companies: [] }));
  }
  return stock.by_product.map(({ product_id, name, qty, companies, orders }) => ({
    id: product_id,
    name,
    qty,
    companies,
    orders: orders ?? stock.orders.filter((order) => carries(order, product_id)).length,
  }));
}

/** The products at one company, or at all, whose name holds the search; most pieces first. */
export function stockLines(stock: CarrierStock, company: Id | null, search: string): CarrierStockLine[] {
  const wanted = folded(search);
  return linesOf(stock, company)
    .filter(({ name }) => folded(name).includes(wanted))
    .sort((a, b) => b.qty - a.qty || arabicOrder(a.name, b.name));
}

/** The orders that carry a product, those longest at the carrier first. */
export const ordersOfProduct = (stock: CarrierStock, product: Id, company: Id | null): OrderOfProduct[] =>
  stock.orders
    .filter((order) => (company === null || order.company_id === company) && carries(order, product))
    .map((order) => ({ ...order, qty: piecesIn(order, product) }))
    .sort((a, b) => b.days - a.days || a.order_no - b.order_no);
