/*
 * Reports what lies with carriers for one captain as three views of the same filtered orders: by
 * company, by product and by order. The company view is built first, because the product view
 * reads each product's split over the companies out of it. Nothing is written to the world.
 */
import type { CarrierStock, CarrierStockOrder } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import type { OrderRow } from '../world/rows';
import type { World } from '../world/world';
import { daysAtCarrier, isWithCarrier } from './orders/parcels';
import { quantities } from './stock';

type Order = Readonly<OrderRow>;

const piecesOf = (orders: readonly Order[]) => quantities(orders.flatMap((order) => order.order_items));

const total = (pieces: ReadonlyMap<Id, number>): number =>
  [...pieces.values()].reduce((sum, qty) => sum + qty, 0);

/** The goods that lie with carriers: handed over, and neither delivered nor back. */
export function carrierStock(world: World, captainId: Id, companyId: Id | null): CarrierStock {
  // A null companyId means no restriction, so orders of different companies come together here.
  // The views below all start from this one list.
  const orders = world.orders.where(
    (order) =>
      order.captain_id === captainId &&
      isWithCarrier(order) &&
      (companyId === null || order.shipping_company_id === companyId),
  );
  // Counts orders and not pieces: an order that lists the product on two lines still counts once.
  const carrying = (from: readonly Order[], product: Id) =>
    from.filter((order) => order.order_items.some((item) => item.product_id === product)).length;
  const nameOf = (product: Id) => world.products.get(product)?.name ?? '';

  const companies = world.companies.all().flatMap(({ id, name }) => {
    const taken = orders.filter((order) => order.shipping_company_id === id);
    const pieces = piecesOf(taken);
    // A company with none of these orders is left out here, and so it is also missing from the
    // split in by_product.
    if (taken.length === 0) return [];
    return [
      {
        id,
        name,
        pieces: total(pieces),
        orders: taken.length,
        products: [...pieces].map(([product, qty]) => ({
          product_id: product,
          name: nameOf(product),
          qty,
          orders: carrying(taken, product),
        })),
      },
    ];
  });

  // One order of 2 pieces with one listed company and one of 3 with another give the product qty
  // 5, orders 2 and company shares of 2 and 3. An order without a stage or a company is dropped
  // from the orders list.
  return {
    companies,
    by_product: [...piecesOf(orders)].map(([product, qty]) => ({
      product_id: product,
      name: nameOf(product),
      qty,
      orders: carrying(orders, product),
      companies: companies.flatMap(({ id, name, products }) =>
        products.filter((one) => one.product_id === product).map((one) => ({ id, name, qty: one.qty })),
      ),
    })),
    orders: orders.flatMap((order): CarrierStockOrder[] =>
      order.shipping_stage && order.shipping_company_id
        ? [
            {
              order_id: order.id,
              order_no: order.order_no,
              customer_name: order.customer_name,
              stage: order.shipping_stage,
              days: daysAtCarrier(world, order),
              waybill_no: order.waybill_no ?? null,
              company_id: order.shipping_company_id,
              items: [...quantities(order.order_items)].map(([product_id, qty]) => ({ product_id, qty })),
            },
          ]
        : [],
    ),
  };
}
