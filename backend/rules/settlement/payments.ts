/*
 * Books the money that a carrier hands to a captain for delivered parcels, and takes such a
 * booking back. recordPayment checks the entry, turns each order in it into a priced line through
 * paidItem, and inserts one row with the totals; voidPayment only stamps that row. Neither writes
 * to an order: whether a parcel still awaits its money is read from carrierOrder. What both return
 * passes through paymentView, which leaves out the captain's id.
 */
import { randomUUID } from 'node:crypto';
import { damascusDay } from '@/domain/damascus';
import type { CarrierPayment, CarrierPaymentItem } from '@/domain/records/carrier';
import type { Day, Id } from '@/domain/records/vocabulary';
import { refuse } from '../../world/refusal';
import type { CarrierPaymentRow } from '../../world/rows';
import type { World } from '../../world/world';
import { sum } from '../ledger';
import { carrierOrder } from './parcels';

type Payment = Readonly<CarrierPaymentRow>;

/**
 * Counted on by the number of rows in the whole table, of every captain and voided ones too: the
 * first payment is 301, the third 303.
 */
const FIRST_NUMBER = 301;

export interface PaymentEntry {
  company: Id;
  receivedOn: Day;
  /**
   * May differ from what the items add up to; the difference is stored, not refused.
   */
  received: number;
  /** Without a fee the carrier kept the expected one. */
  items: { order_id: Id; fee?: number }[];
  note: string | null;
}

export const paymentView = ({ captain_id, ...payment }: Payment): CarrierPayment => payment;

/** The newest first; voided ones stay listed. */
export const paymentsOf = (world: World, captainId: Id, company: Id | null): Payment[] =>
  world.carrierPayments
    .where((one) => one.captain_id === captainId && (!company || one.company_id === company))
    .sort((a, b) => b.payment_no - a.payment_no);

export function paymentOf(world: World, captainId: Id, id: Id): Payment {
  const payment = world.carrierPayments.get(id);
  // An unknown id ends here too, since undefined is not the captain's id, so the caller learns the
  // same in both cases.
  if (payment?.captain_id !== captainId) throw refuse('هذه الدفعة ليست في سجلك.');
  return payment;
}

function paidItem(
  world: World,
  captainId: Id,
  company: Id,
  { order_id, fee }: PaymentEntry['items'][number],
): CarrierPaymentItem {
  const order = world.orders.get(order_id);
  if (order?.captain_id !== captainId || order.shipping_company_id !== company)
    throw refuse('في الدفعة طلب ليس لك عند هذه الشركة.');
  const { state, order_no, customer_name, cod_amount, expected_fee } = carrierOrder(world, order);
  if (state !== 'due') throw refuse(`الطلب #${order_no} لم يعد بانتظار القبض.`);
  // A fee of 0 is kept as entered; only one left out falls back to the expected fee, and then to
  // 0. With 50,000 collected and 7,000 kept, the net is 43,000.
  const kept = fee ?? expected_fee ?? 0;
  if (kept > Number(cod_amount)) throw refuse(`رسوم الطلب #${order_no} أكبر من مبلغه.`);
  return { order_id, order_no, customer_name, cod_amount, fee: kept, net: sum([cod_amount, -kept]) };
}

/** Settles parcels between the captain and a carrier; what the captain owes the administration stays. */
export function recordPayment(world: World, captainId: Id, entry: PaymentEntry): CarrierPayment {
  const { company, receivedOn, received, note } = entry;
  const carrier = world.companies.get(company);
  if (!carrier) throw refuse('شركة الشحن غير معروفة.');
  if (receivedOn > damascusDay(world.clock.now())) throw refuse('تاريخ القبض لا يكون بعد اليوم.');
  // The set drops repeated ids. paidItem looks at one item at a time and nothing is written in
  // between, so it would let the same parcel be paid twice.
  if (new Set(entry.items.map(({ order_id }) => order_id)).size < entry.items.length)
    throw refuse('تكرر طلب في الدفعة.');
  // Every item is checked before the insert below, so one refused parcel leaves no part of the
  // payment behind.
  const items = entry.items.map((item) => paidItem(world, captainId, company, item));
  const net = sum(items.map((item) => item.net));
  return paymentView(
    world.carrierPayments.insert({
      id: randomUUID(),
      captain_id: captainId,
      payment_no: FIRST_NUMBER + world.carrierPayments.all().length,
      company_id: company,
      company_name: carrier.name,
      received_on: receivedOn,
      gross_amount: sum(items.map((item) => item.cod_amount)),
      fees_total: sum(items.map((item) => item.fee)),
      expected_net: net,
      received_amount: received,
      difference: sum([received, -net]),
      note,
      orders: items.length,
      items,
      voided_at: null,
      void_reason: null,
    }),
  );
}

/** Its parcels wait for their money again. */
export function voidPayment(world: World, { id, voided_at }: Payment, reason: string): CarrierPayment {
  // A second call would replace the first instant and reason.
  if (voided_at) throw refuse('هذه الدفعة أُلغيت من قبل.');
  return paymentView(
    world.carrierPayments.update(id, { voided_at: world.clock.instant(), void_reason: reason }),
  );
}
