/*
 * Provides the vocabulary in which order stories are told: steps that act on an order, and
 * fragments of order details to be spread together. Steps call the same rules as the rest of the
 * backend, so a story's outcome follows from them instead of being written into the row. Creating
 * a step changes nothing; it acts when it is called with a world and an order.
 */
import { cancel, captainNote, deliver, reportVisit, restore, startDelivery } from '../../rules/orders/orders';
import { reassignParcel } from '../../rules/orders/parcel-exchange';
import {
  contactCustomer,
  deliverParcel,
  handToCarrier,
  receiveReturn,
  reportParcel,
  startReturn,
} from '../../rules/orders/parcels';
import { confirmPayment } from '../../rules/orders/payments';
import type { OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { areaId, provinceId } from '../places';
import { stableId } from '../stable-id';

type Order = Readonly<OrderRow>;
/**
 * The result is ignored, which lets rules with different return types serve as steps.
 */
type Step = (world: World, order: Order) => unknown;

/** One order, from its placing to where it stands now. */
export interface OrderStory {
  /**
   * Must be unique, since passedTo finds an order by the id hashed from this number.
   */
  no: number;
  /**
   * Epoch milliseconds, as are the times of the steps.
   */
  placed: number;
  details: Partial<OrderRow> & Pick<OrderRow, 'customer_name' | 'customer_phone'>;
  products: [code: string, qty: number][];
  /** The seller's profit on each piece. */
  profit?: number;
  steps: [at: number, step: Step][];
}

export const start: Step = (world, order) => startDelivery(world, order, null);
export const hand: Step = (world, order) => deliver(world, order, null);
export const pay: Step = confirmPayment;
export const visit =
  (status: 'no_answer' | 'closed' | 'other', note: string | null = null): Step =>
  (world, order) =>
    reportVisit(world, order, status, note);
export const call =
  (reason: string): Step =>
  (world, order) =>
    cancel(world, order, reason);
export const reopen: Step = (world, order) => restore(world, order, null);
/**
 * Writes to the order directly, merging the fields of captainNote with the expected time, which
 * comes in as milliseconds and is stored as ISO text.
 */
export const plan =
  (note: string, eta: number): Step =>
  (world, order) =>
    world.orders.update(order.id, {
      ...captainNote(world, note),
      captain_eta: new Date(eta).toISOString(),
    });

export const confirmed: Step = (world, order) => contactCustomer(world, order, 'confirmed', null);
export const unanswered: Step = (world, order) => contactCustomer(world, order, 'no_answer', null);
export const sent =
  (waybill: string): Step =>
  (world, order) =>
    handToCarrier(world, order, waybill, null);
export const failed: Step = (world, order) => reportParcel(world, order, 'delivery_failed', 'لا رد');
export const collected: Step = (world, order) => deliverParcel(world, order, null);
export const turned: Step = (world, order) => startReturn(world, order, null);
export const returned: Step = (world, order) =>
  receiveReturn(world, order, 'olvessa', 10_000, 'الزبون لم يستلم');
export const passedTo =
  (no: number): Step =>
  (world, order) => {
    // Looked up when the step runs, because the other order need not exist while the stories are
    // being written down. It must have been placed by then, otherwise nothing happens: 1051 is
    // passed on a day after 1052 was placed.
    const taker = world.orders.get(stableId(`order ${no}`));
    if (taker) reassignParcel(world, order, taker, 'لم تحضر الزبونة');
  };

export const at = (province: string, area: string, address: string): Partial<OrderRow> => ({
  governorate: province,
  province_id: provinceId(province),
  area_id: areaId(province, area),
  customer_address: `${province}، ${area}، ${address}`,
  delivery_fee: 15_000,
});

export const damascus = (area: string, address: string) => at('دمشق', area, address);

/**
 * The spread comes first so that the fee of 30,000 replaces the 15,000 set by at().
 */
export const shipped = (
  province: string,
  area: string,
  company: string,
  address: string,
): Partial<OrderRow> => ({
  ...at(province, area, address),
  delivery_fee: 30_000,
  fulfillment_type: 'shipping',
  shipping_stage: 'awaiting_confirmation',
  shipping_company_id: company,
});

/**
 * The phone is kept as typed; some stories use spaces, a country prefix or Arabic digits on
 * purpose.
 */
export const customer = (customer_name: string, customer_phone: string) => ({
  customer_name,
  customer_phone,
});

export const marketer = (name: string): Partial<OrderRow> => ({
  order_source: 'marketer_app',
  marketer: name,
});
/**
 * Already paid, so these stories need no pay step.
 */
export const wallet: Partial<OrderRow> = { order_source: 'personal_wallet', payment_status: 'paid' };
export const ownSale: Partial<OrderRow> = { order_source: 'captain_sale', delivery_fee: 0 };
/**
 * Sets the method but no payment status; a story adds the pay step once the money is confirmed.
 */
export const prepaid: Partial<OrderRow> = { payment_method: 'shamcash_prepaid' };
export const onDelivery: Partial<OrderRow> = { payment_method: 'shamcash_cod' };
