/*
 * Checks, for pairs of shipping stage and order status, which steps are offered, which call to
 * action goes with them, and which reason is given when there are none.
 */
import type { OrderStatus } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import { noOpsReason, shippingActionLabel, shippingOps } from './steps';

/**
 * The sequence matters: the test joins the returned list into one string and compares it whole.
 */
const atCarrier = 'deliver in_transit arrived delivery_failed start_return receive_return reassign';

// The two awaiting_handoff rows differ only in status: reassign is offered for assigned and absent
// for no_answer.
test.each<[ShippingStage, OrderStatus, string, string]>([
  [
    'awaiting_confirmation',
    'closed',
    'confirm contact_no_answer contact_closed contact_other cancel_by_customer',
    'تواصل وأكّد مع الزبون',
  ],
  ['awaiting_handoff', 'assigned', 'handoff reopen reassign cancel_by_customer', 'سلّم الشحنة للشركة'],
  ['awaiting_handoff', 'no_answer', 'handoff reopen cancel_by_customer', 'سلّم الشحنة للشركة'],
  ['in_transit', 'in_delivery', atCarrier, 'سجّل وصول الشحنة'],
  ['delivery_failed', 'in_delivery', atCarrier, 'تابع المحاولة الفاشلة'],
  ['return_started', 'in_delivery', 'receive_return reassign', 'استلم الشحنة الراجعة'],
])('a parcel at %s of an order %s offers its steps', (shipping_stage, status, ops, label) => {
  expect(shippingOps({ shipping_stage, status }).join(' ')).toBe(ops);
  expect(shippingActionLabel({ shipping_stage, status })).toBe(label);
});

// The lists are empty for different causes: a missing stage, a finished stage, or a status that
// does not fit the stage.
test.each<[ShippingStage | null, OrderStatus, string]>([
  [null, 'assigned', 'هذا الطلب ليس طلب شحن.'],
  ['delivered_by_carrier', 'delivered', 'الشحنة وصلت مرحلتها الأخيرة ولا خطوات بعدها.'],
  ['reassigned', 'cancelled', 'حُوّلت شحنة هذا الطلب إلى طلب آخر ولا خطوات بعدها.'],
  ['in_transit', 'delivered', 'الطلب ليس قيد التوصيل الآن، فلا تُسجَّل خطوات الشحن عليه.'],
  ['awaiting_handoff', 'cancelled', 'الطلب ملغى؛ أعده من حالة الطلب أولاً.'],
  ['awaiting_handoff', 'in_delivery', 'حالة الطلب الآن لا تسمح بتأكيد الشحنة أو تسليمها للشركة.'],
])('a parcel at %s of an order %s has no step and says why', (shipping_stage, status, reason) => {
  // The type is shipping so that noOpsReason gets past its first check; the row with a null stage
  // still stops there.
  const order = { fulfillment_type: 'shipping', shipping_stage, status };
  expect(shippingOps(order)).toEqual([]);
  expect(shippingActionLabel(order)).toBeNull();
  expect(noOpsReason(order)).toBe(reason);
});

test('an order for the door has no shipping steps to explain', () => {
  const order = { fulfillment_type: null, shipping_stage: 'arrived', status: 'delivered' } as const;
  expect(noOpsReason(order)).toBe('هذا الطلب ليس طلب شحن.');
});
