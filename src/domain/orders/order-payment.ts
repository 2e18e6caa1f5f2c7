/*
 * Derives from an order's payment fields what the captain has to collect, which label and badges
 * to show, and whether the payment may still be confirmed or changed. The functions only read the
 * order and hold no state. They build on two tests, walletPaid and prepaidPaid, so a change to
 * either reaches the amounts, labels and permissions together.
 */
import type { IconName, Tone } from '@/domain/looks';
import type { Order, PaymentMethod } from '@/domain/records/order';
import { isShipping } from '@/domain/shipping/stages';
import { isFinal, isOpen } from './order-status';

/** A small badge on an order. */
export interface PaymentPill {
  key: 'door' | 'paid' | 'awaiting' | 'cod';
  label: string;
  tone: Tone;
  icon: IconName;
}

export const paymentLabels: Record<PaymentMethod, string> = {
  cash: 'نقداً عند الاستلام',
  shamcash_cod: 'شام كاش عند الاستلام',
  shamcash_prepaid: 'شام كاش مسبقاً',
};

/** Paid in full from the customer's wallet, delivery included. */
export const walletPaid = (order: Pick<Order, 'order_source'>): boolean =>
  order.order_source === 'personal_wallet';

/**
 * Both conditions are needed: a paid status on another payment method does not count as prepaid,
 * so cashDue still returns the total for it.
 */
export const prepaidPaid = (order: Pick<Order, 'payment_method' | 'payment_status'>): boolean =>
  order.payment_method === 'shamcash_prepaid' && order.payment_status === 'paid';

/** The cash that the captain collects; a carrier collects for its own orders. */
export const cashDue = (
  order: Pick<Order, 'order_source' | 'payment_method' | 'payment_status' | 'fulfillment_type' | 'total'>,
): number => (walletPaid(order) || isShipping(order) || prepaidPaid(order) ? 0 : Number(order.total));

/**
 * An order in a final status awaits nothing more, even if its prepayment never arrived.
 */
export const awaitingPayment = (
  order: Pick<Order, 'payment_method' | 'payment_status' | 'status'>,
): boolean => order.payment_method === 'shamcash_prepaid' && !prepaidPaid(order) && !isFinal(order);

/** Whether the captain may confirm the prepayment. */
export const officerConfirms = (
  order: Pick<Order, 'payment_method' | 'payment_status' | 'status' | 'fulfillment_type'>,
): boolean => awaitingPayment(order) && !isShipping(order);

export function canChangePayment(
  order: Pick<
    Order,
    'order_source' | 'payment_method' | 'payment_status' | 'status' | 'fulfillment_type' | 'shipping_stage'
  >,
): boolean {
  const stage = order.shipping_stage;
  // A shipped order counts as being with the carrier unless its stage is one of the two before the
  // handover. A missing stage therefore blocks the change as well.
  const withCarrier = isShipping(order) && stage !== 'awaiting_confirmation' && stage !== 'awaiting_handoff';
  // The order must have a payment method and an open status, which excludes "new". Orders already
  // paid by wallet or prepayment are refused, and so are the captain's private sales.
  return (
    !withCarrier &&
    Boolean(order.payment_method) &&
    isOpen(order) &&
    !walletPaid(order) &&
    order.order_source !== 'captain_sale' &&
    !prepaidPaid(order)
  );
}

/** The label of the amount on an order card. */
export function collectLabel(
  order: Pick<Order, 'order_source' | 'payment_method' | 'payment_status'>,
  open: boolean,
): string {
  // The order of these checks matters. The paid cases come before the open check, so a delivered
  // prepaid order still says that nothing is to be collected instead of showing a total. The
  // caller passes open, normally from isOpen, as the status is not among the fields read here.
  if (walletPaid(order)) return 'مدفوع من الرصيد';
  if (prepaidPaid(order)) return 'مدفوع مسبقاً · لا تحصيل';
  if (!open) return 'إجمالي الطلب';
  if (order.payment_method === 'shamcash_prepaid') return 'بانتظار الدفع المسبق';
  if (order.payment_method === 'shamcash_cod') return 'للتحصيل بشام كاش';
  return 'للتحصيل';
}

/**
 * The record type requires an entry for every badge key. These objects are shared by all results
 * of paymentPills, so callers must not change them.
 */
const pills: Record<PaymentPill['key'], PaymentPill> = {
  door: { key: 'door', label: 'لباب المنزل', tone: 'info', icon: 'home' },
  paid: { key: 'paid', label: 'تم الدفع · شام كاش', tone: 'success', icon: 'checkc' },
  awaiting: { key: 'awaiting', label: 'بانتظار الدفع · شام كاش', tone: 'warning', icon: 'hourglass' },
  cod: { key: 'cod', label: 'شام كاش عند الاستلام', tone: 'info', icon: 'wallet' },
};

/**
 * Returns at most two badges, the door first and then one for the payment. Cash gets no payment
 * badge, so a cash order without door delivery gives an empty list.
 */
export function paymentPills(
  order: Pick<Order, 'delivery_mode' | 'payment_method' | 'payment_status'>,
): PaymentPill[] {
  const shown: PaymentPill[] = [];
  if (order.delivery_mode === 'door') shown.push(pills.door);
  if (order.payment_method === 'shamcash_prepaid') {
    shown.push(prepaidPaid(order) ? pills.paid : pills.awaiting);
  }
  if (order.payment_method === 'shamcash_cod') shown.push(pills.cod);
  return shown;
}
