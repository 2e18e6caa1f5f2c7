import type { Order } from '@/domain/records/order';
import type { ShippingOp } from '@/domain/shipping/steps';

/** What a step leaves on its order, where the same step may be recorded once more. */
const traces: Partial<Record<ShippingOp, Partial<Order>>> = {
  contact_no_answer: { shipping_contact: 'no_answer' },
  contact_closed: { shipping_contact: 'closed' },
  contact_other: { shipping_contact: 'other' },
  in_transit: { shipping_stage: 'in_transit' },
  arrived: { shipping_stage: 'arrived' },
  delivery_failed: { shipping_stage: 'delivery_failed' },
};

function showsStep(order: Order, op: ShippingOp): boolean {
  const { shipping_contact: contact, shipping_stage: stage } = traces[op] ?? {};
  if (contact) return order.shipping_contact === contact;
  return stage !== undefined && order.shipping_stage === stage;
}

/** Whether the order has come to show a step since that was sent. */
export const hasComeToShow = (op: ShippingOp, sent: Order, now: Order): boolean =>
  !showsStep(sent, op) && showsStep(now, op);
