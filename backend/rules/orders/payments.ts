/*
 * Works out what the carrier charges for collecting money and applies changes to how an order is
 * paid. A change of method is first quoted from the stored order, then its fee and total are
 * written, so a quote shown beforehand and the change itself use the same sums. A new total on an
 * order that waits for handoff sends it back for confirmation. Confirming a prepayment touches
 * only the payment fields.
 */
import { awaitingPayment, canChangePayment } from '@/domain/orders/order-payment';
import type { PaymentMethod, PaymentMethodQuote, PaymentResult } from '@/domain/records/order';
import { isShipping } from '@/domain/shipping/stages';
import { refuse } from '../../world/refusal';
import type { OrderRow } from '../../world/rows';
import type { World } from '../../world/world';
import { sum } from '../ledger';
import { addEvent } from './orders';

type Order = Readonly<OrderRow>;

/** What the carrier takes for collecting: by its bands, an area's own before the general ones. */
export function collectionFee(world: World, order: Order, method: PaymentMethod): number {
  if (!isShipping(order) || method === 'shamcash_prepaid') return 0;
  const collected = sum([order.items_total, order.delivery_fee]);
  const bands = world.feeBands.where(
    (set) => set.captain_id === order.captain_id && set.company_id === order.shipping_company_id,
  );
  // An area's own set replaces the general one completely: if none of its tiers fits the amount,
  // the fee is 0 and the general set isn't tried.
  const own = bands.find((set) => set.area_id === order.area_id) ?? bands.find((set) => set.area_id === null);
  // The upper end is inclusive, and a fraction above it still belongs: a tier up to 50_000 takes
  // 50_000 and 50_000.5, but not 50_001. A null end leaves the tier open.
  const band = own?.tiers.find((one) => collected >= one.from && (one.to === null || collected < one.to + 1));
  return band?.fee ?? 0;
}

export function quoteMethod(world: World, order: Order, method: PaymentMethod): PaymentMethodQuote {
  const before = sum([order.collection_fee ?? 0]);
  // Outside shipping the fee stays as it was, so the total doesn't move with the method.
  const after = isShipping(order) ? collectionFee(world, order, method) : before;
  const totalBefore = sum([order.total]);
  // Swaps the old fee for the new one inside the total: 104_000 with a fee of 4_000 becomes
  // 100_000 when prepaid.
  const totalAfter = sum([totalBefore, after, -before]);
  return {
    collection_before: before,
    collection_after: after,
    total_before: totalBefore,
    total_after: totalAfter,
    reconfirm: order.shipping_stage === 'awaiting_handoff' && totalAfter !== totalBefore,
  };
}

/**
 * Fills the gaps of orders without payment data. A null collection_fee means the order isn't
 * shipped, while 0 means shipped without a fee.
 */
export const paymentResult = (order: Order, changed: boolean): PaymentResult => ({
  method: order.payment_method ?? 'cash',
  status: order.payment_status ?? 'unpaid',
  paid_at: order.paid_at ?? null,
  fulfillment: order.fulfillment_type ?? 'delivery',
  collection_fee: isShipping(order) ? (order.collection_fee ?? 0) : null,
  changed,
});

/** A payment is no change of the order's content: the delivery that follows at once must still pass. */
export function confirmPayment(world: World, order: Order): PaymentResult {
  if (!awaitingPayment(order)) throw refuse('لا دفعة مسبقة بانتظار التأكيد على هذا الطلب.');
  addEvent(world, order, order.status, 'تأكيد الدفع المسبق');
  const paid = world.orders.update(order.id, { payment_status: 'paid', paid_at: world.clock.instant() });
  return paymentResult(paid, true);
}

export function changeMethod(
  world: World,
  order: Order,
  method: PaymentMethod,
  note: string | null,
): PaymentResult {
  // Asking for the present method comes before the permission check, so a repeated request is
  // answered as unchanged even when the order can no longer change.
  if (order.payment_method === method) return paymentResult(order, false);
  if (!canChangePayment(order)) throw refuse('لا يمكن تغيير طريقة الدفع لهذا الطلب الآن.');

  const quote = quoteMethod(world, order, method);
  // The status goes back to 'unpaid' with each real change, so an earlier payment mark doesn't
  // carry over to the new method.
  const changes: Partial<OrderRow> = { payment_method: method, payment_status: 'unpaid' };
  if (isShipping(order)) {
    changes.collection_fee = quote.collection_after;
    changes.total = quote.total_after;
    changes.cod_amount = method === 'shamcash_prepaid' ? 0 : quote.total_after;
  }
  if (quote.reconfirm) {
    changes.shipping_stage = 'awaiting_confirmation';
    changes.shipping_confirmed_at = null;
  }
  addEvent(world, order, order.status, note ?? 'تغيير طريقة الدفع');
  return paymentResult(world.orders.update(order.id, changes), true);
}
