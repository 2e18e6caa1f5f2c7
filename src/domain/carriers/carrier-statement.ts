/*
 * Builds the statement of one carrier, or of all, from an overview, orders and payments that the
 * caller already holds. The chosen carrier is resolved first and decides the title and figures;
 * the same id then filters both lists. Totals come from the overview, not from adding up the rows;
 * only the expected net can fall back to the orders. Each order and payment becomes a flat row
 * with state labels as text and amounts as numbers.
 */
import { twoDecimals } from '@/domain/cents';
import { damascus, damascusDay } from '@/domain/damascus';
import { numberOr } from '@/domain/received-values';
import type { CarrierCompany, CarrierOrder, CarrierOverview, CarrierPayment } from '@/domain/records/carrier';
import { carrierStateLook } from './carrier-state';

export type CarrierStatementInput = {
  overview: CarrierOverview;
  /** All carriers without one. */
  company?: string | null;
  captain: string;
  orders: CarrierOrder[];
  payments: CarrierPayment[];
  /**
   * Must be a readable time: the reference is made of its Damascus day and minute, while the
   * statement keeps this text unchanged.
   */
  issuedAt: string;
};

/**
 * The count is left out where the amount does not stand for a number of parcels, as with the
 * expected net.
 */
export type CarrierStatementTotal = { label: string; amount: number; count?: number };

export type CarrierStatementOrder = {
  order_no: number;
  customer: string;
  waybill: string;
  state: string;
  handed: string;
  delivered: string;
  amount: number;
  /**
   * Null means that no fee is known, and the net is then null too. 0 is a known fee and leaves the
   * net equal to the amount.
   */
  fee: number | null;
  net: number | null;
  payment: string;
  note: string;
};

export type CarrierStatementPayment = {
  payment_no: number;
  received_on: string;
  orders: number;
  gross: number;
  fees: number;
  expected: number;
  received: number;
  difference: number;
  state: string;
  note: string;
};

export type CarrierStatement = {
  reference: string;
  title: string;
  captain: string;
  currency: string;
  issued_at: string;
  totals: CarrierStatementTotal[];
  orders: CarrierStatementOrder[];
  payments: CarrierStatementPayment[];
};

/** A day stays as it is, a time gives its Damascus day, anything else empty text. */
function statementDay(value: string | null | undefined): string {
  if (!value || /^\d{4}-\d{2}-\d{2}$/.test(value)) return value ?? '';
  // Tested before the conversion, which would write an unreadable time as NaN parts.
  // "2024-05-01T22:00:00Z" gives 2024-05-02.
  return Number.isNaN(Date.parse(value)) ? '' : damascusDay(value);
}

/**
 * 2024-05-01T21:30Z gives OV-SH-20240502-0030. Day and time both come from the Damascus clock, so
 * they can't disagree around midnight.
 */
function statementReference(issuedAt: string): string {
  const { h, min } = damascus(issuedAt);
  const time = [h, min].map((part) => String(part).padStart(2, '0')).join('');
  return `OV-SH-${damascusDay(issuedAt).replace(/-/g, '')}-${time}`;
}

/**
 * Closed parcels need a handover time to count, since they may have been closed before reaching
 * the carrier. Other states except awaiting count even without that time.
 */
const reachedCarrier = ({ state, handed_at }: CarrierOrder): boolean =>
  state !== 'awaiting' && (state !== 'closed' || !!handed_at);

/**
 * A received parcel takes the fee of its payment and never the expected one; a due parcel takes
 * the expected fee, where 0 is kept as a real value. Everything else has no fee.
 */
function orderFee({ state, payment, expected_fee }: CarrierOrder): number | null {
  if (state === 'received' && payment) return numberOr(payment.fee, 0);
  return state === 'due' && expected_fee != null ? numberOr(expected_fee, 0) : null;
}

function orderRow(order: CarrierOrder): CarrierStatementOrder {
  const { payment } = order;
  const amount = numberOr(order.cod_amount, 0);
  const fee = orderFee(order);
  // Rounding the net removes binary remainders: 0.3 − 0.1 would otherwise be 0.19999999999999998.
  // A flag's note, even an empty one, takes the place of the overdue text.
  return {
    order_no: order.order_no,
    customer: order.customer_name,
    waybill: order.waybill_no ?? '',
    state: carrierStateLook(order.state).label,
    handed: statementDay(order.handed_at),
    delivered: statementDay(order.delivered_at),
    amount,
    fee,
    net: fee === null ? null : twoDecimals(amount - fee),
    payment: payment ? `#${payment.payment_no} · ${payment.received_on}` : '',
    note: order.flag?.note ?? (order.overdue ? 'متأخر عن مدة التحويل' : ''),
  };
}

/**
 * The order count is the payment's own, else the number of its items, else 0. The difference is
 * taken from the payment, not recalculated, and a voided payment stays listed with its reason in
 * the state.
 */
function paymentRow(payment: CarrierPayment): CarrierStatementPayment {
  return {
    payment_no: payment.payment_no,
    received_on: payment.received_on,
    orders: numberOr(payment.orders, payment.items?.length ?? 0),
    gross: numberOr(payment.gross_amount, 0),
    fees: numberOr(payment.fees_total, 0),
    expected: numberOr(payment.expected_net, 0),
    received: numberOr(payment.received_amount, 0),
    difference: numberOr(payment.difference, 0),
    state: payment.voided_at ? `ملغاة: ${payment.void_reason ?? ''}` : 'سارية',
    note: payment.note ?? '',
  };
}

/**
 * The part that the overview's totals and a single carrier have in common, so the same rows can be
 * made from either. The flagged figures may be absent.
 */
type Figures = Pick<CarrierCompany, 'due' | 'in_flight' | 'received' | 'flagged'>;

/** The overview promises a net for all carriers together; one carrier's may have to follow from its orders. */
function expectedNet(due: Figures['due'], orders: CarrierOrder[]): number {
  const dueOrders = orders.filter((order) => order.state === 'due');
  // An unknown fee counts as 0 here. With 2000 due and fees of 30 and null, the net becomes 1970.
  const fees = dueOrders.reduce((sum, order) => sum + (orderFee(order) ?? 0), 0);
  return numberOr(due.net, twoDecimals(due.total - fees));
}

const totalRows = (
  { due, in_flight, received, flagged }: Figures,
  orders: CarrierOrder[],
): CarrierStatementTotal[] => [
  { label: 'لم تُقبض', amount: numberOr(due.total, 0), count: due.count },
  { label: 'صافي متوقع', amount: expectedNet(due, orders) },
  { label: 'لم تصل', amount: numberOr(in_flight.total, 0), count: in_flight.count },
  { label: 'ضائعة أو متنازع عليها', amount: numberOr(flagged?.total, 0), count: flagged?.count ?? 0 },
  { label: 'مقبوض من الشركة', amount: numberOr(received.total, 0), count: received.count },
];

/**
 * An empty id means all carriers, just like a missing one.
 */
function chosenCarrier({ overview, company }: CarrierStatementInput): { title: string; figures: Figures } {
  if (!company) return { title: 'كل شركات الشحن', figures: overview.totals };
  const carrier = overview.companies.find(({ id }) => id === company);
  // The figures of all carriers must never stand in one carrier's statement.
  if (!carrier) throw new Error('شركة الشحن غير موجودة في الكشف');
  return { title: carrier.name, figures: carrier };
}

/** The document of what the carriers owe: every parcel that reached one and every payment received. */
export function carrierStatement(input: CarrierStatementInput): CarrierStatement {
  const { overview, company, captain, issuedAt } = input;
  const { title, figures } = chosenCarrier(input);
  // Must treat an empty id as chosenCarrier does, or the rows would not belong to the figures
  // above them.
  const ofCarrier = ({ company_id }: { company_id: string }) => !company || company_id === company;
  // The totals get this list before reachedCarrier narrows it; that makes no difference to the
  // net, which reads only due orders.
  const orders = input.orders.filter(ofCarrier);
  return {
    reference: statementReference(issuedAt),
    title,
    captain,
    currency: overview.currency,
    issued_at: issuedAt,
    totals: totalRows(figures, orders),
    orders: orders.filter(reachedCarrier).map(orderRow),
    payments: input.payments.filter(ofCarrier).map(paymentRow),
  };
}
